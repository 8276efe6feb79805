/*
 * Runs PlayerProgressMigrationCommand on short JSON documents and checks the PlayerProgressData
 * that comes out. Every test goes through Migrate, which starts the game, parses the text,
 * executes the command and returns the changed document; the version string decides which steps
 * apply. Part of the old data comes from Preferences and the limits come from Config and Worlds,
 * so a test fills these before the Migrate call that needs them. LengthenLadders replaces the
 * level tables, and Limits reads the level figures of one gub.
 */
namespace Mirelo.Tests;

/// <summary>Small documents of old versions. Each is migrated twice, since a downloaded one passes more than once.</summary>
public class MigrationTests : ProgressTest
{
    /// <summary>
    /// A rating that starts anew takes this figure. It differs from the 50 and the 1350 used in the
    /// rating test, so the result there shows which source was read.
    /// </summary>
    public MigrationTests() => Config.MatchMaking.startingPlayerSkill = 1200;

    [Fact]
    public void MissingRecordsAreCreated()
    {
        var document = Migrate("2.9.1", """{"gubProgressEntries":[{"gubRaceId":0,"gubLevel":1}],"MaxReachedMasteryPoints":7}""");

        // The replaced piece is the only place before gubPassStoredValues where null is allowed.
        // Split cuts the text at that key, so nulls from there on are not looked at.
        Assert.DoesNotContain("null", MireloJson.SerializeObject(document)
            .Replace("\"gachaStoredValues\":{\"poolSettings\":null,\"unopenedGachas\":null}", "")
            .Split("\"gubPassStoredValues\"")[0]);
        // The text gives just the race and level 1; the maximum of 2 and the 20 shards are filled
        // in.
        Assert.Equal((1, 2, 20), Limits(document, GubRaceID.Origin));
        // The text has no entry for this race, yet one is found, locked at level -1.
        Assert.Equal((-1, 0, 0), Limits(document, GubRaceID.Undefined));
        Assert.Equal(7, document.MaxReachedMasteryPoints);
        Assert.Equal(new GridPosition(2, 3), document.hexMap.lastSelectedCell);
        Assert.NotNull(document.onlinePersistentData);
        Assert.False(document.hexMap.multipleBattlesPopupShown);
    }

    [Fact]
    public void Before13WorldsStartAnew()
    {
        // The key begins with a small letter, though a document is written with a capital one, so
        // reading has to accept the old spelling.
        const string text = """{"worldProgressEntries":[{"worldIndex":0,"worldId":9,"matchesPlayed":5}]}""";
        // At 1.2sl the stored world is dropped and three new ones take its place; at 1.3sl it
        // stays the only one and keeps its 5 matches.
        Assert.Equal(3, Migrate("1.2sl", text).WorldProgressEntries.Length);
        Assert.Equal(5, Migrate("1.3sl", text).WorldProgressEntries.Single().matchesPlayed);
    }

    [Fact]
    public void Before20TheRatingStartsAnewAndBefore26ItLiesUnderItsOwnKeys()
    {
        const string text = """{"mmrData":{"playerSkill":50.0,"matchesHistory":"VV"}}""";
        // At 1.13sl the 50 and the history in the document are dropped for the configured 1200 and
        // an empty history.
        Assert.Equal((1200, ""), Rating(Migrate("1.13sl", text)));
        Preferences.SetFloat("mmr_player_skill", 1350);
        Preferences.SetString("mmr_player_matches_history", "DV");
        // Now both places hold a rating: 2.5.2 takes the separate keys, 2.6 takes the document.
        Assert.Equal((1350, "DV"), Rating(Migrate("2.5.2", text)));
        Assert.Equal((50, "VV"), Rating(Migrate("2.6", text)));

        static (float, string?) Rating(PlayerProgressData document) => (document.mmrData.playerSkill, document.mmrData.matchesHistory);
    }

