namespace Mirelo;

// Moves of the camera to a point, along a curve or at constant speed.
public partial class CameraControllerBasic
{
    private const float NoOverride = -1;

    /// <summary>The way of animated moves from 0 to 1; its length is their duration.</summary>
    public AnimationCurve _cameraAnimationCurve = AnimationCurve.EaseInOut();

    /// <summary>World units per second, on each axis.</summary>
    public float m_camSpeedWithoutAnimCurve = 1;

    private float m_cameraDurationOverride = NoOverride;
    private float m_cameraAnimationTimer;
    private bool m_usingAnimationCurve;
    private bool m_isCameraAnimating;
    private Vector2 m_cameraStartAnimPos;
    private Vector2 m_cameraEndAnimPos;

    public bool isCameraAnimating => m_isCameraAnimating;

    /// <param name="durationOverride">Seconds that a move along the curve takes; 0 and less keep the curve's own.</param>
    public void AnimateTo(Vector2 end, bool useCurve, float durationOverride = NoOverride)
    {
        m_usingAnimationCurve = useCurve;
        m_isCameraAnimating = true;
        m_camMoveDirection = Vector2.Zero;
        m_cameraStartAnimPos = m_camera.Position;
        // Or it would run into the bounds at full speed and wait there for the rest of its time.
        m_cameraEndAnimPos = WithinBounds(end);
        m_cameraAnimationTimer = 0;
        if (durationOverride > 0)
            m_cameraDurationOverride = durationOverride;
    }

    public void AnimateToX(float x, bool useCurve) => AnimateTo(m_camera.Position with { X = x }, useCurve);

    public void PlaceAt(Vector2 point)
    {
        m_isCameraAnimating = false;
        m_shaken = Vector2.Zero;
        m_cameraStartAnimPos = m_cameraEndAnimPos = point;
        m_camera.Position = point;
        EnsureCameraBounds();
    }

    public bool IsAtPosition(Vector2 point) =>
        !m_isCameraAnimating && m_camera.Position.X.IsApproximately(point.X) && m_camera.Position.Y.IsApproximately(point.Y);

    private void AdvanceAnimation()
    {
        if (m_usingAnimationCurve)
            AdvanceAlongCurve();
        else
            AdvanceAtConstantSpeed();
    }

    private void AdvanceAlongCurve()
    {
        var duration = _cameraAnimationCurve.Duration;
        m_cameraAnimationTimer += m_cameraDurationOverride > 0 ? Time.Delta * duration / m_cameraDurationOverride : Time.Delta;
        var share = Math.Clamp(_cameraAnimationCurve.Evaluate(m_cameraAnimationTimer), 0, 1);
        m_camera.Position = Vector2.Lerp(m_cameraStartAnimPos, m_cameraEndAnimPos, share);
        if (m_cameraAnimationTimer > duration)
            EndAnimation();
    }

    private void AdvanceAtConstantSpeed()
    {
        var step = m_camSpeedWithoutAnimCurve * Time.Delta;
        // The window may have another shape meanwhile, so that the bounds hold it before it gets there.
        var (position, end) = (m_camera.Position, WithinBounds(m_cameraEndAnimPos));
        m_camera.Position = new Vector2(StepTowards(position.X, end.X, step), StepTowards(position.Y, end.Y, step));
        if (m_camera.Position == end)
            EndAnimation();
    }

    private void EndAnimation()
    {
        m_camera.Position = m_cameraEndAnimPos;
        m_cameraDurationOverride = NoOverride;
        m_isCameraAnimating = false;
    }

    private static float StepTowards(float from, float to, float step) =>
        MathF.Abs(to - from) < step ? to : from + MathF.Sign(to - from) * step;
}
