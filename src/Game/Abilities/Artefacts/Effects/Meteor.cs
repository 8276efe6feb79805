/*
 * Three ways lead to the end of a fall: a collision with a fall layer, the check in OnFrame and
 * the timer in BurnOut. They all go through MarkFallen, which returns true only to the first, so
 * what follows a landing happens once. Until then the trigger collider kills, while the collision
 * handler watches for the ground.
 */
using System.Collections;

namespace Mirelo;

/// <summary>
/// Kills whom it touches until it lands, sinks, has fallen too long or the match is over; then it is a stone like any other. A landing pushes
/// away what is around. Tell it its <see cref="Init"/> right after it was made.
/// </summary>
public class Meteor : Component, ICollisionListener
{
    private const float SoftestImpact = 0.3f;
    private const float LastImpactSeconds = 0.1f;

    public Color m_fallenColor;
    public Body m_body = null!;
    public SpriteRenderer m_sprite = null!;
    public Collider m_triggerCollider = null!;
    public Collider m_capsuleCollider = null!;
    public TrailRenderer m_trailRenderer = null!;
    public List<SceneObject> m_visualsToHideWhenFallen = [];

    /// <summary>Layers that end the fall, and those that feel the landing.</summary>
    public int m_fallLayer;
    public int m_explosionLayer;

    private ArtefactGameplaySettings.MeteorShowerArtefactSettings m_settings = null!;
    private WaterSuddenDeathController? m_waterSuddenDeathController;
    private bool m_fallen;

    /// <summary>
    /// OnStart and BurnOut read the settings, so this has to be called before the component starts.
    /// The water may be null; then the meteor cannot sink.
    /// </summary>
    public void Init(ArtefactGameplaySettings.MeteorShowerArtefactSettings settings, WaterSuddenDeathController? water) =>
        (m_settings, m_waterSuddenDeathController) = (settings, water);

    public void OnTriggerEnter(Collider own, Collider other)
    {
        if (m_fallen || own != m_triggerCollider)
            return;
        other.Object.Get<Gub>()?.Kill();
        other.Object.Get<MacedoniaFruit>()?.DestroyFruit();
    }

    public void OnCollisionBegin(Collision collision)
    {
        // Tests the bit of the other's layer: layer 3 matches a mask of 8. MarkFallen stands
        // before the check for points, so a contact without points still ends the fall, only
        // without a push.
        if ((m_fallLayer >> collision.OtherObject.Layer & 1) != 0 && MarkFallen() && collision.Points.Count > 0)
            Explode(collision.Points[0]);
    }

    protected override void OnStart()
    {
        var impact = Object.Add<DramaticFallEffect>();
        impact.WithShake(m_settings.screenShakeDuration, m_settings.screenShakeAmplitude, m_settings.screenShakeCurve);
        impact.WithExplosionParticles(1);
        impact.SetMinVelocity(SoftestImpact);
        Run(BurnOut(impact));
    }

    protected override void OnFrame()
    {
        if (!m_fallen && (GameManager.Instance is { GameHasEnded: true } || IsUnderWater()))
            MarkFallen();
    }

    /// <summary>
    /// The whole capsule must be below the surface: with the water at 2, a top at 1.9 has sunk, but
    /// one at 2.1 still kills.
    /// </summary>
    private bool IsUnderWater() => m_waterSuddenDeathController.IsAlive()
        && m_capsuleCollider.Bounds.Max.Y < m_waterSuddenDeathController.GetWaterBodyBounds().Max.Y;

    private IEnumerator BurnOut(DramaticFallEffect impact)
    {
        yield return Wait.Seconds(m_settings.maxActiveLifetimeSeconds);
        // If the meteor has already fallen in another way, its impact effect stays. Only one that
        // ran out of time loses it, a moment later.
        if (!MarkFallen())
            yield break;
        yield return Wait.Seconds(LastImpactSeconds);
        if (impact.IsAlive())
            impact.Destroy();
    }

    private bool MarkFallen()
    {
        if (m_fallen)
            return false;
        // Set first, as this flag is what turns away the later callers and the trigger.
        m_fallen = true;
        m_sprite.Tint = m_fallenColor;
        foreach (var visual in m_visualsToHideWhenFallen)
            visual.SetActive(false);
        m_trailRenderer.IsEmitting = false;
        m_triggerCollider.Enabled = false;
        return true;
    }

    private void Explode(Vector2 point)
    {
        // Speed times multiplier, kept within the limits: with 2 to 10 and a multiplier of 0.5, a
        // speed of 2 gives 2, 12 gives 6 and 30 gives 10.
        var strength = MathF.Min(m_settings.maxExplosionForce,
            MathF.Max(m_settings.minExplosionForce, m_settings.velocityToExplosionForceMultiplier * m_body.Velocity.Length()));
        // The push is equally strong anywhere within the radius and points away from the contact;
        // colliders without a body are left out.
        foreach (var collider in Physics.OverlapCircleAll(point, m_settings.meteorExplosionRadius, m_explosionLayer))
            if (collider.Body is { } body)
                body.AddImpulse((body.Position - point).Normalized() * strength, point);
    }
}
