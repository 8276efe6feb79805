namespace Mirelo;

// Several rewards and chests one after another, with one action at the very end. A new chain takes the place of the
// action of one that hasn't ended.
public static partial class RewardManager
{
    /// <summary>First all bundles on one screen, then each chest. The chests are taken out of the caller's list.</summary>
    public static void ShowAllRewards(List<Reward>? rewards, Action? onFinished, string type)
    {
        m_finalAction = null;
        if (rewards == null || rewards.Count == 0)
        {
            onFinished?.Invoke();
            return;
        }
        m_finalAction = onFinished;
        GachaManager.QueueGachasForShowing(Reward.GetAllGachaIds(rewards), OnRewardGiven, type, addToProfile: true);
        Reward.ClearGachas(rewards);
        if (rewards.Count > 0)
            Show(rewards, OnRewardGiven, type);
        else
            OnRewardGiven();
    }

    /// <summary>At the main menu: what was won but not yet shown when the game ended.</summary>
    public static void ShowAllUnopenedGachas(Action? onFinished)
    {
        m_finalAction = onFinished;
        // Those that were queued when the earlier menu went are recorded too, and must not come twice.
        GachaManager.ForgetQueuedGachas();
        foreach (var unopened in GachaManager.GetUnopenedGachas() ?? [])
            GachaManager.QueueGachaForShowing(unopened.type, OnRewardGiven, unopened.reason, addToProfile: false);
        OnRewardGiven();
    }

    private static void OnRewardGiven()
    {
        if (HasRewardsToShow())
            ShowQueuedRewards();
        else if (GachaManager.HasGachasToShow())
            GachaManager.ShowQueuedGachas();
        else
        {
            var finalAction = m_finalAction;
            m_finalAction = null;
            finalAction?.Invoke();
        }
    }
}
