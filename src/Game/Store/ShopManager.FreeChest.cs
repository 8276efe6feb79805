namespace Mirelo;

// The free chest comes back after some hours, also while the game is closed.
public partial class ShopManager
{
    private static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    private static double Now => (Time.DeviceUtc - DateTime.UnixEpoch).TotalSeconds;

    /// <summary>Sets the countdown from the saved time at which the chest is ready.</summary>
    public void InitializeFreeChest(bool scheduleNotifications)
    {
        var readyAt = Progress.GetFreeChestTimestamp();
        if (readyAt <= 0)
            return;
        // Later than any pause lasts means that the device's clock ran ahead when it was written.
        var latest = (long)Now + GachaSettings.GetLongestFreeBoxTimer();
        if (readyAt > latest)
            Progress.SetFreeChestTimestamp(readyAt = latest);
        var secondsLeft = (float)(readyAt - Now);
        TimersManager.Instance.SetupTimer(TimerId.FreeChest, secondsLeft);
        if (secondsLeft > 0 && scheduleNotifications)
            ScheduleLocalNotifications();
    }

    public void OnFreeBoxCollected(string productId)
    {
        var seconds = GachaSettings.GetFreeBoxTimer();
        Progress.SetFreeChestTimestamp((long)Now + seconds);
        TimersManager.Instance.SetupTimer(TimerId.FreeChest, seconds);
        ScheduleLocalNotifications();
    }

    /// <summary>After the game was away.</summary>
    public void UpdateFreeChestTimer()
    {
        InitializeFreeChest(scheduleNotifications: false);
        UpdateBoxTimer();
    }

    /// <summary>After the countdown was moved by hand.</summary>
    public void UpdateBoxTimer()
    {
        var seconds = TimersManager.Instance.SecondsLeft(TimerId.FreeChest);
        if (seconds > 0)
            Progress.SetFreeChestTimestamp((long)Now + seconds);
    }

    public void ScheduleLocalNotifications()
    {
        NotificationsManager.Instance.CancelLocalNotification(LocalNotificationsId.FreeChestReady);
        var secondsLeft = Progress.GetFreeChestTimestamp() - Now;
        if (secondsLeft > 0)
            NotificationsManager.Instance.ScheduleLocalNotification(LocalNotificationsId.FreeChestReady, (float)Math.Ceiling(secondsLeft));
    }
}
