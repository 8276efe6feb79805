/*
 * Checks how Gubs.CalcPlayerConfiguration turns a gub's level into spells, costs, multipliers and
 * artefact slots by applying the upgrades of the levels up to it. GiveLevels writes the level and
 * spell tables into Config, Build computes a configuration from them, and Describe flattens one
 * into text so that two can be compared. GiveLevels has to come before Build, and when tables are
 * swapped within a test, Hub.GubsData.Init must run in between.
 */
using static Mirelo.UpgradeID;

namespace Mirelo.Tests;

public class PlayerConfigurationTests : ProgressTest
{
    [Fact]
    public void UpgradesOfAllLevelsAreReplayed()
    {
        // Upgrades with figures of their own, so that the expected numbers do not depend on the
        // game's assets.
        Replace("Settings/Upgrades/UpgradesDatabase", new UpgradesDatabase
        {
            upgrades =
            [
                new UnlockSpellUpgrade { m_upgradeId = UnlockSpellGrow, m_spellId = SpellID.Grow },
                new UnlockSpellUpgrade { m_upgradeId = UnlockSpellJump, m_spellId = SpellID.Jump },
                new DecreaseManaCostUpgrade { m_upgradeId = DecreaseSpellCostGrow, m_spellId = SpellID.Grow, m_decreasing = 3 },
                new IncreaseCastRadiusUpgrade { m_upgradeId = MultiplierCastRadius, m_multiplier = 1.5f },
            ],
        });
        GiveLevels([UnlockSpellGrow], [DecreaseSpellCostGrow, MultiplierCastRadius], [DecreaseSpellCostGrow, MultiplierCastRadius], [UnlockSpellJump]);

        var build = Build(3);

        Assert.Equal([SpellID.Grow, SpellID.Jump], build.GetSpellIds());
        // Grow costs 5 and is lowered by 3 twice: 5, 2, then 0, because a cost does not fall below
        // zero.
        Assert.Equal((0, 4.5f), (build.GetSpellManaCost(SpellID.Grow), build.GetSpellCastRadius(SpellID.Grow)));
        // The discounts belong to Grow alone, so Jump keeps its cost of 3. It is unlocked after
        // both radius upgrades and ends with a smaller radius than Grow.
        Assert.Equal((3, 3f), (build.GetSpellManaCost(SpellID.Jump), build.GetSpellCastRadius(SpellID.Jump)));
        // Nightmare uses its own cost of 4 in place of 5; at level 0 no discount applies yet.
        Assert.Equal(4, Build(0, nightmare: true).GetSpellManaCost(SpellID.Grow));
    }

    [Fact]
    public void ALockedGubCanDoNothing()
    {
        // Level -1 stands for locked. Multipliers then fall back to 1, which changes nothing,
        // rather than to 0.
        var build = Build(-1);
        Assert.Empty(build.GetSpellIds());
        Assert.Equal((10, 0, 0, 1f, 1), (build.GetMaxManaPoints(), build.GetSpellManaCost(SpellID.Grow), build.GetAdditionalSizesStart(),
            build.GetGrowSpellMultipler(), build.GetSubdivideSpellMultipler()));
    }

    [Fact]
    public void EachUpgradeOfTheGameDoesWhatItsNameSays()
    {
        GiveLevels(
            [UnlockSpellGrow, UnlockSpellShrink, UnlockSpellJump, UnlockSpellSubdivide],
            [MultiplierSpellGrow, MultiplierSpellShrink, MultiplierSpellJump, MultiplierSpellSubdivide, MultiplierCastRadius],
            [AdditionalSizesOnStart, FullManaOnStart, UnlockActiveSlot, UnlockPassiveSlot, DecreaseSpellCostJump]);
        var build = Build(2);

        Assert.True(build.GetGrowSpellMultipler() > 1 && build.GetShrinkSpellMultipler() > 1 && build.GetJumpSpellMultipler() > 1);
        Assert.True(build.GetSubdivideSpellMultipler() > 1 && build.GetAdditionalSizesStart() > 0 && build.IsFullManaStart());
        Assert.True(build.GetSpellCastRadius(SpellID.Grow) > 2 && build.GetSpellManaCost(SpellID.Jump) < 3);
        // The slot upgrades add hidden slots, not unlocked ones, hence 0 unlocked against 1
        // hidden.
        Assert.Equal((0, 1, 1, true), (build.GetUnlockedActiveArtefactSlots(), build.GetHiddenActiveArtefactSlots(),
            build.GetHiddenPassiveArtefactSlots(), build.HasUnlockedHiddenArtefactSlots()));
    }

