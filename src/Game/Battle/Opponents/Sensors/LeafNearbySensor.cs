namespace Mirelo;

/// <summary>How far away the nearest tree or bush is.</summary>
public class LeafNearbySensor : ValuedSensor<LeafNearbySensorConfig>
{
    private const string LeafTag = "Leaf";

    private readonly List<float> m_leaves = [];
    private long m_lookedInFrame = -1;

    public override float Compute(AIAgent aiAgent, Decision decision)
    {
        var x = decision.GetCastingX();
        var nearest = float.PositiveInfinity;
        foreach (var leaf in FindLeaves())
            nearest = MathF.Min(nearest, MathF.Abs(leaf - x));
        if (float.IsInfinity(nearest))
            return 0;
        var config = GetConfigForAgent(aiAgent);
        return Lerp(config, nearest, config.MinLeafDistance, config.MaxLeafDistance);
    }

    /// <summary>By x. The search goes through all scenes, so the decisions of one frame share it.</summary>
    private List<float> FindLeaves()
    {
        if (m_lookedInFrame == Time.FrameCount)
            return m_leaves;
        m_lookedInFrame = Time.FrameCount;
        m_leaves.Clear();
        m_leaves.AddRange(Scenes.FindAllByTag(LeafTag).Select(leaf => leaf.Position.X));
        return m_leaves;
    }
}

public class LeafNearbySensorConfig : BaseSensorConfig
{
    public float MinLeafDistance;
    public float MaxLeafDistance;
}
