namespace Mirelo;

// The linear map: trophies carry the player through the worlds and past milestones, which pay once each.
public partial class PlayerProgressManager
{
    /// <summary>
    /// Pays the milestones of a world that lie between an earlier highest total and the current one. A multiplier above 0
    /// scales the amounts.
    /// </summary>
    public List<HexMapMigrationController.TrophyRoadMilestoneData> CheckMilestoneRewards(
        WorldID worldId, int previousMaxEarnedTrophies, float multiplier, bool isMigration = false)
    {
        var paid = new List<HexMapMigrationController.TrophyRoadMilestoneData>();
        var world = WorldProgress.GetWorldInfo(worldId);
        foreach (var milestone in Worlds.GetTrophyRoadMilestones(worldId))
        {
            var earnedBefore = WorldProgress.GetMilestoneInfo(world, milestone, previousMaxEarnedTrophies).isUnlocked;
            var earnedNow = WorldProgress.GetMilestoneInfo(world, milestone, -1).isUnlocked;
            if (earnedBefore || !earnedNow)
                continue;
            paid.Add(new() { worldID = worldId, trophiesToUnlock = milestone.trophiesToUnlock });
            ProvideReward(milestone, multiplier, isMigration);
        }
        return paid;
    }

    public void ProvideReward(TrophyRoadMilestone milestone, float multiplier, bool isMigration = false)
    {
        MetagameInfo.Instance.lastEarntTrophyRoadMilestone = milestone;
        var amount = multiplier > 0 ? (int)MathF.Round(milestone.amount * multiplier) : milestone.amount;
        var reason = isMigration ? AnalyticsKeys.PurchaseReasons.MilestoneUnlockedMigration : AnalyticsKeys.PurchaseReasons.MilestoneUnlocked;
        MetagameInfo.Instance.CurrencyManager.IncreaseBalance(milestone.currencyType, amount, reason, AnalyticsKeys.PurchaseTypes.Free, "");
    }

    private void AdvanceOnTrophyRoad(int trophies)
    {
        var worldId = MetagameInfo.Instance.GetHighestUnlockedWorldId();
        var wasCompleted = WorldProgress.GetWorldInfo(worldId).wasCompleted;
        var previousHighest = PlayerProgressData.MaxReachedMasteryPoints;

        MasteryManager.AddGubMasteryPoints(MetagameInfo.Instance.PlayerGubSelected, trophies);
        CheckMilestoneRewards(worldId, previousHighest, -1);

        // One match may carry the player through the end of a world and past milestones of the next.
        while (!wasCompleted && WorldProgress.GetWorldInfo(worldId).wasCompleted)
        {
            var next = CompleteWorld(worldId);
            if (next == WorldID.Undefined)
                break;
            CheckMilestoneRewards(next, previousHighest, -1);
            worldId = next;
        }
        SaveToPrefs(false);
    }

    /// <summary>Opens the world after it and returns that, or none after the last.</summary>
    private WorldID CompleteWorld(WorldID worldId)
    {
        var next = Worlds.GetNextWorldId(worldId);
        var nextEntry = GetWorldProgress(next);
        if (nextEntry != null)
            nextEntry.matchesUntilUnlocking = GetMatchesPlayed(worldId);
        AnalyticsController.Instance.OnWorldCompleted(worldId);
        if (next == WorldID.Undefined)
            return next;
        if (nextEntry != null)
            nextEntry.unlocked = true;
        EventManager.Instance.Announce(new WorldUnlocked { worldId = next });
        return next;
    }
}
