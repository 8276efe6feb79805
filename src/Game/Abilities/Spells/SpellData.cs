namespace Mirelo;

/// <summary>A spell as one player owns it in a match.</summary>
public class SpellData
{
    public int manaCost;
    public float castRadius;
}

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

public class SubdivideSpellData : SpellData
{
    public int multiplier = 1;
}
