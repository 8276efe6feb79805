/*
 * Checks the clock that takes its time from the server, and the contests, reminders and saved
 * dates that depend on it. The constructor replaces the device's clock and answers requests to the
 * server's host inside the process, so a test steers both sides through m_device and m_answer. It
 * then synchronises or goes through a pause, lets frames run where the answer needs them, and
 * compares what the game makes of it. Moving Utc alone stands for a clock that was set or a
 * machine that slept; Pass stands for time spent awake.
 */
using System.Net;
using QModules;

namespace Mirelo.Tests;

public class ClockTests : GameTest
{
    private readonly SettableClock m_device = new();
    /// <summary>
    /// Read anew at every request, so a test changes the server's answer by assigning it; null
    /// makes the request fail. The line break at the end must not hinder the reading of the number.
    /// </summary>
    private string m_answer = "1700000000\n";

    public ClockTests()
    {
        Time.Device = m_device;
        Http.AnswerInside(new Uri(ServerAddress.Base).Host, new Answering(() => m_answer));
        ListenTo<ProtectedTimeSyncEvent>();
    }

    /// <summary>
    /// The answer is 2023-11-14 22:13:20 UTC. Pass adds 60 seconds to both clocks and the extra day
    /// goes to Utc alone, so a result of 22:14:20 shows that the trusted time is carried on by the
    /// timestamp. The device's zone adds one hour, stored as 3600000 milliseconds.
    /// </summary>
    [Fact]
    public void TheServersTimeGoesOnWhateverTheDeviceSays()
    {
        var clock = ProtectedTime.Instance;
        Assert.False(clock.IsProtected);
        clock.Synchronise();
        m_device.Pass(60);
        m_device.Utc += TimeSpan.FromDays(1);

        Assert.True(clock.IsProtected);
        Assert.Equal(new DateTime(2023, 11, 14, 22, 14, 20), clock.UtcNow);
        Assert.Equal(new DateTime(2023, 11, 14, 23, 14, 20), clock.Now);
        Assert.Equal("3600000", Preferences.GetString(ServerProtectedTime.ServerTimeZoneDiffKey));
        Assert.Equal(clock.Now, ProtectedTime.ConvertUtcToLocal(clock.UtcNow));
        Assert.True(ProtectedTime.IsTimeSkipDetected());
    }

    /// <summary>
    /// An answer can be read and still not be trusted: 0 raises the event with success, yet the
    /// callback gets false. The others fail altogether: a word, a number beyond any date, the last
    /// second of the year 9999, to which no hour of a zone can be added, and a request that throws.
    /// </summary>
    [Theory]
    [InlineData("0", true)]
    [InlineData("noon", false)]
    [InlineData("9000000000000000000", false)]
    [InlineData("253402300799", false)]
    [InlineData(null, false)]
    public void WithoutAUsefulAnswerTheDevicesClockGoesOnAndIsNotTrusted(string? answer, bool success)
    {
        m_answer = answer!;
        bool? isTrusted = null;
        ProtectedTimeUiHelper.PerformWithProtectedTimeAsync((trusted, _) => isTrusted = trusted, showOverlay: true);
        Run(0.1f);

        Assert.False(isTrusted);
        Assert.Equal(success, ((ProtectedTimeSyncEvent)Assert.Single(Raised)).success);
        Assert.Equal(Time.DeviceLocal, ProtectedTime.Instance.Now);
    }

    /// <summary>Contests go by the wall clock of where the player first was, reminders by that of the device.</summary>
    [Fact]
    public void WhoHasTravelledIsCalledToAContestWhenItBegins()
    {
        // Ten hours in milliseconds, while the device's own zone is one hour east. The reminder
        // must fall on the device's local time all the same.
        Preferences.SetString(ServerProtectedTime.ServerTimeZoneDiffKey, "36000000");
        BecomeContestant();
        NotificationsManager.Setup();
        ProtectedTime.Instance.Synchronise();
        Run(0.1f);
        // A single MoveNext runs the routine up to its first yield, which is enough for the
        // reminder to be scheduled.
        LeaderboardManager.Instance.UpdateConfigRoutine().MoveNext();
        var reminder = Assert.Single(NotificationsManager.Instance.Get<DeviceNotifications>()!.Scheduled, one => one.data == "LeaderboardStart");
        Assert.Equal(Time.DeviceLocal.AddSeconds(Settings.data.LocalLeaderboards.teaserTime), reminder.deliveryTime);
    }

