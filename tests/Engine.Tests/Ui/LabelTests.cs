/*
 * Checks labels and the rich text parser behind them: which tags are taken out of a text, how
 * nested looks combine, and how a label follows the language, finds links, chooses its font size
 * and breaks lines. The parser tests call RichText.Parse directly; the others put labels on the
 * canvas from UiTest. Tests that depend on layout or pointer hits let Player.Frame() pass before
 * they measure. One test replaces the static Translation.Find and has to put it back, as it is
 * shared with whatever runs next.
 */
namespace Engine.Tests;

public class LabelTests : UiTest
{
    private static readonly TextStyle s_style = new() { Size = 40 };

    /// <summary>
    /// A known tag goes even when it is never opened or never closed. An unknown name, an
    /// unreadable value or a size out of range keeps the whole tag as visible text, so a plain
    /// comparison such as "a &lt; b" survives.
    /// </summary>
    [Theory]
    [InlineData("<b>Win</b> <sprite=0> <color=#FF0000>20</color>", "Win  20")]
    [InlineData("a < b and c > d", "a < b and c > d")]
    [InlineData("<unknown>x</unknown> <color=nothing>y", "<unknown>x</unknown> <color=nothing>y")]
    [InlineData("</b>closed only", "closed only")]
    [InlineData("<size=50%>open", "open")]
    [InlineData("<size=1e10>too large to be drawn", "<size=1e10>too large to be drawn")]
    public void OnlyKnownTagsLeaveTheText(string text, string seen) =>
        Assert.Equal(seen, string.Concat(RichText.Parse(text).Select(span => span.Text)));

    [Fact]
    public void TextsFullOfTagsAndSignsAreReadAtOnce()
    {
        // None of these signs begins a tag, so they come back as one span. Looking for the end
        // anew from each sign would take about 2,000,000 squared steps.
        var signs = new string('<', 2_000_000) + ">";
        Assert.Equal(signs, RichText.Parse(signs).Single().Text);
        // No end matches an open tag here. Searching 300,000 open tags for each of 300,000 ends
        // would be 90 billion steps. Tags without text between them give no span.
        Assert.Empty(RichText.Parse(string.Concat(Enumerable.Repeat("<b>", 300_000).Concat(Enumerable.Repeat("</u>", 300_000)))));
    }

    [Fact]
    public void NestedTagsApplyUntilTheirOwnEnd()
    {
        var spans = RichText.Parse("<color=#00FF00>a<size=10>b<color=#0000FF>c</color>d</size>e</color>f");

        // Each span is written as text, six hex digits of colour and size. A missing colour adds
        // nothing and a missing size is 0, so "b" gives b00FF0010 and the bare "f" gives f0. "d"
        // shows that the inner end brings back the outer colour and leaves the size alone.
        Assert.Equal("a00FF000 b00FF0010 c0000FF10 d00FF0010 e00FF000 f0",
            string.Join(' ', spans.Select(span => span.Text + span.Look.Color?.ToHex()[1..7] + span.Look.Size)));
    }

    [Fact]
    public void LabelsFollowTheLanguageUntilTheyAreWrittenOver()
    {
        var find = Translation.Find;
        try
        {
            var word = "Play";
            // The lambda captures the variable, not its value, so assigning word later acts as a
            // change of language.
            Translation.Find = text => text == "PLAY" ? word : text;
            var label = Canvas.AddLabel("PLAY", s_style);
            var composed = Canvas.AddLabel("", s_style);
            composed.Word(() => Translation.Find("PLAY") + "!");
            var written = Canvas.AddLabel("PLAY", s_style);
            // Writing Text cuts the tie to the key "PLAY", so the later change must not reach this
            // label.
            written.Text = "Play";
            // The label sleeps while the language changes and has to catch up once it is active
            // again.
            label.Object.SetActive(false);
            Player.Frame();

            word = "Ein längeres Wort";
            Translation.Changed();
            label.Object.SetActive(true);
            Player.Frame();

            Assert.Equal(("Ein längeres Wort", "Ein längeres Wort!", "Play"), (label.Text, composed.Text, written.Text));
            // The rectangle must have grown with the longer word, not just the text.
            Assert.Equal(label.TextSize.X, label.UiRect.Size.X, 0.1f);
        }
        finally
        {
            Translation.Find = find;
        }
    }

