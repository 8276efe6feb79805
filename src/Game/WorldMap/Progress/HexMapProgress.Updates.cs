namespace Mirelo;

// What changes the record. "Animated" notes the change for the map to play back when it is next seen.
public static partial class HexMapProgress
{
    public static void OnMatchPlayed(bool victory) => OnMatchPlayed(victory, Record.lastSelectedCell);

    public static void OnMatchPlayed(bool victory, GridPosition position)
    {
        if (!victory || !TryFindCellProgressData(position, out var data))
            return;
        data.battlesWon++;
        // The replay selects cells too, so the player may never have pressed it.
        data.justUnlocked = false;
        AddOnce(Record.cellsJustWon, position);
        UpdateMapProgressAtCell(position, animated: true);
        Save();
    }

    /// <summary>
    /// Marks the cell's prize as collected, opens what that opens, and returns the prize. Whoever takes it grants it or queues
    /// it in the same frame, so that both are saved together. Null when there is nothing to collect.
    /// </summary>
    public static Reward? TakePrize(HexMapCellConfig cell)
    {
        var data = GetCellData(cell.position);
        if (data.wasRewardReceived || !ShouldCellBeCompleted(cell.position))
            return null;
        var prize = HexMapHelper.GetHexReward(cell, data, forGiving: true);
        data.isCompleted = true;
        data.wasRewardReceived = true;
        AddOnce(Record.cellsJustCollectedRewards, cell.position);
        UpdateMapProgressAtCell(cell.position, animated: true);
        return prize;
    }

    /// <summary>For a bridge that <see cref="ShouldBridgeBeUnlocked"/>.</summary>
    public static void UnlockBridge(HexMapBridgeConfig bridge)
    {
        GetBridgeData(bridge.positionFrom, bridge.positionTo).isUnlocked = true;
        AddOnce(Record.bridgesJustUnlocked, bridge.id);
        UpdateMapProgressAtCell(bridge.positionFrom, animated: true);
        UpdateMapProgressAtCell(bridge.positionTo, animated: true);
        Save();
    }

    /// <summary>
    /// Settles a cell, then all it could open. What opens here doesn't open its own neighbours in turn: that waits until
    /// something happens there.
    /// </summary>
    public static void UpdateMapProgressAtCell(GridPosition position, bool animated)
    {
        UpdateCellProgress(position, animated);
        if (HexMapRegistry.FindHexMapCell(position) is not { } cell)
            return;
        foreach (var neighbour in cell.adjacentCells)
            UpdateCellProgress(neighbour.position, animated);
        foreach (var connection in cell.connections)
            UpdateCellProgress(connection.otherCell.position, animated);
        CheckForIslandCompletion(cell.islandId);
    }

    public static void UpdateMapProgress(bool animated)
    {
        foreach (var cell in HexMapRegistry.GetAllHexMapCells())
            UpdateCellProgress(cell.position, animated);
    }

    /// <summary>
    /// Does what a new configuration has made due, as nothing else may ever happen there: a new cell lies beside collected
    /// ones, a battle takes fewer wins, a prize that was waited for is gone.
    /// </summary>
    public static void CatchUpWithTheLayout()
    {
        while (HexMapRegistry.GetAllHexMapCells().Find(cell => IsBehind(cell.position)) is { } cell)
            UpdateMapProgressAtCell(cell.position, animated: true);
    }

    /// <summary>Opens the cell, and completes it, when it should be.</summary>
    public static void UpdateCellProgress(GridPosition position, bool animated)
    {
        if (HexMapRegistry.FindHexMapCell(position) is not { } cell)
            return;
        var data = GetCellData(position);
        if (!data.isAvailable && ShouldCellBeAvailable(position))
        {
            UnlockCell(data, cell);
            if (animated)
                AddOnce(Record.cellsJustUnlocked, position);
            CheckIslandUnlock(cell.island!, initial: false, noPopup: false);
        }
        if (!data.isCompleted && ShouldCellBeCompleted(position))
        {
            data.isCompleted = true;
            if (animated && !HexMapRegistry.HexRewardExists(cell))
                AddOnce(Record.cellsJustCollectedRewards, position);
        }
        Save();
    }

    public static void UnlockCell(HexMapCellProgressData data, HexMapCellConfig cell)
    {
        data.isAvailable = true;
        data.justUnlocked = true;
        if (!HexMapSettings.ShouldBakeIslandMMR)
            MatchComplexityHelper.BakeCellMMR(cell);
        EventManager.Instance.Announce(new OnHexMapCellUnlocked { cell = cell });
    }

    private static bool IsBehind(GridPosition position) =>
        (!IsCellAvailable(position) && ShouldCellBeAvailable(position)) || (!IsCellCompleted(position) && ShouldCellBeCompleted(position));

    private static void AddOnce<T>(List<T> changes, T item)
    {
        if (!changes.Contains(item))
            changes.Add(item);
    }

    private static void Save() => Progress.SaveToPrefs(false);
}