    /// <summary>Its network may wake after it.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(3000)]
    public void TheCountdownToAContestKnowsHowLongTheMachineSlept(int secondsWithoutServer)
    {
        BecomeContestant();
        Settings.data.LocalLeaderboards.teaserTime = 10000;
        ProtectedTime.Instance.Synchronise();
        Run(0.1f);
        LeaderboardManager.Instance.UpdateConfigRoutine().MoveNext();
        var before = TimersManager.Instance.SecondsLeft(TimerId.NextLeaderboard);
        m_device.Utc += TimeSpan.FromMinutes(5);
        // With 0 the server answers right at the return from the pause. Otherwise it stays away
        // for the given seconds, and the 61 seconds further down leave the game time to ask again.
        m_answer = secondsWithoutServer == 0 ? $"{m_device.Utc.ToUnixTimeSeconds()}" : null!;
        App.Pause().Dispose();
        Run(secondsWithoutServer + 0.1f);
        m_answer = $"{m_device.Utc.ToUnixTimeSeconds()}";
        Run(secondsWithoutServer == 0 ? 0 : 61);
        // Run does not move m_device, so the device's clock has gone on by the 300 seconds of
        // sleep. The bounds leave a margin of one second below and 62 above.
        Assert.InRange(before - TimersManager.Instance.SecondsLeft(TimerId.NextLeaderboard), 299, 362);
    }

    [Fact]
    public void TheButtonOfAContestThatWasSleptThroughGoesWhenTheServerAnswers()
    {
        BecomeContestant();
        AppController.Create();
        MetagameInfo.Instance.PlayerProgress.SetGreetingShown(true);
        ProtectedTime.Instance.Synchronise();
        LeaderboardManager.Instance.UpdateConfigRoutine().MoveNext();
        new ScriptedPlayer().Load("StageSelectScene");
        Run(1);
        var button = Scenes.FindComponent<MainMenuLeaderboardButtonController>()!.m_leaderboardButton;
        Assert.True(button.Active);
        m_device.Utc += TimeSpan.FromDays(4);
        // The server is away at the return from the pause, so the four days can't be confirmed
        // until the answer set below arrives.
        m_answer = null!;
        App.Pause().Dispose();
        m_answer = $"{m_device.Utc.ToUnixTimeSeconds()}";
        Run(6);
        Assert.False(button.Active);
    }

    /// <summary>
    /// Nothing is synchronised here, so Now has to follow the device's local time, including the
    /// eight hours that the timestamp did not count.
    /// </summary>
    [Fact]
    public void WithoutTheServerTheDeviceKnowsHowLongItSlept()
    {
        var clock = ProtectedTime.Instance;
        m_device.Utc += TimeSpan.FromHours(8);
        App.Pause().Dispose();
        Assert.Equal(Time.DeviceLocal, clock.Now);
    }

    /// <summary>Or the other players would stand still for hours, or play a whole day at once.</summary>
    [Fact]
    public void WhatIsSavedOfAContestStaysOnThatWallClockAbroad()
    {
        ProtectedTime.Instance.Synchronise();
        Run(0.1f);
        var now = ProtectedTime.Instance.Now;
        var home = Environment.GetEnvironmentVariable("TZ");
        try
        {
            // Written five hours behind UTC and read nine hours ahead of it, a date that went
            // through the local zone would come back 14 hours off. Both dates equal now because
            // m_device stands still in between.
            Live("America/New_York");
            var saved = MireloJson.SerializeObject(new LeaderboardProgressData { lastTokensRefillDate = now, currentLeaderboardEndDate = ProtectedTime.ConvertUtcToLocal(ProtectedTime.Instance.UtcNow) });
            Live("Asia/Tokyo");
            var read = MireloJson.DeserializeObject<LeaderboardProgressData>(saved);
            Assert.Equal((now, now), (read.lastTokensRefillDate, read.currentLeaderboardEndDate));
        }
        finally
        {
            // The variable belongs to the whole process, so it is put back even after a failed
            // assertion; null removes it.
            Live(home);
        }

        static void Live(string? zone)
        {
            Environment.SetEnvironmentVariable("TZ", zone);
            // TimeZoneInfo keeps the local zone it has once read, so a new TZ counts only after
            // this.
            TimeZoneInfo.ClearCachedData();
        }
    }

    [Fact]
    public void NobodyIsPromisedTokensThatOnlyATrustedClockCanGive()
    {
        BecomeContestant();
        MetagameInfo.Instance.PlayerProgress.SetGreetingShown(true);
        MetagameInfo.Instance.PlayerProgress.GetLeaderboard()!.lastRunningLeaderboardType = LeaderboardEventManager.LeaderboardType.None;
        LeaderboardManager.Instance.UpdateConfigRoutine().MoveNext();
        m_device.Pass(3600);
        LeaderboardManager.Instance.UpdateConfigRoutine().MoveNext();
        LeaderboardManager.Instance.OnWelcomePopupShown();
        m_device.Pass(86400);
        m_answer = "noon";
        // The first visit still gets a word for an answer. The second gets the device's time, yet
        // the popup is expected only on the third.
        Assert.Equal([false, false, true], Enumerable.Range(0, 3).Select(visit =>
        {
            if (visit == 1)
                m_answer = $"{m_device.Utc.ToUnixTimeSeconds()}";
            new ScriptedPlayer().Load("StageSelectScene");
            Run(1);
            return Scenes.FindComponent<DailyTokensPopup>() != null;
        }));
    }

