/*
 * Tests the screen after a match by driving it as a player would, with taps, keys and waiting.
 * Most tests go through Open, which prepares a match of four, puts the human at the wanted rank,
 * stores the reward and loads the scene. They then read texts and visible objects or raise the
 * events of videos and contests. State lives in shared instances such as the player's progress and
 * the leaderboard, so it has to be set up before the scene is loaded. Where leaving matters,
 * WaitForMenu checks that the menu comes up without errors.
 */
namespace Mirelo.Tests;

public class ResultSceneTests : GameTest
{
    private readonly ScriptedPlayer m_player = new();

    /// <summary>
    /// xUnit creates the class anew for each test case, so this runs before every one. The nickname
    /// lets a test recognize the human's card among the four.
    /// </summary>
    public ResultSceneTests()
    {
        Settings.LoadBuiltIn();
        Hub.PlayerProgress.SetPlayerNickname("PEBBLE");
    }

    private static MetagameInfo Hub => MetagameInfo.Instance;

    private static int Coins => Hub.CurrencyManager.GetStoredAmount(CurrencyType.Soft);

    private static int Trophies => MasteryManager.GetGubMasteryPoints(Hub.PlayerGubSelected);

    [Theory]
    [InlineData(0, 60, 21, "MRL_STR_1ST_PLACE", "MRL_STR_CLAIM", " <sprite=0> 60  <sprite=2> 21", true)]
    [InlineData(1, 20, -3, "MRL_STR_2ND_PLACE", "MRL_STR_CLAIM", " <sprite=0> 20  <sprite=2> -3", false)]
    [InlineData(2, 0, 0, "MRL_STR_3RD_PLACE", "MRL_STR_NEXT", null, false)]
    [InlineData(3, 0, 0, "MRL_STR_DEFEAT", "MRL_STR_NEXT", null, false)]
    public void ItShowsThePlaceAndWhatWasEarned(int rank, int coins, int trophies, string place, string button, string? reward, bool offersVideo)
    {
        // The rank counts from 0. A reward of nothing hides the reward text, which is what null
        // stands for, and turns the button from claim to next.
        Open(rank, MakeReward(coins, trophies));
        Assert.Equal(Localization.GetTranslation(place), ScriptedPlayer.TextOf("Ribbon"));
        Assert.Equal(Localization.GetTranslation(button), ScriptedPlayer.TextOf("Claim"));
        Assert.Equal(offersVideo, ScriptedPlayer.Sees("Video"));
        Assert.Equal(reward, ScriptedPlayer.Sees("Reward") ? ScriptedPlayer.TextOf("Reward") : null);
        var cards = Scenes.FindComponent<EndGameController>()!.m_shortGubCards.Where(card => card.Object.Active).ToList();
        Assert.Equal(4, cards.Count);
        Assert.Equal("PEBBLE", cards[rank].m_playerName.Text);
    }

    [Theory]
    [InlineData(0, 21)]
    [InlineData(1, 2)]
    [InlineData(2, 2)]
    [InlineData(3, 2)]
    [InlineData(1, -2)]
    public void EveryPlaceCelebratesWonTrophiesAndTellsHowManyHaveFewer(int rank, int trophies)
    {
        Open(rank, MakeReward(20, trophies));
        // The cups are named from 1 while ranks start at 0, so rank 2 belongs to "Cups 3". With
        // lost trophies no cup may show, whatever the place.
        Assert.Equal(trophies > 0 ? [rank] : [], Enumerable.Range(0, 4).Where(place => ScriptedPlayer.Sees($"Cups {place + 1}")));
        Assert.True(ScriptedPlayer.Sees("Others"));
    }

    [Fact]
    public void TheCounterShowsTheTrophiesOfAllGubs()
    {
        Hub.PlayerProgress.UnlockGub(GubRaceID.Blob, "", sendVisualEvent: false);
        MasteryManager.AddGubMasteryPoints(GubRaceID.Blob, 40);
        MasteryManager.AddGubMasteryPoints(Hub.PlayerGubSelected, 9);
        Open(0, MakeReward(30, 9));
        // 40 of one Gub and 9 of the selected one make 49. The 9 in the reward are the same ones
        // already booked, and counting them again would show 58.
        Assert.Equal(49, Scenes.FindComponent<RewardFlight>()!.m_trophies.Value);
    }

    [Fact]
    public void TheVideoPaysTheRestOfTheMultipliedRewardAndLeaves()
    {
        Settings.ads.resultScreenMultiplier = 1.5f;
        Open(0, MakeReward(30, 9));
        // Both properties read the current balance at each call, so the values have to be kept
        // before the video pays.
        var (coins, trophies) = (Coins, Trophies);
        EventManager.Instance.Raise(new RewardedVideoRewarded { placement = AdsManager.Placement.Energy });
        // A video watched for another placement must not pay anything here.
        Assert.Equal(coins, Coins);
        EventManager.Instance.Raise(new RewardedVideoRewarded { placement = AdsManager.Placement.ResultScreen });
        // At 1.5 the video owes the extra half: 15 of 30 coins, and 4 of 9 trophies because the
        // 4.5 loses its fraction.
        Assert.Equal((coins + 15, trophies + 4), (Coins, Trophies));
        WaitForMenu();
    }

    [Theory]
    [InlineData(2, false)]
    [InlineData(3, true)]
    public void OnlyALostStreakThatMultipliedCanBeRestored(int streak, bool canRestore)
    {
        OpenLostContest(streak);
        Assert.Equal(canRestore, ScriptedPlayer.Sees("Save streak"));
    }

