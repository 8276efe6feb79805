/*
 * Scores the casting Gub's size against the largest Gub in the valid enemy blobs.
 */
namespace Mirelo;

/// <summary>How much larger the casting Gub is than the largest enemy.</summary>
public class BiggestEnemyDistanceSensor : ValuedSensor<BiggestEnemyDistanceSensorConfig>
{
    public override float Compute(AIAgent aiAgent, Decision decision)
    {
        var config = GetConfigForAgent(aiAgent);
        // Without enemies only BasePoints remain.
        if (GetBiggestEnemyGub(decision.playerManager.index) is not { } enemies)
            return 0;
        // Negative when the enemy is larger: 1.5 against 2 gives -0.5.
        var lead = decision.GetGubFromCastingSide().sizeFactor - enemies.BiggestGub.sizeFactor;
        return Lerp(config, lead, config.MinEnemySizeDiff, config.MaxEnemySizeDiff);
    }
}

public class BiggestEnemyDistanceSensorConfig : BaseSensorConfig
{
    /// <summary>
    /// Must differ from the maximum, because ValueLerp divides by their difference.
    /// </summary>
    public float MinEnemySizeDiff;
    public float MaxEnemySizeDiff;
}
