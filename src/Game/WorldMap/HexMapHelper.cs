namespace Mirelo;

public static partial class HexMapHelper
{
    /// <summary>The arenas that a cell may be played in; null leaves the choice to its mode.</summary>
    public static List<string>? GetArenas(HexMapCellConfig cell) =>
        cell.gameMode == GameModeType.Classic ? MetagameInfo.Instance.WorldsData.GetArenasForWorld(cell.worldId) : null;
}
