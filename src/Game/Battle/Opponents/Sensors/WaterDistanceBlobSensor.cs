namespace Mirelo;

/// <summary>How far the highest or the lowest Gub here is above the water.</summary>
public class WaterDistanceBlobSensor : ValuedSensor<WaterDistanceBlobSensorConfig>
{
    public override float Compute(AIAgent aiAgent, Decision decision)
    {
        if (WaterSuddenDeathController.Instance is not { } water)
            return 0;
        var config = GetConfigForAgent(aiAgent);
        var heights = decision.blob.Gubs.Select(static gub => gub.Object.Position.Y);
        var height = config.anchorSide == WaterDistanceBlobSensorConfig.AnchorSide.Top ? heights.Max() : heights.Min();
        var (from, to) = (config.DistanceMinPoints, config.DistanceMaxPoints);
        var distance = Math.Clamp(height - water.GetWaterBodyBounds().Max.Y, MathF.Min(from, to), MathF.Max(from, to));
        return Lerp(config, distance, from, to);
    }
}

public class WaterDistanceBlobSensorConfig : BaseSensorConfig
{
    /// <summary>The distance that gives the fewest points; it may be the larger one.</summary>
    public float DistanceMinPoints;

    /// <summary>The distance that gives the most points.</summary>
    public float DistanceMaxPoints;
    public AnchorSide anchorSide;

    public enum AnchorSide
    {
        Top,
        Bottom,
    }
}
