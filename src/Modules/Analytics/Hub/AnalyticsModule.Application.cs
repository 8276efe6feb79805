using Engine;
using QModules.Outside;

namespace QModules.Analytics;

// The session follows the application, except where the game itself sent the player away.
public partial class AnalyticsModule
{
    private bool m_isApplicationPaused;

    private void ListenToApplication()
    {
        m_isApplicationPaused = App.IsPaused;
        App.Paused += () => OnApplicationPause(true);
        App.Resumed += () => OnApplicationPause(false);
        App.Quitting += OnApplicationQuit;
    }

    private void OnApplicationPause(bool paused)
    {
        if (paused == m_isApplicationPaused)
            return;
        m_isApplicationPaused = paused;
        // Asked before the trackers hear of it: what they change now counts for the next time.
        var isInterrupted = m_trackers.Exists(tracker => tracker.interruptionToken.isActive);
        if (!isInterrupted && !paused)
            m_analyticsTracker.ResumeSession();
        ForEachTracker(tracker => tracker.OnApplicationPause(paused));
        if (isInterrupted || !paused)
            return;
        m_analyticsTracker.PauseSession();
        m_amplitude.UploadEvents();
    }

    private void OnApplicationQuit()
    {
        m_analyticsTracker.OnApplicationQuit();
        m_eventsToTrack.Save();
        m_amplitude.UploadEvents();
        OutsideWorld.ProductAnalytics.Finish(s_longestGoodbye);
        OutsideWorld.Attribution.Finish(s_longestGoodbye);
    }
}
