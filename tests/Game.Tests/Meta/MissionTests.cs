/*
 * Follows missions through the manager alone, without a screen: from the tutorial's set to the
 * first ordinary one, across resets, and through changed configuration and older progress. Tests
 * change Config or the clock, let the manager generate or continue, and then read Stored and the
 * timers. Those that need a new session call Restart, put Clock back into Time.Device and only
 * then touch Missions, which must not see the real date.
 */
using System.Globalization;
using static Mirelo.DailyMissionsManager;
using static Mirelo.DailyMissionsSettings;

namespace Mirelo.Tests;

public class MissionTests : MissionTest
{
    [Fact]
    public void TheTutorialsMissionsLastUntilAllAreCollected()
    {
        // The order is that of the tutorial's table. 17015 is SpendCoins, as its goal of 500 below
        // shows.
        Assert.Equal(["2015", "17015", "1015"], Missions.GetActiveMissions(false).normalMissions.Select(key => key.ToString()));
        Assert.False(Missions.IsMissionTimerActivated());

        EventManager.Instance.Raise(new CoinsSpent { amount = 800 });
        // Progress isn't cut off at the goal: 800 coins stay 800 of 500.
        Assert.Equal((800, 500), Missions.GetDailyMissionProgress(new MissionKey(17015), false));
        Assert.Equal((1, DailyMissionState.Completed), (Document.dailyMissionsData.completed, Missions.GetDailyMissionState(new MissionKey(17015), false)));

        Collect(new MissionKey(17015));
        Collect(new MissionKey(2015));
        Assert.Equal((true, false), (Missions.IsTutorialIndexMissionClaimed(1), Missions.IsTutorialIndexMissionClaimed(2)));
        // Collecting the third ends the tutorial. Only now do ordinary missions appear, with a
        // reset at the coming noon.
        Collect(new MissionKey(1015));

        Assert.Equal((true, new DateTime(2030, 5, 4, 12, 0, 0)), (Missions.IsTutorialIndexMissionClaimed(2), Stored.resetTime));
        Assert.Equal((2, 2), (Stored.missionsProgresses.Count, Stored.gubPassMissionProgressMap.Count));
        // The same mission must not stand in both sets, since one event would then advance it
        // twice.
        Assert.Empty(Stored.missionsProgresses.Keys.Intersect(Stored.gubPassMissionProgressMap.Keys));
        // Each set begins with a large mission, although only small goals have a weight.
        Assert.All([Stored.missionsProgresses, Stored.gubPassMissionProgressMap], set => Assert.Equal(GoalType.Large, set.First().Value.goalType));
    }

    /// <summary>Whoever hurries through the tutorial may leave some. Collected beside them, another one would count as the last, and take their place.</summary>
    [Fact]
    public void ANewWorldBringsNoMissionBesideThoseOfTheTutorial()
    {
        // The world would allow four missions and the tutorial has three, so a set filled up by
        // the new world would show as a fourth.
        Config.DailyMissionsSettingsData.missionsByWorlds = """{"0":4,"1":4}""";
        Assert.Equal(3, Missions.GetActiveMissions(false).normalMissions.Count);
        EventManager.Instance.Raise(new WorldUnlocked());
        Assert.Equal(3, Stored.missionsProgresses.Count);
    }

    [Fact]
    public void AGubThatTheConfigurationNamesTwiceStopsNoMissions()
    {
        // Origin now stands twice in the list. Generation must cope with the repeated race and
        // still fill both sets.
        Config.missionGubDistributions[0].weightedList.Add(new() { gubRaceId = GubRaceID.Origin, weight = 1 });
        Missions.GenerateMissions(isTutorial: false);
        Assert.Equal((2, 2), (Stored.missionsProgresses.Count, Stored.gubPassMissionProgressMap.Count));
    }

