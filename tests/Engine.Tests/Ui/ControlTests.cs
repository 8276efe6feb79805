/*
 * Drives buttons, lists, fields and other controls as a user would. Tests build them on the
 * inherited Canvas, then let Player tap, drag, type and step frames, or feed raw events to Input
 * where timing within a frame matters. They check the resulting state and count the events raised.
 * Tests that drag run a frame first, so that sizes and positions are laid out before the pointer
 * goes down. Y grows upwards, and a list at its top has a normalized position of 1.
 */
using Engine.Tests.Core;

namespace Engine.Tests;

public class ControlTests : UiTest
{
    [Theory]
    [InlineData(true, true, true, 1)]
    [InlineData(false, true, true, 0)]
    [InlineData(true, false, true, 0)]
    [InlineData(true, true, false, 0)]
    public void AButtonNeedsBothFlagsAndItsGroup(bool enabled, bool interactable, bool groupAllows, int expected)
    {
        var group = Canvas.AddPlate(new PlateStyle());
        group.Object.Add<CanvasGroup>().Interactable = groupAllows;
        var button = group.AddRect("Button").Object.Add<Button>();
        (button.Enabled, button.Interactable) = (enabled, interactable);
        var clicks = 0;
        button.Clicked += () => clicks++;

        Player.TapAt(ScriptedPlayer.PointOn(button.Object));
        Assert.Equal(expected, clicks);

        // Click called from code ignores the flags and the group, so it adds one in each of the
        // four cases.
        button.Click();
        Assert.Equal(expected + 1, clicks);
    }

    [Fact]
    public void ADragFromAButtonScrollsTheListAndDoesNotClick()
    {
        var view = Canvas.AddScrollView().Size(400, 300);
        var column = view.AddContentColumn();
        var clicks = 0;
        // Ten lines of 100 make 1000 units in a view of 300, so a drag of 150 stays clear of both
        // ends.
        for (var i = 0; i < 10; i++)
            column.AddRect("Line " + i).Size(400, 100).Object.Add<Button>().Clicked += () => clicks++;
        Player.Frame();

        Player.Tap("Line 1");
        Player.Drag("Line 1", new Vector2(0, 150));

        // The one click comes from the tap; the drag began on the same button but became a scroll.
        Assert.Equal(1, clicks);
        Assert.InRange(column.UiRect.AnchoredPosition.Y, 100, 200);
        Assert.True(view.Velocity.Y > 100);
        // The throw has to die out to exactly zero, not just become small.
        Player.Run(5);
        Assert.Equal(0, view.Velocity.Y);
    }

    [Fact]
    public void APressThatStopsAThrownListDoesNotClick()
    {
        var view = Canvas.AddScrollView().Size(400, 300);
        var column = view.AddContentColumn();
        var clicks = 0;
        // One button covers the whole list, so a press anywhere on it would click if the list
        // didn't take it.
        column.AddRect("Long line").Size(400, 9000).Object.Add<Button>().Clicked += () => clicks++;
        Player.Frame();

        Player.Drag(Screen.Size / 2, Screen.Size / 2 + new Vector2(0, 150), seconds: 0.1f);
        Player.Run(0.3f);
        // The list is still gliding, so this tap only stops it. The next one finds it at rest and
        // clicks.
        Player.TapAt(Screen.Size / 2);
        Assert.Equal((0, Vector2.Zero), (clicks, view.Velocity));
        Player.TapAt(Screen.Size / 2);
        Assert.Equal(1, clicks);
    }

    /// <summary>On a slow machine the whole drag may lie in one frame.</summary>
    [Fact]
    public void AnAbruptDragScrollsAsFarAsASlowOne()
    {
        var view = Canvas.AddScrollView().Size(400, 300);
        var column = view.AddContentColumn();
        column.AddRect("Line").Size(400, 900);
        Player.Frame();

        // Without inertia the final position comes from the drag alone. Up to 30 of the 200 units
        // may be lost before the drag takes hold.
        view.Inertia = false;
        Player.Drag(Screen.Size / 2, Screen.Size / 2 + new Vector2(0, 200), seconds: 0);
        Assert.InRange(column.UiRect.AnchoredPosition.Y, 170, 200);
    }

