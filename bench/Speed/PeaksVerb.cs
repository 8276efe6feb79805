using System.Diagnostics;

namespace Mirelo.Bench;

/// <summary>Whole matches in a window, from the first frame on, as the player meets each spell and effect for the first time.</summary>
internal static class PeaksVerb
{
    /// <summary>Two frames of 60 a second: one sees it.</summary>
    private const double Hitch = 33;

    /// <summary>So many times longer than those before it; on a busy machine all are slow.</summary>
    private const double Outstanding = 3;
    private const int MostFrames = 60 * 300;

    [Verb("peaks", "[N]: plays N matches in a window and lists each frame that one sees stumble, with the spells and the pause for garbage in it")]
    public static void Run(string[] arguments)
    {
        using var window = new GameWindow("Peaks") { IsPaced = false };
        for (var seed = 1; seed <= int.Parse(arguments.FirstOrDefault("1")); seed++)
            Play(window, seed);
    }

    private static void Play(GameWindow window, int seed)
    {
        MatchRunner.SetUp(seed);
        MatchInfo.instance.playersInfos = new MatchPlan(seed, Artefacts: true).MakeRoster();
        var spells = new List<SpellID>();
        EventManager.Instance.AddListener<SpellCasted>(message => spells.Add(message.spellID));
        Scenes.Load("GameplayScene");
        while (GameManager.Instance is not { GameHasStarted: true })
            window.Frame();
        GameManager.Instance.HumanPlayer!.CreateAI(AIBehaviour.Mixed);

        var times = new List<double>();
        while (GameManager.Instance is { GameHasEnded: false } && times.Count < MostFrames)
        {
            spells.Clear();
            var (start, pauses) = (Stopwatch.GetTimestamp(), GC.GetTotalPauseDuration());
            window.Frame();
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            if (times[^1] > Math.Max(Hitch, Outstanding * times.TakeLast(30).Average()))
                Console.WriteLine($"match {seed}, {times.Count / 60f:0.0} s: {times[^1]:0} ms, {(GC.GetTotalPauseDuration() - pauses).TotalMilliseconds:0} of them garbage; {string.Join(", ", spells)}");
        }
        times.Sort();
        Console.WriteLine($"peaks-{seed}-median {times[times.Count / 2]:0.0} ms");
        Console.WriteLine($"peaks-{seed}-slowest {times[times.Count * 99 / 100]:0.0} ms");
        Console.WriteLine($"peaks-{seed}-worst {times[^1]:0.0} ms");
    }
}
