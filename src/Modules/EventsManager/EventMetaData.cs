/*
 * Holds the count and the last time of one event and converts the time for JSON. The live value is
 * lastRegister, which isn't stored itself; OnSerializing copies it into m_lastRegister just before
 * writing, and OnDeserialized restores it after reading.
 */
using System.Globalization;
using System.Text.Json.Serialization;
using QModules.Analytics;

namespace QModules.EventsManager;

/// <summary>How often an event was registered, and when it was last.</summary>
public class EventMetaData : IJsonOnSerializing, IJsonOnDeserialized
{
    /// <summary>
    /// The names of the private fields are the keys in the stored text, so renaming one loses the
    /// data saved under it.
    /// </summary>
    [JsonInclude]
    private string m_name = "";

    [JsonInclude]
    private int m_registerCount;

    [JsonInclude]
    private long m_lastRegister;

    public EventMetaData()
    {
    }

    public EventMetaData(string name) => m_name = name;

    [JsonIgnore]
    public string name => m_name;

    [JsonIgnore]
    public int registerCount => m_registerCount;

    /// <summary>In UTC.</summary>
    [JsonIgnore]
    public DateTime? lastRegister { get; private set; }

    [JsonIgnore]
    public bool hasBeenRegistered => m_registerCount > 0;

    public void OnSent()
    {
        m_registerCount++;
        lastRegister = UtcNowProvider.instance.time;
    }

    public void Reset() => (m_registerCount, lastRegister) = (0, null);

    /// <summary>Takes in another record of the same event.</summary>
    internal void Add(EventMetaData other)
    {
        m_registerCount += other.m_registerCount;
        if (other.lastRegister > lastRegister)
            lastRegister = other.lastRegister;
    }

    /// <summary>
    /// ToBinary keeps the kind of the DateTime with its ticks, so a UTC time comes back as UTC.
    /// Without a time, the number held before is written.
    /// </summary>
    public virtual void OnSerializing() => m_lastRegister = lastRegister?.ToBinary() ?? m_lastRegister;

    public virtual void OnDeserialized() => lastRegister = DateTime.FromBinary(m_lastRegister);

    public override string ToString() =>
        $"name = '{m_name}' | registerCount = '{m_registerCount}' | lastRegister = '{lastRegister?.ToString(CultureInfo.InvariantCulture)}'";
}
