/*
 * Takes local contests through their life: announcement, start, matches paid with tokens, end, a
 * pending reward and the pause before the next one. Time is the settable Now, and the manager
 * takes note of it when EnterMenu is called or a TimerFired message is raised. A contest needs two
 * looks to begin: one announces it, another after its start time starts it, and StartContest does
 * both. Next adds a restart if wanted, and PlayMatch pays, wins or loses and books the points.
 * Manager, Record and Tokens are read anew at each use, so they stay valid after a restart or a
 * change of the progress document.
 */
namespace Mirelo.Tests;

public class LeaderboardTests : LiveOpsTest
{
    private static LeaderboardManager Manager => LeaderboardManager.Instance;

    private static LeaderboardProgressData Record => Hub.PlayerProgress.GetLeaderboard()!;

    private static int Tokens => Wallet.GetStoredAmount(CurrencyType.LeaderboardToken);

    /// <summary>In each case the game ends after every step, or never.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AContestGoesFromItsTeaserToItsRewardAndTheNextOne(bool restarts)
    {
        EnterMenu();
        Assert.True(Manager.ShouldShowLeaderboardButton());
        Assert.False(Manager.IsLeaderboardActive());
        Next(TimeSpan.FromHours(1.5), restarts);
        Assert.True(Manager.IsLeaderboardActive());
        Assert.Equal(Settings.leaderboard.startingTokens, Tokens);
        var id = Manager.GetCurrentLeaderboardID();

        PlayMatch(won: true);
        Next(TimeSpan.FromHours(5), restarts);
        // A won match has cost one token and brought 10 points, and five hours later the same
        // contest still runs.
        Assert.Equal((id, 10, Settings.leaderboard.startingTokens - 1), (Manager.GetCurrentLeaderboardID(), Wallet.GetStoredAmount(CurrencyType.LeaderboardPoint), Tokens));

        Next(TimeSpan.FromDays(3), restarts);
        Assert.False(Manager.IsLeaderboardActive());
        var result = Assert.Single(Record.pendingRewards);
        Assert.Equal((id, 10), (result.leaderboardId, result.resultPoints));
        // An unclaimed reward waits: another day neither loses nor doubles it.
        Next(TimeSpan.FromDays(1), restarts);
        result = Assert.Single(Record.pendingRewards);
        Manager.OnRewardsClaimed(result);

        Next(TimeSpan.FromDays(1), restarts);
        Assert.Empty(Record.pendingRewards);
        Assert.False(Manager.ShouldShowLeaderboardButton(), "The matches of the pause are still to be played");
        // The pause is counted in matches, which are struck out here instead of being played.
        Record.leaderboardCooldownPendingMatches = 0;
        // Without saving, the variant that restarts would read the old count again.
        Hub.PlayerProgress.SaveToPrefs(false);
        // The first step announces the next contest, the second one goes past its start.
        Next(TimeSpan.FromDays(1), restarts);
        Next(TimeSpan.FromHours(1.5), restarts);
        Assert.NotEqual(id, Manager.GetCurrentLeaderboardID());
        Assert.Equal(2, Record.totalLeaderboardsBeingPlayed);
        Assert.Equal(0, Wallet.GetStoredAmount(CurrencyType.LeaderboardPoint));
    }

    [Fact]
    public void ThePlayerIsCalledBackWithoutHavingBeenAwayBefore()
    {
        // Long enough for tokens on two further days. Counted from the announcement, the clock
        // goes to hour 1, 26, 50 and 74, and the last is past the end, at most 1 + 72 = 73.
        Settings.data.LocalLeaderboards.eventDuration = (int)TimeSpan.FromDays(3).TotalSeconds;
        NotificationsManager.Setup();
        var device = NotificationsManager.Instance.Get<DeviceNotifications>()!;
        EnterMenu();
        Assert.Equal(["LeaderboardStart"], Scheduled());

        Now += TimeSpan.FromHours(1);
        EventManager.Instance.Raise(new TimerFired { timerId = TimerId.NextLeaderboard });
        // In ordinal order, as Scheduled sorts them. The first one calls for daily tokens, so
        // running[1..] is the state in which no such call is planned.
        string[] running = ["LeaderboardDailyTokens", "LeaderboardEndSoon", "LeaderboardEnded", "LeaderboardReward"];
        Assert.Equal(running, Scheduled());
        Now += TimeSpan.FromHours(25);
        EnterMenu();
        // The tokens are ready and not yet taken, so there is no later moment to announce. Taking
        // them plans the next call.
        Assert.Equal(running[1..], Scheduled());
        TokenManager.RefillDailyTokens(1);
        Assert.Equal(running, Scheduled());
        Now += TimeSpan.FromDays(1);
        TokenManager.RefillDailyTokens(1);
        // The next tokens would come no earlier than the end of the contest, so taking these plans
        // no further call.
        Assert.Equal(running[1..], Scheduled());

        Now += TimeSpan.FromDays(1);
        EventManager.Instance.Raise(new TimerFired { timerId = TimerId.Leaderboard });
        Manager.OnRewardsClaimed(Assert.Single(Record.pendingRewards));
        Assert.Empty(Scheduled());

        IEnumerable<string> Scheduled() => device.Scheduled.Select(notification => notification.data).Order(StringComparer.Ordinal);
    }

