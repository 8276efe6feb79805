using System.Text.Json;

namespace Mirelo;

/// <summary>
/// The device's notification service. While the player is away from the window, the desktop shows what comes due; while he is
/// there, <see cref="Delivered"/> tells the screen to show it, and a match is never disturbed. What is scheduled lies in the preference store, so it outlives the process.
/// Each time the game comes back to the foreground, it asks for a fresh schedule.
/// </summary>
public class DeviceNotifications : Component
{
    private const string StoreKey = "DeviceNotifications";

    private readonly List<DeviceNotification> m_scheduled = [];

    public event Action? RescheduleRequested;

    public event Action<DeviceNotification>? Delivered;

    public IReadOnlyList<DeviceNotification> Scheduled => m_scheduled;

    /// <summary>Takes the place of one with the same id.</summary>
    public void Schedule(DeviceNotification notification)
    {
        m_scheduled.RemoveAll(other => other.id == notification.id);
        m_scheduled.Add(notification);
        Save();
    }

    public void Cancel(int id)
    {
        if (m_scheduled.RemoveAll(notification => notification.id == id) > 0)
            Save();
    }

    public void CancelAll()
    {
        m_scheduled.Clear();
        Save();
    }

    protected override void OnCreated()
    {
        Load();
        App.Resumed += RequestReschedule;
        App.Hidden += DeliverNext;
    }

    protected override void OnDestroyed()
    {
        App.Resumed -= RequestReschedule;
        App.Hidden -= DeliverNext;
    }

    protected override void OnFrame() => DeliverNext();

    private void DeliverNext()
    {
        var isAway = App.IsPaused || !App.HasFocus;
        if (!isAway && GameManager.Instance != null)
            return;
        if (m_scheduled.Find(static notification => notification.deliveryTime <= Time.DeviceLocal) is not { } due)
            return;
        Cancel(due.id);
        Log.Info($"[notifications] {due.data}: {due.title}");
        if (!isAway || !Desktop.Notify(due.title, due.body))
            Delivered?.Invoke(due);
    }

    private void RequestReschedule() => RescheduleRequested?.Invoke();

    private void Load()
    {
        if (!Preferences.HasKey(StoreKey))
            return;
        try
        {
            m_scheduled.AddRange(MireloJson.DeserializeObject<List<DeviceNotification>>(Preferences.GetString(StoreKey)));
        }
        catch (JsonException error)
        {
            Log.Warning($"[notifications] The stored schedule is damaged, it starts anew: {error.Message}");
        }
        // What came due while the game was closed is no news any more.
        m_scheduled.RemoveAll(notification => notification.deliveryTime < Time.DeviceLocal);
    }

    private void Save() => Preferences.SetString(StoreKey, MireloJson.SerializeObject(m_scheduled));
}

public class DeviceNotification
{
    public int id;
    public string title = "";
    public string body = "";
    public string smallIcon = "";
    public string largeIcon = "";
    public string group = "";
    public DateTime deliveryTime;

    /// <summary>Comes back to the game when the player opens it with this notification.</summary>
    public string data = "";
}
