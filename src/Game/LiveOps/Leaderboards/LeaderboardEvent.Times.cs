using System.Globalization;

namespace Mirelo;

public partial class LeaderboardEvent
{
    private DateTime m_startTime;
    private DateTime m_endTime;

    public DateTime GetStartTime() => m_startTime;

    public DateTime GetEndTime() => m_endTime;

    public void SetStartTime(DateTime time) => m_startTime = time;

    public void SetEndTime(DateTime time) => m_endTime = time;

    /// <summary>Takes both texts into local times. The server's contests are of use only while the clock is trusted.</summary>
    public bool ParseTimes()
    {
        var isRead = TryParse(start_time, "start", out m_startTime) & TryParse(end_time, "end", out m_endTime);
        if (!isRead)
            m_startTime = m_endTime = default;
        if (!isRead || !isLocal && !ProtectedTime.Instance.IsProtected)
            return false;
        m_startTime = ProtectedTime.ConvertUtcToLocal(m_startTime);
        m_endTime = ProtectedTime.ConvertUtcToLocal(m_endTime);
        return true;
    }

    private bool TryParse(string text, string which, out DateTime time)
    {
        // As universal times: the calendar's last day would lie beyond it in local ones east of Greenwich.
        var isRead = DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal | DateTimeStyles.AssumeLocal, out time);
        if (!isRead)
            Log.Error($"[Online] LeaderboardEvent '{id}' has wrong {which} time '{text}'.");
        // An endless contest leaves room for time zones, for clocks that are years ahead and for reminders after its end.
        else if (time.Year >= 9000)
            time = time.AddYears(-1000);
        return isRead;
    }
}