    [Fact]
    public void AScrollBarIsPulledFromWhereItWasTaken()
    {
        var view = Canvas.AddScrollView().Size(400, 300);
        view.AddContentColumn().AddRect("Line").Size(400, 600);
        var bar = Canvas.AddRect("Bar").Size(20, 300).At(Anchor.Center, 300).Object.Add<ScrollBar>();
        (bar.Handle, bar.View) = (bar.AddRect("Handle"), view);
        // The handle gets its size from the view: 300 of 600 units are visible, so it is 150 high
        // on a bar of 300.
        Player.Run(0.1f);

        // It fills the upper half of the bar.
        var end = ScriptedPlayer.PointOn(bar.Object) + new Vector2(0, 10);
        // This point is 10 units above the handle's lower edge. Pressing there must not make the
        // handle jump to the pointer.
        Player.Press(end);
        Assert.Equal(1, view.NormalizedPosition.Y, 0.01f);
        // The handle can travel 300 - 150 = 150 units, so 75 is half the way.
        Player.MoveTo(end - new Vector2(0, 75));
        Assert.Equal(0.5f, view.NormalizedPosition.Y, 0.01f);
        Player.Release(end - new Vector2(0, 75));

        // The handle's lower edge is now 75 below the middle and this point 140 below, on the bare
        // bar, so the tap takes the view to its end.
        Player.TapAt(end - new Vector2(0, 150));
        Assert.Equal(0, view.NormalizedPosition.Y, 0.01f);
        // The pointer was last on the bar, so the wheel has to scroll the view from there too.
        Input.FeedWheel(9);
        Player.Run(1);
        Assert.Equal(1, view.NormalizedPosition.Y, 0.01f);
    }

    [Fact]
    public void AListUnderTwoFingersFollowsOneOfThem()
    {
        var column = Canvas.AddScrollView().Size(400, 300).AddContentColumn();
        column.AddRect("Line").Size(400, 900);
        Player.Frame();

        Feed(InputKind.PointerDown, 0, 0);
        Feed(InputKind.PointerDown, 1, -100);
        Feed(InputKind.PointerMoved, 0, 50);
        Feed(InputKind.PointerMoved, 1, -50);
        var before = column.UiRect.AnchoredPosition.Y;
        // Only finger 0 moves, by 10 units. The fingers are 100 apart, so switching between them
        // would show as a large jump.
        Feed(InputKind.PointerMoved, 0, 60);
        Assert.Equal(before + 10, column.UiRect.AnchoredPosition.Y, 1f);

        // The height is measured from the middle of the screen. Each event gets a frame of its
        // own, so the moves aren't merged.
        void Feed(InputKind kind, int finger, float y)
        {
            Input.Feed(new InputEvent(kind, Screen.Size / 2 + new Vector2(0, y), finger, IsFinger: true));
            Player.Frame();
        }
    }

    [Fact]
    public void AScrolledListSpringsBackFromItsEnd()
    {
        var view = Canvas.AddScrollView().Size(400, 300);
        var column = view.AddContentColumn();
        column.AddRect("Line").Size(400, 900);
        Player.Frame();

        Player.Drag(Screen.Size / 2, Screen.Size / 2 - new Vector2(0, 250));
        // The list starts at its top, and pulling it down moves it past that end.
        Assert.True(column.UiRect.AnchoredPosition.Y < -20);

        Player.Run(2);
        Assert.Equal(0, column.UiRect.AnchoredPosition.Y, 0.1f);
        Assert.Equal(1, view.NormalizedPosition.Y, 0.01f);

        view.NormalizedPosition = Vector2.Zero;
        // The lowest position is 900 - 300 = 600 units along.
        Assert.Equal(600, column.UiRect.AnchoredPosition.Y, 0.1f);
    }

    [Fact]
    public void ASidewaysDragInAnUprightListReachesTheListAroundIt()
    {
        var outer = Canvas.AddScrollView(vertical: false, horizontal: true).Size(400, 300);
        var page = outer.AddContentRow().AddRect("Page").Size(1200, 300);
        // The upright list fills the page, so it meets the drag first and has to pass a sideways
        // one on.
        var inner = page.AddScrollView().Size(1200, 300);
        inner.AddContentColumn().AddRect().Size(1200, 900);
        Player.Frame();

        Player.Drag(Screen.Size / 2, Screen.Size / 2 - new Vector2(200, 0));

        // 800 units can be scrolled, so a full 200 would give 0.25.
        Assert.True(outer.NormalizedPosition.X > 0.1f);
        Assert.Equal(1, inner.NormalizedPosition.Y, 0.01f);
    }

