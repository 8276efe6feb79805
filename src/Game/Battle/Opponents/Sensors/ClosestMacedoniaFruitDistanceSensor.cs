/*
 * Turns the horizontal distance that MacedoniaAIUtils finds into points, in the Macedonia mode
 * only.
 */
namespace Mirelo;

/// <summary>How far away the next fruit is; nothing in other modes.</summary>
public class ClosestMacedoniaFruitDistanceSensor : ValuedSensor<ClosestMacedoniaFruitDistanceSensorConfig>
{
    public override float Compute(AIAgent aiAgent, Decision decision)
    {
        if (GameModeManager.Instance.CurrentGameMode != GameModeType.Macedonia)
            return 0;
        var config = GetConfigForAgent(aiAgent);
        // The returned fruit is not needed. When none is ready the distance stays infinite, and
        // the curve decides what that is worth.
        MacedoniaAIUtils.GetNearestFruit(decision, config.CheckOnlyDecisionDirection, out var distance);
        return Lerp(config, distance, config.MinFruitDistance, config.MaxFruitDistance);
    }
}

public class ClosestMacedoniaFruitDistanceSensorConfig : BaseSensorConfig
{
    public float MinFruitDistance;
    public float MaxFruitDistance;
    public bool CheckOnlyDecisionDirection;
}
