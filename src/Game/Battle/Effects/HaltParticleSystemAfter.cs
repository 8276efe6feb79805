using System.Collections;

namespace Mirelo;

/// <summary>Stops all particle systems below it after a time. What already flies lives on.</summary>
public class HaltParticleSystemAfter : Component
{
    private const float SecondsToFade = 10;

    private List<ParticleSystem> m_particleSystems = [];
    private VisualEffect? m_visualEffect;

    public void Setup(float time) => Run(HaltRoutine(time));

    protected override void OnCreated()
    {
        m_particleSystems = Object.GetAllInChildren<ParticleSystem>(includeInactive: true);
        m_visualEffect = Get<VisualEffect>();
    }

    private IEnumerator HaltRoutine(float time)
    {
        yield return Wait.Seconds(time);
        m_visualEffect?.SetDelay(SecondsToFade);
        foreach (var particles in m_particleSystems)
            particles.Stop();
        // A pool takes its effects back by itself.
        if (m_visualEffect != null)
            yield break;
        yield return Wait.Seconds(SecondsToFade);
        Object.Destroy();
    }
}
