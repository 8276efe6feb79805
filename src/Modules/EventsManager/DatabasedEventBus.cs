namespace QModules.EventsManager;

/// <summary>Counts each event in a database and hands it on to a bus.</summary>
public class DatabasedEventBus(IEventDatabase database, IEventBus eventBus) : AForwardingEventBus
{
    public virtual IEventDatabase database { get; } = database;

    protected override IEventBus Bus => eventBus;

    public override void SendWithName(IEvent sent, string name)
    {
        if (Checks.IsEvent(sent) && Checks.IsName(name))
            Count(IEventExtensions.GetMetaDataName(sent.GetDefaultName(), name));
        base.SendWithName(sent, name);
    }

    public override void Send(IEvent sent)
    {
        if (Checks.IsEvent(sent))
            Count(sent.GetDefaultName());
        base.Send(sent);
    }

    /// <summary>Of the events of this type that were sent under the name, or without one.</summary>
    public virtual EventMetaData GetMetaData<T>(string? eventName = null) where T : IEvent => database.GetMetaData(NameOf<T>(eventName));

    public virtual void ResetMetaData<T>(string? eventName = null) where T : IEvent => database.ResetMetaData(NameOf<T>(eventName));

    private static string NameOf<T>(string? eventName) => IEventExtensions.GetMetaDataName(typeof(T).FullName!, eventName);

    private void Count(string name)
    {
        database.Register(name);
        database.Save();
    }
}
