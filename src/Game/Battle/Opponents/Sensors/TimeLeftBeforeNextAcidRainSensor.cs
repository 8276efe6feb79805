namespace Mirelo;

/// <summary>How much of the time before the next acid rain is left; nothing in other modes.</summary>
public class TimeLeftBeforeNextAcidRainSensor : ValuedSensor<TimeLeftBeforeNextAcidRainSensorConfig>
{
    public override float Compute(AIAgent aiAgent, Decision decision)
    {
        if (GameManager.Instance?.GameModeController is not IAcidRainTimeLeftStageProvider rain)
            return 0;
        return Lerp(GetConfigForAgent(aiAgent), rain.CurrentSecondsNextRainStage, 0, rain.TotalSecondsNextRainStage);
    }
}

public class TimeLeftBeforeNextAcidRainSensorConfig : BaseSensorConfig;
