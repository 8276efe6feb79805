/*
 * Measures how often a Sensible human wins with each race, as a beginner or as a master. Both
 * verbs end in Play, which differs only in the stage option it passes on. Matches.PlaySeries plays
 * one series for each race in processes of their own and calls back with the results, so races
 * print in the order they finish.
 */
namespace Mirelo.Bench;

/// <summary>Whether one can win with each race, at both ends of the road: a sensible human against what it meets there.</summary>
internal static class RaceMatches
{
    [Verb("beginners", "N [--race RACE] [--seed S] [--jobs J]: plays N matches with each race as a new player has it, and prints how often it wins")]
    public static void PlayBeginners(string[] arguments) => Play(arguments, "--beginner");

    [Verb("masters", "N [--race RACE] [--seed S] [--jobs J]: plays N matches with each race fully trained, against the strongest opponents")]
    public static void PlayMasters(string[] arguments) => Play(arguments, "--master");

    private static void Play(string[] arguments, string stage)
    {
        // Unlike in the verb "matches", the count has to be the very first argument if there are
        // any.
        var count = int.Parse(arguments.FirstOrDefault() ?? "40");
        IEnumerable<GubRaceID> races = Matches.Option(arguments, "--race") is { } name ? [Enum.Parse<GubRaceID>(name, ignoreCase: true)] : Enum.GetValues<GubRaceID>().Where(race => race != GubRaceID.Undefined);
        Matches.PlaySeries(races, arguments, race => [stage, "--human", nameof(Human.Sensible), "--race", race.ToString()], count, (race, results) =>
        {
            // The ranking holds the opponents too, so only the human's entry is kept, along with
            // its place. Place 0 is a win.
            var own = results.SelectMany(result => result.Ranking.Select((player, rank) => (player, rank))).Where(entry => entry.player.Human).ToList();
            Console.WriteLine($"{race,-12} won {100 * own.Average(entry => entry.rank == 0 ? 1 : 0),3:0} %, median {results.Select(result => result.Seconds).Order().ElementAt(count / 2),3:0} s, "
                + $"lost {own.Average(entry => entry.player.Lost),2:0} Gubs, took {own.Average(entry => entry.player.Kills),2:0}");
        });
    }
}
