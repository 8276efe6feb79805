namespace Mirelo;

/// <summary>
/// Drives a camera: moves to a point, zooms towards the pointer, drags with inertia, shakes, and stays within bounds.
/// While a move runs, the player's input waits. The owner tells when a drag begins and ends with
/// <see cref="SetUserInputIsActive"/>. Subclasses build on <see cref="CustomAwake"/> and <see cref="CustomUpdate"/>.
/// </summary>
public partial class CameraControllerBasic : Component
{
    private const float ShakeStrength = 0.0025f;

    public Camera m_camera = null!;

    private readonly CameraShake m_shake = new();
    private bool m_blockAllControls;
    private bool m_blockZoom;
    private bool m_ignoreBounds;
    private bool m_boundsSet;
    private Vector2 m_horizontalBounds;
    private Vector2 m_verticalBounds;
    private Vector2 m_shaken;

    protected float m_minZoom;
    protected float m_maxZoom;

    /// <summary>Left and right.</summary>
    public Vector2 horizontalBounds => m_horizontalBounds;

    /// <summary>Bottom and top.</summary>
    public Vector2 verticalBounds => m_verticalBounds;

    public bool isIgnoringBounds => m_ignoreBounds;

    /// <summary>Whoever has blocked them moves the camera meanwhile.</summary>
    public bool AreControlsBlocked => m_blockAllControls;

    /// <summary>Half the height of the view, in world units.</summary>
    public float CurrentZoom => m_camera.HalfHeight;

    public void SetZoomBounds(float min, float max) => (m_minZoom, m_maxZoom) = (min, max);

    public virtual void SetPositionBounds(float left, float right, float bottom, float top)
    {
        m_horizontalBounds = new Vector2(left, right);
        m_verticalBounds = new Vector2(bottom, top);
        m_boundsSet = true;
    }

    public void SetControlsBlocked(bool blocked) => m_blockAllControls = blocked;

    public void SetZoomBlocked(bool blocked) => m_blockZoom = blocked;

    /// <summary>Lifts the limits of the zoom too.</summary>
    public void SetIgnoreBounds(bool ignore) => m_ignoreBounds = ignore;

    public void EnsureCameraBounds() => m_camera.Position = WithinBounds(m_camera.Position);

    /// <summary>How near to the left and right bounds the camera may come. In a window higher than wide it still has to show what lies there.</summary>
    protected virtual float MarginBeside => MathF.Min(CurrentZoom, m_camera.HalfWidth);

    /// <summary>Where the bounds hold a camera that is sent to this point.</summary>
    protected Vector2 WithinBounds(Vector2 point)
    {
        if (!m_boundsSet || m_ignoreBounds)
            return point;
        var (beside, above) = (MarginBeside, CurrentZoom);
        return new Vector2(
            MathF.Max(m_horizontalBounds.X + beside, MathF.Min(point.X, m_horizontalBounds.Y - beside)),
            MathF.Max(m_verticalBounds.X + above, MathF.Min(point.Y, m_verticalBounds.Y - above)));
    }

    public void Shake(float duration, float amplitude) => m_shake.Shake(duration, amplitude);

    public void Shake(float duration, float amplitude, AnimationCurve curve) => m_shake.Shake(duration, amplitude, curve);

    protected override void OnCreated() => CustomAwake();

    protected override void OnStart() => CustomStart();

    protected override void OnFrame() => Update();

    protected virtual void Update() => CustomUpdate();

    protected virtual void CustomAwake() => SetZoomBounds(Settings.general.minCameraZoom, Settings.general.maxCameraZoom);

    protected virtual void CustomStart()
    {
        if (m_camera.IsAlive())
            return;
        Log.Warning("Camera was not set for CameraController. Did you forget to do so?");
        m_camera = Camera.Main!;
    }

    protected virtual void CustomUpdate()
    {
        // Else each shake would leave the view somewhere else.
        m_camera.Position -= m_shaken;
        m_shaken = Vector2.Zero;
        if (m_isCameraAnimating)
        {
            AdvanceAnimation();
            EnsureCameraBounds();
            // Whoever presses meanwhile drags on from where the move ends, or the view would jump back to where it was pressed.
            m_lastTouchMove = PointerInWorld;
        }
        else
        {
            FollowInput();
            EnsureCameraBounds();
        }
        m_shake.Update();
        var calm = m_camera.Position;
        m_camera.Position += m_shake.GetCurrentShakeOffset() * ShakeStrength;
        EnsureCameraBounds();
        m_shaken = m_camera.Position - calm;
    }
}
