/*
 * Checks the rules of the pass through its managers and the menu button, without loading the pass
 * scene: which checkpoints are reached, when a season ends, what it leaves and when the offer
 * comes. Tests call Begin, set Points and read the managers or the stored state in Pass. StartAt
 * plays a restart at another time, which is how the clock tests let seasons pass. The button tests
 * read the text directly after setting Points, so the button must follow the balance without a
 * frame between.
 */
using Mirelo.Content;

namespace Mirelo.Tests;

public class PassTests : PassTest
{
    /// <summary>
    /// The tier includes the checkpoint at 0 and doesn't grow with repeated steps. The checkpoint
    /// at 500 holds nothing, so it raises the tier but not the rewards; 1150 also passes 800 and
    /// 1100, which adds two gems.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(260, 3, 2)]
    [InlineData(499, 3, 2)]
    [InlineData(500, 4, 2)]
    [InlineData(1150, 4, 4)]
    public void BattlePointsReachCheckpoints(int points, int tier, int unclaimed)
    {
        Begin();
        Points = points;
        Assert.Equal((tier, unclaimed), (GubPassManager.GetCurrentTier(), GubPassManager.GetAllUnclaimedRewards()!.Count));
    }

    [Fact]
    public void TheMenuPointsAtTheNextCheckpointThatHoldsSomething()
    {
        Begin();
        Points = 130;
        var next = GubPassManager.GetNextCheckpointToUnlockData();
        Assert.Equal((1, 100, 150, 1), (next.checkpointIdx, next.accumulatedPoints, next.nextCheckpointAccumCost, next.prizesToCollect));
        Points = 260;
        next = GubPassManager.GetNextCheckpointToUnlockData();
        // The empty checkpoint at 500 is passed over, so the goal is the first repeated one at
        // 800, and 800 - 250 = 550.
        Assert.Equal((2, 250, 550, true), (next.checkpointIdx, next.accumulatedPoints, next.nextCheckpointAccumCost, next.isRepeatableCheckpoint));
    }

    [Fact]
    public void AnEndedSeasonLeavesWhatWasReached()
    {
        Begin();
        Points = 260;
        GubPassManager.SetPremiumPass(true);
        var end = Pass.currentSeasonEndsTimestamp;
        StartAt(Clock.Now.AddDays(17));
        // Seventeen days are two weeks and three days. The end moves on by whole weeks, but the
        // sequence goes just one step, from A to B.
        Assert.Equal(("B", end + 2 * Week, false, 0), (Pass.currentConfig, Pass.currentSeasonEndsTimestamp, Pass.hasPremium, Wallet.GetStoredAmount(CurrencyType.BattlePoint)));
        // With the premium pass the checkpoints at 100 and 250 leave a free and a paid reward
        // each.
        Assert.Equal(4, Pass.uncollectedRewards!.Count);
        Assert.Equal(new GubPassSeasonManager.SeasonDaysData(3, 4, 7), GubPassSeasonManager.GetDaysData());
    }

    /// <summary>As on a machine whose battery is empty, or when somebody mistypes the date, until the clock is set.</summary>
    [Theory]
    [InlineData(10)]
    [InlineData(10000)]
    public void AClockThatIsBehindForAWhileEndsNoSeason(int days)
    {
        Begin();
        GubPassManager.SetPremiumPass(true);
        var (now, end) = (Clock.Now, Pass.currentSeasonEndsTimestamp);
        // Two starts in the past, the second earlier than the first, and then one on the sixth
        // day, which still belongs to the running season.
        foreach (var time in new[] { now.AddDays(-days), now.AddDays(-days - 1), now.AddDays(6) })
        {
            StartAt(time);
            Assert.Equal(("A", true), (Pass.currentConfig, Pass.hasPremium));
        }
        Assert.Equal(end, Pass.currentSeasonEndsTimestamp);

        StartAt(now.AddDays(-days));
        // Day eight lies beyond the true end. The new end is counted from the old one, so the
        // detour into the past shifts nothing.
        StartAt(now.AddDays(8));
        Assert.Equal(("B", end + Week), (Pass.currentConfig, Pass.currentSeasonEndsTimestamp));
    }

    [Fact]
    public void AClockThatStaysBehindEndsTheSeasonInTime()
    {
        Begin();
        // The clock doesn't come back to 2030, so the season can't wait for its stored end. Time
        // counts from this first start in the past: after six days the season still runs, after
        // eight it is over.
        StartAt(new DateTime(2001, 1, 1));
        StartAt(new DateTime(2001, 1, 7));
        Assert.Equal("A", Pass.currentConfig);
        StartAt(new DateTime(2001, 1, 9));
        Assert.Equal("B", Pass.currentConfig);
    }

    [Fact]
    public void TheTutorialsSeasonGoesOnAsTheFirst()
    {
        UseTutorials(new TutorialSettings());
        Begin();
        Points = 100;
        GubPassManager.OnRewardCollected(1, isFree: true);
        Assert.Equal(("reserve_tutorial_season_id", -1), (Pass.currentConfig, Pass.currentSeasonEndsTimestamp));
        // Leaving the tutorial turns its endless season, marked by -1, into A. Points and taken
        // rewards stay, and a full week starts now.
        Hub.ForceSkipTutorial();
        Assert.Equal(("A", 100, true), (Pass.currentConfig, Wallet.GetStoredAmount(CurrencyType.BattlePoint), GubPassManager.IsRewardCollected(1, isFree: true)));
        Assert.Equal(Week, TimersManager.Instance.SecondsLeft(TimerId.GubPassSeason));
    }

