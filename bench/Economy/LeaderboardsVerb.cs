/*
 * Simulates a player who goes from contest to contest at a fixed number of matches a day, and
 * prints the places reached. Play resets the game, moves a hand-set clock from match to match and
 * lets ContestErrand claim ended contests into the result list. PlayMatch pays for a match and,
 * within a contest, decides it by chance and books its points. Print sums up the results.
 */
namespace Mirelo.Bench;

/// <summary>Whole contests against the simulated players, with the real rules and a clock that runs fast.</summary>
internal static class LeaderboardsVerb
{
    private const float WinRate = 0.5f;

    [Verb("leaderboards", "N: plays N contests with players of 3, 10 and 30 matches a day and prints the places that they reach")]
    public static void Run(string[] args)
    {
        var contests = args.Length > 0 ? int.Parse(args[0]) : 50;
        foreach (var matchesADay in (int[])[3, 10, 30])
            Print(matchesADay, Play(contests, matchesADay));
    }

    private static void Print(int matchesADay, List<LeaderboardManager.LeaderboardResultInfo> results)
    {
        // resultPlace counts from 0, the printed places from 1. The order serves the middle, both
        // ends and the counts below, and at least one result is needed.
        var places = results.Select(result => result.resultPlace + 1).Order().ToList();
        var players = Settings.data.LocalLeaderboards.playersCount;
        Console.WriteLine($"{matchesADay,3} matches a day: place {places[places.Count / 2]} of {players} in the middle, from {places[0]} to {places[^1]}; "
            + $"first three {Share(place => place <= 3)}, last {Share(place => place == players)}, "
            + $"{results.Average(result => result.resultPoints):0} points");
        Console.WriteLine($"    {string.Join(" ", places.CountBy(place => place).Select(entry => $"{entry.Key}:{entry.Value}"))}");

        string Share(Func<int, bool> test) => $"{100f * places.Count(test) / places.Count:0} %";
    }

    private static List<LeaderboardManager.LeaderboardResultInfo> Play(int contests, int matchesADay)
    {
        App.Reset();
        Rng.Seed(1);
        var clock = new HandClock(new DateTimeOffset(2030, 1, 1, 0, 0, 0, TimeSpan.Zero));
        // The game's time now comes from this clock, so days pass as fast as the loop below sets
        // them.
        Time.Device = clock;
        ProtectedTime.Disable();
        Settings.LoadBuiltIn();
        OnlineController.Instance.m_currentConfig = new OnlineConfig();
        var hub = MetagameInfo.Instance;
        hub.ForceSkipTutorial();
        hub.PlayerProgress.SetPlayerNickname("PEBBLE");
        hub.PlayerProgress.PlayerProgressData.MaxReachedMasteryPoints = Settings.leaderboard.unlocksAfterTrophies;
        var results = new List<LeaderboardManager.LeaderboardResultInfo>();
        // Matches fall between 8:00 and 23:00, sorted so that the clock doesn't run back within a
        // day. The number of results is checked only before a new day, so the list can grow longer
        // than asked.
        for (var day = clock.Now; results.Count < contests; day = day.AddDays(1))
            foreach (var minute in Enumerable.Range(0, matchesADay).Select(_ => Rng.Range(8 * 60, 23 * 60)).Order())
            {
                clock.Now = day.AddMinutes(minute);
                ContestErrand.Run(results.Add);
                PlayMatch();
            }
        return results;
    }

    private static void PlayMatch()
    {
        var manager = LeaderboardManager.Instance;
        var hub = MetagameInfo.Instance;
        manager.PayForMatch();
        ContestErrand.CountMatch();
        if (!hub.IsLeaderboardMatch())
            return;
        var hasWon = Rng.Value < WinRate;
        manager.OnLeaderboardMatchEnded(hasWon);
        // The streak is read only after the match has been reported to the manager, as the points
        // depend on it.
        hub.CurrencyManager.IncreaseBalance(CurrencyType.LeaderboardPoint, manager.GetPointsForWinstreak(hasWon, manager.GetWinstreak()), "", "", "");
    }
}
