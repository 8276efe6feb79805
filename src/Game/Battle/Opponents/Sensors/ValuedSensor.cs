namespace Mirelo;

/// <summary>A sensor with one set of numbers for each behaviour. Subclasses measure in <see cref="BaseValuedSensor.Compute"/>.</summary>
public abstract class ValuedSensor<TConfig> : BaseValuedSensor where TConfig : BaseSensorConfig
{
    public TConfig m_aggressiveConfig = null!;
    public TConfig m_passiveConfig = null!;
    public TConfig m_mixedConfig = null!;

    public TConfig GetConfigForAgent(AIAgent aiAgent) => aiAgent.behaviour switch
    {
        AIBehaviour.Aggressive => m_aggressiveConfig,
        AIBehaviour.Passive => m_passiveConfig,
        AIBehaviour.Mixed => m_mixedConfig,
        _ => throw new ArgumentException("Unknown AI behaviour"),
    };

    public override float ComputePoints(AIAgent aiAgent, Decision decision) =>
        GetConfigForAgent(aiAgent).BasePoints + Compute(aiAgent, decision);

    /// <summary>The config's points for a value, between the two ends of what counts.</summary>
    protected static float Lerp(TConfig config, float value, float min, float max) =>
        ValueLerp(min, max, value, config.MinPoints, config.MaxPoints, config.Curve);
}
