namespace Mirelo;

// What was collected, and what an ended season leaves.
public static partial class GubPassManager
{
    public static bool IsRewardCollected(int index, bool isFree) => Collected(isFree)?.Contains(index) ?? false;

    public static void OnRewardCollected(int index, bool isFree)
    {
        if (Collected(isFree)?.Add(index) == true)
            Progress.SaveGubPassStoredValues();
    }

    public static int RepeatedRewardCollected() => GetStoredValues()?.collectedRepeatedRewards ?? 0;

    /// <summary>How many were taken on the way beyond the track that spent battle points have set back.</summary>
    public static int RepeatedRewardsToPassAgain => Math.Max(0, RepeatedRewardCollected() - EarnedRepeatedRewards());

    public static bool IsRepeatedRewardCollected(int index) => RepeatedRewardCollected() > index;

    public static void OnRepeatedRewardCollected()
    {
        if (GetStoredValues() is not { } values)
            return;
        values.collectedRepeatedRewards++;
        Progress.SaveGubPassStoredValues();
    }

    /// <summary>A new season starts with nothing collected. The caller saves.</summary>
    public static void ResetStoredValues()
    {
        if (GetStoredValues() is not { } values)
            return;
        (values.collectedFreeRewards, values.collectedPaidRewards, values.collectedRepeatedRewards) = ([], [], 0);
    }

    /// <summary>Puts what the ending season still holds for the player aside. The caller saves.</summary>
    public static void SaveUncollectedRewards()
    {
        if (GetStoredValues() is not { } values)
            return;
        var left = GetAllUnclaimedRewards() ?? [];
        // A player who never collects leaves something each season, and the whole document is written at every change.
        values.uncollectedRewards = Reward.Stack([.. values.uncollectedRewards ?? [], .. left]);
        values.uncollectedRewards.ForEach(reward => reward.PrepareForSerialization());
        Log.Info($"[GubPass] saved {left.Count} rewards");
    }

    /// <summary>Before battle points are spent: what they have reached stays the player's and waits on the pass screen.</summary>
    public static void KeepReachedRewards()
    {
        if (GetStoredValues() is not { } values || !HasRewardsUnclaimed())
            return;
        SaveUncollectedRewards();
        foreach (var (index, _) in Reached())
        {
            Collected(isFree: true)!.Add(index);
            if (HaveGubPassPurchased())
                Collected(isFree: false)!.Add(index);
        }
        values.collectedRepeatedRewards = Math.Max(values.collectedRepeatedRewards, EarnedRepeatedRewards());
        Progress.SaveGubPassStoredValues();
    }

    public static bool HasUncollectedRewardsFromLastSeason() => LastSeasonUncollectedRewards() is { Count: > 0 };

    public static List<Reward>? LastSeasonUncollectedRewards() => GetStoredValues()?.uncollectedRewards;

    public static void ClearUncollectedRewards()
    {
        GetStoredValues()?.uncollectedRewards = null;
        Progress.SaveGubPassStoredValues();
    }

    private static HashSet<int>? Collected(bool isFree)
    {
        if (GetStoredValues() is not { } values)
            return null;
        return isFree ? values.collectedFreeRewards ??= [] : values.collectedPaidRewards ??= [];
    }
}
