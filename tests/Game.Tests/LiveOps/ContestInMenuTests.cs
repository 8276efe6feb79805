/*
 * Plays through what the menu shows of a contest: its button, popups, tokens, result and the
 * ribbon of win streaks. EnterMenu lets the manager look at the time and then loads the menu
 * scene. Tests move the clock through Now, and where the menu is already open they mostly raise
 * the timer's message themselves, since a jump of the clock is not a countdown that runs out. What
 * the popups do is read from the scene, the manager and the wallet.
 */
using Mirelo.Content;

namespace Mirelo.Tests;

public class ContestInMenuTests : LiveOpsTest
{
    private readonly ScriptedPlayer m_player = new();

    private static LeaderboardManager Manager => LeaderboardManager.Instance;

    [Fact]
    public void TheRibbonMovesToTheStepThatCountsNow()
    {
        // Four wins reach the step that begins at three, and the loss leads back to the one at
        // zero. The ribbon first lights the old step and moves to the new one within two seconds.
        Settings.leaderboard.winstreakMultipliers = [new() { winCount = 0, multiplierValue = 1 }, new() { winCount = 3, multiplierValue = 1.5f }];
        Hub.PlayerProgress.UpdateLeaderboardWinsteak(4, true);
        Manager.m_leaderboardWinstreakManager.OnMatchResult(won: false);
        var ribbon = new SceneObject("Canvas").Add<Canvas>().AddWinstreakRibbon();
        ribbon.Init(showVictory: false, isEndMatchScreen: true);
        Assert.Equal([false, true], Lit());
        m_player.Run(2);
        Assert.Equal([true, false], Lit());

        IEnumerable<bool> Lit() => ribbon.Object.GetAllInChildren<LeaderboardWinstreakMultiplier>().Select(step => step.m_active.ActiveSelf);
    }

    [Fact]
    public void TheMenuLeadsThroughAContest()
    {
        EnterMenu();
        // The contest is only announced so far, so a match doesn't count yet.
        Assert.False(IsMatchMarked());
        m_player.Tap("Contest");
        Assert.Equal(InfoLeaderboardType.FutureEvent, Scenes.FindComponent<LeaderboardInfoPopup>()!.m_type);

        // It begins before the player's eyes.
        m_player.Run(1);
        Now += TimeSpan.FromHours(1);
        EventManager.Instance.Raise(new TimerFired { timerId = TimerId.NextLeaderboard });
        m_player.Run(1.5f);
        Assert.NotNull(Scenes.FindComponent<LeaderboardPopup>());
        Assert.True(IsMatchMarked());
        m_player.Tap("Contest rules");
        m_player.Run(1);
        Assert.Equal(InfoLeaderboardType.Info, Scenes.FindComponent<LeaderboardInfoPopup>()!.m_type);

        // And it ends so, with all popups about it.
        Now += TimeSpan.FromDays(2);
        EventManager.Instance.Raise(new TimerFired { timerId = TimerId.Leaderboard });
        m_player.Run(2);
        // The list of places and the rules are both open when the contest ends, and neither may
        // stay behind.
        Assert.Null(Scenes.FindComponent<LeaderboardPopup>());
        Assert.Null(Scenes.FindComponent<LeaderboardInfoPopup>());
        m_player.Tap("Claim result");
        m_player.Run(1);
        Assert.Equal((false, false), (Manager.NeedToShowResult(), Manager.NeedToShowWelcomePopup()));
        Assert.False(IsMatchMarked());
        Assert.Empty(Errors);

        static bool IsMatchMarked() => Scenes.FindComponent<MenuPlayButton>()!.m_playButtonLeaderboardPart!.ActiveSelf;
    }

