/*
 * Puts made-up offers through OffersManager and follows them through display, purchase, cooldown,
 * expiry and restart. Enter hands a list to the manager, and EnterAgain hands over the same list
 * after Restart, which leaves an empty config behind. Time moves only through Now, and matches
 * count only through PlayMatch, so a test sets clock and counters first and then raises the event
 * that makes the manager look. Results are read in two ways: Shown tells which offers are valid,
 * Record what is stored about one of them.
 */
using Trigger = Mirelo.OnlineOfferTrigger;

namespace Mirelo.Tests;

public class OffersManagerTests : LiveOpsTest
{
    /// <summary>
    /// Belongs to the test and not to the game, so it outlives Restart and can be entered again.
    /// </summary>
    private List<OnlineOffer> m_offers = [];

    private static OffersManager Manager => OffersManager.Instance;

    /// <summary>
    /// The ids follow the order in which they were entered, not their priority, and an empty string
    /// means that nothing is offered.
    /// </summary>
    private string Shown => string.Concat(m_offers.Where(offer => Manager.IsAValidOffer(offer.id)).Select(offer => offer.id));

    [Fact]
    public void ABoughtOfferFreezesTheOthersForSomeMatches()
    {
        Settings.general.offerTypeCooldownMatches = 2;
        Settings.general.maxOffersTotal = 2;
        // A and B share a type, of which only one is shown at a time. So B is staged in spite of
        // its higher priority, and the second place goes to C.
        Enter(Offer("A", priority: 10, type: "s", seconds: 3600), Offer("B", priority: 5, type: "s"), Offer("C", priority: 1));
        Assert.Equal("AC", Shown);
        Assert.Equal(SmartOfferStatus.Staged, Record("B").Status);
        // The timer is that of A; C is shown as well, but its duration of 0 sets no end.
        Assert.Equal(3600, TimersManager.Instance.SecondsLeft(TimerId.SmartOfferExpire));

        Manager.OnPurchaseCompleted("A", "test");
        Assert.Equal("C", Shown);
        PlayMatch();
        // In the middle of the cooldown, so the matches already counted must come from the save. B
        // returns with the third match after the purchase, not before.
        Restart();
        EnterAgain();
        PlayMatch();
        Assert.Equal("C", Shown);
        PlayMatch();
        Assert.Equal("BC", Shown);
        Now += TimeSpan.FromDays(400);
        PlayMatch();
        Assert.Equal((SmartOfferStatus.Expired, 1), (Record("A").Status, Record("A").timesBought));
    }

    [Fact]
    public void AnOfferEndsInTimeAndMayComeBackAfterSomeMatches()
    {
        Settings.general.offerRetriggerCooldownMatches = 2;
        Enter(Offer("A", seconds: 60, timesShown: 2));
        Now += TimeSpan.FromSeconds(61);
        // The 60 seconds are over by one. The timer is fired by hand, after the clock has moved,
        // since the manager compares with the present time.
        EventManager.Instance.Raise(new TimerFired { timerId = TimerId.SmartOfferExpire });
        Assert.Equal("", Shown);
        PlayMatch();
        Assert.Equal("", Shown);
        PlayMatch();
        // Two matches after the end the offer is activated a second time, which uses up its limit
        // of 2; when that run ends it is expired for good.
        Assert.Equal(("A", 2), (Shown, Record("A").timesShown));
        Restart();
        Now += TimeSpan.FromDays(1);
        EnterAgain();
        Assert.Equal(SmartOfferStatus.Expired, Record("A").Status);
    }

    [Fact]
    public void WhoLooksAwayWhileAnotherComputersProgressIsTakenKeepsItsOffers()
    {
        AppController.Create();
        Enter(Offer("A"));
        // Copied through JSON before the purchase, so that it shares no record with the progress
        // that is then changed.
        var other = MireloJson.DeserializeObject<PlayerProgressData>(MireloJson.SerializeObject(Hub.PlayerProgress.PlayerProgressData));
        Manager.OnPurchaseCompleted("A", "test");
        MetagameInfo.ReloadPlayerProgress(other, AppConfig.CurrentSaveVersion);
        // Leaving and returning must not write the records of the replaced progress into the new
        // one: the purchase was made in the old, so the count here stays 0.
        App.Pause().Dispose();
        Assert.Equal(0, Assert.Single(Hub.PlayerProgress.GetCurrentOffersStatus()).timesBought);
    }

    [Fact]
    public void AnOfferThatEndedWhileThePlayerWasAwayIsGone()
    {
        AppController.Create();
        Enter(Offer("A", seconds: 3600));
        Frame();
        var absence = App.Pause();
        Now += TimeSpan.FromHours(2);
        // Disposing brings the player back, two hours into an offer of one hour. No timer is fired
        // by the test, so the return itself has to find the end.
        absence.Dispose();
        Assert.Equal("", Shown);
    }

