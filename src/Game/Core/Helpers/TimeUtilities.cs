namespace Mirelo;

/// <summary>Calendar times as milliseconds since 1970 and back, without any shift between time zones.</summary>
public static class TimeUtilities
{
    public static readonly DateTime EpochTime = new(1970, 1, 1, 0, 0, 0, DateTimeKind.Local);

    public static long ToMs(this DateTime time) => (time.Ticks - EpochTime.Ticks) / TimeSpan.TicksPerMillisecond;

    public static DateTime ToDateTime(this long milliseconds) => EpochTime.AddTicks(milliseconds * TimeSpan.TicksPerMillisecond);
}
