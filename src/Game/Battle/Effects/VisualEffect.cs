namespace Mirelo;

/// <summary>One instance of an effect, on the root of its template, with all particle systems below it.</summary>
public class VisualEffect : Component
{
    /// <summary>Stops the effect after a time, where it has one.</summary>
    public HaltParticleSystemAfter? m_timeLimiter;

    private List<ParticleSystem> m_fx = [];
    private SceneObject? m_transformToFollow;
    private float m_delayBeforeRemove;

    public void Play()
    {
        m_delayBeforeRemove = 0;
        foreach (var particles in m_fx)
            particles.Play();
    }

    /// <param name="gradient">Over the whole life of the particles; null leaves theirs.</param>
    public void SetColor(Color color, Gradient? gradient)
    {
        foreach (var particles in m_fx)
        {
            particles.StartColor = color;
            if (gradient != null)
                particles.ColorOverLifetime = gradient;
        }
    }

    public void SetStartRotation(float degrees)
    {
        foreach (var particles in m_fx)
            particles.StartRotation = degrees;
    }

    public ParticleSystem? GetBaseParticleSystem()
    {
        if (m_fx.Count > 0)
            return m_fx[0];
        QDebug.LogError($"can't get base particle system for {Object.Name}");
        return null;
    }

    /// <summary>Keeps it out of the pool for so long.</summary>
    public void SetDelay(float seconds) => m_delayBeforeRemove = seconds;

    public bool IsPlaying()
    {
        if (m_delayBeforeRemove > 0)
            return true;
        foreach (var particles in m_fx)
            if (particles.IsPlaying)
                return true;
        return false;
    }

    public void SetTransformToFollow(SceneObject? transform) => m_transformToFollow = transform;

    public void SetupLifetime(float seconds) => m_timeLimiter?.Setup(seconds);

    protected override void OnCreated() => m_fx = Object.GetAllInChildren<ParticleSystem>(includeInactive: true);

    protected override void OnFrame()
    {
        if (m_transformToFollow.IsAlive())
            Object.Position = m_transformToFollow.Position;
        if (m_delayBeforeRemove > 0)
            m_delayBeforeRemove -= Time.Delta;
    }
}
