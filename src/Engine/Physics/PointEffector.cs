using System.Numerics;

namespace Engine;

/// <summary>Pushes all bodies in the area of its object's collider away from its middle, or draws them in with a negative force.</summary>
public sealed class PointEffector : Component
{
    public float Force { get; set; }

    /// <summary>A mask of the layers that feel it.</summary>
    public int Layers { get; set; } = Physics.AllLayers;

    /// <summary>Pushes once, by the force over so many seconds, however long steps and frames are.</summary>
    /// <param name="calmRadius">From here to the middle the push fades to nothing.</param>
    public void Strike(float seconds, float calmRadius)
    {
        foreach (var (body, way) in FindBodies())
            body.AddImpulse(way.Normalized() * MathF.Min(1, way.Length() / calmRadius) * Force * seconds);
    }

    protected override void OnFixedStep()
    {
        foreach (var (body, way) in FindBodies())
            body.AddForce(way.Normalized() * Force);
    }

    private IEnumerable<(Body Body, Vector2 Way)> FindBodies()
    {
        if (Get<Collider>() is not { Enabled: true } area)
            yield break;
        foreach (var body in Physics.Overlaps(area, Layers).Select(collider => collider.Body).Distinct())
            if (body != null && body != area.Body)
                yield return (body, body.Position - area.Bounds.Center);
    }
}
