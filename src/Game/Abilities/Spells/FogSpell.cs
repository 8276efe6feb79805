namespace Mirelo;

/// <summary>A thick cloud that hides what happens in it. Who cast it sees through.</summary>
public class FogSpell : Spell
{
    public float playerAlpha = 0.2f;
    public float timeAlive = 10;
    public float m_scale = 3;

    public override void Cast(List<Gub> targets, Vector2 castCenter, float scale, bool isHuman) =>
        PoolLocator.Instance?.GetEmitterPool(PoolLocator.EffectType.Fog)?.PlayAt(new ParticleEmitterPool.PlayParams
        {
            position = castCenter,
            applyColor = true,
            color = Color.White.WithAlpha(isHuman ? playerAlpha : 1),
            applyScale = true,
            scale = m_scale,
            maxTime = timeAlive,
        });
}
