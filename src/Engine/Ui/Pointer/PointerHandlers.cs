using System.Numerics;

namespace Engine;

/// <summary>
/// A component that wants the pointer's events. Its whole rectangle catches the pointer. An event goes to the object under
/// the pointer, or to the nearest one above it that handles this kind, and there to every component that does.
/// From press to release they come in this order: down, begin of drag, drags, up, click, drop, end of drag. Enter and exit
/// come before whatever else happens at the new place.
/// </summary>
public interface IPointerHandler;

public interface IPointerDown : IPointerHandler
{
    void OnPointerDown(PointerEvent pointer);
}

/// <summary>Goes to the object that was pressed, wherever the pointer is by then.</summary>
public interface IPointerUp : IPointerHandler
{
    void OnPointerUp(PointerEvent pointer);
}

/// <summary>Pressed and released on the same object, and no drag of another one in between.</summary>
public interface IPointerClick : IPointerHandler
{
    void OnPointerClick(PointerEvent pointer);
}

public interface IPointerEnter : IPointerHandler
{
    void OnPointerEnter(PointerEvent pointer);
}

public interface IPointerExit : IPointerHandler
{
    void OnPointerExit(PointerEvent pointer);
}

/// <summary>The dragged object keeps the pointer until its release, also outside of itself.</summary>
public interface IDrag : IPointerHandler
{
    void OnBeginDrag(PointerEvent pointer) { }
    void OnDrag(PointerEvent pointer);
    void OnEndDrag(PointerEvent pointer) { }
}

/// <summary>A draggable that looks at the pointer before the drag begins.</summary>
public interface IDragChooser : IDrag
{
    /// <summary>The pointer went down on it or on one of its children.</summary>
    void OnDragPossible(PointerEvent pointer);

    /// <summary>False leaves a drag in this direction to the next draggable above.</summary>
    bool WantsDrag(Vector2 movement);
}

/// <summary>Something dragged was released over it.</summary>
public interface IDrop : IPointerHandler
{
    void OnDrop(PointerEvent pointer);
}

public interface IWheel : IPointerHandler
{
    void OnWheel(PointerEvent pointer);
}
