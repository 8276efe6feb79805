namespace Mirelo;

// The selected cell, and the last selected one in which a battle could be fought.
public static partial class HexMapProgress
{
    public static HexMapCellConfig? GetSelectedMapConfig() => HexMapRegistry.FindHexMapCell(Record.lastSelectedCell);

    public static bool CanPlaySelectedCell() => CanPlayCell(Record.lastSelectedCell);

    public static bool IsLeftOnACollectedPrize =>
        GetSelectedMapConfig() is { contentType: HexMapCellContentType.Reward } cell && GetCellData(cell.position).wasRewardReceived && CanPlayCell(Record.lastSelectedPlayableCell);

    public static bool CanPlayCell(GridPosition position) =>
        HexMapRegistry.FindHexMapCell(position) is { contentType: HexMapCellContentType.Battle, worldId: not WorldID.Undefined }
        && IsCellAvailable(position);

    /// <summary>Locked cells too: the player may look at everything.</summary>
    public static bool CellCanBeSelected(GridPosition position) => true;

    /// <summary>Written with the next save of the document. The cell before is no longer new, though the map may have selected it by itself.</summary>
    public static void SelectCell(HexMapCellConfig cell)
    {
        if (GetSelectedMapConfig() is { } before)
            GetCellData(before.position).justUnlocked = false;
        Record.lastSelectedCell = cell.position;
        if (IsOpenBattle(cell))
            Record.lastSelectedPlayableCell = cell.position;
    }

    public static void SelectCell(GridPosition position)
    {
        if (HexMapRegistry.FindHexMapCell(position) is { } cell)
            SelectCell(cell);
    }

    public static void ResetLastSelectedCellToPlayable()
    {
        if (GetSelectedMapConfig() is not { } cell || !IsOpenBattle(cell))
            Record.lastSelectedCell = Record.lastSelectedPlayableCell;
    }

    private static bool IsOpenBattle(HexMapCellConfig cell) =>
        GetCellData(cell.position).isAvailable && cell.contentType == HexMapCellContentType.Battle;
}
