namespace Mirelo;

/// <summary>How far away the nearest tree or bush is.</summary>
public class LeafNearbySensor : ValuedSensor<LeafNearbySensorConfig>
{
    private const string LeafTag = "Leaf";

    public override float Compute(AIAgent aiAgent, Decision decision)
    {
        var x = decision.GetCastingX();
        var nearest = float.PositiveInfinity;
        foreach (var leaf in Scenes.FindAllByTag(LeafTag))
            nearest = MathF.Min(nearest, MathF.Abs(leaf.Position.X - x));
        if (float.IsInfinity(nearest))
            return 0;
        var config = GetConfigForAgent(aiAgent);
        return Lerp(config, nearest, config.MinLeafDistance, config.MaxLeafDistance);
    }
}

public class LeafNearbySensorConfig : BaseSensorConfig
{
    public float MinLeafDistance;
    public float MaxLeafDistance;
}
