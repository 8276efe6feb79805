namespace Mirelo.Bench;

/// <summary>Somebody who has finished the tutorial, plays each day and collects whatever is there.</summary>
internal sealed class SeasonOfPlayer
{
    private readonly List<List<GameEvent>> m_matches;
    private readonly int m_matchesADay;
    private readonly HandClock m_calendar = new(new DateTimeOffset(2030, 1, 1, 13, 0, 0, TimeSpan.Zero));

    public SeasonOfPlayer(List<List<GameEvent>> matches, int matchesADay, bool hasPremium, int seed)
    {
        (m_matches, m_matchesADay) = (matches, matchesADay);
        App.Reset();
        Rng.Seed(seed);
        Time.Device = m_calendar;
        Settings.LoadBuiltIn();
        GachaSettings.Initialize();
        GubPassFullConfig.Initialize();
        MetagameInfo.Instance.ForceSkipTutorial();
        GubPassSeasonManager.Instance.InitializeSeasonTimer();
        GubPassManager.SetPremiumPass(hasPremium);
        // The tutorial's missions lie behind.
        DailyMissionsManager.instance.GenerateMissions(isTutorial: false);
    }

    public List<int> RewardsByDay { get; } = [];

    public int Missions { get; private set; }

    /// <summary>0 until the whole track is reached.</summary>
    public int DayOfEnd { get; private set; }

    public int Points { get; private set; }

    public int Tier { get; private set; }

    public static int Checkpoints => GubPassSeasonManager.GetCurrentPassConfig()!.GetCheckpoints().Count;

    /// <summary>From one change of the missions to the next.</summary>
    public void PlayDay()
    {
        var before = GubPassManager.GetAllUnclaimedRewards()!.Count;
        for (var i = 0; i < m_matchesADay; i++)
        {
            m_matches.TakeRandom()!.ForEach(EventManager.Instance.Raise);
            SpendAndOpen(i);
            CollectMissions();
        }
        RewardsByDay.Add(GubPassManager.GetAllUnclaimedRewards()!.Count - before);
        (Points, Tier) = (MetagameInfo.Instance.CurrencyManager.GetStoredAmount(CurrencyType.BattlePoint), GubPassManager.GetCurrentTier());
        if (DayOfEnd == 0 && Tier == Checkpoints)
            DayOfEnd = RewardsByDay.Count;
        m_calendar.Now += TimeSpan.FromDays(1);
        DailyMissionsManager.instance.ContinueCycle();
    }

    /// <summary>What is won in three matches is spent, and every other match finds a free chest, up to the day's four.</summary>
    private static void SpendAndOpen(int match)
    {
        if (match % 3 == 2)
            EventManager.Instance.Raise(new CoinsSpent { amount = 100 });
        if (match < 8 && match % 2 == 0)
            EventManager.Instance.Raise(new ChestOpened());
    }

    private void CollectMissions()
    {
        Missions += MissionErrand.Collect(isGubPass: false);
        if (GubPassManager.HaveGubPassPurchased())
            Missions += MissionErrand.Collect(isGubPass: true);
    }
}
