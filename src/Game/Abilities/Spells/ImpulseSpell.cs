namespace Mirelo;

/// <summary>From now on the Gubs throw their young further.</summary>
public class ImpulseSpell : Spell
{
    public override void Cast(List<Gub> targets, Vector2 castCenter, float scale, bool isHuman)
    {
        foreach (var gub in targets)
            gub.UpgradeImpulse();
    }
}
