/*
 * Holds the layout in one app-wide instance and answers questions about it through static methods.
 * Cells, islands and overrides are found through dictionaries that the build fills, and a miss
 * gives null. The GetAll methods hand out the registry's own lists, so a caller that changed one
 * would change the map for everybody. The question whether an island is completed joins this fixed
 * layout with the player's saved progress.
 */
namespace Mirelo;

/// <summary>
/// The layout of the hex map: cells on islands, joined by bridges. It is built once from the configuration
/// (HexMapRegistry.Building.cs) and never changes; before that, nothing is found. Its records are shared: compare them by identity.
/// </summary>
public partial class HexMapRegistry
{
    private static readonly AppWide<HexMapRegistry> s_instance = new(() => new HexMapRegistry());

    private readonly List<HexMapIslandConfig> m_islands = [];
    private readonly List<HexMapCellConfig> m_cells = [];
    private readonly List<HexMapBridgeConfig> m_bridges = [];
    private readonly List<HexMapDecorConfig> m_decorations = [];
    private readonly Dictionary<string, HexMapArenasOverrideConfig> m_arenasOverrides = [];
    private readonly Dictionary<string, HexMapEnemiesOverrideConfig> m_enemiesOverrides = [];
    private readonly Dictionary<string, HexMapIslandConfig> m_islandsById = [];
    /// <summary>
    /// Keyed by the cell object itself, since the class defines no equality of its own. A bridge is
    /// listed under both of its ends.
    /// </summary>
    private readonly Dictionary<HexMapCellConfig, List<HexMapBridgeConfig>> m_bridgesFrom = [];
    private readonly Dictionary<GridPosition, HexMapCellConfig> m_cellsByPosition = [];

    private HexMapRegistry()
    {
    }

    private static HexMapRegistry Instance => s_instance.Value;

    public static List<HexMapCellConfig> GetAllHexMapCells() => Instance.m_cells;

    public static List<HexMapBridgeConfig> GetAllHexMapBridges() => Instance.m_bridges;

    public static List<HexMapIslandConfig> GetAllHexMapIslands() => Instance.m_islands;

    public static List<HexMapDecorConfig> GetAllHexMapDecorations() => Instance.m_decorations;

    /// <summary>
    /// Null for a gap in the map as well as for a cell whose row was left out.
    /// </summary>
    public static HexMapCellConfig? FindHexMapCell(GridPosition position) => Instance.m_cellsByPosition.GetValueOrDefault(position);

    public static bool TryFindHexMapCell(GridPosition position, [NotNullWhen(true)] out HexMapCellConfig? cell) =>
        Instance.m_cellsByPosition.TryGetValue(position, out cell);

    public static HexMapIslandConfig? FindHexMapIsland(string id) => Instance.m_islandsById.GetValueOrDefault(id);

    /// <summary>In either direction.</summary>
    public static HexMapBridgeConfig? FindHexMapBridge(GridPosition from, GridPosition to)
    {
        // Searching the bridges of one end is enough, because each bridge is filed under both. An
        // unknown cell and a cell without bridges both give null.
        if (!TryFindHexMapCell(from, out var cell) || !Instance.m_bridgesFrom.TryGetValue(cell, out var bridges))
            return null;
        // Both orders are compared, so a bridge from (1, 2) to (2, 2) is also found when asked for
        // from (2, 2) to (1, 2). If several join the same two cells, the one added first is
        // returned.
        return bridges.Find(bridge => (bridge.positionFrom, bridge.positionTo) == (from, to) || (bridge.positionTo, bridge.positionFrom) == (from, to));
    }

    public static bool TryFindHexMapBridge(GridPosition from, GridPosition to, [NotNullWhen(true)] out HexMapBridgeConfig? bridge) =>
        (bridge = FindHexMapBridge(from, to)) != null;

    /// <summary>
    /// Walks the accepted bridges in order; one that was skipped for a missing cell isn't found by
    /// its id either.
    /// </summary>
    public static HexMapBridgeConfig? FindHexMapBridge(string id) => Instance.m_bridges.Find(bridge => bridge.id == id);

    public static HexMapArenasOverrideConfig? FindHexArenasOverride(string id) => Instance.m_arenasOverrides.GetValueOrDefault(id);

    public static HexMapEnemiesOverrideConfig? FindHexEnemiesOverride(string id) => Instance.m_enemiesOverrides.GetValueOrDefault(id);

    /// <summary>Whether the cell holds a prize at all, collected or not.</summary>
    public static bool HexRewardExists(HexMapCellConfig cell) => cell.reward is { } reward && !reward.IsEmpty();

    /// <summary>Prizes may still wait to be collected.</summary>
    public static bool AllIslandCellsAreCompleted(string islandId)
    {
        if (FindHexMapIsland(islandId) is not { } island)
        {
            Log.Error($"[configs] Couldn't find island {islandId}");
            return false;
        }
        // GetCellData creates missing records, so asking can add entries to the progress data. The
        // check stops at the first uncompleted cell, and an island without cells counts as
        // completed.
        return island.cells.TrueForAll(cell => HexMapProgress.GetCellData(cell.position).isCompleted);
    }
}
