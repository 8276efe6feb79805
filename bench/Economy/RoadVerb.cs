/*
 * Simulates one player after another, one for each number of matches a day, and prints a summary
 * for each. Walk seeds the random numbers, sets the clock, plays the tutorial and only then
 * creates the diary. After that errands, a match and the calendar's step take turns until the
 * limit is reached or PlayNext finds nothing to play.
 */
namespace Mirelo.Bench;

/// <summary>The whole way of players who never pay, from the first start over all islands, and what they have to wait for.</summary>
internal static class RoadVerb
{
    private const int MostMatches = 900;

    private static readonly DateTimeOffset s_firstDay = new(2030, 1, 7, 9, 0, 0, TimeSpan.Zero);

    [Verb("road", "[MATCHES_A_DAY ...] [--fast] [--seed S] [--clumsy SHARE] [--tell]: walks players of 3, 10 and 30 matches a day over the whole map, without paying, and prints how long they "
        + "wait for something new, how long they win or lose in a row, and what their money is good for on each island; fast draws who wins instead of playing, clumsy leaves a share of "
        + "the matches to the computer, and tell prints each match", PlaysTutorial = true)]
    public static void Run(string[] arguments)
    {
        // Numbers count only up to the first option: "5 20 --fast" walks two players, and "--fast
        // 5" the usual three.
        int[] habits = [.. arguments.TakeWhile(argument => !argument.StartsWith('-')).Select(int.Parse)];
        foreach (var matchesADay in habits.Length > 0 ? habits : [3, 10, 30])
            Walk(matchesADay, arguments);
    }

    private static void Walk(int matchesADay, string[] arguments)
    {
        // Seeded anew for each player, so one walk's draws don't depend on how many came before
        // it.
        Rng.Seed(int.Parse(Matches.Option(arguments, "--seed") ?? "1"));
        var clock = new HandClock(s_firstDay);
        Time.Device = clock;
        ProtectedTime.Disable();
        using var screen = new HeadlessScreen(640, 360);
        using var home = new PlayerHome();
        if (!new NewPlayer(home, screen).Play())
            throw new InvalidOperationException("Stuck in the tutorial");
        // Created after the tutorial, whose events therefore don't reach the diary.
        var diary = new RoadDiary(isTold: arguments.Contains("--tell"));
        var battles = new RoadBattles(diary, isFast: arguments.Contains("--fast"), float.Parse(Matches.Option(arguments, "--clumsy") ?? "0"));
        var calendar = new RoadCalendar(clock, matchesADay);
        while (diary.Matches.Count < MostMatches)
        {
            // Asked before the match, while Pass counts it afterwards: at 3 matches a day, the
            // last visit is the one with 2 already played.
            RoadErrands.Run(diary, isEndOfSeason: calendar.IsLastVisitOfSeason);
            if (!battles.PlayNext())
                break;
            calendar.Pass();
        }
        Console.WriteLine($"\n{matchesADay} matches a day:");
        new RoadSummary(diary).Print();
    }
}
