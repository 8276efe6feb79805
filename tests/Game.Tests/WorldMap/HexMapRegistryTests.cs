/*
 * Checks the layout rules of the hex grid and how the map's config becomes the cells, islands,
 * bridges and enemy overrides in HexMapRegistry. The first two tests are plain calculations. The
 * last one fills Config with good and bad rows, applies it with UseTheConfig, and then compares
 * what was kept, which events were raised and which errors were logged.
 */
using QModules.GameConfiguration.ConfigLoader;

namespace Mirelo.Tests;

public class HexMapRegistryTests : ProgressTest
{
    /// <summary>
    /// The order is left, right, the two cells with the same x in the rows y - 1 and y + 1, then
    /// the two shifted ones. Even rows shift to x - 1 and odd rows to x + 1. Row -1 must count as
    /// odd, although -1 % 2 is -1 in C#.
    /// </summary>
    [Theory]
    [InlineData(2, 2, "1,2 3,2 2,1 2,3 1,1 1,3")]
    [InlineData(2, -1, "1,-1 3,-1 2,-2 2,0 3,-2 3,0")]
    public void ACellHasSixNeighboursInAFixedOrder(int x, int y, string expected) =>
        Assert.Equal(expected, string.Join(' ', HexMapUtility.GetAdjacentCells(new(x, y)).Select(cell => $"{cell.x},{cell.y}")));

    /// <summary>
    /// With cells 2 wide and 1.5 high, (1, -1) stands at 1 * 2 + 1 = 3 and -1 * 1.5 = -1.5.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 1, 1.5f)]
    [InlineData(1, -1, 3, -1.5f)]
    public void OddRowsStandHalfACellToTheRight(int x, int y, float worldX, float worldY) =>
        Assert.Equal(new(worldX, worldY), new HexMapSettings { cellSize = new(2, 1.5f) }.GetCellWorldPosition(new(x, y)));

    [Fact]
    public void RowsThatMakeNoSenseAreToldAndLeftOut()
    {
        // Of two islands with the same ID the first stays, hence the seed of 1 below.
        Config.hexMapIslands = [new() { id = "a", randomSeed = 1 }, new() { id = "a", randomSeed = 2 }];
        // Only x = 0 and x = 4 survive. Content types ignore case, a number isn't accepted as a
        // world ID, and a reward cell with an unknown world is kept with Undefined.
        Config.hexMapCells =
        [
            Cell(0, 0, "a", type: "battle"),
            Cell(1, 0, "a", type: "Castle"),
            new() { x = 2, islandId = "a", contentType = "Battle", worldId = "7", gameMode = "Classic" },
            new() { x = 3, islandId = "a", contentType = "Battle", worldId = "LevelOne", gameMode = "Chess" },
            new() { x = 4, islandId = "a", contentType = "Reward", worldId = "Nowhere" },
            Cell(5, 0, "b"),
            Cell(6, 0, "a", reward: "unknown"),
        ];
        // Bridges are checked against the cells that were kept, so those touching the dropped
        // cells 5 and 6 go too.
        Config.hexMapBridges = [Bridge("good", 4, 0), Bridge("fromMissing", 5, 0), Bridge("toMissing", 0, 6)];
        // Unknown names are dropped and "Frog" and "frog" count as one. A pool left empty gives no
        // override at all.
        Config.hexMapEnemies = [new() { id = "some", enemiesPool = ["Frog", "frog", "Dragon"] }, new() { id = "none", enemiesPool = ["Dragon"] }];
        // Both listeners must be in place before the config is applied, as Raised counts the
        // events of both types together.
        ListenTo<OnHexMapCellDeleted>();
        ListenTo<OnHexMapBridgeDeleted>();
        UseTheConfig();

        Assert.Equal([0, 4], HexMapRegistry.GetAllHexMapCells().Select(cell => cell.position.x));
        Assert.Equal(WorldID.Undefined, HexMapRegistry.FindHexMapCell(new(4, 0))!.worldId);
        Assert.Equal(1, Assert.Single(HexMapRegistry.GetAllHexMapIslands()).randomSeed);
        Assert.Equal("good", HexMapRegistry.FindHexMapBridge(new(0, 0), new(4, 0))!.id);
        Assert.Equal([GubRaceID.Frog], HexMapRegistry.FindHexEnemiesOverride("some")!.enemyIds);
        Assert.Null(HexMapRegistry.FindHexEnemiesOverride("none"));
        Assert.Equal(4, Raised.Count);
        string[] expected =
        [
            "Can't add a new island - island with ID 'a' already exists.",
            "Invalid content type 'Castle' of cell '(1, 0)'. Skipping cell...",
            "Invalid world ID '7' of cell '(2, 0)'. Skipping cell...",
            "Invalid game mode 'Chess' of cell '(3, 0)'. Skipping cell...",
            "Island 'b' required for cell '(5, 0)' was not found.",
            "Reward with ID 'unknown' required for cell '(6, 0)' was not found.",
            "One of the cells '(5, 0)' required for bridge 'fromMissing' was not found. Skipping bridge...",
            "One of the cells '(6, 0)' required for bridge 'toMissing' was not found. Skipping bridge...",
        ];
        // Filtering the expected messages shows exactly which are missing, while other logged
        // errors and the order of logging don't matter.
        Assert.Equal(expected, expected.Where(Errors.Contains));

        static HexMapBridges Bridge(string id, int from, int to) => new() { id = id, fromX = from, toX = to };
    }
}
