/*
 * Supplies numbers about recorded events, a count or an age, for the rule system to compare. Both
 * kinds look the event up by name in RateMe.database at each call, and ages pass through
 * ToTimeUnit.
 */
using QModules.Analytics;
using QModules.RuleSystem;

namespace QModules.RateMe;

/// <summary>How often an event happened.</summary>
public class EventRegisterCountCondition : ACompareCondition<int>
{
    public string eventName = "";

    public override int GetCurrentValue() => RateMe.database.GetMetaData(eventName).registerCount;
}

/// <summary>How long ago an event happened last. One that never did was for ever ago.</summary>
public class EventLastRegisterCondition : ACompareCondition<int>
{
    public virtual string eventName { get; set; } = "";

    public virtual ETimeUnit timeUnit { get; set; }

    public override int GetCurrentValue() => RateMe.database.GetMetaData(eventName).lastRegister is { } last
        ? (UtcNowProvider.instance.time - last).ToTimeUnit(timeUnit)
        : int.MaxValue;
}

public class TimeSinceInstallCondition : EventLastRegisterCondition
{
    /// <summary>
    /// Replaces the getter alone: a name assigned through the inherited setter isn't read here.
    /// </summary>
    public override string eventName => RateMeInstance.GAME_INSTALLED_EVENT_NAME;
}

/// <summary>
/// SECONDS, as the zero value, is the unit of a condition that sets none.
/// </summary>
public enum ETimeUnit
{
    SECONDS,
    MINUTES,
    HOURS,
    DAYS,
    WEEKS,
}

/// <summary>
/// The cast cuts off fractions: 36 hours are 1 in DAYS and 0 in WEEKS.
/// </summary>
public static class TimeSpanExtensions
{
    /// <summary>Only whole ones count.</summary>
    public static int ToTimeUnit(this TimeSpan span, ETimeUnit unit) => (int)(unit switch
    {
        ETimeUnit.SECONDS => span.TotalSeconds,
        ETimeUnit.MINUTES => span.TotalMinutes,
        ETimeUnit.HOURS => span.TotalHours,
        ETimeUnit.DAYS => span.TotalDays,
        ETimeUnit.WEEKS => span.TotalDays / 7,
        _ => throw new ArgumentOutOfRangeException(null, "(╯°□°)╯︵ ┻━┻"),
    });
}
