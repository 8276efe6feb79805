namespace Mirelo.Content;

/// <summary>Something to look at before a decision, and the points it gives.</summary>
internal abstract class Sense
{
    public abstract BaseValuedSensor AddTo(SceneObject evaluator);
}

/// <param name="minPoints">Points at the lower end of what is measured.</param>
/// <param name="maxPoints">Points at the upper end.</param>
/// <param name="setRange">Says what the two ends are.</param>
internal sealed class Sense<TSensor, TConfig>(float minPoints, float maxPoints, Action<TConfig>? setRange = null) : Sense
    where TSensor : ValuedSensor<TConfig>, new()
    where TConfig : BaseSensorConfig, new()
{
    private readonly TConfig m_aggressive = Make(minPoints, maxPoints, setRange, Temperament.Aggressive);
    private readonly TConfig m_passive = Make(minPoints, maxPoints, setRange, Temperament.Passive);
    private readonly TConfig m_mixed = Make(minPoints, maxPoints, setRange, Temperament.Mixed);

    public override BaseValuedSensor AddTo(SceneObject evaluator) => evaluator.Add<TSensor>(sensor =>
        (sensor.m_aggressiveConfig, sensor.m_passiveConfig, sensor.m_mixedConfig) = (m_aggressive, m_passive, m_mixed));

    private static TConfig Make(float minPoints, float maxPoints, Action<TConfig>? setRange, Temperament temperament)
    {
        var config = new TConfig { MinPoints = minPoints * temperament.Attention, MaxPoints = maxPoints * temperament.Attention };
        setRange?.Invoke(config);
        return config;
    }
}
