/*
 * Plays through a small map and checks the progress saved for it. Winning enough battles in a cell
 * makes its prize wait, and taking the prize opens the neighbours; a bridge to the next island
 * also asks for trophies. HexMapProgress makes the changes, while Map keeps the selection and the
 * lists of what just happened, which the tests read back, in places after a Restart.
 */
namespace Mirelo.Tests;

public class HexMapProgressTests : HexMapTest
{
    [Fact]
    public void ANewPlayerStandsAtTheStart()
    {
        Assert.Equal((A, A), (Map.lastSelectedCell, Map.lastSelectedPlayableCell));
        Assert.Equal(["open", "locked", "locked", "locked"], new[] { A, B, C, D }.Select(StateOf));
        Assert.True(HexMapProgress.GetCellData(A) is { justUnlocked: true, bakedMMR: > 0 });
        Assert.True(HexMapProgress.IslandIsUnlockedById("i1"));
        // The first island is open from the start but isn't news, so no popup is due for it.
        Assert.Null(Map.islandsJustUnlocked);
        Assert.False(HexMapProgress.NeedToShowIslandUnlockedPopup());
        Assert.Empty(Errors);
    }

    [Fact]
    public void ABattleOpensItsNeighboursWhenItIsWonAndItsPrizeTaken()
    {
        // A lost match doesn't count: after it and two wins, battlesWon is 2. Playing also clears
        // justUnlocked.
        HexMapProgress.OnMatchPlayed(victory: false);
        Win(A, times: 2);
        Assert.Equal(("open", 2, false), (StateOf(A), HexMapProgress.GetCellData(A).battlesWon, HexMapProgress.GetCellData(A).justUnlocked));
        Win(A);
        // The third win completes the cell, but B stays locked until the prize is taken.
        Assert.Equal(("prize waits", "locked"), (StateOf(A), StateOf(B)));

        Assert.Equal(100, HexMapProgress.TakePrize(Layout(A))!.GetCurrency(CurrencyType.Soft));
        Assert.Equal(("collected", "open"), (StateOf(A), StateOf(B)));
        // A prize is given once. The second call returns null and adds nothing to the lists, which
        // hold A a single time.
        Assert.Null(HexMapProgress.TakePrize(Layout(A)));
        Assert.Equal([A], Map.cellsJustWon);
        Assert.Equal([A], Map.cellsJustCollectedRewards);
        Assert.Equal([B], Map.cellsJustUnlocked);
    }

    [Fact]
    public void WhoeverFailsToHearOfAnOpenedCellDoesNotTakeThePrize()
    {
        // Taking the prize opens B and so raises this event. The exception from the listener must
        // not keep the prize from being returned.
        EventManager.Instance.AddListener<OnHexMapCellUnlocked>(_ => throw new InvalidOperationException("on purpose"));
        Win(A, times: 3);
        Assert.Equal(100, HexMapProgress.TakePrize(Layout(A))!.GetCurrency(CurrencyType.Soft));
    }

    [Fact]
    public void APrizeCellIsCompletedAsSoonAsItOpens()
    {
        Win(A, times: 3);
        HexMapProgress.TakePrize(Layout(A));
        // B needs no TakePrize call: its win alone marks its reward as collected and opens C. C
        // has no battle to win, so its prize waits at once, and the island counts as completed
        // before that prize is taken.
        Win(B);

        Assert.Equal("prize waits", StateOf(C));
        Assert.Contains(B, Map.cellsJustCollectedRewards);
        Assert.DoesNotContain(C, Map.cellsJustCollectedRewards);
        Assert.True(HexMapProgress.GetIslandData("i1").isCompleted);

        HexMapProgress.SelectCell(C);
        // Selecting a prize cell moves only lastSelectedCell. The playable one stays at B, which
        // is where the reset goes back to.
        Assert.Equal((C, B), (Map.lastSelectedCell, Map.lastSelectedPlayableCell));
        HexMapProgress.ResetLastSelectedCellToPlayable();
        Assert.Equal(B, Map.lastSelectedCell);
    }

