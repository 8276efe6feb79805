namespace Mirelo;

/// <summary>Where the cells lie in the world, and what the configuration switches on.</summary>
public class HexMapSettings : SettingsAsset
{
    /// <summary>The distance of two cells in a row and of two rows.</summary>
    public Vector2 cellSize = Vector2.One;

    /// <summary>Whether the player moves over the hex map; otherwise the worlds lie in a row.</summary>
    public static bool IsEnabled => Settings.general.hexMapEnabled;

    /// <summary>Whether a battle of the map is entered through the popup that tells what awaits the player.</summary>
    public static bool IsPrematchFlowEnabled => Settings.general.hexPrematchPopupFlowEnabled;

    /// <summary>Whether all cells of an island get their rating when it opens, rather than each when it opens itself.</summary>
    public static bool ShouldBakeIslandMMR => Settings.general.hexMapBakeIslandMmr;

    /// <summary>The middle of a cell.</summary>
    public Vector2 GetCellWorldPosition(GridPosition position) =>
        new Vector2(position.x + (position.y % 2 == 0 ? 0 : 0.5f), position.y) * cellSize;
}
