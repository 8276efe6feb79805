namespace Mirelo;

/// <summary>All its points once the water rises.</summary>
public class SuddenDeathIsOnSensor : ValuedSensor<SuddenDeathIsOnSensorConfig>
{
    private WaterSuddenDeathController? m_water;

    public override float Compute(AIAgent aiAgent, Decision decision)
    {
        m_water = m_water.OrNull() ?? Scenes.FindComponent<WaterSuddenDeathController>();
        var config = GetConfigForAgent(aiAgent);
        return m_water != null && m_water.IsStarted() ? config.MaxPoints : config.MinPoints;
    }
}

public class SuddenDeathIsOnSensorConfig : BaseSensorConfig;
