/*
 * Drives the pre-match popup of the hex map with a scripted player and follows it into the search
 * scene, the battle and back to the menu. xunit makes a new instance for each test, so the
 * constructor's canvas and first frame are in place before a test begins. Tests of the popup alone
 * put a controller on that canvas through MakeController, while the others load a scene or let a
 * tap lead there. Results are read from the saved map progress, from components found in the
 * scene, and from the Raised and Errors collections of the base class.
 */
namespace Mirelo.Tests;

/// <summary>From a cell of the map through the popup and the search for opponents into the battle, and back.</summary>
public class MatchEntryTests : GameTest
{
    private readonly ScriptedPlayer m_player = new();
    private readonly SceneObject m_canvas;

    public MatchEntryTests()
    {
        Settings.LoadBuiltIn();
        MetagameInfo.Instance.ForceSkipTutorial();
        // Add hands back the component, so Object leads back to the scene object that the popups
        // are put under.
        m_canvas = new SceneObject("PopupCanvas").Add<Canvas>().Object;
        m_canvas.Add<PopupCanvas>();
        // Raised is judged by this event alone: an accepted Play leaves one entry there, a refused
        // one leaves it empty.
        ListenTo<ShouldStartGameplay>();
        // Read only for what the getter does, since the value itself is dropped.
        _ = EnergyManager.Instance;
        m_player.Frame();
    }

    private static HexMapProgressData Map => MetagameInfo.Instance.PlayerProgress.GetHexMapProgressData();