    /// <summary>
    /// The bridge asks for 120 trophies, and exactly 120 is enough.
    /// </summary>
    [Theory]
    [InlineData(119, false)]
    [InlineData(120, true)]
    public void ABridgeAsksForTrophiesAndKeepsThem(int trophies, bool opens)
    {
        GiveTrophies(trophies);
        // Trophies alone don't open the bridge, as this is false with 120 as well while the cells
        // before it are unfinished.
        Assert.False(HexMapProgress.ShouldBridgeBeUnlocked(C, D));
        ReachTheBridge();
        // The cells are given in the opposite order from above, and the bridge is found all the
        // same.
        Assert.Equal(opens, HexMapProgress.ShouldBridgeBeUnlocked(D, C));
        if (!opens)
            return;

        ListenTo<OnHexMapIslandUnlocked>();
        HexMapProgress.UnlockBridge(Layout(C).connections[0].bridge);
        Assert.Equal("open", StateOf(D));
        // The trophies are a threshold and not a price, so the total is unchanged.
        Assert.Equal(trophies, MasteryManager.GetTotalMasteryPoints());
        Assert.Equal("i2", ((OnHexMapIslandUnlocked)Assert.Single(Raised)).islandId);
        Assert.Equal((2, WorldID.LevelOne), (HexMapProgress.GetUnlockedIslandWorlds(), HexMapProgress.GetMaxUnlockedWorldId()));

        Assert.Equal("i2", HexMapProgress.GetRecentlyUnlockedIsland());
        // Reporting the popup of another island leaves this one pending; only its own ID clears
        // it.
        HexMapProgress.OnUnlockedIslandPopupShown("elsewhere");
        Assert.True(HexMapProgress.NeedToShowIslandUnlockedPopup());
        HexMapProgress.OnUnlockedIslandPopupShown("i2");
        Assert.Equal("", HexMapProgress.GetRecentlyUnlockedIsland());
    }

    [Fact]
    public void WhatWasntShownYetSurvivesARestart()
    {
        Win(A, times: 3);
        // A's prize wasn't taken, so B is still locked, and after the restart both selections are
        // back at A.
        HexMapProgress.SelectCell(B);
        Restart();

        Assert.Equal([A], Map.cellsJustWon);
        Assert.Equal((A, A), (Map.lastSelectedCell, Map.lastSelectedPlayableCell));
    }

    [Fact]
    public void ASelectionInTheWaterMovesToAnOpenCell()
    {
        Win(A, times: 3);
        HexMapProgress.TakePrize(Layout(A));
        HexMapProgress.SelectCell(B);
        // Cells with x = 1 leave the config and (0, 1) joins it, with saved progress that makes it
        // available. The restart has to move the selection there without logging an error.
        Config.hexMapCells = [.. Config.hexMapCells.Where(cell => cell.x != 1), Cell(0, 1, "i1")];
        Map.cells.Add(new HexMapCellProgressData { position = new(0, 1), isAvailable = true });
        Restart();

        Assert.Equal(new GridPosition(0, 1), Map.lastSelectedCell);
        Assert.Empty(Errors);
    }

    [Fact]
    public void AnIslandMayFixTheRatingsOfAllItsCells()
    {
        Config.General.hexMapBakeIslandMmr = true;
        Assert.All(Layout(A).island!.cells, cell => Assert.True(HexMapProgress.GetCellData(cell.position).bakedMMR > 0));
        var rating = HexMapProgress.GetCellData(B).bakedMMR;
        // With the island setting on, ratings are fixed for all cells while B is still locked.
        // Raising the skill afterwards must not change B's rating when it opens.
        Progress.GetMMRData().playerSkill += 500;
        Win(A, times: 3);
        HexMapProgress.TakePrize(Layout(A));
        Assert.Equal(("open", rating), (StateOf(B), HexMapProgress.GetCellData(B).bakedMMR));
    }

    private static void GiveTrophies(int amount) => Document.gubProgressEntries[0].masteryPoints = amount;

    /// <summary>
    /// The order matters: A's prize opens B, and winning B opens C, whose prize can only then be
    /// taken.
    /// </summary>
    private static void ReachTheBridge()
    {
        Win(A, times: 3);
        HexMapProgress.TakePrize(Layout(A));
        Win(B);
        HexMapProgress.TakePrize(Layout(C));
    }
}
