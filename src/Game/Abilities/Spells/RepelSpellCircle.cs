namespace Mirelo;

/// <summary>
/// A bubble that holds what is in it together, a little above its middle, and pushes away what is in a ring around it.
/// Tell it its <see cref="SetSettings"/> right after it was made; it ends by itself.
/// </summary>
public class RepelSpellCircle : Component
{
    private const string AnimatorPropertyFinished = "finished";
    private const float SecondsToVanish = 6;
    private const float NormalGravity = 9.8f;
    private const float PullPointShare = 0.25f;

    /// <summary>So far ahead it looks where a body is going.</summary>
    private const float ForesightSeconds = 0.5f;

    /// <summary>The forces are tuned for this many pushes a second.</summary>
    private const float PushesPerSecond = 60;

    private static readonly int s_pushedLayers = BattleLayers.AllGubs | 1 << BattleLayers.IgnoreOtherGubs | 1 << BattleLayers.Fruits;

    public SpriteRenderer m_referenceSpriteRenderer = null!;
    public StateAnimator m_animator = null!;
    public float m_innerCircleForceMultiplier;
    public float m_velocityDecayPerSecond;

    private float m_radius = 1;
    private float m_outerRadius = 1;
    private float m_force = 1;
    private float m_duration = 1;
    private bool m_isRepelling = true;

    public void SetSettings(float radius, float outerRadius, float force, float duration) =>
        (m_radius, m_outerRadius, m_force, m_duration) = (radius, outerRadius, force, duration);

    public void SetRepelling(bool repelling) => m_isRepelling = repelling;

    protected override void OnStart()
    {
        Object.LocalScale *= 2 * m_radius / m_referenceSpriteRenderer.Bounds.Width;
        Run(Finish());
    }

    protected override void OnFixedStep()
    {
        if (!m_isRepelling)
            return;
        var center = Object.Position;
        var pullPoint = center - Vector2.UnitY * m_radius * (Physics.Gravity.Y / NormalGravity * PullPointShare);
        foreach (var body in FindBodies())
        {
            var distance = Vector2.Distance(center, body.Position);
            if (distance <= m_radius)
                Hold(body, pullPoint);
            else if (distance < m_outerRadius)
                Repel(body, center, (distance - m_radius) / (m_outerRadius - m_radius));
        }
    }

    private void Hold(Body body, Vector2 pullPoint)
    {
        var predicted = body.Position + body.Velocity * ForesightSeconds;
        var strength = MathF.Min(1, Vector2.Distance(predicted, pullPoint) / m_radius);
        Push(body, (pullPoint - body.Position).Normalized() * strength * m_force * m_innerCircleForceMultiplier);
        body.Velocity *= 1 - m_velocityDecayPerSecond * Time.FixedDelta;
    }

    private void Repel(Body body, Vector2 center, float way) =>
        Push(body, (body.Position - center).Normalized() * m_force * (1 - way * way));

    private static void Push(Body body, Vector2 force) => body.AddForce(force * PushesPerSecond * Time.FixedDelta);

    /// <summary>All Gubs, the caster's too, and fruits where there are any.</summary>
    private IEnumerable<Body> FindBodies() =>
        Physics.OverlapCircleAll(Object.Position, m_outerRadius, s_pushedLayers).Select(collider => collider.Body).OfType<Body>().Distinct();

    private System.Collections.IEnumerator Finish()
    {
        yield return Wait.Seconds(m_duration);
        m_isRepelling = false;
        m_animator.SetBool(AnimatorPropertyFinished, true);
        Object.DestroyAfter(SecondsToVanish);
    }
}
