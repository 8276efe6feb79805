/*
 * Moves the saved session state through start, pause, resume and end, and reports the starts and
 * ends as events. StartSession comes first, since it creates the logic object on which the other
 * session methods rely; it also closes a session still open in the saved data. A pause only stores
 * its moment. Whether it ended the session is decided on return, when ResumeSession compares its
 * length with the settings and, if needed, starts a new session.
 */
using System.Globalization;
using Engine;

namespace QModules.Analytics;

/// <summary>Opens and closes the sessions and reports them. A session that a crash left open is closed at the next start.</summary>
public class AnalyticsModuleTracker : AScriptableTracker<AnalyticsUserData>
{
    /// <summary>There as soon as this run has begun its session.</summary>
    private AnalyticsModuleTrackerLogic? m_logic;

    public override string playerPrefsKey => "AnalyticsModule_User_Data";

    /// <summary>
    /// The hub sorts in ascending order, so this tracker is initialized and asked for its
    /// properties before the others.
    /// </summary>
    public override int executionOrder => int.MinValue;

    public int daysAfterInstall => userData.daysAfterInstall;

    /// <summary>The stored flag alone may be left over from a run that never ended.</summary>
    public bool hasOpenSession => m_logic != null && userData.hasOpenSession;

    private static ITimeProvider Now => UtcNowProvider.instance;

    /// <summary>
    /// The moment at which the pause began, even if it is asked for later.
    /// </summary>
    private static ITimeProvider PauseStart => new CustomTimeProvider(App.PausedSince);

    private AnalyticsModuleTrackerLogic Logic => m_logic!;

    /// <summary>
    /// Empty because the hub calls StartSession itself, before it initializes the trackers.
    /// </summary>
    public override void Initialize()
    {
    }

    /// <summary>Kept with the next save.</summary>
    public void SetIDFA_GAID(string advertisingId) => userData.idfa_gaid = advertisingId;

    public void StartSession()
    {
        // Needed before the next step, which already calculates with it.
        m_logic = new AnalyticsModuleTrackerLogic(userData, Time.UnscaledNow);
        // After a crash any open session is over, however short the gap. One begun at 10:00 whose
        // last event came at 10:07, without a pause, is reported with 420 seconds.
        EndPreviousSessionIfAppropriate(bypassPauseThreshold: true);
        Logic.StartSession(Now, Time.UnscaledNow);
        userData.appVersion = App.Version;
        if (userData.isNewUser)
        {
            TrackEvent("LAUNCH_FIRST_TIME", null, ETrackingEndpoint.AMPLITUDE);
            userData.isNewUser = false;
        }
        eventData.Clear();
        eventData["session_during_day"] = userData.sessionDuringDayCount;
        TrackEvent("LAUNCH_SESSION_STARTED", eventData, ETrackingEndpoint.AMPLITUDE);
        userData.Save();
    }

    public void PauseSession()
    {
        Logic.PauseSession(PauseStart);
        userData.Save();
    }

    public void ResumeSession()
    {
        EndPreviousSessionIfAppropriate(bypassPauseThreshold: false);
        // Still open means that the pause was short enough, and the session goes on with its old
        // start.
        if (!userData.hasOpenSession)
            StartSession();
    }

    /// <summary>Who closes a minimised game has left it before.</summary>
    public void OnApplicationQuit() => EndSession(App.IsPaused ? PauseStart : Now);

    /// <summary>Closes it at the moment at which the player left.</summary>
    public void EndPreviousSessionIfAppropriate(bool bypassPauseThreshold)
    {
        if (!userData.hasOpenSession)
            return;
        // With a limit of 300, a pause of exactly 300 seconds keeps the session and a longer one
        // ends it.
        var isTooLong = Logic.CalculatePauseTime(Now).TotalSeconds > AnalyticsModule.settings.maxSessionPauseTime;
        if (isTooLong || bypassPauseThreshold)
            EndSession(new CustomTimeProvider(Logic.GetLastPausedTime()));
    }

    public void EndSession(ITimeProvider timeProvider)
    {
        eventData.Clear();
        eventData["session_time"] = Logic.CalculateSessionTime(timeProvider).TotalSeconds;
        eventData["session_during_day"] = userData.sessionDuringDayCount;
        // Reported before the flag falls, because OnBeforeTrackEvent counts time only while a
        // session is open.
        TrackEvent("LAUNCH_SESSION_COMPLETED", eventData, ETrackingEndpoint.AMPLITUDE);
        userData.hasOpenSession = false;
        userData.Save();
    }

    public void OnInstallParametersReceived()
    {
        userData.installParamChanged = Now.time.ToString(AnalyticsUserData.DayFormat, CultureInfo.InvariantCulture);
        userData.Save();
        TrackEvent("INSTALL_PARAMETERS_RECEIVED", null, ETrackingEndpoint.AMPLITUDE);
        TrackEvent("INSTALL_PARAMETERS_RECEIVED", null, ETrackingEndpoint.ADJUST);
    }

    public override void OnBeforeTrackEvent(string eventName)
    {
        if (hasOpenSession)
            Logic.UpdateTimeSpentInGame(Time.UnscaledNow);
        else
            AnalyticsDebug.LogError($"The event '{eventName}' happened BEFORE Session Start! Please report this to the Core Team and try to find reproduction steps.");
        // The last sign of life. If the program dies without a pause, GetLastPausedTime takes this
        // as the end of the session.
        userData.lastSeen = Now.time.ToBinary();
        userData.Save();
    }
}
