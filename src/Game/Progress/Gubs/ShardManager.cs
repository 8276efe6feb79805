namespace Mirelo;

/// <summary>
/// The shards with which a Gub climbs its levels. It never holds more than its remaining levels cost; what is beyond
/// that becomes coins.
/// </summary>
public static class ShardManager
{
    private const int CoinsPerShard = 10;

    private static GubsDataProxy Gubs => MetagameInfo.Instance.GubsData;

    private static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    public static void AddGubShards(GubRaceID race, int count, string reason)
    {
        var room = GetMaxShardGubCarReceive(race) - GetGubShards(race);
        var kept = Math.Min(count, room);
        var excess = count - kept;
        Progress.AddShards(race, kept);
        if (excess > 0)
            MetagameInfo.Instance.CurrencyManager.IncreaseBalance(
                CurrencyType.Soft, excess * GetGoldEquivalent(race), "conversion", AnalyticsKeys.PurchaseTypes.Free, "");
        EventManager.Instance.Announce(new ShardsAmountChanged { gubRace = race, count = kept });
        AnalyticsController.Instance.OnShardsGained(race, kept, reason);
    }

    /// <summary>Pays for the next level; the level itself is raised afterwards.</summary>
    public static void ConsumeShards(GubRaceID race, int count)
    {
        Progress.AddShards(race, -count);
        EventManager.Instance.Announce(new ShardsAmountChanged { gubRace = race, count = -count });
        var boughtLevel = Progress.GetGubLevel(race) + 2; // reported as players count, from 1
        AnalyticsController.Instance.OnShardsSpent(race, count, boughtLevel);
    }

    /// <summary>The shards that the levels above the given one cost; a negative level stands for the current one.</summary>
    public static int GetMaxShardGubCarReceive(GubRaceID race, int startLevel = -1) =>
        PriceOfLevels(race, startLevel < 0 ? Progress.GetGubLevel(race) : startLevel, Gubs.GetMaxLevel(race));

    public static int GetGubShards(GubRaceID race) => Progress.GetGubShardCount(race);

    public static bool GubHasShards(GubRaceID race, int amount) => GetGubShards(race) >= amount;

    public static int GetShardsForUpgrade(GubRaceID race) =>
        Gubs.GetNextLevelUpgradePrice(race, Progress.GetGubLevel(race)).shards;

    /// <summary>What the levels reached so far have cost.</summary>
    public static int GetShardsEquivalentForSpent(GubRaceID race) => PriceOfLevels(race, 0, Progress.GetGubLevel(race));

    public static int GetTotalShardsEarnt(GubRaceID race) => GetShardsEquivalentForSpent(race) + GetGubShards(race);

    public static int GetGoldEquivalent(GubRaceID race) => CoinsPerShard;

    public static Reward.RewardAvailabilityStatus CanGiveShardsToPlayer(GubRaceID race)
    {
        if (!Progress.IsGubUnlocked(race))
            return Reward.RewardAvailabilityStatus.SHARDS_FOR_MISSING_GUB;
        return Progress.IsGubAtMaxLevel(race)
            ? Reward.RewardAvailabilityStatus.SHARDS_FOR_MAX_LVL_GUB
            : Reward.RewardAvailabilityStatus.CAN_GIVE;
    }

    internal static int PriceOfLevels(GubRaceID race, int from, int to)
    {
        var sum = 0;
        for (var level = from; level < to; level++)
            sum += Gubs.GetNextLevelUpgradePrice(race, level).shards;
        return sum;
    }
}
