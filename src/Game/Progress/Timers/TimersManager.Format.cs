namespace Mirelo;

// Spans of time as texts: "2d 5h".
public partial class TimersManager
{
    private const int secondsInDay = 86400;
    private const int secondsInHour = 3600;
    private const int secondsInMinutes = 60;

    private static readonly string[] s_units = ["DAYS", "HOURS", "MINUTES", "SECONDS"];

    // Their names stand in the translated texts where the figure goes.
    private readonly LocalizationVariable?[] m_unitVariables =
        [.. s_units.Select(unit => Resources.Load<LocalizationVariable>($"Localization/Variables/Time/MRL_STR_VAR_{unit}"))];

    /// <summary>The largest parts, at most so many; nothing for less than a second.</summary>
    public static string Format(float seconds, int maximumParts) =>
        string.Join(" ", GetFormattedTimeParts(seconds).Take(maximumParts));

    /// <summary>From the first unit that isn't 0 down to the seconds.</summary>
    public static List<string> GetFormattedTimeParts(float seconds)
    {
        if (seconds < 1)
            return [];
        var days = (int)MathF.Floor(seconds / secondsInDay);
        var hours = (int)MathF.Floor((seconds - days * secondsInDay) / secondsInHour);
        var minutes = (int)MathF.Floor((seconds - days * secondsInDay - hours * secondsInHour) / secondsInMinutes);
        var rest = (int)MathF.Floor(seconds - days * secondsInDay - hours * secondsInHour - minutes * secondsInMinutes);

        int[] counts = [days, hours, minutes, rest];
        var largest = Array.FindIndex(counts, count => count > 0);
        var parts = new List<string>();
        for (var unit = largest; unit >= 0 && unit < counts.Length; unit++)
            parts.Add(Instance.FormatPart(unit, counts[unit]));
        return parts;
    }

    private string FormatPart(int unit, int count)
    {
        var text = Localization.GetTranslation($"MRL_STR_TIMER_SUFFIX_{s_units[unit]}");
        return m_unitVariables[unit] is { } variable ? text.Replace(variable.name, count.ToString()) : text;
    }
}
