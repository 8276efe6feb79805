using nkast.Aether.Physics2D.Dynamics.Joints;

namespace Engine;

/// <summary>
/// A spring between the body of this object and another one, at rest at their distance when it is switched on. The two still
/// collide.
/// </summary>
public sealed class SpringJoint : Component
{
    private const float SwingsPerSecond = 1;

    private DistanceJoint? m_joint;

    public Body? ConnectedBody { get; set; }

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
            Frequency = SwingsPerSecond,
        };
        PhysicsWorld.Solver.Add(m_joint);
    }
}