    [Fact]
    public void WhatCannotBeGivenIsReplacedInProportion()
    {
        Begin();
        var shards = Settings.FindReward("virus shards");
        Assert.Same(shards, GubPassReward.FilterUnavailable(shards, unlocked: false, collected: false));
        // Ten shards are worth 100 coins, so 25 give 250. The other two cases must return the very
        // same object: before the reward is unlocked, and once it is collected.
        Assert.Equal(250, GubPassReward.FilterUnavailable(shards, unlocked: true, collected: false).GetCurrency(CurrencyType.Soft));
        Assert.Same(shards, GubPassReward.FilterUnavailable(shards, unlocked: true, collected: true));
    }

    [Fact]
    public void TheOfferComesAfterMatchesAndNotTooOften()
    {
        Begin();
        var forced = new List<int>();
        // The first offer needs three matches in the season and the next comes five later, at 8.
        // Match 13 brings none, because the limit of two is used up.
        for (var match = 1; match <= 20; match++)
        {
            GubPassSeasonManager.OnMatchCompleted();
            GubPassOfferManager.OnMatchFinished();
            if (!GubPassOfferManager.NeedToShowOffer(true))
                continue;
            forced.Add(match);
            GubPassOfferManager.OnGubPassForced();
            GubPassOfferManager.OnShownGubPassOffer();
        }
        Assert.Equal([3, 8], forced);
    }

    [Fact]
    public void SpentBattlePointsSetTheMenusBarBack()
    {
        Begin();
        Points = 260;
        var button = new SceneObject("Canvas").Add<Canvas>().AddPassButton();
        Frame();
        // The bar goes back to the stretch from 100 to 250: 120 - 100 = 20 of 150.
        Points = 120;
        Assert.Equal("20/150", button.m_valueText.Text);
    }

    [Fact]
    public void TheMenuPromisesNoRewardThatWasTakenOnTheFirstWay()
    {
        Begin();
        Points = 110;
        GubPassManager.OnRewardCollected(1, isFree: true);
        // Checkpoint 1 stays taken below its points, so the goal is checkpoint 2 and the bar runs
        // from 0 to 250. Passing 100 again must neither move its start nor light the mark.
        Points = 50;
        var button = new SceneObject("Canvas").Add<Canvas>().AddPassButton();
        Frame();
        Points = 130;
        Assert.Equal(("130/250", false), (button.m_valueText.Text, button.m_attentionMark.m_container.ActiveSelf));
        Points = 260;
        Assert.Equal(("250/250", true), (button.m_valueText.Text, button.m_attentionMark.m_container.ActiveSelf));
    }

    /// <summary>All rewards up to 1150 points were taken: two of the track and two beyond it, of which each takes 300 points more.</summary>
    [Theory]
    [InlineData(120, 20, 1300)]
    [InlineData(550, 50, 900)]
    [InlineData(850, 50, 600)]
    [InlineData(1150, 50, 300)]
    public void AfterSpendingBattlePointsTheNextRewardIsOneThatWasNotTaken(int left, int have, int cost)
    {
        Begin();
        Points = 1150;
        // Moves the reached rewards to the uncollected ones and then clears those, so nothing
        // waits. The next reward is then at 1100 + 300 = 1400, and the bar starts at the last
        // checkpoint below the points: with 120 left it shows 20 of 1400 - 100.
        GubPassManager.KeepReachedRewards();
        GubPassManager.ClearUncollectedRewards();
        Points = left;
        var button = new SceneObject("Canvas").Add<Canvas>().AddPassButton();
        Frame();
        Assert.Equal($"{have}/{cost}", button.m_valueText.Text);
        // The sum is 1400 in each case, such as 120 + 1300 - 20. One point less must bring
        // nothing.
        Points = left + cost - have - 1;
        Assert.False(GubPassManager.HasRewardsUnclaimed());
        Points = left + cost - have;
        Assert.Single(GubPassManager.GetAllUnclaimedRewards()!);
        Assert.Equal("0/300", button.m_valueText.Text);
    }

    [Fact]
    public void TheMenuTellsOfLeftRewardsWhateverIsEarnedMeanwhile()
    {
        Begin();
        Points = 260;
        GubPassSeasonManager.Instance.OnSeasonEnded();
        var button = new SceneObject("Canvas").Add<Canvas>().AddPassButton();
        Frame();
        // These points reach no checkpoint with a reward, so the claim layout can come only from
        // what the ended season left.
        Points = 20;
        Assert.True(button.m_claimLayout.ActiveSelf);
        Assert.True(button.m_attentionMark.m_container.ActiveSelf);
    }

    [Fact]
    public void SpendingBattlePointsLosesNoRewardThatWasReached()
    {
        Begin();
        Points = 1150;
        var reached = Reward.GroupAndSort(GubPassManager.GetAllUnclaimedRewards()!, resolve: false).ConvertAll(reward => reward.GetString());
        GubPassManager.KeepReachedRewards();
        Points = 120;
        Assert.Equal(reached, Reward.GroupAndSort(Pass.uncollectedRewards!, resolve: false).ConvertAll(reward => reward.GetString()));
        // Reaching the same points again must not offer the kept rewards a second time.
        Points = 1150;
        Assert.False(GubPassManager.HasRewardsUnclaimed());
    }

    private void StartAt(DateTime time)
    {
        // The clock is attached again after the restart and set before Begin, since Begin starts
        // the season timer and must see the new time.
        Restart();
        Time.Device = Clock;
        Clock.Now = time;
        Begin();
    }
}
