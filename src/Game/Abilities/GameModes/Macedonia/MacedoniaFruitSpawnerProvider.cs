/*
 * Keeps the areas, the strips blocked in them and one timer for each strip. GetFreeSpawnPosition
 * takes the first gap of GetListFreeSpawnerBounds, picks a random x in it and blocks a strip
 * around that x. All strips wait equally long, so the timer that runs out belongs to the oldest
 * strip, and FreeFirstOccupiedBound can simply drop the first entry of both lists.
 */
namespace Mirelo;

/// <summary>
/// Chooses where the next fruit falls: in the widest gap that others have left. Around each choice a strip stays blocked
/// for a while.
/// </summary>
public class MacedoniaFruitSpawnerProvider(IEnumerable<BoxCollider> spawnerAreas, float secondsToUnlock, float distanceLocked)
{
    private readonly List<Rect> m_listArenaSpawnerBounds = [.. spawnerAreas.Select(area => area.Bounds)];

    // Both oldest first.
    private readonly List<Rect> m_listOccupiedBounds = [];
    private readonly List<Tween> m_listActiveTweens = [];

    public Vector2 GetFreeSpawnPosition()
    {
        var free = GetListFreeSpawnerBounds();
        // When strips cover everything, a random area is used despite them, so a fruit can still
        // fall. This needs at least one area, so it cannot be called after Clear.
        var area = free.Count > 0 ? free[0] : m_listArenaSpawnerBounds[Rng.Range(0, m_listArenaSpawnerBounds.Count)];
        var position = new Vector2(Rng.Range(area.Min.X, area.Max.X), area.Center.Y);
        m_listOccupiedBounds.Add(Rect.Around(position, new Vector2(distanceLocked, area.Height)));
        m_listActiveTweens.Add(Tween.After(secondsToUnlock, FreeFirstOccupiedBound, realTime: true));
        return position;
    }

    /// <summary>The widest first.</summary>
    public List<Rect> GetListFreeSpawnerBounds()
    {
        if (m_listOccupiedBounds.Count == 0)
            return [.. m_listArenaSpawnerBounds];
        return [.. m_listArenaSpawnerBounds.SelectMany(GetGaps).OrderByDescending(gap => gap.Width)];
    }

    public void FreeFirstOccupiedBound()
    {
        if (m_listActiveTweens.Count > 0)
            m_listActiveTweens.RemoveAt(0);
        if (m_listOccupiedBounds.Count > 0)
            m_listOccupiedBounds.RemoveAt(0);
    }

    public void Clear()
    {
        m_listArenaSpawnerBounds.Clear();
        // A timer left running would later free a strip that is not its own.
        m_listActiveTweens.ForEach(tween => tween.Kill());
        m_listActiveTweens.Clear();
        m_listOccupiedBounds.Clear();
    }

    private IEnumerable<Rect> GetGaps(Rect area)
    {
        // Walks from left to right, with left as the end of what is covered so far. In an area
        // from 0 to 10 with strips at 2 to 4 and 6 to 8, the gaps are 0 to 2, 4 to 6 and 8 to 10.
        // A strip that overlaps the one before starts no further than left and yields no gap.
        // Strips belong to an area by their centre, since their ends may stick out.
        var left = area.Min.X;
        foreach (var strip in m_listOccupiedBounds.Where(strip => area.Contains(strip.Center)).OrderBy(strip => strip.Center.X))
        {
            if (strip.Min.X > left)
                yield return area with { Min = area.Min with { X = left }, Max = area.Max with { X = strip.Min.X } };
            left = strip.Max.X;
        }
        if (area.Max.X > left)
            yield return area with { Min = area.Min with { X = left } };
    }
}
