namespace Engine;

/// <summary>
/// Keeps a log readable: of a warning that comes again and again in the same words it lets the 1st, 10th, 100th pass, and so on,
/// with their number. All else passes as it is.
/// </summary>
public sealed class WarningFilter
{
    /// <summary>Warnings that name a number or place are new ones each time; they mustn't fill the memory of a long evening.</summary>
    private const int MostKnown = 1000;

    private readonly Dictionary<string, int> m_counts = [];

    /// <summary>What to write; null for nothing.</summary>
    public string? Pass(LogLevel level, string message)
    {
        if (level != LogLevel.Warning)
            return message;
        if (m_counts.Count >= MostKnown)
            m_counts.Clear();
        var count = m_counts[message] = m_counts.GetValueOrDefault(message) + 1;
        if (count == 1)
            return message;
        return IsPowerOfTen(count) ? $"{message} ({count} times by now)" : null;
    }

    private static bool IsPowerOfTen(int number)
    {
        while (number % 10 == 0)
            number /= 10;
        return number == 1;
    }
}
