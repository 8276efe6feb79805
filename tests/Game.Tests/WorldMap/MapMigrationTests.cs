/*
 * Checks how progress is carried between the linear map and the hex map, in both directions.
 * Towards the hex map, past victories are spread over the cells from the start; towards the linear
 * map, milestones that were passed meanwhile are paid out. The tests call
 * HexMapMigrationController directly and compare the saved progress, without showing the
 * explanation to the player.
 */
namespace Mirelo.Tests;

public class MapMigrationTests : HexMapTest
{
    [Theory]
    [InlineData(7, 1.5f, 15)]
    [InlineData(7, 0, 10)]
    public void PastVictoriesCountOnTheHexMap(int won, float multiplier, int expected)
    {
        Config.General.hexMapMigrationVictoryMultiplier = multiplier;
        // A takes 100 battles here, so the victories all stay on it and can be read from one cell.
        Config.hexMapCells[0].battlesToComplete = 100;
        UseTheConfig();
        Document.totalWonMatches = won;

        new HexMapMigrationController().DoMigrationLogicToHex();
        // The result is not the plain product: 7 * 1.5 is 10.5 but 15 are expected, and a
        // multiplier of 0 still gives 10.
        Assert.Equal(expected, HexMapProgress.GetCellData(A).battlesWon);
    }

    [Theory]
    [InlineData(2, 0, "open 2, locked 0, locked 0, locked 0", "A")]
    [InlineData(3, 200, "prize waits 3, open 0, locked 0, locked 0", "AB")]
    [InlineData(5, 0, "prize waits 3, collected 1, prize waits 0, locked 0", "ABC")]
    [InlineData(5, 200, "prize waits 3, collected 1, prize waits 0, collected 1", "ABC-D")]
    public void VictoriesSpreadFromTheStartAndCrossBridgesLast(int victories, int trophies, string expected, string steps)
    {
        Document.MaxReachedMasteryPoints = trophies;
        // With 5 victories A takes 3, B takes 1 and C none, since it only holds a prize. The last
        // one goes to D if the 200 trophies cover the bridge's 120; without trophies D stays
        // locked.
        var data = new HexMapMigrationController().AddCellsToUnlock(Layout(A), victories);
        // A second time nothing changes.
        new HexMapMigrationController().AddCellsToUnlock(Layout(A), Math.Min(victories, 1));

        Assert.Equal(expected, string.Join(", ", new[] { A, B, C, D }.Select(cell => $"{Settled(cell)} {HexMapProgress.GetCellData(cell).battlesWon}")));
        Assert.Equal(steps, string.Concat(data.animationSteps.Select(step => step.bridgeToUnlock != null ? "-" : NameOf(step.cellToUnlock!))));
        // The last cell with a battle is selected, so C is struck out first: "ABC" gives B and
        // "ABC-D" gives D.
        Assert.Equal(steps.Contains('B') ? steps.Replace("C", "")[^1..] : "A", NameOf(data.cellToSelect!));
        Assert.Null(Map.islandsJustUnlocked);
        Assert.Empty(Map.cellsJustUnlocked);

        static string NameOf(HexMapCellConfig cell) => "ABC  D"[cell.position.x].ToString();
        static string Settled(GridPosition position)
        {
            // The state is brought up to date from the victories before it is read.
            HexMapProgress.UpdateCellProgress(position, animated: false);
            return StateOf(position);
        }
    }

    [Fact]
    public void PrizesOfAMigrationMayBeMultiplied()
    {
        Config.General.hexMapMigrationPrizeMultiplier = 2;
        new HexMapMigrationController().AddCellsToUnlock(Layout(A), 3);

        Assert.Equal(200, HexMapProgress.TakePrize(Layout(A))!.GetCurrency(CurrencyType.Soft));
        // The multiplied prize belongs to the player's progress; the configured reward has to keep
        // its 100.
        Assert.Equal(100, Layout(A).reward!.GetCurrency(CurrencyType.Soft));
    }

    [Fact]
    public void MilestonesPassedOnTheHexMapArePaidOnceOnTheLinearMap()
    {
        Worlds[1].trophyRoadMilestones = [Milestone(10, 15), Milestone(100, 15)];
        Worlds[2].trophyRoadMilestones = [Milestone(30, 25), Milestone(31, 40)];
        Config.General.oldMapMigrationPrizeMultiplier = 1.5f;
        Document.MaxReachedMasteryPoints = 330;
        Document.MaxReachedMasteryPointsInLinear = 120;
        var before = Wallet.GetStoredAmount(CurrencyType.Soft);

        var paid = new HexMapMigrationController().DoMigrationLogicToLinear();
        // The second run must add nothing, as the coins of both runs are counted together below.
        new HexMapMigrationController().DoMigrationLogicToLinear();

        Assert.Equal([(WorldID.LevelOne, 100), (WorldID.LevelTwo, 30)], paid.rewardsToProvide.Select(milestone => (milestone.worldID, milestone.trophiesToUnlock)));
        // 15 * 1.5 = 22.5 becomes 22 and 25 * 1.5 = 37.5 becomes 38: halves are rounded to the
        // even number.
        Assert.Equal(22 + 38, Wallet.GetStoredAmount(CurrencyType.Soft) - before);

        static TrophyRoadMilestone Milestone(int trophies, int coins) => new() { trophiesToUnlock = trophies, amount = coins };
    }

    [Fact]
    public void AChangeOfTheMapIsNoticedAtTheNextStartAndMayGoBackAndForth()
    {
        Assert.False(HexMapMigrationController.ShouldMigrateToHexMap());
        foreach (var hexMap in new[] { false, true, false, true })
        {
            Config.General.hexMapEnabled = hexMap;
            Restart();
            // The first start after the change notices it. The second start, with the same
            // setting, has to find the need still noted in the saved data, because nobody has
            // carried it out.
            Assert.Equal((hexMap, !hexMap), (HexMapMigrationController.ShouldMigrateToHexMap(), HexMapMigrationController.ShouldMigrateToOldMap()));
            Restart();
            Assert.Equal((hexMap, !hexMap), (Map.needToMigrateToHexMap, Map.needToMigrateToLinearMap));
        }
    }
}
