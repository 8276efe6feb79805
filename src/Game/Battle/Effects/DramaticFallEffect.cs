namespace Mirelo;

/// <summary>Added to a falling body: when it hits the ground, the ground shakes, dust rises or something bursts, once.</summary>
public class DramaticFallEffect : Component, ICollisionListener
{
    private const float ImpactScale = 0.25f;
    private const float DustSeconds = 5;
    private const float ExplosionSeconds = 6;

    private Action<Vector2>? m_atImpact;
    private float m_minVelocity;

    private static ArtefactGameplaySettings Looks => ArtefactGameplaySettings.Instance;

    /// <summary>Without a blow until then, nothing happens any more.</summary>
    public void RemoveEffectAfter(float seconds) => this.DoWithDelay(Remove, seconds);

    /// <summary>Softer blows don't count.</summary>
    public void SetMinVelocity(float velocity) => m_minVelocity = velocity;

    public void WithShake(float duration, float amplitude, AnimationCurve curve) =>
        m_atImpact += _ => GameManager.Instance?.CameraControllerGame?.Shake(duration, amplitude, curve);

    public void WithDustParticles(float scale) => m_atImpact += point => Show(Looks.dustParticlesPrefab, point, scale, DustSeconds);

    public void WithExplosionParticles(float scale) => m_atImpact += point => Show(Looks.explosionParticlesPrefab, point, scale, ExplosionSeconds);

    public void OnCollisionBegin(Collision collision)
    {
        // The solver has slowed the body down already, so its own speed says too little.
        if (!Enabled || collision.OtherObject.Layer != BattleLayers.Terrain || collision.Points.Count == 0 || collision.RelativeSpeed < m_minVelocity)
            return;
        m_atImpact?.Invoke(collision.Points[0]);
        Remove();
    }

    private void Show(Template effect, Vector2 point, float scale, float seconds) =>
        effect.ShowAt(point, seconds).LocalScale = Object.LocalScale * scale * ImpactScale;

    /// <summary>It is gone at the end of the frame only, and must not hear of another blow until then.</summary>
    private void Remove()
    {
        Enabled = false;
        Destroy();
    }
}
