/*
 * Holds the tables through which the map finds its views, and makes new ones from the templates.
 * SpawnNewCell, SpawnNewBridge and SpawnNewDecoration enter what they make at once, while
 * RecalculateCachedData empties the tables and fills them from the scene. Cells and bridges each
 * stand in two tables, which have to change together. The selection is kept here too, and the
 * playable cell is locked in the instantiator.
 */
namespace Mirelo;

// The views that exist at the moment. Those that wait in a pool are inactive and not among them.
public partial class HexMap
{
    private HexMapCell? m_selectedCell;
    private HexMapIslandBackgroundFactory? m_hexMapIslandBackgroundFactory;

    public Dictionary<HexMapCellConfig, HexMapCell> CellsByConfig { get; } = [];
    public Dictionary<HexMapBridgeConfig, HexMapBridge> BridgesByConfig { get; } = [];
    public Dictionary<HexMapDecorConfig, HexMapDecorationWrapper> DecorationsByConfig { get; } = [];
    public Dictionary<HexMapIslandConfig, HexMapIslandBackground> IslandsByConfig { get; } = [];
    public Dictionary<GridPosition, HexMapCell> CellsByPosition { get; } = [];
    public Dictionary<string, HexMapBridge> BridgesById { get; } = [];
    public List<HexMapDecorationWrapper> Decorations { get; } = [];

    public HexMapMonoPoolCell CellPool => m_hexMapMonoPoolCell;
    public HexMapMonoPoolBridge BridgePool => m_hexMapMonoPoolBridge;
    public HexMapMonoPoolDecoration DecorationPool => m_hexMapMonoPoolDecoration;
    public HexMapMonoPoolIsland IslandPool => m_hexMapMonoPoolIsland;

    /// <summary>
    /// Made when the first island asks for it, and then shared by all.
    /// </summary>
    public HexMapIslandBackgroundFactory HexMapIslandBackgroundFactory => m_hexMapIslandBackgroundFactory ??= new(m_hexMapSettings);

    /// <summary>The selected cell in which a battle can be fought, or the last such one. It keeps its view wherever the camera goes.</summary>
    public HexMapCell? SelectedPlayableCell { get; private set; }

    public HexMapCell? SelectedCell
    {
        get => m_selectedCell;
        set
        {
            m_selectedCell = value;
            // A prize, a locked battle or null changes only the selected cell; the playable one
            // stays as it was.
            if (value?.config is { contentType: HexMapCellContentType.Battle } config && HexMapProgress.GetCellData(config.position).isAvailable)
                SelectPlayable(value);
        }
    }

    public List<HexMapCellConfig> GetInitialCells()
    {
        var record = Record;
        // The last selected cell comes first, then those just unlocked, won and collected.
        // Positions for which the registry has no cell drop out, and one that stands in several
        // lists is returned several times.
        return
        [
            .. new[] { record.lastSelectedCell }.Concat(record.cellsJustUnlocked).Concat(record.cellsJustWon).Concat(record.cellsJustCollectedRewards)
                .Select(HexMapRegistry.FindHexMapCell).OfType<HexMapCellConfig>(),
        ];
    }

    public List<HexMapBridgeConfig> GetInitialBridges() => [.. Record.bridgesJustUnlocked.Select(HexMapRegistry.FindHexMapBridge).OfType<HexMapBridgeConfig>()];

    public HexMapCell SpawnNewCell(HexMapCellConfig config)
    {
        // The position decides: a second call for it returns the view that exists, with the
        // configuration it already has.
        if (CellsByPosition.TryGetValue(config.position, out var known))
            return known;
        var cell = m_cellTemplate.Instantiate(m_cellsContainer);
        cell.config = config;
        // Enters the same view in both tables in one step, so that neither can miss it.
        return CellsByPosition[config.position] = CellsByConfig[config] = cell;
    }

