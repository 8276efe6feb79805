/*
 * Passes every call on to the bus that a subclass supplies, so that a subclass can override just
 * the calls it wants to change.
 */
using Engine;

namespace QModules.EventsManager;

/// <summary>Stands before another bus.</summary>
public abstract class AForwardingEventBus : SettingsAsset, IEventBus
{
    /// <summary>
    /// Read again on each call. If a subclass returns another bus between adding and removing a
    /// listener, the removal goes to the new bus and not to the one that holds the listener.
    /// </summary>
    protected abstract IEventBus Bus { get; }

    /// <summary>
    /// No method here calls another, so an override of Send leaves SendWithName as it is; catching
    /// all that is sent takes both.
    /// </summary>
    public virtual void SendWithName(IEvent sent, string name) => Bus.SendWithName(sent, name);

    public virtual void Send(IEvent sent) => Bus.Send(sent);

    public virtual void AddListener<T>(Action<T> callback) where T : IEvent => Bus.AddListener(callback);

    public virtual void AddListenerToName<T>(Action<T> callback, string eventName) where T : IEvent => Bus.AddListenerToName(callback, eventName);

    public virtual void AddListener<T>(IEventListener<T> listener) where T : IEvent => Bus.AddListener(listener);

    public virtual void AddListenerToName<T>(IEventListener<T> listener, string eventName) where T : IEvent => Bus.AddListenerToName(listener, eventName);

    public virtual void RemoveListener<T>(Action<T> callback) where T : IEvent => Bus.RemoveListener(callback);

    public virtual void RemoveListenerFromName<T>(Action<T> callback, string eventName) where T : IEvent => Bus.RemoveListenerFromName(callback, eventName);

    public virtual void RemoveListener<T>(IEventListener<T> listener) where T : IEvent => Bus.RemoveListener(listener);

    public virtual void RemoveListenerFromName<T>(IEventListener<T> listener, string eventName) where T : IEvent => Bus.RemoveListenerFromName(listener, eventName);
}
