namespace Mirelo.Tests;

public class RewardManagerTests : ProgressTest
{
    private int m_finished;

    [Fact]
    public void Bundles_come_first_then_each_chest_then_the_end()
    {
        RewardManager.ShowAllRewards(
            [Coins(100), new() { gachas = { "A" } }, new() { gubs = { GubRaceID.Frog } }], () => m_finished++, "offer");

        var shown = RewardManager.GetRewardOpeningInfo()!;
        Assert.Equal((2, "offer"), (shown.rewards.Count, shown.reason));
        Assert.Equal("A", Assert.Single(GachaManager.GetUnopenedGachas()!).type);
        shown.onFinished!();
        Assert.Equal(0, m_finished);
        var chest = GachaManager.GetGachaOpeningInfo()!;
        Assert.Equal("A", chest.gachaId);
        chest.onFinished!();
        chest.onFinished();
        Assert.Equal(1, m_finished);
    }

    [Fact]
    public void Nothing_to_show_ends_at_once()
    {
        RewardManager.ShowAllRewards([], () => m_finished++, "");
        RewardManager.ShowAllUnopenedGachas(() => m_finished++);
        Assert.Equal(2, m_finished);
        Assert.Null(RewardManager.GetRewardOpeningInfo());
    }

    [Fact]
    public void What_was_not_shown_yet_is_still_there_after_a_restart()
    {
        RewardManager.ShowAllRewards([Coins(100), Coins(7)], null, "offer");
        Restart();

        RewardManager.ShowAllUnopenedGachas(() => m_finished++);
        var left = RewardManager.GetRewardOpeningInfo()!;
        Assert.Equal([100, 7], left.rewards.Select(reward => reward.GetCurrency(CurrencyType.Soft)));
        Assert.Equal("offer", left.reason);
        left.onFinished!();
        Assert.Equal(1, m_finished);

        Restart();
        Assert.False(RewardManager.HasRewardsToShow());
    }

    [Fact]
    public void Rewards_of_an_unknown_kind_do_not_hold_up_later_ones()
    {
        Preferences.SetString("QueuedRewards", """[{"rewards":[{"shards":{"Dragon":5}}],"reason":"offer"}]""");
        RewardManager.QueueRewardForShowing(Coins(7), null, "");
        Assert.Equal(7, RewardManager.GetRewardOpeningInfo()!.rewards[0].GetCurrency(CurrencyType.Soft));
        Assert.Contains("Dragon", Assert.Single(Errors));
    }

    private static Reward Coins(int amount) => new() { currencies = { [CurrencyType.Soft] = amount } };
}
