/*
 * Takes each target down in size through DowngradeSize, with its visual effect.
 */
namespace Mirelo;

public class ShrinkSpell : Spell
{
    public override void Cast(List<Gub> targets, Vector2 castCenter, float scale, bool isHuman)
    {
        foreach (var gub in targets)
            gub.DowngradeSize(playVFX: true);
    }
}
