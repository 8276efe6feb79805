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

    /// <summary>How far it grows beyond its size; 0 not at all.</summary>
    public float Overshoot { get; set; } = 1.7f;

    public bool IsPlaying => m_time < Delay + Duration;

    public void Play() => m_time = 0;

    protected override void OnEnabled()
    {
        if (PlaysOnEnable)
            Play();
    }

    protected override void OnFrame()
    {
        if (IsPlaying)
            m_time += Time.UnscaledDelta;
    }

    bool IWrapsDrawing.Begin(Painter painter)
    {
        if (!IsPlaying)
            return true;
        var scale = ScaleAt(MathF.Max(0, m_time - Delay) / Duration);
        UiPicture.Scale(painter, Object, new Vector2(scale), UiRect.Rect.Center);
        return scale > 0;
    }

    private float ScaleAt(float progress)
    {
        var left = progress - 1;
        var grown = 1 + left * left * ((Overshoot + 1) * left + Overshoot);
        return From + (1 - From) * grown;
    }
}
