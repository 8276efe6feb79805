/*
 * Drives the stage selection scene with a scripted player and checks what the hex map shows: the
 * replay of recent progress, selection by touch, camera movement, bridges and the making of cell
 * views. A typical test changes the saved progress first, then calls Open, which loads the scene
 * and starts the replay, and then WaitForTheReplay. The replay feeds on the "just won", "just
 * collected" and "just unlocked" lists in Map and empties them, so progress made before Open
 * decides what is played. View and Eye reach into the running scene, while Map and HexMapProgress
 * show what was saved.
 */
namespace Mirelo.Tests;

/// <summary>The map on the screen, with the game's own templates.</summary>
public class HexMapViewTests : HexMapTest
{
    private readonly ScriptedPlayer m_player = new();

    /// <summary>
    /// The base constructor has already put its configuration to use, so these additions need a
    /// second UseTheConfig. The guard set on the bridge is what gives its view the m_monster that
    /// AViewKeepsNothingOfWhatItShowedBefore looks at.
    /// </summary>
    public HexMapViewTests()
    {
        Config.popups = [new()];
        Config.general[0].hexMapEnabled = true;
        Config.ads = [new() { mainScreenReward = new() }];
        Config.decoration = [new()];
        Config.freeGacha = [new()];
        Config.hexMapBridges[0].guardId = "Guard";
        UseTheConfig();
    }

    /// <summary>
    /// Looked up afresh at each use, because Open loads the scene again and a kept reference would
    /// still point to the former map.
    /// </summary>
    private static HexMap View => Scenes.FindComponent<HexMap>()!;

    private static CameraControllerHexMap Eye => CameraControllerHexMap.Instance!;

    [Fact]
    public void WhatTheLastMatchOpenedIsPlayedBackAndSelected()
    {
        Win(A, times: 3);
        HexMapProgress.TakePrize(Layout(A));
        // Listening has to begin before the scene loads, or messages from the start of the replay
        // would be missed.
        ListenTo<OnHexMapCellCentered>();
        Open();

        Assert.True(View.IsAnimating);
        // B is already unlocked in the progress, yet its button stays off until the replay is
        // over; the same button is checked again at the end.
        Assert.False(View.CellsByPosition[B].m_mainButton.Interactable);
        WaitForTheReplay();

        // The order and the repetition both count: A once, then B twice. One centring more or less
        // fails the test.
        Assert.Equal([A, B, B], Raised.OfType<OnHexMapCellCentered>().Select(message => message.cell!.position));
        // The replay has to use up all four lists, or the same events would be played again on the
        // next visit.
        Assert.Equal((0, 0, 0, 0), (Map.cellsJustWon.Count, Map.cellsJustCollectedRewards.Count, Map.cellsJustUnlocked.Count, Map.bridgesJustUnlocked.Count));
        Assert.Equal(B, Map.lastSelectedCell);
        Assert.Same(View.CellsByPosition[B], View.SelectedPlayableCell);
        Assert.True(View.CellsByPosition[B].IsSelected);
        Assert.False(View.CellsByPosition[A].IsSelected);
        Assert.True(View.CellsByPosition[B].m_mainButton.Interactable);

        // Whoever turns away from it doesn't find it new on the next visit.
        View.CellsByPosition[A].Select();
        Assert.False(HexMapProgress.GetCellData(B).justUnlocked);
        Assert.Empty(Errors);
    }

    [Fact]
    public void AWonBattleIsSeenToFillItsCellAndAllThatItOpensLightsUp()
    {
        // The new cell at (0, 1) also touches A, so completing A opens two cells at once.
        Config.hexMapCells = [.. Config.hexMapCells, Cell(0, 1, "i1", battles: 2)];
        UseTheConfig();
        Win(A, times: 3);
        HexMapProgress.TakePrize(Layout(A));
        Open();
        var won = View.CellsByPosition[A].m_hexMapCellSegments;
        // A takes three battles, so two wins fill it to about 0.67. A fill above 0.8 but below 1
        // can therefore only be seen while the third win is running.
        m_player.WaitFor(() => won.m_hexBackgroundFill.FillAmount is > 0.8f and < 1, what: "the third win");
        Assert.Equal(won.m_selectedCompletedProgressColor, won.m_hexBackgroundFill.Color);
        WaitForTheReplay();

        // The selection has moved on by now, so the fill has changed from the colour of a selected
        // completed cell to that of an unselected one.
        Assert.Equal(won.m_hexCompletedProgressColor, won.m_hexBackgroundFill.Color);
        Assert.All([B, new(0, 1)], opened => Assert.True(View.CellsByPosition[opened].m_hexMapCellSegments.IsAvailable));
    }

