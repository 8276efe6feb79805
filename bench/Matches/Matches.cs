/*
 * Plays whole matches as the command line asks and measures them, in this process or spread over
 * several. Run gets its results from MatchRunner.Play or PlayInProcesses, prints each and hands
 * them all to MatchSummary. A child process runs this same verb with "--raw" and writes one line
 * of JSON for each match, which the parent reads back. PlaySeries runs several such series side by
 * side for other verbs. Seeds count up from the first one, so each match of a run has its own.
 */
using System.Diagnostics;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Mirelo.Bench;

internal static class Matches
{
    /// <summary>
    /// Parent and child must use the same options, or the enums written as names couldn't be read
    /// back.
    /// </summary>
    private static readonly JsonSerializerOptions s_json = new() { Converters = { new JsonStringEnumConverter() } };

    [Verb("matches", "N [--seed S] [--mode MODE] [--race RACE] [--arena PATH] [--gap RATING] [--human Computer|Idle|Sensible] [--artefacts] [--beginner|--master] [--until SECONDS] [--jobs J] [--set KEY=NUMBER ...] [--quiet]: "
        + "plays N whole matches and measures them")]
    public static void Run(string[] arguments)
    {
        // The first argument without a dash is the count, so it has to stand before the options:
        // in "--seed 5 20" the 5 would be taken.
        var count = int.Parse(arguments.FirstOrDefault(argument => !argument.StartsWith('-')) ?? "10");
        var seed = FirstSeed(arguments);
        // Picks whatever follows a "--set", so the option may be repeated: "--set A=1 --set B=2"
        // gives the pairs A, 1 and B, 2. It has to happen before the first match is played.
        MatchRunner.Tune = [.. arguments.Where((_, i) => i > 0 && arguments[i - 1] == "--set").Select(pair => pair.Split('='))];
        // The parent counts the lines it gets, so this branch prints one for each match and
        // returns before any description or summary.
        if (arguments.Contains("--raw"))
        {
            for (var i = 0; i < count; i++)
                Console.WriteLine(JsonSerializer.Serialize(MatchRunner.Play(ReadPlan(arguments, seed + i)), s_json));
            return;
        }
        var jobs = Jobs(arguments);
        var isQuiet = arguments.Contains("--quiet");
        var results = new List<MatchRunner.Result>();
        // The children get the arguments from the first option on, as PlayInProcesses puts a count
        // of its own in front. With one job the sequence is lazy: each match is played when the
        // loop asks for it, and described before the next begins.
        foreach (var result in jobs > 1 ? PlayInProcesses([.. arguments.SkipWhile(argument => !argument.StartsWith('-'))], count, seed, jobs)
            : Enumerable.Range(seed, count).Select(one => MatchRunner.Play(ReadPlan(arguments, one))))
        {
            results.Add(result);
            if (!isQuiet)
                Console.WriteLine(Describe(result));
        }
        MatchSummary.Print(results);
    }

    /// <summary>
    /// Missing options fall back to a Classic match with a Computer as the human, while Arena and
    /// Race stay null. Names are read in any case, and an unknown one throws.
    /// </summary>
    public static MatchPlan ReadPlan(string[] arguments, int seed) => new(seed,
        Enum.Parse<GameModeType>(Option(arguments, "--mode") ?? "Classic", ignoreCase: true),
        Arena: Option(arguments, "--arena"),
        Race: Option(arguments, "--race") is { } name ? Enum.Parse<GubRaceID>(name, ignoreCase: true) : null,
        Gap: float.Parse(Option(arguments, "--gap") ?? "0"),
        Human: Enum.Parse<Human>(Option(arguments, "--human") ?? "Computer", ignoreCase: true),
        Artefacts: arguments.Contains("--artefacts"),
        IsBeginner: arguments.Contains("--beginner"),
        IsMaster: arguments.Contains("--master"),
        Until: Option(arguments, "--until") is { } seconds ? float.Parse(seconds) : MatchPlan.LongestMatch);

