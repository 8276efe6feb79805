namespace Mirelo;

public partial class ArtefactGameplaySettings
{
    /// <summary>How the battle's camera shakes.</summary>
    public class ShakeSettings
    {
        public required AnimationCurve screenShakeCurve;
        public float screenShakeDuration;
        public float screenShakeAmplitude;
    }

    public class LevitateArtefactSettings : ShakeSettings
    {
        /// <summary>
        /// Share of the artefact's force over the time from 0 to 1. Gravity is never stronger than usual, so 0 means none at
        /// all, and only a share far below 0 lets things fall.
        /// </summary>
        public required AnimationCurve forceCurve;
        public float duration;

        /// <summary>Softer landings raise no dust.</summary>
        public float effectMinVelocity;
        public float minStarParticlesDistance;
        public required Template starsParticlesPrefab;

        /// <summary>From 0 to 1, for each Gub.</summary>
        public float dustSpawnChance;
        public float dustRandomScaleMin;
        public float dustRandomScaleMax;
        public float levitateRandomScaleMin;
        public float levitateRandomScaleMax;
    }

    public class LightningArtefactSettings
    {
        /// <summary>Seconds between two strikes.</summary>
        public float durationPerKill;

        /// <summary>Shows the place first; the blow follows after <see cref="strikeDelay"/>.</summary>
        public required Template lightningParticlesPrefab;
        public float strikeDelay;
        public float explosionRadius;
        public int explosionLayer;
        public float screenShakeForce;
        public float screenShakeDuration;
        public required AnimationCurve screenShakeCurve;
    }

    public class SundelArtefactSettings
    {
        /// <summary>Stands at the left end of the water's surface and reaches to the right.</summary>
        public required Template particleSystemPrefab;
    }

    public class FloodArtefactSettings
    {
        public float increaseSpeed;
    }

    public class MeteorShowerArtefactSettings : ShakeSettings
    {
        public required List<Template<Meteor>> meteorPrefabs;
        public float meteorIntervalSeconds;

        /// <summary>Above the arena.</summary>
        public float extraHeight;
        public float fallingSpeedMin;
        public float fallingSpeedMax;
        public float meteorTorqueMin;
        public float meteorTorqueMax;

        /// <summary>After so long a meteor is harmless, wherever it is.</summary>
        public float maxActiveLifetimeSeconds;
        public float meteorExplosionRadius;
        public float velocityToExplosionForceMultiplier;
        public float minExplosionForce;
        public float maxExplosionForce;

        /// <summary>Of the shaking while meteors fall; the other one is that of a landing.</summary>
        public float backgroundShakeAmplitude;
    }

    public class GubRainArtefactSettings
    {
        public float xAxisSpeed;
        public float angularSpeed;

        /// <summary>Above the arena.</summary>
        public float extraHeight;

        /// <summary>Its animator plays "closed" when the Gubs have gone through, or "cancelled".</summary>
        public required Template<FingerCircle> pointerPrefab;
    }

    public class MergeArtefactSettings
    {
        /// <summary>Between two meals.</summary>
        public float delayedMergeSeconds;

        /// <summary>Eaten sizes that make one size more.</summary>
        public int gubSizeMultiplier;

        /// <summary>Nobody gets larger by eating.</summary>
        public int gubSizeMax;
        public required Template mergeParticlesPrefab;
    }

    public class RepelArtefactSettings
    {
        public required Template<RepelSpellCircle> spellCirclePrefab;

        /// <summary>Width of the ring in which it pushes.</summary>
        public float extraOuterRadius = 4;
        public float durationSeconds = 5;
    }

    public class WalloxArtefactSettings
    {
        /// <summary>Also carries the <see cref="FingerCircle"/> with which the wall is aimed.</summary>
        public required Template<WalloxWall> walloxWallPrefab;

        /// <summary>From the pointer down to the ground.</summary>
        public float maxTargetingDistance = 5;
        public Vector2 positioningOffset;
    }
}
