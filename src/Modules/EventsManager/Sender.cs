namespace QModules.EventsManager;

/// <summary>Knows who listens to one type of events.</summary>
internal abstract class ASender
{
    public abstract void Send(IEvent sent);
}

internal sealed class Sender<T> : ASender where T : IEvent
{
    private readonly HashSet<Ear> m_listeners = [];

    public void Add(Delegate callback, string? eventName = null) => m_listeners.Add(new Ear(callback, eventName));

    public void Remove(Delegate callback, string? eventName = null) => m_listeners.Remove(new Ear(callback, eventName));

    /// <summary>One that fails is logged and keeps nothing from the others. Who comes or goes meanwhile counts from the next event on.</summary>
    public override void Send(IEvent sent)
    {
        foreach (var (callback, eventName) in m_listeners.ToArray())
        {
            if (eventName != null && eventName != sent.GetName())
                continue;
            try
            {
                ((Action<T>)callback)((T)sent);
            }
            catch (Exception error)
            {
                EventsManagerDebug.LogException(error);
            }
        }
    }

    /// <summary>The same method of the same object under the same name is the same listener.</summary>
    private sealed record Ear(Delegate Callback, string? EventName);
}