    /// <summary>
    /// With 21600 seconds the grid has points at 0, 6, 12 and 18 o'clock, so 13:00 leads to 18:00
    /// and 23:30 to midnight. A time exactly on a point belongs to the next cycle: 12:00:00 gives
    /// noon of the following day. A length of 0 behaves like a whole day.
    /// </summary>
    [Theory]
    [InlineData("09:30:00", 86400, "04 12:00")]
    [InlineData("11:59:59", 86400, "04 12:00")]
    [InlineData("12:00:00", 86400, "05 12:00")]
    [InlineData("13:00:00", 21600, "04 18:00")]
    [InlineData("23:30:00", 21600, "05 00:00")]
    [InlineData("13:00:00", 0, "05 12:00")]
    public void CyclesLieOnAGridThroughNoon(string now, int cycle, string expected)
    {
        Config.DailyMissionsSettingsData.cycleDuration = cycle;
        Clock.Now = new DateTime(2030, 5, 4) + TimeSpan.Parse(now);
        Assert.Equal(expected, $"{GetClosestResetDateTime():dd HH:mm}");
    }

    /// <summary>At five on the evening before.</summary>
    [Theory]
    [InlineData("03-30", 18)]
    [InlineData("06-30", 19)]
    [InlineData("10-26", 20)]
    public void TheCountdownKnowsOfTheNightInWhichTheClockIsChanged(string day, int hours)
    {
        // The clock goes forward at two on 31 March and back at three on 27 October. From 17:00 to
        // noon are 19 hours on an ordinary night, 18 in spring and 20 in autumn.
        var (spring, autumn) = (TimeZoneInfo.TransitionTime.CreateFixedDateRule(new DateTime(1, 1, 1, 2, 0, 0), 3, 31), TimeZoneInfo.TransitionTime.CreateFixedDateRule(new DateTime(1, 1, 1, 3, 0, 0), 10, 27));
        var summer = TimeZoneInfo.AdjustmentRule.CreateAdjustmentRule(DateTime.MinValue.Date, DateTime.MaxValue.Date, TimeSpan.FromHours(1), spring, autumn);
        Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("Here", TimeSpan.Zero, "Here", "Here", "Here", [summer]);
        // Now holds UTC, so the local 17:00 has to be converted, with the same zone that the clock
        // reports.
        Clock.Now = TimeZoneInfo.ConvertTimeToUtc(DateTime.Parse($"2030-{day} 17:00", CultureInfo.InvariantCulture), Clock.Zone);
        Missions.GenerateMissions(isTutorial: false);
        Assert.Equal((hours * 3600, hours * 3600), (TimersManager.Instance.SecondsLeft(TimerId.DailyMissionsReset), Missions.GetResetSeconds()));
    }

    /// <summary>Whether somebody plays at noon or not.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AResetBringsNewMissionsBesideWhatWaitsToBeCollected(bool hasPass)
    {
        GubPassManager.SetPremiumPass(hasPass);
        Missions.GenerateMissions(isTutorial: false);
        var old = Missions.GetActiveMissions(false);
        // One mission of each set is completed and left uncollected.
        Missions.ApplyProgressIfNeeded(old.normalMissions[0], 3);
        Missions.ApplyProgressIfNeeded(old.gubPassMissions[0], 3);
        // The manager isn't touched again until the clock stands three days later, so the reset is
        // found at the start and not by a running countdown.
        Restart();
        Time.Device = Clock;
        Clock.Now = Clock.Now.AddDays(3);
        // Without the pass its finished mission neither counts nor stays: one waits and two are
        // stored for the pass. With it two wait and three are stored.
        Assert.Equal(hasPass ? 2 : 1, Missions.CompletedDailyMissionsCount());
        Assert.Equal((3, hasPass ? 3 : 2), (Stored.missionsProgresses.Count, Stored.gubPassMissionProgressMap.Count));
        Assert.All(Stored.missionsProgresses.Values.Skip(1), mission => Assert.Equal(0, mission.progress));
        // From 9:30 to noon: 2.5 * 3600 = 9000.
        Assert.Equal(9000, TimersManager.Instance.SecondsLeft(TimerId.DailyMissionsReset));

        // It is now 12:30, and the countdown ends in the running game. The next noon is 23.5 hours
        // away, which makes 84600 seconds.
        Clock.Now = Clock.Now.AddHours(3);
        TimersManager.Instance.SetupTimer(TimerId.DailyMissionsReset, 0);
        Frame();
        Assert.Equal(84600, TimersManager.Instance.SecondsLeft(TimerId.DailyMissionsReset));
        // Still three: the waiting mission is kept, and the two unfinished ones are replaced, not
        // added to.
        Assert.Equal((3, hasPass ? 2 : 1), (Stored.missionsProgresses.Count, Missions.CompletedDailyMissionsCount()));
    }

