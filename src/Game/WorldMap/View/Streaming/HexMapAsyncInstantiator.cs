/*
 * Spawns the map in one coroutine that yields whenever FrameBudget says the frame's share is used
 * up. Setup comes first: it sets the budget and spawns the initial cells and bridges at once.
 * Instantiate then starts BuildMapRange, which spawns what is within range kind by kind, raises
 * CloserInstantiationCompleted, spawns the rest by distance and raises FullInstantiationCompleted.
 * Clear ends a pass and makes the next Setup spawn the initial things again.
 */
using System.Collections;

namespace Mirelo;

/// <summary>
/// Makes the whole map over many frames, first what lies around the selected cell. Distances are measured in cells of the grid.
/// </summary>
public sealed class HexMapAsyncInstantiator(IMonoAsyncProcessor processor, IHexMapSpawner spawner, IHexMapInstanceProvider views, Vector2 mapCanvasScale)
    : HexMapSpawningInstantiator(spawner, views)
{
    private const string Tag = "[HexMapAsyncInstantiator]";

    private readonly FrameBudget m_budget = new();
    private Routine? m_pass;
    private bool m_setupStartingMap;

    public override void Setup(float minFPSToAchieve)
    {
        // The length of one frame in milliseconds: 50 frames per second allow 20. It is updated
        // even when the starting map already stands.
        m_budget.Milliseconds = 1000 / minFPSToAchieve;
        if (m_setupStartingMap)
            return;
        m_setupStartingMap = true;
        Views.GetInitialCells().ForEach(Spawn);
        Views.GetInitialBridges().ForEach(Spawn);
    }

    public override bool Instantiate(float distanceToCheck, Vector2 cameraWorldPosition)
    {
        // Only starts the work and returns at once. The camera position isn't used, as distances
        // count from the last selected cell.
        m_pass = processor.StartCoroutine(BuildMapRange(distanceToCheck));
        return true;
    }

    public override void Clear()
    {
        processor.StopCoroutine(m_pass);
        m_budget.Stop();
        m_setupStartingMap = false;
    }

    private IEnumerator BuildMapRange(float range)
    {
        Log.Info($"{Tag} Instantiate: START!");
        m_budget.Start();
        Log.Info($"{Tag} Instantiate: START CALCULATE CLOSE TO SELECTED POSITION!");
        var center = MetagameInfo.Instance.PlayerProgress.GetHexMapProgressData().lastSelectedCell;
        var cells = Sort(HexMapRegistry.GetAllHexMapCells(), Spawn, cell => DistanceOf(cell, center));
        var bridges = Sort(HexMapRegistry.GetAllHexMapBridges(), Spawn, bridge => MathF.Min(DistanceOf(bridge.from!, center), DistanceOf(bridge.to!, center)));
        // Empty islands must be filtered out first, since Min in DistanceOf throws on an empty
        // list.
        var islands = Sort(HexMapRegistry.GetAllHexMapIslands().Where(HasCells), Spawn, island => DistanceOf(island, center, range));
        var decorations = Sort(HexMapRegistry.GetAllHexMapDecorations(), Spawn, decor => Vector2.Distance(decor.positionOffset * mapCanvasScale, new Vector2(center.x, center.y)));
        Log.Info($"{Tag} Instantiate: FINISH CALCULATE CLOSE TO SELECTED POSITION!");
        yield return Wait.EndOfFrame;

        foreach (var (kind, things) in new[] { ("CELLS", cells), ("BRIDGES", bridges), ("ISLANDS", islands), ("DECORATION", decorations) })
        {
            m_budget.Start();
            // All near things of one kind are spawned without a pause, in the order of the
            // registry; the budget is checked only between kinds.
            foreach (var (distance, spawn) in things)
                if (range > distance)
                    spawn();
            Log.Info($"{Tag} Instantiate: CLOSER {kind}!");
            if (m_budget.IsUsedUp())
                yield return Wait.EndOfFrame;
        }
        CloserInstantiationCompleted?.Invoke();

        // The exact opposite of the test above, so a thing at just the range comes here and none
        // is taken twice. Here the budget is checked after each thing.
        foreach (var (_, spawn) in cells.Concat(bridges).Concat(islands).Concat(decorations).Where(thing => range <= thing.Distance).OrderBy(thing => thing.Distance))
        {
            m_budget.Start();
            spawn();
            if (m_budget.IsUsedUp())
                yield return Wait.EndOfFrame;
        }
        FullInstantiationCompleted?.Invoke();
        // Stops this very routine, so no yield may follow.
        Clear();
        Log.Info($"{Tag} Instantiate:  FINISH!");
    }

    /// <summary>
    /// Despite its name it doesn't order anything: it measures each distance at once and puts the
    /// spawning off until the action is called.
    /// </summary>
    private static List<(float Distance, Action Spawn)> Sort<T>(IEnumerable<T> things, Action<T> spawn, Func<T, float> distanceOf) =>
        [.. things.Select(thing => (distanceOf(thing), (Action)(() => spawn(thing))))];

    private static bool HasCells(HexMapIslandConfig island)
    {
        if (island.cells.Count == 0)
            Log.Warning($"{Tag} Island[{island.id}] doesn't contain cells");
        return island.cells.Count > 0;
    }

    private static float DistanceOf(HexMapCellConfig cell, GridPosition center) =>
        new Vector2(cell.position.x - center.x, cell.position.y - center.y).Length();

    /// <summary>An island counts as near with any of its cells, else by the middle of all.</summary>
    private static float DistanceOf(HexMapIslandConfig island, GridPosition center, float range)
    {
        var nearest = island.cells.Min(cell => DistanceOf(cell, center));
        if (range > nearest)
            return nearest;
        var middle = new Vector2(island.cells.Sum(cell => cell.position.x) / island.cells.Count, island.cells.Sum(cell => cell.position.y) / island.cells.Count);
        // Never below the range, else an island with no near cell could pass for near. With range
        // 5 and cells 6 away on opposite sides, the middle lies at 0, but the result is 5, which
        // counts as far.
        return MathF.Max(range, Vector2.Distance(middle, new Vector2(center.x, center.y)));
    }
}
