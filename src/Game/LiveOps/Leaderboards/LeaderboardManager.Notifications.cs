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
            notifications.ScheduleLocalNotification(LocalNotificationsId.LeaderboardEndSoon, end.AddHours(-12));
            notifications.ScheduleLocalNotification(LocalNotificationsId.LeaderboardEnded, end);
            notifications.ScheduleLocalNotification(LocalNotificationsId.LeaderboardReward, end.AddHours(12));
            var secondsToTokens = TokenManager.SecondsTillNextDailyTokensRefill(contest);
            if (!TokenManager.ShouldGiveDailyTokens(out _) && secondsToTokens > 0.001)
                notifications.ScheduleLocalNotification(LocalNotificationsId.LeaderboardDailyTokens, Time.DeviceLocal.AddSeconds(secondsToTokens));
        }
        if (GetNextLeaderboard() is { } next)
            notifications.ScheduleLocalNotification(LocalNotificationsId.LeaderboardStart, next.GetStartTime());
    }
}
