using System.Numerics;

namespace Engine;

/// <summary>Turns the frame's input into events of the user interface, at the beginning of the frame.</summary>
public static class Pointers
{
    /// <summary>How far a held pointer moves until it drags, in pixels on a screen of 1080 lines.</summary>
    public const float DragDistance = 20;

    /// <summary>How soon the second press of a double click follows the first. Nobody answers a new screen or popup so fast.</summary>
    private const float DoubleClickSeconds = 0.3f;

    private static readonly List<PointerEvent> s_pointers = [];
    private static (int ObjectsMade, string Name, Vector2 Position, float SecondsLeft) s_lastPress;

    /// <summary>The same on this screen.</summary>
    internal static float LeastDrag => DragDistance * Screen.Size.Y / 1080;

    static Pointers() => App.OnReset(() =>
    {
        s_pointers.Clear();
        s_lastPress = default;
    });

    /// <summary>What lies at a point of the screen in front of all else and catches the pointer.</summary>
    public static SceneObject? Find(Vector2 screenPoint) => HitTest.Find(screenPoint);

    internal static void Update()
    {
        // However long the next scene takes to load, nobody sees it before.
        s_lastPress.SecondsLeft -= Time.SteadyDelta;
        foreach (var happened in Input.Events)
            Handle(happened);
        // Things move under a pointer that stands still.
        for (var i = 0; i < s_pointers.Count; i++)
            Hover(s_pointers[i]);
    }

    private static void Handle(in InputEvent happened)
    {
        switch (happened.Kind)
        {
            case InputKind.PointerMoved:
                Move(Get(happened), happened.Position);
                break;
            case InputKind.PointerDown:
                // The mouse and the first finger are one pointer. What the other one held would wait for its release for good.
                if (Get(happened) is { IsHeld: true } held)
                    Cancel(held, held.Position);
                Press(Get(happened), happened.Position);
                break;
            case InputKind.PointerUp:
                Release(Get(happened), happened.Position);
                break;
            case InputKind.PointerCancelled:
                Cancel(Get(happened), happened.Position);
                break;
            case InputKind.Wheel:
                Turn(Get(happened), happened);
                break;
        }
    }

    private static PointerEvent Get(in InputEvent happened)
    {
        foreach (var known in s_pointers)
            if (known.Pointer == happened.Pointer)
                return known;
        var pointer = new PointerEvent(happened.Pointer) { Position = happened.Position };
        s_pointers.Add(pointer);
        return pointer;
    }

    private static void Move(PointerEvent pointer, Vector2 position)
    {
        pointer.Movement = position - pointer.Position;
        pointer.Position = position;
        Hover(pointer);
        if (!pointer.IsHeld || pointer.Movement == Vector2.Zero)
            return;
        if (!pointer.IsDragging)
            TryBeginDrag(pointer);
        if (pointer.IsDragging)
            Send<IDrag>(pointer.Dragged, pointer, static (handler, p) => handler.OnDrag(p));
    }

    private static void Press(PointerEvent pointer, Vector2 position)
    {
        Move(pointer, position);
        pointer.IsHeld = true;
        pointer.PressPosition = position;
        pointer.Movement = Vector2.Zero;
        if (IsMeantForWhatWasThere(pointer))
            return;
        s_lastPress = (SceneObject.Made, NameOf(pointer.Over), position, DoubleClickSeconds);
        Focus.OnPressed(pointer.Over);
        var target = Handler<IPointerDown>(pointer.Over);
        pointer.Pressed = target ?? Handler<IPointerClick>(pointer.Over);
        pointer.Dragged = Handler<IDrag>(pointer.Over);
        Send<IPointerDown>(target, pointer, static (handler, p) => handler.OnPointerDown(p));
        Send<IDragChooser>(pointer.Dragged, pointer, static (handler, p) => handler.OnDragPossible(p));
    }

    /// <summary>
    /// A double click that opens a screen or a popup doesn't also press what that has brought to the same spot. What each press makes
    /// anew, like the arrow to the next page, may be pressed as fast as one likes.
    /// </summary>
    private static bool IsMeantForWhatWasThere(PointerEvent pointer) =>
        s_lastPress.SecondsLeft > 0 && pointer.Over?.CameAfter(s_lastPress.ObjectsMade) == true && NameOf(pointer.Over) != s_lastPress.Name
        && Vector2.Distance(s_lastPress.Position, pointer.Position) < LeastDrag;

    private static string NameOf(SceneObject? thing) => $"{Scenes.Current.Name}/{thing?.FullName}";

