namespace Engine;

/// <summary>Pushes all bodies in the area of its object's collider away from its middle, or draws them in with a negative force.</summary>
public sealed class PointEffector : Component
{
    public enum Falloff { None, Linear, Squared }

    public float Force { get; set; }

    /// <summary>A mask of the layers that feel it.</summary>
    public int Layers { get; set; } = Physics.AllLayers;

    /// <summary>How the force weakens with the distance.</summary>
    public Falloff Weakening { get; set; }

    protected override void OnFixedStep()
    {
        if (Get<Collider>() is not { Enabled: true } area)
            return;
        foreach (var body in Physics.Overlaps(area, Layers).Select(collider => collider.Body).Distinct())
            if (body != null && body != area.Body)
                Push(body, area);
    }

    private void Push(Body body, Collider area)
    {
        var way = body.Position - area.Bounds.Center;
        var distance = MathF.Max(way.Length(), 0.01f);
        var weakening = Weakening switch
        {
            Falloff.Linear => distance,
            Falloff.Squared => distance * distance,
            _ => 1,
        };
        body.AddForce(way.Normalized() * Force / weakening);
    }
}
