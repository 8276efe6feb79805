using System.Collections;

namespace Mirelo;

/// <summary>The running contest; there is none yet.</summary>
public partial class LeaderboardManager
{
    private static readonly AppWide<LeaderboardManager> s_instance = new(() => new LeaderboardManager());

    public static LeaderboardManager Instance => s_instance.Value;

    public LeaderboardEvent? CurrentLeaderboardEvent => null;

    /// <summary>Takes up what the server's catalog brought, before each main menu.</summary>
    public IEnumerator UpdateConfigRoutine()
    {
        yield break;
    }

    public void Init()
    {
    }

    public bool IsLeaderboardActive() => false;

    public bool IsLocalLeaderboard() => false;

    public bool IsLeaderboardUnlocked() => false;

    public bool ShouldShowLeaderboardButton() => false;

    public bool NeedToShowResult() => false;

    public bool NeedToShowWelcomePopup() => false;

    public void OnWelcomePopupShown()
    {
    }

    public string? GetCurrentLeaderboardID() => null;

    /// <summary>Sunday is 0; -1 without a contest.</summary>
    public int GetCurrentLeaderboardStartWeekday() => -1;

    /// <summary>-1 without a contest.</summary>
    public int GetDaysLeft() => -1;

    /// <summary>Counted from 0; -1 without a contest.</summary>
    public int GetPlayerPosition() => -1;

    public LeaderboardState GetCurrentLeaderboardState() => new();

    public void RecalcAfterOffline()
    {
    }

    public void ScheduleLocalNotifications()
    {
    }
}
