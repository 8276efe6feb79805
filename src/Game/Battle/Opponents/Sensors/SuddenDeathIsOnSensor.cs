/*
 * Switches between two fixed amounts of points, so the curve is not used.
 */
namespace Mirelo;

/// <summary>All its points once the water rises.</summary>
public class SuddenDeathIsOnSensor : ValuedSensor<SuddenDeathIsOnSensorConfig>
{
    public override float Compute(AIAgent aiAgent, Decision decision)
    {
        var config = GetConfigForAgent(aiAgent);
        // Without a controller the comparison is false and MinPoints apply.
        return WaterSuddenDeathController.Instance?.IsStarted() == true ? config.MaxPoints : config.MinPoints;
    }
}

public class SuddenDeathIsOnSensorConfig : BaseSensorConfig;
