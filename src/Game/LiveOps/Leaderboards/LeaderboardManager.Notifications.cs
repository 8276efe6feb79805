namespace Mirelo;

// What calls the player back to a contest. Those whose time has passed are dropped by the notifications' own manager.
public partial class LeaderboardManager
{
    private static readonly LocalNotificationsId[] s_notifications =
    [
        LocalNotificationsId.LeaderboardEndSoon, LocalNotificationsId.LeaderboardEnded, LocalNotificationsId.LeaderboardStart,
        LocalNotificationsId.LeaderboardReward, LocalNotificationsId.LeaderboardDailyTokens,
    ];

    public void ScheduleLocalNotifications()
    {
        if (!IsLeaderboardUnlocked())
            return;
        var notifications = NotificationsManager.Instance;
        foreach (var id in s_notifications)
            notifications.CancelLocalNotification(id);
        if (CurrentLeaderboardEvent is { } contest)
        {
            var end = contest.GetEndTime();
            notifications.ScheduleLocalNotification(LocalNotificationsId.LeaderboardEndSoon, OnDevice(end.AddHours(-12)));
            notifications.ScheduleLocalNotification(LocalNotificationsId.LeaderboardEnded, OnDevice(end));
            notifications.ScheduleLocalNotification(LocalNotificationsId.LeaderboardReward, OnDevice(end.AddHours(12)));
            var secondsToTokens = TokenManager.SecondsTillNextDailyTokensRefill(contest);
            // None are left to come on the last day.
            if (!TokenManager.ShouldGiveDailyTokens(out _) && secondsToTokens > 0.001 && ProtectedTime.Instance.Now.AddSeconds(secondsToTokens) < end)
                notifications.ScheduleLocalNotification(LocalNotificationsId.LeaderboardDailyTokens, Time.DeviceLocal.AddSeconds(secondsToTokens));
        }
        if (GetNextLeaderboard() is { } next)
            notifications.ScheduleLocalNotification(LocalNotificationsId.LeaderboardStart, OnDevice(next.GetStartTime()));
    }

    /// <summary>Contests keep the wall clock of where the player once began; the device has gone to summer time or abroad since.</summary>
    private static DateTime OnDevice(DateTime time) => Time.DeviceLocal + (time - ProtectedTime.Instance.Now);
}
