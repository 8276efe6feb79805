/*
 * Maps effect types to particle pools through a list of entries. The first locator created becomes
 * the shared instance, and a later one destroys its own object while that is set. Init with a
 * colour gives it to the Leaves pool before the pools are initialised.
 */
namespace Mirelo;

/// <summary>Finds the pool of each effect of the battle.</summary>
public class PoolLocator : Component
{
    public enum EffectType
    {
        Birth,
        Death,
        Leaves,
        Subdivide,
        Grow,
        Tower,
        Upgrade,
        Shrink,
        Fog,
        SunflowerPetals,
    }

    public List<FxInfo> m_fxInfo = [];

    private static readonly AppWide<PoolLocator> m_instance = new();

    public static PoolLocator? Instance => m_instance.Current;

    /// <summary>
    /// Searches in list order, so the first entry of a type wins. Null means either no entry or an
    /// entry without a pool.
    /// </summary>
    public ParticleEmitterPool? GetEmitterPool(EffectType type)
    {
        foreach (var info in m_fxInfo)
            if (info.type == type)
                return info.emitterPool;
        return null;
    }

    public void Init()
    {
        foreach (var info in m_fxInfo)
            info.emitterPool?.InitParticlePool();
    }

    /// <summary>Leaves take the colour of the arena's trees.</summary>
    public void Init(Color leavesColor)
    {
        ResetParams(leavesColor);
        Init();
    }

    public void ResetParams(Color leavesColor) => GetEmitterPool(EffectType.Leaves)?.SetDefaultColor(leavesColor);

    protected override void OnCreated()
    {
        if (m_instance.Current != null)
            Object.Destroy();
        else
            m_instance.Current = this;
    }

    public class FxInfo
    {
        public EffectType type;
        public ParticleEmitterPool? emitterPool;
    }
}
