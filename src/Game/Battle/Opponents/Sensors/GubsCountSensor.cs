/*
 * Scores the size of the decision's blob by its number of Gubs.
 */
namespace Mirelo;

/// <summary>How many Gubs stand together here.</summary>
public class GubsCountSensor : ValuedSensor<GubsCountSensorConfig>
{
    public override float Compute(AIAgent aiAgent, Decision decision)
    {
        var config = GetConfigForAgent(aiAgent);
        // With ends 2 and 6, 4 Gubs give the curve 0.5.
        return Lerp(config, decision.blob.NumGubs, config.MinGubsCount, config.MaxGubsCount);
    }
}

public class GubsCountSensorConfig : BaseSensorConfig
{
    public float MinGubsCount;
    public float MaxGubsCount;
}