    /// <summary>Many series of matches, so many at the same time, told as they come in.</summary>
    /// <param name="arguments">Of the verb: "--jobs" and "--seed" count.</param>
    public static void PlaySeries<T>(IEnumerable<T> all, string[] arguments, Func<T, string[]> getOptions, int count, Action<T, List<MatchRunner.Result>> tell) =>
        Parallel.ForEach(all.Select((series, i) => (series, i)), new ParallelOptions { MaxDegreeOfParallelism = Jobs(arguments) }, entry =>
        {
            // Other rosters in each series, so that the luck of a draw doesn't show in all of them.
            var results = PlayInProcesses(getOptions(entry.series), count, seed: FirstSeed(arguments) + entry.i * count, jobs: 1);
            // Series end on different threads, and what they tell goes to the console or into a
            // shared count, so one at a time may do so. The JSON options only lend their object as
            // the lock.
            lock (s_json)
                tell(entry.series, results);
        });

    /// <summary>The game's services exist once in a process, so matches that run at the same time need their own.</summary>
    /// <param name="options">Of this verb.</param>
    public static List<MatchRunner.Result> PlayInProcesses(string[] options, int count, int seed, int jobs)
    {
        // The ToList at the end starts all the processes at once. Without it the query would start
        // each only when its result is fetched, one after the other.
        var parts = Enumerable.Range(0, jobs).Select(job =>
        {
            // Splits the count without gap or overlap, even if it doesn't divide evenly: 10
            // matches for 3 jobs become 0 to 3, 3 to 6 and 6 to 10.
            var (from, to) = (count * job / jobs, count * (job + 1) / jobs);
            // The seed of the part stands before the options, because Option takes the first
            // match: a "--seed" handed on from the command line then has no effect.
            string[] all = [Environment.GetCommandLineArgs()[0], "matches", $"{to - from}", "--raw", "--seed", $"{seed + from}", .. options];
            return Task.Run(() =>
            {
                using var process = Process.Start(new ProcessStartInfo("dotnet", all) { RedirectStandardOutput = true })!;
                // Reading has to come before waiting. A child that fills the pipe stops until
                // somebody reads, and WaitForExit would never return.
                var lines = process.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries);
                process.WaitForExit();
                // A lost match fails the whole run, so that no figure rests on fewer matches than
                // were asked for.
                if (process.ExitCode != 0 || lines.Length != to - from)
                    throw new InvalidOperationException($"Only {lines.Length} of the {to - from} matches from seed {seed + from} on were played");
                return lines.Select(line => JsonSerializer.Deserialize<MatchRunner.Result>(line, s_json)!).ToList();
            });
        }).ToList();
        // Waits for the parts in the order of their seeds, whichever ends first, so the results
        // are sorted by seed.
        return [.. parts.SelectMany(part => part.Result)];
    }

    public static string Describe(MatchRunner.Result result) =>
        $"{result.Seed,5} {result.Arena,-16} {result.Seconds,6:0.0} s {result.Reason,-7} "
        + $"[{string.Join(", ", result.Ranking.Select(player => $"{player.Race} {player.Rating:0}: {player.Gubs}"))}] "
        + $"{string.Join(" ", result.Ranking.SelectMany(player => player.Casts).GroupBy(cast => cast.Key, cast => cast.Value).OrderBy(spell => spell.Key).Select(spell => $"{spell.Key}:{spell.Sum()}"))}; "
        + $"most {result.MostGubs}, step {result.MeanStep:0.00}/{result.WorstStep:0.0} ms {result.Fault}";

    /// <summary>
    /// Null if the option is missing, and also if it is the last argument and has no value.
    /// </summary>
    public static string? Option(string[] arguments, string name)
    {
        var index = Array.IndexOf(arguments, name);
        return index < 0 ? null : arguments.ElementAtOrDefault(index + 1);
    }

    private static int FirstSeed(string[] arguments) => int.Parse(Option(arguments, "--seed") ?? "1");

    private static int Jobs(string[] arguments) => int.Parse(Option(arguments, "--jobs") ?? "1");
}
