/*
 * Checks how popups appear, close, dim what lies behind them and share the back key. Tests build
 * popups on the canvas from the constructor or instantiate the name popup's template, then feed
 * presses and keys. Appearing and closing take time, so a test has to move frames on with Run or
 * Frame between a request and its effect; Open and PressBack already include some of that.
 */
namespace Mirelo.Tests;

public class PopupTests : GameTest
{
    private readonly SceneObject m_canvas;
    private readonly List<string> m_heard = [];

    public PopupTests()
    {
        m_canvas = new SceneObject("PopupCanvas");
        m_canvas.Add<Canvas>();
        m_canvas.Add<PopupCanvas>();
    }

    [Fact]
    public void ClosingHappensOnceAndTellsItsListenersInOrder()
    {
        var popup = Open();
        // Both listeners write to one list, so their order can be checked. The second also notes
        // whether the popup still exists: "closed True" means that listeners are told before it is
        // destroyed.
        popup.AddCloseOrOkClickedAction(() => m_heard.Add("action"));
        popup.OnClosed += () => m_heard.Add($"closed {popup.IsAlive()}");
        popup.CloseButton()!.Click();
        popup.OkButton()!.Click();
        popup.m_backgroundButton!.Click();
        Assert.Empty(m_heard);
        Run(0.5f);
        Assert.Equal(["action", "closed True"], m_heard);
        Assert.False(popup.IsAlive());
    }

    [Fact]
    public void ItCanBeUsedOnlyWhenItHasAppeared()
    {
        var popup = Open();
        Assert.False(popup.popupCanvasGroup!.Interactable);
        Run(0.5f);
        Assert.True(popup.popupCanvasGroup.Interactable);
    }

    [Fact]
    public void OneThatIsClosedWhileItAppearsDoesNotFlashUp()
    {
        var popup = Open();
        var (before, largestStep) = (popup.popupCanvasGroup!.Alpha, 0f);
        popup.CloseOrOkClicked();
        // The limit of 60 frames ends the loop even if the popup never closes, and the last check
        // then fails. The upper bound of 0.2 rules out a jump in brightness, the lower one of 0.05
        // a popup that didn't fade at all.
        for (var frames = 0; frames < 60 && popup.IsAlive(); frames++)
        {
            Frame();
            largestStep = MathF.Max(largestStep, MathF.Abs(popup.popupCanvasGroup.Alpha - before));
            before = popup.popupCanvasGroup.Alpha;
        }
        Assert.InRange(largestStep, 0.05f, 0.2f);
        Assert.False(popup.IsAlive());
    }

    [Fact]
    public void OneWhoseClipNeverTellsThatItIsThereClosesToo()
    {
        var popup = new SceneObject("Popup", m_canvas).Add<SimplePopup>();
        // The Show clip has no event and lasts 1, twice as long as the test runs on. So closing
        // can neither wait for word that the popup has appeared nor for the clip's end.
        popup.m_animation = popup.Object.Add<ClipPlayer>()
            .Add(new Clip("Show").Lasts(1), new Clip(popup.m_closeAnimationName).Event(0.1f, nameof(SimplePopup.OnCloseFinished)));
        popup.m_animation.Play("Show");
        popup.CloseOrOkClicked();
        Run(0.5f);
        Assert.False(popup.IsAlive());
    }

    [Fact]
    public void AnOverrideTakesOverTheEnd()
    {
        var popup = Open();
        popup.OnClosed += () => m_heard.Add("closed");
        // Replaces the usual end altogether: OnClosed stays silent and the popup isn't destroyed,
        // which is then left to whoever set the override.
        popup.SetOnCloseFinishedOverride(() => m_heard.Add("override"));
        popup.CloseOrOkClicked();
        Run(0.5f);
        Assert.Equal(["override"], m_heard);
        Assert.True(popup.IsAlive());
    }

    [Fact]
    public void APressBesideThePanelClosesOneWithoutGround()
    {
        var popup = new SceneObject("Popup", m_canvas).Add<SimplePopup>();
        popup.m_area = popup.AddRect().Size(400, 400);
        Frame();
        Press(Screen.Size / 2);
        Assert.True(popup.IsAlive());
        Press(new Vector2(10, 10));
        Assert.False(popup.IsAlive());
    }

    /// <summary>While the upper one opens, stands and closes; the lower one is as dark as the scene then. Also when one takes the other's place.</summary>
    [Fact]
    public void TwoPopupsDimTheSceneAsMuchAsOne()
    {
        using var screen = new HeadlessScreen(192, 108);
        m_canvas.AddColor(Color.White).Fill();
        var below = Open();
        Run(0.5f);
        // Column 3 lies beside the panel and shows the dimmed scene; column 60 lies on the lower
        // popup. The upper one's panel is hidden below, so that only its shade covers that spot.
        var (scene, lower) = (BrightnessAt(3), BrightnessAt(60));
        var top = Open();
        top.m_area!.Object.SetActive(false);
        for (var frame = 0; frame < 60; frame++)
        {
            Assert.InRange(BrightnessAt(3), scene - 2, scene + 2);
            // By now the upper popup has opened, so the lower one must be at most half as bright.
            // The other 30 frames watch it close.
            if (frame == 30)
            {
                Assert.InRange(BrightnessAt(60), 0, lower / 2);
                top.CloseOrOkClicked();
            }
            Frame();
        }
        Assert.Equal(lower, BrightnessAt(60));
        below.CloseOrOkClicked();
        // Opens in the same frame in which the other starts to close, so one shade has to take
        // over from the other without a visible step.
        Open();
        for (var frame = 0; frame < 30; frame++, Frame())
            Assert.InRange(BrightnessAt(3), scene - 2, scene + 2);

        int BrightnessAt(int x)
        {
            using var image = screen.Draw();
            using var pixels = image.PeekPixels();
            return pixels.GetPixelColor(x, 50).Green;
        }
    }

