/*
 * Puts a magnet on each target Gub, freezes that Gub if the static switch is on, and shows one
 * effect at the centre of the cast. Magnet, freeze and effect all take attractTime as their
 * duration, so changing that field changes the three together. The static values are read at each
 * cast.
 */
namespace Mirelo;

/// <summary>Each Gub stands still for a while, whatever happens, and draws in enemies and fruits.</summary>
public class AttractSpell : Spell
{
    public static float attractForce = 10;
    public static float attractTime = 4;
    public static float attractRadius = 1.5f;
    public static bool freezeGubOnAttract = true;

    private readonly Template m_explosionResource = Resources.Require<Template>("Attract");
    private readonly Template m_effectAttractResource = Resources.Require<Template>("Effects/ParticleEffectAttract");

    public override void Cast(List<Gub> targets, Vector2 castCenter, float scale, bool isHuman)
    {
        foreach (var gub in targets)
        {
            AddMagnet(gub, scale);
            if (freezeGubOnAttract)
                gub.FreezeDuring(attractTime);
        }
        m_effectAttractResource.ShowAt(castCenter, attractTime);
    }

    private void AddMagnet(Gub gub, float scale)
    {
        var magnet = m_explosionResource.Instantiate(gub.Object, gub.Object.Position);
        magnet.LocalScale = new Vector2(scale);
        magnet.Get<CircleCollider>()!.Radius = attractRadius;
        var pull = magnet.Get<PointEffector>()!;
        pull.Force = -attractForce;
        // otherGubsLayer is a mask already, while Fruits is a layer number and is shifted into one
        // first; the Gub's own side is left out of the pull.
        pull.Layers = gub.playerManager.otherGubsLayer | 1 << BattleLayers.Fruits;
        magnet.DestroyAfter(attractTime);
    }
}
