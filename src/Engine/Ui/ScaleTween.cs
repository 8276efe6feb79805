using System.Numerics;

namespace Engine;

/// <summary>
/// Lets its element pop in: it grows from nothing around its middle, a little too far, and settles. Only the drawing grows;
/// the object keeps its scale.
/// </summary>
public sealed class ScaleTween : UiElement, IWrapsDrawing
{
    private float m_time = float.PositiveInfinity;

    public float From { get; set; }

    public float Duration { get; set; } = 0.35f;

    public float Delay { get; set; }

    public bool PlaysOnEnable { get; set; } = true;

    public bool IsPlaying => m_time < Delay + Duration;

    /// <summary>Before it has begun to grow nothing shows, and nothing can be pressed.</summary>
    internal bool IsWaiting => IsActiveAndEnabled && m_time < Delay;

    public void Play() => m_time = 0;

    protected override void OnEnabled()
    {
        if (PlaysOnEnable)
            Play();
    }

    protected override void OnFrame()
    {
        if (IsPlaying)
            m_time += Time.SteadyDelta;
    }

    bool IWrapsDrawing.Begin(Painter painter)
    {
        if (!IsPlaying)
            return true;
        var scale = float.Lerp(From, 1, Ease.OutBack(MathF.Max(0, m_time - Delay) / Duration));
        UiPicture.Scale(painter, Object, new Vector2(scale), UiRect.Rect.Center);
        return scale > 0;
    }
}
