/*
 * Scores how far the largest enemy outgrows the blob's largest Gub, so the casting side makes no
 * difference.
 */
namespace Mirelo;

/// <summary>How much larger the largest enemy is than the largest Gub here.</summary>
public class BiggestGubSensor : ValuedSensor<BiggestGubSensorConfig>
{
    public override float Compute(AIAgent aiAgent, Decision decision)
    {
        var config = GetConfigForAgent(aiAgent);
        if (GetBiggestEnemyGub(decision.playerManager.index) is not { } enemies)
            return 0;
        // Enemy minus own, so a positive value means being behind: 3 against 2 gives 1.
        var lag = enemies.BiggestGub.sizeFactor - decision.blob.BiggestGub.sizeFactor;
        return Lerp(config, lag, config.MinEnemySizeLevel, config.MaxEnemySizeLevel);
    }
}

public class BiggestGubSensorConfig : BaseSensorConfig
{
    public float MinEnemySizeLevel;
    public float MaxEnemySizeLevel;
}
