/*
 * Loads the worlds database in Init and answers lookups by world id or by position. The order of
 * m_worldsDataMap gives each world its index, and WorldProgress adds up the trophies of the
 * earlier worlds in that same order to find where a world starts. Until Init has run the map is
 * empty, so lookups give their fallbacks.
 */
namespace Mirelo;

/// <summary>What the worlds database says about each world, in its order. A world that it lacks gives nothing.</summary>
public class WorldsDataProxy
{
    private readonly string settingsPath = "Settings/Worlds/WorldsDatabase";
    private Dictionary<WorldID, WorldSettingsData> m_worldsDataMap = [];

    public void Init()
    {
        var database = Resources.Require<WorldsDatabase>(settingsPath);
        m_worldsDataMap = [];
        // If an id occurs twice, the first entry stays and the later one is dropped.
        foreach (var world in database.GetWorlds())
            m_worldsDataMap.TryAdd(world.worldID, new WorldSettingsData(world));
    }

    /// <summary>
    /// A new list on each call. The keys come in the order they were added, which Dictionary keeps
    /// in practice as long as nothing is removed.
    /// </summary>
    public List<WorldID> GetWorldsIds() => [.. m_worldsDataMap.Keys];

    public int GetWorldsCount() => m_worldsDataMap.Count;

    /// <summary>
    /// A negative index or one past the end gives Undefined, the enum's default.
    /// </summary>
    public WorldID GetWorldIdByIndex(int index) => GetWorldsIds().ElementAtOrDefault(index);

    public int GetWorldIndex(WorldID world) => GetWorldsIds().IndexOf(world);

    /// <summary>
    /// The check is needed because an unknown world has index -1, and adding 1 would lead to the
    /// first world. After the last world comes Undefined.
    /// </summary>
    public WorldID GetNextWorldId(WorldID world) =>
        m_worldsDataMap.ContainsKey(world) ? GetWorldIdByIndex(GetWorldIndex(world) + 1) : WorldID.Undefined;

    public int GetTrophiesToComplete(WorldID world) => Find(world)?.Settings.trophiesToComplete ?? 0;

    public string GetAnalyticsKey(WorldID world) => Find(world)?.Settings.analyticsName ?? "";

    public string GetStageNameStrId(WorldID world) => Find(world)?.Settings.stageNameStrId ?? "";

    public Template? GetStageIconObject(WorldID world) => Find(world)?.Settings.stageIcon;

    public Color GetChunkColor(WorldID world) => Find(world)?.Settings.chunkColor ?? Color.White;

    public List<string>? GetArenasForWorld(WorldID world) => Find(world)?.Arenas;

    public int GetArenasCount(WorldID world) => GetArenasForWorld(world)?.Count ?? 0;

    /// <summary>
    /// If a name occurs twice, the last position counts; an unknown name or world gives -1.
    /// </summary>
    public int GetArenaIdByName(WorldID world, string name) => GetArenasForWorld(world)?.LastIndexOf(name) ?? -1;

    public Template? GetWorldArenaObject(WorldID world, int index) =>
        index >= 0 && GetArenasForWorld(world)?.ElementAtOrDefault(index) is { } path ? Resources.Load<Template>(path) : null;

    /// <summary>The coins for a finishing rank, 0 being the first place.</summary>
    public int GetEarningsSoftCurrency(WorldID world, int rank) => Find(world)?.Settings.earnings[rank].softCurrency ?? 0;

    public List<GubRaceID> GetEnemiesPool(WorldID world) => Find(world)?.Settings.enemiesPool ?? [];

    /// <summary>
    /// The list is a copy, so a caller can sort or filter it without touching the settings.
    /// </summary>
    public List<TrophyRoadMilestone> GetTrophyRoadMilestones(WorldID world) => [.. Find(world)?.Settings.trophyRoadMilestones ?? []];

    private WorldSettingsData? Find(WorldID world) => m_worldsDataMap.GetValueOrDefault(world);

    private class WorldSettingsData(WorldSettings settings)
    {
        public readonly WorldSettings Settings = settings;
        /// <summary>
        /// Read once when the entry is made, in the settings' own order, so an arena's index is the
        /// same in both.
        /// </summary>
        public readonly List<string> Arenas = [.. Enumerable.Range(0, settings.GetArenasNumber()).Select(settings.GetAnrenaName)];
    }
}
