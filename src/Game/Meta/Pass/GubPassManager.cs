using static Mirelo.GubPassConfig;

namespace Mirelo;

/// <summary>
/// The player's way along the season pass. The balance of battle points says how far it goes; reaching a checkpoint gives
/// nothing by itself, the player collects on the pass screen. What is left when a season ends waits there too.
/// </summary>
public static partial class GubPassManager
{
    private static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    private static int Balance => MetagameInfo.Instance.CurrencyManager.GetStoredAmount(CurrencyType.BattlePoint);

    private static List<GubPassCheckpointConfig> Checkpoints => GubPassSeasonManager.GetCurrentPassConfig()?.GetCheckpoints() ?? [];

    public static GubPassStoredValues? GetStoredValues() => Progress.GetGubPassStoredValues();

    /// <summary>The number of checkpoints reached.</summary>
    public static int GetCurrentTier() => GubPassSeasonManager.CurrentConfigId() == "" ? 0 : Reached().Count();

    /// <summary>The whole track is behind the player.</summary>
    public static bool HaveStartedRepeatedPoint() => Balance >= Checkpoints.Sum(checkpoint => checkpoint.pointsToReach);

    /// <summary>What can be collected now, as configured. None without a season.</summary>
    public static List<Reward>? GetAllUnclaimedRewards() =>
        GubPassSeasonManager.GetCurrentPassConfig() == null ? null : [.. UnclaimedRewards().Select(reward => reward.Clone())];

    public static bool HasRewardsUnclaimed() => UnclaimedRewards().Any();

    /// <summary>The first one on the track where something can be collected now. Null when there is none.</summary>
    public static int? GetFirstUnclaimedCheckpoint()
    {
        var checkpoints = Checkpoints;
        return Reached().Where(point => HoldsReward(checkpoints[point.Index], point.Index)).Select(point => (int?)point.Index).FirstOrDefault();
    }

    public static GubPassButtonData GetNextCheckpointToUnlockData()
    {
        var checkpoints = Checkpoints;
        var data = new GubPassButtonData { prizesToCollect = UnclaimedRewards().Count() };
        foreach (var (index, points) in Reached())
            (data.checkpointIdx, data.accumulatedPoints) = (index, points);
        data.nextCheckpoint = GetNextValidCheckpoint(checkpoints, data.checkpointIdx, ref data.nextCheckpointAccumCost, out data.isRepeatableCheckpoint);
        if (data is { isRepeatableCheckpoint: true, nextCheckpoint: { } repeated } && RepeatedRewardsToPassAgain is > 0 and var taken)
        {
            data.accumulatedPoints += EarnedRepeatedRewards() * repeated.pointsToReach;
            data.nextCheckpointAccumCost += taken * repeated.pointsToReach;
        }
        return data;
    }

    /// <summary>The next one after an index that holds something for this player. The way to it is added to the cost.</summary>
    public static GubPassCheckpointConfig? GetNextValidCheckpoint(
        List<GubPassCheckpointConfig> checkpoints, int from, ref int nextCheckpointAccumCost, out bool isRepeatableCheckpoint)
    {
        isRepeatableCheckpoint = false;
        for (var i = from + 1; i < checkpoints.Count; i++)
        {
            nextCheckpointAccumCost += checkpoints[i].pointsToReach;
            if (HoldsReward(checkpoints[i], i))
                return checkpoints[i];
        }
        isRepeatableCheckpoint = true;
        var repeated = GubPassSeasonManager.GetCurrentPassConfig()?.GetRepeatedCheckpoint();
        nextCheckpointAccumCost += repeated?.pointsToReach ?? 0;
        return repeated;
    }

    /// <summary>Reports the checkpoints that this gain has reached; the balance holds it already.</summary>
    public static void OnBPsEarned(int value)
    {
        foreach (var (index, points) in Reached())
        {
            if (index == 0 || points <= Balance - value)
                continue;
            ReportRewardAvaliable(index, points, Checkpoints[index].freeReward, premium: false);
            if (HaveGubPassPurchased())
                ReportRewardAvaliable(index, points, Checkpoints[index].paidReward, premium: true);
        }
    }

    /// <summary>Each checkpoint that the balance reaches, with the points of the way from the start.</summary>
    private static IEnumerable<(int Index, int Points)> Reached()
    {
        var (checkpoints, points) = (Checkpoints, 0);
        for (var i = 0; i < checkpoints.Count; i++)
        {
            points += checkpoints[i].pointsToReach;
            if (points > Balance)
                yield break;
            yield return (i, points);
        }
    }

    private static IEnumerable<Reward> UnclaimedRewards()
    {
        var (checkpoints, hasPremium) = (Checkpoints, HaveGubPassPurchased());
        foreach (var (index, _) in Reached())
        {
            var (free, paid) = (checkpoints[index].freeReward, checkpoints[index].paidReward);
            if (HoldsReward(free, index, isFree: true))
                yield return free;
            if (hasPremium && HoldsReward(paid, index, isFree: false))
                yield return paid;
        }
        for (var left = EarnedRepeatedRewards() - RepeatedRewardCollected(); left > 0; left--)
            yield return GubPassSeasonManager.GetCurrentPassConfig()!.GetRepeatedCheckpoint().freeReward;
    }

    private static bool HoldsReward(GubPassCheckpointConfig checkpoint, int index) =>
        HoldsReward(checkpoint.freeReward, index, isFree: true) || (HaveGubPassPurchased() && HoldsReward(checkpoint.paidReward, index, isFree: false));

    /// <summary>Spent battle points may leave the player before checkpoints whose rewards were taken.</summary>
    private static bool HoldsReward(Reward reward, int index, bool isFree) => !reward.IsEmpty() && !IsRewardCollected(index, isFree);

    private static int EarnedRepeatedRewards()
    {
        var beyond = Balance - Checkpoints.Sum(checkpoint => checkpoint.pointsToReach);
        return beyond > 0 && GubPassSeasonManager.GetCurrentPassConfig()?.GetRepeatedCheckpoint().pointsToReach is > 0 and var step ? beyond / step : 0;
    }

    private static void ReportRewardAvaliable(int index, int points, Reward reward, bool premium)
    {
        var bundle = reward.GetAnalyticsBundle();
        if (!bundle.IsEmpty())
            AnalyticsController.Instance.GubPassTierUnlocked(index, points, bundle.rewardName, bundle.amount, premium);
    }
}
