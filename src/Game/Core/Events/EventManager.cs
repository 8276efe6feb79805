using System.Reflection;
using System.Runtime.CompilerServices;

namespace Mirelo;

/// <summary>
/// Carries messages between the subsystems. Listeners register for one exact class of message and are called at once, in the
/// order in which they registered. A component says <c>this.Hear&lt;MatchPlayed&gt;(OnMatchPlayed)</c> in its OnEnabled and
/// leaves by itself when it is disabled; others are held until they are removed.
/// </summary>
public class EventManager
{
    public delegate void EventDelegate<in T>(T message) where T : GameEvent;

    private delegate void EventDelegate(GameEvent message);

    private static readonly AppWide<EventManager> s_instance = new(() => new EventManager());

    private readonly Dictionary<Type, EventDelegate> m_delegates = [];
    private readonly Dictionary<ListenerId, Registration> m_delegateLookup = [];

    public static EventManager Instance => s_instance.Value;

    /// <summary>Registering the same method of the same object again changes nothing.</summary>
    public void AddListener<T>(EventDelegate<T> listener) where T : GameEvent
    {
        EventDelegate wrapper = message => listener((T)message);
        if (!m_delegateLookup.TryAdd(new ListenerId(listener), new Registration(typeof(T), wrapper)))
            return;
        m_delegates[typeof(T)] = m_delegates.GetValueOrDefault(typeof(T)) + wrapper;
    }

    public void RemoveListener<T>(EventDelegate<T> listener) where T : GameEvent
    {
        var id = new ListenerId(listener);
        if (!m_delegateLookup.TryGetValue(id, out var registration) || registration.MessageClass != typeof(T))
            return;
        m_delegateLookup.Remove(id);
        if (m_delegates[typeof(T)] - registration.Wrapper is { } others)
            m_delegates[typeof(T)] = others;
        else
            m_delegates.Remove(typeof(T));
    }

    /// <summary>
    /// Listeners that come or go meanwhile count from the next message on. What one throws ends the message and reaches the raiser.
    /// </summary>
    public void Raise(GameEvent message)
    {
        if (m_delegates.TryGetValue(message.GetType(), out var listeners))
            listeners(message);
    }

    /// <summary>
    /// For what the player has gained or paid already, or is waiting for: everybody hears of it, and a listener that fails is only
    /// logged. So it never comes between a price and its goods.
    /// </summary>
    public void Announce(GameEvent message) =>
        Listeners.Tell(m_delegates.GetValueOrDefault(message.GetType()), listener => listener(message), message.GetType().Name);

    private readonly record struct Registration(Type MessageClass, EventDelegate Wrapper);

    /// <summary>Delegates of different types are never equal, so a listener is known by object and method.</summary>
    private readonly struct ListenerId(Delegate listener) : IEquatable<ListenerId>
    {
        private readonly object? m_target = listener.Target;
        private readonly MethodInfo m_method = listener.Method;

        public bool Equals(ListenerId other) => ReferenceEquals(m_target, other.m_target) && m_method == other.m_method;

        public override bool Equals(object? obj) => obj is ListenerId other && Equals(other);

        public override int GetHashCode() => HashCode.Combine(RuntimeHelpers.GetHashCode(m_target), m_method);
    }
}
