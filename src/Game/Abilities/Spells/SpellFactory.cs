/*
 * Turns a SpellID into a new spell, which does the casting, or into a new record, which holds a
 * player's numbers for it. Both switches list the same ids and have to grow together.
 */
namespace Mirelo;

/// <summary>Makes spells and their records by id.</summary>
public static class SpellFactory
{
    /// <summary>
    /// Because of the last arm the compiler won't warn of an id that is missing here; it shows only
    /// as an exception when that spell is asked for.
    /// </summary>
    public static Spell CreateSpell(SpellID spellId) => spellId switch
    {
        SpellID.Offspring => new OffspringSpell(),
        SpellID.Impulse => new ImpulseSpell(),
        SpellID.Grow => new GrowSpell(),
        SpellID.Explosion => new ExplosionSpell(),
        SpellID.Jump => new JumpSpell(),
        SpellID.Slide => new SlideSpell(),
        SpellID.Subdivide => new SubdivideSpell(),
        SpellID.Tower => new TowerSpell(),
        SpellID.Attract => new AttractSpell(),
        SpellID.Fog => new FogSpell(),
        SpellID.Mirror => new MirrorSpell(),
        SpellID.Shrink => new ShrinkSpell(),
        _ => throw new NotImplementedException($"There is no spell {spellId}"),
    };

    /// <summary>
    /// Each call makes a fresh record, so a changed cost stays with its owner. Reaching a
    /// multiplier takes a cast to the subclass.
    /// </summary>
    public static SpellData CreateSpellData(SpellID spellId) => spellId switch
    {
        SpellID.Offspring => new OffspringSpellData(),
        SpellID.Impulse => new ImpulseSpellData(),
        SpellID.Grow => new GrowSpellData(),
        SpellID.Explosion => new ExplosionSpellData(),
        SpellID.Jump => new JumpSpellData(),
        SpellID.Slide => new SlideSpellData(),
        SpellID.Subdivide => new SubdivideSpellData(),
        SpellID.Tower => new TowerSpellData(),
        SpellID.Attract => new AttractSpellData(),
        SpellID.Fog => new FogSpellData(),
        SpellID.Mirror => new MirrorSpellData(),
        SpellID.Shrink => new ShrinkSpellData(),
        _ => throw new NotImplementedException($"There is no spell {spellId}"),
    };
}
