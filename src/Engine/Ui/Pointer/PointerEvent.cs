using System.Numerics;

namespace Engine;

/// <summary>
/// One finger or the mouse, from its press to its release and on. The same object is handed to every handler and tells how
/// things are now, so copy what you need later.
/// </summary>
public sealed class PointerEvent(int pointer)
{
    /// <summary>0 is the mouse or the first finger.</summary>
    public int Pointer { get; } = pointer;

    /// <summary>In pixels from the bottom left of the screen.</summary>
    public Vector2 Position { get; internal set; }

    /// <summary>The movement since the last event, in pixels.</summary>
    public Vector2 Movement { get; internal set; }

    /// <summary>Where it was pressed.</summary>
    public Vector2 PressPosition { get; internal set; }

    /// <summary>
    /// Where a drag that has just begun leaves the small way that a tap may go too. On a slow machine a quick finger is far beyond it by then.
    /// </summary>
    public Vector2 DragStart
    {
        get
        {
            var way = Position - PressPosition;
            return PressPosition + way * MathF.Min(1, Pointers.LeastDrag / MathF.Max(way.Length(), 1));
        }
    }

    public bool IsHeld { get; internal set; }

    public bool IsDragging { get; internal set; }

    /// <summary>Its release is none that the player meant, so nothing should come of it.</summary>
    public bool IsCancelled { get; internal set; }

    /// <summary>What lies under it in front of all else, or null.</summary>
    public SceneObject? Over { get; internal set; }

    /// <summary>What took the press.</summary>
    public SceneObject? Pressed { get; internal set; }

    /// <summary>What is being dragged.</summary>
    public SceneObject? Dragged { get; internal set; }

    /// <summary>Notches of the wheel; away from the player is positive.</summary>
    public float Wheel { get; internal set; }

    /// <summary>The same for what lies side by side: a touchpad moves that in both directions. Towards the beginning is positive.</summary>
    public float WheelSideways { get; internal set; }

    /// <summary>Its place in the space of an element, whatever canvas that stands on.</summary>
    public Vector2 PositionIn(SceneObject element) => Canvas.ScreenToElement(Position, element);
}
