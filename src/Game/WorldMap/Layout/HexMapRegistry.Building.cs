/*
 * Builds the registry in one pass over the configuration: overrides, decorations and islands, then
 * cells, then bridges, then neighbours. The order matters, since a cell needs its island, a bridge
 * needs both of its cells, and neighbours are looked up among the accepted cells. Static readers
 * turn a row into a record; instance methods check its references and file it in the lists and
 * dictionaries that the lookups use. A cell or bridge whose references fail is logged and
 * announced by an event, while a cell row that can't be parsed is just logged.
 */
using QModules.GameConfiguration.ConfigLoader;

namespace Mirelo;

// From the configuration's rows to linked records. A row that makes no sense is told and left out.
public partial class HexMapRegistry
{
    /// <summary>The boot calls it once the configuration is there, before the player's progress is loaded.</summary>
    public static void Initialize()
    {
        // The new registry is in place before it is filled, so a lookup made during the build, for
        // instance by a handler of the deletion events, sees just what has been added so far.
        // Another call starts again from empty collections.
        var registry = s_instance.Value = new HexMapRegistry();
        registry.ReadOverrides();
        registry.ReadDecorations();
        registry.AddIslands();
        // OfType drops the nulls that ReadCell returns for unreadable rows. ToList finishes the
        // parsing before the first cell is added.
        var cells = Settings.data.hexMapCells.Select(ReadCell).OfType<HexMapCellConfig>().ToList();
        cells.ForEach(registry.AddCell);
        foreach (var row in Settings.data.hexMapBridges)
            registry.AddBridge(ReadBridge(row));
        registry.LinkNeighbours();
    }

    private void ReadOverrides()
    {
        // A world with an empty pool gets no entry, so looking up its override gives null. For a
        // repeated id the later row replaces the earlier one.
        foreach (var row in Settings.data.hexMapWorlds.Where(row => row.arenasPool.Count > 0))
            m_arenasOverrides[row.id] = new HexMapArenasOverrideConfig { arenasOverrideId = row.id, arenaIds = [.. row.arenasPool] };
        foreach (var row in Settings.data.hexMapEnemies)
        {
            // Unknown names are filtered out first because Enum.Parse throws on them. A pool of
            // three names with one unknown keeps two races; a pool with no known name gets no
            // entry at all.
            var races = row.enemiesPool.Where(name => IsRace(name, row.id)).Select(Enum.Parse<GubRaceID>).ToList();
            if (races.Count > 0)
                m_enemiesOverrides[row.id] = new HexMapEnemiesOverrideConfig { enemiesOverrideId = row.id, enemyIds = races };
        }
    }

    private static bool IsRace(string name, string poolId)
    {
        // The name must match exactly, including case. A number written as text is refused too,
        // though Enum.Parse would accept it.
        if (Enum.GetNames<GubRaceID>().Contains(name))
            return true;
        Log.Error($"'{name}' in the enemies '{poolId}' is no Gub. Skipping it...");
        return false;
    }

    private void ReadDecorations() => m_decorations.AddRange(Settings.data.hexMapVisuals.Select(row => new HexMapDecorConfig
    {
        decorId = row.visualId,
        positionOffset = new Vector2(row.x, row.y),
        scale = new Vector2(row.scaleX, row.scaleY),
        rotation = row.rotation,
    }));

    private void AddIslands()
    {
        foreach (var row in Settings.data.hexMapIslands)
        {
            var island = new HexMapIslandConfig
            {
                id = row.id,
                randomSeed = row.randomSeed,
                easyDelta = row.easyDelta,
                mediumDelta = row.mediumDelta,
                hardDelta = row.hardDelta,
                veryHardDelta = row.veryHardDelta,
            };
            // The first island with an id wins. A duplicate enters neither collection, so the list
            // and the index hold the same islands.
            if (m_islandsById.TryAdd(island.id, island))
                m_islands.Add(island);
            else
                Log.Error($"Can't add a new island - island with ID '{island.id}' already exists.");
        }
    }