    [Fact]
    public void AnOfferOfAClockThatWasAheadEndsInTimeToo()
    {
        Now += TimeSpan.FromDays(800);
        Enter(Offer("A", seconds: 60));
        Restart();
        Now -= TimeSpan.FromDays(800);
        EnterAgain();
        // The offer began 800 days ahead of the present clock. Reckoned from its stored end it
        // would last 800 days, but what is left may not exceed its duration of 60 seconds.
        Assert.Equal(60, TimersManager.Instance.SecondsLeft(TimerId.SmartOfferExpire));
    }

    /// <summary>Its countdown would promise hours in which it is gone. Also one that is made only once belongs to the next contest as well.</summary>
    [Fact]
    public void AnOfferForAContestEndsWithItAndComesWithTheNext()
    {
        var contests = Settings.data.LocalLeaderboards;
        EnterContest();
        // Leaves one hour of the contest. A would run for twelve but is cut to 3600 seconds, while
        // B, which has nothing to do with the contest, keeps its 43200.
        Now += TimeSpan.FromSeconds(contests.eventDuration - 3600);
        var offer = Offer("A", seconds: 12 * 3600, content: "leaderboard_tokens");
        offer.conditions = [new OnlineOfferCondition { id = "leaderboards_active_STR", STR = contests.leaderboardOfferConditionPrefix + "all" }];
        Enter(offer, Offer("B", seconds: 12 * 3600));
        Assert.Equal((3600, 12 * 3600), (Manager.SecondsLeftOnOffer("A"), Manager.SecondsLeftOnOffer("B")));

        Now += TimeSpan.FromHours(1);
        EventManager.Instance.Raise(new TimerFired { timerId = TimerId.SmartOfferExpire });
        EventManager.Instance.Raise(new TimerFired { timerId = TimerId.Leaderboard });
        Assert.Equal("B", Shown);
        // The next contest waits for matches as well as for time; with the matches set to 0 only
        // timeCooldown has to pass.
        Hub.PlayerProgress.GetLeaderboard()!.leaderboardCooldownPendingMatches = 0;
        Now += TimeSpan.FromSeconds(contests.timeCooldown);
        EnterContest();
        Assert.Equal("AB", Shown);

        void EnterContest()
        {
            // Updated before and after teaserTime, so that the contest has gone from its
            // announcement to running when this returns.
            LeaderboardManager.Instance.UpdateConfigRoutine().MoveNext();
            Now += TimeSpan.FromSeconds(contests.teaserTime);
            LeaderboardManager.Instance.UpdateConfigRoutine().MoveNext();
        }
    }

    [Fact]
    public void WhatTheStorePaysOutAfterARestartCountsAsBought()
    {
        Enter(Offer("A", timesShown: -1));
        Restart();
        // Comes before EnterAgain, as the store may report a payment before the offers are there.
        // The purchase must still count once they are.
        OffersManager.OnPurchaseResumed("A");
        EnterAgain();
        Assert.Equal(("", SmartOfferStatus.Expired), (Shown, Record("A").Status));
    }

    [Fact]
    public void TriggersMustHaveHappenedOnce()
    {
        var offer = Offer("A");
        offer.first_time_triggers = [new Trigger { id = "won_NUM_matches", NUM = 5 }];
        // Unlike a trigger, a condition must hold all the time: losing the wins later changes
        // nothing, but owning the Bee takes the offer away.
        offer.conditions = [new OnlineOfferCondition { id = "not_own_GUB_gub", GUB = "gub_bee" }];
        Enter(offer);
        var document = Hub.PlayerProgress.PlayerProgressData;
        document.totalWonMatches = 4;
        PlayMatch();
        Assert.Equal(SmartOfferStatus.Available, Record("A").Status);
        document.totalWonMatches = 5;
        PlayMatch();
        Assert.Equal("A", Shown);
        document.totalWonMatches = 0;
        PlayMatch();
        Assert.Equal("A", Shown);
        Hub.PlayerProgress.UnlockGub(GubRaceID.Bee, "", sendVisualEvent: false);
        // No match is played in between, so the unlocking itself has to make the manager look
        // again.
        Assert.Equal(SmartOfferStatus.NotReached, Record("A").Status);
    }

    [Fact]
    public void WhatThePlayerCantUseIsNotOffered()
    {
        Enter(Offer("A", content: "gub_origin"), Offer("B", content: "leaderboard_tokens"), Offer("C", content: "magic_dust"), Offer("D", priority: -1), Offer("E"));
        Assert.Equal("E", Shown);
        Assert.Null(Manager.GetOfferStoredData("A"));
    }