    [Fact]
    public void ControlsTellOfRealChangesOnly()
    {
        var heard = new List<string>();
        var toggle = Canvas.AddRect("Toggle").Object.Add<Toggle>();
        toggle.Changed += isOn => heard.Add("toggle " + isOn);
        var slider = Canvas.AddRect("Slider").Size(200, 20).At(Anchor.Top).Object.Add<Slider>(made => made.Max = 10);
        slider.Changed += value => heard.Add("slider " + value);
        var dropdown = Canvas.AddRect("Dropdown").At(Anchor.Left, 200).Object.Add<Dropdown>(made => made.Options = ["a", "b", "c"]);
        dropdown.Changed += index => heard.Add("dropdown " + index);

        // The silent change makes the next line set an equal value, which isn't reported either.
        // Only the tap, turning it off, is heard.
        toggle.SetWithoutNotify(true);
        toggle.IsOn = true;
        Player.Tap("Toggle");
        // 20 is held to the maximum of 10 and reported. 15 then also becomes 10, which is no
        // change.
        slider.Value = 20;
        slider.Value = 15;
        // A tap in the middle of a range from 0 to 10 gives 5.
        Player.Tap("Slider");
        Player.Tap("Dropdown");
        Player.Tap("c");
        // The index is past the last option and leaves the choice at 2, so nothing is heard.
        dropdown.Index = 7;

        Assert.Equal(["toggle False", "slider 10", "slider 5", "dropdown 2"], heard);
        Assert.False(dropdown.IsOpen);
    }

    [Fact]
    public void ATextFieldTakesWhatIsTypedAndLetsItsListenerRewriteIt()
    {
        var field = Canvas.AddRect("Name").Size(400, 60).Object.Add<TextField>(made =>
        {
            made.MaxLength = 8;
            made.Label = made.AddLabel("", new TextStyle());
        });
        var changes = 0;
        field.Changed += text =>
        {
            changes++;
            // Setting Text inside the listener must not raise Changed again, or the count would
            // pass 3.
            field.Text = text.Replace(" ", "");
        };

        Player.Tap("Name");
        Player.Type("Big Gub");
        // The text is "BigGub" with the caret before the b. Backspace removes the u, and of
        // "123456" only three characters fit into the limit of 8, giving "BigG123b".
        Player.PressKey(Key.Left);
        Player.PressKey(Key.Backspace);
        Player.Type("123456");
        Assert.Equal("BigG123b", field.Text);
        Assert.Equal(3, changes);

        // A tap in the corner, away from the field, takes the focus from it.
        Player.TapAt(Vector2.One);
        Player.Type("x");
        Assert.Equal("BigG123b", field.Text);
    }

    [Fact]
    public void ShortcutsPressedWithinAFrameCountAndSignsOfTwoCharsStayWhole()
    {
        var field = Canvas.AddRect("Name").Size(400, 60).Object.Add<TextField>(made => made.Label = made.AddLabel("", new TextStyle()));
        Player.Tap("Name");
        // The face is one sign but two chars, so Backspace must remove both.
        Player.Type("a\U0001F600b");
        Player.PressKey(Key.Left);
        Player.PressKey(Key.Backspace);
        Assert.Equal("ab", field.Text);
        field.MaxLength = 3;
        // One char is free and the sign needs two, so it is refused whole. Cutting "xy" plus the
        // sign to three chars drops it in the same way.
        Player.Type("\U0001F600");
        Assert.Equal("ab", field.Text);
        field.Text = "xy\U0001F600";
        Assert.Equal("xy", field.Text);

        Input.Feed(new InputEvent(InputKind.KeyDown, Key: Key.Control));
        // Control goes down and up within the same frame as the A. It must still select
        // everything, so that the c replaces the text.
        Input.FeedKey(Key.A);
        Input.Feed(new InputEvent(InputKind.KeyUp, Key: Key.Control));
        Player.Frame();
        Player.Type("c");
        Assert.Equal("c", field.Text);

        // Windows reports the key for further letters as these two.
        Input.Feed(new InputEvent(InputKind.KeyDown, Key: Key.Control));
        Input.Feed(new InputEvent(InputKind.KeyDown, Key: Key.Alt));
        Input.FeedKey(Key.A);
        Player.Type("ą");
        // Had the two keys counted as a shortcut, the old c would have been selected and replaced.
        Assert.Equal("cą", field.Text);
    }

