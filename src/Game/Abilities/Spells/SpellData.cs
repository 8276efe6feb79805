/*
 * Holds the numbers of a spell, with a subclass for each kind so that some can carry a multiplier
 * of their own. Cost and radius start at 0 and have to be filled in after creation, while
 * multipliers start at 1.
 */
namespace Mirelo;

/// <summary>A spell as one player owns it in a match.</summary>
public class SpellData
{
    public int manaCost;

    /// <summary>Scale of the aiming circle.</summary>
    public float castRadius;
}

public class OffspringSpellData : SpellData;

public class ImpulseSpellData : SpellData;

public class ExplosionSpellData : SpellData;

public class SlideSpellData : SpellData;

public class TowerSpellData : SpellData;

public class FogSpellData : SpellData;

public class MirrorSpellData : SpellData;

public class GrowSpellData : SpellData
{
    public float multiplier = 1;
}

public class JumpSpellData : SpellData
{
    public float multiplier = 1;
}

public class ShrinkSpellData : SpellData
{
    public float multiplier = 1;
}

public class AttractSpellData : SpellData
{
    public float multiplier = 1;
}

public class SubdivideSpellData : SpellData
{
    /// <summary>
    /// A whole number here, unlike the other multipliers, so a fraction can't be stored without a
    /// cast.
    /// </summary>
    public int multiplier = 1;
}
