/*
 * Builds notifications from configuration rows and hands them to a DeviceNotifications component,
 * which stores and delivers them. Initialize must run first: until then scheduling, cancelling and
 * rescheduling do nothing. The overloads of ScheduleLocalNotification lead to the one that takes a
 * delivery time, where the checks are made. When the device asks for a fresh schedule, the old one
 * is cleared and the reminders and the other services fill it again; a change of language only
 * renews the texts.
 */
using QModules.GameConfiguration.ConfigLoader;

namespace Mirelo;

/// <summary>
/// Calls the player back: schedules the device's notifications with the texts of the configuration. The three reminders
/// to return are its own; every other one belongs to the service that knows its time.
/// </summary>
public class NotificationsManager : Singleton<NotificationsManager>
{
    public const string DefaultChannel = "default_channel";

    private const string m_registrationKey = "notification_registration_passed";

    /// <summary>Their owners hear of no reschedule, so their times are carried over.</summary>
    private static readonly int[] s_carriedOver = [(int)LocalNotificationsId.TimedOfferReset, (int)LocalNotificationsId.PiggyBankExpire];

    /// <summary>
    /// Null until Initialize has run; the other methods take that as the sign that there is nothing
    /// to schedule on.
    /// </summary>
    private DeviceNotifications? m_manager;

    /// <summary>A desktop asks for no permission.</summary>
    public bool isRequestingAuthorization => false;

    public static void Setup() => Instance.Initialize();

    public void Initialize()
    {
        // A second call would add another component and subscribe the handlers twice.
        if (m_manager != null)
            return;
        m_manager = Object.Add<DeviceNotifications>();
        m_manager.RescheduleRequested += RescheduleLocalNotifications;
        m_manager.Delivered += notification => NotificationToast.Show(notification.title, notification.body);
        Localization.onLanguageChanged += TranslateScheduled;
    }

    public void RegisterForNotifications()
    {
        // The key is written once and its value is left alone afterwards.
        if (!Preferences.HasKey(m_registrationKey))
            Preferences.SetInt(m_registrationKey, 1);
    }

    /// <summary>After the delay that the configuration gives.</summary>
    public void ScheduleLocalNotification(LocalNotificationsId id)
    {
        // Without a row there is no delay to use, so nothing is scheduled; FindRow has logged it.
        if (FindRow(id) is { } row)
            ScheduleLocalNotification(id, row.seconds);
    }

    public void ScheduleLocalNotification(LocalNotificationsId id, float seconds) =>
        ScheduleLocalNotification(id, Time.DeviceLocal.AddSeconds(seconds));

    public void ScheduleLocalNotification(LocalNotificationsId id, DateTime deliveryTime)
    {
        // A time equal to the present still passes. A negative number of seconds from the overload
        // above ends here with the warning.
        if (deliveryTime < Time.DeviceLocal)
        {
            Log.Warning($"Tried to schedule local notification '{id}' in the past point of time.");
            return;
        }
        if (m_manager == null || FindRow(id) is not { } row)
            return;
        // The id makes a later call for the same name replace the earlier entry, so at most one of
        // each name is pending.
        var notification = new DeviceNotification
        {
            id = (int)id,
            smallIcon = "small_icon",
            largeIcon = "large_icon",
            group = DefaultChannel,
            deliveryTime = deliveryTime,
            data = id.ToString(),
        };
        // The texts are fixed in the current language before the entry is stored;
        // TranslateScheduled renews them when the language changes.
        Translate(notification, row);
        m_manager.Schedule(notification);
        Log.Info($"A local notification is scheduled: '{id}'. The raise time is '{deliveryTime}'.\nTitle: {notification.title} \nBody: {notification.body}");
    }

    public void CancelLocalNotification(LocalNotificationsId id) => m_manager?.Cancel((int)id);

    /// <summary>Schedules everything anew, so the reminders count from the last time that the game was open.</summary>
    public void RescheduleLocalNotifications()
    {
        // Leaves before anything is cancelled: without the player's progress the existing schedule
        // stays as it is.
        if (m_manager == null || !MetagameInfo.HasInstance || MetagameInfo.Instance.PlayerProgress == null)
            return;
        Log.Info("An attempt to reschedule local notifications");
        // The list must be made now. Scheduled shows the device's live list, and a query evaluated
        // after CancelAll would find it empty.
        var carriedOver = m_manager.Scheduled.Where(notification => s_carriedOver.Contains(notification.id)).ToList();
        // Clearing first also removes entries that their owners do not schedule again below. The
        // carried-over ones go back with their old delivery times.
        m_manager.CancelAll();
        carriedOver.ForEach(m_manager.Schedule);

        ScheduleLocalNotification(LocalNotificationsId.Day1);
        ScheduleLocalNotification(LocalNotificationsId.Day3);
        ScheduleLocalNotification(LocalNotificationsId.Day7);
        DailyMissionsManager.ScheduleLocalNotifications();
        EnergyManager.Instance.ScheduleLocalNotifications();
        LeaderboardManager.Instance.ScheduleLocalNotifications();
        ShopManager.Instance.ScheduleLocalNotifications();
    }

    /// <summary>The data of the notification that opened the game; a desktop opens none.</summary>
    public string GetLastNotificationData() => "";

    protected override void OnDestroyed()
    {
        // Without a manager Initialize never ran, so there is nothing to unsubscribe.
        if (m_manager == null)
            return;
        m_manager.RescheduleRequested -= RescheduleLocalNotifications;
        Localization.onLanguageChanged -= TranslateScheduled;
    }

    private static void Translate(DeviceNotification notification, Notification row) =>
        (notification.title, notification.body) = (Localization.GetTranslation(row.titleStrId), Localization.GetTranslation(row.descriptionStrId));

    /// <summary>
    /// Subscribed only after m_manager is set, which is why it is used here without a check.
    /// </summary>
    private void TranslateScheduled()
    {
        // Works on a copy, because Schedule removes and adds entries in the very list that
        // Scheduled shows, and changing it during the loop would throw.
        foreach (var notification in m_manager!.Scheduled.ToList())
        {
            if (FindRow((LocalNotificationsId)notification.id) is not { } row)
                continue;
            Translate(notification, row);
            // Translate has already changed the entry itself; scheduling it again under the same
            // id and time writes the new texts to the store.
            m_manager.Schedule(notification);
        }
    }

    /// <summary>
    /// A missing row is logged here, so callers just skip the notification when they get null.
    /// </summary>
    private static Notification? FindRow(LocalNotificationsId id)
    {
        var row = Settings.Notifications(id);
        if (row == null)
            QDebug.LogError($"The configuration has no texts for the notification '{id}'");
        return row;
    }
}