    [Fact]
    public void TheWheelLeavesTheMapAloneBehindAPopupOrAVideo()
    {
        Open();
        var zoom = Eye.CurrentZoom;
        // The pause ends with this block, before the popup is made, so the two obstacles are tried
        // one after the other and not together.
        using (App.Pause())
        {
            Input.FeedWheel(-1);
            m_player.Run(1);
        }
        var popup = SimpleTextPopup.Create("MRL_STR_ERROR", "MRL_STR_CHECK_INTERNET", Scenes.FindComponent<StageSelection>()!.m_popupsContainer.Object)!;
        Input.FeedWheel(-1);
        m_player.Run(1);
        // A zoom that slipped through in either case would show here, since a full second was run
        // after each turn of the wheel.
        Assert.Equal(zoom, Eye.CurrentZoom);

        popup.CloseOrOkClicked();
        m_player.Run(1);
        Input.FeedWheel(-1);
        m_player.Frame();
        // The same turn of -1 does raise the zoom once nothing is in the way, which proves that
        // the check above could have failed.
        Assert.True(Eye.CurrentZoom > zoom);
    }

    [Fact]
    public void AReplayThatIsStoppedGivesTheMapBackAndLeavesTheRestForLater()
    {
        Win(A);
        Open();
        View.StopAutoSelectionAnimation();

        // Stopping may leave the camera on its way, so the map may still count as animating, but
        // for no other reason than the camera.
        Assert.False(View.IsAnimating && !Eye.isCameraAnimating);
        Assert.True(View.CellsByPosition[A].m_mainButton.Interactable);
        // The win that was not played to its end stays in the list, which gives the second replay
        // below something to play.
        Assert.Equal([A], Map.cellsJustWon);
        View.PlayAutoSelectionAnimation();
        WaitForTheReplay();
        Assert.Empty(Map.cellsJustWon);
    }

    [Fact]
    public void TheReplayBeginsWhenThePlayerSeesTheMap()
    {
        Win(A);
        // The curtain is lowered before the scene loads, so that the replay finds it down from its
        // first frame.
        LoadingController.Instance.IsCurtainDown = true;
        Open();
        m_player.Run(3);
        Assert.Equal([A], Map.cellsJustWon);

        LoadingController.Instance.IsCurtainDown = false;
        // The second obstacle: the curtain is up now, but a popup covers the map. The win has to
        // stay in the list for these three seconds too, and the replay follows once the popup is
        // closed.
        var popup = SimpleTextPopup.Create("MRL_STR_ERROR", "MRL_STR_CHECK_INTERNET", Scenes.FindComponent<StageSelection>()!.m_popupsContainer.Object)!;
        m_player.Run(3);
        Assert.Equal([A], Map.cellsJustWon);
        popup.CloseOrOkClicked();
        WaitForTheReplay();
        Assert.Empty(Map.cellsJustWon);
    }

    [Fact]
    public void AWonCellStaysGoldenUntilItsTickComes()
    {
        FinishA();
        Win(B);
        Open();
        var cell = View.CellsByPosition[B];
        var gold = cell.m_hexMapCellSegments.m_hexBackgroundFill;
        // B takes one battle, so its fill runs from 0 to 1 in a single win, and this stops shortly
        // before the end.
        m_player.WaitFor(() => gold.FillAmount is > 0.8f and < 1, what: "the win");
        // No frame is run between this and the check of the tick, so the tick has to be there in
        // the very frame in which the gold is gone; a gap between the two fails.
        m_player.WaitFor(() => !gold.Object.Active || gold.Color.A == 0, what: "the end of the gold");
        Assert.True(cell.Object.Find("Body/Done")!.Active);
    }

    /// <summary>So small a map holds the camera beside the cell.</summary>
    [Fact]
    public void TheReplayDoesNotWaitForACameraThatCannotMove()
    {
        Win(A);
        Open();
        // The check is made in every frame, since a camera movement that came and went would leave
        // no trace at the end.
        while (View.IsReplaying)
        {
            Assert.False(Eye.isCameraAnimating);
            m_player.Frame();
        }
        Assert.Empty(Map.cellsJustWon);
    }

