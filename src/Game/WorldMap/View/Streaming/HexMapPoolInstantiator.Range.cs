/*
 * Finds out which elements come into range of the camera and which leave it. CheckRange measures
 * cells first and notes the near ones in m_cellsInRange, from which bridges and islands then get
 * their distances; decorations are measured directly. Check compares each result with m_tracked
 * and fills the lists of what to instantiate and what to remove, without making or removing a view
 * itself.
 */
namespace Mirelo;

// Compares what has a view with what should have one.
public sealed partial class HexMapPoolInstantiator
{
    private readonly Dictionary<HexMapCellConfig, float> m_cellsInRange = [];

    private void CheckRange(float range, Vector2 camera)
    {
        // Cells must be done before bridges and islands, which would otherwise find an empty table
        // and count as out of range.
        m_cellsInRange.Clear();
        foreach (var cell in HexMapRegistry.GetAllHexMapCells())
            CheckCell(cell, Vector2.Distance(camera, settings.GetCellWorldPosition(cell.position)), range);
        foreach (var bridge in HexMapRegistry.GetAllHexMapBridges())
            Check(Find(bridge), DistanceOf(bridge), distance => new(HexMapElementType.Bridge, distance) { HexMapBridgeConfig = bridge });
        foreach (var island in HexMapRegistry.GetAllHexMapIslands())
        {
            if (island.cells.Count == 0)
                Log.Warning($"[HexMapPoolInstantiator] Island[{island.id}] doesn't contain cells");
            else
                Check(Find(island), DistanceOf(island), distance => new(HexMapElementType.Island, distance) { HexMapIslandConfig = island });
        }
        foreach (var decor in HexMapRegistry.GetAllHexMapDecorations())
        {
            var distance = Vector2.Distance(camera, decor.positionOffset * mapCanvasScale);
            Check(Find(decor), range > distance ? distance : null, near => new(HexMapElementType.Decoration, near) { HexMapDecorConfig = decor });
        }
    }

    private void CheckCell(HexMapCellConfig cell, float distance, float range)
    {
        var tracked = m_tracked.Find(element => element.HexMapCellConfig == cell);
        // Also done out of range, since a locked cell stays tracked there and Check wouldn't
        // update it.
        if (tracked != null)
            tracked.Distance = distance;
        if (range > distance)
        {
            m_cellsInRange[cell] = distance;
            // Only a cell that newly comes into range asks for sorting; the flag is never reset
            // here.
            m_sortCells |= tracked == null;
        }
        Check(tracked, range > distance ? distance : null, near => new(HexMapElementType.Cell, near) { HexMapCellConfig = cell });
    }

    /// <param name="distance">Null when it is out of range.</param>
    private void Check(HexMapConfigElement? tracked, float? distance, Func<float, HexMapConfigElement> make)
    {
        // A thing in range is tracked once and queued once, as later checks find it and only
        // update its distance. The element is made only when it is needed.
        if (distance is { } near)
        {
            if (tracked == null)
                m_pendingToInstantiate.Add(Track(make(near)));
            else
                tracked.Distance = near;
        }
        else if (tracked is { LockedItem: false })
        {
            // Untracked at once, so if it comes back into range it is queued as a new element.
            // Locked ones don't get here and stay tracked.
            m_tracked.Remove(tracked);
            m_pendingToRemove.Add(tracked);
        }
    }

    /// <summary>Of its nearer end.</summary>
    private float? DistanceOf(HexMapBridgeConfig bridge)
    {
        // An end out of range yields 0, which would win the Min, so that is used only when both
        // are near. Ends at 3 and 5 give 3; with neither in range the result is null.
        var isFromNear = m_cellsInRange.TryGetValue(bridge.from!, out var from);
        if (!m_cellsInRange.TryGetValue(bridge.to!, out var to))
            return isFromNear ? from : null;
        return isFromNear ? MathF.Min(from, to) : to;
    }

    /// <summary>The mean of its cells in range.</summary>
    private float? DistanceOf(HexMapIslandConfig island)
    {
        // Cells out of range don't count: distances of 2 and 4 with a third cell too far give 3.
        // With none near it returns null, which also avoids dividing by zero.
        var (sum, count) = (0f, 0);
        foreach (var cell in island.cells)
        {
            if (!m_cellsInRange.TryGetValue(cell, out var distance))
                continue;
            sum += distance;
            count++;
        }
        return count > 0 ? sum / count : null;
    }

    /// <summary>
    /// Elements of other types have null here and so don't match; the same holds for the two below.
    /// </summary>
    private HexMapConfigElement? Find(HexMapBridgeConfig bridge) => m_tracked.Find(element => element.HexMapBridgeConfig == bridge);

    private HexMapConfigElement? Find(HexMapIslandConfig island) => m_tracked.Find(element => element.HexMapIslandConfig == island);

    private HexMapConfigElement? Find(HexMapDecorConfig decor) => m_tracked.Find(element => element.HexMapDecorConfig == decor);
}
