/*
 * Turns the distance that AcidRainAIUtils finds into points, using the config for the agent's
 * behaviour.
 */
namespace Mirelo;

/// <summary>How far away the next shelter from acid rain is; nothing in other modes.</summary>
public class ClosestAcidRainCoveredAreaDistanceSensor : ValuedSensor<ClosestAcidRainCoveredAreaDistanceSensorConfig>
{
    public override float Compute(AIAgent aiAgent, Decision decision)
    {
        // Leaves before the config is read, so other modes get BasePoints alone.
        if (GameModeManager.Instance.CurrentGameMode != GameModeType.AcidRain)
            return 0;
        var config = GetConfigForAgent(aiAgent);
        // With no shelter the distance is infinite, and the curve decides what that is worth.
        AcidRainAIUtils.GetNearestCoveredArea(decision, config.CheckOnlyDecisionDirection, out var distance);
        return Lerp(config, distance, config.MinCoveredAreaDistance, config.MaxCoveredAreaDistance);
    }
}

public class ClosestAcidRainCoveredAreaDistanceSensorConfig : BaseSensorConfig
{
    public float MinCoveredAreaDistance;
    public float MaxCoveredAreaDistance;
    public bool CheckOnlyDecisionDirection;
}
