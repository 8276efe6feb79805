/*
 * Boils a list of finished matches down to console lines: lengths, endings, faults and win shares,
 * then tables by spell, artefact, race and arena. Print drives it all, and each helper works out
 * its own figures from the same list, so none depends on what another did. They read a match's
 * Ranking as sorted by place, with the winner at index 0. Share turns a condition on a match into
 * a percentage. Print needs at least one match.
 */
namespace Mirelo.Bench;

/// <summary>What many matches say together.</summary>
internal static class MatchSummary
{
    /// <summary>Seconds. Whoever loses earlier has hardly played.</summary>
    private const float TooShort = 30;

    public static void Print(List<MatchRunner.Result> results)
    {
        // Sorted once, so that the figures below are plain lookups: of 10 matches the median is
        // index 5, the lower tenth index 1 and the upper tenth index 9. For an even count this
        // takes the higher of the two middle values, not their mean. An empty list throws at the
        // first lookup.
        var lengths = results.Select(result => result.Seconds).Order().ToList();
        Console.WriteLine($"length {lengths[0]:0}-{lengths[^1]:0} s, median {lengths[lengths.Count / 2]:0.0} s, "
            + $"a tenth below {lengths[lengths.Count / 10]:0} s, a tenth above {lengths[lengths.Count * 9 / 10]:0} s");
        Console.WriteLine($"under {TooShort:0} s {Share(results, result => result.Seconds < TooShort)}");
        Console.WriteLine($"reasons {string.Join(", ", results.GroupBy(result => result.Reason).Select(group => $"{group.Key} {group.Count()}"))}");
        // The number counts each match with a fault, while the texts are made distinct and cut at
        // five, so a fault that repeats fills only one place.
        Console.WriteLine($"faults {results.Count(result => result.Fault != "")} {string.Join("; ", results.Select(result => result.Fault).Where(fault => fault != "").Distinct().Take(5))}");
        Console.WriteLine($"human wins {Share(results, result => result.Ranking[0].Human)}");
        PrintMeals(results);
        Console.WriteLine($"decided by the water {Share(results, IsDecidedByWater)}; ended after it began to rise {Share(results, result => result.HasBellRung)}");
        PrintRatings(results);
        // A match with a MeanStep of 0 would drag the mean down, so it is left out here, though
        // not from the most Gubs. The figure is a mean of the matches' means: a long match weighs
        // no more than a short one. The check for an empty list is needed because Average and Max
        // would throw.
        var crowded = results.Where(result => result.MeanStep > 0).ToList();
        if (crowded.Count > 0)
            Console.WriteLine($"frame with over 100 Gubs {crowded.Average(result => result.MeanStep):0.00} ms, worst {crowded.Max(result => result.WorstStep):0.0} ms; most Gubs {results.Max(result => result.MostGubs)}");
        PrintSpells(results);
        PrintArtefacts(results);
        PrintRaces(results);
        foreach (var arena in results.GroupBy(result => result.Arena).OrderBy(group => group.Key))
            Console.WriteLine($"  {arena.Key,-24} {arena.Count(),4} matches, median {arena.Select(result => result.Seconds).Order().ElementAt(arena.Count() / 2):0} s");
    }

    /// <summary>It rose, and took Gubs before somebody won.</summary>
    private static bool IsDecidedByWater(MatchRunner.Result result) => result.HasBellRung && result.Ranking.Exists(player => player.Drowned > 0);

    private static void PrintMeals(List<MatchRunner.Result> results)
    {
        // A match without a meal counts as infinitely late instead of dropping out, which would
        // make first meals look earlier. With one at 20 s and two matches without any, the median
        // is infinity, not 20.
        var firsts = results.Select(result => result.FirstMeal ?? float.PositiveInfinity).Order().ToList();
        Console.WriteLine($"enemies eaten {results.Average(result => result.Ranking.Average(player => player.Kills)):0.0} a player, the first after a median of {firsts[firsts.Count / 2]:0} s; "
            + $"won without a meal {Share(results, result => result.Ranking[0].Kills == 0)}");
    }

