/*
 * Plays the rules of the hex map directly on the progress data, with no scenes and no taps. Step
 * does one thing per call, and the first test repeats it until nothing is left, then compares the
 * progress with the configured cells, islands and battles. The second test ends the game and
 * starts it again under another setting to see which cells get a rating. Both work on the shared
 * progress behind MetagameInfo and HexMapProgress.
 */
namespace Mirelo.Tests;

/// <summary>A player who wins every match goes over the whole built-in map, by nothing but its rules.</summary>
public class WholeMapTests : GameTest
{
    private static MetagameInfo Hub => MetagameInfo.Instance;

    private static IEnumerable<HexMapCellConfig> Cells => HexMapRegistry.GetAllHexMapCells();

    [Fact]
    public void EveryCellCanBeCollected()
    {
        Settings.LoadBuiltIn();
        Hub.ForceSkipTutorial();
        var wins = 0;
        // Step does its work inside the condition, so the body stays empty.
        while (Step(ref wins))
            continue;

        Assert.Empty(Cells.Where(cell => !HexMapProgress.IsCellCompletedAndRewardCollected(cell.position)).Select(cell => cell.position));
        Assert.Equal(HexMapRegistry.GetAllHexMapIslands().Count, HexMapProgress.GetUnlockedIslands());
        Assert.All(HexMapRegistry.GetAllHexMapIslands(), island => Assert.True(HexMapProgress.GetIslandData(island.id).isCompleted));
        // Equal sums mean that no win was wasted: cells needing 1 and 3 battles must take exactly
        // 4.
        Assert.Equal(Cells.Where(cell => cell.contentType == HexMapCellContentType.Battle).Sum(cell => cell.battlesToComplete), wins);
        Assert.Empty(Errors);
    }

    [Fact]
    public void OpenIslandsAreRatedWhenTheConfigurationBeginsToRateIslands()
    {
        Settings.LoadBuiltIn();
        Settings.general.hexMapBakeIslandMmr = false;
        var start = HexMapProgress.GetInitialCell()!;
        var rating = HexMapProgress.GetCellData(start.position).bakedMMR;
        // The skill moves after the start cells were rated, so a rating shows when it was made. It
        // is saved because the next start reads it back.
        Hub.PlayerProgress.GetMMRData()!.playerSkill += 100;
        Hub.PlayerProgress.SaveToPrefs(false);
        EndGame();

        Settings.LoadBuiltIn();
        Settings.general.hexMapBakeIslandMmr = true;

        // With a first rating of 500, cells open from the start keep 500, the others on their
        // island get 600, and cells on closed islands stay at 0.
        Assert.All(Cells, cell => Assert.Equal(cell.availableFromStart ? rating : cell.islandId == start.islandId ? rating + 100 : 0, HexMapProgress.GetCellData(cell.position).bakedMMR));
    }

    /// <summary>Takes a prize, else opens a bridge, else wins a match. False when there is nothing left to do.</summary>
    private static bool Step(ref int wins)
    {
        if (Cells.FirstOrDefault(HasPrize) is { } prize)
        {
            Assert.False(HexMapProgress.TakePrize(prize)!.IsEmpty());
            return true;
        }
        if (HexMapRegistry.GetAllHexMapBridges().Find(CanOpen) is { } bridge)
        {
            HexMapProgress.UnlockBridge(bridge);
            return true;
        }
        // Completed cells are left out even if they can be played again, otherwise the loop would
        // not end and the wins would exceed the configured battles.
        if (Cells.FirstOrDefault(cell => HexMapProgress.CanPlayCell(cell.position) && !HexMapProgress.IsCellCompleted(cell.position)) is not { } battle)
            return false;
        // OnMatchPlayed is given no cell, so the selection must be made before the win.
        HexMapProgress.SelectCell(battle);
        WinMatch();
        wins++;
        return true;
    }

    private static bool HasPrize(HexMapCellConfig cell) =>
        HexMapProgress.IsCellCompleted(cell.position) && !HexMapProgress.IsCellRewardCollected(cell.position);

    /// <summary>
    /// Leaving out bridges already unlocked keeps Step from choosing the same one again.
    /// </summary>
    private static bool CanOpen(HexMapBridgeConfig bridge) =>
        !HexMapProgress.IsBridgeUnlocked(bridge.positionFrom, bridge.positionTo)
        && HexMapProgress.ShouldBridgeBeUnlocked(bridge.positionFrom, bridge.positionTo);

    /// <summary>
    /// Reports the win to the map first and then to the player's progress. A Gub stopped by its
    /// level gets the next level, and one that can gain no more gives way to another.
    /// </summary>
    private static void WinMatch()
    {
        HexMapProgress.OnMatchPlayed(victory: true);
        Hub.PlayerProgress.OnMatchCompleted(GameManager.GetMatchReward(0, forfeitedGame: false, prematch: false), won: true, isTutorial: false);
        // What the levels cost is another matter: here the Gub grows whenever its level holds its trophies back.
        if (MasteryManager.IsGubMaxMastery(Hub.PlayerGubSelected) && !MasteryManager.IsGubMaxPossibleMastery(Hub.PlayerGubSelected))
            Hub.PlayerProgress.UpgradeGubLevel(Hub.PlayerGubSelected, "test", sendVisualEvent: false);
        else if (MasteryManager.IsGubMaxPossibleMastery(Hub.PlayerGubSelected))
            TakeNextGub();
    }

    private static void TakeNextGub()
    {
        // First throws when every Gub is unlocked, so the map has to be finished before they run
        // out.
        var next = Hub.GubsData.GetGubsIDs().First(race => !Hub.PlayerProgress.IsGubUnlocked(race));
        Hub.PlayerProgress.UpgradeGubLevel(next, "test", sendVisualEvent: false);
        Hub.PlayerGubSelected = next;
    }
}
