/*
 * Opens and completes islands in the saved record, queues those whose opening is to be announced,
 * and answers questions about islands, worlds and cell counts. CheckIslandUnlock is the guarded
 * way in and may be called again for an open island; UnlockIsland does the work without asking. An
 * announcement stays queued until OnUnlockedIslandPopupShown removes it.
 */
using QModules.GameConfiguration.ConfigLoader;

namespace Mirelo;

// Islands open with their first cell, and are announced one by one.
public static partial class HexMapProgress
{
    /// <param name="initial">The player begins there; nobody is told.</param>
    public static void CheckIslandUnlock(HexMapIslandConfig island, bool initial, bool noPopup)
    {
        if (IslandIsUnlocked(island))
            return;
        // Queued before UnlockIsland, whose save then covers both the queue and the open island.
        if (!noPopup)
            (Record.islandsJustUnlocked ??= []).Add(island.id);
        UnlockIsland(island, initial);
    }

    /// <summary>
    /// Doesn't check whether the island is open already: a second call would reset the match count
    /// and report the opening again.
    /// </summary>
    public static void UnlockIsland(HexMapIslandConfig island, bool initial)
    {
        GetIslandData(island.id).isUnlocked = true;
        if (HexMapSettings.ShouldBakeIslandMMR)
            MatchComplexityHelper.BakeIslandMMR(island);
        // Read before the reset, as analytics gets the matches since the last opening: after 7
        // matches it reports 7 and counting restarts at 0. The starting island resets the count
        // too, but reports nothing.
        var matchesPlayed = Record.islandMatchesPlayed;
        Record.islandMatchesPlayed = 0;
        Save();
        if (initial)
            return;
        AnalyticsController.Instance.OnIslandUnlocked(island.id, matchesPlayed);
        EventManager.Instance.Announce(new OnHexMapIslandUnlocked { islandId = island.id });
    }

    public static void CheckForIslandCompletion(string islandId)
    {
        var data = GetIslandData(islandId);
        // Completion is kept once set, so it is reported a single time, even if the island gains
        // cells later.
        if (data.isCompleted || !HexMapRegistry.AllIslandCellsAreCompleted(islandId))
            return;
        AnalyticsController.Instance.OnIslandCompleted(islandId);
        data.isCompleted = true;
        Save();
    }

    public static bool NeedToShowIslandUnlockedPopup() => Record.islandsJustUnlocked is { Count: > 0 };

    /// <summary>The one to announce next; empty when there is none.</summary>
    public static string GetRecentlyUnlockedIsland() => Record.islandsJustUnlocked?.FirstOrDefault() ?? "";

    public static bool NeedToShowPopupForIsland(string islandId) => Record.islandsJustUnlocked?.Contains(islandId) ?? false;

    /// <summary>
    /// Takes the island off the queue without saving; the next one then comes first in
    /// GetRecentlyUnlockedIsland.
    /// </summary>
    public static void OnUnlockedIslandPopupShown(string islandId) => Record.islandsJustUnlocked?.Remove(islandId);

    /// <summary>
    /// An id without a row in the settings gives Undefined.
    /// </summary>
    public static WorldID GetIslandWorldId(string islandId) =>
        Array.Find(Settings.data.hexMapIslands, row => row.id == islandId) is { } row ? WorldOf(row) : WorldID.Undefined;

    /// <summary>
    /// Counts saved records, whereas the world queries below start from the rows in the settings.
    /// </summary>
    public static int GetUnlockedIslands() => Record.islands?.Count(island => island.isUnlocked) ?? 0;

    public static int GetCompletedCells() => Record.cells.Count(cell => cell.isCompleted);

    public static int GetNumberPlayerOfUnlockedCells() => Record.cells.Count(cell => cell.isAvailable);

    /// <summary>The number of different worlds on the open islands.</summary>
    public static int GetUnlockedIslandWorlds() => UnlockedWorlds.Distinct().Count();

    /// <summary>
    /// The highest by the enum's numeric value. DefaultIfEmpty supplies the zero value when no
    /// island is open, where Max alone would throw.
    /// </summary>
    public static WorldID GetMaxUnlockedWorldId() => UnlockedWorlds.DefaultIfEmpty().Max();

    /// <summary>
    /// Evaluated anew at each use. Asking about an island that has no record adds a closed one.
    /// </summary>
    private static IEnumerable<WorldID> UnlockedWorlds => Settings.data.hexMapIslands.Where(row => IslandIsUnlockedById(row.id)).Select(WorldOf);

    private static WorldID WorldOf(HexMapIslands row)
    {
        // A failed parse is logged, and the value it left is still returned.
        if (!Settings.Helper.TryParseEnum<WorldID>(row.worldId, out var world))
            Log.Error($"The island '{row.id}' lies in no world: '{row.worldId}'");
        return world;
    }
}
