using System.Collections;

namespace Mirelo;

/// <summary>
/// The contests. Matches paid with tokens earn points, simulated players earn theirs beside the player, and the place at the end
/// decides on the reward, which waits until the player claims it. All of it lives in the document's record, so a contest may begin
/// and end while the game is closed.
/// </summary>
public partial class LeaderboardManager : Singleton<LeaderboardManager>
{
    private readonly LeaderboardEventManager m_leaderboardEventManager;

    private bool m_needToShowWelcomePopup;

    public LeaderboardManager() => m_leaderboardEventManager = new LeaderboardEventManager(this);

    public LeaderboardEvent? CurrentLeaderboardEvent => m_leaderboardEventManager.GetCurrentLeaderboard();

    public LeaderboardWinstreakManager WinstreakManager => m_leaderboardWinstreakManager;

    private static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    private static LeaderboardProgressData Record => Progress.GetLeaderboard()!;

    /// <summary>At each start. One from inside the game may follow another document, with contests of its own.</summary>
    public void Init()
    {
        m_leaderboardEventManager.Forget();
        m_needToShowWelcomePopup = false;
    }

    /// <summary>Takes up what the server's catalog brought, before each main menu.</summary>
    public IEnumerator UpdateConfigRoutine()
    {
        if (!IsLeaderboardUnlocked())
            yield break;
        var areLocal = Settings.leaderboard.localLeaderboards;
        var isNews = m_leaderboardEventManager.IsInited || OnlineController.Instance.HasUpdatedConfig;
        if (areLocal || isNews && OnlineController.Instance.m_currentConfig != null)
            m_leaderboardEventManager.Init();
        // When the game started, nobody knew of a contest yet.
        ScheduleLocalNotifications();
    }

    /// <summary>From a number of trophies on, and then for good.</summary>
    public bool IsLeaderboardUnlocked()
    {
        if (Settings.leaderboard == null || Progress.GetLeaderboard() == null)
            return false;
        if (!Progress.IsLeaderboardUnlocked())
        {
            if (Progress.PlayerProgressData.MaxReachedMasteryPoints < Settings.leaderboard.unlocksAfterTrophies)
                return false;
            Progress.LeaderboardUnlocked();
        }
        return MetagameInfo.Instance.TutorialStagesFinished;
    }

    public bool IsLeaderboardActive() => m_leaderboardEventManager.IsActive && IsLeaderboardUnlocked();

    public bool IsLocalLeaderboard() => IsLeaderboardActive() && CurrentLeaderboardEvent is { isLocal: true };

    /// <summary>While a contest runs or is announced, and until the result of the last one is claimed.</summary>
    public bool ShouldShowLeaderboardButton() =>
        NeedToShowResult() || IsLeaderboardUnlocked() && (IsLeaderboardActive() || TimersManager.Instance.SecondsLeft(TimerId.NextLeaderboard) > 0);

    public bool NeedToShowWelcomePopup() => m_needToShowWelcomePopup && IsLeaderboardUnlocked();

    public void OnWelcomePopupShown()
    {
        m_needToShowWelcomePopup = false;
        m_leaderboardEventManager.OnLeaderboardSeen();
        if (CurrentLeaderboardEvent is { } contest)
            AnalyticsController.Instance.OnLeaderboardJoined(Describe(contest, null, withBots: false));
        else
            Log.Info("[Leaderboard] OnWelcomePopupShown() currentEvent is NULL");
    }

    public string? GetCurrentLeaderboardID() => m_leaderboardEventManager.GetCurrentLeaderboardID();

    /// <summary>Sunday is 0; -1 without a contest.</summary>
    public int GetCurrentLeaderboardStartWeekday() => CurrentLeaderboardEvent is { } contest ? (int)contest.GetStartTime().DayOfWeek : -1;

    /// <summary>-1 without a contest.</summary>
    public int GetDaysLeft() => m_leaderboardEventManager.DaysLeft();

    /// <summary>The one that is announced.</summary>
    public LeaderboardEvent? GetNextLeaderboard() => m_leaderboardEventManager.GetNextLeaderboard();

    public bool TryGetNowTime(bool isLocal, out DateTime now) => m_leaderboardEventManager.TryGetNowTime(isLocal, out now);

    /// <summary>For developers.</summary>
    public void ToggleLeaderboard() => m_leaderboardEventManager.ToggleLeaderboard();

    /// <summary>Countdowns stand still while the game is away.</summary>
    public void RecalcAfterOffline()
    {
        if (!IsLeaderboardUnlocked())
            return;
        Log.Info("[Leaderboard] Recalculate after online. Leaderboard");
        if (m_leaderboardEventManager.LastRunningLeaderboardType == LeaderboardEventManager.LeaderboardType.Remote && !ProtectedTime.Instance.IsProtected)
            return;
        if (m_leaderboardEventManager.IsActive)
            m_leaderboardEventManager.StartLeaderboardTimer(Record.currentLeaderboardEndDate);
        else
            m_leaderboardEventManager.StartNextLeaderboardTimer(Record.localLeaderboardStartDate);
    }

    protected override void OnEnabled()
    {
        this.Hear<TimerFired>(OnTimerFired);
        this.Hear<ProtectedTimeSyncEvent>(OnSynchronised);
    }

    /// <summary>When the machine wakes, the protected clock doesn't know yet how long it slept.</summary>
    private void OnSynchronised(ProtectedTimeSyncEvent message)
    {
        if (m_leaderboardEventManager.IsInited)
            RecalcAfterOffline();
    }

    private void OnTimerFired(TimerFired message)
    {
        m_leaderboardEventManager.OnTimerEnded(message.timerId);
        if (message.timerId == TimerId.NextLeaderboard)
            ScheduleLocalNotifications();
    }
}
