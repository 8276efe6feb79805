/*
 * Runs one endless coroutine from OnStart: it waits for the match to begin, then pauses for a
 * random time and throws a projectile, over and over. Delay and power both come from the settings
 * for the Gub's present size.
 */
using System.Collections;

namespace Mirelo;

/// <summary>Throws fire into the air every now and then.</summary>
public class FlameGub : Component
{
    private const float EffectSeconds = 10;

    public Gub gub = null!;

    /// <summary>By player index.</summary>
    public List<Template<FlameGubProjectile>> projectilePrefabs = [];
    public Template? shootEffect;
    public float effectGubSizeMult = 1;

    /// <summary>Degrees from straight up, to either side.</summary>
    public float throwAngle = 90;

    /// <summary>By size; the two smallest share the first.</summary>
    public List<ThrowSettings> gubLevelThrowSettings = [];

    public class ThrowSettings
    {
        public float throwDelayMin;
        public float throwDelayMax;
        public float throwPowerMin;
        public float throwPowerMax;
    }

    /// <summary>
    /// With three entries, sizes 0 and 1 take index 0, size 2 takes 1, and 3 or more take 2. An
    /// empty list makes Math.Clamp throw.
    /// </summary>
    public ThrowSettings GetGubThrowSettings() =>
        gubLevelThrowSettings[Math.Clamp(gub.sizeLevel - 1, 0, gubLevelThrowSettings.Count - 1)];

    public void ThrowNewProjectile()
    {
        var settings = GetGubThrowSettings();
        var power = Rng.Range(settings.throwPowerMin, settings.throwPowerMax);
        var force = Vector2.UnitY.Rotate(Rng.Range(-throwAngle, throwAngle)) * power;
        var projectile = projectilePrefabs[gub.playerIndex].Instantiate(GameManager.Instance?.GetObjectsContainer, Object.Position);
        projectile.Object.Layer = gub.Object.Layer;
        // Scales the projectile by the thrower's size and stops the two from colliding, so it
        // comes before the push.
        projectile.SetOwner(gub);
        projectile.rigidbody2d.AddForce(force);
        if (shootEffect?.ShowAt(Object.Position, EffectSeconds) is { } effect)
            effect.LocalScale *= gub.sizeFactor * effectGubSizeMult;
        gub.GetVisual.PlayAnimation("unit_shoot");
    }

    protected override void OnStart() => Run(ThrowForever());

    private IEnumerator ThrowForever()
    {
        yield return Wait.While(() => GameManager.IsWaitingForStart);
        while (true)
        {
            // Read anew each round, so a changed size affects the next pause, not the one already
            // running.
            var settings = GetGubThrowSettings();
            yield return Wait.Seconds(Rng.Range(settings.throwDelayMin, settings.throwDelayMax));
            ThrowNewProjectile();
        }
    }
}
