/*
 * Makes each target create one offspring, for at most 18 targets per cast.
 */
namespace Mirelo;

/// <summary>Each Gub throws out a young one.</summary>
public class OffspringSpell : Spell
{
    private const int MaxGubsOnCast = 18;

    public override void Cast(List<Gub> targets, Vector2 castCenter, float scale, bool isHuman)
    {
        // This cuts the end of the list: of 20 targets the last 2 go without.
        if (targets.Count > MaxGubsOnCast)
            targets.RemoveRange(MaxGubsOnCast, targets.Count - MaxGubsOnCast);
        foreach (var gub in targets)
            gub.CreateOffspring(triggeredBySpell: true);
    }
}