    [Fact]
    public void WhoeverLeavesAStreakBehindIsAskedOnceMore()
    {
        OpenLostContest(streak: 5);
        // Escape doesn't leave yet but brings up the question about the streak. After the streak
        // is restored, a second Escape goes to the menu without asking again.
        m_player.PressKey(Key.Escape);
        m_player.Run(1);
        m_player.Tap("Restore");
        m_player.Run(1);
        Assert.Equal(5, LeaderboardManager.Instance.GetWinstreak());
        Assert.Equal(" <sprite=0> 10  <sprite=11> 4", ScriptedPlayer.TextOf("Reward"));
        Assert.False(ScriptedPlayer.Sees("Save streak"));
        m_player.PressKey(Key.Escape);
        WaitForMenu();
    }

    [Fact]
    public void RefusingTheStreakLeadsOut()
    {
        OpenLostContest(streak: 5);
        m_player.Tap("Claim");
        m_player.Run(1);
        m_player.Tap("No");
        WaitForMenu();
        // The streak is checked after the menu has appeared, so refusing both leads out and leaves
        // the loss in place.
        Assert.Equal(0, LeaderboardManager.Instance.GetWinstreak());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void NobodyPaysForAStreakOfAContestThatHasEnded(bool isBeingAsked)
    {
        OpenLostContest(streak: 5);
        // The contest ends either while the question is open or before the player tries to leave.
        // In the first case the question has to give way by itself, in the second it must not come
        // up at all.
        if (isBeingAsked)
            Leave();
        EventManager.Instance.Raise(new LeaderboardEnded());
        Assert.False(ScriptedPlayer.Sees("Save streak"));
        if (!isBeingAsked)
            Leave();
        WaitForMenu();

        void Leave()
        {
            m_player.Tap("Claim");
            m_player.Run(1);
        }
    }

    [Fact]
    public void ClicksLeftOverFromTheBattleDontLeaveAtOnce()
    {
        // Loaded directly, since Open would let four seconds pass and the button would be ready by
        // then. Tap throws as long as the button can't be used.
        m_player.Load("ResultScene");
        Assert.Throws<InvalidOperationException>(() => m_player.Tap("Claim"));
        m_player.Run(1.5f);
        m_player.Tap("Claim");
        WaitForMenu();
    }

    [Fact]
    public void WhoeverIsInAHurryStillReadsOfTheNewRank()
    {
        // The flag has to be set before the scene loads. The early tap on the button must then
        // bring the popup first, and the menu follows only after it is confirmed.
        Hub.SetNeedShowGubLeveledUp(true);
        m_player.Load("ResultScene");
        m_player.Run(1.3f);
        m_player.Tap("Claim");
        m_player.Run(3);
        Assert.NotNull(Scenes.FindComponent<MaxReachedPopup>());
        m_player.Tap("MRL_STR_OK");
        WaitForMenu();
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void ARankThatOnlyTheVideoBroughtIsToldToo(int ranks)
    {
        Hub.PlayerProgress.UpgradeGubLevel(Hub.PlayerGubSelected, "", sendVisualEvent: false);
        // With two ranks, one is already waiting to be shown and the video brings the other; with
        // one, it is the video's alone.
        Hub.SetNeedShowGubLeveledUp(ranks > 1);
        Open(0, MakeReward(30, 200));
        EventManager.Instance.Raise(new RewardedVideoRewarded { placement = AdsManager.Placement.ResultScreen });
        // One popup is confirmed per rank. If one were missing the tap would fail, and if there
        // were one too many the menu wouldn't be reached.
        for (; ranks > 0; ranks--)
        {
            m_player.Run(1.5f);
            m_player.Tap("MRL_STR_OK");
        }
        WaitForMenu();
    }

    [Fact]
    public void ItAlsoRunsWithoutAMatch()
    {
        // Without players the screen falls back to a reward of 10 and 5 instead of failing.
        MatchInfo.instance.playersInfos = null;
        m_player.Load("ResultScene");
        m_player.Run(4);
        Assert.Equal(" <sprite=0> 10  <sprite=2> 5", ScriptedPlayer.TextOf("Reward"));
        Assert.Empty(Errors);
    }

    private void OpenLostContest(int streak)
    {
        // Gives the player enough hard currency to buy the streak back, so that a refusal can't
        // come from an empty purse.
        Hub.CurrencyManager.IncreaseBalance(CurrencyType.Hard, 100, "", "", "");
        Hub.SetIsLeaderboardMatch(true);
        Hub.PlayerProgress.UpdateLeaderboardWinsteak(streak, evenIfThereIsNoLeaderboard: true);
        // The streak has to exist before the loss is reported, as this call is what ends it and
        // leaves something to restore.
        LeaderboardManager.Instance.OnLeaderboardMatchEnded(won: false);
        Open(1, MakeReward(10, 0));
    }

    /// <summary>The reward was paid before, as the battle does.</summary>
    private void Open(int rank, Reward reward)
    {
        Hub.MatchSettingsOverride = new MatchSettings { numEnemies = 3 };
        MatchPreparer.Prepare();
        var roster = MatchInfo.instance.playersInfos!;
        var human = roster[0];
        // The order of the roster is the order of the places. The human stands first after Prepare
        // and is moved to the index of the rank, which with three enemies may be 0 to 3.
        roster.RemoveAt(0);
        roster.Insert(rank, human);
        Hub.SaveCachedReward(reward);
        m_player.Load("ResultScene");
        m_player.Run(4);
    }

    private void WaitForMenu()
    {
        m_player.WaitFor(() => Scenes.Current.Name == "StageSelectScene", what: "the main menu");
        Assert.Empty(Errors);
    }

    private static Reward MakeReward(int coins, int trophies) => new() { trophies = trophies, currencies = { [CurrencyType.Soft] = coins } };
}
