namespace Mirelo;

/// <summary>Blows away everybody around, friend and foe.</summary>
public class ExplosionSpell : Spell
{
    public static float explosionForce = 250;
    public static float explosionTime = 0.05f;

    private const float EffectTime = 5;

    /// <summary>Whoever sits in the very middle stays there; those who press against it fly.</summary>
    private const float CalmRadius = 0.5f;

    private readonly Template m_explosionResource = Resources.Require<Template>("Explosion");
    private readonly Template m_effectExplosionResource = Resources.Require<Template>("Effects/ParticleEffectExplosion");

    public override void Cast(List<Gub> targets, Vector2 castCenter, float scale, bool isHuman)
    {
        var blast = m_explosionResource.ShowAt(castCenter, explosionTime);
        blast.LocalScale = new Vector2(scale);
        var blow = blast.Get<PointEffector>()!;
        blow.Force = explosionForce;
        blow.Strike(explosionTime, CalmRadius);
        // What is left is to be seen, not felt.
        blow.Enabled = false;
        m_effectExplosionResource.ShowAt(castCenter, EffectTime);
    }
}
