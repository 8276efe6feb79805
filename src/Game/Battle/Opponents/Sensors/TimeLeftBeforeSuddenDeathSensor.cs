namespace Mirelo;

/// <summary>How much of the time before the water rises is left.</summary>
public class TimeLeftBeforeSuddenDeathSensor : ValuedSensor<TimeLeftBeforeSuddenDeathSensorConfig>
{
    public override float Compute(AIAgent aiAgent, Decision decision)
    {
        if (SuddenDeathTimer.Instance is not { secondsTotal: > 0 } timer)
            return 0;
        return Lerp(GetConfigForAgent(aiAgent), timer.secondsLeft, 0, timer.secondsTotal);
    }
}

public class TimeLeftBeforeSuddenDeathSensorConfig : BaseSensorConfig;
