/*
 * Changes gravity for a while, decorates some Gubs with stars and prepares the Gubs for their
 * landing when the time is up. CastInternal starts the change and sets m_durationLeft, which
 * UpdateLogic counts down each frame. That field also bars a second cast meanwhile.
 */
using System.Collections;

namespace Mirelo;

/// <summary>Lifts everything into the air and lets it fall again; who falls hard raises dust and shakes the ground.</summary>
public class ActiveEffectLevitate(MatchInfo.GameplayArtefactData data, int ownerPlayerIndex) : ActiveArtefactEffect(data, ownerPlayerIndex)
{
    private const float StarsEndEarlier = 0.5f;
    private const float StarsVanish = 2;
    private const float LandingSeconds = 4;

    private readonly ArtefactGameplaySettings.LevitateArtefactSettings m_settings = Tuning.levitateSettings;
    private readonly float m_maxForce = data.customParam1;
    private float m_durationLeft;

    public override ControlMode controlMode => ControlMode.TapToActivate;

    public override void UpdateLogic()
    {
        if (m_durationLeft <= 0)
            return;
        m_durationLeft -= Time.Delta;
        // Passed only in the frame that crosses zero: 0.01 left less 0.016 gives -0.006, the
        // landing is prepared, and the next frame stops at the first check.
        if (m_durationLeft > 0)
            return;
        foreach (var gub in FindGubs())
            ExpectLanding(gub);
    }

    protected override bool CastInternal(List<Gub> targets, Vector2 castCenter)
    {
        if (m_durationLeft > 0)
        {
            // False leaves the uses as they are, and the running levitation goes on.
            Log.Warning("Levitate spell is already active.");
            return false;
        }
        if (GameManager.Instance is not { } game)
            return false;
        game.gravity.Alter(m_maxForce, m_settings.duration, m_settings.forceCurve);
        SpawnStars(game.GetFXContainer);
        m_durationLeft = m_settings.duration;
        return true;
    }

    /// <summary>
    /// Searched anew at each call, so Gubs that appeared during the flight get a landing too. Empty
    /// without a game.
    /// </summary>
    private static IEnumerable<Gub> FindGubs() =>
        GameManager.Instance?.GetPlayerManagerList().SelectMany(player => player.GetAliveGubs()).Where(gub => gub.IsAlive()) ?? [];

    private void SpawnStars(SceneObject container)
    {
        var places = new List<Vector2>();
        foreach (var gub in FindGubs())
        {
            var place = gub.Object.Position;
            // Only places that did get stars keep others at a distance; a Gub passed over by
            // chance blocks nobody.
            if (Rng.Value > m_settings.dustSpawnChance
                || places.Exists(other => Vector2.Distance(other, place) < m_settings.minStarParticlesDistance))
                continue;
            var stars = m_settings.starsParticlesPrefab.Instantiate(container, place);
            stars.LocalScale = new Vector2(Rng.Range(m_settings.levitateRandomScaleMin, m_settings.levitateRandomScaleMax));
            StartCoroutine(StopStars(stars));
            places.Add(place);
        }
    }

    private IEnumerator StopStars(SceneObject stars)
    {
        var particles = stars.GetAllInChildren<ParticleSystem>();
        // With a duration of 3, the stars are stopped at 2.5 seconds and destroyed at 4.5.
        yield return Wait.Seconds(m_settings.duration - StarsEndEarlier);
        foreach (var system in particles)
            system.Stop();
        yield return Wait.Seconds(StarsVanish);
        stars.Destroy();
    }

    private void ExpectLanding(Gub gub)
    {
        // An effect left from an earlier cast would otherwise stay beside the new one.
        gub.Get<DramaticFallEffect>()?.Destroy();
        var fall = gub.Object.Add<DramaticFallEffect>();
        fall.WithShake(m_settings.screenShakeDuration, m_settings.screenShakeAmplitude, m_settings.screenShakeCurve);
        fall.WithDustParticles(Rng.Range(m_settings.dustRandomScaleMin, m_settings.dustRandomScaleMax));
        fall.SetMinVelocity(m_settings.effectMinVelocity);
        // The limit keeps later falls, which have nothing to do with the spell, from raising dust.
        fall.RemoveEffectAfter(LandingSeconds);
    }
}
