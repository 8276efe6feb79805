/*
 * Collects complaints by their text and counts how often each occurs. They come through Add or,
 * for logged errors, through Hear, which listens from construction until Dispose. Both print a
 * complaint only the first time; Print lists all with their counts, the most frequent first.
 */
namespace Mirelo.Bench;

/// <summary>What a player would complain about, each thing once, with a picture of its first time.</summary>
internal sealed class Findings : IDisposable
{
    private readonly HeadlessScreen m_screen;
    private readonly string? m_shots;
    private readonly Dictionary<string, int> m_times = [];

    public Findings(HeadlessScreen screen, string? shots)
    {
        (m_screen, m_shots) = (screen, shots);
        Log.Written += Hear;
    }

    public int Count => m_times.Count;

    public void Dispose() => Log.Written -= Hear;

    public void Add(string kind, string what)
    {
        var finding = $"{kind}: {what}";
        // Counted before printing, so that Count already includes a new finding and serves as its
        // number: the third is "3." and its picture begins with "003-".
        m_times[finding] = m_times.GetValueOrDefault(finding) + 1;
        if (m_times[finding] > 1)
            return;
        Console.WriteLine($"  {Count}. {finding}");
        if (m_shots != null)
            m_screen.Save(Path.Combine(m_shots, $"{Count:000}-{kind.Replace(' ', '-')}.png"));
    }

    public void Print()
    {
        Console.WriteLine($"{Count} findings");
        foreach (var (finding, times) in m_times.OrderByDescending(pair => pair.Value))
            Console.WriteLine($"{times,5} x {finding}");
    }

    /// <summary>
    /// Builds the same kind of key as Add, so an error is counted together with one added under
    /// "error".
    /// </summary>
    private void Hear(LogLevel level, string message)
    {
        // No picture: an error may come in the midst of anything.
        if (level == LogLevel.Error && (m_times[$"error: {message}"] = m_times.GetValueOrDefault($"error: {message}") + 1) == 1)
            Console.WriteLine($"  {Count}. error: {message}");
    }
}
