namespace Engine;

// The device's clock. All dates of the game come from here, so that tests and tools can be away for a day.
public static partial class Time
{
    public static TimeProvider Device { get; set; } = TimeProvider.System;

    public static DateTime DeviceUtc => Device.GetUtcNow().UtcDateTime;

    public static DateTime DeviceLocal => DateTime.SpecifyKind(Device.GetLocalNow().DateTime, DateTimeKind.Local);

    /// <summary>Seconds since 1970 as the wall clock on the device shows them.</summary>
    public static double DeviceLocalSeconds => (Device.GetLocalNow().DateTime - DateTime.UnixEpoch).TotalSeconds;
}
