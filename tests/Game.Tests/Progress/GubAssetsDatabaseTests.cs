/*
 * Checks that a world hands out the arena asked for and otherwise one of its own, or null if the
 * world is unknown.
 */
namespace Mirelo.Tests;

public class GubAssetsDatabaseTests : GameTest
{
    private const WorldID World = WorldID.LevelThree;

    [Fact]
    public void AWorldGivesTheWishedArenaOrOneOfItsOwn()
    {
        Settings.LoadBuiltIn();
        var paths = MetagameInfo.Instance.WorldsData.GetArenasForWorld(World)!;
        var arenas = paths.ConvertAll(Resources.Require<ArenaTemplate>);
        var assets = GubAssetsDatabase.Instance;
        Assert.Equal(3, arenas.Count);

        Assert.Same(arenas[2], assets.CreateArena(World, 2));
        // An index past the end falls back to the first arena.
        Assert.Same(arenas[0], assets.CreateArena(World, 7));
        Assert.Null(assets.CreateArena(worldIndex: 99, arenaIndex: 0));
        for (var i = 0; i < 20; i++)
            Assert.Same(arenas[1], assets.CreateRandomArena(World, [paths[1]]));
        // Paths that fit no arena leave the choice open to all three; a hundred draws practically
        // rule out missing one.
        var drawn = Enumerable.Range(0, 100).Select(_ => assets.CreateRandomArena(World, ["Arenas/Nowhere"])).ToHashSet();
        Assert.Equal(arenas.ToHashSet<ArenaTemplate?>(), drawn);
    }
}
