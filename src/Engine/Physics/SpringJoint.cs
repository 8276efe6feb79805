using nkast.Aether.Physics2D.Dynamics.Joints;

namespace Engine;

/// <summary>A spring between the body of this object and another one. The two still collide.</summary>
public sealed class SpringJoint : Component
{
    private DistanceJoint? m_joint;

    public Body? ConnectedBody { get; set; }

    /// <summary>The length at rest; their distance at the start when it isn't given.</summary>
    public float? Length { get; set; }

    /// <summary>How many times a second it swings.</summary>
    public float Frequency { get; set; } = 1;

    /// <summary>From 0, swinging on for ever, to 1, coming to rest without a swing.</summary>
    public float Damping { get; set; }

    protected override void OnEnabled() => Connect();

    // A body that wakes after this component is there by now.
    protected override void OnStart() => Connect();

    protected override void OnDisabled()
    {
        // It went already when one of the two bodies did.
        if (m_joint != null && PhysicsWorld.Solver.JointList.Contains(m_joint))
            PhysicsWorld.Solver.Remove(m_joint);
        m_joint = null;
    }

    private void Connect()
    {
        if (m_joint != null || Get<Body>()?.Solid is not { } own || ConnectedBody?.Solid is not { } other)
            return;
        PhysicsWorld.FollowObjects();
        m_joint = new DistanceJoint(own, other, own.WorldCenter, other.WorldCenter, useWorldCoordinates: true)
        {
            CollideConnected = true,
            Frequency = Frequency,
            DampingRatio = Damping,
        };
        if (Length != null)
            m_joint.Length = Length.Value;
        PhysicsWorld.Solver.Add(m_joint);
    }
}
