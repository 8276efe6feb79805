/*
 * Builds the one settings object from which the artefacts take their timing, forces and effect
 * templates. Make fills a group for each kind of effect and takes the templates from
 * ArtefactParticles, ArtefactPointers and others. ArtefactCues reads some of the durations back to
 * time the pictures on the status bars, so a change here also changes what players see there.
 */
namespace Mirelo.Content;

/// <summary>All that the artefacts' effects don't take from the artefact's level: seconds, world units, forces.</summary>
internal static class ArtefactBattleSettings
{
    /// <summary>
    /// Falls from full strength to nothing. The shakes of levitation, lightning and meteors share
    /// this one curve, so an edit changes all three.
    /// </summary>
    private static readonly AnimationCurve s_blow = new(new(0, 1), new(1, 0));

    /// <summary>
    /// The strike delay comes from ArtefactParticles, so that the blow falls together with the
    /// drawn bolt; set it there, not here. The explosion layer joins a ready mask with a layer
    /// number, which is why only Fruits is shifted. The lightning's time per kill and the meteors'
    /// interval also count in ArtefactCues.SecondsOf: four meteors give 1 + 4 * 0.55 = 3.2 seconds
    /// on the bar.
    /// </summary>
    [Asset("Settings/ArtefactGameplaySettings")]
    public static ArtefactGameplaySettings Make() => new()
    {
        defaultFingerPointer = ArtefactPointers.Circle,
        dustParticlesPrefab = SpellEffects.Dust,
        explosionParticlesPrefab = MeteorTemplates.Impact,
        levitateSettings = new()
        {
            // A push upwards, then floating, then down again.
            forceCurve = new(new(0, -0.75f), new(0.08f, 0.18f), new(0.3f, 0.04f), new(0.4f, 0), new(0.85f, 0), new(1, -0.75f)),
            duration = 4,
            screenShakeCurve = s_blow,
            screenShakeDuration = 0.25f,
            screenShakeAmplitude = 45,
            effectMinVelocity = 4,
            minStarParticlesDistance = 1.2f,
            starsParticlesPrefab = ArtefactParticles.Floating,
            dustSpawnChance = 0.8f,
            dustRandomScaleMin = 0.5f,
            dustRandomScaleMax = 0.8f,
            levitateRandomScaleMin = 0.8f,
            levitateRandomScaleMax = 1.2f,
        },
        lightningSettings = new()
        {
            durationPerKill = 0.8f,
            lightningParticlesPrefab = ArtefactParticles.Lightning,
            strikeDelay = ArtefactParticles.SecondsToStrike,
            explosionRadius = 0.7f,
            explosionLayer = BattleLayers.AllGubs | 1 << BattleLayers.Fruits,
            screenShakeForce = 90,
            screenShakeDuration = 0.35f,
            screenShakeCurve = s_blow,
        },
        sundelSettings = new() { particleSystemPrefab = ArtefactParticles.Tide },
        floodSettings = new() { increaseSpeed = 0.5f },
        meteorShowerSettings = new()
        {
            meteorPrefabs = [MeteorTemplates.Make(0.8f), MeteorTemplates.Make(1), MeteorTemplates.Make(1.25f)],
            meteorIntervalSeconds = 0.55f,
            extraHeight = 9,
            fallingSpeedMin = 7,
            fallingSpeedMax = 11,
            meteorTorqueMin = 60,
            meteorTorqueMax = 220,
            maxActiveLifetimeSeconds = 8,
            meteorExplosionRadius = 3,
            velocityToExplosionForceMultiplier = 0.8f,
            minExplosionForce = 3,
            maxExplosionForce = 9,
            backgroundShakeAmplitude = 12,
            screenShakeAmplitude = 80,
            screenShakeDuration = 0.35f,
            screenShakeCurve = s_blow,
        },
        gubRainSettings = new() { xAxisSpeed = 80, angularSpeed = 60, extraHeight = 5, pointerPrefab = ArtefactPointers.SkyDoor },
        mergeSettings = new() { delayedMergeSeconds = 0.18f, gubSizeMultiplier = 2, gubSizeMax = 5, mergeParticlesPrefab = ArtefactParticles.Merged },
        repelSettings = new() { spellCirclePrefab = RepelBubble.Template },
        walloxSettings = new() { walloxWallPrefab = StoneWall.Template },
    };
}
