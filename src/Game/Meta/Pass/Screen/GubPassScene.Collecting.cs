namespace Mirelo;

// What is collected is queued and marked within one frame, so it is saved together: nothing is lost and nothing given twice.
public partial class GubPassScene
{
    private bool m_isGivingRewards;

    public bool CanCollectRewards() => !m_isGivingRewards;

    public void OnActiveRewardPressed(Reward reward, bool isFree) => CollectReward(reward, isFree);

    public void CollectReward(Reward reward, bool isFree)
    {
        m_isGivingRewards = true;
        // A chest opened on this screen may have given the Gub meanwhile.
        var given = GubPassReward.FilterUnavailable(reward, unlocked: true, collected: false).Clone();
        given.Resolve(null);
        RewardManager.ShowAllRewards([given], AfterShowAction, isFree ? "gubpass_free" : "gubpass_paid");
    }

    public void AfterShowAction()
    {
        m_isGivingRewards = false;
        // A season may have ended meanwhile.
        if (this.IsAlive())
            CollectAllUnclaimedRewards();
    }

    /// <summary>Hands out what ended seasons have left.</summary>
    public void CollectAllUnclaimedRewards()
    {
        if (m_isGivingRewards || !GubPassManager.HasUncollectedRewardsFromLastSeason())
            return;
        m_isGivingRewards = true;
        var left = GubPassManager.LastSeasonUncollectedRewards()!;
        // Shards may belong to a Gub that lies among them.
        var gubs = left.SelectMany(reward => reward.gubs).ToList();
        var rewards = left.Select(reward => reward.shards.Keys.Any(gubs.Contains) ? reward : GubPassReward.FilterUnavailable(reward, unlocked: true, collected: false));
        var given = Reward.GroupAndSort([.. rewards], resolve: true);
        GubPassManager.ClearUncollectedRewards();
        RewardManager.ShowAllRewards(given, AfterShowAction, "gubpass_all");
    }
}
