namespace Mirelo;

/// <summary>
/// How far the player has come in each world of the linear map. The worlds lie end to end on the trophy road: a world
/// opens when the highest total of trophies reaches its start, and is completed while the current total is past its end.
/// </summary>
public static class WorldProgress
{
    private static WorldsDataProxy Worlds => MetagameInfo.Instance.WorldsData;

    private static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    public static WorldInfo GetCurrentWorldInfo() => GetWorldInfo(MetagameInfo.Instance.GetSelectedWorldId());

    public static WorldInfo GetWorldInfo(WorldID world)
    {
        if (world == WorldID.Undefined)
            return new WorldInfo();
        var length = Worlds.GetTrophiesToComplete(world);
        var left = CalculateLeftBound(world);
        var trophies = MasteryManager.GetTotalMasteryPoints();
        var info = new WorldInfo
        {
            leftBound = left,
            rightBound = left + length,
            isUnlocked = Progress.PlayerProgressData.MaxReachedMasteryPoints >= left || Progress.IsWorldDebugUnlocked(world),
            wasCompleted = trophies >= left + length,
        };
        if (!info.isUnlocked)
            return info;
        info.currentDisplayValue = Math.Min(trophies, info.rightBound);
        info.currentLocalValue = Math.Clamp(trophies - left, 0, length);
        info.currentProgress = info.wasCompleted ? 1 : length == 0 ? 0 : info.currentLocalValue / (float)length;
        return info;
    }

    /// <summary>The trophies at which a world starts.</summary>
    public static int CalculateLeftBound(WorldID world) =>
        Worlds.GetWorldsIds().TakeWhile(before => before != world).Sum(Worlds.GetTrophiesToComplete);

    /// <summary>A forced highest total below 0 stands for the player's own.</summary>
    public static MilestoneInfo GetMilestoneInfo(WorldInfo world, TrophyRoadMilestone milestone, int forceMaxAmount)
    {
        var length = world.rightBound - world.leftBound;
        return new MilestoneInfo
        {
            isUnlocked = RewardEarned(world, milestone, forceMaxAmount),
            progress = length > 0 ? milestone.trophiesToUnlock / (float)length : 0,
        };
    }

    public static bool RewardEarned(WorldInfo world, TrophyRoadMilestone milestone, int forceMaxAmount)
    {
        var highest = forceMaxAmount >= 0 ? forceMaxAmount : Progress.PlayerProgressData.MaxReachedMasteryPoints;
        return highest >= world.leftBound + milestone.trophiesToUnlock;
    }

    public static WorldID GetHighestUnlockedWorldId() => Progress.GetHighestUnlockedWorldId();

    /// <summary>Writes how far each world is into the log.</summary>
    public static void OutputWorldStats()
    {
        Log.Info($"[mastery] total points {MasteryManager.GetTotalMasteryPoints()}");
        foreach (var world in Worlds.GetWorldsIds())
        {
            var info = GetWorldInfo(world);
            Log.Info($"[mastery] {world}: unlocked {info.isUnlocked} {info.leftBound}:{info.rightBound}, display value {info.currentDisplayValue}, "
                + $"progress {info.currentProgress} local progress {info.currentLocalValue}");
        }
    }

    public class WorldInfo
    {
        public bool isUnlocked;
        public int leftBound;
        public int rightBound;
        public int currentDisplayValue;
        public int currentLocalValue;
        public float currentProgress;
        public bool wasCompleted;
    }

    public class MilestoneInfo
    {
        public float progress;
        public bool isUnlocked;
    }
}
