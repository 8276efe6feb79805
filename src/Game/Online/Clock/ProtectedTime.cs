namespace Mirelo;

/// <summary>The clock for everything that the player must not hurry by changing the device's time.</summary>
public static class ProtectedTime
{
    private const double LongestSkip = 10;

    private static readonly AppWide<IProtectedTime> s_instance = new(() => new ServerProtectedTime());

    public static IProtectedTime Instance => s_instance.Value;

    /// <summary>Uses the device's clock from now on; for developers.</summary>
    public static void Disable() => s_instance.Value = new NotProtectedTime();

    /// <summary>How far the device's clock is ahead.</summary>
    public static TimeSpan TimeSkip() => Time.DeviceLocal - Instance.Now;

    public static double TimeSkipSeconds() => Math.Abs(TimeSkip().TotalSeconds);

    public static bool IsTimeSkipDetected() => TimeSkipSeconds() > LongestSkip;

    public static DateTime ConvertUtcToLocal(DateTime utc) => Convert(utc, Instance.UtcNow, Instance.Now);

    public static DateTime ConvertLocalToUtc(DateTime local) => Convert(local, Instance.Now, Instance.UtcNow);

    private static DateTime Convert(DateTime time, DateTime from, DateTime to) =>
        DateTime.SpecifyKind(TimeUtilities.ToDateTime(TimeUtilities.ToMs(to) + TimeUtilities.ToMs(time) - TimeUtilities.ToMs(from)), to.Kind);
}