    [Fact]
    public void TheButtonShowsTheResultOfAContestThatEndsInTheMenu()
    {
        // One MoveNext runs the routine up to its first yield, which is enough to announce the
        // contest. An hour later the menu opens on one that has begun.
        Manager.UpdateConfigRoutine().MoveNext();
        Now += TimeSpan.FromHours(1);
        EnterMenu();
        m_player.Tap(Scenes.FindComponent<LeaderboardInfoPopup>()!.OkButton()!.Object);
        m_player.Run(1);
        m_player.PressKey(Key.Escape);
        m_player.Run(1);

        // The place was asked for before the points came, as every report does.
        AnalyticsController.Instance.GetGlobalProperties();
        // Enough points for the first place. The result must count them although the place was
        // already worked out before.
        Wallet.IncreaseBalance(CurrencyType.LeaderboardPoint, 100000, "", "", "");
        Now += TimeSpan.FromDays(2);
        EventManager.Instance.Raise(new TimerFired { timerId = TimerId.Leaderboard });
        m_player.Run(1);
        m_player.Tap("Contest");
        m_player.Run(2);
        Assert.Equal("#1", Scenes.FindComponent<GachaOpeningScene>()!.m_leaderboardYourPlaceText.Text);
        m_player.Tap("Claim result");
        TakeRewards(m_player);
        // With its reward taken, the contest leaves nothing for the button to lead to.
        Assert.False(Scenes.FindComponent<MainMenuLeaderboardButtonController>()!.m_leaderboardButton.Active);
    }

    [Fact]
    public void TheMenuWelcomesToARunningContestAndHandsOutTokens()
    {
        Manager.UpdateConfigRoutine().MoveNext();
        Now += TimeSpan.FromHours(1);
        EnterMenu();
        m_player.Tap(Scenes.FindComponent<LeaderboardInfoPopup>()!.OkButton()!.Object);
        m_player.Run(1.5f);
        Assert.NotNull(Scenes.FindComponent<LeaderboardPopup>());

        // More than a day after the start, so the first daily tokens are due.
        Now += TimeSpan.FromHours(25);
        EnterMenu();
        var popup = Scenes.FindComponent<DailyTokensPopup>()!;
        m_player.Tap(popup.OkButton()!.Object);
        // A second click on the popup that was just confirmed. The tokens must be added only once,
        // so the sum below holds one daily portion.
        popup.CloseOrOkClicked();
        m_player.Run(1);
        Assert.Equal(Settings.leaderboard.startingTokens + Settings.leaderboard.dailyTokens, Wallet.GetStoredAmount(CurrencyType.LeaderboardToken));
    }

    [Fact]
    public void TodaysTokensAreCoinsWhenTheContestEndsBeforeTheyAreTaken()
    {
        Manager.UpdateConfigRoutine().MoveNext();
        Now += TimeSpan.FromHours(1);
        Manager.UpdateConfigRoutine().MoveNext();
        // The welcome is marked as shown, so that the menu opens with the daily tokens instead.
        Manager.OnWelcomePopupShown();
        Now += TimeSpan.FromHours(25);
        EnterMenu();
        // The contest ends while the popup is open. The tokens, still not taken, have no use left
        // and are paid as coins.
        Now += TimeSpan.FromDays(1);
        EventManager.Instance.Raise(new TimerFired { timerId = TimerId.Leaderboard });
        m_player.Tap(Scenes.FindComponent<DailyTokensPopup>()!.OkButton()!.Object);
        m_player.Run(1);
        Assert.Equal(TokenManager.ConvertTokensToCoins(Settings.leaderboard.dailyTokens), Wallet.GetStoredAmount(CurrencyType.Soft));
    }

    [Fact]
    public void TheButtonStaysUntilTheAnnouncedContestBegins()
    {
        EnterMenu();
        var button = Scenes.FindComponent<MainMenuLeaderboardButtonController>()!.m_leaderboardButton;
        TimersManager.Instance.SetupTimer(TimerId.NextLeaderboard, 0.4f);
        // Only 0.2 of the 0.4 seconds are left, which is nothing when counted in whole seconds.
        // The button must not go before the timer has really run out.
        m_player.Run(0.2f);
        Assert.True(button.Active);
    }

    [Fact]
    public void TheButtonGoesWithAContestThatCameAndWentWhileTheMachineSlept()
    {
        AppController.Create();
        EnterMenu();
        var button = Scenes.FindComponent<MainMenuLeaderboardButtonController>()!.m_leaderboardButton;
        Assert.True(button.Active);
        // Four days cover both the beginning and the end of the announced contest.
        Now += TimeSpan.FromDays(4);
        // Disposing the pause resumes the game. No timer message is raised here, so the return
        // alone must bring the button up to date.
        App.Pause().Dispose();
        Assert.False(button.Active);
    }

    private void EnterMenu()
    {
        Manager.UpdateConfigRoutine().MoveNext();
        // Otherwise the greeting could stand in front of what the tests want to tap.
        Hub.PlayerProgress.SetGreetingShown(true);
        m_player.Load("StageSelectScene");
        m_player.Run(1.5f);
    }
}
