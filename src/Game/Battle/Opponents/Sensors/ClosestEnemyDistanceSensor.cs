/*
 * Scores the horizontal gap between the casting Gub and the nearest enemy blob end.
 */
namespace Mirelo;

/// <summary>How far away the nearest enemy is.</summary>
public class ClosestEnemyDistanceSensor : ValuedSensor<ClosestEnemyDistanceSensorConfig>
{
    public override float Compute(AIAgent aiAgent, Decision decision)
    {
        var config = GetConfigForAgent(aiAgent);
        // With CheckOnlyDecisionDirection each blob is measured at the end castingSide names,
        // otherwise at its nearer end.
        GetNearestEnemyGub(decision.playerManager.index, decision, config.CheckOnlyDecisionDirection, out var distance);
        return Lerp(config, distance, config.MinEnemyDistance, config.MaxEnemyDistance);
    }
}

public class ClosestEnemyDistanceSensorConfig : BaseSensorConfig
{
    public float MinEnemyDistance;
    public float MaxEnemyDistance;
    public bool CheckOnlyDecisionDirection;
}