    [Fact]
    public void Before26ValuesLieUnderTheirOwnKeys()
    {
        Preferences.SetInt("currency_Soft", 250);
        // Spending is kept as a negative sum. No key is set for earnings, so earnt comes out as 0.
        Preferences.SetInt("currency_Soft_spent", -30);
        Preferences.SetString("PlayerNickname", "ann");
        Preferences.SetInt("PlayerGubSelected", 1);
        // Even the value 0 counts as introduced: the first world, which has this key, comes out
        // true, and the second, which has none, false.
        Preferences.SetInt("player_progress_unlocked_world_introduced_0", 0);
        Preferences.SetInt("LastPlayedHexMap", 1);
        Preferences.SetInt("dailyMissionsIntroduced", 1);
        Preferences.SetInt("BestWinStreak", 9);
        Preferences.SetString("energy", """{"energy":3,"replenishTimestamp":"2024-05-06T07:08:09Z"}""");

        var document = Migrate("2.5.2", """{"worldProgressEntries":[{"worldIndex":0,"worldId":1},{"worldIndex":1,"worldId":2}]}""");

        Assert.Equal((250, -30, 0), Money(document, "Soft"));
        Assert.Equal((20, 0, 0), Money(document, "Hard")); // nothing stored, so what players began with
        Assert.Equal(("ann", 1, 9), (document.playerNickname, document.simpleProgressData.selectedGub, document.analyticsData.bestWinStreak));
        Assert.Equal([true, false], document.WorldProgressEntries.Select(world => world.introduced));
        Assert.True(document.dailyMissionsData.introduced);
        // The ISO time becomes Unix seconds, and inited stays false although an amount was taken
        // over.
        Assert.Equal((3, 1714979289, false), (document.energyData.currentEnergy, document.energyData.replenishTimestamp, document.energyData.inited));
        // The old keys have to stay, because a second pass with the same version reads them again
        // and must arrive at the same values.
        Assert.True(Preferences.HasKey("currency_Soft"));
        Assert.False(document.hexMap.multipleBattlesPopupShown);

        // A null entry is read as three zeros, which neither check above accepts.
        static (int, int, int) Money(PlayerProgressData document, string name) =>
            document.currencyData.currencyEntries[name] is { } entry ? (entry.current, entry.spent, entry.earnt) : default;
    }

    [Theory]
    [InlineData("1.8sl", true)]
    [InlineData("1.0sl", true)]
    [InlineData("2.9", true)]
    [InlineData("2.9.1", false)]
    public void SavesFromOlderBuildsHaveFinishedTheTutorial(string version, bool finished)
    {
        // With two stages a finished tutorial is stored as 2, one past the last index, and an
        // untouched one as 0.
        UseTutorials(new(), new());
        Assert.Equal(finished ? 2 : 0, Migrate(version, """{"hexMap":{"lastPlayedHexMap":true}}""").simpleProgressData.tutorialStageNumber);
    }

    [Fact]
    public void OffersOfOldVersionsCountAsActivated()
    {
        const string text = """{"currentOffersStatus":[{"ActivationTime":5},{"ActivationTime":9223372036854775807}],"hexMap":{}}""";
        // At 2.5 the flag is derived from the time: 5 counts as activated, while long.MaxValue
        // stands for an offer that was not. At 2.5.2 nothing is derived and both stay false.
        Assert.Equal([true, false], Migrate("2.5", text).currentOffersStatus.Select(offer => offer.wasActivated));
        Assert.True(Migrate("2.5", text).hexMap.multipleBattlesPopupShown);
        Assert.Equal([false, false], Migrate("2.5.2", text).currentOffersStatus.Select(offer => offer.wasActivated));
    }

