namespace QModules.EventsManager;

public interface IEvent
{
    /// <summary>Whether the listeners of its base types and interfaces hear of it too.</summary>
    bool bubblesUp => EventBus.BUBBLING_ENABLED_BY_DEFAULT;
}

public interface IEventListener<in T> where T : IEvent
{
    void OnEventSent(T sent);
}

/// <summary>Lets others listen: to all events of a type, or only to those that were sent under a name.</summary>
public interface IReadOnlyEventBus
{
    void AddListener<T>(Action<T> callback) where T : IEvent;

    void AddListenerToName<T>(Action<T> callback, string eventName) where T : IEvent;

    void AddListener<T>(IEventListener<T> listener) where T : IEvent;

    void AddListenerToName<T>(IEventListener<T> listener, string eventName) where T : IEvent;

    void RemoveListener<T>(Action<T> callback) where T : IEvent;

    void RemoveListenerFromName<T>(Action<T> callback, string eventName) where T : IEvent;

    void RemoveListener<T>(IEventListener<T> listener) where T : IEvent;

    void RemoveListenerFromName<T>(IEventListener<T> listener, string eventName) where T : IEvent;
}

public interface IEventBus : IReadOnlyEventBus
{
    void SendWithName(IEvent sent, string name);

    void Send(IEvent sent);
}