    [Fact]
    public void AMatchThatOutlastsTheContestChangesNothingOfItsResult()
    {
        StartContest();
        PlayMatch(won: true);
        // This second match is paid while the contest runs and ends only after it.
        Manager.PayForMatch();
        Now += TimeSpan.FromDays(2);
        EventManager.Instance.Raise(new TimerFired { timerId = TimerId.Leaderboard });
        Assert.Equal(0, GameManager.GetMatchReward(0, forfeitedGame: false, prematch: false).GetCurrency(CurrencyType.LeaderboardPoint));
        Manager.OnLeaderboardMatchEnded(won: true);
        // Even points that still reach the wallet must not alter the result, which was fixed at 10
        // when the contest ended.
        Wallet.IncreaseBalance(CurrencyType.LeaderboardPoint, 10, "", "", "");
        EnterMenu();
        Restart();
        EnterMenu();
        Assert.Equal(10, Assert.Single(Record.pendingRewards).resultPoints);
    }

    /// <summary>One that was announced here begins in that moment.</summary>
    [Fact]
    public void WhoLooksAwayWhileAnotherComputersProgressIsTakenKeepsItsContest()
    {
        AppController.Create();
        EnterMenu();
        // Going through text gives a separate document that shares no objects with the current
        // progress.
        var other = MireloJson.DeserializeObject<PlayerProgressData>(MireloJson.SerializeObject(Hub.PlayerProgress.GetFullData()));
        other.leaderboard.lastStartedLeaderboardId = other.leaderboard.lastAddedLocalLbId = "Other";
        MetagameInfo.ReloadPlayerProgress(other, AppConfig.CurrentSaveVersion);
        // By now the contest announced on this computer is due, and the return from the pause
        // would start it if it ignored the document just taken.
        Now += TimeSpan.FromHours(1.5);
        App.Pause().Dispose();
        Frame();
        Assert.Equal("Other", Record.lastStartedLeaderboardId);
    }

    /// <summary>The cloud's copy is older than the contest that runs here when it is taken.</summary>
    [Fact]
    public void AnotherDocumentTakesPartFromItsOwnBeginning()
    {
        EnterMenu();
        // The text is a snapshot from before the start, with no tokens, match or points in it.
        var cloud = MireloJson.SerializeObject(Hub.PlayerProgress.GetFullData());
        StartContest();
        PlayMatch(won: true);
        Assert.True(MetagameInfo.ReloadPlayerProgress(MireloJson.DeserializeObject<PlayerProgressData>(cloud), AppConfig.CurrentSaveVersion));
        Manager.Init();
        Assert.False(Manager.NeedToShowWelcomePopup());
        EnterMenu();
        // The full starting amount: the token spent under the former document isn't missing here.
        Assert.Equal(Settings.leaderboard.startingTokens, Tokens);

        PlayMatch(won: true);
        Restart();
        EnterMenu();
        // Only the match played under this document counts; 20 would mean that the former one's
        // points had survived.
        Assert.Equal(10, Wallet.GetStoredAmount(CurrencyType.LeaderboardPoint));
    }

    [Fact]
    public void TheProgressOfAnotherDeviceBringsItsOwnContest()
    {
        StartContest();
        var text = MireloJson.SerializeObject(Hub.PlayerProgress.PlayerProgressData);
        MetagameInfo.ReloadPlayerProgress(MireloJson.DeserializeObject<PlayerProgressData>(text), AppConfig.CurrentSaveVersion);
        // An empty configuration forgets the contests planned here, so the other one can only come
        // from the record.
        OnlineController.Instance.m_currentConfig = new OnlineConfig();
        Record.lastAddedLocalLbId = Record.lastStartedLeaderboardId = Record.lastPlayedLeaderboardId = "other";
        // Begun five hours ago, so it is still running now and over three days later.
        Record.localLeaderboardStartDate = Now.AddHours(-5);
        Manager.Init();
        EnterMenu();
        Assert.Equal("other", Manager.GetCurrentLeaderboardID());

        Now += TimeSpan.FromDays(3);
        EnterMenu();
        Assert.Equal("other", Assert.Single(Record.pendingRewards).leaderboardId);
    }

