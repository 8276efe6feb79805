/*
 * Two components that add speed times frame time to a rotation each frame, so the turn doesn't
 * depend on the frame rate: one turns its own object, the other a target that may be missing.
 */
namespace Mirelo;

/// <summary>Turns its object.</summary>
public class Simple2DRotator : Component
{
    /// <summary>Degrees a second.</summary>
    public float m_speed;

    protected override void OnFrame() => Object.LocalRotation += m_speed * Time.Delta;
}

/// <summary>Turns another object.</summary>
public class Transform2DRotator : Component
{
    /// <summary>Degrees a second.</summary>
    public float m_speed;
    public SceneObject? m_target;
    public bool m_startRandomAngle;

    protected override void OnStart()
    {
        // Added once to the angle the target already has, before the steady turning goes on from
        // there.
        if (m_startRandomAngle)
            m_target?.LocalRotation += Rng.ForLooks.NextSingle() * 360;
    }

    protected override void OnFrame() => m_target?.LocalRotation += m_speed * Time.Delta;
}
