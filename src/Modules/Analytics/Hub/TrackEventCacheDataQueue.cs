using Engine;

namespace QModules.Analytics;

/// <summary>
/// Events that may not leave yet, oldest first. A save stores them all; the hub saves once a frame, as a player may have to wait
/// with many.
/// </summary>
public class TrackEventCacheDataQueue
{
    public const string EVENTS_TO_TRACK_KEY = "Analytics_Events_To_Track";

    private readonly Queue<(TrackEventCacheData Event, string Text)> m_data = [];

    private bool m_isChanged;

    public int Count => m_data.Count;

    public static TrackEventCacheDataQueue Load()
    {
        var queue = new TrackEventCacheDataQueue();
        var text = Preferences.GetString(EVENTS_TO_TRACK_KEY);
        if (text == "")
            return queue;
        if (PlainJson.TryRead<Stored>(text, out var stored))
            stored.m_data.ForEach(queue.Add);
        else
            AnalyticsDebug.LogError("Saved data is corrupted, creating new Queue");
        return queue;
    }

    /// <summary>Does nothing when all is stored.</summary>
    public void Save()
    {
        if (!m_isChanged)
            return;
        m_isChanged = false;
        Preferences.SetString(EVENTS_TO_TRACK_KEY, $$"""{"m_data":[{{string.Join(',', m_data.Select(entry => entry.Text))}}]}""");
        Preferences.Save();
    }

    public void Enqueue(string eventName, Dictionary<string, object?>? eventData, Dictionary<string, object?>? userData, ETrackingEndpoint endPoint)
    {
        var reported = new TrackEventCacheData();
        reported.Fill(eventName, eventData, userData, endPoint);
        Add(reported);
        m_isChanged = true;
    }

    public TrackEventCacheData Dequeue()
    {
        m_isChanged = true;
        return m_data.Dequeue().Event;
    }

    private void Add(TrackEventCacheData reported) => m_data.Enqueue((reported, PlainJson.Write(reported)));

    private sealed class Stored
    {
        public List<TrackEventCacheData> m_data = [];
    }
}
