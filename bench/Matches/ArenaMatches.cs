/*
 * Plays the seeds 1 to N in each chosen classic arena, so all arenas are judged by the same seeds.
 * One line per arena sums up lengths, faults and food, and a line follows for each match shorter
 * than TooShort seconds, with its seed for a replay.
 */
namespace Mirelo.Bench;

/// <summary>How matches go in each arena: whether they end, what is eaten, who falls out of the world.</summary>
internal static class ArenaMatches
{
    private const float TooShort = 20;

    [Verb("arenas", "N [NAME]: plays N matches in every arena, or in those whose name holds NAME")]
    public static void Run(string[] arguments)
    {
        var count = int.Parse(arguments.FirstOrDefault() ?? "10");
        var wanted = arguments.ElementAtOrDefault(1) ?? "";
        foreach (var path in MatchRunner.ClassicArenas().Where(path => path.Contains(wanted, StringComparison.OrdinalIgnoreCase)))
        {
            // ToList plays the matches once; the query left open would play them again at each use
            // below.
            var results = Enumerable.Range(1, count).Select(seed => MatchRunner.Play(new MatchPlan(seed, Arena: path))).ToList();
            var lengths = results.Select(result => result.Seconds).Order().ToList();
            // Divides by all matches, also those in which nothing of the kind was eaten: 30 eaten
            // in two of ten matches gives 3.0.
            var eaten = results.SelectMany(result => result.Eaten).GroupBy(meal => meal.Key).OrderBy(group => group.Key)
                .Select(group => $"{group.Key} {group.Sum(meal => meal.Value) / count:0.0}");
            Console.WriteLine($"{path,-24} {lengths[0],4:0}-{lengths[^1],3:0} s, median {lengths[count / 2],3:0} s; won by points {results.Count(result => result.Reason == "points"),3}; "
                + $"faults {results.Count(result => result.Fault != "")}; most Gubs {results.Max(result => result.MostGubs),3}; eaten in a match: {string.Join(", ", eaten)}");
            foreach (var result in results.Where(result => result.Seconds < TooShort))
                Console.WriteLine($"  seed {result.Seed} took only {result.Seconds:0.0} s: {result.Reason}, "
                    + string.Join(" ", result.Ranking.Select(player => $"{player.Race}:{player.Gubs}")));
        }
    }
}
