/*
 * Calculates session counters, play time and session ends directly on the user data that it shares
 * with the tracker. It uses two clocks: UTC dates for days, pauses and session lengths, and
 * seconds since the program's start for play time, which a changed device clock therefore doesn't
 * touch.
 */
namespace QModules.Analytics;

/// <summary>The arithmetic of sessions. Real time is in seconds since the program's start.</summary>
public class AnalyticsModuleTrackerLogic(AnalyticsUserData userData, double realTime)
{
    private double m_timeSinceStartupOnSessionStart = realTime;
    private int m_timeSpentInGameOnSessionStart = userData.timeSpentInGame;

    public void StartSession(ITimeProvider timeProvider, double realTime)
    {
        var (now, last) = (timeProvider.time, DateTime.FromBinary(userData.lastSessionDateTime));
        userData.hasOpenSession = true;
        m_timeSinceStartupOnSessionStart = realTime;
        m_timeSpentInGameOnSessionStart = userData.timeSpentInGame;
        userData.sessionCount++;
        // Calendar days in UTC count, not hours: sessions at 23:50 and 00:10 lie on two active
        // days, and the second is again number 1 of its day.
        if (now.Date != last.Date)
        {
            userData.activeDaysAfterInstall++;
            userData.sessionDuringDayCount = 0;
        }
        userData.sessionDuringDayCount++;
        // Full spans of 24 hours, unlike the dates above: installed at 20:00, the player is still
        // at day 0 at 19:00 on the next day.
        userData.daysAfterInstall = userData.cohortDateTime > 0 ? (int)CalculateTimeSpan(timeProvider, userData.cohortDateTime).TotalDays : 0;
        userData.lastSessionDateTime = now.ToBinary();
    }

    public void PauseSession(ITimeProvider timeProvider)
    {
        userData.pauseSessionDateTime = timeProvider.time.ToBinary();
        userData.hasPausedTime = true;
    }

    /// <summary>
    /// Adds to the value at session start rather than to the last result, so repeated calls count
    /// nothing twice. Begun at 12.4 with 100 stored, a call at 75.9 gives 100 + 63 = 163.
    /// </summary>
    public void UpdateTimeSpentInGame(double realTime) =>
        userData.timeSpentInGame = m_timeSpentInGameOnSessionStart + (int)(realTime - m_timeSinceStartupOnSessionStart);

    public static TimeSpan CalculateTimeSpan(ITimeProvider timeProvider, long since) => timeProvider.time - DateTime.FromBinary(since);

    public TimeSpan CalculatePauseTime(ITimeProvider timeProvider) => timeProvider.time - GetLastPausedTime();

    /// <summary>A clock that was set back makes no session shorter than none.</summary>
    public TimeSpan CalculateSessionTime(ITimeProvider timeProvider)
    {
        var time = CalculateTimeSpan(timeProvider, userData.lastSessionDateTime);
        return time > TimeSpan.Zero ? time : TimeSpan.Zero;
    }

    /// <summary>The pause may belong to an earlier session; then the last event tells when the player was there.</summary>
    public DateTime GetLastPausedTime()
    {
        // For a session begun at 10:00, a pause at 10:20 counts; one stored at 09:30 doesn't, and
        // lastSeen is used.
        var isOfThisSession = userData.hasPausedTime && DateTime.FromBinary(userData.pauseSessionDateTime) >= DateTime.FromBinary(userData.lastSessionDateTime);
        return DateTime.FromBinary(isOfThisSession ? userData.pauseSessionDateTime : userData.lastSeen);
    }
}
