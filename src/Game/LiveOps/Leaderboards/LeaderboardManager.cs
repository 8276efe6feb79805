using System.Collections;

namespace Mirelo;

/// <summary>The running contest; there is none yet.</summary>
public partial class LeaderboardManager
{
    private static readonly AppWide<LeaderboardManager> s_instance = new(() => new LeaderboardManager());

    public static LeaderboardManager Instance => s_instance.Value;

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
