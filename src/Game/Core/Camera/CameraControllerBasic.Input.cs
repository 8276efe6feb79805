namespace Mirelo;

// What the player does with the camera: wheel, pinch, drag and the glide after it.
public partial class CameraControllerBasic
{
    /// <summary>A notch of the wheel zooms like two fingers that move apart by so many pixels.</summary>
    private const float PixelsPerWheelNotch = 50;

    public float m_zoomSpeedMultiplier = 0.01f;

    private const float SmallestSize = 0.1f;

    /// <summary>In halves of its height for each second. Nobody aims at what rushes by faster.</summary>
    private const float FastestToAim = 0.4f;

    private bool m_touchDown;
    private Vector2 m_lastTouchMove;
    private Vector2 m_camMoveDirection;

    /// <summary>Two fingers on the screen zoom.</summary>
    protected virtual bool IsPinched => Input.Touches.Count == 2;

    /// <summary>The last press held a view that rushed by, or two fingers have zoomed since, so lifting one is no tap.</summary>
    public bool WasHandled { get; private set; }

    /// <summary>In the calm view, or each press on a shaken one would leave it somewhere else.</summary>
    private Vector2 PointerInWorld => m_camera.ScreenToWorld(Input.PointerPosition) - m_shaken;

    /// <summary>Begins and ends a drag, which lasts no longer than the pointer is held. A press holds a gliding view.</summary>
    public void SetUserInputIsActive(bool active)
    {
        m_touchDown = active;
        m_lastTouchMove = PointerInWorld;
        if (!active)
            return;
        WasHandled = m_camMoveDirection.Length() > FastestToAim * CurrentZoom * Time.Delta;
        m_camMoveDirection = Vector2.Zero;
    }

    /// <summary>For this frame. Whoever drags the view goes on from here.</summary>
    protected void HoldStill() => (m_lastTouchMove, m_camMoveDirection) = (PointerInWorld, Vector2.Zero);

    /// <summary>Zooms in by a positive amount, keeping the point roughly where it is on the screen.</summary>
    public void ZoomOrthoCamera(Vector2 point, float amount)
    {
        var size = MathF.Max(SmallestSize, CurrentZoom - m_zoomSpeedMultiplier * amount);
        if (!m_ignoreBounds)
            size = Math.Clamp(size, m_minZoom, m_maxZoom);
        if (size.IsApproximately(CurrentZoom))
            return;
        // Several notches may come at once; what lies beyond the limit moves nothing.
        m_camera.Position += (point - m_camera.Position) * ((CurrentZoom - size) / size);
        m_camera.HalfHeight = size;
    }

    private void FollowInput()
    {
        if (m_blockAllControls)
            HoldStill();
        else if (!Input.Wheel.IsApproximately(0) && !m_blockZoom)
            ZoomOrthoCamera(PointerInWorld, Input.Wheel * PixelsPerWheelNotch);
        else if (IsPinched && !m_blockZoom)
            Pinch(Input.Touches[0], Input.Touches[1]);
        else if (m_touchDown && Input.PointerHeld)
            Drag();
        else
            Glide();
    }

    private void Pinch(Touch first, Touch second)
    {
        m_touchDown = false;
        WasHandled = true;
        m_camMoveDirection = Vector2.Zero;
        var (firstBefore, secondBefore) = (first.Position - first.Movement, second.Position - second.Movement);
        var amount = Vector2.Distance(first.Position, second.Position) - Vector2.Distance(firstBefore, secondBefore);
        ZoomOrthoCamera(m_camera.ScreenToWorld((firstBefore + secondBefore) / 2), amount);
    }

    private void Drag()
    {
        m_camMoveDirection = m_lastTouchMove - PointerInWorld;
        m_camera.Position += m_camMoveDirection;
        m_lastTouchMove = PointerInWorld;
    }

    private void Glide()
    {
        var from = m_camera.Position;
        m_camera.Position += m_camMoveDirection;
        // What stands at its edge doesn't glide, however far it was pulled.
        EnsureCameraBounds();
        // A slow machine makes few, wide steps. If each slowed down as little as a usual one, the view would slide on for seconds.
        m_camMoveDirection = (m_camera.Position - from) * MathF.Pow(Settings.general.cameraInertiaDumpenFactor, MathF.Max(1, Time.Delta / Time.FixedDelta));
    }
}
