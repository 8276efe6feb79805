/*
 * Holds one event in a form that can be written as JSON and read back: each map is split into two
 * parallel lists, keys and values, matched by position. Fill overwrites both pairs of lists;
 * GetEventData and GetUserData build new maps from them. Numbers come back as texts, while null
 * returns as null by way of a marker text.
 */
using System.Globalization;
using System.Text.Json.Serialization;

namespace QModules.Analytics;

/// <summary>An event with the player's properties as they were when it happened. All values are texts.</summary>
public class TrackEventCacheData
{
    public string eventName = "";

    [JsonInclude, FormerName("eventDataKeys")]
    private List<string> m_eventDataKeys = [];

    [JsonInclude, FormerName("eventDataValues")]
    private List<string> m_eventDataValues = [];

    [JsonInclude, FormerName("userDataKeys")]
    private List<string> m_userDataKeys = [];

    [JsonInclude, FormerName("userDataValues")]
    private List<string> m_userDataValues = [];

    public ETrackingEndpoint endPoint;

    public void Fill(string name, Dictionary<string, object?>? eventData, Dictionary<string, object?>? userData, ETrackingEndpoint endpoint)
    {
        (eventName, endPoint) = (name, endpoint);
        DictionaryToDoubleArray(eventData, m_eventDataKeys, m_eventDataValues);
        DictionaryToDoubleArray(userData, m_userDataKeys, m_userDataValues);
    }

    public Dictionary<string, object?> GetEventData() => DoubleArrayToDictionary(m_eventDataKeys, m_eventDataValues);

    public Dictionary<string, object?> GetUserData() => DoubleArrayToDictionary(m_userDataKeys, m_userDataValues);

    public static void DictionaryToDoubleArray(Dictionary<string, object?>? map, List<string> keys, List<string> values)
    {
        keys.Clear();
        values.Clear();
        // A null map counts as an empty one and leaves both lists empty.
        foreach (var (key, value) in map ?? [])
        {
            keys.Add(key);
            // The invariant culture writes 1.5 as "1.5" on every device, so a reader that parses
            // with it gets the same number.
            values.Add(Convert.ToString(value ?? AnalyticsModule.STRING_NULL_VALUE, CultureInfo.InvariantCulture) ?? "");
        }
    }

    public static Dictionary<string, object?> DoubleArrayToDictionary(List<string> keys, List<string> values)
    {
        var map = new Dictionary<string, object?>(keys.Count);
        // Zip stops at the shorter list, so a key without a value is dropped. Of equal keys the
        // last wins.
        foreach (var (key, value) in keys.Zip(values))
            map[key] = value == AnalyticsModule.STRING_NULL_VALUE ? null : value;
        return map;
    }
}
