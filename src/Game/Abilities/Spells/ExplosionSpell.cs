namespace Mirelo;

public class ExplosionSpell : Spell
{
    public override void Cast(List<Gub> targets, Vector2 castCenter, float scale, bool isHuman)
    {
    }
}
