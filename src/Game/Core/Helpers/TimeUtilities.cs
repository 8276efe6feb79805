namespace Mirelo;

/// <summary>Calendar times as milliseconds since 1970 and back, without any shift between time zones.</summary>
public static class TimeUtilities
{
    public static readonly DateTime EpochTime = new(1970, 1, 1, 0, 0, 0, DateTimeKind.Local);

    private static readonly long s_earliest = DateTime.MinValue.ToMs();
    private static readonly long s_latest = DateTime.MaxValue.ToMs();

    public static long ToMs(this DateTime time) => (time.Ticks - EpochTime.Ticks) / TimeSpan.TicksPerMillisecond;

    /// <summary>What lies beyond the calendar becomes its end.</summary>
    public static DateTime ToDateTime(this long milliseconds) => EpochTime.AddTicks(Math.Clamp(milliseconds, s_earliest, s_latest) * TimeSpan.TicksPerMillisecond);
}