    public HexMapBridge SpawnNewBridge(HexMapBridgeConfig config)
    {
        if (BridgesById.TryGetValue(config.id, out var known))
            return known;
        var bridge = m_bridgeTemplate.Instantiate(m_bridgesContainer);
        bridge.config = config;
        return BridgesById[config.id] = BridgesByConfig[config] = bridge;
    }

    public HexMapDecorationWrapper SpawnNewDecoration(HexMapDecorConfig config)
    {
        // Nothing is looked up here, unlike for cells and bridges: each call makes another view.
        var decoration = m_decorTemplate.Instantiate(m_decorContainer);
        decoration.config = config;
        Decorations.Add(decoration);
        return decoration;
    }

    public HexMapIslandBackground SpawnNewIslandBackground(HexMapIslandConfig config)
    {
        // Entered in no table here; the caller has to keep it.
        var island = m_islandBackgroundTemplate.Instantiate(m_islandsContainer);
        island.SetIsland(config, HexMapIslandBackgroundFactory);
        return island;
    }

    private void SelectPlayable(HexMapCell cell)
    {
        // The old cell is released before the new one is locked. When both are the same cell, the
        // lock thus comes last and holds. After the map is destroyed there is no instantiator, and
        // only the property changes.
        if (SelectedPlayableCell?.config is { } before)
            m_hexMapInstantiator?.UnlockItem(new HexMapConfigElement(HexMapElementType.Cell, 0) { HexMapCellConfig = before });
        SelectedPlayableCell = cell;
        m_hexMapInstantiator?.LockItem(new HexMapConfigElement(HexMapElementType.Cell, 0) { HexMapCellConfig = cell.config });
    }

    /// <summary>Looks for the views anew, after some were deleted or made by others.</summary>
    private void RecalculateCachedData()
    {
        // Emptied in place, not replaced, so that whoever holds one of these tables goes on seeing
        // the present views.
        CellsByPosition.Clear();
        CellsByConfig.Clear();
        BridgesById.Clear();
        BridgesByConfig.Clear();
        Decorations.Clear();
        var record = Record;
        // A view without a configuration has no key for the tables and is left out.
        foreach (var cell in Object.GetAllInChildren<HexMapCell>().Where(cell => cell.config != null))
        {
            CellsByPosition[cell.config!.position] = CellsByConfig[cell.config] = cell;
            // Goes through the setter, so a battle that is available becomes the playable cell and
            // is locked as well.
            if (cell.config.position == record.lastSelectedCell)
                SelectedCell = cell;
            if (cell.config.position == record.lastSelectedPlayableCell)
                SelectPlayable(cell);
        }
        foreach (var bridge in Object.GetAllInChildren<HexMapBridge>().Where(bridge => bridge.config != null))
            BridgesById[bridge.config!.id] = BridgesByConfig[bridge.config] = bridge;
        Decorations.AddRange(Object.GetAllInChildren<HexMapDecorationWrapper>());
        SortHexCells();
    }

    private void SortHexCells() => m_cellsContainer.ReorderChildren<HexMapCell>(CompareOrder);

    /// <summary>Northern rows lie above southern ones, the selected cell above all, and pooled ones below.</summary>
    private static int CompareOrder(HexMapCell x, HexMapCell y)
    {
        // Only an active view with a configuration counts as in use. One in use against one that
        // isn't gives 1 and lies above; two unused ones give 0.
        var (isX, isY) = (x.Object.Active && x.config != null, y.Object.Active && y.config != null);
        if (!isX || !isY)
            return isX.CompareTo(isY);
        // The row matters only when neither or both should be on top: y 5 against y 2 gives 1 and
        // lies above, but a cell at y 2 that should be on top beats an ordinary one at y 5.
        return x.ShouldBeOnTop != y.ShouldBeOnTop ? x.ShouldBeOnTop.CompareTo(y.ShouldBeOnTop) : x.config!.position.y.CompareTo(y.config!.position.y);
    }
}