    [Fact]
    public void ASeasonThatIsGoneGivesWayAndOldRewardsAreRebuiltFromTheirPairs()
    {
        Config.gubPassRewards = [new() { season = "s2" }, new() { season = "s3" }];
        var pass = Migrate("2.9.1",
            """
            {"gubPassStoredValues":{"currentConfig":"s1","uncollectedRewards":
            [{"currencies":{"Soft":1},"currencyPairs":[{"type":1,"value":5},{"type":1,"value":6},{"type":0,"value":0}]}]}}
            """).gubPassStoredValues;
        // Season s1 is not configured, so the first configured one replaces it.
        Assert.Equal("s2", pass.currentConfig);
        // The pairs win over the currencies beside them: 5 and 6 of type 1 add up to 11 Hard, the
        // pair worth 0 leaves no entry, and the stored Soft 1 is gone.
        Assert.Equal([new(CurrencyType.Hard, 11)], pass.uncollectedRewards![0].currencies);

        // Null, an empty id, a configured season and the reserved tutorial id are left as they
        // are, though the last is not in gubPassRewards. Three dollar signs make triple braces the
        // placeholder, so the JSON's own braces stay literal.
        foreach (var kept in new[] { "null", "\"\"", "\"s3\"", "\"reserve_tutorial_season_id\"" })
            Assert.Equal(kept.Trim('"'), Migrate("2.9.1", $$$"""{"gubPassStoredValues":{"currentConfig":{{{kept}}}}}""").gubPassStoredValues.currentConfig ?? "null");
    }

    [Fact]
    public void AChangeOfTheMapIsNoticed()
    {
        var map = Migrate("2.9.1", """{"hexMap":{"lastPlayedHexMap":false}}""").hexMap;
        // The stored false becomes true, and this difference raises needToMigrateToHexMap. On the
        // second pass the value is already true, and the flag must survive that.
        Assert.Equal((true, true, false), (map.lastPlayedHexMap, map.needToMigrateToHexMap, map.needToMigrateToLinearMap));
    }

    // Trophies of the worlds are shared out among the Gubs, each up to what its level allows.
    [Theory]
    [InlineData(10, new[] { 3, 100 }, new[] { 3, 7 }, 10)]
    [InlineData(4, new[] { 1, 1, 1 }, new[] { 1, 1, 1 }, 3)]
    [InlineData(2, new[] { 5, 5, 1 }, new[] { 0, 0, 0 }, 0)]
    public void Before18TrophiesBecomeMastery(int trophies, int[] caps, int[] expected, int spread)
    {
        // Each gub gets a single mastery level as its cap; those beyond the list get 0 and so take
        // nothing.
        for (var i = 0; i < Config.gubs.Length; i++)
            Config.gubs[i].masteryLevels = i < caps.Length ? [caps[i]] : [0];
        var document = Migrate("1.7.1sl",
            $$$"""{"gubProgressEntries":[{"gubRaceId":0},{"gubRaceId":1},{"gubRaceId":15}],"worldProgressEntries":[{"trophiesWon":{{{trophies}}}}]}""");

        // Of 10 trophies the first gub takes its 3 and the second the other 7. With caps of 1,
        // three of 4 are placed and one is lost. Two trophies, fewer than the three gubs, are not
        // placed at all.
        Assert.Equal(expected, document.gubProgressEntries.Take(caps.Length).Select(entry => entry.masteryPoints));
        // Both maxima are the sum of what was placed, not of what was won: 3 in the second case,
        // not 4.
        Assert.Equal((spread, spread), (document.MaxReachedMasteryPoints, document.MaxReachedMasteryPointsInLinear));
    }

    [Fact]
    public void Before18WorldsOpenByTheTrophiesOfTheOneBefore()
    {
        Worlds[0].trophiesToComplete = Worlds[1].trophiesToComplete = 30;
        var document = Migrate("1.7.1sl", """{"worldProgressEntries":[{"trophiesWon":40},{"trophiesWon":10},{"trophiesWon":0,"unlocked":true}]}""");
        // The first world's 40 trophies reach 30 and open the second. The second has only 10, so
        // the third is closed, although it was stored as unlocked.
        Assert.Equal([true, true, false], document.WorldProgressEntries.Select(world => world.unlocked));
    }

