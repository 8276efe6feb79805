namespace Mirelo;

/// <summary>Keeps the gravity of the battle, and lets effects lift it for a while. Of several the strongest lift counts.</summary>
public class GravityController
{
    private static Vector2 m_defaultGravity;

    private readonly DistributedTimedEffectsList<GravityAlteration, float> m_gravityAlteredForce;

    static GravityController() => App.OnReset(() => m_defaultGravity = default);

    public GravityController()
    {
        if (m_defaultGravity == default)
            m_defaultGravity = Physics.Gravity;
        else
            Physics.Gravity = m_defaultGravity;
        m_gravityAlteredForce = new DistributedTimedEffectsList<GravityAlteration, float>(m_defaultGravity.Y);
        m_gravityAlteredForce.SetAggregationFunction((total, alteration, duration) =>
            MathF.Max(total, alteration.force * (alteration.curve?.Evaluate(duration.percentageCompleted) ?? 1)));
    }

    /// <summary>Shared by all battles of the application's run.</summary>
    public static Vector2 defaultGravity => m_defaultGravity;

    /// <param name="force">Vertical gravity at full strength.</param>
    /// <param name="curve">Strength over the duration from 0 to 1; full without one.</param>
    public void Alter(float force, float duration, AnimationCurve? curve) =>
        m_gravityAlteredForce.Add(new GravityAlteration(force, curve), duration);

    public void Update()
    {
        m_gravityAlteredForce.Update();
        var total = m_gravityAlteredForce.GetTotal();
        if (!Physics.Gravity.Y.IsApproximately(total))
            Physics.Gravity = new Vector2(0, total);
    }

    private readonly record struct GravityAlteration(float force, AnimationCurve? curve);
}
