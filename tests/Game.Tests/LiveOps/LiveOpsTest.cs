namespace Mirelo.Tests;

/// <summary>A player of the built-in game who knows the contests, on a device whose clock stands until the test moves it.</summary>
public abstract class LiveOpsTest : GameTest
{
    private readonly HandClock m_clock = new();

    protected LiveOpsTest()
    {
        Start();
        Hub.ForceSkipTutorial();
        Hub.PlayerProgress.SetPlayerNickname("PEBBLE");
        Hub.PlayerProgress.PlayerProgressData.MaxReachedMasteryPoints = 10000;
    }

    protected static MetagameInfo Hub => MetagameInfo.Instance;

    protected static CurrencyManager Wallet => Hub.CurrencyManager;

    protected DateTime Now
    {
        get => m_clock.Now;
        set => m_clock.Now = value;
    }

    /// <summary>Ends the game at once and starts it again with what was saved at the end of the frame.</summary>
    protected void Restart()
    {
        EndGame();
        Start();
    }

    private void Start()
    {
        Time.Device = m_clock;
        ProtectedTime.Disable();
        Settings.LoadBuiltIn();
        GachaSettings.Initialize();
        OnlineController.Instance.m_currentConfig = new OnlineConfig();
    }

    private sealed class HandClock : TimeProvider
    {
        public DateTime Now { get; set; } = new(2030, 5, 1, 12, 0, 0);

        public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

        public override DateTimeOffset GetUtcNow() => new(Now.Ticks, TimeSpan.Zero);
    }
}
