namespace Mirelo;

/// <summary>Keeps the gravity of the battle, and lets effects lift it for a while.</summary>
public class GravityController
{
    private static Vector2 m_defaultGravity;

    static GravityController() => App.OnReset(() => m_defaultGravity = default);

    public GravityController()
    {
        if (m_defaultGravity == default)
            m_defaultGravity = Physics.Gravity;
        else
            Physics.Gravity = m_defaultGravity;
    }

    public static Vector2 defaultGravity => m_defaultGravity;

    /// <param name="force">Vertical gravity at full strength.</param>
    /// <param name="curve">Strength over the duration; full without one.</param>
    public void Alter(float force, float duration, AnimationCurve? curve)
    {
    }

    public void Update()
    {
    }
}
