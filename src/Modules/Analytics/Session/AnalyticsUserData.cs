/*
 * Holds the saved record of the player, and fills, checks and exports it. InitializeUserData sets
 * what belongs to a new player: the cohort, the names and the device. Later the tracker and its
 * logic change counters, dates and flags in place and save through the base class. IsValid rejects
 * a record that lacks basic facts or has negative counters, and Populate exports the reportable
 * values, without the binary dates and the session flags.
 */
using System.Globalization;
using Engine;

namespace QModules.Analytics;

/// <summary>Who the player is to the analytics, and the history of the sessions. Times are binary dates in UTC.</summary>
public class AnalyticsUserData : AUserData
{
    public const string DayFormat = "yyyy-MM-dd";

    /// <summary>
    /// The screen's diagonal in inches; only a larger one makes a tablet.
    /// </summary>
    private const float SmallestTablet = 7;

    public string appName = "";
    public string deviceId = "";
    public string deviceType = "";
    /// <summary>
    /// Empty until the platform's answer arrives through SetIDFA_GAID, which may be after the first
    /// events.
    /// </summary>
    public string idfa_gaid = "";

    /// <summary>The first start, and everything that is counted from it.</summary>
    public long cohortDateTime;
    public string cohortDay = "";
    public int cohortDayNumber;
    public int cohortYearNumber;
    public int cohortWeekday;
    public int cohortWeekNumber;

    public string startVersion = "";
    /// <summary>
    /// Renewed at each session start, whereas startVersion keeps the version of the first one.
    /// </summary>
    public string appVersion = "";
    public int sessionCount;
    /// <summary>
    /// Set to 0 when a session starts on another UTC day than the one before, then raised, so the
    /// first session of a day has 1.
    /// </summary>
    public int sessionDuringDayCount;
    public int daysAfterInstall;
    /// <summary>
    /// Raised when a session starts on another UTC day than the one before. The first day itself
    /// isn't counted.
    /// </summary>
    public int activeDaysAfterInstall;

    /// <summary>In seconds.</summary>
    public int timeSpentInGame;

    /// <summary>
    /// The day, in DayFormat, on which news of the install last came; empty before that.
    /// </summary>
    public string installParamChanged = "";
    /// <summary>
    /// True until the first session start has reported LAUNCH_FIRST_TIME.
    /// </summary>
    public bool isNewUser;
    public long lastSessionDateTime;
    public long pauseSessionDateTime;
    /// <summary>
    /// Stays true in the saved record when the program dies, which tells the next start that a
    /// session must be closed.
    /// </summary>
    public bool hasOpenSession;

    /// <summary>The last event.</summary>
    public long lastSeen;

    /// <summary>
    /// Tells that a pause was ever stored. Whether it belongs to the present session only the dates
    /// show.
    /// </summary>
    public bool hasPausedTime;

    public override void InitializeUserData()
    {
        var now = UtcNowProvider.instance.time;
        // Both get the same moment, so a first session on that day finds no change of date and
        // doesn't count as a further active day.
        cohortDateTime = lastSessionDateTime = now.ToBinary();
        cohortDay = now.ToString(DayFormat, CultureInfo.InvariantCulture);
        cohortDayNumber = now.DayOfYear;
        cohortYearNumber = now.Year;
        cohortWeekday = GetWeekdayNumber(now);
        cohortWeekNumber = GetWeekNumber(now);
        appName = App.Name;
        startVersion = appVersion = App.Version;
        deviceId = Desktop.DeviceId;
        deviceType = GetDeviceType(Screen.Size.X, Screen.Size.Y, Screen.Dpi);
        isNewUser = true;
    }

    public override bool IsValid()
    {
        var fault = FindFault();
        if (fault != null)
            AnalyticsDebug.LogError(fault);
        return fault == null;
    }

