/*
 * Runs UI widgets in a live scene and checks what a player would see of them. The constructor
 * gives each test its own canvas, since xUnit builds a new instance per test. A test adds widgets,
 * lets time pass with Run or Frame, and only then reads sizes, offsets or visibility. The help
 * test moves time through its ScriptedPlayer instead, and the floating news tests start from
 * static FadeOutUI calls and find the result through Scenes.
 */
using Mirelo.Content;
using QModules.SafeArea;

namespace Mirelo.Tests;

public class WidgetTests : GameTest
{
    private static readonly TextStyle s_style = new() { Size = 40 };

    private readonly Canvas m_canvas;

    public WidgetTests() => m_canvas = new SceneObject("PopupCanvas").Add<Canvas>();

    [Fact]
    public void TextsOfAGroupShareTheLargestSizeThatFitsAll()
    {
        // The three labels without a limiter get one size from this group. The limited label
        // belongs to it too, but its own minimum of 50 lies above the 45 the others may reach, so
        // it must not be pulled down to theirs.
        var group = m_canvas.Object.Add<TextSizeGroup>();
        var own = new SceneObject("Limit", m_canvas.Object).Add<TextSizeLimiter>(limit => limit.preferredMinFontSize = 50);
        var (longer, shorter, limited, empty) = (Add("Quite a long text", []), Add("Short", []), Add("Any", [own]), Add("", []));
        Run(0.1f);
        Assert.InRange(longer.ChosenFontSize, 10, 45);
        Assert.Equal(longer.ChosenFontSize, shorter.ChosenFontSize, 0.6f);
        Assert.InRange(limited.ChosenFontSize, 50, 75);

        // Shortening the longest text has to make the group choose again. The other label's own
        // text is unchanged, yet it grows from about 45 at most to over 50.
        longer.Text = "Long";
        Run(0.1f);
        Assert.True(shorter.ChosenFontSize > 50);
        Assert.Equal(0, empty.TextSize.X);

        Label Add(string text, TextSizeLimiter[] limits)
        {
            // Without wrapping, a long text can't move to a second line, so the width of 300
            // forces a smaller font.
            var label = m_canvas.AddLabel(text, s_style).Size(300, 100).With(made => made.Wraps = false);
            label.Object.Add<TextResizer>(resizer => (resizer.m_text, resizer.m_group, resizer.m_limits) = (label, group, limits));
            return label;
        }
    }

    [Fact]
    public void AContainerKeepsClearOfANotch()
    {
        // The flag is static and would outlive this test, so the finally block resets it even when
        // an assertion fails.
        Screen.FakeNotch = true;
        try
        {
            var area = m_canvas.AddRect().Object.Add<SafeAreaContainer>(made =>
                (made.m_hasLeftSafeArea, made.m_addLeftMargin, made.m_hasTopSafeArea, made.m_minTopMargin) = (true, 10, true, 20));
            Run(0.1f);
            // The left margin is added to the notch inset: 86.4 + 10 = 96.4. On top the offset is
            // just the minimum margin of 20, negative because OffsetMax moves the upper edge
            // inwards.
            Assert.Equal(new Vector2(1080 * 0.08f + 10, 0), area.Object.UiRect!.OffsetMin);
            Assert.Equal(new Vector2(0, -20), area.Object.UiRect.OffsetMax);
        }
        finally
        {
            Screen.FakeNotch = false;
        }
    }

