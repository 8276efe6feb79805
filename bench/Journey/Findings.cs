using System.Text.RegularExpressions;

namespace Mirelo.Bench;

/// <summary>What a player would complain about, each thing once.</summary>
internal sealed partial class Findings : IDisposable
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

    public IEnumerable<string> All => m_times.Keys;

    /// <summary>Tells which errors are rightly logged, because somebody outside was made to fail.</summary>
    public Func<string, bool> IsExpected { get; set; } = _ => false;

    /// <summary>What was done last.</summary>
    public Diary? Diary { get; init; }

    public void Dispose() => Log.Written -= Hear;

    /// <summary>With a picture of its first time.</summary>
    /// <param name="detail">What may differ the next time.</param>
    public void Add(string kind, string what, string detail = "")
    {
        if (Note(kind, what, detail) && m_shots != null)
            m_screen.Save(Path.Combine(m_shots, $"{Count:000}-{kind.Replace(' ', '-')}.png"));
    }

    /// <summary>Without a picture, for what comes in the midst of anything. True the first time.</summary>
    public bool Note(string kind, string what, string detail = "")
    {
        var finding = $"{kind}: {Digits().Replace(what, "0")}";
        m_times[finding] = m_times.GetValueOrDefault(finding) + 1;
        if (m_times[finding] > 1)
            return false;
        Console.WriteLine($"  {Count}. {kind}: {what}");
        foreach (var line in detail.Split('\n', StringSplitOptions.RemoveEmptyEntries).Concat(Diary?.TakeLast() ?? []))
            Console.WriteLine($"       {line}");
        return true;
    }

    public bool Has(string kind) => m_times.Keys.Any(finding => finding.StartsWith(kind + ": ", StringComparison.Ordinal));

    public void Print()
    {
        Console.WriteLine($"{Count} findings");
        foreach (var (finding, times) in m_times.OrderByDescending(pair => pair.Value))
            Console.WriteLine($"{times,5} x {finding}");
    }

    private void Hear(LogLevel level, string message)
    {
        if (level != LogLevel.Error || IsExpected(message))
            return;
        var lines = message.Split('\n', 2);
        Note("error", lines[0], lines.Length > 1 ? lines[1] : "");
    }

    [GeneratedRegex(@"\d+")]
    private static partial Regex Digits();
}
