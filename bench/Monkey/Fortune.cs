namespace Mirelo.Bench;

/// <summary>What would take a player long comes at once. In the tutorial the game gives what it needs.</summary>
internal static class Fortune
{
    private const int Coins = 5000;
    private const int Gems = 1500;
    private const int LongStreak = 10;
    private const int ManyBattlePoints = 3000;

    private static MetagameInfo Hub => MetagameInfo.Instance;

    /// <summary>The game has read the player's progress.</summary>
    public static bool HasPlayer => MetagameInfo.HasInstance && Hub.CurrencyManager != null;

    private static bool IsFree => HasPlayer && Hub.TutorialStagesFinished;

    private static GameManager? Battle => GameManager.Instance is { GameHasStarted: true, GameHasEnded: false } game && !Sandbox.instance.IsAlive() ? game : null;

    public static void Win() => Battle?.KillEnemies();

    public static void Lose() => Battle?.KillHumanPlayer();

    public static void Give()
    {
        if (!HasPlayer)
            return;
        Hub.CurrencyManager.IncreaseBalance(CurrencyType.Soft, Coins, "gift", "", "");
        Hub.CurrencyManager.IncreaseBalance(CurrencyType.Hard, Gems, "gift", "", "");
        EnergyManager.Instance.AddEnergy(Math.Max(1, EnergyManager.Instance.EnergyMissing()), "gift");
    }

    /// <summary>Developers can have ten million battle points, and chests to open for weeks.</summary>
    public static void TakeRiches()
    {
        if (HasPlayer && Hub.CurrencyManager.GetStoredAmount(CurrencyType.BattlePoint) > ManyBattlePoints)
            Hub.CurrencyManager.SetBalance(CurrencyType.BattlePoint, ManyBattlePoints);
    }

    /// <summary>In a battle, which is paid for already.</summary>
    public static void Tire()
    {
        if (IsFree && Battle != null)
            EnergyManager.Instance.SpendEnergy(EnergyManager.Instance.currentEnergy);
    }

    public static void GiveChest(string name)
    {
        if (IsFree)
            GachaManager.OpenGachaScene(name, null, "monkey");
    }

    public static void FinishMissions()
    {
        if (IsFree)
            DailyMissionsManager.instance.CompleteAllActiveMissions();
    }

    /// <summary>One win before the chosen Gub's highest rank, and after a row of won matches in the contest.</summary>
    public static void Succeed()
    {
        if (!IsFree)
            return;
        var race = Hub.PlayerGubSelected;
        MasteryManager.AddGubMasteryPoints(race, MasteryManager.GetMaxMasteryPoints(race) - MasteryManager.GetGubMasteryPoints(race) - 1);
        Hub.PlayerProgress.UpdateLeaderboardWinsteak(LongStreak, evenIfThereIsNoLeaderboard: false);
    }
}
