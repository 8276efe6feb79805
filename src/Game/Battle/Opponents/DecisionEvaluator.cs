namespace Mirelo;

/// <summary>Says how good a decision is: the points of its sensors and a base value for the agent's behaviour.</summary>
public class DecisionEvaluator : Component
{
    public List<BaseValuedSensor> m_valuedSensors = [];
    public float m_aggressiveBaseValue;
    public float m_passiveBaseValue;
    public float m_mixedBaseValue;

    public float Evaluate(AIAgent aiAgent, Decision decision)
    {
        var points = GetBaseValue(aiAgent.behaviour);
        foreach (var sensor in m_valuedSensors)
            points += sensor.ComputePoints(aiAgent, decision);
        return points;
    }

    public float GetBaseValue(AIBehaviour behaviour) => behaviour switch
    {
        AIBehaviour.Aggressive => m_aggressiveBaseValue,
        AIBehaviour.Passive => m_passiveBaseValue,
        AIBehaviour.Mixed => m_mixedBaseValue,
        _ => throw new ArgumentException("Unknown behaviour"),
    };
}
