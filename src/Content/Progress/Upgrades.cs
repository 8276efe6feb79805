using static Mirelo.UpgradeID;

namespace Mirelo.Content;

/// <summary>What each upgrade does. Unlocks of spells come first, so that improvements on the same level find their spell.</summary>
internal static class Upgrades
{
    private static readonly LocalizationVariable s_spell = new("MRL_STR_VAR_SPELL");
    private static readonly LocalizationVariable s_value = new("MRL_STR_VAR_VALUE");

    [Asset("Settings/Upgrades/UpgradesDatabase")]
    public static UpgradesDatabase Make() => new()
    {
        upgrades =
        [
            Unlock(UnlockSpellOffspring, SpellID.Offspring),
            Unlock(UnlockSpellImpulse, SpellID.Impulse),
            Unlock(UnlockSpellGrow, SpellID.Grow),
            Unlock(UnlockSpellExplosion, SpellID.Explosion),
            Unlock(UnlockSpellJump, SpellID.Jump),
            Unlock(UnlockSpellSlide, SpellID.Slide),
            Unlock(UnlockSpellSubdivide, SpellID.Subdivide),
            Unlock(UnlockSpellTower, SpellID.Tower),
            Unlock(UnlockSpellAttraction, SpellID.Attract),
            Unlock(UnlockSpellFog, SpellID.Fog),
            Unlock(UnlockSpellMirror, SpellID.Mirror),
            Unlock(UnlockSpellShrink, SpellID.Shrink),

            Dress(MultiplierSpellGrow, new GrowSpellMultiplierUpgrade { m_multiplier = 2 }),
            Dress(MultiplierSpellJump, new JumpSpellMultiplierUpgrade { m_multiplier = 1.5f }),
            Dress(MultiplierSpellShrink, new ShrinkSpellMultiplierUpgrade { m_multiplier = 2 }),
            Dress(MultiplierSpellSubdivide, new SubdivideSpellMultiplierUpgrade { m_multiplier = 2 }),

            Cheaper(DecreaseSpellCostOffspring, SpellID.Offspring),
            Cheaper(DecreaseSpellCostImpulse, SpellID.Impulse),
            Cheaper(DecreaseSpellCostGrow, SpellID.Grow),
            Cheaper(DecreaseSpellCostExplosion, SpellID.Explosion),
            Cheaper(DecreaseSpellCostJump, SpellID.Jump),
            Cheaper(DecreaseSpellCostSlide, SpellID.Slide),
            Cheaper(DecreaseSpellCostSubdivide, SpellID.Subdivide),
            Cheaper(DecreaseSpellCostTower, SpellID.Tower),
            Cheaper(DecreaseSpellCostAttraction, SpellID.Attract),
            Cheaper(DecreaseSpellCostFog, SpellID.Fog),
            Cheaper(DecreaseSpellCostMirror, SpellID.Mirror),
            Cheaper(DecreaseSpellCostShrink, SpellID.Shrink),

            Dress(MultiplierCastRadius, new IncreaseCastRadiusUpgrade { m_multiplier = 1.25f }),
            Dress(AdditionalSizesOnStart, new AdditionalSizesStartUpgrade { m_sizes = 1 }),
            Dress(FullManaOnStart, new FullManaStartUpgrade()),
            Dress(UnlockActiveSlot, new UnlockActiveArtefactSlotUpgrade()),
            Dress(UnlockPassiveSlot, new UnlockPassiveArtefactSlotUpgrade()),
        ],
    };

    private static Upgrade Unlock(UpgradeID id, SpellID spell) => Dress(id, new UnlockSpellUpgrade { m_spellId = spell });

    private static Upgrade Cheaper(UpgradeID id, SpellID spell) =>
        Dress(id, new DecreaseManaCostUpgrade { m_spellId = spell, m_decreasing = 1 });

    private static Upgrade Dress(UpgradeID id, Upgrade upgrade)
    {
        upgrade.m_upgradeId = id;
        upgrade.m_icon = Resources.Load<Sprite>($"Pictures/Upgrades/{id}");
        upgrade.m_titleStrId = $"MRL_STR_UPGRADE_{id.ToString().ToUpperInvariant()}_TITLE";
        upgrade.m_descriptionStrId = $"MRL_STR_UPGRADE_{id.ToString().ToUpperInvariant()}_DESCRIPTION";
        upgrade.m_spellTitleStrVar = s_spell;
        upgrade.m_valueStrVar = s_value;
        return upgrade;
    }
}
