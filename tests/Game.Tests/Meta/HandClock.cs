namespace Mirelo.Tests;

/// <summary>A device clock that the test sets to a time of UTC, which is the local time too unless the test says otherwise.</summary>
internal sealed class HandClock(DateTime now) : TimeProvider
{
    public DateTime Now { get; set; } = now;

    public TimeZoneInfo Zone { get; set; } = TimeZoneInfo.Utc;

    public override TimeZoneInfo LocalTimeZone => Zone;

    public override DateTimeOffset GetUtcNow() => new(DateTime.SpecifyKind(Now, DateTimeKind.Utc));
}
