namespace Mirelo;

/// <summary>Leaves slime where it crawls; the battle's <see cref="GubSlimeManager"/> does the rest.</summary>
public class GubSlime : Component
{
    public Gub m_gub = null!;

    private GubSlimeManager? m_gubSlimeManager;

    public Gub Gub => m_gub;

    protected override void OnStart()
    {
        m_gubSlimeManager = GameManager.Instance?.GubSlimeManager;
        m_gubSlimeManager?.RegisterGubSlime(this);
    }

    protected override void OnDisabled() => m_gubSlimeManager?.UnregisterGubSlime(this);

    public class Settings : SettingsAsset
    {
        /// <summary>How many particles on each side a Gub paints, by its size; larger ones do as the last.</summary>
        public int[] gubLevelEffectedParticlesCount = [1, 2, 3, 4];

        /// <summary>Particles lie twice as far apart.</summary>
        public float particleRadius = 0.3f;

        // Progress per second: of the slime, of its drying, and of whoever sits in it.
        public float growSpeed = 1;
        public float reduceSpeed = 1;
        public float gubDeadSpeed = 1;

        public Template<GubSlimeParticle> particlePrefab = null!;
    }
}