    [Fact]
    public void WordsThatCantBeFoundLeaveTheOldOnes()
    {
        var source = "all";
        var label = Canvas.AddLabel("", s_style);
        // The slice works on "all" but throws on the empty string, so the second call fails inside
        // Translation.Changed or the frame after it. The label must swallow that and keep its last
        // good text.
        label.Word(() => source[..3]);
        source = "";
        Translation.Changed();
        Player.Frame();

        Assert.Equal("all", label.Text);
    }

    [Fact]
    public void LinksAreNumberedAndFoundUnderThePointer()
    {
        var label = Canvas.AddLabel("Read the <link><u>terms</u></link> and the <link>privacy policy</link>", s_style);
        Player.Frame();
        var left = label.Object.ToWorld(new Vector2(label.UiRect.Rect.Min.X, 0));
        var right = label.Object.ToWorld(new Vector2(label.UiRect.Rect.Max.X, 0));

        Assert.Equal(-1, label.LinkAt(left + new Vector2(10, 0)));
        Assert.Equal(0, label.LinkAt(Vector2.Lerp(left, right, 0.37f)));
        Assert.Equal(1, label.LinkAt(right - new Vector2(10, 0)));
        // This point is 100 below the line and outside the label. With a height of 240 the same
        // point falls inside the rectangle and counts for the link above it.
        Assert.Equal(-1, label.LinkAt(right - new Vector2(10, 100)));
        label.Height(240);
        Player.Frame();
        Assert.Equal(1, label.LinkAt(right - new Vector2(10, 100)));
    }

    [Fact]
    public void AutomaticSizeIsTheLargestThatFits()
    {
        var label = Canvas.AddLabel("Заголовок", s_style).Size(400, 300);
        (label.AutoSizes, label.MinFontSize, label.MaxFontSize, label.Wraps) = (true, 10, 400, false);

        var chosen = label.ChosenFontSize;
        Assert.InRange(label.TextSize.X, 390, 400.1f);

        label.UiRect.Size = new Vector2(200, 300);
        // Text width grows in step with the font size, so half the room gives half the size.
        Assert.Equal(chosen / 2, label.ChosenFontSize, 0.5f);

        // The minimum wins over the fit, even if the text then sticks out.
        label.MinFontSize = 150;
        Assert.Equal(150, label.ChosenFontSize);
    }

    [Fact]
    public void TextBreaksAtSpacesButNotAtNoBreakSpaces()
    {
        var label = Canvas.AddLabel("100 000 gold coins", s_style).Size(230, 400);
        Assert.Equal(2, label.LineCount);

        label.Text = "100\u00A0000\u00A0gold\u00A0coins";
        Assert.Equal(1, label.LineCount);
    }

    [Fact]
    public void NoWordOfACentredTextStandsAlone()
    {
        var label = Canvas.AddLabel("Big Gubs eat the small ones", s_style).Size(2000, 400);
        // The length on one line is measured with ample room first. Five units less then forces a
        // break, and the longer line must have about half the length instead of leaving "ones"
        // alone below.
        var length = label.TextSize.X;
        label.UiRect.Size = new Vector2(length - 5, 400);
        Assert.Equal(2, label.LineCount);
        Assert.InRange(label.TextSize.X, length * 0.45f, length * 0.65f);
    }

    [Fact]
    public void TheLabelHandsBackTheVeryStringItWasGiven()
    {
        var label = Canvas.AddLabel("same", s_style);
        // An equal string in another object. A setter that skipped equal texts would keep the
        // literal and fail the reference check.
        var other = new string("same");

        label.Text = other;

        Assert.Same(other, label.Text);
    }
}
