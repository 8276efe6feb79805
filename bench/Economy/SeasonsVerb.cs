namespace Mirelo.Bench;

/// <summary>
/// How far the season pass carries players who play a little, some and a lot. Real matches are played first; the season then
/// repeats what happened in them, so the missions hear what they would hear from a player.
/// </summary>
internal static class SeasonsVerb
{
    private const int Days = 28;

    [Verb("seasons", "[N]: walks players of 3, 10 and 30 matches a day through a season, with what happens in N real matches, and prints how far each comes")]
    public static void Run(string[] arguments)
    {
        var matches = Enumerable.Range(1, arguments.Length > 0 ? int.Parse(arguments[0]) : 12).Select(Record).ToList();
        var wins = matches.Count(match => match.OfType<MatchPlayed>().Any(end => end.victory));
        Console.WriteLine($"{matches.Count} matches played, {wins} won; in each {Mean<GubSpawned>(matches):0} Gubs bred, {Mean<GubEaten>(matches):0} and {Mean<TreeOrBushEaten>(matches):0} plants eaten");
        foreach (var hasPremium in new[] { false, true })
            foreach (var matchesADay in new[] { 3, 10, 30 })
                Report(new SeasonOfPlayer(matches, matchesADay, hasPremium), matchesADay, hasPremium);
    }

    private static List<GameEvent> Record(int seed)
    {
        var events = new List<GameEvent>();
        MatchRunner.Play(new MatchPlan(seed, Race: GubRaceID.Origin, Human: Human.Sensible), () =>
        {
            EventManager.Instance.AddListener<GubSpawned>(message => events.Add(message));
            EventManager.Instance.AddListener<GubEaten>(message => events.Add(message));
            EventManager.Instance.AddListener<TreeOrBushEaten>(message => events.Add(message));
            EventManager.Instance.AddListener<MatchPlayed>(message => events.Add(message));
        });
        return events;
    }

    private static double Mean<T>(List<List<GameEvent>> matches) => matches.Average(match => match.OfType<T>().Count());

    private static void Report(SeasonOfPlayer season, int matchesADay, bool hasPremium)
    {
        for (var day = 0; day < Days; day++)
            season.PlayDay();
        var emptyDays = season.RewardsByDay.Count(count => count == 0);
        Console.WriteLine($"{matchesADay,2} matches a day{(hasPremium ? " with the pass" : "")}: {season.Points} points, {season.Missions} missions, checkpoint {season.Tier} of {season.Checkpoints}"
            + (season.DayOfEnd > 0 ? $" on day {season.DayOfEnd}" : "") + $", {season.RewardsByDay.Sum()} rewards, {emptyDays} days without any   {string.Join(" ", season.RewardsByDay)}");
        Complain(matchesADay == 3 && emptyDays > Days / 4, "a casual player has too many days without a reward");
        Complain(season.DayOfEnd is > 0 and <= 7, "the track ends within the first week");
        Complain(season.RewardsByDay.Take(7).Count(count => count == 0) > 1, "several days of the first week without a reward");
    }

    private static void Complain(bool isWrong, string fault)
    {
        if (!isWrong)
            return;
        Console.WriteLine($"    WRONG: {fault}");
        Environment.ExitCode = 1;
    }
}
