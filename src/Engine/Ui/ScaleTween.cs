using System.Numerics;

namespace Engine;

/// <summary>Lets its object pop in: it grows from nothing, a little too far, and settles at the scale it had.</summary>
public sealed class ScaleTween : Component
{
    private Vector2 m_fullScale = Vector2.One;
    private float m_time = -1;

    public float From { get; set; }

    public float Duration { get; set; } = 0.35f;

    public float Delay { get; set; }

    public bool PlaysOnEnable { get; set; } = true;

    /// <summary>How far it grows beyond its size; 0 not at all.</summary>
    public float Overshoot { get; set; } = 1.7f;

    public bool IsPlaying => m_time >= 0;

    public void Play()
    {
        if (!IsPlaying)
            m_fullScale = Object.LocalScale;
        m_time = 0;
        Show(0);
    }

    protected override void OnEnabled()
    {
        if (PlaysOnEnable)
            Play();
    }

    protected override void OnDisabled()
    {
        if (IsPlaying)
            Finish();
    }

    protected override void OnFrame()
    {
        if (!IsPlaying)
            return;
        m_time += Time.UnscaledDelta;
        if (m_time >= Delay + Duration)
            Finish();
        else
            Show(MathF.Max(0, m_time - Delay) / Duration);
    }

    private void Finish()
    {
        m_time = -1;
        Object.LocalScale = m_fullScale;
    }

    private void Show(float progress)
    {
        var left = progress - 1;
        var grown = 1 + left * left * ((Overshoot + 1) * left + Overshoot);
        Object.LocalScale = m_fullScale * (From + (1 - From) * grown);
    }
}