    /// <summary>The catalog comes before the clock can be trusted, and so without its contests.</summary>
    [Fact]
    public void AContestIsPaidThoughTheServersClockOnceAnsweredLate()
    {
        BecomeContestant();
        // The cup ends on 16 November and the clock starts on the 14th. Three days later it is
        // over, and the late entry parses the catalog before the clock is synchronised; the reward
        // must still be pending, and just once.
        EnterMenu(isClockLate: false);
        Assert.Equal("cup", LeaderboardManager.Instance.GetCurrentLeaderboardID());
        m_device.Pass(3 * 86400);
        EnterMenu(isClockLate: true);
        m_device.Pass(3600);
        LeaderboardManager.Instance.UpdateConfigRoutine().MoveNext();
        EnterMenu(isClockLate: false);
        Assert.Equal("cup", Assert.Single(MetagameInfo.Instance.PlayerProgress.GetLeaderboard()!.pendingRewards).leaderboardId);

        void EnterMenu(bool isClockLate)
        {
            m_answer = $"{m_device.Utc.ToUnixTimeSeconds()}";
            LeaderboardManager.Instance.Init();
            // Takes the trust from the clock, so that isClockLate decides whether the catalog is
            // parsed before or after it is synchronised.
            ProtectedTime.Instance.Invalidate();
            if (!isClockLate)
                ProtectedTime.Instance.Synchronise();
            var catalog = OnlineController.Instance.m_currentConfig = new OnlineConfig();
            catalog.ParseLeaderboardEvent("cup", """{"Data":{"num_players":2,"start_time":"2023-11-14T00:00:00Z","end_time":"2023-11-16T00:00:00Z"}}""");
            ProtectedTime.Instance.Synchronise();
            LeaderboardManager.Instance.UpdateConfigRoutine().MoveNext();
        }
    }

    /// <summary>
    /// Loads the built-in settings, so a test that changes Settings.data does so after this call.
    /// </summary>
    private static void BecomeContestant()
    {
        Settings.LoadBuiltIn();
        MetagameInfo.Instance.ForceSkipTutorial();
        MetagameInfo.Instance.PlayerProgress.PlayerProgressData.MaxReachedMasteryPoints = 10000;
        MetagameInfo.Instance.PlayerProgress.GetHexMapProgressData().multipleBattlesPopupShown = true;
    }

    [Fact]
    public void ASavedGameTellsItsTimeAsTheDevicesClockDoes()
    {
        var popup = Resources.Require<Template<SavegamePopup>>("Popups/PlayerSave/SaveGamePopupConflictFound").Instantiate();
        popup.m_remoteSaveData.Init(new MireloSavegameSummary { last_save_timestamp = m_device.Utc.ToUnixTimeSeconds() }, isLocal: false);
        Assert.EndsWith("2023-11-14 23:13", popup.m_remoteSaveData.m_lastSaveData.Text);
    }

    /// <summary>
    /// Asks the delegate at each request. Text comes back with status 200 whatever it says, and
    /// null becomes the exception of an unreachable host.
    /// </summary>
    private sealed class Answering(Func<string?> answer) : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop) =>
            answer() is { } text ? Task.FromResult(new HttpResponseMessage(HttpStatusCode.OK) { Content = new StringContent(text) }) : throw new HttpRequestException("away");
    }

    /// <summary>An hour east of the server and exact, until somebody sets it.</summary>
    private sealed class SettableClock : TimeProvider
    {
        /// <summary>
        /// Counts milliseconds, as TimestampFrequency says. It moves in Pass and not when Utc is
        /// set, which is how the two clocks come apart.
        /// </summary>
        private long m_steady;

        public DateTimeOffset Utc { get; set; } = DateTimeOffset.FromUnixTimeSeconds(1700000000);

        public override long TimestampFrequency => 1000;
        public override TimeZoneInfo LocalTimeZone { get; } = TimeZoneInfo.CreateCustomTimeZone("East", TimeSpan.FromHours(1), "East", "East");

        public override DateTimeOffset GetUtcNow() => Utc;

        public override long GetTimestamp() => m_steady;

        public void Pass(int seconds)
        {
            m_steady += seconds * 1000;
            Utc += TimeSpan.FromSeconds(seconds);
        }
    }
}
