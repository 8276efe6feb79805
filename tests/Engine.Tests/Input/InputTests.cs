/*
 * Checks how fed input becomes the state that a game reads. Events are fed first and taken in by
 * the next Frame, so each test feeds, runs a frame and then asks; a further frame shows what lasts
 * and what was only for that moment.
 */
namespace Engine.Tests;

public class InputTests : EngineTest
{
    [Fact]
    public void AClickWithinOneFrameIsSeenAsBothAndOnlyInThatFrame()
    {
        Input.FeedPointerDown(new Vector2(5, 6));
        Input.FeedPointerUp(new Vector2(7, 8));
        Frame();

        Assert.True(Input.PointerDown && Input.PointerUp && !Input.PointerHeld);
        Assert.Equal(new Vector2(7, 8), Input.PointerPosition);
        // The flags don't tell which came first; the event list keeps the order.
        Assert.Equal([InputKind.PointerDown, InputKind.PointerUp], Input.Events.ToArray().Select(happened => happened.Kind));
        Frame();
        Assert.False(Input.PointerDown || Input.PointerUp);
        Assert.True(Input.Events.IsEmpty);
    }

    [Fact]
    public void FingersMoveOnTheirOwnAndOnlyTheFirstIsThePointer()
    {
        Input.Feed(new InputEvent(InputKind.PointerDown, new Vector2(10), 0));
        Input.Feed(new InputEvent(InputKind.PointerDown, new Vector2(90), 1));
        Frame();
        // Two moves in one frame add up: 90 to 85 to 80 gives -10, while the resting finger
        // reports zero.
        Input.Feed(new InputEvent(InputKind.PointerMoved, new Vector2(85), 1));
        Input.Feed(new InputEvent(InputKind.PointerMoved, new Vector2(80), 1));
        Frame();

        Assert.Equal([Vector2.Zero, new Vector2(-10)], Input.Touches.Select(touch => touch.Movement));
        Assert.Equal(new Vector2(10), Input.PointerPosition);
        Input.Feed(new InputEvent(InputKind.PointerUp, new Vector2(10), 0));
        Frame();
        Assert.Equal(1, Assert.Single(Input.Touches).Pointer);
        // The finger that stays down doesn't take over as the pointer.
        Assert.False(Input.PointerHeld);
    }

    [Fact]
    public void KeysAndTextOfAFrameAddUp()
    {
        Input.FeedText("Gu");
        Input.FeedText("b");
        Input.FeedKey(Key.Escape);
        // Only a press is fed, with no release, so A is still held a frame later; the Escape from
        // FeedKey is not.
        Input.Feed(new InputEvent(InputKind.KeyDown, Key: Key.A));
        Frame();

        Assert.Equal("Gub", Input.Text);
        Assert.True(Input.Back);
        Assert.True(Input.WasKeyHeld(Key.A) && Input.WasKeyHeld(Key.Escape));
        Frame();
        Assert.True(Input.Text == "" && !Input.Back && Input.WasKeyHeld(Key.A) && !Input.WasKeyHeld(Key.Escape));
    }

    [Fact]
    public void AHeldBackKeyGoesBackOnce()
    {
        var held = new InputEvent(InputKind.KeyDown, Key: Key.Escape);
        Input.Feed(held);
        Frame();
        Assert.True(Input.Back);
        // A second press without a release between, as from key repeat, keeps the key down but
        // must not go back again.
        Input.Feed(held);
        Frame();
        Assert.True(!Input.Back && Input.IsKeyDown(Key.Escape));
    }
}
