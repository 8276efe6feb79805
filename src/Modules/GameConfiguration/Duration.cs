/*
 * Turns texts such as "5 min" into seconds and back. Both ways use the s_units table:
 * ParseToSeconds finds a unit by its words, ToString picks one by size. Only the seconds are kept,
 * not the unit that was written, so "90 s" comes back as "1.5 minutes".
 */
using System.Globalization;

namespace QModules.GameConfiguration.SpecialTypes;

/// <summary>A span of time in seconds, with a text form of a number and a unit: "5 min".</summary>
public class Duration
{
    public enum Interval
    {
        SECOND,
        MINUTE,
        HOUR,
        DAY,
        WEEK,
    }

    /// <summary>
    /// Must run from the smallest unit to the largest, because ToString tries them from the end.
    /// Words are matched exactly, so "Min" is refused.
    /// </summary>
    private static readonly (Interval Interval, int Seconds, string Name, string[] Words)[] s_units =
    [
        (Interval.SECOND, 1, "second", ["s", "sec", "secs", "second", "seconds"]),
        (Interval.MINUTE, 60, "minute", ["m", "min", "mins", "minute", "minutes"]),
        (Interval.HOUR, 3600, "hour", ["h", "hour", "hours"]),
        (Interval.DAY, 86400, "day", ["d", "day", "days"]),
        (Interval.WEEK, 604800, "week", ["w", "week", "weeks"]),
    ];

    public float secondsValue;

    public Duration()
    {
    }

    public Duration(string text) => secondsValue = ParseToSeconds(text);

    public Duration(float seconds) => secondsValue = seconds;

    public static implicit operator float(Duration duration) => duration.secondsValue;

    public static explicit operator Duration(float seconds) => new(seconds);

    /// <summary>Reads a number, one blank and a unit; either of the two may be empty.</summary>
    public static float ParseToSeconds(string text)
    {
        // "5 min" gives 5 * 60 = 300, "5 " counts as seconds and gives 5, and " min" gives 0.
        // "5min" makes one part and two blanks in a row make three, so both throw.
        var parts = text.Split(' ');
        if (parts.Length != 2)
            throw new Exception("");
        var number = parts[0].Trim();
        var unit = parts[1].Trim();
        var count = number == "" ? 0 : float.Parse(number, CultureInfo.InvariantCulture);
        return count * IntervalToSeconds(unit == "" ? Interval.SECOND : ParseDurationInterval(unit));
    }

    public static Interval ParseDurationInterval(string text)
    {
        foreach (var unit in s_units)
        {
            if (unit.Words.Contains(text))
                return unit.Interval;
        }
        throw new FormatException($"Incorrect interval '{text}'");
    }

    /// <summary>
    /// An interval outside the table gives 0, since FirstOrDefault then returns an empty tuple.
    /// </summary>
    public static float IntervalToSeconds(Interval interval) =>
        s_units.FirstOrDefault(unit => unit.Interval == interval).Seconds;

    public static string? IntervalToString(Interval interval, float count)
    {
        var name = s_units.FirstOrDefault(unit => unit.Interval == interval).Name;
        return name != null && count > 1 ? name + "s" : name;
    }

    /// <summary>The span in the largest unit that fits; nothing below one second.</summary>
    public override string ToString()
    {
        for (var i = s_units.Length - 1; i >= 0; i--)
        {
            var count = secondsValue / s_units[i].Seconds;
            // 86400 seconds are passed over as weeks, being about 0.14 of one, and stop at "1
            // day".
            if (count >= 1)
                return count.ToString("G7", CultureInfo.InvariantCulture) + " " + IntervalToString(s_units[i].Interval, count);
        }
        // Zero and negative spans end here too.
        return "";
    }
}
