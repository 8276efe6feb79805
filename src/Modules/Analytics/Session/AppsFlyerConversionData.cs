/*
 * Keeps conversion data as two parallel lists, keys and values, in the preference store. Load
 * reads it back, and Populate writes the pairs into an event's properties, unless the lists differ
 * in length.
 */
using System.Text.Json.Serialization;
using Engine;

namespace QModules.Analytics;

/// <summary>What an earlier version of the program learned about the player's way to the game.</summary>
public class AppsFlyerConversionData
{
    public const string PLAYER_PREFS_KEY = "Analytics_Conversion_Data";

    [JsonInclude, FormerName("cachedConversionDataKeys"), FormerName("m_cachedConversionDataKeys")]
    private List<string> m_keys = [];

    [JsonInclude, FormerName("cachedConversionDataValues"), FormerName("m_cachedConversionDataValues")]
    private List<string> m_values = [];

    public bool exists;

    public static AppsFlyerConversionData Load()
    {
        var text = Preferences.GetString(PLAYER_PREFS_KEY);
        if (string.IsNullOrWhiteSpace(text) || !PlainJson.TryRead<AppsFlyerConversionData>(text, out var data))
            return new AppsFlyerConversionData();
        // A stored text without the quoted field name counts as data that exists, whereas one with
        // "exists":false keeps false. A blank or unreadable text never gets here and leaves exists
        // false.
        data.exists |= !text.Contains($"\"{nameof(exists)}\"", StringComparison.Ordinal);
        return data;
    }

    public void Populate(Dictionary<string, object?> properties)
    {
        if (m_keys.Count != m_values.Count)
            return;
        foreach (var (key, value) in TrackEventCacheData.DoubleArrayToDictionary(m_keys, m_values))
            properties[key] = value;
    }
}
