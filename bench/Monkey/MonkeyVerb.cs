/*
 * Runs monkeys from the command line and reports what they found. Run plays a range of seeds or
 * repeats a recorded run; both ways lead through Live, which sets up screen, findings and game for
 * one life, lets the given action play it and returns its steps and findings. PlayAll writes a
 * life with findings to a file that Repeat can read. The sets of screens and controls grow with
 * each life, for the summary at the end of PlayAll.
 */
using System.Diagnostics;

namespace Mirelo.Bench;

/// <summary>Many short lives of monkeys, each in a fresh copy of the game.</summary>
internal sealed class MonkeyVerb
{
    private readonly PlayerHome? m_home;
    private readonly string[] m_arguments;
    private readonly HashSet<string> m_screens = [];
    private readonly HashSet<string> m_controls = [];

    private MonkeyVerb(PlayerHome? home, string[] arguments) => (m_home, m_arguments) = (home, arguments);

    [Verb("monkey", "DIR|new [--seeds A-B] [--length N] [--hurry] [--repeat FILE [--shorten N]] [--trace] [--shots DIR] [--runs DIR]: chaos on the real screens for N steps, on a folder that \"home\" made "
        + "or from the first start; hurried, it goes through N stages of the tutorial, pressing again or going back just after each press; prints what failed, got stuck, was lost or paid twice, "
        + "and writes the steps that led there to a file to repeat", PlaysTutorial = true)]
    public static void Run(string[] arguments)
    {
        // With "new" there is no home, and the null goes on to the game; a using declaration
        // accepts it.
        using var home = arguments[0] == "new" ? null : PlayerHome.In(arguments[0]);
        var verb = new MonkeyVerb(home, arguments);
        Environment.ExitCode = (Matches.Option(arguments, "--repeat") is { } file ? verb.Repeat(file) : verb.PlayAll()) ? 0 : 1;
    }

    private bool PlayAll()
    {
        // "1-3" gives the seeds 1, 2 and 3. A lone "7" is both the first and the last element, so
        // it gives one life.
        var seeds = (Matches.Option(m_arguments, "--seeds") ?? "1-3").Split('-').Select(int.Parse).ToArray();
        var length = int.Parse(Matches.Option(m_arguments, "--length") ?? "500");
        var (steps, bad) = (0, 0);
        for (var seed = seeds[0]; seed <= seeds[^1]; seed++)
        {
            var (run, findings) = Live(seed, monkey => Play(monkey, length));
            steps += run.Steps.Count;
            if (findings.Count == 0)
                continue;
            bad++;
            run.Write(Path.Combine(Matches.Option(m_arguments, "--runs") ?? Path.GetTempPath(), NameOf(seed) + ".run"));
        }
        Console.WriteLine($"screens: {string.Join(", ", m_screens.Order())}\ncontrols: {string.Join(", ", m_controls.Order())}");
        Console.WriteLine($"{seeds[^1] - seeds[0] + 1} lives, {steps} steps, {m_screens.Count} screens, {m_controls.Count} controls, {bad} lives with findings");
        return bad == 0;
    }

    private string NameOf(int seed) => $"monkey-{Path.GetFileName(m_arguments[0])}-{seed}";

    private void Play(Monkey monkey, int length)
    {
        // The same number means stages of the tutorial here, and steps of the monkey otherwise.
        if (m_arguments.Contains("--hurry"))
            monkey.HurryThroughTutorial(length);
        else
            monkey.Play(length);
    }

    private bool Repeat(string file)
    {
        var run = MonkeyRun.Read(file);
        var findings = Find(run);
        // A shorter run counts only if it brings the first finding again, word for word, so that
        // it can't drift to another fault. Each try is a whole life, which makes the number of
        // tries a limit on the time as well.
        if (findings.Count > 0 && Matches.Option(m_arguments, "--shorten") is { } tries)
            run.Shorten(shorter => Find(shorter).Contains(findings[0]), int.Parse(tries)).Write(file + ".short");
        return findings.Count == 0;
    }

    private List<string> Find(MonkeyRun run) => Live(run.Seed, monkey => monkey.Repeat(run.Steps)).Findings;

    private (MonkeyRun Run, List<string> Findings) Live(int seed, Action<Monkey> play)
    {
        var clock = Stopwatch.StartNew();
        var diary = new Diary(isLoud: m_arguments.Contains("--trace"));
        // These are disposed in reverse order: the game first, then the findings, and last the
        // screen that both were given.
        using var screen = new HeadlessScreen(1280, 720);
        using var findings = new Findings(screen, Matches.Option(m_arguments, "--shots") is { } shots ? Path.Combine(shots, NameOf(seed)) : null) { Diary = diary };
        using var game = new WatchedGame(m_home, seed, screen, findings, diary);
        var monkey = new Monkey(game, seed);
        play(monkey);
        m_screens.UnionWith(game.Screens);
        m_controls.UnionWith(monkey.Taps.Keys);
        // GetTotalMemory(true) collects garbage first, so the number shows what is still held
        // while this game is alive.
        Console.WriteLine($"seed {seed}: {monkey.Steps.Count} steps, {game.Frames} frames, {game.Screens.Count} screens, {monkey.Taps.Count} controls, {findings.Count} findings, "
            + $"{clock.Elapsed.TotalSeconds:0} s, {game.FrameCosts}, {GC.GetTotalMemory(true) / 1e6:0} MB, {Process.GetCurrentProcess().WorkingSet64 / 1e6:0} MB in all");
        // The findings are copied into a list before their owner is disposed at the end of the
        // method.
        return (new MonkeyRun(seed, monkey.Steps), [.. findings.All]);
    }
}