    [Fact]
    public void EveryUpgradeHasAnAssetThatFindsItsSpell()
    {
        foreach (var id in Enum.GetValues<UpgradeID>())
        {
            Assert.NotNull(UpgradesDatabase.GetIcon(id));
            Assert.DoesNotContain("MRL_", UpgradesDatabase.GetTitle(id) + UpgradesDatabase.GetDescription(id));
            if (!Upgrade.IsUnlockUpgrade(id))
                continue;
            // Whatever improves a spell has to work on the very level that unlocks it.
            var spell = id.ToString().Replace("UnlockSpell", "");
            // Improvements are matched by the end of their name: for UnlockSpellGrow these are the
            // ones ending in Grow. A new upgrade is covered only if its name follows this pattern.
            foreach (var improvement in Enum.GetValues<UpgradeID>().Where(other => other != id && other.ToString().EndsWith(spell)))
            {
                // The improvement stands before the unlock, so it is listed when the spell is not
                // yet there.
                GiveLevels([improvement, id]);
                // Without this the new tables would not be picked up and both builds would look
                // alike.
                Hub.GubsData.Init();
                var improved = Describe(Build(0));
                GiveLevels([id]);
                Hub.GubsData.Init();
                Assert.True(improved != Describe(Build(0)), $"{improvement} does nothing");
            }
        }
    }

    [Fact]
    public void TextsNameTheFigureAndTheSpell()
    {
        var upgrade = new GrowSpellMultiplierUpgrade
        {
            m_multiplier = 1.5f, m_titleStrId = "VAL more VAL of SPELL", m_valueStrVar = new("VAL"), m_spellTitleStrVar = new("SPELL"),
        };
        // Each VAL is replaced, not just the first, and the figure is written with a decimal
        // point.
        Assert.Equal("1.5 more 1.5 of Grow!", upgrade.GetTitle());
    }

    private void GiveLevels(params UpgradeID[][] levels)
    {
        // Row ids count from 1, while Build takes levels from 0: the first list is level 0.
        Config.gubsLevels = [.. levels.Select((upgrades, i) => Level("Origin", i + 1, 0, 0, 1, upgrades))];
        Config.Gubs.maxLevel = levels.Length;
        // One row for each spell, whatever the number of levels. Only Grow costs 5, so its figures
        // can be told from the others' 3.
        Config.gubsSpells = [.. Enum.GetNames<SpellID>().Select((spell, i) => new QModules.GameConfiguration.ConfigLoader.GubsSpells
        {
            id = $"Origin{i + 1}", spellId = spell, manaCost = spell == "Grow" ? 5 : 3, nightmareManaCost = 4,
        })];
        // The ids of both tables count up from 1, so the maximum has to reach the end of the
        // longer one.
        Config.Gubs.maxLevel = Math.Max(levels.Length, Config.gubsSpells.Length);
    }

    private static PlayerConfiguration Build(int level, bool nightmare = false) =>
        Gubs.CalcPlayerConfiguration(GubRaceID.Origin, level, nightmare, isBot: false);

    /// <summary>
    /// Holds only the mana costs and the four multipliers. An improvement that acts on some other
    /// figure has to be added here, or the comparison sees no difference.
    /// </summary>
    private static string Describe(PlayerConfiguration build) => string.Join(",", build.GetSpellIds().Select(build.GetSpellManaCost))
        + build.GetGrowSpellMultipler() + build.GetShrinkSpellMultipler() + build.GetJumpSpellMultipler() + build.GetSubdivideSpellMultipler();
}