    [Theory]
    [InlineData(20, 7, 10, 4)] // 3.5 goes to the even number
    [InlineData(20, 5, 10, 2)]
    [InlineData(20, 20, 10, 10)]
    [InlineData(10, 7, 10, 7)]
    public void GubsOfLongerLaddersKeepTheirPlace(int oldMax, int level, int newMax, int expected)
    {
        LengthenLadders(newMax);
        var document = Migrate("2.8", $$$"""
            {"gubProgressEntries":[{"gubRaceId":0,"gubLevel":{{{level}}},"currentMaxLevel":{{{oldMax}}},"currentShardsForNextLevel":20,"shards":10},
            {"gubRaceId":15,"gubLevel":-1,"shards":30,"currentMaxLevel":{{{oldMax}}}}]}
            """);
        // The level is scaled by the two maxima: 7 * 10 / 20 = 3.5 gives 4, and 5 * 10 / 20 = 2.5
        // gives 2.
        Assert.Equal(expected, document.gubProgressEntries[0].gubLevel);
        // Shards keep their share of the next step: 10 of 20 become 5 of 10. At the top there is
        // no next step, so none are left, and with an unchanged maximum all 10 stay.
        Assert.Equal(expected == newMax ? 0 : oldMax == newMax ? 10 : 5, document.gubProgressEntries[0].shards);
        // A locked gub is not scaled: it stays at -1 and keeps its shards.
        Assert.Equal((-1, 30), (document.gubProgressEntries[1].gubLevel, document.gubProgressEntries[1].shards));
    }

    [Fact]
    public void From211OnGubsAreLimitedToTheCatalogue()
    {
        var document = Migrate("2.9",
            """
            {"gubProgressEntries":[{"gubRaceId":0,"gubLevel":0,"masteryPoints":25,"maxMasteryLevel":3,"shards":500,"currentMaxLevel":2,
            "currentShardsForNextLevel":10}]}
            """);
        var gub = document.gubProgressEntries[0];
        // Mastery and its level are cut to what the catalogue offers. The 500 shards shrink to 30,
        // which is the 10 from level 0 to 1 plus the 20 from level 1 to 2.
        Assert.Equal((0, 10, 1, 30), (gub.gubLevel, gub.masteryPoints, gub.maxMasteryLevel, gub.shards));
    }

    private PlayerProgressData Migrate(string version, string text)
    {
        // Reading the property starts the game, which the command needs to find running.
        _ = Hub;
        var document = MireloJson.DeserializeObject<PlayerProgressData>(text);
        new PlayerProgressMigrationCommand(version, document, fromRemote: true).Execute();
        // The command changes the document in place, so the first result is kept as text.
        var once = MireloJson.SerializeObject(document);
        new PlayerProgressMigrationCommand(version, document, fromRemote: true).Execute();
        // A step must recognise its own result. A gub moved from 7 of 20 to 4 of 10 has to carry
        // the new maximum, or this pass would halve it again to 2.
        Assert.Equal(once, MireloJson.SerializeObject(document));
        return document;
    }

    private void LengthenLadders(int maxLevel)
    {
        // Rows count from 1 and gubLevel from 0, so a highest level of 10 takes 11 rows.
        Config.gubsLevels = [.. Config.gubs.SelectMany(gub =>
            Enumerable.Range(1, maxLevel + 1).Select(level => Level(gub.id, level, 10, level == 1 ? 0 : 10, 1)))];
        foreach (var gub in Config.gubs)
            gub.maxLevel = maxLevel + 1;
    }

    /// <summary>
    /// The race must have an entry; a null one throws here instead of failing an assertion.
    /// </summary>
    private static (int Level, int Max, int ShardsForNext) Limits(PlayerProgressData document, GubRaceID race)
    {
        var entry = PlayerProgressManager.GetGubProgressEntry(race, document)!;
        return (entry.gubLevel, entry.currentMaxLevel, entry.currentShardsForNextLevel);
    }
}
