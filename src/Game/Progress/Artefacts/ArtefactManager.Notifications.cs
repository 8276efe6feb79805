namespace Mirelo;

// The marks on buttons and cards: artefacts that are new, and those whose next level the shards pay for.
public partial class ArtefactManager
{
    public bool IsArtefactUnseen(string artefactId) =>
        Record.artefactsData.Exists(stats => stats.unseen && stats.artefactId == artefactId);

    public bool HaveUnseenArtefacts() => Record.artefactsData.Exists(stats => stats.unseen);

    public void OnSeenArtefactsScreen()
    {
        foreach (var stats in Record.artefactsData)
            stats.unseen = false;
        Progress.SaveToPrefs(false);
    }

    /// <summary>How many further levels the held shards pay for.</summary>
    public int GetArtefactAvailableUpgradesCount(string artefactId)
    {
        if (GetArtefactStats(artefactId) is not { shards: > 0 } stats)
            return 0;
        var count = 0;
        var held = stats.shards;
        for (var level = stats.level + 1; level <= GetMaxLevel(artefactId) && held > 0; level++)
        {
            held -= GetUpgradeCost(artefactId, level).shards;
            if (held >= 0)
                count++;
        }
        return count;
    }

    /// <summary>All artefacts, locked ones too.</summary>
    public int GetArtefactsReadyToDisplayNotification() => Record.artefactsData.Count(IsWorthALook);

    /// <summary>Those that could be installed on this Gub.</summary>
    public int GetArtefactsReadyDisplayNotificationForGub(GubRaceID race) =>
        Record.artefactsData.Count(stats => CanInstallArtefactToGub(stats.artefactId, race) && IsWorthALook(stats));

    /// <summary>The figure of a badge; <see cref="GubRaceID.Undefined"/> asks for all artefacts.</summary>
    public int GetArtefactsNotificationsCount(GubRaceID race) =>
        race == GubRaceID.Undefined ? GetArtefactsReadyToDisplayNotification() : GetArtefactsReadyDisplayNotificationForGub(race);

    /// <summary>Whether a new artefact of that kind could be installed on the Gub.</summary>
    public bool HaveUnseenArtefactsForGub(GubRaceID race, bool active) => Record.artefactsData.Any(stats =>
        stats.unseen && CanInstallArtefactToGub(stats.artefactId, race) && IsArtefactActive(stats.artefactId) == active);

    private bool IsWorthALook(ArtefactStats stats) => stats.unseen || IsReadyToUpgrade(stats);

    private bool IsReadyToUpgrade(ArtefactStats stats) =>
        !IsArtefactAtMaxLevel(stats.artefactId)
        && stats.shards >= GetUpgradeCost(stats.artefactId, stats.level + 1).shards;
}