    [Fact]
    public void APrizeThatTheReplaySelectsHasNoDifficultyButTheNextBattleHas()
    {
        Config.general[0].hexPrematchPopupFlowEnabled = true;
        Win(A, times: 3);
        HexMapProgress.TakePrize(Layout(A));
        Win(B);
        Open();
        // Win has left B selected, a cell with a battle, so the bar shows until the replay moves
        // the selection to the prize on C.
        Assert.True(Scenes.FindComponent<StageSelection>()!.m_difficultyBar.m_visualContainer!.Active);
        WaitForTheReplay();

        Assert.Equal(C, Map.lastSelectedCell);
        Assert.False(Scenes.FindComponent<StageSelection>()!.m_difficultyBar.m_visualContainer!.Active);

        m_player.Tap(View.CellsByPosition[B].Object);
        m_player.Frame();
        Assert.Equal(B, Map.lastSelectedCell);
        Assert.True(Scenes.FindComponent<StageSelection>()!.m_difficultyBar.m_visualContainer!.Active);
    }

    [Fact]
    public void WhoAsksForTheDifficultyDuringTheReplayIsToldNothingOfAPrize()
    {
        Config.general[0].hexPrematchPopupFlowEnabled = true;
        FinishA();
        Win(B);
        Open();
        // The tap comes while the replay is running and B is still selected. By the time the map
        // is free again C is selected, which has a prize and no battle, so no popup for a match
        // may open.
        m_player.Tap("Difficulty of the cell");
        WaitForTheReplay();
        m_player.Frame();

        Assert.Equal(C, Map.lastSelectedCell);
        Assert.Null(Scenes.FindComponent<PopupPreMatch>());
    }

    [Fact]
    public void APrizeThatWasCollectedGivesTheSelectionBackToTheLastBattle()
    {
        Win(A, times: 3);
        HexMapProgress.TakePrize(Layout(A));
        Win(B);
        Open();
        WaitForTheReplay();
        // C is selected and has nothing to play, so the player would be stuck there if the
        // selection stayed after the prize is taken.
        Assert.False(HexMapProgress.CanPlaySelectedCell());

        HexMapProgress.TakePrize(Layout(C));
        // Taking the prize does not move the selection by itself here; the replay does, and it
        // goes back to B, which can be played although it is complete.
        View.PlayAutoSelectionAnimation();
        WaitForTheReplay();
        Assert.Equal((B, true), (Map.lastSelectedCell, HexMapProgress.CanPlaySelectedCell()));
        Assert.Equal((true, false), (View.CellsByPosition[B].IsSelected, View.CellsByPosition[C].IsSelected));
    }

    [Fact]
    public void AReplayThatFailsGivesTheMapBackToo()
    {
        Win(A);
        // The listener is called from within the replay, so its exception strikes in the middle of
        // it. It has to be reported exactly once and the buttons have to work again afterwards.
        EventManager.Instance.AddListener<OnHexMapCellCentered>(_ => throw new InvalidOperationException("Somebody else's fault"));
        Open();
        WaitForTheReplay();
        m_player.Frame();

        Assert.Contains("Somebody else's fault", Errors.Single());
        Assert.True(View.CellsByPosition[A].m_mainButton.Interactable);
    }

    [Fact]
    public void APressSelectsACellAndADragDoesNot()
    {
        Open();
        var cell = ScriptedPlayer.PointOn(View.CellsByPosition[B].Object);
        m_player.Press(cell);
        // A way of 20 already counts as a drag, while the 19 further down still counts as a press,
        // so the two cases hold the limit from both sides.
        m_player.MoveTo(cell + new Vector2(20, 0));
        m_player.Release(cell + new Vector2(20, 0));
        Assert.Equal(A, Map.lastSelectedCell);

        m_player.Run(1);
        // The point is worked out again because the drag may have moved the map under the pointer.
        m_player.Press(ScriptedPlayer.PointOn(View.CellsByPosition[B].Object));
        m_player.Release(ScriptedPlayer.PointOn(View.CellsByPosition[B].Object) + new Vector2(19, 0));
        // A locked cell can be selected but not played, so the two values part: the selection goes
        // to B and the last playable cell stays A.
        Assert.Equal((B, A), (Map.lastSelectedCell, Map.lastSelectedPlayableCell)); // it is locked
    }

