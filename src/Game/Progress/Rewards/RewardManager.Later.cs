namespace Mirelo;

public static partial class RewardManager
{
    /// <summary>
    /// Puts rewards among those that are saved until the player has seen them. <see cref="ShowAllUnopenedGachas"/> shows them,
    /// at the main menu at the latest. The chests are taken out of the caller's list.
    /// </summary>
    public static void KeepForLater(List<Reward> rewards, string reason)
    {
        foreach (var gachaId in Reward.GetAllGachaIds(rewards))
            GachaManager.SaveUnopenedGacha(gachaId, reason);
        Reward.ClearGachas(rewards);
        if (rewards.Count > 0)
            QueueRewardForShowing(rewards, OnRewardGiven, reason);
    }
}