    [Fact]
    public void LinesPastedIntoAFieldOfOneBecomeOne()
    {
        var field = Canvas.AddRect("Name").Size(400, 60).Object.Add<TextField>(made => made.Label = made.AddLabel("", new TextStyle()));
        Clipboard.Text = "Big\r\nGub";
        Player.Tap("Name");
        Input.Feed(new InputEvent(InputKind.KeyDown, Key: Key.Control));
        Player.PressKey(Key.V);
        // The two chars of the line end become a single space.
        Assert.Equal("Big Gub", field.Text);
    }

    [Fact]
    public void TheBackKeyClosesAnOpenListAndNothingBehindIt()
    {
        var backs = 0;
        // This counts frames in which the back key is still to be seen by something other than the
        // list.
        Canvas.Object.Add<Recorder>().Framed = () => backs += Input.Back ? 1 : 0;
        var dropdown = Canvas.AddRect("Dropdown").Object.Add<Dropdown>(made => made.Options = ["a", "b"]);
        Player.Tap("Dropdown");
        Player.PressKey(Key.Escape);
        Assert.Equal((false, 0), (dropdown.IsOpen, backs));
        Player.PressKey(Key.Escape);
        Assert.Equal(1, backs);
    }

    [Fact]
    public void TheCaretOfAnEmptyFieldStandsWhereTheTextWillBe()
    {
        foreach (var align in (Vector2[])[Anchor.Left, Anchor.TopLeft])
        {
            var label = Canvas.AddLabel("", new TextStyle()).At(align).With(made => made.Align = align);
            // World coordinates are compared because the label's own box may change once it has
            // text.
            var empty = label.Object.ToWorld(label.CaretAt(0));
            label.Text = "A";
            // Layout is brought up to date by hand, as no frame runs here.
            Layout.Rebuild(label.Object);

            Assert.Equal(empty.Y, label.Object.ToWorld(label.CaretAt(0)).Y, 0.01f);
        }
    }

    [Fact]
    public void TheCaretMovesBetweenTheLinesOfALongText()
    {
        var field = Canvas.AddRect("Letter").Size(400, 300).Object.Add<TextField>(made =>
        {
            made.HasLines = true;
            made.Label = made.AddLabel("", new TextStyle()).Width(400);
            made.Label.Align = Anchor.TopLeft;
        });

        Player.Tap("Letter");
        Player.Type("abcd");
        Player.PressKey(Key.Enter);
        Player.Type("ab");
        // The caret goes from the end of "ab" to the same place in "abcd". After the 1 it stands
        // at the third column, which the lower line lacks, so Down puts it at that line's end.
        Player.PressKey(Key.Up);
        Player.Type("1");
        Player.PressKey(Key.Down);
        Player.Type("2");

        Assert.Equal("ab1cd\nab2", field.Text);
    }

    [Fact]
    public void TheEndOfAWordLongerThanItsLineCanBeSeenWhileItIsTyped()
    {
        var window = Canvas.AddRect("Letter").Size(400, 300);
        var label = window.AddLabel("", new TextStyle()).At(Anchor.TopLeft).Width(400).With(made => made.Align = Anchor.TopLeft);
        var field = window.Object.Add<TextField>(made => (made.HasLines, made.Label) = (true, label));

        Player.Tap("Letter");
        // These 102 characters have no place to break and are far wider than the field, so the
        // text must shift to keep the caret inside the window.
        Player.Type("N" + new string('o', 100) + "!");
        Assert.True(window.Rect.Contains(window.Object.ToLocal(label.Object.ToWorld(label.CaretAt(field.Text.Length)))));

        Player.PressKey(Key.Enter);
        Player.Type("a");
        // The new line is short, so the shift made for the long word has to be taken back.
        Assert.True(window.Rect.Contains(window.Object.ToLocal(label.Object.ToWorld(label.CaretAt(field.Text.Length)))));
    }
}
