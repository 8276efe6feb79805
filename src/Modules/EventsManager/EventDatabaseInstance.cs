/*
 * Keeps the event records of one id in memory and writes them as JSON to the preferences. The
 * constructor loads what was stored; Register and the resets then change records and set a dirty
 * flag, without which Save does nothing. Records are made on demand and later only reset, not
 * removed or replaced, so a reference from GetMetaData stays current.
 */
using Engine;

namespace QModules.EventsManager;

/// <summary>The one set of records of an id.</summary>
public class EventDatabaseInstance : IEventDatabase
{
    private readonly string m_playerPrefsKey;
    private readonly OrderedDictionary<string, EventMetaData> m_metaData = [];

    private bool m_isDirty = true;

    public EventDatabaseInstance(string id)
    {
        if (string.IsNullOrWhiteSpace(id))
            throw new ArgumentException("Please, pass in a valid id");
        m_playerPrefsKey = "EVENT_DATABASE_" + id;
        LoadFromJson();
    }

    public virtual void Register(string eventName)
    {
        GetMetaData(eventName).OnSent();
        m_isDirty = true;
    }

    public virtual EventMetaData GetMetaData(string eventName)
    {
        if (string.IsNullOrWhiteSpace(eventName))
            throw new ArgumentException("The name of an event can't be null or empty");
        if (!m_metaData.TryGetValue(eventName, out var record))
            m_metaData[eventName] = record = new EventMetaData(eventName);
        return record;
    }

    public virtual void ResetMetaData(string eventName)
    {
        // An unknown name is left alone; going through GetMetaData would create a record for it.
        if (eventName == null || !m_metaData.TryGetValue(eventName, out var record))
            return;
        record.Reset();
        m_isDirty = true;
    }

    public virtual void Save()
    {
        if (!m_isDirty)
            return;
        m_isDirty = false;
        Preferences.SetString(m_playerPrefsKey, PlainJson.Write(new Stored { m_serializedMetaData = [.. Registered] }));
        Preferences.Save();
    }

    public virtual IReadOnlyList<string> GetAllRegisteredEvents() => [.. Registered.Select(record => record.name)];

    /// <summary>The stored ones go at once.</summary>
    public virtual void ResetAllMetaData()
    {
        foreach (var record in m_metaData.Values)
            record.Reset();
        Preferences.DeleteKey(m_playerPrefsKey);
        // The next Save writes the key again, with an empty list if nothing was registered in
        // between.
        m_isDirty = true;
    }

    /// <summary>
    /// Leaves out records that were only asked for or have been reset, so they reach neither the
    /// stored text nor the list of names.
    /// </summary>
    private IEnumerable<EventMetaData> Registered => m_metaData.Values.Where(record => record.hasBeenRegistered);

    private void LoadFromJson()
    {
        var text = Preferences.GetString(m_playerPrefsKey);
        if (text == "")
            return;
        if (!PlainJson.TryRead<Stored>(text, out var stored))
        {
            Log.Error($"The events counted under '{m_playerPrefsKey}' can't be read and begin anew");
            return;
        }
        // A name that occurs twice is merged: counts of 2 and 3 become 5, with the later date.
        // Entries without a name are dropped.
        foreach (var record in stored.m_serializedMetaData)
            if (!string.IsNullOrWhiteSpace(record.name) && !m_metaData.TryAdd(record.name, record))
                m_metaData[record.name].Add(record);
    }

    private sealed class Stored
    {
        public List<EventMetaData> m_serializedMetaData = [];
    }
}
