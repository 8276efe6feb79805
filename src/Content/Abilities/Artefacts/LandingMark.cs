namespace Mirelo.Content;

/// <summary>Lies on the ground where the body above it is going to land.</summary>
internal sealed class LandingMark : Component
{
    private const float StepSeconds = 0.1f;
    private const int MostSteps = 40;

    /// <summary>Its picture, hidden while the body would miss the ground.</summary>
    public SceneObject m_aim = null!;

    private Body m_body = null!;

    protected override void OnCreated() => m_body = GetInParents<Body>()!;

    protected override void OnLateFrame()
    {
        var landing = FindLanding();
        m_aim.SetActive(landing != null);
        Object.Position = landing ?? Object.Position;
        Object.Rotation = 0;
    }

    private Vector2? FindLanding()
    {
        var (place, velocity) = (m_body.Position, m_body.Velocity);
        for (var i = 0; i < MostSteps; i++)
        {
            var way = velocity * StepSeconds;
            if (Physics.CastRay(place, way, way.Length(), 1 << BattleLayers.Terrain) is { } hit)
                return hit.Point;
            place += way;
            velocity += Physics.Gravity * StepSeconds;
        }
        return null;
    }
}
