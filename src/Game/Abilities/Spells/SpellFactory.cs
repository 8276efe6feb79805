namespace Mirelo;

/// <summary>Makes the records of spells by id.</summary>
public static partial class SpellFactory
{
    public static SpellData CreateSpellData(SpellID spellId) => spellId switch
    {
        SpellID.Grow => new GrowSpellData(),
        SpellID.Jump => new JumpSpellData(),
        SpellID.Shrink => new ShrinkSpellData(),
        SpellID.Subdivide => new SubdivideSpellData(),
        _ when Enum.IsDefined(spellId) => new SpellData(),
        _ => throw new ArgumentOutOfRangeException(nameof(spellId), spellId, "There is no such spell"),
    };
}