    [Fact]
    public void AMatchWithoutOpponentsCostsNoToken()
    {
        StartContest();
        var tokens = Tokens;
        // Without opponents the matchmaking can't start a match. It leads back to the menu and
        // returns the token just paid.
        Settings.general.defaultEnemiesAmount = 0;
        Manager.PayForMatch();
        Assert.Equal(tokens - 1, Tokens);
        Scenes.Load("MatchMakingScene");
        Run(0.1f);
        Assert.Equal((tokens, "StageSelectScene"), (Tokens, Scenes.Current.Name));

        Manager.PayForMatch();
        Manager.OnLeaderboardMatchEnded(won: true);
        // This match was played to its end, so its token is spent, and a failure after that must
        // not return it.
        FailedStart.GoToMenu("Something else");
        Assert.Equal(tokens - 1, Tokens);
    }

    [Fact]
    public void ACountdownThatEndsAMomentEarlyGoesOn()
    {
        StartContest();
        // The message comes three seconds before the end. The manager has to compare with the
        // clock, keep the contest open and set the timer again for the rest.
        Now = Manager.CurrentLeaderboardEvent!.GetEndTime().AddSeconds(-3);
        EventManager.Instance.Raise(new TimerFired { timerId = TimerId.Leaderboard });
        Assert.True(Manager.IsLeaderboardActive());
        Assert.Equal(3, TimersManager.Instance.SecondsLeft(TimerId.Leaderboard));
    }

    [Fact]
    public void SettingTheClockBackPaysNothingTwice()
    {
        StartContest();
        var start = Now;
        Now += TimeSpan.FromDays(3);
        EnterMenu();
        Manager.OnRewardsClaimed(Assert.Single(Record.pendingRewards));
        // Back at the start, the claimed contest is due once more by the clock. It must neither
        // run again nor leave a second reward when its end passes anew.
        Now = start;
        EnterMenu();
        Assert.False(Manager.IsLeaderboardActive());
        Now += TimeSpan.FromDays(3);
        Restart();
        EnterMenu();
        Assert.Empty(Record.pendingRewards);
    }

    [Fact]
    public void AContestOfAClockThatWasYearsAheadEndsWithItsResult()
    {
        StartContest();
        PlayMatch(won: true);
        // Seen from here, the contest begins years in the future. Waiting for its end would block
        // all others, so it ends at once with the points it has.
        Now = Now.AddYears(-4);
        Restart();
        EnterMenu();
        Assert.Equal(10, Assert.Single(Record.pendingRewards).resultPoints);
        Record.leaderboardCooldownPendingMatches = 0;
        // With no matches of the pause left and some hours gone, the next contest may be
        // announced.
        Now += TimeSpan.FromHours(7);
        EnterMenu();
        Assert.True(Manager.ShouldShowLeaderboardButton());
    }

    [Fact]
    public void WhoPlaysAContestStaysInItWhenAnEarlierOneAppears()
    {
        StartContest();
        PlayMatch(won: true);
        var id = Manager.GetCurrentLeaderboardID();
        Restart();
        // It began two days ago and ends tomorrow, so by its dates it is running too. The one in
        // which the player already has points keeps its place.
        var earlier = new LeaderboardEvent { id = "earlier", num_players = 2, isLocal = true };
        earlier.SetStartTime(Now.AddDays(-2));
        earlier.SetEndTime(Now.AddDays(1));
        OnlineController.Instance.m_currentConfig!.GetLeaderboardEvents().Add(earlier);
        EnterMenu();
        Assert.Equal((id, 10), (Manager.GetCurrentLeaderboardID(), Wallet.GetStoredAmount(CurrencyType.LeaderboardPoint)));
    }

    [Fact]
    public void AMendedConfigurationShortensAPauseThatHasBegun()
    {
        EnterMenu();
        // More than the settings allow. The next look at the menu lowers the count to their value.
        Record.leaderboardCooldownPendingMatches = 500;
        EnterMenu();
        Assert.Equal(Settings.data.LocalLeaderboards.matchesCooldown, Record.leaderboardCooldownPendingMatches);
    }

