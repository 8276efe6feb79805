namespace Mirelo;

/// <summary>
/// The shards with which artefacts climb their levels. An artefact never holds more than its remaining levels cost; what
/// is beyond that is lost, so whoever draws prizes looks at the cap first.
/// </summary>
public static class ArtefactShardManager
{
    private static ArtefactManager Artefacts => ArtefactManager.Instance;

    private static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    public static int GetShards(string artefactId) => Artefacts.GetArtefactStats(artefactId)?.shards ?? 0;

    /// <summary>The shards that all levels above the current one cost; the start level plays no part.</summary>
    public static int GetShardsCap(string artefactId, int startWithLevel)
    {
        var sum = 0;
        for (var level = Artefacts.GetArtefactLevel(artefactId) + 1; level <= Artefacts.GetMaxLevel(artefactId); level++)
            sum += Artefacts.GetUpgradeCost(artefactId, level).shards;
        return sum;
    }

    public static void AddShards(string artefactId, int value, string reason)
    {
        if (Artefacts.GetArtefactStats(artefactId) is not { } stats)
            return;
        stats.shards = Math.Clamp(stats.shards + value, 0, GetShardsCap(artefactId, -1));
        Progress.SaveToPrefs(false);
        EventManager.Instance.Announce(new ArtefactShardsAmountChanged { artefactId = artefactId, count = value });
        AnalyticsController.Instance.OnArtefactShardsGained(artefactId, value, reason);
    }

    public static void SpendShards(string artefactId, int value, int newArtefactLevel)
    {
        if (Artefacts.GetArtefactStats(artefactId) is not { } stats)
            return;
        stats.shards = Math.Max(0, stats.shards - value);
        Progress.SaveToPrefs(false);
        EventManager.Instance.Announce(new ArtefactShardsAmountChanged { artefactId = artefactId, count = -value });
        AnalyticsController.Instance.OnArtefactShardsSpent(artefactId, value, newArtefactLevel);
    }

    public static Reward.RewardAvailabilityStatus CanGiveShardsToPlayer(string? artefactId)
    {
        if (string.IsNullOrEmpty(artefactId) || !Artefacts.IsArtefactUnlocked(artefactId))
            return Reward.RewardAvailabilityStatus.SHARDS_FOR_MISSING_ARTEFACT;
        return Artefacts.IsArtefactAtMaxLevel(artefactId)
            ? Reward.RewardAvailabilityStatus.SHARDS_FOR_MAX_LVL_ARTEFACT
            : Reward.RewardAvailabilityStatus.CAN_GIVE;
    }

    public static void ResetShards(string artefactId) => Artefacts.GetArtefactStats(artefactId)?.shards = 0;
}
