namespace Mirelo;

// How a Gub gains levels, mastery and shards. What it costs and how much fits, the callers decide.
public partial class PlayerProgressManager
{
    /// <summary>For locked Gubs only: it raises the level by one from whatever it is.</summary>
    public void UnlockGub(GubRaceID race, string reason, bool sendVisualEvent) => UpgradeGubLevel(race, reason, sendVisualEvent);

    /// <summary>A locked Gub becomes unlocked; one at its highest level stays as it is.</summary>
    public void UpgradeGubLevel(GubRaceID race, string reason, bool sendVisualEvent)
    {
        var entry = GetExistingGub(race);
        if (IsGubAtMaxLevel(race))
            return;
        var opensSlot = Gubs.GetNextLevelUpgrade(race, entry.gubLevel)?.upgradesIds.Any(Upgrade.IsSlotUnlock) ?? false;
        SetLevel(entry, entry.gubLevel + 1);
        SaveToPrefs(false);

        if (entry.gubLevel == 0)
            EventManager.Instance.Announce(new GubUnlocked { gubRaceId = race, reason = reason });
        if (sendVisualEvent)
            EventManager.Instance.Announce(new GubUnlockedVisual { gubRaceId = race });
        EventManager.Instance.Announce(new GubUpgraded { gubRaceId = race });
        if (opensSlot)
            EventManager.Instance.Announce(new SlotUnlocked { gubRaceID = race, newGubLevel = entry.gubLevel });
    }

    /// <summary>What the next level costs is kept beside the level, so that shards keep their worth when a new version asks for more.</summary>
    private static void SetLevel(GubProgressEntry entry, int level)
    {
        entry.gubLevel = level;
        entry.currentShardsForNextLevel = Gubs.GetNextLevelUpgradePrice(entry.gubRaceId, level).shards;
    }

    public void AddGubMasteryPoints(GubRaceID race, int points)
    {
        var entry = GetExistingGub(race);
        entry.masteryPoints += points;
        PlayerProgressData.SetMaxReachedMasteryPoints(MasteryManager.GetTotalMasteryPoints());
        entry.maxMasteryLevel = Math.Max(entry.maxMasteryLevel, MasteryManager.GetGubMasteryLevel(race));
        SaveToPrefs(false);
    }

    /// <summary>Negative counts spend; less than 0 is never left.</summary>
    public void AddShards(GubRaceID race, int count)
    {
        var entry = GetExistingGub(race);
        entry.shards = Math.Max(0, entry.shards + count);
        SaveToPrefs(false);
    }
}
