namespace Mirelo;

/// <summary>How much more room the casting Gub takes than the next fruit, which it can only eat when it is the larger one.</summary>
public class ClosestMacedoniaFruitSizeSensor : ValuedSensor<ClosestMacedoniaFruitSizeSensorConfig>
{
    public override float Compute(AIAgent aiAgent, Decision decision)
    {
        if (GameModeManager.Instance.CurrentGameMode != GameModeType.Macedonia)
            return 0;
        var config = GetConfigForAgent(aiAgent);
        if (MacedoniaAIUtils.GetNearestFruit(decision, config.CheckOnlyDecisionDirection, out _) is not { } fruit)
            return 0;
        var lead = decision.GetGubFromCastingSide().GetGubAreaSizeBounds() - fruit.FruitSizeAreaBounds;
        return Lerp(config, lead, config.MinFruitSizeDiff, config.MaxFruitSizeDiff);
    }
}

public class ClosestMacedoniaFruitSizeSensorConfig : BaseSensorConfig
{
    public float MinFruitSizeDiff;
    public float MaxFruitSizeDiff;
    public bool CheckOnlyDecisionDirection;
}
