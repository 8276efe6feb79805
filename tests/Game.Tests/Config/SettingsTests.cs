/*
 * Checks what Settings derives from the tables: levels and spells of a race, the seasons, rewards,
 * the weights for offers, and the parsing of enum names. Most tests hand UseConfig a small change
 * that replaces just the tables they need, then query Settings and look at Errors to tell a silent
 * fallback from a logged one.
 */
using QModules.GameConfiguration.ConfigLoader;

namespace Mirelo.Tests;

public class SettingsTests : GameTest
{
    [Fact]
    public void LevelsAreReadUpToTheFirstGap()
    {
        UseConfig(config =>
        {
            // Three levels are promised but the row for Virus2 is missing, so reading stops there
            // and Virus3 is never reached.
            config.gubs = [new Gubs { id = "Virus", maxLevel = 3 }];
            config.gubsLevels = [new GubsLevels { id = "Virus1" }, new GubsLevels { id = "Virus3" }];
            config.gubsSpells = [new GubsSpells { id = "Virus1", spellId = "Fog" }, new GubsSpells { id = "Virus3" }];
        });

        // Keys count from 0, so the row Virus1 has key 0.
        Assert.Equal([0], Settings.GubLevelsData(GubRaceID.Virus)!.Keys);
        Assert.EndsWith("Gub level doesn't exist! Breaking the loop.Virus2", Assert.Single(Errors));
        Assert.Equal(["Fog"], Settings.GubSpellsData(GubRaceID.Virus)!.Select(row => row.spellId));
        // Frog has no row in the replaced table, which gives null and not an empty result.
        Assert.Null(Settings.GubLevelsData(GubRaceID.Frog));
    }

    [Fact]
    public void TheSeasonsStandOnceInTheOrderOfTheirRewards()
    {
        // "s1" comes back after "s2" but keeps the place of its first appearance.
        UseConfig(config => config.gubPassRewards =
            [.. new[] { "s1", "s2", "s1", "s3" }.Select(season => new GubPassRewards { season = season })]);

        Assert.Equal(["s1", "s2", "s3"], Settings.PossibleGubPassSeasons);
    }

    [Fact]
    public void ARewardHoldsWhatItsRowSays()
    {
        UseConfig(config => config.rewards =
        [
            new Rewards
            {
                // Soft has no amount, so it counts as 0 and is left out of the reward. The doubled
                // "Free" stands for two chests and must not be merged, and the negative energy
                // ends up as 0.
                id = "much",
                currency = [new Currency { type = CurrencyType.Hard, amount = 5 }, new Currency { type = CurrencyType.Soft }],
                gubShards = [new GubShards { gubRace = GubRaceID.Bee, amount = 3 }],
                gubs = ["Frog"],
                randomGubsRarity = ["Epic"],
                gachas = ["Free", "Free"],
                energy = -5,
                trophies = 2,
            },
        ]);

        var reward = Settings.FindReward("much");

        Assert.Equal([new(CurrencyType.Hard, 5)], reward.currencies);
        Assert.Equal(3, reward.shards[GubRaceID.Bee]);
        Assert.Equal([GubRaceID.Frog], reward.gubs);
        Assert.Equal([GubRarity.Epic], reward.randomGubsOfRarity);
        Assert.Equal(2, reward.gachas.Count);
        Assert.Equal((0, 2), (reward.energy, reward.trophies));
        Assert.Empty(Errors);
    }

    [Fact]
    public void AnUnknownRewardIsEmptyAndNamedInTheLog()
    {
        UseConfig();

        // An empty id means that no reward is wanted and stays silent; an unknown one gives the
        // same empty reward but is logged. The errors are checked in between to tell the two
        // apart.
        Assert.Empty(Settings.FindReward("").currencies);
        Assert.Empty(Errors);
        Assert.Empty(Settings.FindReward("riches").currencies);
        Assert.EndsWith("Can't find reward 'riches' in the config, will use empty reward.", Assert.Single(Errors));
    }

    [Fact]
    public void OffersWeighTheRacesAndArtefactsOfOneRarity()
    {
        Settings.LoadBuiltIn();

        // Compares the order too: the races have to come as they stand in the table of gubs.
        Assert.Equal(
            Settings.data.gubs.Where(gub => gub.rarity == "Common").Select(gub => gub.id),
            Settings.Offers.GubsWeights(GubRarity.Common).Keys.Select(race => race.ToString()));
        Assert.Equal([ArtefactEffectIds.METEOR_SHOWER, ArtefactEffectIds.CHEATER], Settings.Offers.ArtefactsWeights("Absolute").Keys);
    }

    /// <summary>
    /// EnumFromValue wants the exact name, TryParseEnum any case. Both refuse "3", although
    /// Enum.Parse would take a number.
    /// </summary>
    [Theory]
    [InlineData("LevelOne", true, true)]
    [InlineData("levelone", false, true)]
    [InlineData("3", false, false)]
    [InlineData("", false, false)]
    public void NamesAreTakenExactlyOrInAnyCase(string name, bool exactly, bool inAnyCase)
    {
        if (exactly)
            Assert.Equal(WorldID.LevelOne, Settings.Helper.EnumFromValue<WorldID>(name));
        else
            Assert.ThrowsAny<Exception>(() => Settings.Helper.EnumFromValue<WorldID>(name));
        Assert.Equal(inAnyCase, Settings.Helper.TryParseEnum<WorldID>(name, out var world));
        // After a failure the out value must be Undefined.
        Assert.Equal(inAnyCase ? WorldID.LevelOne : WorldID.Undefined, world);
    }
}
