namespace Mirelo;

/// <summary>Leaves slime where it crawls.</summary>
public class GubSlime : Component
{
    public Gub m_gub = null!;

    public Gub Gub => m_gub;

    public class Settings : SettingsAsset
    {
        /// <summary>How many particles on each side a Gub paints, by its size; larger ones do as the last.</summary>
        public int[] gubLevelEffectedParticlesCount = [1, 2, 3, 4];

        /// <summary>Particles lie twice as far apart.</summary>
        public float particleRadius = 0.3f;

        // Progress per second.
        public float growSpeed = 1;
        public float reduceSpeed = 1;
        public float gubDeadSpeed = 1;

        public Template<GubSlimeParticle> particlePrefab = null!;
    }
}