    [Fact]
    public void WhoNeverCollectsGetsNewMissionsAllTheSameAndLosesNothing()
    {
        // Row 3 is WinMatches. With a weight of 0 it must never be drawn, even when waiting
        // missions leave few others to choose from.
        Config.missionsData[3].baseWeight = 0;
        Missions.GenerateMissions(isTutorial: false);
        for (var day = 1; day < 6; day++)
        {
            Missions.CompleteAllActiveMissions();
            Clock.Now = Clock.Now.AddDays(1);
            Missions.ContinueCycle();
            Assert.Equal((2, 2), (Stored.missionsProgresses.Values.Count(IsNew), Stored.gubPassMissionProgressMap.Values.Count(IsNew)));
            Assert.DoesNotContain(Key(DailyMissionId.WinMatches), Stored.missionsProgresses.Keys.Concat(Stored.gubPassMissionProgressMap.Keys));
            var waiting = Stored.missionsProgresses.Where(entry => !IsNew(entry.Value)).Sum(entry => Missions.GetDailyMissionReward(entry.Key, false).Amount);
            // A day's ordinary pair is one large and one small mission, 60 + 15 = 75 points, so
            // after three days there must be 225. Points may still wait in a mission or already
            // lie in the wallet, but the sum shows that none are lost when new missions need the
            // room.
            Assert.Equal(day * (60 + 15), waiting + Wallet.GetStoredAmount(CurrencyType.BattlePoint));
        }

        static bool IsNew(MissionProgress mission) => mission.state == DailyMissionState.InProgress;
    }

    [Fact]
    public void AMissionThatIsTakenOutOfTheConfigurationGivesWayToAnotherUnlessItIsDone()
    {
        Missions.GenerateMissions(isTutorial: false);
        var (done, begun) = (Stored.missionsProgresses.Keys.First(), Stored.missionsProgresses.Keys.Last());
        Missions.ApplyProgressIfNeeded(done, 3);
        // Both ordinary missions lose their rows. The finished one must remain to be collected,
        // while the other is replaced after the restart.
        Config.missionsData = [.. Config.missionsData.Where(row => row.id != $"{done.GetDailyMissionIdFromKeyValue()}" && row.id != $"{begun.GetDailyMissionIdFromKeyValue()}")];
        Restart();
        Time.Device = Clock;
        Assert.Equal((2, DailyMissionState.Completed), (Missions.GetActiveMissions(false).normalMissions.Count, Missions.GetDailyMissionState(done, false)));
        // A goal of 0 would betray a mission without a row. The finished one is left out of the
        // check because its own row is gone.
        Assert.All(Stored.missionsProgresses.Keys.Where(key => key != done), key => Assert.NotEqual(0, Missions.GetDailyMissionProgress(key, false).Goal));
    }

