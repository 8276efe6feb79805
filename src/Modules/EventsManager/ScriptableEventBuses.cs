namespace QModules.EventsManager;

/// <summary>A bus as an asset, so that distant parts of a game can share it.</summary>
public class ScriptableEventBus : AForwardingEventBus
{
    protected override IEventBus Bus { get; } = new EventBus();
}

/// <summary>The same with a database.</summary>
public class ScriptableDatabasedEventBus : AForwardingEventBus
{
    public ScriptableEventDatabase m_database = null!;
    public ScriptableEventBus m_eventBus = null!;

    private DatabasedEventBus? m_cachedPocoVersion;

    public IEventDatabase database => Databased.database;

    protected override IEventBus Bus => Databased;

    private DatabasedEventBus Databased => m_cachedPocoVersion ??= new DatabasedEventBus(m_database, m_eventBus);

    public EventMetaData GetMetaData<T>(string? eventName = null) where T : IEvent => Databased.GetMetaData<T>(eventName);

    public void ResetMetaData<T>(string? eventName = null) where T : IEvent => Databased.ResetMetaData<T>(eventName);
}
