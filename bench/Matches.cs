/*
 * Plays matches with consecutive seeds through MatchRunner and condenses them into lines of a name
 * and its value. Run stores the --set pairs in MatchRunner.Tune before the first match, because
 * SetUp reads them there. Results are printed as they come unless --quiet is given, and Sum works
 * on the whole list at the end.
 */
namespace Mirelo.Bench;

internal static class Matches
{
    [Verb("matches", "N [--seed S] [--mode MODE] [--race RACE] [--level L] [--set KEY=NUMBER ...] [--quiet]: plays N whole matches of computer players and measures them")]
    public static void Run(string[] arguments)
    {
        // The number must be the first argument; an option in its place fails to parse.
        var count = int.Parse(arguments.FirstOrDefault() ?? "10");
        var seed = int.Parse(Option(arguments, "--seed") ?? "1");
        var mode = Enum.Parse<GameModeType>(Option(arguments, "--mode") ?? "Classic", ignoreCase: true);
        var level = int.Parse(Option(arguments, "--level") ?? "5");
        GubRaceID? race = Option(arguments, "--race") is { } name ? Enum.Parse<GubRaceID>(name, ignoreCase: true) : null;

        // Takes each argument that follows a --set, so the option may be repeated: "--set a=1
        // --set b=2" gives [a, 1] and [b, 2].
        MatchRunner.Tune = [.. arguments.Where((_, i) => i > 0 && arguments[i - 1] == "--set").Select(pair => pair.Split('='))];

        var results = new List<MatchRunner.Result>();
        for (var i = 0; i < count; i++)
        {
            // Each match has its own seed, so one can be replayed alone: the third of a run from
            // seed 1 is "1 --seed 3" with the other options unchanged.
            var result = MatchRunner.Play(seed + i, mode, race, level: level);
            results.Add(result);
            if (arguments.Contains("--quiet"))
                continue;
            Console.WriteLine($"{seed + i,5} {result.Seconds,6:0.0} s {result.Reason,-8} won by {result.WinnerRace,-12} [{result.Gubs}] "
                + $"casts {string.Join(" ", result.Casts.OrderBy(cast => cast.Key).Select(cast => $"{cast.Key}:{cast.Value}"))} "
                + $"most {result.MostGubs} step {result.MeanStep:0.00}/{result.WorstStep:0.0} ms {result.Fault}");
        }
        Sum(results);
    }

    private static void Sum(List<MatchRunner.Result> results)
    {
        var lengths = results.Select(result => result.Seconds).Order().ToList();
        // Needs at least one result. With ten, this is index 5, the sixth shortest, and the middle
        // half below runs from index 2 to index 7.
        Console.WriteLine($"median_length {lengths[lengths.Count / 2]:0.0} s");
        Console.WriteLine($"middle_half {lengths[lengths.Count / 4]:0}-{lengths[lengths.Count * 3 / 4]:0} s");
        Console.WriteLine($"ended_by_points {100.0 * results.Count(result => result.Reason == ResultReasonTypes.POINTS) / results.Count:0} %");
        Console.WriteLine($"faults {results.Count(result => result.Fault != "")} matches");
        Console.WriteLine($"human_wins {100.0 * results.Count(result => result.HumanWon) / results.Count:0} %");
        // A mean of 0 says that the match was never crowded; counting it would pull the average
        // down.
        var crowded = results.Where(result => result.MeanStep > 0).ToList();
        if (crowded.Count > 0)
            Console.WriteLine($"frame_over_100_gubs {crowded.Average(result => result.MeanStep):0.00} ms");
        foreach (var cast in results.SelectMany(result => result.Casts).GroupBy(cast => cast.Key).OrderBy(group => group.Key))
            Console.WriteLine($"casts_{cast.Key} {cast.Sum(one => one.Value)} casts");
        var shares = results.SelectMany(result => result.Races).GroupBy(race => race)
            .Select(race => (Race: race.Key, Matches: race.Count(), Wins: results.Count(result => result.WinnerRace == race.Key)));
        // The cast keeps the fraction; whole-number division would turn each share below 1 into 0
        // and spoil the order.
        foreach (var (race, matches, wins) in shares.OrderByDescending(share => (float)share.Wins / share.Matches))
            Console.WriteLine($"wins_{race} {100.0 * wins / matches:0} % of {matches}");
    }

    private static string? Option(string[] arguments, string name)
    {
        // Gives null both when the name is missing and when nothing follows it, so callers fall
        // back to their default.
        var index = Array.IndexOf(arguments, name);
        return index < 0 ? null : arguments.ElementAtOrDefault(index + 1);
    }
}