    /// <summary>It opens at its left edge, where it stands still however far it is pulled to the right.</summary>
    [Theory]
    [InlineData(-300, false)]
    [InlineData(300, true)]
    public void APressThatHoldsAThrownMapSelectsNothing(float pulledBy, bool selects)
    {
        // With this factor the map goes on gliding after a quick drag, which the first case needs.
        Settings.general.cameraInertiaDumpenFactor = 0.9f;
        Open();
        var cell = ScriptedPlayer.PointOn(View.CellsByPosition[B].Object);
        m_player.Drag(cell, cell + new Vector2(pulledBy, 0), 0.1f);
        m_player.TapAt(ScriptedPlayer.PointOn(View.CellsByPosition[B].Object));
        // Pulled by -300 the map is still gliding, so the tap merely stops it and A stays
        // selected. Pulled by 300 it rests at its left edge, nothing has to be stopped, and the
        // tap selects B.
        Assert.Equal(selects ? B : A, Map.lastSelectedCell);

        // Now the map stands still in both cases, so the second tap selects B whatever the first
        // one did.
        m_player.TapAt(ScriptedPlayer.PointOn(View.CellsByPosition[B].Object));
        Assert.Equal(B, Map.lastSelectedCell);
    }

    [Fact]
    public void AFingerThatRestsOnACellWhileAnotherOneZoomsDoesNotPressIt()
    {
        Open();
        var cell = ScriptedPlayer.PointOn(View.CellsByPosition[B].Object);
        var second = cell + new Vector2(300, 0);
        m_player.Press(cell);
        // The second finger has the pointer number 1. It comes and goes between the press and the
        // release of the first, which never moves, so a missing selection can come from the second
        // finger alone.
        Input.Feed(new InputEvent(InputKind.PointerDown, second, 1));
        m_player.Frame();
        Input.Feed(new InputEvent(InputKind.PointerUp, second, 1));
        m_player.Release(cell);
        Assert.Equal(A, Map.lastSelectedCell);

        // An ordinary tap works afterwards, so the interrupted press leaves nothing behind that
        // blocks the next one.
        m_player.TapAt(cell);
        Assert.Equal(B, Map.lastSelectedCell);
    }

    [Fact]
    public void ACompletedCellThatIsWonAgainKeepsItsTick()
    {
        FinishA();
        // A fourth win on a cell that takes three puts A back into the replay, where filling it
        // anew could hide the tick.
        Win(A);
        Open();
        var tick = View.CellsByPosition[A].Object.Find("Body/Done")!;
        Assert.True(tick.Active);
        WaitForTheReplay();
        Assert.True(tick.Active);
    }

    [Fact]
    public void APrizeThatWaitsStaysInTheMiddleOfACellThatIsWonAgain()
    {
        Win(A, times: 3);
        Open();
        WaitForTheReplay();
        Win(A);
        Open();
        var prize = View.CellsByPosition[A].Object.Find("Body/SmallPrize")!;
        // Without this check the loop would pass unnoticed if there were no replay at all.
        Assert.True(View.IsReplaying);
        while (View.IsReplaying)
        {
            Assert.True(prize.LocalScale.X > 1.5f, "the prize went back to its corner");
            m_player.Frame();
        }
    }

    [Theory]
    [InlineData("sea")]
    [InlineData("cell")]
    [InlineData("sign")]
    public void TheMapFollowsThePointerOnlyWhileItIsHeld(string place)
    {
        Open();
        // So small a map would hold the camera at its bounds, and then a missing movement would
        // prove nothing.
        Eye.SetIgnoreBounds(true);
        Eye.PlaceAtCell(C);
        m_player.Run(0.5f);
        var start = place switch
        {
            "cell" => ScriptedPlayer.PointOn(View.CellsByPosition[C].Object),
            "sign" => ScriptedPlayer.PointOn(View.BridgesById["br"].m_trophies.m_mapTouch.Object),
            _ => Screen.Size * new Vector2(0.5f, 0.3f),
        };
        var before = Eye.m_camera.Position;
        // Down and up follow without a frame between them, so the pointer is no longer held when
        // it moves away by 300.
        Input.FeedPointerDown(start);
        Input.FeedPointerUp(start);
        m_player.MoveTo(start + new Vector2(300, 0));
        m_player.Run(0.7f);
        var clicked = Eye.m_camera.Position; // which may lead to what was pressed
        // The pointer moves back without being held. The camera is compared with its place after
        // the click, because pressing a cell or a sign may have moved it.
        m_player.MoveTo(start);
        m_player.Run(0.1f);
        Assert.Equal(clicked, Eye.m_camera.Position);
        if (place == "sea")
            Assert.Equal(before, clicked);

        // The camera goes back to where it was before the click, so that the drag is measured from
        // there. Pulling to the right moves the camera to the left.
        Eye.PlaceAt(before);
        m_player.Drag(start, start + new Vector2(300, 0));
        Assert.True(Eye.m_camera.Position.X < before.X - 1);
    }

