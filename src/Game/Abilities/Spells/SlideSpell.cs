/*
 * Lowers the friction of each target by a fixed step and plays the upgrade effect on it.
 */
namespace Mirelo;

/// <summary>The Gubs get slippery, a little more with each cast.</summary>
public class SlideSpell : Spell
{
    private const float m_minimumFriction = 0;
    private const float m_frictionStep = 0.4f;

    public override void Cast(List<Gub> targets, Vector2 castCenter, float scale, bool isHuman)
    {
        foreach (var gub in targets)
        {
            // The step starts from the present friction, so casts add up: 1 becomes 0.6, then 0.2,
            // then 0, where it stays.
            gub.GetPhysics.SetFriction(MathF.Max(m_minimumFriction, gub.GetPhysics.GetState().friction - m_frictionStep));
            gub.GetVisual.PlayEffect(PoolLocator.EffectType.Upgrade);
        }
    }
}
