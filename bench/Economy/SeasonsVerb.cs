/*
 * Plays real matches once, records four kinds of events from them and feeds these to simulated
 * seasons. Run records the matches, prints their averages and calls Report for six kinds of
 * player, with and without the premium pass. Report plays 20 seeded seasons of 28 days through
 * SeasonOfPlayer, prints the means and checks them against limits. A broken limit prints a line
 * and sets the process's exit code, but the remaining reports still run.
 */
namespace Mirelo.Bench;

/// <summary>
/// How far the season pass carries players who play a little, some and a lot. Real matches are played first; the season then
/// repeats what happened in them, so the missions hear what they would hear from a player.
/// </summary>
internal static class SeasonsVerb
{
    private const int Days = 28;
    private const int Seasons = 20;

    [Verb("seasons", "[N]: walks players of 3, 10 and 30 matches a day through 20 seasons each, with what happens in N real matches, and prints how far each comes")]
    public static void Run(string[] arguments)
    {
        // The match numbers serve as seeds, from 1 to N, 40 by default. N must be at least 1,
        // because the means below need a match.
        var matches = Enumerable.Range(1, arguments.Length > 0 ? int.Parse(arguments[0]) : 40).Select(Record).ToList();
        var wins = matches.Count(match => match.OfType<MatchPlayed>().Any(end => end.victory));
        Console.WriteLine($"{matches.Count} matches played, {wins} won; in each {Mean<GubSpawned>(matches):0} Gubs bred, {Mean<GubEaten>(matches):0} and {Mean<TreeOrBushEaten>(matches):0} plants eaten");
        foreach (var hasPremium in new[] { false, true })
            foreach (var matchesADay in new[] { 3, 10, 30 })
                Report(matches, matchesADay, hasPremium);
    }

    /// <summary>
    /// Keeps the events in the order they were raised. SeasonOfPlayer raises the same objects
    /// again, in many seasons; coins spent and chests opened aren't recorded, since it raises those
    /// itself.
    /// </summary>
    private static List<GameEvent> Record(int seed)
    {
        var events = new List<GameEvent>();
        MatchRunner.Play(new MatchPlan(seed, Race: GubRaceID.Origin, Human: Human.Sensible, IsBeginner: true), () =>
        {
            EventManager.Instance.AddListener<GubSpawned>(message => events.Add(message));
            EventManager.Instance.AddListener<GubEaten>(message => events.Add(message));
            EventManager.Instance.AddListener<TreeOrBushEaten>(message => events.Add(message));
            EventManager.Instance.AddListener<MatchPlayed>(message => events.Add(message));
        });
        return events;
    }

    private static double Mean<T>(List<List<GameEvent>> matches) => matches.Average(match => match.OfType<T>().Count());

    private static SeasonOfPlayer Play(SeasonOfPlayer season)
    {
        // Each PlayDay adds one entry to RewardsByDay, so Report can index it by day up to Days.
        for (var day = 0; day < Days; day++)
            season.PlayDay();
        return season;
    }

    /// <summary>The missions that one player draws in one season are a matter of luck, so this tells of the mean of many.</summary>
    private static void Report(List<List<GameEvent>> matches, int matchesADay, bool hasPremium)
    {
        // Each season is created and played to its end before the next is created. This must stay
        // so, because the constructor resets the app and replaces the global clock and seed.
        var seasons = Enumerable.Range(1, Seasons).Select(seed => Play(new SeasonOfPlayer(matches, matchesADay, hasPremium, seed))).ToList();
        var (emptyDays, emptyAtFirst) = (seasons.Average(season => CountEmpty(season, Days)), seasons.Average(season => CountEmpty(season, 7)));
        // A DayOfEnd of 0 means the track wasn't finished, so such seasons are left out of the
        // mean day but still count in the share: 5 of 20 gives 25 %.
        var ends = seasons.Where(season => season.DayOfEnd > 0).Select(season => season.DayOfEnd).ToList();
        Console.WriteLine($"{matchesADay,2} matches a day{(hasPremium ? " with the pass" : "")}: {seasons.Average(season => season.Points):0} points, "
            + $"{seasons.Average(season => season.Missions):0} missions, checkpoint {seasons.Average(season => season.Tier):0} of {SeasonOfPlayer.Checkpoints}"
            + (ends.Count > 0 ? $", the last on day {ends.Average():0} by {100 * ends.Count / Seasons} %" : "")
            + $", {seasons.Average(season => season.RewardsByDay.Sum()):0} rewards, {emptyDays:0.0} days without any, {emptyAtFirst:0.0} of them in the first week   "
            + string.Join(" ", Enumerable.Range(0, Days).Select(day => $"{seasons.Average(season => season.RewardsByDay[day]):0.#}")));
        // The limit is 28 / 4 = 7 days, after rounding: a mean of 7.4 passes and 7.6 doesn't.
        Complain(matchesADay == 3 && Math.Round(emptyDays) > Days / 4, "a casual player has too many days without a reward");
        Complain(ends.Count > 0 && ends.Average() <= 7, "the track ends within the first week");
        // Rounded as well: a mean of 1.4 empty days passes, 1.6 doesn't.
        Complain(Math.Round(emptyAtFirst) > 1, "several days of the first week without a reward");
    }

    private static int CountEmpty(SeasonOfPlayer season, int days) => season.RewardsByDay.Take(days).Count(count => count == 0);

    private static void Complain(bool isWrong, string fault)
    {
        if (!isWrong)
            return;
        Console.WriteLine($"    WRONG: {fault}");
        // Nothing here sets it back, so a single complaint marks the whole run as failed.
        Environment.ExitCode = 1;
    }
}
