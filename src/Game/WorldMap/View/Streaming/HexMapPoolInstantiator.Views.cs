/*
 * Turns tracked elements into views on the map and back. Create and Release pick a branch by the
 * element's Type; each branch takes a view from its own pool or returns it there, and keeps the
 * shared lookups in views in step. Those lookups are also how a release finds the view that
 * belongs to a config. Setup and the streaming pass drive both methods.
 */
namespace Mirelo;

// Takes views from the pools and gives them back. Pooled views stay under their pool's container.
public sealed partial class HexMapPoolInstantiator
{
    private void Create(HexMapConfigElement element)
    {
        // The element must carry the config that fits its Type, as only that one is read. A type
        // without a branch makes nothing.
        switch (element.Type)
        {
            case HexMapElementType.Cell: CreateCell(element.HexMapCellConfig!); break;
            case HexMapElementType.Bridge: CreateBridge(element.HexMapBridgeConfig!); break;
            case HexMapElementType.Island: CreateIsland(element.HexMapIslandConfig!); break;
            case HexMapElementType.Decoration: CreateDecoration(element.HexMapDecorConfig!); break;
        }
    }

    /// <summary>A view that was destroyed meanwhile isn't known any more.</summary>
    private void Release(HexMapConfigElement element)
    {
        switch (element.Type)
        {
            case HexMapElementType.Cell: ReleaseCell(element.HexMapCellConfig!); break;
            case HexMapElementType.Bridge: ReleaseBridge(element.HexMapBridgeConfig!); break;
            case HexMapElementType.Island: ReleaseIsland(element.HexMapIslandConfig!); break;
            case HexMapElementType.Decoration: ReleaseDecoration(element.HexMapDecorConfig!); break;
        }
        // Comes last, because the branch above still reads the element's config.
        element.Clear();
    }

    /// <summary>
    /// Unlike the other three it doesn't look for an existing view, so the caller has to; Setup
    /// filters by CellsByConfig first.
    /// </summary>
    private void CreateCell(HexMapCellConfig config)
    {
        var cell = pools.CellPool.GetFreeElement(pools.CellPool.PoolContainer)!;
        cell.config = config;
        cell.Initialize(disableButton: false);
        // Applied after Initialize, so a cell that streams in later still follows the latest
        // EnableCellButtons call.
        cell.EnableButton(m_enableCellButtons);
        views.CellsByConfig[config] = cell;
        views.CellsByPosition[config.position] = cell;
        // The selection is kept as a position, so the selected cell is found again when it gets a
        // new view.
        if (config.position == m_selectedCellPosition)
            views.SelectedCell = cell;
    }

    private void ReleaseCell(HexMapCellConfig config)
    {
        // Removing first yields the view and forgets it in one step; a config without a view ends
        // here, so nothing is returned twice.
        if (!views.CellsByConfig.Remove(config, out var cell))
            return;
        views.CellsByPosition.Remove(config.position);
        cell.Clear();
        cell.config = null;
        pools.CellPool.ReturnElement(cell);
    }

    private void CreateBridge(HexMapBridgeConfig config)
    {
        // Compared by id, not by config: of two configs with the same id the first gets the view,
        // and the second gets no entry in BridgesByConfig. Releasing the second then finds nothing
        // and leaves the first one's view alone.
        if (views.BridgesById.ContainsKey(config.id))
            return;
        var bridge = pools.BridgePool.GetFreeElement(pools.BridgePool.PoolContainer)!;
        bridge.config = config;
        bridge.Initialize(disableButton: false);
        views.BridgesByConfig[config] = bridge;
        views.BridgesById[config.id] = bridge;
    }

    private void ReleaseBridge(HexMapBridgeConfig config)
    {
        if (!views.BridgesByConfig.Remove(config, out var bridge))
            return;
        views.BridgesById.Remove(config.id);
        bridge.config = null;
        pools.BridgePool.ReturnElement(bridge);
    }

    private void CreateIsland(HexMapIslandConfig config)
    {
        // A repeated call must not take a second view, as the new entry would replace the only
        // reference to the first.
        if (views.IslandsByConfig.ContainsKey(config))
            return;
        var island = pools.IslandPool.GetFreeElement(pools.IslandPool.PoolContainer)!;
        island.SetIsland(config, views.HexMapIslandBackgroundFactory);
        island.RecreateIslandVisuals();
        views.IslandsByConfig[config] = island;
    }

    private void ReleaseIsland(HexMapIslandConfig config)
    {
        if (!views.IslandsByConfig.Remove(config, out var island))
            return;
        island.Clear();
        pools.IslandPool.ReturnElement(island);
    }

    private void CreateDecoration(HexMapDecorConfig config)
    {
        if (views.DecorationsByConfig.ContainsKey(config))
            return;
        var decoration = pools.DecorationPool.GetFreeElement(pools.DecorationPool.PoolContainer)!;
        decoration.config = config;
        decoration.Initialize();
        views.DecorationsByConfig[config] = decoration;
        // The list goes alongside the dictionary, so both have to change together here and in
        // ReleaseDecoration.
        views.Decorations.Add(decoration);
    }

    private void ReleaseDecoration(HexMapDecorConfig config)
    {
        if (!views.DecorationsByConfig.Remove(config, out var decoration))
            return;
        views.Decorations.Remove(decoration);
        decoration.config = null;
        pools.DecorationPool.ReturnElement(decoration);
    }
}
