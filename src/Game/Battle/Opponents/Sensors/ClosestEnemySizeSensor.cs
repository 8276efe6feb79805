/*
 * Compares the casting Gub's size with that of the enemy closest to it by x.
 */
namespace Mirelo;

/// <summary>How much larger the casting Gub is than the nearest enemy.</summary>
public class ClosestEnemySizeSensor : ValuedSensor<ClosestEnemySizeSensorConfig>
{
    public override float Compute(AIAgent aiAgent, Decision decision)
    {
        var config = GetConfigForAgent(aiAgent);
        // Height plays no part in the choice, so an enemy far above can be the nearest; with no
        // enemies the result is 0.
        if (GetNearestEnemyGub(decision.playerManager.index, decision, config.CheckOnlyDecisionDirection, out _) is not { } enemy)
            return 0;
        // Negative when the enemy is larger.
        var lead = decision.GetGubFromCastingSide().sizeFactor - enemy.sizeFactor;
        return Lerp(config, lead, config.MinEnemySizeDiff, config.MaxEnemySizeDiff);
    }
}

public class ClosestEnemySizeSensorConfig : BaseSensorConfig
{
    public float MinEnemySizeDiff;
    public float MaxEnemySizeDiff;
    public bool CheckOnlyDecisionDirection;
}