    [Fact]
    public void ABridgeTellsWhatIsMissingAndThenOpens()
    {
        Open();
        Eye.SetIgnoreBounds(true); // so small a map would hold the camera
        var bridge = View.BridgesById["br"];
        // The cells before the bridge are not won yet, and this is told before the trophies are
        // looked at.
        bridge.OnBridgePressed();
        Assert.Equal("Win your way to the bridge first", bridge.m_trophies.m_messageText.Text);
        bridge.OnBridgePressed(); // it is busy refusing
        m_player.WaitFor(() => !bridge.IsAnimating, what: "the refusal");
        Assert.True(Eye.IsAtPosition(bridge.GetCenterPosition()));

        // This finishes the way to C, so the next refusal can be about nothing but the trophies.
        Win(A, times: 3);
        HexMapProgress.TakePrize(Layout(A));
        Win(B);
        HexMapProgress.TakePrize(Layout(C));
        bridge.OnBridgePressed();
        Assert.Equal("Not enough trophies", bridge.m_trophies.m_messageText.Text);
        m_player.WaitFor(() => !bridge.IsAnimating, what: "the refusal");

        // Exactly the price of 120, so reaching it is enough.
        Document.gubProgressEntries[0].masteryPoints = 120;
        bridge.OnBridgePressed();
        Assert.Equal(["br"], Map.bridgesJustUnlocked);
        WaitForTheReplay();
        Assert.Equal((D, "open"), (Map.lastSelectedCell, StateOf(D)));
        Assert.Empty(Errors);
    }

    [Fact]
    public void ACellFromWhichABridgeLeadsOnIsNotNewAgainOnTheNextVisit()
    {
        // This bridge starts at A, since no start is given, and costs nothing. A thus leads both
        // to B and, over the bridge, to D.
        Config.hexMapBridges = [new() { id = "br", toX = 5, guardId = "Guard" }];
        UseTheConfig();
        FinishA();
        Assert.Equal(B, Map.lastSelectedCell);
        HexMapProgress.UnlockBridge(HexMapRegistry.FindHexMapBridge("br")!);
        View.PlayAutoSelectionAnimation();
        WaitForTheReplay();
        Assert.Equal((D, false), (Map.lastSelectedCell, HexMapProgress.GetCellData(B).justUnlocked));
    }

    [Fact]
    public void WhatANewConfigurationPutsBesideAFinishedMapOpens()
    {
        Win(A, times: 3);
        HexMapProgress.TakePrize(Layout(A));
        Win(B);
        HexMapProgress.TakePrize(Layout(C));
        // The new cell lies beside C, whose prize is already taken, so no later win or prize can
        // open it. It has to be opened when the game starts with the new configuration.
        Config.hexMapCells = [.. Config.hexMapCells, Cell(3, 0, "i1")];
        Restart();
        Open();
        WaitForTheReplay();

        Assert.Equal((new GridPosition(3, 0), true), (Map.lastSelectedCell, HexMapProgress.CanPlaySelectedCell()));
        Assert.Null(Map.islandsJustUnlocked);
        Assert.Empty(Errors);
    }