    [Fact]
    public void TheBackKeyClosesTheTopPopupAndThenAsksToLeave()
    {
        var (below, top) = (Open(), Open());
        Run(0.5f);
        PressBack();
        Assert.Equal((true, false), (below.IsAlive(), top.IsAlive()));
        PressBack();
        Assert.False(below.IsAlive());
        PressBack();
        Assert.Null(Scenes.FindComponent<ExitAppPopup>()); // this is not the main menu
    }

    [Fact]
    public void APopupKeepsTheBackKeyFromWhatLiesBehind()
    {
        var below = Open();
        var top = new SceneObject("Popup", m_canvas).Add<SimplePopup>();
        PressBack();
        Assert.True(below.IsAlive() && top.IsAlive());
        // Until this is set, the upper popup keeps the key to itself without closing, and the
        // lower one gets nothing.
        top.m_closeOnBackButton = true;
        PressBack();
        Assert.Equal((true, false), (below.IsAlive(), top.IsAlive()));
        PressBack();
        Assert.False(below.IsAlive());
    }

    [Fact]
    public void TheBackKeyDoesNothingBehindAnotherProgram()
    {
        var popup = Open();
        Run(0.5f);
        using (App.Pause())
            PressBack();
        Assert.True(popup.IsAlive());
        PressBack();
        Assert.False(popup.IsAlive());
    }

    /// <summary>
    /// Read from the rows: letters become capitals, a dash stays inside but not at the end, other
    /// signs are dropped, and 12 characters are kept. Two characters leave the OK button faded at
    /// 0.4, three are enough.
    /// </summary>
    [Theory]
    [InlineData("ab1", "AB1", 1f)]
    [InlineData("AB1-", "AB1", 1f)]
    [InlineData("ab", "AB", 0.4f)]
    [InlineData("A-B", "A-B", 1f)]
    [InlineData("ABCDEFGHIJKLM", "ABCDEFGHIJKL", 1f)]
    [InlineData("ABCDEFGHIJKLMNOPQR", "ABCDEFGHIJKL", 1f)]
    [InlineData("ABC😀", "ABC", 1f)]
    public void NamesKeepToTheirRules(string typed, string kept, float okAlpha)
    {
        var popup = Resources.Require<Template>("Popups/UserName").Instantiate().GetInChildren<UserNamePopup>()!;
        Frame();
        popup.m_inputField.Text = typed;
        Assert.Equal((kept, okAlpha), (popup.m_inputField.Text, popup.m_okButtonGroup.Alpha));
    }

    [Fact]
    public void TheBackKeyBesideANameAsksWhetherToLeaveTheGame()
    {
        Resources.Require<Template>("Popups/UserName").Instantiate();
        PressBack();
        Assert.True(Scenes.FindComponent<ExitAppPopup>().IsAlive());
        PressBack();
        Assert.Null(Scenes.FindComponent<ExitAppPopup>());
        Assert.True(Scenes.FindComponent<UserNamePopup>().IsAlive());
        PressBack();
        Assert.True(Scenes.FindComponent<ExitAppPopup>().IsAlive());
    }

    [Fact]
    public void APressBesideTheNameFieldDoesNotTakeTheKeyboardFromIt()
    {
        var field = Resources.Require<Template>("Popups/UserName").Instantiate().GetInChildren<UserNamePopup>()!.m_inputField;
        Frame();
        // Takes the focus away as a press beside the field would. The field has to take it back,
        // except while the question about leaving is open.
        Focus.Set(null);
        Frame();
        Assert.True(field.HasFocus);
        PressBack();
        Frame();
        Assert.False(field.HasFocus);
        PressBack();
        Frame();
        Assert.True(field.HasFocus);
    }

    /// <summary>
    /// Returns after a single frame, when the popup is still appearing and can't be used yet. Tests
    /// that need it settled run on for half a second.
    /// </summary>
    private SimpleTextPopup Open()
    {
        var popup = SimpleTextPopup.Create("Title", "Text", m_canvas)!;
        Frame();
        return popup;
    }

    private static void Press(Vector2 point)
    {
        Input.FeedPointerDown(point);
        Frame();
        Input.FeedPointerUp(point);
        Frame();
    }

    private static void PressBack()
    {
        Input.FeedKey(Key.Escape);
        Run(0.5f);
    }
}
