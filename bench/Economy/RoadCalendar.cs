namespace Mirelo.Bench;

/// <summary>When somebody plays who does so for so many matches a day: in the morning, and again after each ten.</summary>
internal sealed class RoadCalendar(HandClock clock, int matchesADay)
{
    private const int MatchesInARow = 10;

    private static readonly TimeSpan s_match = TimeSpan.FromMinutes(2.5);
    private static readonly TimeSpan s_pause = TimeSpan.FromHours(4);

    private int m_playedToday;

    /// <summary>What is left of the season's points is spent then.</summary>
    public bool IsLastVisitOfSeason => m_playedToday == matchesADay - 1 && GubPassSeasonManager.SeasonEndsInSeconds() < TimeSpan.FromDays(1).TotalSeconds;

    /// <summary>After a match.</summary>
    public void Pass()
    {
        clock.Now += s_match;
        m_playedToday++;
        if (m_playedToday == matchesADay)
            BeginDay();
        else if (m_playedToday % MatchesInARow == 0)
            clock.Now += s_pause;
        // The game's own countdowns wait for frames.
        EnergyManager.Instance.RecalcAfterOffline(null);
    }

    private void BeginDay()
    {
        m_playedToday = 0;
        clock.Now = new DateTimeOffset(clock.Now.Date.AddDays(1).AddHours(9), TimeSpan.Zero);
        DailyMissionsManager.instance.ContinueCycle();
        GubPassSeasonManager.Instance.InitializeSeasonTimer();
    }
}