    /// <summary>
    /// Overwrites entries that the map already has under these keys and leaves the others alone.
    /// </summary>
    public override void Populate(Dictionary<string, object?> properties)
    {
        properties["app"] = appName;
        properties["uuid"] = deviceId;
        properties["idfa_gaid"] = idfa_gaid;
        properties["cohort_day"] = cohortDay;
        properties["cohort_day_number"] = cohortDayNumber;
        properties["cohort_year_number"] = cohortYearNumber;
        properties["cohort_weekday"] = cohortWeekday;
        properties["cohort_week_number"] = cohortWeekNumber;
        properties["start_version"] = startVersion;
        properties["device_type"] = deviceType;
        properties["app_version"] = appVersion;
        properties["session"] = sessionCount;
        properties["days_after_install"] = daysAfterInstall;
        properties["active_days_after_install"] = activeDaysAfterInstall;
        properties["time_spent_in_game"] = timeSpentInGame;
        properties["analytics_module_version"] = "2.7.3";
    }

    /// <summary>
    /// The start of the last session appears here under the label lastLoginDateTime.
    /// </summary>
    public override string ToString() =>
        $"[UserData] lastLoginDateTime:{DateTime.FromBinary(lastSessionDateTime).ToString(CultureInfo.InvariantCulture)}\n"
        + $"appName:{appName} | deviceId:{deviceId} | cohortDay:{cohortDay} | cohortDayNumber:{cohortDayNumber} | cohortYearNumber:{cohortYearNumber} | startVersion:{startVersion}\n"
        + $"appVersion:{appVersion} | deviceType:{deviceType} | session:{sessionCount} | daysAfterInstall:{daysAfterInstall} | timeSpentInGame:{timeSpentInGame}\n\n"
        + PlainJson.Write(this);

    /// <summary>Monday is 1, Sunday 7.</summary>
    public static int GetWeekdayNumber(DateTime date) => date.DayOfWeek == DayOfWeek.Sunday ? 7 : (int)date.DayOfWeek;

    /// <summary>Weeks begin on Monday; the first is the one that holds January 1.</summary>
    public static int GetWeekNumber(DateTime date) =>
        CultureInfo.InvariantCulture.Calendar.GetWeekOfYear(date, CalendarWeekRule.FirstDay, DayOfWeek.Monday);

    /// <summary>
    /// Pixels divided by dpi give inches, and Pythagoras the diagonal: 1080 x 1920 at 400 dpi is
    /// 2.7 x 4.8, so about 5.5 and a phone; 1600 x 2560 at 300 dpi is about 10.1 and a tablet.
    /// </summary>
    public static string GetDeviceType(float width, float height, float dpi) =>
        MathF.Sqrt(width / dpi * (width / dpi) + height / dpi * (height / dpi)) > SmallestTablet ? "tab" : "phone";

    /// <summary>
    /// Returns the first fault in the order of the checks, so one message may hide others; null
    /// means that none was found.
    /// </summary>
    private string? FindFault()
    {
        if (string.IsNullOrWhiteSpace(appName))
            return "appName is invalid";
        if (string.IsNullOrWhiteSpace(deviceId))
            return "deviceId is invalid";
        if (string.IsNullOrWhiteSpace(cohortDay))
            return "cohortDay is invalid";
        if (string.IsNullOrWhiteSpace(startVersion))
            return "startVersion is invalid";
        // Days of the year begin at 1, so the 0 of a record that was never filled is caught here.
        if (cohortDayNumber <= 0)
            return "cohortDayNumber is invalid";
        if (cohortYearNumber <= 0)
            return "cohortYearNumber is invalid";
        if (string.IsNullOrWhiteSpace(appVersion))
            return "appVersion is invalid";
        if (string.IsNullOrWhiteSpace(deviceType))
            return "deviceType is invalid";
        // Zero is valid, as a new player's record exists before its first session is counted.
        if (sessionCount < 0)
            return $"session is invalid :: {sessionCount}";
        return timeSpentInGame < 0 ? $"timeSpentInGame is invalid :: {timeSpentInGame}" : null;
    }
}
