namespace Mirelo;

/// <summary>Sinks slowly and rights itself in the air.</summary>
public class HoverGubPhysics : GubPhysics
{
    private const float FallingSpeed = -1;

    /// <summary>Part of the sideways speed that the air takes in a second: who sinks so slowly would sail across the whole arena.</summary>
    private const float AirDrag = 0.8f;

    public float m_hoverSpeed = 3.5f;

    private float m_rotationLerp;

    public override void PhysicsFixedUpdate()
    {
        // Out of sight it drops like others, or its player would miss it for most of a match.
        if (m_body2d.Velocity.Y < FallingSpeed && m_rotationLerp <= 1 && !IsOutOfSight)
        {
            m_body2d.Velocity = new Vector2(m_body2d.Velocity.X * (1 - AirDrag * Time.FixedDelta), FallingSpeed);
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