    private static void TryBeginDrag(PointerEvent pointer)
    {
        var movement = pointer.Position - pointer.PressPosition;
        if (pointer.Dragged == null || movement.Length() < LeastDrag)
            return;
        pointer.Dragged = ChooseDragged(pointer.Dragged, movement);
        pointer.IsDragging = true;
        // Who drags a list that lies on buttons doesn't want to press one.
        if (pointer.Pressed != pointer.Dragged)
            LetGo(pointer);
        Send<IDrag>(pointer.Dragged, pointer, static (handler, p) => handler.OnBeginDrag(p));
    }

    private static SceneObject ChooseDragged(SceneObject nearest, Vector2 movement)
    {
        for (var at = nearest; at != null; at = Handler<IDrag>(at.Parent))
            if (at.Get<IDragChooser>()?.WantsDrag(movement) ?? true)
                return at;
        return nearest;
    }

    private static void Release(PointerEvent pointer, Vector2 position)
    {
        Move(pointer, position);
        pointer.IsHeld = false;
        var clicked = !pointer.IsCancelled && pointer.Pressed != null && pointer.Pressed == Handler<IPointerClick>(pointer.Over) ? pointer.Pressed : null;
        LetGo(pointer);
        Send<IPointerClick>(clicked, pointer, static (handler, p) => handler.OnPointerClick(p));
        if (pointer.IsDragging)
        {
            if (!pointer.IsCancelled)
                Send<IDrop>(Handler<IDrop>(pointer.Over), pointer, static (handler, p) => handler.OnDrop(p));
            Send<IDrag>(pointer.Dragged, pointer, static (handler, p) => handler.OnEndDrag(p));
        }
        pointer.IsDragging = false;
        pointer.Dragged = null;
        if (pointer.Pointer != 0 || Input.UsesFingers)
            Forget(pointer);
    }

    private static void Cancel(PointerEvent pointer, Vector2 position)
    {
        pointer.IsCancelled = true;
        Release(pointer, position);
        pointer.IsCancelled = false;
    }

    /// <summary>Its release will click nothing.</summary>
    internal static void LetGo(PointerEvent pointer)
    {
        var pressed = pointer.Pressed;
        Send<IPointerUp>(pressed, pointer, static (handler, p) => handler.OnPointerUp(p));
        pointer.Pressed = null;
    }

    private static void Turn(PointerEvent pointer, in InputEvent happened)
    {
        Move(pointer, happened.Position);
        (pointer.Wheel, pointer.WheelSideways) = (happened.Wheel, happened.Wheel - happened.SideWheel);
        Send<IWheel>(Handler<IWheel>(pointer.Over), pointer, static (handler, p) => handler.OnWheel(p));
    }

    /// <summary>A finger that left the screen is over nothing.</summary>
    private static void Forget(PointerEvent pointer)
    {
        SetOver(pointer, null);
        s_pointers.Remove(pointer);
    }

    private static void Hover(PointerEvent pointer) => SetOver(pointer, HitTest.Find(pointer.Position));

    private static void SetOver(PointerEvent pointer, SceneObject? now)
    {
        var before = pointer.Over;
        if (before == now)
            return;
        pointer.Over = now;
        for (var at = before; at != null; at = at.Parent)
            if (!Contains(at, now))
                Send<IPointerExit>(at, pointer, static (handler, p) => handler.OnPointerExit(p));
        for (var at = now; at != null; at = at.Parent)
            if (!Contains(at, before))
                Send<IPointerEnter>(at, pointer, static (handler, p) => handler.OnPointerEnter(p));
    }

    private static bool Contains(SceneObject outer, SceneObject? inner)
    {
        for (var at = inner; at != null; at = at.Parent)
            if (at == outer)
                return true;
        return false;
    }

    /// <summary>The object itself or the nearest one above that handles such events.</summary>
    private static SceneObject? Handler<T>(SceneObject? from) where T : class
    {
        for (var at = from; at != null; at = at.Parent)
        {
            var components = at.Components;
            for (var i = 0; i < components.Count; i++)
                if (components[i] is T && components[i].IsActiveAndEnabled)
                    return at;
        }
        return null;
    }

    private static void Send<T>(SceneObject? target, PointerEvent pointer, Action<T, PointerEvent> call) where T : class
    {
        if (!target.IsAlive())
            return;
        var components = target.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not T handler || !components[i].IsActiveAndEnabled)
                continue;
            try
            {
                call(handler, pointer);
            }
            catch (Exception error)
            {
                Log.Error($"{components[i].GetType().Name} of '{target.FullName}' failed on a pointer event: {error}");
            }
        }
    }
}