    [Fact]
    public void TheBattleIsThatOfTheCellInThePopup()
    {
        var start = HexMapProgress.GetInitialCell()!;
        var cell = OpenCell(cell => cell.gameMode == GameModeType.Drowning);
        MakeController().ShowPrematchInfoPopup(cell, "Hex");
        m_player.Run(1);
        // Opening the popup must not move the selection or clear the mark on the start cell. Both
        // change only with the tap on Play.
        Assert.Equal((start.position, true), (Map.lastSelectedCell, HexMapProgress.GetCellData(start.position).justUnlocked));
        // Computed while the start cell is still selected, to be compared with the value after
        // Play has moved the selection.
        var powerInPopup = HexMapHelper.GenerateMatchData(cell);
        m_player.Tap("Play");
        Assert.Equal((cell.position, false), (Map.lastSelectedCell, HexMapProgress.GetCellData(start.position).justUnlocked));
        Assert.Single(Raised);

        // The same power before and after Play shows that the popup promised what the battle will
        // use, whichever cell was selected at the time.
        Assert.Equal(powerInPopup.maxPower, HexMapHelper.GenerateMatchData(cell).maxPower);

        // What the main menu does then.
        LoadingController.Instance.SetLoadRoutine(MatchLoading.LoadGameplayScene());
        // Load takes no argument, so the routine it is to run must be set before it.
        LoadingController.Instance.Load();
        m_player.WaitFor(() => Scenes.Current.Name == "MatchMakingScene", what: "the search");
        m_player.Frame();
        Assert.True(MetagameInfo.Instance.PlayerProgress.HasUnfinishedMatch());
        // The pattern is false for a null Instance too, so the wait also covers the time before
        // the battle's manager exists.
        m_player.WaitFor(() => GameManager.Instance is { GameHasStarted: true }, atMost: 30, "the battle");

        Assert.Equal(GameModeType.Drowning, GameModeManager.Instance.CurrentGameMode);
        Assert.StartsWith("Drowning", GameModeManager.Instance.ArenaId);
        // The first entry is passed over, and the rest must be as many as the configured number of
        // enemies.
        var opponents = MatchInfo.instance.playersInfos!.Skip(1).ToList();
        Assert.All(opponents, opponent => Assert.Contains(opponent.mmrInfo.gubRaceId, HexMapHelper.GetPotentialEnemies(cell)));
        Assert.Equal(Settings.general.defaultEnemiesAmount, opponents.Count);

        GameManager.Instance!.KillEnemies();
        m_player.WaitFor(() => GameManager.Instance!.GameHasEnded, what: "the end");
        // OpenCell picks a cell that needs more than one battle, so this win leaves it incomplete.
        // It must be listed as just won all the same.
        Assert.Equal(1, HexMapProgress.GetCellData(cell.position).battlesWon);
        Assert.Equal([cell.position], Map.cellsJustWon);
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheMenuLeadsIntoTheSelectedCellAndTellsOfNewIslands()
    {
        MetagameInfo.Instance.PlayerProgress.SetGreetingShown(true);
        // One island is reported as new by hand, which is enough for the menu to bring up its
        // popup.
        Map.islandsJustUnlocked = [HexMapRegistry.GetAllHexMapIslands()[1].id];
        m_player.Load("StageSelectScene");
        m_player.Run(3);
        Assert.NotNull(Scenes.FindComponent<WorldUnlockedPopup>());
        // The need is gone as soon as the popup is on screen, before OK is tapped, so it would not
        // be asked for again.
        Assert.False(HexMapProgress.NeedToShowIslandUnlockedPopup());
        m_player.Tap("OK");
        m_player.Run(1);

        // Raising the event takes the place of choosing the cell on the map, and the popup with
        // the "Change Gub" button follows from it.
        EventManager.Instance.Raise(new OnHexMapCellInfo { cell = HexMapProgress.GetInitialCell() });
        m_player.Run(1);
        m_player.Tap("Change Gub");
        m_player.WaitFor(() => Scenes.Current.Name == "GubSelectionScene", what: "the Gubs");
        m_player.Run(1);
        m_player.Tap("Back");
        // No cell event is raised this time: the popup has to return by itself after the visit to
        // the Gubs.
        m_player.WaitFor(() => Scenes.FindComponent<PopupPreMatch>() != null, what: "the popup again");
        m_player.Run(1);
        m_player.Tap(Scenes.FindComponent<PopupPreMatch>()!.m_playBtn.Object);
        m_player.WaitFor(() => Scenes.Current.Name == "MatchMakingScene", what: "the search");
        // Checked before the battle begins, so the energy must be spent on the way in and not with
        // the result.
        Assert.Equal(9, EnergyManager.Instance.currentEnergy);
        m_player.WaitFor(() => GameManager.Instance is { GameHasStarted: true }, atMost: 30, "the battle");
        GameManager.Instance!.KillEnemies();
        m_player.WaitFor(() => Scenes.FindComponent<EndGamePopup>() != null, atMost: 30, "the victory");
        m_player.Run(3);
        m_player.Tap(Scenes.FindComponent<EndGamePopup>()!.m_okButton!.Object);
        m_player.WaitFor(() => ScriptedPlayer.Sees("Claim"), atMost: 30, "the result");
        m_player.Run(3);
        m_player.Tap("Claim");
        m_player.WaitFor(() => Scenes.FindComponent<StageSelection>() != null, atMost: 30, "the menu");
        // The sum is zero only when both lists are empty, that is, when the menu has worked
        // through the won cells and the opened ones.
        m_player.WaitFor(() => Map.cellsJustWon.Count + Map.cellsJustUnlocked.Count == 0, atMost: 30, "the map to show what opened");
        // Only the initial cell was won, so the playable cell now selected must be one of its
        // neighbours.
        Assert.Contains(Map.lastSelectedPlayableCell, HexMapProgress.GetInitialCell()!.adjacentCells.Select(cell => cell.position));
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhoComesFromTheTrophyRoadSeesTheMapOpen()
    {
        MetagameInfo.Instance.PlayerProgress.SetGreetingShown(true);
        // The wins from the trophy road are the only progress given here. The migration has to
        // turn them into the completed cells counted at the end.
        MetagameInfo.Instance.PlayerProgress.PlayerProgressData.totalWonMatches = 9;
        Map.needToMigrateToHexMap = true;
        m_player.Load("StageSelectScene");
        m_player.Run(1.5f);
        // Taps through however many pages there are. The half second after each tap lets the page
        // change before the button is looked for again, and the last page has OK instead.
        while (ScriptedPlayer.Sees("Forward"))
        {
            m_player.Tap("Forward");
            m_player.Run(0.5f);
        }
        m_player.Tap("OK");
        m_player.Run(1);
        Assert.False(Map.needToMigrateToHexMap);
        m_player.WaitFor(() => Scenes.FindComponent<StageSelection>()!.ShouldUiBeResponsive(), atMost: 60, "the map");
        Assert.True(HexMapProgress.GetCompletedCells() > 5);
        Assert.True(HexMapProgress.CanPlaySelectedCell());
        Assert.Empty(Errors);
    }

    [Fact]
    public void AHardBattleIsExplainedOnceAndThenShown()
    {
        var cell = OpenCell(_ => true);
        var controller = MakeController();
        // The high rating is baked into this one cell, which makes it hard and leaves the initial
        // cell as it was for the last check.
        MatchComplexityHelper.BakeCellMMR(cell, 5000);
        // The call does more than answer: for a hard cell not yet explained it brings up the
        // explanation, and the popup follows only after OK.
        Assert.True(controller.ShouldShowPrematchInfo(cell));
        m_player.WaitFor(() => StageSelectionPreMatchPopupController.IsShowing);
        m_player.Run(1);
        Assert.Null(controller.prematchInfoPopup);
        m_player.Tap("OK");
        m_player.WaitFor(() => controller.prematchInfoPopup != null, what: "the popup");
        m_player.Run(1);
        Assert.False(StageSelectionPreMatchPopupController.IsShowing);

        // A second request while the popup is open must not put another one on the canvas.
        controller.ShowPrematchInfoPopup(cell, "Gauge");
        Assert.Single(Scenes.FindComponents<PopupPreMatch>());
        m_player.Tap("Close");
        m_player.Run(1);
        Assert.True(controller.ShouldShowPrematchInfo(cell));
        // No frame runs between the question and this check, so the second time the popup comes at
        // once, without the explanation.
        Assert.NotNull(controller.prematchInfoPopup);
        Assert.False(controller.ShouldShowPrematchInfo(HexMapProgress.GetInitialCell()!));
    }

    [Fact]
    public void WhoChangesTheGubComesBackToTheSameCellOnce()
    {
        var cell = OpenCell(_ => true);
        MakeController().ShowPrematchInfoPopup(cell, "Hex");
        m_player.Run(1);
        m_player.Tap("Change Gub");
        // Once the player is leaving for the Gubs, a tap on Play must no longer start the battle.
        m_player.Tap("Play");
        Assert.Empty(Raised);
        // Stands in for leaving the menu: the old popup is gone, and the next controller can know
        // of the cell only from what was stored.
        m_canvas.DestroyChildren();
        m_player.Frame();

        var next = MakeController();
        Assert.True(next.ShouldShowPreMatchInfoPopupOnMenuStart());
        Assert.Equal(cell.position, Map.lastSelectedCell);
        Assert.NotNull(next.prematchInfoPopup);
        // The first call opened the popup and used up the request, so neither this controller nor
        // a new one may open it again.
        Assert.False(next.ShouldShowPreMatchInfoPopupOnMenuStart());
        Assert.False(MakeController().ShouldShowPreMatchInfoPopupOnMenuStart());
    }

    [Fact]
    public void AParticipantsCardShowsEverySlotTakenFreeOrLocked()
    {
        var (progress, race) = (MetagameInfo.Instance.PlayerProgress, MetagameInfo.Instance.PlayerGubSelected);
        progress.GetArtefactProgressData().completedTutorialStep = ArtefactTutorialController.ArtefactTutorialStep.TribeTutorialShown;
        // At level 3 the card has both open and locked slots, which the three expected states
        // need.
        while (progress.GetGubLevel(race) < 3)
            progress.UpgradeGubLevel(race, "", sendVisualEvent: false);
        new Reward { artefactIds = [ArtefactEffectIds.DEFENSE] }.Apply("", "", "", sendVisualEvent: false);
        ArtefactManager.Instance.AddArtefactToGub(race, ArtefactEffectIds.DEFENSE, 0, isActive: false);
        m_player.Load("MatchMakingScene");
        m_player.Run(1);

        Assert.Empty(Errors);
        var slots = Scenes.FindComponent<MatchMakingScreen>()!.m_gubCards[0].m_artefactVisualContainer.Object.Children;
        // A slot without the ArtefactSlotVisual component counts as taken. One that has it is
        // empty, and its lock decides between locked and free.
        Assert.Equal(["free", "taken", "locked"], slots.Select(slot =>
            slot.Get<ArtefactSlotVisual>() is not { } empty ? "taken" : empty.m_lockVisual.Object.ActiveSelf ? "locked" : "free"));
    }

    [Fact]
    public void WithoutEnergyThePopupStays()
    {
        // Spending the whole amount leaves zero, so Play cannot be paid for.
        EnergyManager.Instance.SpendEnergy(EnergyManager.Instance.currentEnergy);
        MakeController().ShowPrematchInfoPopup(HexMapProgress.GetInitialCell()!, "Hex");
        m_player.Run(1);
        m_player.Tap("Play");
        m_player.Run(1);
        Assert.NotNull(Scenes.FindComponent<OutOfEnergyPopup>());
        Assert.NotNull(Scenes.FindComponent<PopupPreMatch>());
        Assert.Empty(Raised);
    }

    /// <summary>
    /// The entry with the highest minimum that does not exceed the number of opponents wins. With
    /// minimums 1, 4 and 8, seven opponents get 4 and eight get 8.
    /// </summary>
    [Theory]
    [InlineData(3, 1)]
    [InlineData(4, 4)]
    [InlineData(7, 4)]
    [InlineData(8, 8)]
    public void TheMoreOpponentsTheSmaller(int opponents, int expected)
    {
        EnemiesDisplaySettings.DisplaySettings For(int least) => new(EnemiesDisplaySettings.DisplayMode.LargeIcons, least, 1, 0);
        // Deliberately out of order, so taking the first or the last entry that fits would not do.
        var sizes = new EnemiesDisplaySettings { m_settingsList = [For(4), For(1), For(8)] };
        Assert.Equal(expected, sizes.GetDisplaySettings(opponents)!.minEnemies);
        Assert.Throws<ArgumentException>(() => sizes.GetDisplaySettings(0));
        // Takes out the entry for 1 and relies on the lookups having left the list in its order.
        // With 4 and 8 left nothing fits one opponent, and the answer is null, whereas zero
        // opponents is an error.
        sizes.m_settingsList.RemoveAt(1);
        Assert.Null(sizes.GetDisplaySettings(1));
    }

    private StageSelectionPreMatchPopupController MakeController() => new(Resources.Require<Template<PopupPreMatch>>("Popups/PreMatch"), m_canvas);

    /// <summary>
    /// Unlocks the first battle cell that is closed at the start, needs more than one battle and
    /// meets the caller's condition. It writes to the progress directly, without winning a
    /// neighbour, and does not select the cell. The built-in map must contain such a cell, because
    /// Find gives null otherwise.
    /// </summary>
    private static HexMapCellConfig OpenCell(Predicate<HexMapCellConfig> wanted)
    {
        var cell = HexMapRegistry.GetAllHexMapCells().Find(cell =>
            cell.contentType == HexMapCellContentType.Battle && !cell.availableFromStart && cell.battlesToComplete > 1 && wanted(cell))!;
        HexMapProgress.UnlockCell(HexMapProgress.GetCellData(cell.position), cell);
        return cell;
    }
}
