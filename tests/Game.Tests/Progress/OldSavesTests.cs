/*
 * Fills Preferences with an old save, loads the built-in settings, starts the game by reading
 * MetagameInfo.Instance and checks that the progress is intact and no error was reported. The
 * order matters, since the start reads and migrates what is stored. The tests differ in where
 * nickname, money and energy lie: under their own keys for the older versions, inside the document
 * from 2.6 on.
 */
namespace Mirelo.Tests;

/// <summary>A player comes back to the whole built-in game with what an old version had stored.</summary>
public class OldSavesTests : GameTest
{
    private const string Document =
        """
        {"gubProgressEntries":[{"gubRaceId":0,"gubLevel":3,"masteryPoints":20,"shards":4,"totalMatches":12},{"gubRaceId":1,"gubLevel":0,"shards":2}],
        "worldProgressEntries":[{"worldIndex":0,"worldId":1,"trophiesWon":20,"matchesPlayed":9,"unlocked":true}],"totalMatches":12,"totalWonMatches":7}
        """;

    private const string Missions =
        """
        {"resetTime":"2121-03-05T12:00:00+01:00",
        "missionsProgresses":{"UnlockGub":{"goalType":1},"PlayMatches":{"goalType":3,"rewardCurrency":0,"progress":1,"state":1}}}
        """;

    public OldSavesTests() => UseTutorial(Tutorial);

    public override void Dispose()
    {
        // An empty database takes the tutorial's place, so that it does not carry over into tests
        // that run later.
        UseTutorial(new TutorialDatabase());
        base.Dispose();
    }

    [Theory]
    [InlineData("sl2")]
    [InlineData("1.3sl")]
    [InlineData("1.7.1sl")]
    [InlineData("1.8sl")]
    [InlineData("1.9sl")]
    [InlineData("1.0sl")]
    [InlineData("1.13sl")]
    [InlineData("2.1.1sl")]
    public void EverythingIsStillThere(string version)
    {
        Preferences.SetString("PlayerPrefsVersion", version);
        Preferences.SetString("PlayerProgressData", Document);
        Preferences.SetString("dailyMissionsProgress", Missions);
        Preferences.SetString("PlayerNickname", "ANN");
        Preferences.SetInt("currency_Soft", 250);
        Preferences.SetInt("OffersReceived", 4);
        Preferences.SetString("energy", """{"energy":3,"replenishTimestamp":"2021-03-05T07:08:09Z"}""");
        Settings.LoadBuiltIn();

        var hub = MetagameInfo.Instance;
        DailyMissionsManager.instance.ContinueCycle();
        Run(0.1f);

        Assert.True(!Errors.Any(), string.Join("\n", Errors));
        var progress = hub.PlayerProgress;
        Assert.Equal(("ANN", 250, 12, 3), (progress.GetPlayerNickname(), hub.CurrencyManager.GetStoredAmount(CurrencyType.Soft),
            progress.GetTotalMatches(), progress.GetGubLevel(GubRaceID.Origin)));
        // The document says nothing about the tutorial; saves of these versions are marked as
        // having finished it during migration.
        Assert.True(hub.IsTutorialFinished);
        var missions = DailyMissionsManager.progress!;
        Assert.Equal(0, missions.tutorialMissionsCounter);
        Assert.NotEmpty(missions.missionsProgresses);
        // The map is filled only for versions that VersionIsLess puts before 1.0sl. That version
        // is not less than itself, so its own case expects an empty map.
        Assert.Equal(AppConfig.VersionIsLess(version, "1.0sl"), missions.gubPassMissionProgressMap.Count > 0);
        Assert.True(missions.resetTime > Time.DeviceLocal);
    }

    [Theory]
    [InlineData("2.6")]
    [InlineData("2.8.1")]
    [InlineData("2.9")]
    public void WhatTheDocumentHeldByThenStays(string version)
    {
        Preferences.SetString("PlayerPrefsVersion", version);
        // Cuts off the closing brace so that more members can follow; the appended text closes the
        // object again. This works because the constant ends in exactly one brace.
        Preferences.SetString("PlayerProgressData", Document.TrimEnd('}') +
            """
            ,"playerNickname":"ANN","currencyData":{"currencyEntries":{"Soft":{"spent":-5,"earnt":255,"current":250}}},
            "energyData":{"currentEnergy":3,"replenishTimestamp":-1,"inited":true}}
            """);
        Settings.LoadBuiltIn();

        var hub = MetagameInfo.Instance;
        Run(0.1f);

        Assert.True(!Errors.Any(), string.Join("\n", Errors));
        // Nickname and money have no keys of their own here, so they can only come from the
        // document. The 20 mastery points must also pass the catalogue's limits uncut.
        Assert.Equal(("ANN", 250, 3, 20), (hub.PlayerProgress.GetPlayerNickname(), hub.CurrencyManager.GetStoredAmount(CurrencyType.Soft),
            hub.PlayerProgress.GetGubLevel(GubRaceID.Origin), MasteryManager.GetGubMasteryPoints(GubRaceID.Origin)));
    }
}
