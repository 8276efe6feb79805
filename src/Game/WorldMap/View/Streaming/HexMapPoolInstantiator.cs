/*
 * Runs the streaming as one coroutine at a time. Setup sets the frame budget and makes the initial
 * cells and bridges at once; Instantiate then starts a pass that checks the range, releases what
 * is pending and creates the rest. m_processing stays set until the pass ends, so calls in between
 * are refused. Clear stops a pass and resets the flags, after which Setup can build a starting map
 * again.
 */
using System.Collections;

namespace Mirelo;

/// <summary>
/// Keeps views only for what lies near the camera: takes them from pools, the nearest first, and gives them back, spread over
/// frames. What is in range stands in HexMapPoolInstantiator.Range.cs, how views are made in HexMapPoolInstantiator.Views.cs.
/// </summary>
public sealed partial class HexMapPoolInstantiator(
    IMonoAsyncProcessor processor, IHexMapPoolProvider pools, IHexMapInstanceProvider views, HexMapSettings settings, Vector2 mapCanvasScale)
    : IHexMapInstantiator
{
    private readonly FrameBudget m_budget = new();

    /// <summary>Everything that has a view or is about to get one.</summary>
    private readonly List<HexMapConfigElement> m_tracked = [];

    /// <summary>
    /// Both pending lists are enumerated across frames, so nothing may add to them or remove from
    /// them while a pass is in one of its loops; the enumeration would throw.
    /// </summary>
    private readonly List<HexMapConfigElement> m_pendingToInstantiate = [];
    private readonly List<HexMapConfigElement> m_pendingToRemove = [];
    private Routine? m_pass;
    private bool m_processing;
    /// <summary>
    /// Asks the running or next pass to raise SortNewCells at its end.
    /// </summary>
    private bool m_sortCells;
    private bool m_setupStartingMap;
    /// <summary>
    /// False until a first pass has finished; until then IsFrameOver never lets a pass pause.
    /// </summary>
    private bool m_hasMap;
    /// <summary>
    /// A copy of the saved selection, read again by Setup and by each pass, so CreateCell needn't
    /// ask the progress data for every cell.
    /// </summary>
    private GridPosition m_selectedCellPosition;
    private bool m_enableCellButtons = true;

    // This one tells only of new cells.
    public Action? CloserInstantiationCompleted { get; set; }
    public Action? FullInstantiationCompleted { get; set; }
    public Action? SortNewCells { get; set; }

    public bool IsSegmented => true;

    private static GridPosition SavedSelection => MetagameInfo.Instance.PlayerProgress.GetHexMapProgressData().lastSelectedCell;

    public void Setup(float minFPSToAchieve)
    {
        // The frame time in milliseconds: 50 FPS gives 20. It stands before the guard, so a
        // repeated Setup can still change the budget without making the starting map again.
        m_budget.Milliseconds = 1000 / minFPSToAchieve;
        if (m_setupStartingMap)
            return;
        m_setupStartingMap = true;
        m_selectedCellPosition = SavedSelection;
        var cells = views.GetInitialCells();
        // The filter runs lazily, just before each Create, so a cell that is listed twice gets one
        // view only.
        foreach (var cell in cells.Where(cell => !views.CellsByConfig.ContainsKey(cell)))
            Create(Track(new HexMapConfigElement(HexMapElementType.Cell, 0) { HexMapCellConfig = cell, LockedItem = true }));
        m_sortCells = cells.Count > 0;
        foreach (var bridge in views.GetInitialBridges().Where(bridge => !views.BridgesByConfig.ContainsKey(bridge)))
            Create(Track(new HexMapConfigElement(HexMapElementType.Bridge, 0) { HexMapBridgeConfig = bridge, LockedItem = true }));
    }

    public bool Instantiate(float distanceToCheck, Vector2 cameraWorldPosition)
    {
        if (m_processing)
            return false;
        // Set before the start: should the pass run to its end within StartCoroutine, it resets
        // the flag itself, and setting it afterwards would block later passes.
        m_processing = true;
        m_pass = processor.StartCoroutine(StreamMapRange(distanceToCheck, cameraWorldPosition));
        return true;
    }

    public void Clear()
    {
        processor.StopCoroutine(m_pass);
        m_budget.Stop();
        m_tracked.ForEach(element => element.Clear());
        m_tracked.Clear();
        // With m_hasMap false, the next pass runs through without pausing again, like the first.
        m_processing = m_sortCells = m_setupStartingMap = m_hasMap = false;
    }

    public void UnlockAllItems() => m_tracked.ForEach(element => element.LockedItem = false);

    public void LockItem(HexMapConfigElement element) => SetLocked(element, true);

    public void UnlockItem(HexMapConfigElement element) => SetLocked(element, false);

    public void EnableCellButtons(bool enable)
    {
        // Kept for CreateCell, which applies it to cells made later; the loop reaches only those
        // that have a view now.
        m_enableCellButtons = enable;
        foreach (var cell in views.CellsByConfig.Values)
            cell.EnableButton(enable);
    }

    private void SetLocked(HexMapConfigElement element, bool locked)
    {
        // Found by Matches, so the caller can pass an element of its own instead of the tracked
        // one. If nothing matches, nothing happens.
        if (m_tracked.Find(element.Matches) is { } tracked)
            tracked.LockedItem = locked;
    }

    private HexMapConfigElement Track(HexMapConfigElement element)
    {
        m_tracked.Add(element);
        return element;
    }

    private IEnumerator StreamMapRange(float range, Vector2 camera)
    {
        m_budget.Start();
        CheckRange(range, camera);
        if (IsFrameOver())
            yield return Wait.EndOfFrame;

        // Releasing goes before creating, so the returned views are already in the pools when the
        // second loop asks for some.
        foreach (var element in m_pendingToRemove)
        {
            m_budget.Start();
            Release(element);
            if (IsFrameOver())
                yield return Wait.EndOfFrame;
        }
        m_pendingToRemove.Clear();

        // Elements at the same distance come in no fixed order, as List.Sort isn't stable.
        m_pendingToInstantiate.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
        // Read again here because the selection may have changed since Setup or while the removals
        // were spread over frames.
        m_selectedCellPosition = SavedSelection;
        foreach (var element in m_pendingToInstantiate)
        {
            m_budget.Start();
            Create(element);
            if (IsFrameOver())
                yield return Wait.EndOfFrame;
        }
        m_pendingToInstantiate.Clear();

        // Raised while m_processing is still true, so a handler that calls Instantiate gets false.
        if (m_sortCells)
            SortNewCells?.Invoke();
        m_processing = m_sortCells = false;
        m_hasMap = true;
    }

    /// <summary>The first pass goes on to its end, or the player would see the map grow out of the sea.</summary>
    private bool IsFrameOver() => m_hasMap && m_budget.IsUsedUp();
}
