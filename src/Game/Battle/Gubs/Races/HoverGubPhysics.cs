namespace Mirelo;

/// <summary>Sinks slowly and rights itself in the air.</summary>
public class HoverGubPhysics : GubPhysics
{
    private const float FallingSpeed = -1;

    public float m_hoverSpeed = 3.5f;

    private float m_rotationLerp;

    public override void PhysicsFixedUpdate()
    {
        if (m_body2d.Velocity.Y < FallingSpeed && m_rotationLerp <= 1)
        {
            m_body2d.Velocity = m_body2d.Velocity with { Y = FallingSpeed };
            m_body2d.MoveRotation(float.Lerp(Object.Rotation, UprightRotation, m_rotationLerp));
            m_rotationLerp += Time.FixedDelta * m_hoverSpeed;
        }
        else
        {
            m_rotationLerp = 0;
        }
        base.PhysicsFixedUpdate();
    }
}
