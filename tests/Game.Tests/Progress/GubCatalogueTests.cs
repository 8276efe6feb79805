/*
 * Checks what the gub catalogue in the test config says about mastery, prices, battle figures,
 * rarities and artefact slots. Most queries depend on the config alone; whether a race is locked
 * and whether slots are open also depends on the player's document. Unknown input gives a neutral
 * value, in some cases with a logged error, instead of an exception.
 */
namespace Mirelo.Tests;

public class GubCatalogueTests : ProgressTest
{
    /// <summary>
    /// The thresholds are 10, 30 and 60. Reaching one already counts as the next level, so 10
    /// points are level 1. Negative points fall into level 0, and on the top level both bounds are
    /// 60.
    /// </summary>
    [Theory]
    [InlineData(-5, 0, 0, 10)]
    [InlineData(0, 0, 0, 10)]
    [InlineData(10, 1, 10, 30)]
    [InlineData(59, 2, 30, 60)]
    [InlineData(60, 3, 60, 60)]
    [InlineData(999, 3, 60, 60)]
    public void PointsLieBetweenTwoThresholds(int points, int level, int left, int right)
    {
        var info = Gubs.GetMasteryInfo(GubRaceID.Origin, points)!;
        Assert.Equal((level, left, right), (info.currentLevel, info.leftBound, info.rightBound));
        // Level 7 does not exist and has to give the same as the top level, 3.
        var sameLevel = Gubs.GetMasteryInfoForLevel(GubRaceID.Origin, level == 3 ? 7 : level)!;
        Assert.Equal((level, left, right), (sameLevel.currentLevel, sameLevel.leftBound, sameLevel.rightBound));
        Assert.Equal(left, Gubs.GetTopLimitForMasteryLevel(GubRaceID.Origin, level));
    }

    [Fact]
    public void LevelsHavePricesAndAddUp()
    {
        Assert.Equal((100, 10), Price(Gubs.GetNextLevelUpgradePrice(GubRaceID.Origin, 0)));
        // The sum covers both steps: 100 gold and 10 shards for the first, 200 and 20 for the
        // second. From the last level there is nothing left to pay.
        Assert.Equal((300, 30), Price(Gubs.GetUpgradePriceTillMaxLevel(GubRaceID.Origin, 0)));
        Assert.Equal((0, 0), Price(Gubs.GetUpgradePriceTillMaxLevel(GubRaceID.Origin, 2)));
        Assert.Equal((0, 0), Price(Gubs.GetUpgradePriceTillMaxLevel(GubRaceID.Origin, -1))); // a free level ends the sum

        Assert.Equal((3, 20), Stats(1, isNightmare: false));
        Assert.Equal((0, 45), Stats(2, isNightmare: true));
        Assert.Equal((0, 0), Stats(-1, isNightmare: false));

        static (int, int) Price(GubsDataProxy.UpgradePrice price) => (price.gold, price.shards);

        (int, int) Stats(int level, bool isNightmare)
        {
            var stats = Gubs.GetGubBattleSettings(GubRaceID.Origin, level, isNightmare);
            return (stats.attack, stats.power);
        }
    }

    [Fact]
    public void RacesOutsideTheCatalogueGiveNothingAndComplain()
    {
        Assert.Equal((0, "", GubRarity.Common), (Gubs.GetMaxLevel(GubRaceID.Bee), Gubs.GetTitle(GubRaceID.Bee), Gubs.GetGubRarity(GubRaceID.Bee)));
        // The count is one past the last index, the nearest value that is out of range.
        Assert.Equal(GubRaceID.Origin, Gubs.GetGubRaceIdByIndex(Gubs.GetGubsCount()));
        Assert.Equal(0, Gubs.GetManaCost(GubRaceID.Frog, SpellID.Fog, nightmareOn: true));
        Assert.Equal(0, Gubs.GetRarityStarsAmount(GubRarity.Absolute));
        // The errors come in the order of the calls above. GetMaxLevel and GetTitle report nothing
        // for an unknown race, so Bee appears once.
        Assert.Equal(
            [
                "No rarity defined for gubRaceId Bee",
                "Wrong index for gub race by index! Returning Origin, input index: 3",
                "No mana cost for Gub/spellId/nightmare Frog, Fog, True",
                "Invalid gub rarity! not in config. Absolute",
            ],
            Errors.Select(error => error[error.IndexOf("</color>", StringComparison.Ordinal)..].Replace("</color>", "")));
    }

    [Fact]
    public void RacesAreListedByRarity()
    {
        Assert.Equal([GubRaceID.Origin, GubRaceID.Frog], Gubs.GetGubsIDs(GubRarity.Common, lockedOnly: false));
        // Origin is missing here because the player owns it.
        Assert.Equal([GubRaceID.Frog], Gubs.GetGubsIDs(GubRarity.Common, lockedOnly: true));
    }

    [Fact]
    public void SlotsOpenWithLevelsButOnlyOnceTheFeatureDoes()
    {
        var stats = Gubs.GetArtefactStats(GubRaceID.Origin, 1, false, false);
        // At level 1 the passive slot would be open, but the feature is still closed: the slot
        // counts as hidden and not as unlocked. Finishing the tutorial step below turns it into an
        // unlocked one.
        Assert.Equal((1, 1, 0, 1, 0, "Explorer"), (stats.maxActiveSlots, stats.maxPassiveSlots, stats.unlockedPassiveSlots,
            stats.hiddenPassiveSlots, stats.hiddenActiveSlots, stats.tribe));

        Document.artefacts.completedTutorialStep = ArtefactTutorialController.ArtefactTutorialStep.CanShortcut;
        Assert.Equal(1, Gubs.GetArtefactStats(GubRaceID.Origin, 1, false, false).unlockedPassiveSlots);
        // The passive slot opens at level 1 and the active one at level 2; -1 says that no further
        // slot follows.
        Assert.Equal((1, 2, -1), (Next(0), Next(1), Next(2)));
        Assert.Equal([(false, 0, 1), (true, 0, 2)], Gubs.GetArtefactSlotsUnlockData(GubRaceID.Origin, false)
            .Select(slot => (slot.isActive, slot.innerId, slot.unlockLevel)));

        static int Next(int level) => Gubs.GetLevelOfNextArtefactSlotUnlock(GubRaceID.Origin, level);
    }
}
