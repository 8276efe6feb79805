/*
 * Lists the upgrades of the game with their effect, picture and texts. Make calls Unlock, Stronger
 * and Cheaper for what concerns a spell and the short Dress for the rest. These only choose
 * picture and text keys; they all end in the long Dress, which writes the common fields into the
 * upgrade. Text keys and picture paths are put together from enum names, so renaming a value of
 * UpgradeID or SpellID also changes which texts and pictures are looked for.
 */
using static Mirelo.UpgradeID;

namespace Mirelo.Content;

/// <summary>What each upgrade does. Unlocks of spells come first, so that improvements on the same level find their spell.</summary>
internal static class Upgrades
{
    /// <summary>
    /// The same two variables are given to all upgrades, as placeholders for a spell's title and a
    /// value in their texts.
    /// </summary>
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

            Stronger(MultiplierSpellGrow, SpellID.Grow, new GrowSpellMultiplierUpgrade { m_multiplier = 2 }),
            Stronger(MultiplierSpellJump, SpellID.Jump, new JumpSpellMultiplierUpgrade { m_multiplier = 1.2f }),
            Stronger(MultiplierSpellShrink, SpellID.Shrink, new ShrinkSpellMultiplierUpgrade { m_multiplier = 2 }),
            Stronger(MultiplierSpellSubdivide, SpellID.Subdivide, new SubdivideSpellMultiplierUpgrade { m_multiplier = 2 }),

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

            Dress(MultiplierCastRadius, "CAST_RADIUS", new IncreaseCastRadiusUpgrade { m_multiplier = 1.2f }),
            Dress(AdditionalSizesOnStart, "SIZE_ON_START", new AdditionalSizesStartUpgrade { m_sizes = 1 }),
            Dress(FullManaOnStart, "FULL_MANA_ON_START", new FullManaStartUpgrade()),
            Dress(UnlockActiveSlot, "ACTIVE_SLOT", new UnlockActiveArtefactSlotUpgrade()),
            Dress(UnlockPassiveSlot, "PASSIVE_SLOT", new UnlockPassiveArtefactSlotUpgrade()),
        ],
    };

    /// <summary>
    /// The title is common to all unlocks and only the description names the spell: Grow gets
    /// UNLOCK_SPELL and UNLOCK_SPELL_GROW.
    /// </summary>
    private static Upgrade Unlock(UpgradeID id, SpellID spell) =>
        Dress(id, Picture(spell, "SpellLearnt"), "UNLOCK_SPELL", $"UNLOCK_SPELL_{Name(spell)}", new UnlockSpellUpgrade { m_spellId = spell });

    /// <summary>
    /// The spell chooses only picture and texts here. What grows stronger is settled by the type of
    /// the upgrade passed in, so the two must be paired correctly in the list.
    /// </summary>
    private static Upgrade Stronger(UpgradeID id, SpellID spell, Upgrade upgrade) =>
        Dress(id, Picture(spell, "SpellStronger"), $"MULTIPLIER_{Name(spell)}", $"MULTIPLIER_{Name(spell)}", upgrade);

    /// <summary>
    /// The other way round from Unlock: the title names the spell, and the description is shared.
    /// The cost goes down by 1 for every spell.
    /// </summary>
    private static Upgrade Cheaper(UpgradeID id, SpellID spell) =>
        Dress(id, Picture(spell, "SpellCheaper"), $"MANA_COST_{Name(spell)}", "MANA_COST", new DecreaseManaCostUpgrade { m_spellId = spell, m_decreasing = 1 });

    /// <summary>
    /// For upgrades without a spell. The picture is found by the id, such as
    /// Pictures/Upgrades/FullManaOnStart, and one text key serves both title and description.
    /// </summary>
    private static Upgrade Dress(UpgradeID id, string text, Upgrade upgrade) =>
        Dress(id, Resources.Require<Sprite>($"Pictures/Upgrades/{id}"), text, text, upgrade);

    /// <summary>
    /// Changes the upgrade it is given and returns that same object. Every entry therefore needs an
    /// instance of its own; a shared one would keep only the id and texts of the last call.
    /// </summary>
    private static Upgrade Dress(UpgradeID id, Sprite picture, string title, string description, Upgrade upgrade)
    {
        upgrade.m_upgradeId = id;
        upgrade.m_icon = picture;
        upgrade.m_titleStrId = "MRL_STR_UPGRADE_TITLE_" + title;
        upgrade.m_descriptionStrId = "MRL_STR_UPGRADE_DESCRIPTION_" + description;
        upgrade.m_spellTitleStrVar = s_spell;
        upgrade.m_valueStrVar = s_value;
        return upgrade;
    }

    /// <summary>The spell at 0.86 of its size, so that there is room for a badge over its lower right corner.</summary>
    private static Sprite Picture(SpellID spell, string badge) => SpriteLayers.Join(
    [
        (Resources.Require<Sprite>($"Pictures/Spells/{spell}"), new Rect(0.02f, 0.1592f, 1.1008f, 1.1008f), Color.White),
        (Resources.Require<Sprite>($"Pictures/Badges/{badge}"), new Rect(0, 0, 1.28f, 1.28f), Color.White),
    ], out _);

    /// <summary>
    /// Takes the name from SpellID, not from UpgradeID: UnlockSpellAttraction leads to ATTRACT. The
    /// invariant culture keeps the keys the same in every language, where Turkish would make
    /// another letter of "i".
    /// </summary>
    private static string Name(SpellID spell) => spell.ToString().ToUpperInvariant();
}