    [Fact]
    public void OnlyWhatLiesAroundTheCameraHasAView()
    {
        OpenALongRow();
        Eye.SetIgnoreBounds(true);

        // In the middle of its zoom the camera sees 15 units far.
        Eye.m_camera.HalfHeight = 5;
        // Cells less than 15 units away have a view: 0 to 14 here. At 30 these are 16 to 40, where
        // the row ends, and cell 0 is added because it is selected.
        Assert.Equal(Enumerable.Range(0, 15), ViewsAt(0));
        Assert.Equal([0, .. Enumerable.Range(16, 25)], ViewsAt(30)); // the selected one stays
        Eye.m_camera.HalfHeight = 3;
        Assert.Equal(26, ViewsAt(30.5f).Count); // so short a way changes nothing
        // The sight shrinks with the height: 15 * 3 / 5 is 9, so at 20 the cells 11 to 29 are
        // left. With a height of 5 at the same place it is 6 to 34 again.
        Assert.Equal([0, .. Enumerable.Range(11, 19)], ViewsAt(20));
        Eye.m_camera.HalfHeight = 5;
        Assert.Equal([0, .. Enumerable.Range(6, 29)], ViewsAt(20)); // it sees further from there
    }

    [Theory]
    [InlineData(false, "all")]
    [InlineData(true, "near, all")]
    public void TheWholeMapCanBeMadeAtOnceOrBitByBit(bool bitByBit, string told)
    {
        OpenALongRow();
        // Few views exist at first, so the 41 counted below are the work of the maker.
        Assert.InRange(View.CellsByConfig.Count, 1, 20);
        HexMapSpawningInstantiator maker = bitByBit ? new HexMapAsyncInstantiator(View, View, View, Vector2.One) : new HexMapSyncInstantiator(View, View);
        var heard = new List<string>();
        // Both handlers are added before Instantiate, since making everything at once can finish
        // within that call.
        maker.CloserInstantiationCompleted += () => heard.Add("near");
        maker.FullInstantiationCompleted += () => heard.Add("all");
        maker.Setup(60);
        // The buttons are turned off before the cells are made, so the setting has to reach the
        // cells that come later too.
        maker.EnableCellButtons(false);
        Assert.True(maker.Instantiate(1, Vector2.Zero));
        m_player.Run(1.5f);

        Assert.Equal(told, string.Join(", ", heard));
        Assert.Equal(41, View.CellsByConfig.Count);
        Assert.All(View.CellsByConfig.Values, cell => Assert.False(cell.m_mainButton.Interactable));
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheCameraComesBackToWhereItWasUntilAMatchIsPlayed()
    {
        Open();
        Eye.PlaceAtCell(C);
        var place = Eye.m_camera.Position;
        m_player.Frame();
        m_player.Load("StageSelectScene");
        Assert.Equal(place, Eye.m_camera.Position);

        // The test forgets the place itself instead of playing a match; after that there is
        // nothing to restore.
        CameraControllerHexMap.ForgetCameraPosition();
        Assert.False(Eye.TryRestoreCameraPosition());
    }

    [Fact]
    public void WhileTheSelectedCellIsOutOfSightAButtonLeadsBack()
    {
        Open();
        Assert.False(ScriptedPlayer.Sees("To my cell"));
        Eye.SetIgnoreBounds(true);
        // Far to the right of the selected cell A, so the button has to appear. After the tap and
        // the camera's way back it has to be gone again.
        Eye.PlaceAt(new Vector2(40, 0));
        m_player.Run(0.5f);
        m_player.Tap("To my cell");
        m_player.WaitFor(() => !View.IsAnimating, what: "the camera");
        m_player.Run(0.1f);
        Assert.False(ScriptedPlayer.Sees("To my cell"));
    }

    /// <summary>41 cells, one unit apart.</summary>
    private void OpenALongRow()
    {
        Config.hexMapCells = [.. Enumerable.Range(0, 41).Select(x => Cell(x, 0, "i1", start: x == 0))];
        Config.hexMapBridges = [];
        UseTheConfig();
        // With a cell size of one, a cell's x is also its place on the map, so camera positions
        // and cell numbers can be compared directly.
        Replace("Settings/HexMapSettings", new HexMapSettings { cellSize = Vector2.One });
        Replace("Settings/HexMapVisualSettings", Without(Resources.Require<HexMapVisualSettings>("Settings/HexMapVisualSettings")));
        Open();
    }

    [Fact]
    public void AFlashThatIsCutOffGoesOut()
    {
        Open();
        WaitForTheReplay();
        var cell = View.CellsByPosition[B];
        var flash = cell.Object.Find("Flash")!;
        cell.PlayLockedToUnlockedTransition();
        m_player.WaitFor(() => flash.Active, what: "the flash");
        // The second transition cuts off the first while the flash is lit, so the first can no
        // longer put it out at its own end.
        cell.PlaySelectedTransition();
        m_player.Run(1);
        Assert.False(flash.Active);
    }

    /// <summary>Views go from one cell and bridge to the next.</summary>
    [Fact]
    public void AViewKeepsNothingOfWhatItShowedBefore()
    {
        FinishA();
        var (cell, bridge) = (View.CellsByPosition[C], View.BridgesById["br"]);
        var (prize, guard) = (cell.Object.Find("Body/Prize")!, bridge.m_monster!.Object.Find("Figure")!);
        var size = guard.LocalScale;
        HexMapProgress.GetCellData(C).isAvailable = true;
        cell.Initialize(disableButton: false);
        bridge.m_monster.ShowLockedToUnlockedAnimation();
        // Both animations are caught halfway, with the guard shrunk and the prize turned, so that
        // there is something for the new start to undo.
        m_player.WaitFor(() => guard.LocalScale.X < size.X / 2, what: "the guard to leave");
        m_player.WaitFor(() => prize.LocalRotation != 0, what: "the prize to wobble");

        HexMapProgress.GetCellData(C).isAvailable = false;
        cell.Clear();
        cell.Initialize(disableButton: false);
        bridge.Initialize(disableButton: false);
        Assert.Equal((0, size), (prize.LocalRotation, guard.LocalScale));
    }

    [Fact]
    public void OnlyAGubThatAChestHasGivenNoLongerWaitsOnTheMap()
    {
        Config.rewards = [.. Config.rewards, new() { id = "frog", gubs = ["Frog"] }, new() { id = "virus", gubs = ["Virus"] }];
        Config.hexMapCells = [Cell(0, 0, "i1", start: true), Cell(1, 0, "i1", reward: "frog", type: "Reward"), Cell(2, 0, "i1", reward: "virus", type: "Reward")];
        Config.hexMapBridges = [];
        // Once the frog is owned its reward is replaced by the coins, which is why the plate of B
        // shows 100 at the end. The virus has no such replacement.
        Config.gubPassFallback = [new() { rewardFrom = "frog", rewardTo = "coins" }];
        UseTheConfig();
        GubPassFullConfig.Initialize();
        HexMapProgress.GetCellData(C).rewardMultiplier = 1; // as after the way from the linear map
        Open();
        var other = View.CellsByPosition[C].Object.GetInChildren<GubIcon>();
        Progress.UnlockGub(GubRaceID.Frog, "test", sendVisualEvent: false);
        EventManager.Instance.Announce(new GachaSceneClosed());
        m_player.Frame();
        Assert.Equal("<sprite=0> 100", View.CellsByPosition[B].m_rewardPlateBig.m_valueText.Text);
        Assert.True(other.IsAlive());
    }

    /// <summary>
    /// Places the camera, gives the views time to come and go, and returns the x of those that
    /// exist in rising order, so that they can be compared with a range.
    /// </summary>
    private List<int> ViewsAt(float x)
    {
        Eye.PlaceAt(new Vector2(x, 0));
        m_player.Run(1.5f);
        return [.. View.CellsByPosition.Keys.Select(position => position.x).Order()];
    }

    private static HexMapVisualSettings Without(HexMapVisualSettings look) => new()
    {
        worlds = look.worlds, bridgeMonsters = look.bridgeMonsters, mapDecor = look.mapDecor, islands = look.islands,
    };

    private void Open()
    {
        // The greeting and the hint about several battles are marked as shown, so that neither
        // covers the map during a test.
        Progress.SetGreetingShown(true);
        Map.multipleBattlesPopupShown = true;
        m_player.Load("StageSelectScene");
        // On a busy machine the views come one a frame.
        m_player.Run(0.25f);
    }

    /// <summary>Wins it, takes its prize and sees both on the map.</summary>
    private void FinishA()
    {
        Win(A, times: 3);
        HexMapProgress.TakePrize(Layout(A));
        Open();
        WaitForTheReplay();
    }

    /// <summary>
    /// IsAnimating also covers the camera, so this waits longer than the loops over IsReplaying. It
    /// gives up after 20 seconds.
    /// </summary>
    private void WaitForTheReplay() => m_player.WaitFor(() => !View.IsAnimating, atMost: 20, "the replay");
}
