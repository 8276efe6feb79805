/*
 * Tests that the game's built-in configuration is complete, matches the source it is generated
 * from, and that the validator names what is wrong with a damaged one. GameConfigSource.Build
 * supplies a fresh configuration in memory, while Settings.LoadBuiltIn loads the one the game
 * uses.
 */
using Mirelo.Content;
using QModules.GameConfiguration.ConfigLoader;

namespace Mirelo.Tests;

public class BuiltInConfigTests
{
    /// <summary>
    /// GetTranslation gives back the id itself when there is no text for it, so a result that
    /// differs from the id means that the text exists.
    /// </summary>
    private static List<string> Faults(ConfigData config) =>
        GameConfigValidator.FindFaults(config, id => Localization.GetTranslation(id) != id);

    [Fact]
    public void TheGameRunsOnIt()
    {
        Settings.LoadBuiltIn();

        Assert.Empty(Faults(Settings.data));
        Assert.Equal(600, Settings.energy.energyReplenish.secondsValue);
        Assert.Equal(Enum.GetValues<GubRaceID>().Length - 1, Settings.GetCurrentGubRaces().Count);
        Assert.True(Settings.data.hexMapCells.Length >= 120);
        Assert.True(Settings.data.hexMapIslands.Length >= 12);
    }

    [Fact]
    public void TheFileIsWhatItsSourceSays() =>
        Assert.True(GameConfigFile.Write(GameConfigSource.Build()) == Resources.LoadText("Configs/GameConfig"),
            "Run 'bench config --write' after a change of src/Content/Config");

    [Fact]
    public void EveryGubFindsAnArtefactOfEachRarity()
    {
        var config = GameConfigSource.Build();
        // Goes through each combination of Gub, active or passive, and rarity, and keeps those
        // without a fitting artefact. One fits if its tribe is "None" or the Gub's own and the Gub
        // doesn't ban it. Collecting them as texts makes a failure list all gaps at once.
        var missing = from gub in config.gubs
                      from isActive in new[] { true, false }
                      from rarity in config.artefacts.Select(artefact => artefact.rarity).Distinct()
                      where !config.artefacts.Any(artefact => artefact.rarity == rarity && artefact.active == isActive
                          && (artefact.tribe == "None" || artefact.tribe == gub.tribe)
                          && !gub.bannedArtefactsMatchmaking.Contains(artefact.id))
                      select $"{gub.id}: no {rarity} artefact (active: {isActive})";

        Assert.Empty(missing);
    }

    /// <summary>
    /// Pairs the exact message expected with the change that causes it. Rows of levels and spells
    /// are found by the Gub's id followed by a number, as in "Virus2", so leaving one out creates a
    /// gap.
    /// </summary>
    public static TheoryData<string, Action<ConfigData>> Damages => new()
    {
        { "Virus: there is no level 2", c => c.gubsLevels = [.. c.gubsLevels.Where(row => row.id != "Virus2")] },
        { "gubs: 'common' is no GubRarity", c => c.GetGubs("Origin")!.rarity = "common" },
        { "Origin: Grow has no mana cost", c => c.gubsSpells = [.. c.gubsSpells.Where(row => row.id != "Origin2")] },
        { "maximumHealthPoints has to be above 0", c => c.General.maximumHealthPoints = 0 },
        { "gubs Bee: there is no text MRL_STR_NOTHING", c => c.GetGubs("Bee")!.titleStrId = "MRL_STR_NOTHING" },
        { "rewards: there is no 'riches'", c => c.gubPassRewards[3].freeRewardId = "riches" },
        { "gachaPoolItems: 'coins_1' stands there 2 times", c => c.gachaPoolItems[1].id = "coins_1" },
        { "no way leads to the cell at (6, 0)", c => c.hexMapBridges = [.. c.hexMapBridges.Skip(1)] },
        { "the cell at (2, 0): there are no arenas 'Lost'", c => c.hexMapCells[0].arenasOverride = "Lost" },
        { "the map has no battle to start with", c => c.hexMapCells[0].availableFromStart = false },
    };

    [Theory]
    [MemberData(nameof(Damages))]
    public void ADamageIsNamed(string fault, Action<ConfigData> damage)
    {
        // Built anew for each case because the damage changes the object itself.
        var config = GameConfigSource.Build();
        damage(config);

        // The message has to match a whole entry, but others may stand beside it, as one damage
        // can cause several faults.
        Assert.Contains(fault, Faults(config));
    }
}
