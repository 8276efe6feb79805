namespace Mirelo;

/// <summary>
/// The player's way over the hex map. A cell opens, is completed (a battle by its wins, a prize by opening) and collected;
/// only then do its neighbours open, and what lies over its open bridges. The rules here tell what should be; the updates
/// (HexMapProgress.Updates.cs) write it into the saved record and note what changed, so that the map can play it back.
/// </summary>
public static partial class HexMapProgress
{
    private static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    private static HexMapProgressData Record => Progress.GetHexMapProgressData();

    public static bool IsCellAvailable(GridPosition position) => FindCellData(position) is { isAvailable: true };

    public static bool IsCellCompleted(GridPosition position) => FindCellData(position) is { isCompleted: true };

    public static bool IsBridgeUnlocked(GridPosition from, GridPosition to) => FindBridgeData(from, to) is { isUnlocked: true };

    public static bool IslandIsUnlocked(HexMapIslandConfig island) => IslandIsUnlockedById(island.id);

    public static bool IslandIsUnlockedById(string islandId) => GetIslandData(islandId).isUnlocked;

    public static bool ShouldCellBeAvailable(GridPosition position)
    {
        if (IsCellAvailable(position))
            return true;
        if (HexMapRegistry.FindHexMapCell(position) is not { } cell)
            return false;
        return cell.availableFromStart
            || cell.adjacentCells.Exists(neighbour => IsCellCompletedAndRewardCollected(neighbour.position))
            || cell.connections.Exists(connection =>
                IsBridgeUnlocked(connection.bridge.positionFrom, connection.bridge.positionTo)
                && IsCellCompletedAndRewardCollected(connection.otherCell.position));
    }

    public static bool ShouldCellBeCompleted(GridPosition position)
    {
        if (FindCellData(position) is not { } data)
            return false;
        if (data.isCompleted)
            return true;
        return data.isAvailable
            && HexMapRegistry.FindHexMapCell(position) is { } cell
            && (cell.contentType != HexMapCellContentType.Battle || data.battlesWon >= cell.battlesToComplete);
    }

    /// <summary>Also true where there is nothing to collect.</summary>
    public static bool IsCellRewardCollected(GridPosition position) =>
        HexMapRegistry.FindHexMapCell(position) is { } cell
        && (!HexMapRegistry.HexRewardExists(cell) || FindCellData(position) is { wasRewardReceived: true });

    public static bool IsCellCompletedAndRewardCollected(GridPosition position) => IsCellCompleted(position) && IsCellRewardCollected(position);

    /// <summary>A bridge opens for who stands before it and has the trophies; they aren't spent.</summary>
    public static bool ShouldBridgeBeUnlocked(GridPosition from, GridPosition to)
    {
        if (IsBridgeUnlocked(from, to))
            return true;
        if (!IsCellCompletedAndRewardCollected(from) && !IsCellCompletedAndRewardCollected(to))
            return false;
        if (HexMapRegistry.FindHexMapBridge(from, to) is { } bridge)
            return MasteryManager.GetTotalMasteryPoints() >= bridge.trophiesCost;
        Log.Error($"Bridge between {from} and {to} was not found!");
        return false;
    }
}
