/*
 * Follows rewards from the queue to the end of their showing. Whatever isn't a chest is shown as a
 * bundle first, chests wait as unopened gachas, and the caller's callback comes last. The tests
 * play the part of the scene: they fetch the opening info and call its onFinished to move on. The
 * queue is kept in the preferences, so it outlives a restart while callbacks don't.
 */
namespace Mirelo.Tests;

public class RewardManagerTests : ProgressTest
{
    private int m_finished;

    [Fact]
    public void BundlesComeFirstThenEachChestThenTheEnd()
    {
        RewardManager.ShowAllRewards(
            [Coins(100), new() { gachas = { "A" } }, new() { gubs = { GubRaceID.Frog } }], () => m_finished++, "offer");

        // The coins and the gub share one bundle of 2, although the chest stood between them.
        var shown = RewardManager.GetRewardOpeningInfo()!;
        Assert.Equal((2, "offer"), (shown.rewards.Count, shown.reason));
        Assert.Equal("A", Assert.Single(GachaManager.GetUnopenedGachas()!).type);
        // Ending the bundle leads on to the chest, so the caller isn't told yet.
        shown.onFinished!();
        Assert.Equal(0, m_finished);
        var chest = GachaManager.GetGachaOpeningInfo()!;
        Assert.Equal("A", chest.gachaId);
        chest.onFinished!();
        // A second call must not tell the caller again, so the count stays at 1.
        chest.onFinished();
        Assert.Equal(1, m_finished);
    }

    [Fact]
    public void NothingToShowEndsAtOnce()
    {
        // Both ways in have to call back at once when there is nothing to show; otherwise a caller
        // would wait for a scene that doesn't come.
        RewardManager.ShowAllRewards([], () => m_finished++, "");
        RewardManager.ShowAllUnopenedGachas(() => m_finished++);
        Assert.Equal(2, m_finished);
        Assert.Null(RewardManager.GetRewardOpeningInfo());
    }

    [Fact]
    public void WhatWasNotShownYetIsStillThereAfterARestart()
    {
        RewardManager.ShowAllRewards([Coins(100), Coins(7)], null, "offer");
        // The game ends before the scene comes.
        Scenes.Unload("GachaScene");
        Restart();

        // The callback given here takes the place of the one lost with the old game; the rewards
        // and their reason come from the saved queue.
        RewardManager.ShowAllUnopenedGachas(() => m_finished++);
        var left = RewardManager.GetRewardOpeningInfo()!;
        Assert.Equal([100, 7], left.rewards.Select(reward => reward.GetCurrency(CurrencyType.Soft)));
        Assert.Equal("offer", left.reason);
        // Ending the show takes the rewards out of the saved queue, which the second restart
        // proves.
        left.onFinished!();
        Assert.Equal(1, m_finished);

        Restart();
        Assert.False(RewardManager.HasRewardsToShow());
    }

    [Fact]
    public void RewardsOfAnUnknownKindDoNotHoldUpLaterOnes()
    {
        // No race is called Dragon, so the stored text can't be read. That costs one logged error,
        // and the reward queued next becomes the first.
        Preferences.SetString("QueuedRewards", """[{"rewards":[{"shards":{"Dragon":5}}],"reason":"offer"}]""");
        RewardManager.QueueRewardForShowing(Coins(7), null, "");
        Assert.Equal(7, RewardManager.GetRewardOpeningInfo()!.rewards[0].GetCurrency(CurrencyType.Soft));
        Assert.Contains("Dragon", Assert.Single(Errors));
    }

    [Fact]
    public void AQueueWithGapsGivesTheRest()
    {
        // Holds an empty entry at both levels, among the bundles and among the rewards of one;
        // both are passed over.
        Preferences.SetString("QueuedRewards", """[null,{"rewards":[null,{"currencies":{"Soft":7}}],"reason":"offer"}]""");
        Assert.Equal(7, Assert.Single(RewardManager.GetRewardOpeningInfo()!.rewards).GetCurrency(CurrencyType.Soft));
    }

    private static Reward Coins(int amount) => new() { currencies = { [CurrencyType.Soft] = amount } };
}
