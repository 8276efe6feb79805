/*
 * Checks which objects receive pointer events, in which order, and who is hit when several
 * overlap. Recorder components write what they hear into m_events, which the order tests compare
 * as a whole; the others count clicks of real buttons. Input comes either through the scripted
 * player, which moves the pointer over frames, or straight through Input.Feed when several events
 * must fall into the same frame.
 */
namespace Engine.Tests;

public class PointerTests : UiTest
{
    private readonly List<string> m_events = [];

    [Fact]
    public void EventsOfADragOntoADropTargetComeInTheirOrder()
    {
        Add("Card", 0);
        Add("Slot", 500);

        Player.DragOnto("Card", "Slot", 0.2f);

        // The card keeps receiving drags after the pointer has left it. On release it hears "up"
        // first, then the slot gets the drop, and "end" comes last, so a drop handler runs while
        // the drag is still open.
        Assert.Equal(
            ["Card enter", "Card down", "Card begin", "Card drag", "Card exit", "Card drag", "Slot enter", "Card drag", "Card up", "Slot drop", "Card end"],
            m_events);
    }

    [Fact]
    public void ReleaseOnTheSameObjectClicksEvenAfterDraggingIt()
    {
        Add("Card", 0);

        // 40 units do not leave the card, so it is both the clicked object and the drop target of
        // its own drag.
        Player.Drag("Card", new Vector2(40, 0), 0.01f);

        Assert.Equal(["Card enter", "Card down", "Card begin", "Card drag", "Card up", "Card click", "Card drop", "Card end"], m_events);
    }

    [Fact]
    public void ACancelledPointerEndsItsDragWithoutAClickOrDrop()
    {
        Add("Card", 0);

        Player.Press(ScriptedPlayer.PointOn(ScriptedPlayer.Find("Card")));
        Player.MoveTo(ScriptedPlayer.PointOn(ScriptedPlayer.Find("Card")) + new Vector2(40, 0));
        // The cancel is worked off in the next frame. The card still hears "up" and "end", so it
        // can clean up, but no click or drop.
        Input.CancelPointers();
        Player.Frame();

        Assert.Equal(["Card enter", "Card down", "Card begin", "Card drag", "Card up", "Card end"], m_events);
        Assert.False(Input.PointerHeld);

        // Pressed in the very moment in which another window comes.
        Input.FeedPointerDown(Vector2.Zero);
        // Press and cancel arrive before the same frame, and the press must not survive as held.
        Input.CancelPointers();
        Player.Frame();
        Assert.False(Input.PointerHeld);
    }

    [Fact]
    public void AFingerTakesOverFromAHeldMouse()
    {
        Add("Card", 0);
        Add("Slot", 500);
        var (card, slot) = (ScriptedPlayer.PointOn(ScriptedPlayer.Find("Card")), ScriptedPlayer.PointOn(ScriptedPlayer.Find("Slot")));

        Player.Press(card);
        Player.MoveTo(card + new Vector2(40, 0));
        // Both finger events arrive before one frame and must not melt into nothing. The mouse's
        // drag is closed first, without click or drop, then the slot gets a full press and click.
        Input.Feed(new InputEvent(InputKind.PointerDown, slot, IsFinger: true));
        Input.Feed(new InputEvent(InputKind.PointerUp, slot, IsFinger: true));
        Player.Frame();

        Assert.Equal(
            ["Card enter", "Card down", "Card begin", "Card drag", "Card up", "Card end", "Card exit", "Slot enter", "Slot down", "Slot up", "Slot click", "Slot exit"],
            m_events);
    }

    [Fact]
    public void AFingerThatLeftTheScreenIsOverNothing()
    {
        Add("Card", 0);
        var card = ScriptedPlayer.PointOn(ScriptedPlayer.Find("Card"));

        Input.Feed(new InputEvent(InputKind.PointerDown, card, IsFinger: true));
        Input.Feed(new InputEvent(InputKind.PointerUp, card, IsFinger: true));
        // A lifted finger hovers nowhere, so "exit" follows the click although the last position
        // is still on the card.
        Player.Run(0.1f);

        Assert.Equal(["Card enter", "Card down", "Card up", "Card click", "Card exit"], m_events);
    }

