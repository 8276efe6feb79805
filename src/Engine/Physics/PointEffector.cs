namespace Engine;

/// <summary>Pushes all bodies in the area of its object's collider away from its middle, or draws them in with a negative force.</summary>
public sealed class PointEffector : Component
{
    public float Force { get; set; }

    /// <summary>A mask of the layers that feel it.</summary>
    public int Layers { get; set; } = Physics.AllLayers;

    protected override void OnFixedStep()
    {
        if (Get<Collider>() is not { Enabled: true } area)
            return;
        foreach (var body in Physics.Overlaps(area, Layers).Select(collider => collider.Body).Distinct())
            if (body != null && body != area.Body)
                body.AddForce((body.Position - area.Bounds.Center).Normalized() * Force);
    }
}
