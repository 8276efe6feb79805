/*
 * Checks when local notifications are scheduled, dropped, shown and translated again.
 * NotificationsManager receives the requests, and the DeviceNotifications taken from it in the
 * constructor holds those that wait. One that falls due leaves that list during a frame and
 * appears either as a toast in the scene or through Desktop.Notify. Tests reach that moment by
 * replacing Time.Device with a clock that is ahead.
 */
namespace Mirelo.Tests;

public class NotificationsTests : GameTest
{
    private readonly DeviceNotifications m_device;

    public NotificationsTests()
    {
        Settings.LoadBuiltIn();
        NotificationsManager.Setup();
        m_device = NotificationsManager.Instance.Get<DeviceNotifications>()!;
    }

    /// <summary>
    /// Sorted by name, so the checks do not depend on the order of scheduling.
    /// </summary>
    private IEnumerable<string> Scheduled => m_device.Scheduled.Select(notification => notification.data).Order();

    [Fact]
    public void ComingBackSchedulesAllAnewAndKeepsTheOffers()
    {
        _ = MetagameInfo.Instance;
        NotificationsManager.Instance.ScheduleLocalNotification(LocalNotificationsId.TimedOfferReset, 500);
        NotificationsManager.Instance.ScheduleLocalNotification(LocalNotificationsId.FreeChestReady, 500);
        // Pausing and disposing at once amounts to leaving and coming back. FreeChestReady is
        // dropped by it, TimedOfferReset stays, and the three day reminders are added.
        App.Pause().Dispose();

        Assert.Equal(["Day1", "Day3", "Day7", "TimedOfferReset"], Scheduled);
        var tomorrow = m_device.Scheduled.Single(notification => notification.data == "Day1");
        // A day has 86400 seconds; the 10 below that allow for the time the test itself takes.
        Assert.InRange((tomorrow.deliveryTime - Time.DeviceLocal).TotalSeconds, 86390, 86400);
        Assert.DoesNotContain("MRL_STR", tomorrow.title + tomorrow.body);
    }

    [Fact]
    public void ThePastIsRefused()
    {
        NotificationsManager.Instance.ScheduleLocalNotification(LocalNotificationsId.Day1, -10);
        Assert.Empty(Scheduled);
        Assert.Contains((LogLevel.Warning, "Tried to schedule local notification 'Day1' in the past point of time."), Logged);
    }

    [Fact]
    public void OneThatIsDueShowsItselfOnce()
    {
        NotificationsManager.Instance.ScheduleLocalNotification(LocalNotificationsId.FullEnergy, 0.02f);
        // Scheduling comes first, on the ordinary clock. The jump of 1 second then passes the
        // delay of 0.02, whereas a clock replaced beforehand would shift the delivery time along
        // with it.
        Time.Device = new LaterClock(TimeSpan.FromSeconds(1));
        Frame();
        // A second frame would bring a second toast if the notification were still waiting.
        Frame();
        Assert.Single(Scenes.FindComponents<NotificationToast>());
        Assert.Empty(Scheduled);
        Run(5);
        Assert.Empty(Scenes.FindComponents<NotificationToast>());
    }

    [Fact]
    public void WhoIsAwayHearsItFromTheDesktop()
    {
        var heard = new List<string>();
        // Returning true reports the message as delivered, and no toast appears besides it.
        Desktop.Notify = (title, _) => { heard.Add(title); return true; };
        NotificationsManager.Instance.ScheduleLocalNotification(LocalNotificationsId.FullEnergy, 0.02f);
        Time.Device = new LaterClock(TimeSpan.FromSeconds(1));
        using (App.Pause())
            App.RaiseHidden();
        Frame();
        Assert.Single(heard);
        Assert.Empty(Scenes.FindComponents<NotificationToast>());
    }

    [Fact]
    public void WhatWaitsSpeaksTheLanguageThatWasChosenSince()
    {
        NotificationsManager.Instance.ScheduleLocalNotification(LocalNotificationsId.FullEnergy, 500);
        var (english, time) = (m_device.Scheduled[0].title, m_device.Scheduled[0].deliveryTime);
        Localization.SetLanguage("German");
        // Changing the language replaces the waiting text but not the delivery time, and Single
        // makes sure that the English one does not stay behind.
        var german = Assert.Single(m_device.Scheduled);
        Assert.NotEqual(english, german.title);
        Assert.Equal(Localization.GetTranslation(Settings.Notifications(LocalNotificationsId.FullEnergy)!.descriptionStrId), german.body);
        Assert.Equal(time, german.deliveryTime);
    }

    private sealed class LaterClock(TimeSpan by) : TimeProvider
    {
        /// <summary>
        /// System is the inherited TimeProvider.System, so this clock keeps running, ahead by a
        /// fixed span.
        /// </summary>
        public override DateTimeOffset GetUtcNow() => System.GetUtcNow() + by;
    }
}