    [Fact]
    public void TheServersContestsAreForgottenWhenItTakesThemBack()
    {
        EnterMenu();
        // The record claims a contest from the server, while the configuration holds none. After
        // the next start the local ones must be back in use.
        Record.lastRunningLeaderboardType = LeaderboardEventManager.LeaderboardType.Remote;
        Restart();
        EnterMenu();
        Assert.Equal(LeaderboardEventManager.LeaderboardType.Local, Record.lastRunningLeaderboardType);
    }

    [Fact]
    public void DailyTokensComeOnceHoweverLongThePlayerWasAway()
    {
        StartContest();
        var first = Record.lastTokensRefillDate;
        // Moves the end out of the way, so that the contest still runs after the three days below.
        Manager.CurrentLeaderboardEvent!.SetEndTime(Now.AddDays(9));
        Now = first.AddDays(3).AddHours(2);
        Assert.True(TokenManager.ShouldGiveDailyTokens(out var amount));
        TokenManager.RefillDailyTokens(amount);
        Assert.Equal(Settings.leaderboard.startingTokens + Settings.leaderboard.dailyTokens, Tokens);
        // Three days and two hours after the first tokens, the next ones are due at the same hour
        // of the day: 24 - 2 = 22 hours.
        Assert.Equal(22, TokenManager.SecondsTillNextDailyTokensRefill(Manager.CurrentLeaderboardEvent) / 3600, 3);
        // A clock that is set back, from a day or from years ahead, brings none at once and the next ones in a day.
        Now = first.AddDays(-2);
        // The day now counts from the moment at which the clock was set back: nothing after 23
        // hours, tokens again after 24.
        Assert.False(TokenManager.ShouldGiveDailyTokens(out _));
        Now += TimeSpan.FromHours(23);
        Assert.False(TokenManager.ShouldGiveDailyTokens(out _));
        Now += TimeSpan.FromHours(1);
        Assert.True(TokenManager.ShouldGiveDailyTokens(out _));
    }

    /// <summary>A purchase may be paid out only at the next start.</summary>
    [Theory]
    [InlineData(1, 15, 0)]
    [InlineData(72, 0, 75)]
    public void BoughtTokensThatComeAfterTheContestAreWorthCoins(int hoursLater, int tokens, int coins)
    {
        StartContest();
        RewardManager.KeepForLater([new Reward { currencies = { [CurrencyType.LeaderboardToken] = 15 } }], "contest_tokens");
        // After one hour the contest still runs and the 15 tokens arrive as such. After 72 hours
        // it is over, and they are paid as 75 coins, five for each.
        Next(TimeSpan.FromHours(hoursLater), restarts: true);
        // The second round looks again after another start: what was paid out must not come twice.
        for (var start = 0; start < 2; start++)
        {
            RewardManager.ShowAllUnopenedGachas(null);
            Run(1);
            Assert.Equal((Settings.leaderboard.startingTokens + tokens, coins), (Tokens, Wallet.GetStoredAmount(CurrencyType.Soft)));
            Next(TimeSpan.Zero, restarts: true);
        }
    }

    [Theory]
    [InlineData(4, 1)]
    [InlineData(0, 3)]
    [InlineData(9, 0)]
    public void TheFirstTierThatReachesThePlacePays(int place, int coins)
    {
        var contest = new LeaderboardEvent
        {
            rewards = [Tier(0, 9), Tier(3, 3), Tier(1, 2), Tier(5, 1)],
        };
        Assert.Equal(coins, Manager.GetRewardForPlace(contest, place)?.GetCurrency(CurrencyType.Soft) ?? 0);

        static LeaderboardRewardTier Tier(int position, int coins) => new() { position = position, reward = new OnlineReward { id = "coins", amount = coins } };
    }

    /// <summary>Whether one looks once or every hour, all that was due is played once.</summary>
    [Fact]
    public void SimulatedPlayersCatchUp()
    {
        StartContest();
        var contest = Manager.CurrentLeaderboardEvent!;
        var end = contest.GetEndTime();
        // Looks in every hour of the contest. The second look at the same moment must not let
        // anyone play, and no single hour may bring more than 100 matches in all.
        for (; Now < end; Now += TimeSpan.FromHours(1))
        {
            var before = Hub.PlayerProgress.GetLeaderboardBots()!.bots!.Sum(bot => bot.won + bot.lost);
            Manager.GetCurrentLeaderboardState();
            var after = Hub.PlayerProgress.GetLeaderboardBots()!.bots!.Sum(bot => bot.won + bot.lost);
            Manager.GetCurrentLeaderboardState();
            Assert.Equal(after, Hub.PlayerProgress.GetLeaderboardBots()!.bots!.Sum(bot => bot.won + bot.lost));
            Assert.InRange(after - before, 0, 100);
        }
        // The clock has reached the end, so this last look sees the final standings: 20 different
        // names, sorted by points, with the highest first.
        var state = Manager.GetCurrentLeaderboardState();
        Assert.Equal(20, state.data!.Select(entry => entry.playerName).Distinct().Count());
        Assert.Equal(state.data!.Select(entry => entry.points).OrderDescending(), state.data!.Select(entry => entry.points));
        Assert.All(Hub.PlayerProgress.GetLeaderboardBots()!.bots!, bot => Assert.InRange(bot.won + bot.lost, 1, 80));
    }