    private static HexMapCellConfig? ReadCell(HexMapCells row)
    {
        var position = new GridPosition(row.x, row.y);
        if (!Settings.Helper.TryParseEnum<HexMapCellContentType>(row.contentType, out var type))
            return Skip($"Invalid content type '{row.contentType}'");
        // World and mode are parsed for each row, but a failure counts for battles alone. A Reward
        // cell may leave them unreadable and then carries whatever value the parser hands out.
        var hasWorld = Settings.Helper.TryParseEnum<WorldID>(row.worldId, out var world);
        var hasMode = Settings.Helper.TryParseEnum<GameModeType>(row.gameMode, out var mode);
        if (type == HexMapCellContentType.Battle && !hasWorld)
            return Skip($"Invalid world ID '{row.worldId}'");
        if (type == HexMapCellContentType.Battle && !hasMode)
            return Skip($"Invalid game mode '{row.gameMode}'");
        return new HexMapCellConfig
        {
            position = position,
            availableFromStart = row.availableFromStart,
            islandId = row.islandId,
            contentType = type,
            worldId = world,
            gameMode = mode,
            rewardId = row.rewardId,
            battlesToComplete = row.battlesToComplete,
            mmrDelta = row.mmrDelta,
            arenasOverrideId = row.arenasOverride,
            enemiesOverrideId = row.enemiesPoolOverride,
        };

        HexMapCellConfig? Skip(string reason)
        {
            Log.Error($"{reason} of cell '{position}'. Skipping cell...");
            return null;
        }
    }

    private void AddCell(HexMapCellConfig cell)
    {
        // All checks come before the cell is filed anywhere, so a dropped cell is in no list or
        // index. Bridges that lead to its position then find nothing there.
        if (!m_islandsById.TryGetValue(cell.islandId, out var island))
        {
            Drop($"Island '{cell.islandId}' required for cell '{cell.position}' was not found.");
            return;
        }
        cell.reward = Settings.FindReward(cell.rewardId);
        // An empty id means a cell without a prize and passes. The cell is dropped when it names a
        // reward and that comes back empty.
        if (cell.rewardId != "" && cell.reward.IsEmpty())
        {
            Drop($"Reward with ID '{cell.rewardId}' required for cell '{cell.position}' was not found.");
            return;
        }
        cell.island = island;
        island.cells.Add(cell);
        m_cells.Add(cell);
        m_cellsByPosition[cell.position] = cell;

        void Drop(string reason)
        {
            Log.Error(reason);
            // Listeners receive a record whose island is still null, as both drops happen before
            // the link is set.
            EventManager.Instance.Raise(new OnHexMapCellDeleted { cell = cell });
        }
    }

    private static HexMapBridgeConfig ReadBridge(HexMapBridges row) => new()
    {
        id = row.id,
        positionFrom = new GridPosition(row.fromX, row.fromY),
        positionTo = new GridPosition(row.toX, row.toY),
        trophiesCost = row.trophiesCost,
        guardId = row.guardId,
        guardOffset = new Vector2(row.guardOffsetX, row.guardOffsetY),
        guardScale = new Vector2(row.guardScaleX, row.guardScaleY),
        trophiesOffset = new Vector2(row.trophiesOffsetX, row.trophiesOffsetY),
    };

    private void AddBridge(HexMapBridgeConfig bridge)
    {
        var from = m_cellsByPosition.GetValueOrDefault(bridge.positionFrom);
        var to = m_cellsByPosition.GetValueOrDefault(bridge.positionTo);
        if (from == null || to == null)
        {
            // When both ends are missing, the message names the first one.
            var missing = from == null ? bridge.positionFrom : bridge.positionTo;
            Log.Error($"One of the cells '{missing}' required for bridge '{bridge.id}' was not found. Skipping bridge...");
            EventManager.Instance.Raise(new OnHexMapBridgeDeleted { bridge = bridge });
            return;
        }
        (bridge.from, bridge.to) = (from, to);
        m_bridges.Add(bridge);
        // The bridge is stored once but connected from both sides, so each cell sees the other as
        // otherCell while both share one bridge record.
        Connect(from, to, bridge);
        Connect(to, from, bridge);
    }

    private void Connect(HexMapCellConfig cell, HexMapCellConfig other, HexMapBridgeConfig bridge)
    {
        cell.connections.Add(new HexMapBridgeConnectionConfig { otherCell = other, bridge = bridge });
        // The list is made with the cell's first bridge. A cell without bridges has no key, which
        // FindHexMapBridge takes as not found.
        if (!m_bridgesFrom.TryGetValue(cell, out var bridges))
            m_bridgesFrom[cell] = bridges = [];
        bridges.Add(bridge);
    }

    private void LinkNeighbours()
    {
        // One buffer serves the whole loop, as each call overwrites all six places before they are
        // read.
        var neighbours = new GridPosition[6];
        foreach (var cell in m_cells)
        {
            HexMapUtility.GetAdjacentCellsNoAlloc(cell.position, neighbours);
            foreach (var position in neighbours)
            {
                // Positions without an accepted cell are passed over, so a cell at the edge of the
                // map ends up with fewer than six neighbours.
                if (m_cellsByPosition.TryGetValue(position, out var neighbour))
                    cell.adjacentCells.Add(neighbour);
            }
        }
    }
}