    /// <summary>The others would never come, for those of the tutorial last until all are collected.</summary>
    [Fact]
    public void AMissionOfTheTutorialThatIsTakenOutGivesWayToo()
    {
        Assert.Equal(3, Missions.GetActiveMissions(false).Count);
        // Takes PlayMatches out of the tutorial, so only two of its rows remain. The set must
        // still come to three, each with a goal that can be reached.
        Config.tutorialMissionsData = [.. Config.tutorialMissionsData.Skip(1)];
        Restart();
        Time.Device = Clock;
        Assert.Equal((3, 3), (Missions.GetActiveMissions(false).Count, Stored.tutorialMissionsCounter));
        Assert.All(Stored.missionsProgresses.Keys, key => Assert.NotEqual(0, Missions.GetDailyMissionProgress(key, false).Goal));
    }

    [Fact]
    public void AMatchCountsForWhatItWas()
    {
        Config.General.gubsVictoryAmount = 50;
        var missions = new Progress();
        foreach (var (id, race) in new[]
        {
            (DailyMissionId.PlayMatches, GubRaceID.Undefined), (DailyMissionId.PlayMatchesWithGub, GubRaceID.Frog), (DailyMissionId.PlayMatchesWithGub, GubRaceID.Origin),
            (DailyMissionId.WinMatches, GubRaceID.Undefined),
        })
            missions.missionsProgresses[Key(id, race)] = new MissionProgress { goalType = GoalType.Large };
        // A small goal is 1, so this single match completes it, unlike the large ones above with
        // their goal of 3.
        missions.gubPassMissionProgressMap[Key(DailyMissionId.PlayMatches)] = new MissionProgress { goalType = GoalType.Small };
        _ = Missions;
        SaveMissionData(missions);

        // One match won with a Frog advances playing, playing with a Frog and winning. Playing
        // with Origin stays at 0, but the match still counts there as seen.
        EventManager.Instance.Raise(new MatchPlayed { victory = true, gubRaceId = GubRaceID.Frog, gubsAmount = 60, enemiesGubsAmount = [3] });
        Assert.Equal([1, 1, 0, 1], Stored.missionsProgresses.Values.Select(mission => mission.progress));
        Assert.Equal([1, 1, 1, 1], Stored.missionsProgresses.Values.Select(mission => mission.matchesSeen));
        // Completed by the match, which therefore doesn't count as seen.
        Assert.Equal((DailyMissionState.Completed, 0), (Stored.gubPassMissionProgressMap.Values.First().state, Stored.gubPassMissionProgressMap.Values.First().matchesSeen));
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void OnlyWhoHasAGubToTrainIsAskedToSpendCoins(int level, bool isAsked)
    {
        // The level alone decides here: at 1 the mission to spend coins is among the possible
        // keys, at 2 it isn't.
        Hub.PlayerProgress.GetGubProgress(GubRaceID.Origin)!.gubLevel = level;
        Assert.Equal(isAsked, GetDailyMissionKeys().Contains(Key(DailyMissionId.SpendCoins)));
    }

    [Fact]
    public void MissionsOfOlderProgressAreCarriedOver()
    {
        // The older form names missions by plain words instead of keys. PlayMatches must keep its
        // progress of 2, while UnlockGub gives its place to another, so two missions remain.
        var record = new DailyMissionsData
        {
            progressSerialized = """{"resetTime":"2021-03-05T12:00:00+01:00","missionsProgresses":{"UnlockGub":{"goalType":1},"PlayMatches":{"goalType":3,"rewardCurrency":2,"progress":2,"state":0}}}""",
        };
        _ = Hub;
        MigrateFrom22(record);
        var first = record.progressSerialized;
        // Carrying over a record that is already in the new form must leave it exactly as it is.
        MigrateFrom22(record);
        Assert.Equal(first, record.progressSerialized);
        var missions = MireloJson.DeserializeObject<Progress>(first!).missionsProgresses;
        Assert.Equal((2, 2), (missions.Count, missions[Key(DailyMissionId.PlayMatches)].progress));
        Assert.DoesNotContain(Key(DailyMissionId.UnlockGub), missions.Keys);
    }
}
