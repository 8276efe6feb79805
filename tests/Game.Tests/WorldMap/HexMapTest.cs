/*
 * Gives the hex map tests a shared configuration of four cells, two islands and one bridge, with
 * helpers that win battles and read the state of a cell. The constructor fills Config and then
 * calls UseTheConfig, so a derived class that changes Config afterwards has to call it again. Win
 * and StateOf go through HexMapProgress, so they work without a scene.
 */
using QModules.GameConfiguration.ConfigLoader;

namespace Mirelo.Tests;

/// <summary>
/// A small map. On the first island the start A takes three wins and holds 100 coins, B takes one, C holds 20 gems. From C a
/// bridge for 120 trophies leads to D on the second.
/// </summary>
public abstract class HexMapTest : ProgressTest
{
    protected static readonly GridPosition A = new(0, 0);
    protected static readonly GridPosition B = new(1, 0);
    protected static readonly GridPosition C = new(2, 0);
    protected static readonly GridPosition D = new(5, 0);

    protected HexMapTest()
    {
        Config.rewards = [Prize("coins", CurrencyType.Soft, 100), Prize("gems", CurrencyType.Hard, 20)];
        Config.hexMapIslands = [new() { id = "i1", worldId = "TutorialWorld" }, new() { id = "i2", worldId = "LevelOne" }];
        Config.hexMapCells =
        [
            Cell(0, 0, "i1", battles: 3, reward: "coins", start: true), Cell(1, 0, "i1"),
            Cell(2, 0, "i1", reward: "gems", type: "Reward"), Cell(5, 0, "i2"),
        ];
        // No row is given, so both ends fall in row 0: from C at (2, 0) to D at (5, 0).
        Config.hexMapBridges = [new() { id = "br", fromX = 2, toX = 5, trophiesCost = 120 }];
        UseTheConfig();
    }

    protected static HexMapProgressData Map => Progress.GetHexMapProgressData();

    protected static HexMapCellConfig Layout(GridPosition position) => HexMapRegistry.FindHexMapCell(position)!;

    /// <summary>
    /// The order of the arms matters: a locked cell is reported before its completion is looked at,
    /// and the prize counts for completed cells alone.
    /// </summary>
    protected static string StateOf(GridPosition position) => HexMapProgress.GetCellData(position) switch
    {
        { isAvailable: false } => "locked",
        { isCompleted: false } => "open",
        _ => HexMapProgress.IsCellRewardCollected(position) ? "collected" : "prize waits",
    };

    protected static void Win(GridPosition position, int times = 1)
    {
        // OnMatchPlayed takes no position, so the cell has to be selected before the wins are
        // reported.
        HexMapProgress.SelectCell(position);
        for (var i = 0; i < times; i++)
            HexMapProgress.OnMatchPlayed(victory: true);
    }

    private static Rewards Prize(string id, CurrencyType type, int amount) => new() { id = id, currency = [new() { type = type, amount = amount }] };
}
