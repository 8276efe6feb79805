/*
 * Checks how the arenas of a map cell are chosen: first the list of names a cell may bring along,
 * then the arena that the factory picks from such a list for a game mode. A cell without a usable
 * list yields null, while a name the mode lacks is logged and replaced by one of the mode's own
 * arenas.
 */
namespace Mirelo.Tests;

public class ArenaChoiceTests : GameTest
{
    [Theory]
    [InlineData("Own", GameModeType.Drowning, new[] { "Reef" })]
    [InlineData("Empty", GameModeType.Drowning, null)]
    [InlineData("Unknown", GameModeType.Drowning, null)]
    [InlineData("Own", GameModeType.Classic, new[] { "Reef" })]
    public void ACellMayHaveItsOwnArenas(string pool, GameModeType mode, string[]? expected)
    {
        UseConfig(config => config.hexMapWorlds = [new() { id = "Empty" }, new() { id = "Own", arenasPool = ["Reef"] }]);
        // The registry is filled from the configuration, so it must be initialized after
        // UseConfig.
        HexMapRegistry.Initialize();
        Assert.Equal(expected, HexMapHelper.GetArenas(new HexMapCellConfig { arenasOverrideId = pool, gameMode = mode }));
    }

    [Fact]
    public void ANameThatTheModeDoesNotHaveGivesAnyOfItsArenas()
    {
        var factory = new GameModeFactory();
        // The pick is random, so it is repeated ten times. "Reef" is matched to the mode's own
        // "DrowningReef".
        Assert.All(Enumerable.Range(0, 10), _ => Assert.Equal("DrowningReef", factory.LoadRandomArena(GameModeType.Drowning, WorldID.LevelOne, ["Reef"])!.ArenaID));
        Assert.Empty(Errors);

        Assert.StartsWith("Drowning", factory.LoadRandomArena(GameModeType.Drowning, WorldID.LevelOne, ["Moon"])!.ArenaID);
        Assert.Equal(
            "[GameModeFactory] LoadRandomArena: wrong override on gameMode=Drowning, randomArenaPrefabName=Moon not found in GameModes/Drowning/Arenas/ArenasInfo",
            Assert.Single(Errors));
        Assert.Null(factory.LoadRandomArena((GameModeType)99, WorldID.LevelOne, null));
        // An unknown mode gives null for an arena, but creating its controller throws.
        Assert.Throws<ArgumentException>(() => factory.CreateController((GameModeType)99, null));
    }
}