    [Theory]
    [InlineData(0, "A")]
    [InlineData(-1, "")]
    [InlineData(int.MaxValue, "")]
    public void NoOfferTakesFromItsBuyer(int amount, string shown)
    {
        var offer = Offer("A");
        // The offer has 100 coins already. Adding -1 twice gives 98, and so does int.MaxValue
        // twice once the sum wraps around, so a look at the total alone would let both through.
        // Two zeros do no harm.
        offer.content.AddRange([new OnlineReward { id = "coins", amount = amount }, new OnlineReward { id = "coins", amount = amount }]);
        Enter(offer);
        Assert.Equal(shown, Shown);
    }

    [Fact]
    public void AGubNamedByItsRarityIsDecidedOnceForEachActivation()
    {
        var offer = Offer("A");
        offer.content.AddRange([new OnlineReward { id = "gub_spec_rare", amount = 1 }, new OnlineReward { id = "gub_spec_rare", amount = 1 }]);
        Enter(offer);
        OffersRandomRewardHelper.CheckRandomRewards(offer);
        var decided = Record("A").DecidedGubRaces!;
        // The same reward stands there twice, and the second choice must not repeat the first, or
        // the buyer would pay for one Gub twice.
        Assert.Equal(2, decided.Distinct().Count());
        Assert.All(decided, race => Assert.Equal(GubRarity.Rare, Hub.GubsData.GetGubRarity(race)));
        Assert.True(Manager.IsGubOffered(decided[0]));
        Restart();
        EnterAgain();
        OffersRandomRewardHelper.CheckRandomRewards(offer);
        // The choice is stored with the record, so asking again after a restart gives the same
        // Gubs in the same order.
        Assert.Equal(decided, Record("A").DecidedGubRaces);
    }

    [Fact]
    public void AnOfferForOnePurchaseDoesntComeBackWithAnotherGub()
    {
        var offer = Offer("A", timesShown: -1);
        offer.content.Add(new OnlineReward { id = "gub_spec_rare", amount = 1 });
        Enter(offer);
        OffersRandomRewardHelper.CheckRandomRewards(offer);
        var bought = Record("A").DecidedGubRaces!.Single();
        Manager.OnPurchaseCompleted("A", "test");
        // The test hands over the Gub itself. Other rare ones could now be chosen, and twenty
        // matches leave time for any such return.
        Hub.PlayerProgress.UnlockGub(bought, "", sendVisualEvent: false);
        for (var i = 0; i < 20; i++)
            PlayMatch();
        Assert.Equal("", Shown);
    }

    [Fact]
    public void AnArtefactThatAChestHasBroughtMeanwhileIsNoLongerSold()
    {
        Hub.PlayerProgress.GetArtefactProgressData().completedTutorialStep = ArtefactTutorialController.ArtefactTutorialStep.TribeTutorialShown;
        var offer = Offer("A");
        offer.content.Add(new OnlineReward { id = "spec_artefact_rare", amount = 1 });
        Enter(offer);
        OffersRandomRewardHelper.CheckRandomRewards(offer);
        Assert.Equal("A", Shown);
        // Unlocks the very artefact that was chosen for the offer; it must vanish without a match
        // or a timer.
        ArtefactManager.Instance.UnlockArtefact(Record("A").DecidedArtefactIds!.Single(), "");
        Assert.Equal("", Shown);
    }

    [Fact]
    public void WhatTheCatalogNoLongerHasIsForgotten()
    {
        Enter(Offer("A"), Offer("B"));
        m_offers = [m_offers[1]];
        // The records come back from the save, and entering the shorter list must remove the one
        // of A, not merely hide it.
        Restart();
        EnterAgain();
        Assert.Equal("B", Shown);
        Assert.Null(Manager.GetOfferStoredData("A"));
    }

    /// <summary>
    /// For records that must exist; tests that expect none ask the manager directly and check for
    /// null.
    /// </summary>
    private static SmartOfferData Record(string id) => Manager.GetOfferStoredData(id)!;

    /// <summary>
    /// Only raises the event. Counters such as totalWonMatches stay as they are, so a test sets
    /// them beforehand.
    /// </summary>
    private static void PlayMatch() => EventManager.Instance.Raise(new MatchPlayed());

    private void Enter(params OnlineOffer[] offers)
    {
        m_offers = [.. offers];
        EnterAgain();
    }

    private void EnterAgain()
    {
        // Init comes first, then the list goes into the config, and the single MoveNext makes the
        // manager take it over.
        Manager.Init();
        OnlineController.Instance.m_currentConfig!.m_offers = m_offers;
        Manager.UpdateConfigRoutine().MoveNext();
    }

    /// <summary>
    /// By default 100 coins, shown once, without an end and without a type, so offers made this way
    /// don't push each other out.
    /// </summary>
    private static OnlineOffer Offer(string id, int priority = 1, string type = "", int seconds = 0, int timesShown = 1, string content = "coins") => new()
    {
        id = id, priority = priority, offer_type = type, offer_duration_seconds = seconds, max_offer_shown = timesShown,
        content = [new OnlineReward { id = content, amount = 100 }],
    };
}
