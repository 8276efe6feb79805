namespace Mirelo;

/// <summary>
/// The energy that a match costs. While the bar isn't full, the timer <see cref="TimerId.Energy"/> runs to the next
/// unit; the saved time stamp carries it over the time in which the game is closed.
/// </summary>
public partial class EnergyManager : Singleton<EnergyManager>
{
    private bool m_isCaughtUp;
    private int m_spentOnNextMatch;

    public int currentEnergy { get; set; }

    public int maxEnergy => Settings.energy.maxEnergy;

    public int energySpentOverall => Progress.GetAnalyticsData().energySpentOverall;

    public int energyGainedOverall => Progress.GetAnalyticsData().energyGainedOverall;

    private static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    private static float RefillPeriod => Settings.energy.energyReplenish.secondsValue;

    public bool IsFull() => currentEnergy == maxEnergy;

    public int EnergyMissing() => Math.Max(0, maxEnergy - currentEnergy);

    public int ReplenishSeconds() => TimersManager.Instance.SecondsLeft(TimerId.Energy);

    /// <summary>Adds up to the full bar. The reason goes to analytics.</summary>
    public void AddEnergy(int amount, string reason)
    {
        CatchUpFirst();
        if (amount == 0)
            return;
        if (IsFull())
        {
            Log.Warning("An attempt to add energy while full");
            return;
        }
        var old = currentEnergy;
        currentEnergy = Math.Min(old + amount, maxEnergy);
        EventManager.Instance.Announce(new EnergyChanged { oldValue = old, newValue = currentEnergy });
        if (IsFull())
            TimersManager.Instance.StopTimer(TimerId.Energy);
        ScheduleLocalNotifications();
        SaveState();
        UpdateGainedEnergy(currentEnergy - old);
        AnalyticsController.Instance.OnEnergyGained(currentEnergy - old, reason);
    }

    public void SpendEnergy(int amount)
    {
        CatchUpFirst();
        if (currentEnergy < amount)
        {
            QDebug.LogError("An attempt to spend unavailable energy");
            return;
        }
        var old = currentEnergy;
        currentEnergy = old - amount;
        EventManager.Instance.Announce(new EnergyChanged { oldValue = old, newValue = currentEnergy });
        if (old == maxEnergy)
            TimersManager.Instance.SetupTimer(TimerId.Energy, RefillPeriod);
        ScheduleLocalNotifications();
        SaveState();
        UpdateSpentEnergy(amount);
        m_spentOnNextMatch = amount;
    }

    /// <summary>For a match that was paid but couldn't begin.</summary>
    public void ReturnForUnplayedMatch()
    {
        AddEnergy(m_spentOnNextMatch, "match_refund");
        m_spentOnNextMatch = 0;
    }

    public void Refill(string reason) => AddEnergy(maxEnergy, reason);

    public void UpdateSpentEnergy(int value) => Progress.GetAnalyticsData().energySpentOverall += value;

    public void UpdateGainedEnergy(int value) => Progress.GetAnalyticsData().energyGainedOverall += value;

    public void SaveState()
    {
        var record = Progress.GetEnergyData();
        record.currentEnergy = currentEnergy;
        // A time stamp of -1 below the full bar would read as due long ago, so the last half second counts as one.
        record.replenishTimestamp = IsFull() ? -1 : Time.Device.GetUtcNow().ToUnixTimeSeconds() + Math.Max(1, ReplenishSeconds());
        Progress.SaveToPrefs(false);
    }

    public void ScheduleLocalNotifications()
    {
        CatchUpFirst();
        NotificationsManager.Instance.CancelLocalNotification(LocalNotificationsId.FullEnergy);
        if (IsFull())
            return;
        var seconds = ReplenishSeconds() + (maxEnergy - currentEnergy - 1) * (int)RefillPeriod;
        if (seconds >= 1)
            NotificationsManager.Instance.ScheduleLocalNotification(LocalNotificationsId.FullEnergy, seconds);
    }

    protected override void OnCreated()
    {
        this.HearAlways<TimerFired>(OnTimerFired);
        this.HearAlways<MatchPlayed>(OnMatchPlayed);
    }

    protected override void OnStart() => RecalcAfterOffline(null);

    private void OnTimerFired(TimerFired message)
    {
        if (message.timerId != TimerId.Energy)
            return;
        TimersManager.Instance.StopTimer(TimerId.Energy);
        if (currentEnergy + 1 < maxEnergy)
            TimersManager.Instance.SetupTimer(TimerId.Energy, RefillPeriod);
        AddEnergy(1, "timer");
    }

    /// <summary>A tutorial match is free, and so may a won one be.</summary>
    private void OnMatchPlayed(MatchPlayed message)
    {
        m_spentOnNextMatch = 0;
        if (message.isTutorial)
            Refund("tutorial_refund");
        else if (message.victory && Settings.energy.victoryReturn)
            Refund("match_refund");
    }

    /// <summary>The bar may have filled meanwhile, and a stage of the tutorial costs nothing.</summary>
    private void Refund(string reason) => AddEnergy(Math.Min(Settings.energy.matchEnergyCost, EnergyMissing()), reason);
}
