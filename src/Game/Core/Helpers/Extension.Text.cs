/*
 * Turns times, single words and lists into text for display and logging. The methods keep no
 * state, and the list methods answer for null and empty lists with words instead of throwing.
 */
using System.Text;

namespace Mirelo;

// Texts for clocks and for the log.
public static partial class Extension
{
    /// <summary>"05:09", or "01:05:09" with hours.</summary>
    public static string ToTimeString(this float time, bool showHours)
    {
        // Each part is cut down, not rounded. 3909.7 seconds leave 9 seconds, 65 minutes of which
        // 5 remain, and 1 hour: "01:05:09".
        var seconds = (int)MathF.Floor(time % 60);
        var minutes = (int)MathF.Floor(time / 60 % 60);
        var hours = (int)MathF.Floor(time / 3600 % 60);
        return showHours ? $"{hours:00}:{minutes:00}:{seconds:00}" : $"{minutes:00}:{seconds:00}";
    }

    public static string ToTimeString(this int time, bool showHours) => ToTimeString((float)time, showHours);

    /// <summary>
    /// Null and empty text come back as they are, since value[0] would throw on an empty one.
    /// </summary>
    public static string? ToFirstLetterUpper(this string? value) =>
        string.IsNullOrEmpty(value) ? value : char.ToUpperInvariant(value[0]) + value[1..];

    public static string CreateWithDashesLine(this string str)
    {
        var dashes = new string('-', 25);
        return $"{dashes} {str} {dashes}";
    }

    public static string AllElementsInLineString<T>(this IEnumerable<T> elements) => string.Join(",", elements);

    /// <summary>The elements behind their index on a line each, or all on one line; the last one always stands bare.</summary>
    public static string ToAllElementsString<T>(this IReadOnlyList<T>? list, bool isNextLine)
    {
        if (list == null)
            return "null";
        if (list.Count == 0)
            return "length is 0";
        var text = new StringBuilder();
        // Stops before the last element, so no separator trails. The list 5, 7, 9 gives "0 - 5",
        // "1 - 7" and "9" on three lines, or "5, 7, 9" on one.
        for (var i = 0; i < list.Count - 1; i++)
            text.Append(isNextLine ? $"{i} - {list[i]}\n" : $"{list[i]}, ");
        return text.Append(list[^1]).ToString();
    }

    public static string ToAllElementsString<T>(this IReadOnlyList<T>? list, string title, bool isNextLine) =>
        $"{title}: {list.ToAllElementsString(isNextLine)}";
}

public static class StringBuilderExtensions
{
    public static StringBuilder AppendColumn(this StringBuilder builder, object? value) => builder.Append(value).Append('\t');
}
