/*
 * Looks for faults in the hex map of a configuration and yields each as a sentence. FindFaults
 * indexes the cells by position and judges them on the way, then the bridges; if there is a start,
 * it walks from there to find cells out of reach, and judges the islands last. The results are
 * lazy, so nothing is checked until the caller enumerates them. Walk serves the whole map as well
 * as a single island, and GameConfigValidator asks FindStart on its own.
 */
using QModules.GameConfiguration.ConfigLoader;

namespace Mirelo;

/// <summary>Walks the hex map of a configuration as a player would: from the start, over the bridges, to every cell.</summary>
internal static class GameConfigMapValidator
{
    public static IEnumerable<string> FindFaults(ConfigData config)
    {
        var cells = new Dictionary<GridPosition, HexMapCells>();
        foreach (var cell in config.hexMapCells)
        {
            var position = new GridPosition(cell.x, cell.y);
            // TryAdd keeps the first cell of a position; a second one is reported and still judged
            // on its own below.
            if (!cells.TryAdd(position, cell))
                yield return $"two cells stand at {position}";
            foreach (var fault in FaultsOf(cell, position, config))
                yield return fault;
        }
        foreach (var fault in config.hexMapBridges.SelectMany(bridge => FaultsOf(bridge, cells)))
            yield return fault;

        // Without a start nothing can be walked, so the reach of the cells and the islands stay
        // unjudged.
        if (FindStart(config) is not { } start)
            yield break;
        var reached = Walk(new GridPosition(start.x, start.y), cells, config.hexMapBridges);
        foreach (var position in cells.Keys.Where(position => !reached.Contains(position)))
            yield return $"no way leads to the cell at {position}";
        foreach (var fault in config.hexMapIslands.SelectMany(island => FaultsOf(island, cells)))
            yield return fault;
    }

    /// <summary>The battle that is open from the beginning; null when the map would leave it out.</summary>
    public static HexMapCells? FindStart(ConfigData config) => Array.Find(config.hexMapCells, cell => cell.availableFromStart
        && Settings.Helper.TryParseEnum<HexMapCellContentType>(cell.contentType, out var type) && type == HexMapCellContentType.Battle
        && Settings.Helper.TryParseEnum<WorldID>(cell.worldId, out _) && Settings.Helper.TryParseEnum<GameModeType>(cell.gameMode, out _)
        && config.GetHexMapIslands(cell.islandId) != null);

    private static IEnumerable<string> FaultsOf(HexMapBridges bridge, Dictionary<GridPosition, HexMapCells> cells)
    {
        if (!cells.ContainsKey(From(bridge)) || !cells.ContainsKey(To(bridge)))
            yield return $"{bridge.id} ends in the water";
        if (bridge.guardScaleX == 0 || bridge.guardScaleY == 0)
            yield return $"{bridge.id}: its guard can't be seen";
    }

    private static IEnumerable<string> FaultsOf(HexMapIslands island, Dictionary<GridPosition, HexMapCells> cells)
    {
        // An island has to hang together by its own neighbouring cells, hence the walk without
        // bridges. An empty one is sorted out first, as First would throw.
        var own = cells.Where(cell => cell.Value.islandId == island.id).ToDictionary();
        if (own.Count == 0)
            yield return $"{island.id} has no cells";
        else if (Walk(own.Keys.First(), own, []).Count < own.Count)
            yield return $"{island.id} lies in several pieces";
        // Each step has to be above the one before: 1, 2, 2, 3 is refused.
        if (!(island.easyDelta < island.mediumDelta && island.mediumDelta < island.hardDelta && island.hardDelta < island.veryHardDelta))
            yield return $"{island.id}: its difficulties have to rise";
    }

    private static IEnumerable<string> FaultsOf(HexMapCells cell, GridPosition position, ConfigData config)
    {
        if (config.GetHexMapIslands(cell.islandId) == null)
            yield return $"the cell at {position}: there is no island '{cell.islandId}'";
        // The reward must exist, or IsOneThing would fail on null; CheckPrizesExist of
        // GameConfigValidator looks for that.
        if (cell.rewardId != "" && !IsOneThing(config.GetRewards(cell.rewardId)!))
            yield return $"the cell at {position}: its prize has to be one chest, one currency or one Gub";
        if (!Settings.Helper.TryParseEnum<HexMapCellContentType>(cell.contentType, out var type))
            yield return $"the cell at {position} is neither battle nor reward";
        if (type == HexMapCellContentType.Reward && cell.rewardId == "")
            yield return $"the cell at {position} holds nothing";
        // World, mode, arenas and wins matter for battles only.
        if (type != HexMapCellContentType.Battle)
            yield break;
        if (!Settings.Helper.TryParseEnum<WorldID>(cell.worldId, out _) || !Settings.Helper.TryParseEnum<GameModeType>(cell.gameMode, out _))
            yield return $"the cell at {position}: it lacks its world or its mode";
        if (cell.arenasOverride != "" && config.GetHexMapWorlds(cell.arenasOverride) == null)
            yield return $"the cell at {position}: there are no arenas '{cell.arenasOverride}'";
        if (cell.battlesToComplete is < 1 or > 6)
            yield return $"the cell at {position} takes {cell.battlesToComplete} wins";
    }

    /// <summary>
    /// A chest together with a currency counts 2 and is refused. Shards, random Gubs and energy are
    /// refused even alone.
    /// </summary>
    private static bool IsOneThing(Rewards reward) =>
        reward.currency.Count + reward.gachas.Count + reward.gubs.Count == 1 && reward.gubShards.Count + reward.randomGubsRarity.Count == 0 && reward.energy == 0;

    /// <summary>
    /// Searches breadth first. The filter calls reached.Add, which is false for a position seen
    /// before, so each is queued once at most and circles end. The start is counted without a look
    /// into cells, so it has to be one of them.
    /// </summary>
    private static HashSet<GridPosition> Walk(GridPosition start, Dictionary<GridPosition, HexMapCells> cells, HexMapBridges[] bridges)
    {
        var reached = new HashSet<GridPosition> { start };
        var open = new Queue<GridPosition>(reached);
        while (open.TryDequeue(out var position))
        {
            // A bridge can be crossed both ways.
            var over = bridges.Where(bridge => From(bridge) == position).Select(To).Concat(bridges.Where(bridge => To(bridge) == position).Select(From));
            foreach (var next in HexMapUtility.GetAdjacentCells(position).Concat(over).Where(next => cells.ContainsKey(next) && reached.Add(next)))
                open.Enqueue(next);
        }
        return reached;
    }

    private static GridPosition From(HexMapBridges bridge) => new(bridge.fromX, bridge.fromY);

    private static GridPosition To(HexMapBridges bridge) => new(bridge.toX, bridge.toY);
}