    /// <summary>Even if the same names are drawn again after the player took one of them.</summary>
    [Fact]
    public void NobodyElseInAContestIsCalledLikeThePlayer()
    {
        StartContest();
        var taken = DrawNames()[0];
        Hub.PlayerProgress.SetPlayerNickname(taken);
        // The same seed would draw the same names again, so the player's new nickname is missing
        // only if it is left out on purpose.
        Assert.DoesNotContain(taken, DrawNames());

        List<string> DrawNames()
        {
            Rng.Seed(1);
            LeaderboardBots.Reset(Manager.CurrentLeaderboardEvent);
            return [.. Hub.PlayerProgress.GetLeaderboardBots()!.bots!.Select(bot => bot.name)];
        }
    }

    [Fact]
    public void ALostDateMakesNobodyPlayTheSameDaysAgain()
    {
        StartContest();
        Now += TimeSpan.FromDays(1.5);
        Manager.GetCurrentLeaderboardState();
        var group = Hub.PlayerProgress.GetLeaderboardBots()!;
        var played = group.bots!.Sum(bot => bot.won + bot.lost);
        // With its date gone, the group can't tell which days were already played. Up to 10 more
        // matches are tolerated, but not the whole day and a half again.
        group.nextDayDate = default;
        Manager.GetCurrentLeaderboardState();

        Assert.InRange(group.bots!.Sum(bot => bot.won + bot.lost) - played, 0, 10);
    }

    [Fact]
    public void ThePlayButtonBeforeAMatchTellsWhetherItCounts()
    {
        Assert.False(ShowsBadge());
        StartContest();
        Assert.True(ShowsBadge());
        // A running contest isn't enough: with no token left the next match can't count, so the
        // badge has to go.
        Wallet.TryToSpend(CurrencyType.LeaderboardToken, Tokens, "", "", "");
        Assert.False(ShowsBadge());

        static bool ShowsBadge()
        {
            // Each call builds its own canvas and popup and destroys them at the end, so the badge
            // reflects the state of this moment and not that of an earlier popup.
            var canvas = new SceneObject("PopupCanvas").Add<Canvas>().Object;
            var popups = new StageSelectionPreMatchPopupController(Resources.Require<Template<PopupPreMatch>>("Popups/PreMatch"), canvas);
            popups.ShowPrematchInfoPopup(HexMapProgress.GetInitialCell()!, "Hex");
            Run(1);
            var shown = popups.prematchInfoPopup!.m_playBtn.m_playButtonLeaderboardPart is { ActiveSelf: true };
            canvas.Destroy();
            return shown;
        }
    }

    /// <summary>
    /// The manager's part of entering the menu, without loading the scene. A single MoveNext runs
    /// its routine up to the first yield.
    /// </summary>
    private static void EnterMenu()
    {
        Manager.UpdateConfigRoutine().MoveNext();
        Frame();
    }

    /// <summary>
    /// Leaves the clock at about the beginning of the contest, with the starting tokens in the
    /// wallet and no match played.
    /// </summary>
    private void StartContest()
    {
        EnterMenu();
        Now += TimeSpan.FromHours(1);
        EnterMenu();
        Assert.True(Manager.IsLeaderboardActive());
    }

    private void Next(TimeSpan later, bool restarts)
    {
        if (restarts)
            Restart();
        Now += later;
        EnterMenu();
    }

    /// <summary>
    /// Needs a running contest and a token. The streak is read after the match has been reported,
    /// so it includes this one. No battle is played, so the points are booked here by hand: 10 for
    /// a first win.
    /// </summary>
    private static void PlayMatch(bool won)
    {
        Manager.PayForMatch();
        Assert.True(Hub.IsLeaderboardMatch());
        Manager.OnLeaderboardMatchEnded(won);
        Wallet.IncreaseBalance(CurrencyType.LeaderboardPoint, Manager.GetPointsForWinstreak(won, Manager.GetWinstreak()), "", "", "");
    }
}
