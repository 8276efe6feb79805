using Engine;

namespace QModules.Analytics;

/// <summary>
/// What a module reports through. Its events and revenue reach whoever listens to the two static events; what is reported
/// before the first listener comes waits for it. The map of an event may be used again as soon as the report returns.
/// </summary>
public abstract class AScriptableTracker : SettingsAsset
{
    /// <summary>Active while the module itself sends the player to another program: the session goes on meanwhile.</summary>
    public readonly SessionInterruptionToken interruptionToken = new();

    private static readonly AppWide<Inbox<TrackedEvent>> s_events = new(() => new Inbox<TrackedEvent>());
    private static readonly AppWide<Inbox<TrackedRevenue>> s_revenue = new(() => new Inbox<TrackedRevenue>());

    public static event Action<TrackedEvent> onEventTracked
    {
        add => s_events.Value.Add(value);
        remove => s_events.Value.Remove(value);
    }

    public static event Action<TrackedRevenue> onRevenueTracked
    {
        add => s_revenue.Value.Add(value);
        remove => s_revenue.Value.Remove(value);
    }

    /// <summary>Its place among all trackers, the lowest first.</summary>
    public virtual int executionOrder => 0;

    public abstract AUserData GetUserData();

    /// <summary>Called once, after the session has started.</summary>
    public abstract void Initialize();

    public virtual void OnBeforeTrackEvent(string eventName)
    {
    }

    /// <summary>May add to the parameters of any tracker's event.</summary>
    public virtual void PopulateExtraEventData(string eventName, Dictionary<string, object?> eventData)
    {
    }

    public virtual void OnApplicationPause(bool paused)
    {
    }

    protected static void TrackEvent(string eventName, Dictionary<string, object?>? eventData, ETrackingEndpoint endpoint) =>
        s_events.Value.Tell(new TrackedEvent(eventName, eventData, endpoint), Copy);

    protected static void TrackRevenue(string itemId, int quantity, float priceInDollars) =>
        s_revenue.Value.Tell(new TrackedRevenue(itemId, quantity, priceInDollars), revenue => revenue);

    protected static void TrackProgressionEvent(EProgressionEvent progressionEvent, Dictionary<string, object?>? eventData) =>
        TrackEvent(progressionEvent.ToString(), eventData, ETrackingEndpoint.ADJUST);

    private static TrackedEvent Copy(TrackedEvent reported) =>
        reported with { Data = reported.Data == null ? null : new Dictionary<string, object?>(reported.Data) };

    /// <summary>Keeps what comes before anybody listens.</summary>
    private sealed class Inbox<T>
    {
        private readonly List<T> m_waiting = [];
        private Action<T>? m_listeners;

        public void Add(Action<T> listener)
        {
            m_listeners += listener;
            T[] waiting = [.. m_waiting];
            m_waiting.Clear();
            foreach (var report in waiting)
                m_listeners(report);
        }

        public void Remove(Action<T> listener) => m_listeners -= listener;

        public void Tell(T report, Func<T, T> copy)
        {
            if (m_listeners == null)
                m_waiting.Add(copy(report));
            else
                m_listeners(report);
        }
    }
}

public readonly record struct TrackedEvent(string Name, Dictionary<string, object?>? Data, ETrackingEndpoint Endpoint);

public readonly record struct TrackedRevenue(string ItemId, int Quantity, float PriceInDollars);

public class SessionInterruptionToken
{
    public bool isActive;
}
