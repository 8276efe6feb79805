/*
 * Lets the session arithmetic take a moment without knowing whether it is the device's present
 * time or one remembered from before.
 */
using Engine;

namespace QModules.Analytics;

/// <summary>In UTC.</summary>
public interface ITimeProvider
{
    DateTime time { get; }
}

public class UtcNowProvider : ITimeProvider
{
    public static readonly UtcNowProvider instance = new();

    public DateTime time => Time.DeviceUtc;
}

/// <summary>A remembered moment.</summary>
public class CustomTimeProvider(DateTime time) : ITimeProvider
{
    public DateTime time { get; set; } = time;
}
