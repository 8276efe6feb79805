using System.Collections;

namespace Mirelo;

/// <summary>The running contest; there is none yet.</summary>
public partial class LeaderboardManager
{
    private static LeaderboardManager? s_instance;

    static LeaderboardManager() => App.OnReset(() => s_instance = null);

    public static LeaderboardManager Instance => s_instance ??= new LeaderboardManager();

    /// <summary>Takes up what the server's catalog brought, before each main menu.</summary>
    public IEnumerator UpdateConfigRoutine()
    {
        yield break;
    }

    public void Init()
    {
    }

    public bool IsLeaderboardActive() => false;

    public bool IsLeaderboardUnlocked() => false;

    public void RecalcAfterOffline()
    {
    }

    public void ScheduleLocalNotifications()
    {
    }
}