    private static void PrintRatings(List<MatchRunner.Result> results)
    {
        // Near-equal ratings say nothing about strength. They would even mislead: the sort by
        // rating below is stable, so three equal players stay in the order of the ranking, and the
        // winner would pass for the highest rated.
        var uneven = results.Where(result => result.Ranking.Max(player => player.Rating) - result.Ranking.Min(player => player.Rating) > 1).ToList();
        if (uneven.Count == 0)
            return;
        // Sorts a match's players by rating and asks whether the one at this place also won.
        // Places go up to 2, so each match needs at least three players.
        string WonBy(int place) => Share(uneven, result => result.Ranking.OrderByDescending(player => player.Rating).ElementAt(place) == result.Ranking[0]);
        Console.WriteLine($"won by the highest rating {WonBy(0)}, the middle one {WonBy(1)}, the lowest {WonBy(2)}");
    }

    private static void PrintSpells(List<MatchRunner.Result> results)
    {
        var all = results.Sum(result => result.Ranking.Sum(player => player.Casts.Values.Sum()));
        foreach (var spell in Enum.GetValues<SpellID>())
        {
            // An owner is a player who had the spell, whether it was cast or not, so unused copies
            // lower the last column: 12 casts among 8 owners print 1.5. A spell that nobody had
            // prints 0 there instead of dividing by zero.
            var owned = results.Sum(result => result.Ranking.Count(player => player.Spells.Contains(spell)));
            var casts = results.Sum(result => result.Ranking.Sum(player => player.Casts.GetValueOrDefault(spell)));
            Console.WriteLine($"  {spell,-12} {casts,6} casts, {100f * casts / all,4:0.0} % of all, {(owned == 0 ? 0 : casts / (float)owned),5:0.0} for each owner");
        }
    }

    private static void PrintArtefacts(List<MatchRunner.Result> results)
    {
        // Players are grouped by their first artefact alone, and all their uses count for it.
        // Those without one must go first, since index 0 would throw for them.
        var carriers = results.SelectMany(result => result.Ranking).Where(player => player.Artefacts.Length > 0);
        foreach (var artefact in carriers.GroupBy(player => player.Artefacts[0]).OrderBy(group => group.Key))
            Console.WriteLine($"  {artefact.Key,-12} {artefact.Sum(player => player.ArtefactsUsed),6} uses, {artefact.Average(player => player.ArtefactsUsed),5:0.0} for each owner");
    }

    /// <summary>Who wins how often, and what it did, which tells why.</summary>
    private static void PrintRaces(List<MatchRunner.Result> results)
    {
        // One entry for each player, not for each match: a race that two players of a match share
        // counts twice in the column "matches", and at most one of the two entries is a win.
        var players = results.SelectMany(result => result.Ranking.Select((player, rank) => (player, isWinner: rank == 0)));
        var races = players.GroupBy(entry => entry.player.Race, (race, entries) => (race, entries: entries.ToList()));
        foreach (var (race, entries) in races.OrderByDescending(race => race.entries.Average(entry => entry.isWinner ? 1 : 0)))
        {
            // Adds up each spell over all entries of the race. The line below divides by the
            // number of entries, also those that never cast it: 30 casts in 20 entries print 1.5.
            var casts = entries.SelectMany(entry => entry.player.Casts).GroupBy(cast => cast.Key, cast => cast.Value).OrderByDescending(spell => spell.Sum());
            // The share of wins without a meal looks at winning entries only. A race that never
            // won leaves none, and DefaultIfEmpty then supplies a 0, because Average throws on an
            // empty sequence.
            Console.WriteLine($"  {race,-12} {entries.Count,4} matches, won {100 * entries.Average(entry => entry.isWinner ? 1 : 0),3:0} %, "
                + $"level {entries.Average(entry => entry.player.Level),3:0.0}, lost {entries.Average(entry => entry.player.Lost),2:0} Gubs, took {entries.Average(entry => entry.player.Kills),2:0}, "
                + $"{100 * entries.Where(entry => entry.isWinner).Select(entry => entry.player.Kills == 0 ? 1f : 0).DefaultIfEmpty().Average():0} % of wins without a meal; "
                + string.Join(" ", casts.Select(spell => $"{spell.Key} {spell.Sum() / (float)entries.Count:0.0}")));
        }
    }

    /// <summary>
    /// The 100.0 keeps the division from being one of integers: 1 of 3 gives 33 %.
    /// </summary>
    private static string Share(List<MatchRunner.Result> results, Func<MatchRunner.Result, bool> condition) =>
        $"{100.0 * results.Count(condition) / results.Count:0} %";
}