    [Fact]
    public void AWordOfHelpGoesWithTheNextTouchOrKeyOrByItself()
    {
        Settings.LoadBuiltIn();
        var hasLeft = false;
        m_canvas.AddBackButton(() => hasLeft = true);
        m_canvas.AddRect("Asked").Size(200, 100).AddHelp("MRL_STR_OK");
        m_canvas.AddRect("Other").Size(200, 100).Moved(0, -300).AddHelp("MRL_STR_OK");
        var (player, helps) = (new ScriptedPlayer(), Scenes.FindComponents<TooltipHelpMessage>());
        player.Tap(helps[0].Object);
        player.Run(0.5f);
        Assert.True(helps[0].IsVisible);
        // This touch lands on the other help, yet neither is visible afterwards: it closes the
        // open message and is used up by that.
        player.TapAt(ScriptedPlayer.PointOn(helps[1].Object));
        player.Run(0.5f);
        Assert.False(helps.Exists(help => help.IsVisible));

        player.Tap(helps[0].Object);
        // Neither this press, made during the opening, nor the next one may reach the back button,
        // so hasLeft stays false while the message goes.
        player.PressKey(Key.Escape); // it is still opening
        player.Run(0.5f);
        player.PressKey(Key.Escape);
        player.Run(0.5f);
        Assert.Equal((false, false), (helps[0].IsVisible, hasLeft));

        player.Tap(helps[1].Object);
        player.Run(0.5f);
        Assert.True(helps[1].IsVisible);
        // Waits for the longer of 8 seconds and the configured duration, plus half a second for
        // the fade, so no input is involved in the closing.
        player.Run(MathF.Max(8, Settings.general.tooltipHelpMessageAutoFadeDuration.secondsValue) + 0.5f);
        Assert.False(helps[1].IsVisible);
    }

    [Fact]
    public void FloatingNewsGoesByItself()
    {
        FadeOutUI.ShowCurrency(25, CurrencyType.Soft, Screen.Size / 2);
        Frame();
        Assert.Equal("+<sprite=0>  25", Scenes.FindComponent<FadeOutUI>()!.GetInChildren<Label>()!.Text);
        Run(2);
        Assert.Null(Scenes.FindComponent<FadeOutUI>());
    }

    [Fact]
    public void GainsThatComeQuicklyFromOnePlaceCanAllBeRead()
    {
        foreach (var amount in (int[])[60, 25, 35])
        {
            FadeOutUI.ShowCurrency(amount, CurrencyType.Soft, Screen.Size / 2);
            Run(0.25f);
        }
        // All three start at the same point a quarter of a second apart, so they overlap unless
        // moved. In the order found, each must stand more than 50 above the next.
        var heights = Scenes.FindComponents<FadeOutUI>().ConvertAll(news => news.GetInChildren<Label>()!.Object.Position.Y);
        Assert.True(heights[0] - heights[1] > 50 && heights[1] - heights[2] > 50, $"they stand at {string.Join(", ", heights)}");
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void FloatingNewsOfAThingAtTheEdgeStaysOnTheScreen(float edge)
    {
        // An edge of 0 or 1 puts the news at x = 0 or at the full screen width, where a long text
        // would stick out unless it is shifted inwards.
        FadeOutUI.ShowText("There are not enough gems", Screen.Size * new Vector2(edge, 0.5f), UISettings.FontMaterialId.CommonOutlineWhite, 50);
        Frame();
        var label = Scenes.FindComponent<FadeOutUI>()!.GetInChildren<Label>()!;
        // The label's rectangle is in its own space, so it is transformed to world space before
        // being compared with the screen, with one unit of tolerance.
        var reach = label.UiRect.Rect.Transform(label.Object.LocalToWorld);
        Assert.True(reach.Min.X > -1 && reach.Max.X < Screen.Size.X + 1, $"from {reach.Min.X} to {reach.Max.X}");
    }

    [Fact]
    public void ADisabledEffectCoversPartOfItsArea()
    {
        var plate = m_canvas.AddColor(Color.White).Size(400, 200);
        var effect = plate.Object.Add<DisabledEffect>(made => (made.m_coloringStrength, made.m_fillReference, made.m_fillDirection) = (1, plate.UiRect, DisabledEffect.Direction.BottomToTop));
        Frame();
        // Bounds are fractions of the reference area: filling half from the bottom puts the upper
        // bound at 0.5. Off must clear both the effect and the bounds.
        effect.Set(0.5f);
        var bounds = plate.Material!.Bounds!.Value;
        Assert.Equal(0.5f, bounds.Max.Y, 0.001f);
        effect.Off();
        Assert.True(plate.Material.Effect.IsNone && plate.Material.Bounds == null);
    }
}
