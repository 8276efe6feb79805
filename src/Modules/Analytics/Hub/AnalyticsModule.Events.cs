using Engine;

namespace QModules.Analytics;

// The way of an event.
public partial class AnalyticsModule
{
    /// <summary>Reported while no session is open, or while another event is being told.</summary>
    private readonly Queue<TrackedEvent> m_eventsBeforeSession = [];

    private bool m_isDelivering;
    private bool m_isTelling;
    private bool m_hasFailed;

    /// <summary>Once events may leave, one does in each frame, as long as there are any. Later ones need no queue.</summary>
    protected override void OnLateFrame()
    {
        if (m_isDelivering && m_eventsToTrack.Count > 0)
        {
            var oldest = m_eventsToTrack.Dequeue();
            InternalTrackEvent(oldest.eventName, oldest.GetUserData(), oldest.GetEventData(), oldest.endPoint);
        }
        m_eventsToTrack.Save();
    }

    /// <summary>The first event of a session comes before those that waited for it.</summary>
    private void OnEvenTracked(TrackedEvent reported)
    {
        if (m_hasFailed)
            return;
        // Who hears of the player's return before the hub may report at once, and that belongs to the new session.
        if (m_isApplicationPaused && !App.IsPaused)
            OnApplicationPause(false);
        if (m_isTelling || !m_analyticsTracker.hasOpenSession)
        {
            m_eventsBeforeSession.Enqueue(reported with { Data = Copy(reported.Data) });
            return;
        }
        m_isTelling = true;
        TrackEvent(reported);
        // What waits happened in this run, so it doesn't belong to the session that a crash left open and that ends only now.
        var endsLastRun = !m_isOpen && reported.Name == "LAUNCH_SESSION_COMPLETED";
        while (!endsLastRun && m_eventsBeforeSession.TryDequeue(out var waiting))
            TrackEvent(waiting);
        m_isTelling = false;
    }

    private void TrackEvent(TrackedEvent reported)
    {
        var (name, eventData, userData) = (reported.Name, Copy(reported.Data), new Dictionary<string, object?>());
        ForEachTracker(tracker =>
        {
            tracker.OnBeforeTrackEvent(name);
            tracker.PopulateExtraEventData(name, eventData);
            tracker.GetUserData().Populate(userData);
        });
        if (m_installParameters.canBeSent && m_eventsToTrack.Count == 0)
        {
            InternalTrackEvent(name, userData, eventData, reported.Endpoint);
            return;
        }
        m_eventsToTrack.Enqueue(name, eventData, userData, reported.Endpoint);
    }

    private void InternalTrackEvent(string name, Dictionary<string, object?> userData, Dictionary<string, object?> eventData, ETrackingEndpoint endpoint)
    {
        switch (endpoint)
        {
            case ETrackingEndpoint.ADJUST:
                m_adjust.TrackEvent(name, eventData);
                break;
            case ETrackingEndpoint.FIREBASE:
                m_firebase.TrackEvent(name, eventData);
                break;
            case ETrackingEndpoint.AMPLITUDE:
                m_installParameters.Populate(userData);
                m_amplitude.TrackEvent(name, eventData, userData);
                break;
        }
    }

    private void TrackRevenue(TrackedRevenue revenue) => m_amplitude.TrackRevenue(revenue.ItemId, revenue.Quantity, revenue.PriceInDollars);

    private void OnAdjustAttributionChanged(Outside.Attribution attribution)
    {
        m_installParameters.UpdateWithAdjustAttribution(attribution);
        m_analyticsTracker.OnInstallParametersReceived();
    }

    private static Dictionary<string, object?> Copy(Dictionary<string, object?>? data) => data == null ? [] : new Dictionary<string, object?>(data);
}
