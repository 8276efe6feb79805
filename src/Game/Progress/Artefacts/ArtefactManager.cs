using QModules.GameConfiguration.ConfigLoader;

namespace Mirelo;

/// <summary>
/// The player's artefacts: which are owned, their levels and shards, and in which Gub's slots they sit. Levels count
/// from 0. The records live in the saved document and are changed in place.
/// </summary>
public partial class ArtefactManager : Singleton<ArtefactManager>
{
    private const string NoTribe = "None";

    private static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    private static ArtefactProgressData Record => Progress.GetArtefactProgressData();

    /// <summary>At each start of the game, also with another configuration: takes out of the slots what may no longer sit there.</summary>
    public void Init()
    {
        m_artefactData.Load();
        m_artefactProgressionSettings.Generate();
        UnequipInvalidArtefacts();
    }

    public static ArtefactProgressData InitProgressData() => new();

    /// <summary>The progress of an artefact. Its record is made when it is first asked for; none for an unknown id.</summary>
    public ArtefactStats? GetArtefactStats(string artefactId)
    {
        if (Record.artefactsData.Find(stats => stats.artefactId == artefactId) is { } found)
            return found;
        if (GetArtefactConfigData(artefactId) is not { } row)
        {
            QDebug.LogError($"can't find config for {artefactId}");
            return null;
        }
        var made = new ArtefactStats { artefactId = artefactId, isUnlocked = row.availableFromStart };
        Record.artefactsData.Add(made);
        Progress.SaveToPrefs(false);
        return made;
    }

    /// <summary>Of rows with the same id the first counts.</summary>
    public Artefacts? GetArtefactConfigData(string artefactId) => Array.Find(Settings.artefacts, row => row.id == artefactId);

    public ArtefactData GetArtefactData(string artefactId) => new(artefactId);

    public bool IsArtefactUnlocked(string artefactId) => GetArtefactStats(artefactId)?.isUnlocked ?? false;

    public int GetArtefactLevel(string artefactId) => GetArtefactStats(artefactId)?.level ?? 0;

    /// <summary>Written with the next save that anybody asks for.</summary>
    public void SetArtefactLevel(string artefactId, int newLevel) => GetArtefactStats(artefactId)?.level = newLevel;

    /// <summary>Makes the artefact owned and marks it as new. Shards collected before stay.</summary>
    public void UnlockArtefact(string artefactId, string reason)
    {
        if (GetArtefactStats(artefactId) is not { } stats)
            return;
        if (stats.isUnlocked)
        {
            QDebug.LogError("trying to unlock artefact in possession");
            return;
        }
        stats.isUnlocked = true;
        stats.unseen = true;
        Progress.SaveToPrefs(false);
        AnalyticsController.Instance.OnArtefactUnlocked(artefactId, reason);
        EventManager.Instance.Announce(new ArtefactUnlocked { artefactId = artefactId });
    }

    /// <summary>Raises the level and takes the shards. Whether that is allowed and paid for, the caller has checked.</summary>
    public void UpgradeArtefact(string artefactId, int costShards)
    {
        if (GetArtefactStats(artefactId) is not { } stats)
            return;
        stats.level++;
        ArtefactShardManager.SpendShards(artefactId, costShards, stats.level);
        Progress.SaveToPrefs(false);
        AnalyticsController.Instance.OnArtefactUpgraded(artefactId, stats.level);
        EventManager.Instance.Announce(new ArtefactUpgraded { artefactId = artefactId, newLevel = stats.level });
    }

    public bool IsArtefactActive(string artefactId) => GetArtefactConfigData(artefactId)?.active ?? false;

    public bool IsSpecificTribe(string artefactId) => IsSpecificTribeId(GetArtefactConfigData(artefactId)?.tribe ?? NoTribe);

    /// <summary>An artefact without a tribe fits every Gub.</summary>
    public bool IsSpecificTribeId(string tribe) => tribe != NoTribe;

    public int GetNumberOfUnlockedArtefacts() => Record.artefactsData.Count(stats => stats.isUnlocked);

    public int GetNumberOfUnlockedActiveArtefacts() =>
        Record.artefactsData.Count(stats => stats.isUnlocked && IsArtefactActive(stats.artefactId));

    public Dictionary<string, object> GetCommonAnalyticsParams(string artefactId)
    {
        var row = GetArtefactConfigData(artefactId);
        return new Dictionary<string, object>
        {
            ["class"] = row == null || row.tribe == NoTribe ? "Generic" : row.tribe,
            ["type"] = row is { active: true } ? "active" : "passive",
            ["rarity"] = row?.rarity ?? "",
            ["artefact_id"] = artefactId,
        };
    }

    protected override void OnEnabled()
    {
        this.Hear<WorldUnlocked>(OnWorldUnlock);
        this.Hear<OnHexMapIslandUnlocked>(OnHexMapIslandUnlocked);
    }

    private void OnWorldUnlock(WorldUnlocked message) => ArtefactTutorialController.OnWorldUnlocked(message);

    private void OnHexMapIslandUnlocked(OnHexMapIslandUnlocked message) =>
        ArtefactTutorialController.OnHexMapIslandUnlocked(message);
}
