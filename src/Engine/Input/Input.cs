using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A finger on the screen, or the mouse while its button is held.</summary>
public readonly record struct Touch(int Pointer, Vector2 Position, Vector2 Movement);

/// <summary>
/// What the player does, in the frame in which it is done. The window, or a script in a test, calls
/// <see cref="Feed"/> before the frame. Positions are pixels from the bottom left of the screen.
/// </summary>
public static class Input
{
    private static readonly List<InputEvent> s_fed = [];
    private static readonly List<InputEvent> s_events = [];
    private static readonly List<Touch> s_touches = [];
    private static readonly HashSet<Key> s_held = [];
    private static readonly HashSet<int> s_heldButtons = [];

    static Input() => App.OnReset(Reset);

    /// <summary>All that happened since the last frame, in order.</summary>
    public static ReadOnlySpan<InputEvent> Events => CollectionsMarshal.AsSpan(s_events);

    public static Vector2 PointerPosition { get; private set; }

    /// <summary>The last press came from a finger, which hides what it points at.</summary>
    public static bool UsesFingers { get; private set; }

    public static bool PointerDown { get; private set; }

    public static bool PointerHeld { get; private set; }

    public static bool PointerUp { get; private set; }

    /// <summary>Notches turned this frame, away from the player is positive.</summary>
    public static float Wheel { get; private set; }

    /// <summary>Fingers on the screen, with their movement since the last frame.</summary>
    public static IReadOnlyList<Touch> Touches => s_touches;

    /// <summary>Text typed this frame.</summary>
    public static string Text { get; private set; } = "";

    /// <summary>Set by a text field while it has the focus: the window then turns keys into text.</summary>
    public static bool WantsText { get; set; }

    /// <summary>The Escape key, or the back key of a device, went down this frame. While it is held, that is once.</summary>
    public static bool Back { get; private set; }

    /// <summary>For what lies in front and goes back by itself: nobody after it sees the key in this frame.</summary>
    public static void UseUpBack() => Back = false;

    /// <summary>Also when a held key repeats itself.</summary>
    public static bool IsKeyDown(Key key) => s_events.Exists(e => e.Kind == InputKind.KeyDown && e.Key == key);

    /// <summary>At any moment of this frame, so that a shortcut pressed quickly on a slow machine still counts.</summary>
    public static bool WasKeyHeld(Key key) => s_held.Contains(key) || s_events.Exists(e => e.Kind is InputKind.KeyDown or InputKind.KeyUp && e.Key == key);

    public static bool AnyKeyDown => s_events.Exists(e => e.Kind is InputKind.KeyDown or InputKind.PointerDown or InputKind.ButtonDown);

    /// <summary>Adds something for the next frame.</summary>
    public static void Feed(InputEvent happened) => s_fed.Add(happened);

    public static void FeedPointerMove(Vector2 position) => Feed(new InputEvent(InputKind.PointerMoved, position));

    public static void FeedPointerDown(Vector2 position) => Feed(new InputEvent(InputKind.PointerDown, position));

    public static void FeedPointerUp(Vector2 position) => Feed(new InputEvent(InputKind.PointerUp, position));

    /// <summary>Takes every finger off, for instance when the player turns to another window.</summary>
    public static void CancelPointers()
    {
        // What was pressed since the last frame is no touch yet.
        foreach (var press in s_fed.FindAll(happened => happened.Kind == InputKind.PointerDown))
            Feed(press with { Kind = InputKind.PointerCancelled });
        foreach (var touch in s_touches)
            Feed(new InputEvent(InputKind.PointerCancelled, touch.Position, touch.Pointer));
        foreach (var button in s_heldButtons)
            Feed(new InputEvent(InputKind.ButtonUp, PointerPosition, Button: button));
    }

    public static void FeedWheel(float notches, float toTheRight = 0) =>
        Feed(new InputEvent(InputKind.Wheel, PointerPosition, Wheel: notches, SideWheel: toTheRight));

    public static void FeedText(string text) => Feed(new InputEvent(InputKind.Text, Text: text));

    public static void FeedKey(Key key)
    {
        Feed(new InputEvent(InputKind.KeyDown, Key: key));
        Feed(new InputEvent(InputKind.KeyUp, Key: key));
    }

    internal static void BeginFrame()
    {
        s_events.Clear();
        s_events.AddRange(s_fed);
        s_fed.Clear();
        PointerDown = PointerUp = Back = false;
        Wheel = 0;
        Text = "";
        for (var i = 0; i < s_touches.Count; i++)
            s_touches[i] = s_touches[i] with { Movement = Vector2.Zero };
        foreach (var happened in s_events)
            Apply(happened);
    }

    private static void Apply(InputEvent happened)
    {
        switch (happened.Kind)
        {
            case InputKind.PointerMoved:
                Move(happened);
                break;
            case InputKind.PointerDown:
                Move(happened);
                s_touches.Add(new Touch(happened.Pointer, happened.Position, Vector2.Zero));
                UsesFingers = happened.IsFinger;
                if (happened.Pointer == 0)
                    PointerDown = PointerHeld = true;
                break;
            case InputKind.PointerUp or InputKind.PointerCancelled:
                Move(happened);
                s_touches.RemoveAll(touch => touch.Pointer == happened.Pointer);
                if (happened.Pointer == 0)
                    (PointerHeld, PointerUp) = (false, true);
                break;
            case InputKind.ButtonDown:
                Move(happened);
                s_heldButtons.Add(happened.Button);
                break;
            case InputKind.ButtonUp:
                Move(happened);
                s_heldButtons.Remove(happened.Button);
                break;
            case InputKind.Wheel:
                Wheel += happened.Wheel;
                break;
            case InputKind.KeyDown:
                Back |= s_held.Add(happened.Key) && happened.Key == Key.Escape;
                break;
            case InputKind.KeyUp:
                s_held.Remove(happened.Key);
                break;
            case InputKind.Text:
                Text += happened.Text;
                break;
        }
    }

    private static void Move(InputEvent happened)
    {
        if (happened.Pointer == 0)
            PointerPosition = happened.Position;
        for (var i = 0; i < s_touches.Count; i++)
            if (s_touches[i].Pointer == happened.Pointer)
                s_touches[i] = new Touch(happened.Pointer, happened.Position, s_touches[i].Movement + happened.Position - s_touches[i].Position);
    }

    private static void Reset()
    {
        s_fed.Clear();
        s_events.Clear();
        s_touches.Clear();
        s_held.Clear();
        s_heldButtons.Clear();
        PointerDown = PointerHeld = PointerUp = Back = WantsText = UsesFingers = false;
        PointerPosition = Vector2.Zero;
        Wheel = 0;
        Text = "";
    }
}
