/*
 * Scores the growth of the blob's largest Gub, without regard to enemies or the casting side.
 */
namespace Mirelo;

/// <summary>How many sizes the largest Gub here has grown.</summary>
public class MyBiggestGubSizeSensor : ValuedSensor<MyBiggestGubSizeSensorConfig>
{
    public override float Compute(AIAgent aiAgent, Decision decision)
    {
        var config = GetConfigForAgent(aiAgent);
        // With ends 0 and 4, level 1 gives the curve 0.25.
        return Lerp(config, decision.blob.BiggestGub.sizeLevel, config.MinSizeLevel, config.MaxSizeLevel);
    }
}

public class MyBiggestGubSizeSensorConfig : BaseSensorConfig
{
    public float MinSizeLevel;
    public float MaxSizeLevel;
}
