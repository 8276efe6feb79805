/*
 * Plays a series of matches in each chosen arena and checks whether some start spot wins too often
 * or too rarely. Run picks the arenas and lets Matches.PlaySeries play them; PrintSpots then
 * groups the players of one arena by spot and returns how many spots are uneven. Their sum is the
 * last line printed.
 */
namespace Mirelo.Bench;

/// <summary>Whether a match is decided by where one begins. Of three equal players each wins a third, wherever it stands.</summary>
internal static class StartSpots
{
    /// <summary>
    /// The range around a fair third that still passes, both ends included. Of 60 players on a
    /// spot, 12 to 27 may win; 11 or 28 mark it as uneven.
    /// </summary>
    private const double Lowest = 0.2;
    private const double Highest = 0.45;

    [Verb("spots", "N [NAME] [--seed S] [--jobs J] [--human Sensible]: plays N matches in every arena of every mode, or in those whose path holds NAME, and prints how often the player of each start spot wins")]
    public static void Run(string[] arguments)
    {
        var count = int.Parse(arguments.FirstOrDefault() ?? "60");
        // A second argument with a dash is an option, not a name. Without a name all arenas are
        // played.
        var wanted = arguments.ElementAtOrDefault(1) is { } name && !name.StartsWith('-') ? name : "";
        var human = Matches.Option(arguments, "--human") ?? nameof(Human.Computer);
        var uneven = 0;
        var arenas = AllArenas().Where(path => path.Contains(wanted, StringComparison.OrdinalIgnoreCase));
        Matches.PlaySeries(arenas, arguments, path => ["--mode", ModeOf(path), "--arena", path, "--human", human, "--artefacts"], count, (path, results) =>
        {
            Console.WriteLine($"{path}: median {results.Select(result => result.Seconds).Order().ElementAt(count / 2):0} s, "
                + $"under 30 s {results.Count(result => result.Seconds < 30)}, shortest {results.Min(result => result.Seconds):0} s");
            // Adding to the shared count relies on PlaySeries, which calls this under a lock
            // although the series end on different threads.
            uneven += PrintSpots(results, isHumanOnly: human != nameof(Human.Computer));
        });
        Console.WriteLine($"uneven_spots {uneven}");
    }

    private static int PrintSpots(List<MatchRunner.Result> results, bool isHumanOnly)
    {
        var uneven = 0;
        // A human that plays otherwise than its opponents would mix its skill into the shares, so
        // then only its own entries count. That leaves fewer players for each spot.
        var players = results.SelectMany(result => result.Ranking.Select((player, rank) => (player, isWinner: rank == 0))).Where(entry => !isHumanOnly || entry.player.Human);
        foreach (var spot in players.GroupBy(entry => entry.player.Spot).OrderBy(spot => spot.Key))
        {
            // A win is 1 and a loss 0, so the mean is the share of wins: 15 of 60 give 0.25.
            var share = spot.Average(entry => entry.isWinner ? 1.0 : 0);
            var isUneven = share is < Lowest or > Highest;
            uneven += isUneven ? 1 : 0;
            Console.WriteLine($"  {spot.Key,-8} {spot.Count(),4} players, won {100 * share,3:0} %, lost {spot.Average(entry => entry.player.Lost),3:0} Gubs{(isUneven ? "  <- uneven" : "")}");
        }
        return uneven;
    }

    private static IEnumerable<string> AllArenas() => MatchRunner.ClassicArenas().Concat(MatchRunner.ModeArenas());

    /// <summary>
    /// "GameModes/X/Y" gives X, and a path outside that folder is Classic. The folder's name is
    /// handed on as "--mode", so it has to be a name of GameModeType.
    /// </summary>
    private static string ModeOf(string path) => path.StartsWith("GameModes/", StringComparison.Ordinal) ? path.Split('/')[1] : nameof(GameModeType.Classic);
}
