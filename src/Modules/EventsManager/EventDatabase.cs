/*
 * Gives access to event counters by id. An EventDatabase looks its id up in a shared table and
 * passes its calls to the one EventDatabaseInstance found there, so two databases with the same id
 * see each other's counts at once. ScriptableEventDatabase does the same as an asset, through an
 * EventDatabase made at the first call. Counts change in memory, and the caller has to call Save
 * to keep them.
 */
using Engine;

namespace QModules.EventsManager;

/// <summary>Counts named events and remembers them over restarts. Nothing is stored before <see cref="Save"/>.</summary>
public interface IEventDatabase
{
    void Register(string eventName);

    /// <summary>The record of this name, which follows all later changes.</summary>
    EventMetaData GetMetaData(string eventName);

    void ResetMetaData(string eventName);

    void Save();
}

/// <summary>All databases with one id share their records.</summary>
public class EventDatabase : IEventDatabase
{
    private static readonly AppWide<Dictionary<string, EventDatabaseInstance>> s_instances = new(() => []);

    private readonly EventDatabaseInstance m_instance;

    public EventDatabase(string id)
    {
        // Dictionary throws on a null key, so null is replaced for the search alone. The
        // constructor of the instance then refuses a null or blank id with an ArgumentException,
        // before anything enters the table.
        if (!s_instances.Value.TryGetValue(id ?? "", out m_instance!))
            s_instances.Value[id!] = m_instance = new EventDatabaseInstance(id!);
    }

    public virtual void Register(string eventName) => m_instance.Register(eventName);

    public virtual EventMetaData GetMetaData(string eventName) => m_instance.GetMetaData(eventName);

    public virtual void ResetMetaData(string eventName) => m_instance.ResetMetaData(eventName);

    public virtual void Save() => m_instance.Save();

    public virtual IReadOnlyList<string> GetAllRegisteredEvents() => m_instance.GetAllRegisteredEvents();

    public virtual void ResetAllMetaData() => m_instance.ResetAllMetaData();
}

/// <summary>A database written as an asset.</summary>
public class ScriptableEventDatabase : SettingsAsset, IEventDatabase
{
    public string m_id = "";

    private EventDatabase? m_cachedDatabase;

    public virtual string id => m_id;

    /// <summary>
    /// Made once, so a change of m_id after the first call has no effect. A blank m_id throws here.
    /// </summary>
    private EventDatabase Database => m_cachedDatabase ??= new EventDatabase(m_id);

    public virtual void Register(string eventName) => Database.Register(eventName);

    public virtual EventMetaData GetMetaData(string eventName) => Database.GetMetaData(eventName);

    public virtual void ResetMetaData(string eventName) => Database.ResetMetaData(eventName);

    public virtual void Save() => Database.Save();

    public virtual IReadOnlyList<string> GetAllRegisteredEvents() => Database.GetAllRegisteredEvents();

    public virtual void ResetAllMetaData() => Database.ResetAllMetaData();
}
