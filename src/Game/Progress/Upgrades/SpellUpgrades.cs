/*
 * Changes a player's spells through the PlayerConfiguration that UpgradesDatabase hands to
 * UpgradeMe. The unlock puts a spell in; the mana and radius upgrades read the present figure and
 * write a new one, so they build on earlier ones, while the multipliers of single spells are
 * handed over as they stand. PrepareStringsVar puts the figures and spell names into the menu
 * texts.
 */
namespace Mirelo;

// Upgrades of spells. They act only on spells that are owned at that moment.

public class UnlockSpellUpgrade : Upgrade
{
    public SpellID m_spellId;

    public override void UpgradeMe(PlayerConfiguration configuration)
    {
        configuration.AddSpellData(m_spellId, SpellFactory.CreateSpellData(m_spellId));
        // Raised after the spell's data went in, so that listeners are told of a spell the
        // configuration has been given.
        configuration.onSpellUnlocked?.Invoke(m_spellId);
    }

    protected override string PrepareStringsVar(string text) => FillSpellTitle(text, m_spellId);
}

public class DecreaseManaCostUpgrade : Upgrade
{
    public SpellID m_spellId;
    public int m_decreasing;

    /// <summary>
    /// Stops at 0: a cost of 3 lowered by 5 gives 0, not -2.
    /// </summary>
    public override void UpgradeMe(PlayerConfiguration configuration) =>
        configuration.SetSpellManaCost(m_spellId, Math.Max(0, configuration.GetSpellManaCost(m_spellId) - m_decreasing));

    protected override string PrepareStringsVar(string text) => FillSpellTitle(FillValue(text, m_decreasing), m_spellId);
}

public class IncreaseCastRadiusUpgrade : Upgrade
{
    public float m_multiplier = 1;

    public override void UpgradeMe(PlayerConfiguration configuration)
    {
        // Takes the spells listed now, so one unlocked later misses this increase. Repeated
        // upgrades multiply: a radius of 2 under 1.5 becomes 3, then 4.5.
        foreach (var spell in configuration.GetSpellIds())
            configuration.SetSpellCastRadius(spell, configuration.GetSpellCastRadius(spell) * m_multiplier);
    }

    protected override string PrepareStringsVar(string text) => FillValue(text, m_multiplier);
}

public class GrowSpellMultiplierUpgrade : Upgrade
{
    public float m_multiplier = 1;
    /// <summary>
    /// Only chooses the name in the text; UpgradeMe sets the Grow multiplier whatever stands here.
    /// </summary>
    public SpellID m_spellID = SpellID.Grow;

    public override void UpgradeMe(PlayerConfiguration configuration) => configuration.SetGrowSpellMultipler(m_multiplier);

    protected override string PrepareStringsVar(string text) => FillSpellTitle(FillValue(text, m_multiplier), m_spellID);
}

public class ShrinkSpellMultiplierUpgrade : Upgrade
{
    public float m_multiplier = 1;

    public override void UpgradeMe(PlayerConfiguration configuration) => configuration.SetShrinkSpellMultipler(m_multiplier);

    protected override string PrepareStringsVar(string text) => FillSpellTitle(FillValue(text, m_multiplier), SpellID.Shrink);
}

public class JumpSpellMultiplierUpgrade : Upgrade
{
    public float m_multiplier = 1;

    public override void UpgradeMe(PlayerConfiguration configuration) => configuration.SetJumpSpellMultipler(m_multiplier);

    protected override string PrepareStringsVar(string text) => FillSpellTitle(FillValue(text, m_multiplier), SpellID.Jump);
}

public class SubdivideSpellMultiplierUpgrade : Upgrade
{
    public int m_multiplier = 1;

    public override void UpgradeMe(PlayerConfiguration configuration) => configuration.SetSubdivideSpellMultipler(m_multiplier);

    protected override string PrepareStringsVar(string text) => FillSpellTitle(FillValue(text, m_multiplier), SpellID.Subdivide);
}