    [Fact]
    public void ADoubleClickThatLeadsToAnotherSceneClicksNothingThere()
    {
        var clicks = 0;
        // The new scene has a button at the same spot, so a quick second tap would land on it.
        SceneSetups.Register("PointerTests", scene => scene.Add("Canvas").Add<Canvas>().AddRect("Button").Object.Add<Button>().Clicked += () => clicks++);
        Canvas.AddRect("Button").Object.Add<Button>().Clicked += () => Scenes.Load("PointerTests");
        Player.Tap("Button");
        Player.Run(0.1f);
        Player.Tap("Button");
        // The tap 0.1 seconds after the first is swallowed; the one after a further 0.4 seconds
        // counts.
        Assert.Equal(0, clicks);
        Player.Run(0.4f);
        Player.Tap("Button");
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void AHandlerThatFailsDoesNotStopTheOthers()
    {
        var button = Canvas.AddRect("Button").Object.Add<Button>();
        var clicks = 0;
        // The recorder sits on the button's own object and throws at each event, yet the click has
        // to reach the button.
        button.Object.Add<Recorder>(recorder => recorder.Say = _ => throw new InvalidOperationException());
        button.Clicked += () => clicks++;

        Player.Tap("Button");

        Assert.Equal(1, clicks);
    }

    [Fact]
    public void WhatIsInFrontTakesThePointerUnlessItsGroupLetsItThrough()
    {
        var clicks = 0;
        Canvas.AddRect("Button").Object.Add<Button>().Clicked += () => clicks++;
        var cover = Canvas.AddColor(Color.Black);

        // The player refuses to tap what the pointer can't reach, so the throw itself proves that
        // the cover blocks.
        Assert.Throws<InvalidOperationException>(() => Player.Tap("Button"));
        cover.Object.Add<CanvasGroup>().BlocksInput = false;
        Player.Tap("Button");

        Assert.Equal(1, clicks);
    }

    [Fact]
    public void ACanvasWithAHigherOrderLiesInFrontWhereverItStands()
    {
        var clicked = "";
        // Made before the lower button, so by order of creation alone it would lie behind. Its
        // order of 5 must decide.
        Canvas.AddCanvas("Front", order: 5).AddRect("Upper").Object.Add<Button>().Clicked += () => clicked = "upper";
        Canvas.AddRect("Lower").Object.Add<Button>().Clicked += () => clicked = "lower";

        Player.TapAt(Screen.Size / 2);

        Assert.Equal("upper", clicked);
    }

    [Fact]
    public void AnElementSeenThroughACameraIsHitWhereItShows()
    {
        // A half height of 4 shows 8 units on 1080 pixels, which is 135 pixels per unit. The board
        // is 3 units right of the camera, so it shows at 960 + 3 * 135 = 1365. The second tap, at
        // the middle of the screen, must miss it.
        var camera = new SceneObject("Camera").Add<Camera>();
        (camera.Position, camera.HalfHeight) = (new Vector2(30, -7), 4);
        var board = new SceneObject("Board").Add<Canvas>(canvas => canvas.Mode = CanvasMode.World);
        board.Object.Position = new Vector2(33, -7);
        board.Object.LocalScale = new Vector2(0.01f);
        var clicks = 0;
        board.AddRect("Cell").Object.Add<Button>().Clicked += () => clicks++;

        Player.TapAt(new Vector2(960 + 3 * 135, 540));
        Player.TapAt(new Vector2(960, 540));

        Assert.Equal(1, clicks);
    }

    /// <summary>
    /// Puts a recording object x units from the canvas's middle. Repeats of the last entry are
    /// dropped, so a drag over many frames leaves one "drag" between two other events and the lists
    /// don't depend on the number of frames.
    /// </summary>
    private void Add(string name, float x) =>
        Canvas.AddRect(name).At(Anchor.Center, x).Object.Add<Recorder>(recorder => recorder.Say = what =>
        {
            if (m_events.LastOrDefault() != $"{name} {what}")
                m_events.Add($"{name} {what}");
        });

    /// <summary>
    /// Implements the pointer interfaces and passes each call on as one word. Until Say is set,
    /// events are ignored.
    /// </summary>
    private sealed class Recorder : Component, IPointerEnter, IPointerExit, IPointerDown, IPointerUp, IPointerClick, IDrag, IDrop
    {
        public Action<string> Say { get; set; } = _ => { };

        public void OnPointerEnter(PointerEvent pointer) => Say("enter");
        public void OnPointerExit(PointerEvent pointer) => Say("exit");
        public void OnPointerDown(PointerEvent pointer) => Say("down");
        public void OnPointerUp(PointerEvent pointer) => Say("up");
        public void OnPointerClick(PointerEvent pointer) => Say("click");
        public void OnBeginDrag(PointerEvent pointer) => Say("begin");
        public void OnDrag(PointerEvent pointer) => Say("drag");
        public void OnEndDrag(PointerEvent pointer) => Say("end");
        public void OnDrop(PointerEvent pointer) => Say("drop");
    }
}
