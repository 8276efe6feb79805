/*
 * Delivers events to callbacks, held in one sender for each type listened to. Send and
 * SendWithName check their input and end in Dispatch, which queues the event and, unless a
 * delivery is already running, empties the queue through SendWithType. Listeners are filed under
 * the T they were added with; an event is looked up by its runtime type and then, if it bubbles,
 * by its bases and interfaces. The queue and the sending flag are plain fields without a lock, so
 * a bus must be used by one thread at a time.
 */
using System.Collections.Concurrent;
using Engine;

namespace QModules.EventsManager;

/// <summary>
/// Brings events to those who listen to their type. One that is sent while another is being delivered comes after it, so all
/// hear everything in the same order.
/// </summary>
public class EventBus : IEventBus
{
    public const bool BUBBLING_ENABLED_BY_DEFAULT = false;

    /// <summary>
    /// Shared by all buses, as the bases and interfaces of a type stay the same while the program
    /// runs.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, Type[]> m_cachedEventTypeHierarchies = new();

    private readonly Dictionary<Type, ASender> m_senders = [];
    private readonly Queue<IEvent> m_eventQueue = [];
    private bool m_isSending;

    public virtual void SendWithName(IEvent sent, string name)
    {
        if (!Checks.IsEvent(sent) || !Checks.IsName(name))
            return;
        // The name must be on the event before Dispatch, because the senders compare it during
        // delivery; Dispatch takes it off again.
        sent.SetName(name);
        Dispatch(sent);
    }

    public virtual void Send(IEvent sent)
    {
        if (Checks.IsEvent(sent))
            Dispatch(sent);
    }

    public virtual void AddListener<T>(Action<T> callback) where T : IEvent
    {
        if (Checks.IsListener(callback))
            SenderOf<T>().Add(callback);
    }

    public virtual void AddListenerToName<T>(Action<T> callback, string eventName) where T : IEvent
    {
        if (Checks.IsListener(callback) && Checks.IsName(eventName))
            SenderOf<T>().Add(callback, eventName);
    }

    public virtual void AddListener<T>(IEventListener<T> listener) where T : IEvent
    {
        // The method group makes a new delegate at each call, but delegates with the same target
        // and method are equal, so RemoveListener can find this one later.
        if (Checks.IsListener(listener))
            AddListener<T>(listener.OnEventSent);
    }

    public virtual void AddListenerToName<T>(IEventListener<T> listener, string eventName) where T : IEvent
    {
        if (Checks.IsListener(listener))
            AddListenerToName<T>(listener.OnEventSent, eventName);
    }

    public virtual void RemoveListener<T>(Action<T> callback) where T : IEvent
    {
        // FindSender and not SenderOf, so that removing from a type nobody listened to creates
        // nothing.
        if (Checks.IsListener(callback))
            FindSender<T>()?.Remove(callback);
    }

    public virtual void RemoveListenerFromName<T>(Action<T> callback, string eventName) where T : IEvent
    {
        if (Checks.IsListener(callback) && Checks.IsName(eventName))
            FindSender<T>()?.Remove(callback, eventName);
    }

    public virtual void RemoveListener<T>(IEventListener<T> listener) where T : IEvent
    {
        if (Checks.IsListener(listener))
            RemoveListener<T>(listener.OnEventSent);
    }

    public virtual void RemoveListenerFromName<T>(IEventListener<T> listener, string eventName) where T : IEvent
    {
        if (Checks.IsListener(listener))
            RemoveListenerFromName<T>(listener.OnEventSent, eventName);
    }

    /// <summary>At once, past the queue, to the listeners of this type alone.</summary>
    public void SendWithType(IEvent sent, Type type) => m_senders.GetValueOrDefault(type)?.Send(sent);

    private void Dispatch(IEvent sent)
    {
        m_eventQueue.Enqueue(sent);
        // A listener that sends B while A is being delivered ends here: B waits until the loop
        // below has brought A to its own type and to all it bubbles to. Send thus returns to that
        // listener before B is heard.
        if (m_isSending)
            return;
        m_isSending = true;
        while (m_eventQueue.TryDequeue(out var next))
        {
            SendWithType(next, next.GetType());
            if (next.bubblesUp)
                foreach (var type in m_cachedEventTypeHierarchies.GetOrAdd(next.GetType(), FindHierarchy))
                    SendWithType(next, type);
            next.RemoveName();
        }
        m_isSending = false;
    }

    /// <summary>Its base classes from the nearest up, then its interfaces, as far as they are events.</summary>
    private static Type[] FindHierarchy(Type type)
    {
        // For Hit : Damage, where Damage implements IEvent, this gives Damage and then IEvent
        // itself, so a listener to IEvent hears every event that bubbles.
        var found = new List<Type>();
        for (var above = type.BaseType; above != null && typeof(IEvent).IsAssignableFrom(above); above = above.BaseType)
            found.Add(above);
        return [.. found, .. type.GetInterfaces().Where(typeof(IEvent).IsAssignableFrom)];
    }

    private Sender<T>? FindSender<T>() where T : IEvent => m_senders.GetValueOrDefault(typeof(T)) as Sender<T>;

    private Sender<T> SenderOf<T>() where T : IEvent
    {
        if (FindSender<T>() is { } sender)
            return sender;
        m_senders[typeof(T)] = sender = new Sender<T>();
        return sender;
    }
}

/// <summary>What a bus refuses, with a warning.</summary>
internal static class Checks
{
    /// <summary>
    /// The warning comes only when the test fails, since || skips Refuse otherwise.
    /// </summary>
    public static bool IsEvent(IEvent? sent) => sent != null || Refuse("Can't send null events");

    public static bool IsName(string? name) => !string.IsNullOrWhiteSpace(name) || Refuse("The event name can't be null or empty");

    public static bool IsListener(object? listener) => listener != null || Refuse("The listener can't be null");

    private static bool Refuse(string reason)
    {
        EventsManagerDebug.LogWarning(reason);
        return false;
    }
}

public static class EventsManagerDebug
{
    public static void LogWarning(string message) => Log.Warning("<color=#367FFE>[Events Manager] </color>" + message);

    public static void LogException(Exception error) => Log.Error(error);
}
