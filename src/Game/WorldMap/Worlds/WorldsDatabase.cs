namespace Mirelo;

/// <summary>The worlds in the order of the trophy road.</summary>
public class WorldsDatabase : SettingsAsset
{
    public WorldSettings[] allWorlds = [];

    public List<WorldID> GetWorldsIds() => [.. allWorlds.Select(world => world.worldID)];

    public WorldSettings? GetWorldSettings(WorldID worldId) => allWorlds.FirstOrDefault(world => world.worldID == worldId);

    public WorldSettings[] GetWorlds() => allWorlds;
}

public class WorldSettings : SettingsAsset
{
    public WorldID worldID;
    public string analyticsName = "";
    public string m_arenasResourcesPath = "Arenas/Tutorial/";
    public List<string> m_arenaNames = [];
    public TrophyRoadMilestone[] trophyRoadMilestones = [];

    /// <summary>The length of this world's stretch of the trophy road.</summary>
    public int trophiesToComplete;

    public Template? stageIcon;
    public Color chunkColor = Color.White;
    public string stageNameStrId = "";
    public EarningsPerRank[] earnings = [];
    public List<GubRaceID> enemiesPool = [];

    public int GetArenasNumber() => m_arenaNames.Count;

    public string GetAnrenaName(int index) => m_arenasResourcesPath + m_arenaNames[index];
}

/// <summary>A gift on the trophy road; its place is counted from the start of its world.</summary>
public class TrophyRoadMilestone
{
    public int trophiesToUnlock;
    public CurrencyType currencyType;
    public int amount;
}

public class EarningsPerRank
{
    public int trophies;
    public int softCurrency;
}
