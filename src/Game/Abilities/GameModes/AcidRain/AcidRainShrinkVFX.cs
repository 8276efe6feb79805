namespace Mirelo;

/// <summary>The hiss on a Gub that the rain has hit. It begins a little later each time, so that a crowd doesn't hiss as one.</summary>
public class AcidRainShrinkVFX : Component
{
    public ParticleSystem m_shrinkVFX = null!;
    public float m_minDelaySeconds;
    public float m_maxDelaySeconds = 0.3f;

    private float m_seconds;
    private float m_duration;

    public event Action<AcidRainShrinkVFX>? ShrinkVFXCompleted;

    public void Play()
    {
        Stop();
        m_shrinkVFX.StartDelay = Rng.Range(m_minDelaySeconds, m_maxDelaySeconds);
        m_shrinkVFX.Play();
        m_duration = m_shrinkVFX.StartDelay + m_shrinkVFX.Duration;
    }

    protected override void OnFrame()
    {
        if (m_duration <= 0)
            return;
        m_seconds += Time.Delta;
        if (m_seconds < m_duration)
            return;
        Stop();
        ShrinkVFXCompleted?.Invoke(this);
    }

    private void Stop()
    {
        m_shrinkVFX.Stop();
        m_seconds = m_duration = 0;
    }
}
