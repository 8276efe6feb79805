/*
 * Checks how enemies are matched to a rating: how a race is tuned to it, which races can come, and
 * how hard a cell of the map is. The constructor gives the Origin round numbers and new level
 * rows, so that expected ratings can be worked out by hand; a test that needs the real ones loads
 * the settings again. CreateEnemies, the widest step under test, is led by the selected map cell,
 * by the world passed in or by fixed match settings.
 */
using QModules.GameConfiguration.ConfigLoader;
using static Mirelo.MMRManager;

namespace Mirelo.Tests;

/// <summary>
/// The Origin reaches 1200 at its first level and 1700 at its last, and opens slots worth 30 each at the levels 5, 8 and 10.
/// </summary>
public class MatchmakingTests : GameTest
{
    /// <summary>
    /// The keys count levels from 0 but the rows from 1, so key 5 ends up in the row with level 6.
    /// </summary>
    private static readonly Dictionary<int, UpgradeID> s_slots = new()
    {
        [5] = UpgradeID.UnlockPassiveSlot, [8] = UpgradeID.UnlockPassiveSlot, [10] = UpgradeID.UnlockPassiveSlot,
    };

    public MatchmakingTests()
    {
        Settings.LoadBuiltIn();
        var data = Settings.data;
        var origin = data.gubs.Single(row => row.id == nameof(GubRaceID.Origin));
        (origin.aiSkill, origin.aiUpgradeRatingBase, origin.aiUpdateRatingGrowth, origin.aiArtefactRating, origin.maxLevel) = (1000, 200, 50, 30, 11);
        var others = data.gubsLevels.Where(row => row.gubId != origin.id);
        data.gubsLevels = [.. others, .. Enumerable.Range(0, 11).Select(level => new GubsLevels
        {
            id = $"{origin.id}{level + 1}",
            gubId = origin.id,
            level = level + 1,
            upgradeIds = s_slots.TryGetValue(level, out var slot) ? [slot.ToString()] : [],
        })];
        (data.MatchMaking.maxReproductionRateOffset, data.MatchMaking.mmrRangeLowerIntercept, data.MatchMaking.mmrRangeHigherIntercept) = (100, 100, 50);
        (data.MatchMaking.reproductionRateIncreaseStep, data.MatchMaking.reproductionRateDecreaseStep) = (0.001f, 0.002f);
        MetagameInfo.Instance.ForceSkipTutorial();
        MetagameInfo.Instance.PlayerProgress.GetArtefactProgressData().featureUnlockedForBots = true;
    }

    [Theory]
    [InlineData(1100, 0, 0, 1100, -0.2f)]
    [InlineData(1300, 2, 0, 1300, 0)]
    [InlineData(1500, 5, 1, 1430, -0.04f)]
    [InlineData(1900, 10, 3, 1800, 0.1f)]
    public void ARaceIsTunedToARating(float target, int level, int passive, float elo, float reproduction)
    {
        // Level 0 is worth 1000 + 200, and each further level adds 50, so 1300 is exactly level 2.
        // For 1100 even level 0 is 100 too strong, and reproduction drops by 100 * 0.002. For 1900
        // the last level gives 1700, and reproduction adds no more than 100 points, at 0.001 each;
        // the elo of 1800 leaves out the artefacts.
        var fit = AdjustGubToElo(GubRaceID.Origin, target, isNightmare: false);
        Assert.Equal((level, passive), (fit.level, fit.passiveArtefacts));
        Assert.Equal(elo, fit.record.elo, 0.01f);
        Assert.Equal(reproduction, fit.reproduction, 0.0001f);
    }

    [Theory]
    [InlineData(1100, 1350, true, 1100, 1400, 300)]
    [InlineData(1400, 1450, true, 1300, 1500, 200)]
    [InlineData(2000, 2250, false, 1800, 1800, -100)]
    [InlineData(900, 950, false, 1100, 1100, -100)]
    public void TheReachOfARaceMeetsTheHumansRange(float from, float to, bool fits, float low, float high, float overlap)
    {
        // The race reaches from 1200 - 100 to 1700 + 100, and the human's range from 100 below the
        // rating to 50 above the second number. For 1100 and 1350 that is 1000 to 1400, of which
        // the race shares 1100 to 1400. Without a common part the overlap is the gap as a negative
        // number, and both bounds are the nearest end of the race's reach.
        Settings.data.MatchMaking.mmrRangeHigherIntercept = to - from + 50;
        var info = CanAdjustGubToMMR(GubRaceID.Origin, new EloInfo { bakedMMR = from });
        Assert.Equal(new PreAdjustedGubInfo(fits, overlap, low, high), info);
    }

