/*
 * Checks when analytics events leave the game, in which order, and how sessions are cut. Most
 * tests start either with StartAnalytics, where the player's origin is still unknown and events
 * queue up, or with StartKnownPlayer, where they flow at once. They then let frames pass and read
 * what the service heard. The session tests put a SetClock into Time.Device before starting and
 * move it by hand. A few go straight to the tracker logic, the stored queue or the attribution
 * adapter.
 */
using System.Text.RegularExpressions;
using QModules.Analytics;
using QModules.Outside;

namespace Mirelo.Tests;

public class HubTests : AnalyticsTest
{
    private static string Queue => Preferences.GetString(TrackEventCacheDataQueue.EVENTS_TO_TRACK_KEY);

    [Fact]
    public void TheFirstEventsWaitUntilItIsKnownWhereThePlayerCameFrom()
    {
        StartAnalytics();
        Run(5);
        Assert.Empty(Heard);
        // The waiting events are already in the preferences, not only in memory.
        Assert.Equal(2, Regex.Count(Queue, "LAUNCH_"));

        TellAttribution(new Attribution { network = "Instagram Installs" });
        Run(1.5f);
        Assert.Equal(["LAUNCH_FIRST_TIME", "LAUNCH_SESSION_STARTED", "INSTALL_PARAMETERS_RECEIVED", "INSTALL_PARAMETERS_RECEIVED"], Heard);
        // Once sent, the events are gone from the stored queue too, so a later start can't send
        // them again.
        Assert.Equal("""{"m_data":[]}""", Queue);
        Assert.Equal("1", Parameters["LAUNCH_SESSION_STARTED"]["session_during_day"]);
        Assert.Equal(("1", "0", "Facebook Ads"), (Properties["session"], Properties["days_after_install"], Properties["media_source"]));
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhoNeverLearnsItWaitsAMinuteAndThenSendsOneEventAFrame()
    {
        StartAnalytics();
        // These eight join the two launch events, which makes the ten that are counted below.
        for (var i = 0; i < 8; i++)
            AnalyticsController.Instance.OnStageScreenShown();
        Run(59);
        Assert.Empty(Heard);

        while (CountHeard() == 0)
            Frame();
        // The first event has come already, so each further frame must add exactly one: 1, 2, and
        // so on to 10.
        for (var i = 0; i < 9; i++)
        {
            Assert.Equal(i + 1, CountHeard());
            Frame();
        }
        Assert.Equal(10, CountHeard());
        Assert.InRange(Time.UnscaledNow, 60, 62);

        // The service listens beside the main thread.
        int CountHeard()
        {
            OutsideWorld.ProductAnalytics.Finish(TimeSpan.FromSeconds(3));
            return Heard.Count;
        }
    }

    [Fact]
    public void WithoutItsSettingsTheGameGoesOn()
    {
        // The trackers are taken away before the start, because it is the start that must cope
        // with their absence: one error, no events, no exception.
        Resources.Require<AnalyticsModuleSettings>("Analytics/Settings").trackers.Clear();
        StartAnalytics();
        AnalyticsController.Instance.OnStageScreenShown();
        Run(0.1f);

        Assert.Single(Errors);
        Assert.Empty(Heard);
    }

    [Fact]
    public void AServiceThatFailsIsHeardOfOnceAndHoldsNobodyUp()
    {
        StartKnownPlayer();
        // Two failing calls must leave a single line in the log, and the event after them must
        // still arrive.
        OutsideWorld.ProductAnalytics.Call(_ => throw new IOException("no"));
        OutsideWorld.ProductAnalytics.Call(_ => throw new IOException("no"));
        AnalyticsController.Instance.OnTutorialStepFinished("TutorialStep1", isArtefactsTutorial: false);
        Run(0.1f);

        Assert.Contains("TUTORIAL_STEP_COMPLETED", Heard);
        Assert.Single(Logged, line => line.Text.Contains("refuses calls"));
    }

    [Fact]
    public void AnEventThatIsReportedWhileAnotherIsToldComesAfterIt()
    {
        Resources.Require<AnalyticsModuleSettings>("Analytics/Settings").trackers.Add(new Chatterbox());
        StartKnownPlayer();
        AnalyticsController.Instance.OnStageScreenShown();
        Run(0.1f);

        Assert.Equal(["STAGE_SCREEN_SHOWN", "CHATTER"], Heard);
        // The nested event must not take the parameters that are added to the outer one.
        Assert.True(Parameters["STAGE_SCREEN_SHOWN"].ContainsKey("offline_queue"));
    }

    [Fact]
    public void ALongPauseEndsTheSessionWhereItBegan()
    {
        var clock = new SetClock();
        Time.Device = clock;
        StartKnownPlayer();
        clock.Now += TimeSpan.FromSeconds(100);
        // The pause lasts until the object is disposed, so the clock moves while the game is
        // paused. 300 seconds don't end the session yet; the 301 below do.
        using (App.Pause())
            clock.Now += TimeSpan.FromSeconds(300);
        Run(0.1f);
        Assert.Empty(Heard);

        using (App.Pause())
            clock.Now += TimeSpan.FromSeconds(301);
        Run(0.1f);
        Assert.Equal(["LAUNCH_SESSION_COMPLETED", "LAUNCH_SESSION_STARTED"], Heard);
        // 100 seconds of play and the short pause of 300 count; the pause that ended the session
        // doesn't.
        Assert.Equal(400.0, Parameters["LAUNCH_SESSION_COMPLETED"]["session_time"]);
    }

    [Fact]
    public void WhatIsReportedWhenThePlayerComesBackBelongsToTheNewSession()
    {
        var clock = new SetClock();
        Time.Device = clock;
        App.Resumed += AnalyticsController.Instance.OnStageScreenShown; // before the hub hears of it
        StartKnownPlayer();
        using (App.Pause())
            clock.Now += TimeSpan.FromHours(9);
        Run(0.1f);
        // The screen is reported first on resuming, yet it must come after the two events that
        // change the session.
        Assert.Equal(["LAUNCH_SESSION_COMPLETED", "LAUNCH_SESSION_STARTED", "STAGE_SCREEN_SHOWN"], Heard);
    }

    [Fact]
    public void ASessionHasNoNightInWhichTheMachineSleptOrTheGameWasMinimised()
    {
        var clock = new SetClock();
        Time.Device = clock;
        StartKnownPlayer();
        clock.Now += TimeSpan.FromSeconds(100);
        var lastFrame = clock.Now.UtcDateTime;
        clock.Now += TimeSpan.FromHours(9);
        // The pause is noticed only after the nine hours, so it is told to begin at the last
        // frame. Otherwise the session would last nine hours and 100 seconds.
        App.Pause(since: lastFrame).Dispose();
        Run(0.1f);
        Assert.Equal(["LAUNCH_SESSION_COMPLETED", "LAUNCH_SESSION_STARTED"], Heard);
        Assert.Equal(100.0, Parameters["LAUNCH_SESSION_COMPLETED"]["session_time"]);

        clock.Now += TimeSpan.FromSeconds(50);
        // Stays paused until the method ends, so the game quits while minimised and only the 50
        // seconds before count.
        using var minimised = App.Pause();
        clock.Now += TimeSpan.FromHours(9);
        App.RaiseQuitting();
        Assert.Equal("LAUNCH_SESSION_COMPLETED", Heard[^1]);
        Assert.Equal(50.0, Parameters["LAUNCH_SESSION_COMPLETED"]["session_time"]);
    }

    [Fact]
    public void ASessionThatACrashLeftOpenEndsWithItsLastEvent()
    {
        var start = new DateTime(2024, 5, 1, 12, 0, 0, DateTimeKind.Utc);
        // The recorded pause is a day older than the session and so can't be its end. lastSeen,
        // three minutes after the start, is taken instead: 180 seconds.
        var data = new AnalyticsUserData
        {
            hasPausedTime = true,
            pauseSessionDateTime = start.AddDays(-1).ToBinary(),
            lastSessionDateTime = start.ToBinary(),
            lastSeen = start.AddMinutes(3).ToBinary(),
        };
        var logic = new AnalyticsModuleTrackerLogic(data, 0);

        Assert.Equal(180, logic.CalculateSessionTime(new CustomTimeProvider(logic.GetLastPausedTime())).TotalSeconds);
    }

    [Fact]
    public void WhatHappensAtAStartAfterACrashBelongsToTheNewSession()
    {
        StartKnownPlayer();
        // These two records are carried over the reset without any quitting in between, which
        // looks to the next start like a crash.
        var records = new[] { "AnalyticsModule_User_Data", InstallParameters.PLAYER_PREFS_KEY }.ToDictionary(key => key, key => Preferences.GetString(key));
        App.Reset();
        foreach (var (key, text) in records)
            Preferences.SetString(key, text);
        StartGame();
        // Reported before analytics has started, so it must wait until the old session is closed
        // and the new one open.
        AnalyticsController.Instance.OnStageScreenShown();
        StartAnalytics();

        Assert.Equal(["LAUNCH_SESSION_COMPLETED", "LAUNCH_SESSION_STARTED", "STAGE_SCREEN_SHOWN"], Heard);
        Assert.Equal(2, Properties["session"]);
    }

    [Theory]
    [InlineData("secret", "true")]
    [InlineData("", "false")]
    public void APurchaseFromTheQueueKeepsItsRevenueAndItsNumberStaysHidden(string transaction, string hasTransaction)
    {
        OutsideWorld.Attribution.Use(new LoggedAttribution());
        var queue = new TrackEventCacheDataQueue();
        // Saving and loading turns the values into text and back; the price must return as the
        // number 3.493. The null becomes the text "null", and of the transaction only whether
        // there is one may be written.
        queue.Enqueue("IAP_PURCHASE_ADDED", new() { ["price"] = 3.493, ["currency"] = "USD", ["transactionId"] = transaction, ["more"] = null }, null, ETrackingEndpoint.ADJUST);
        queue.Save();
        var settings = new AnalyticsModuleSettings();
        new AdjustAdapter(settings, new AnalyticsModuleTracker()).TrackEvent("IAP_PURCHASE_ADDED", TrackEventCacheDataQueue.Load().Dequeue().GetEventData());
        Frame();

        var line = Assert.Single(AppFiles.ReadLines("analytics-attribution.jsonl"));
        Assert.Contains($$"""
            "token":"IAP_PURCHASE_ADDED","revenue":3.493,"currency":"USD","hasTransactionId":{{hasTransaction}},"parameters":{"more":"null"}
            """, line);
        Assert.DoesNotContain("secret", line);
    }

    [Theory]
    [InlineData(1080, 1920, 400, "phone")]
    [InlineData(1920, 1080, 96, "tab")]
    [InlineData(7, 0, 1, "phone")]
    public void ScreensAreToldApartByTheirSize(float width, float height, float dpi, string type) =>
        Assert.Equal(type, AnalyticsUserData.GetDeviceType(width, height, dpi));

    private sealed class Chatterbox : NoUserDataScriptableTracker
    {
        public override void OnBeforeTrackEvent(string eventName)
        {
            // Answers to this one name only; its own CHATTER would otherwise call for another
            // without end.
            if (eventName == "STAGE_SCREEN_SHOWN")
                TrackEvent("CHATTER", null, ETrackingEndpoint.AMPLITUDE);
        }
    }

    private sealed class SetClock : TimeProvider
    {
        public DateTimeOffset Now = new(2024, 5, 1, 12, 0, 0, TimeSpan.Zero);

        public override DateTimeOffset GetUtcNow() => Now;
    }
}
