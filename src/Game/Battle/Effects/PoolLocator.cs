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

    private static PoolLocator? m_instance;

    static PoolLocator() => App.OnReset(() => m_instance = null);

    public static PoolLocator? Instance => m_instance.OrNull();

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
        if (m_instance.IsAlive())
            Object.Destroy();
        else
            m_instance = this;
    }

    public class FxInfo
    {
        public EffectType type;
        public ParticleEmitterPool? emitterPool;
    }
}
