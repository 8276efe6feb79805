/*
 * Answers which cell is selected and how far the player has come on a cell, both out of the hex
 * map record in the saved progress.
 */
namespace Mirelo;

// What the battle asks and tells.
public static partial class HexMapProgress
{
    public static HexMapCellConfig? GetSelectedMapConfig() =>
        HexMapRegistry.FindHexMapCell(MetagameInfo.Instance.PlayerProgress.GetHexMapProgressData().lastSelectedCell);

    public static HexMapCellProgressData GetCellData(GridPosition position)
    {
        var cells = MetagameInfo.Instance.PlayerProgress.GetHexMapProgressData().cells;
        var cell = cells.Find(cell => cell.position == position);
        // A cell without a record gets a fresh one in the progress data, so even a mere question
        // can lengthen the list.
        if (cell == null)
            cells.Add(cell = new HexMapCellProgressData { position = position });
        return cell;
    }

    public static WorldID GetMaxUnlockedWorldId() => MetagameInfo.Instance.GetHighestUnlockedWorldId();

    public static void OnMatchPlayed(bool victory)
    {
    }
}
