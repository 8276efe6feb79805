namespace Mirelo;

/// <summary>Added to a falling body: when it hits the ground, the ground shakes, dust rises or something bursts, once.</summary>
public class DramaticFallEffect : Component, ICollisionListener
{
    private const float ImpactScale = 0.25f;
    private const float DustSeconds = 5;
    private const float ExplosionSeconds = 6;

    private AnimationCurve? m_shakeCurve;
    private float m_shakeAmplitude;
    private float m_shakeDurationSeconds;
    private bool m_withShake;
    private float m_dustScale = 1;
    private bool m_withDustParticles;
    private float m_explosionScale = 1;
    private bool m_withExplosionParticles;
    private float? m_removeEffectAfterSeconds;
    private float? m_minVelocity;
    private int m_terrainLayerId;
    private Body? m_body;

    /// <summary>Without a blow until then, nothing happens any more.</summary>
    public void RemoveEffectAfter(float seconds) => m_removeEffectAfterSeconds = seconds;

    /// <summary>Softer blows don't count.</summary>
    public void SetMinVelocity(float velocity) => m_minVelocity = velocity;

    public void WithShake(float duration, float amplitude, AnimationCurve curve)
    {
        (m_shakeDurationSeconds, m_shakeAmplitude, m_shakeCurve) = (duration, amplitude, curve);
        m_withShake = true;
    }

    public void WithDustParticles(float scale)
    {
        m_dustScale = scale;
        m_withDustParticles = true;
    }

    public void WithExplosionParticles(float scale)
    {
        m_explosionScale = scale;
        m_withExplosionParticles = true;
    }

    public void OnCollisionBegin(Collision collision)
    {
        if (!Enabled || collision.OtherObject.Layer != m_terrainLayerId || collision.Points.Count == 0 || m_body == null)
            return;
        // The solver has slowed the body down already, so its own speed says too little.
        if (collision.RelativeSpeed < m_minVelocity)
            return;
        if (m_withShake && GameManager.Instance?.CameraControllerGame is { } camera)
            camera.Shake(m_shakeDurationSeconds, m_shakeAmplitude, m_shakeCurve!);
        var settings = ArtefactGameplaySettings.Instance;
        if (m_withDustParticles)
            settings.dustParticlesPrefab.ShowAt(collision.Points[0], DustSeconds).LocalScale = Object.LocalScale * m_dustScale * ImpactScale;
        if (m_withExplosionParticles)
            settings.explosionParticlesPrefab.ShowAt(collision.Points[0], ExplosionSeconds).LocalScale = Object.LocalScale * m_explosionScale * ImpactScale;
        Remove();
    }

    protected override void OnCreated()
    {
        m_terrainLayerId = BattleLayers.Terrain;
        m_body = Get<Body>();
    }

    protected override void OnFrame()
    {
        if (m_removeEffectAfterSeconds == null)
            return;
        m_removeEffectAfterSeconds -= Time.Delta;
        if (m_removeEffectAfterSeconds > 0)
            return;
        m_removeEffectAfterSeconds = null;
        Remove();
    }

    /// <summary>It is gone at the end of the frame only, and must not hear of another blow until then.</summary>
    private void Remove()
    {
        Enabled = false;
        Destroy();
    }
}