    [Fact]
    public void WhoComesNearestPlaysWhenNobodyFits()
    {
        HexMapProgress.GetCellData(HexMapProgress.GetSelectedMapConfig()!.position).bakedMMR = 5000;
        // 5000 is far beyond the race's reach, so its upper end of 1800 is used. Level 10 gives
        // 1700 and three artefacts 90, which leaves 10 to reproduction.
        var enemies = CreateEnemies(new MMRInfo(), 2, WorldID.TutorialWorld, 0, null, minMax: false, NightmareTreatment.Normal);
        // Their artefacts, worth 90, make up for the rest of 1800.
        Assert.Equal([1710f, 1710f], enemies.Select(enemy => enemy.eloInfo.elo));
        Assert.All(enemies, enemy => Assert.Equal(GubRaceID.Origin, enemy.gubRaceId));
    }

    [Theory]
    [InlineData(1300)]
    [InlineData(1700)]
    [InlineData(2000)]
    public void SeveralRacesFitAPlayerOnEachIsland(float rating)
    {
        // Loaded again to drop the constructor's changes, since this is about the real balance.
        Settings.LoadBuiltIn();
        var human = new EloInfo { bakedMMR = rating };
        Assert.All(Enum.GetValues<WorldID>().Where(world => world >= WorldID.LevelFour),
            world => Assert.True(GetPotentialEnemies(human, world, 0, null, cell: null).Count >= 3, $"{world} has too few"));
    }

    [Fact]
    public void AMatchMayFixItsRaces()
    {
        var match = new MatchSettings { enemiesPool = [GubRaceID.Turtle, GubRaceID.Frog, GubRaceID.Turtle], forceUniqueRaces = true };
        var enemies = CreateEnemies(new MMRInfo(), 2, WorldID.LevelOne, 0, match, minMax: false, NightmareTreatment.Normal);
        Assert.Equal([GubRaceID.Turtle, GubRaceID.Frog], enemies.Select(enemy => enemy.gubRaceId).Order());
    }

    [Fact]
    public void SettingsWithoutRacesLeaveTheChoiceToTheWorld()
    {
        // No world is passed and the pool is empty, so the selected cell's world decides. Thirty
        // rounds of two enemies give the three races time to turn up; further races are allowed.
        HexMapProgress.SelectCell(HexMapRegistry.GetAllHexMapCells().First(cell => cell.worldId == WorldID.LevelOne));
        var races = Enumerable.Range(0, 30)
            .SelectMany(_ => CreateEnemies(new MMRInfo(), 2, WorldID.Undefined, 0, new MatchSettings { enemiesPool = [] }, minMax: false, NightmareTreatment.ForceOff))
            .Where(enemy => !enemy.isNightmare).Select(enemy => enemy.gubRaceId).Distinct();
        Assert.Superset(new HashSet<GubRaceID> { GubRaceID.Origin, GubRaceID.Splitter, GubRaceID.Turtle }, races.ToHashSet());
    }

    [Theory]
    [InlineData(-50, Difficulty.VeryEasy)]
    [InlineData(0, Difficulty.Easy)]
    [InlineData(150, Difficulty.Normal)]
    [InlineData(299, Difficulty.Hard)]
    [InlineData(300, Difficulty.VeryHard)]
    public void ACellIsAsHardAsItsRatingIsAboveThePlayers(float delta, Difficulty expected)
    {
        // A threshold belongs to the harder side, so 300 is already VeryHard and 299 still Hard;
        // below easyDelta it is VeryEasy.
        var island = new HexMapIslandConfig { easyDelta = 0, mediumDelta = 100, hardDelta = 200, veryHardDelta = 300 };
        Assert.Equal(expected, MatchComplexityHelper.GetDifficultyFromMMR(1000, 1000 + delta, island));
    }

    [Fact]
    public void ACellsRatingNeverFalls()
    {
        var cell = new HexMapCellConfig { position = new GridPosition(3, 4), mmrDelta = 25 };
        Assert.Equal(25, MatchComplexityHelper.GetCellMMR(cell));
        MatchComplexityHelper.BakeCellMMR(cell, 1200);
        // A lower rating than the one baked before is ignored, so 1200 + 25 stays.
        MatchComplexityHelper.BakeCellMMR(cell, 1100);
        Assert.Equal(1225, MatchComplexityHelper.GetCellMMR(cell));
    }
}
