namespace Mirelo.Bench;

/// <summary>The device's clock while the workbench plays: it moves only when told to. <c>Time.Device = clock</c> until the next <c>App.Reset</c>.</summary>
internal sealed class HandClock(DateTimeOffset start) : TimeProvider
{
    public DateTimeOffset Now { get; set; } = start;

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

    public void Pass(double seconds) => Now += TimeSpan.FromSeconds(seconds);

    public override DateTimeOffset GetUtcNow() => Now;
}
