namespace Mirelo;

public class AttractSpell : Spell
{
    public override void Cast(List<Gub> targets, Vector2 castCenter, float scale, bool isHuman)
    {
    }
}
