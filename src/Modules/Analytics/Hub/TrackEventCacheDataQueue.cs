using System.Text.Json.Serialization;
using Engine;

namespace QModules.Analytics;

/// <summary>Events that may not leave yet, oldest first. Each save writes them all, so a killed program loses none.</summary>
public class TrackEventCacheDataQueue
{
    public const string EVENTS_TO_TRACK_KEY = "Analytics_Events_To_Track";

    [JsonInclude]
    private List<TrackEventCacheData> m_data = [];

    [JsonIgnore]
    public int Count => m_data.Count;

    public static TrackEventCacheDataQueue Load()
    {
        var text = Preferences.GetString(EVENTS_TO_TRACK_KEY);
        if (text == "")
            return new TrackEventCacheDataQueue();
        if (PlainJson.TryRead<TrackEventCacheDataQueue>(text, out var queue))
            return queue;
        AnalyticsDebug.LogError("Saved data is corrupted, creating new Queue");
        return new TrackEventCacheDataQueue();
    }

    public void Save()
    {
        Preferences.SetString(EVENTS_TO_TRACK_KEY, PlainJson.Write(this));
        Preferences.Save();
    }

    public void Enqueue(string eventName, Dictionary<string, object?>? eventData, Dictionary<string, object?>? userData, ETrackingEndpoint endPoint)
    {
        var reported = new TrackEventCacheData();
        reported.Fill(eventName, eventData, userData, endPoint);
        m_data.Add(reported);
    }

    public TrackEventCacheData Dequeue()
    {
        var oldest = m_data[0];
        m_data.RemoveAt(0);
        return oldest;
    }
}
