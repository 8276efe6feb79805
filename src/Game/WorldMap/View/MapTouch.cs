namespace Mirelo;

/// <summary>On everything of the map that can be pressed: tells a tap from a drag, and lets the drag begin there too.</summary>
public class MapTouch : UiElement, IPointerDown
{
    /// <summary>In pixels on a screen of 1080 lines.</summary>
    public float m_dragThreshold = 20;

    private Vector2 m_touchPos;

    /// <summary>Whether the pointer has moved since it was pressed here, or the press was meant for the view.</summary>
    public bool WasDragged => CameraControllerHexMap.Instance is { WasHandled: true } || Vector2.Distance(Input.PointerPosition, m_touchPos) >= m_dragThreshold * Screen.Size.Y / 1080;

    public void OnPointerDown(PointerEvent pointer) => OnTouchDown(pointer.Position);

    public void OnTouchDown(Vector2 position)
    {
        // A press on a part of something counts for the whole too.
        for (var touch = this; touch != null; touch = touch.Object.Parent?.GetInParents<MapTouch>())
            touch.m_touchPos = position;
        EventManager.Instance.Raise(new MapTouchInitiated());
    }
}
