/*
 * Brings a match from the loaded scene to play. OnStart prepares the arena, the bounds and the
 * players and asks for the popup of the mode; once that has been shown, BeginGameCoroutine sets up
 * the display, lets the camera cross the arena and ends in StartPlay. GameIsPreparing is true
 * during this opening and GameHasStarted after it, and the camera moves by hand only under one of
 * them. The sandbox counts as started at once and gets no players, popup or opening here.
 */
using System.Collections;

namespace Mirelo;

// From the loaded scene to the first move.
public partial class GameManager
{
    private SceneObject? m_humanSpawnSpot;
    private DateTime m_startMatchTime;

    public PlayerManager CreatePlayerManager(SceneObject spot, MatchInfo.PlayerInfo playerInfo)
    {
        var player = new SceneObject($"Player Manager {playerInfo.index}", m_playersContainer).Add<PlayerManager>();
        // Comes before Init, which receives the same info and should find the artefacts
        // configured.
        GameModeController.ConfigureArtefacts(playerInfo);
        player.Init(playerInfo);
        m_playerManagers.Add(player);
        // The sandbox gets the bare player: no HumanPlayer, no slime and no first Gubs.
        if (Sandbox.instance.IsAlive())
            return player;
        if (playerInfo.human)
        {
            m_humanSpawnSpot = spot;
            HumanPlayer = player;
        }
        // The slime is set up before the first Gubs of this race appear.
        if (playerInfo.mmrInfo.gubRaceId == GubRaceID.Frog)
            PrepareSlime();
        player.SpawnFirstGubs(spot.Position);
        return player;
    }

    /// <summary>Tells camera, edges, sky and mode how far the arena reaches.</summary>
    public void SetAllBounds()
    {
        if (CameraControllerGame is not { } camera || m_arena is not { } arena)
            return;
        var (bounds, general) = (arena.ComputeArenaBounds(), Settings.general);
        // Thresholds are added on all four sides, so a positive one moves left and bottom inwards
        // but right and top outwards. A left edge at -40 with 5 in general and 1 from the arena
        // gives -34.
        camera.SetPositionBounds(
            bounds.Min.X + general.mapLimitLeftThreshold + arena.m_auxLeftCamLimitThreshold,
            bounds.Max.X + general.mapLimitRightThreshold + arena.m_auxRightCamLimitThreshold,
            bounds.Min.Y + general.mapLimitBottomThreshold + arena.m_auxBottomCamLimitThreshold,
            bounds.Max.Y + general.mapLimitTopThreshold + arena.m_auxTopCamLimitThreshold);
        // Edges, mode and sky get the bounds as the camera holds them, so they must come after
        // SetPositionBounds.
        m_sceneBoundaryController?.SetBounds(camera.horizontalBounds, camera.verticalBounds);
        GameModeController.SetupBounds(camera.horizontalBounds, camera.verticalBounds);
        skyEffects?.Setup(camera.horizontalBounds, camera.verticalBounds);
    }

    /// <summary>Takes another arena into use; for the sandbox only.</summary>
    public void SetArena(Arena? arena)
    {
        m_arena = arena;
        if (arena == null)
            return;
        m_poolLocator?.ResetParams(arena.leavesColor);
        GameModeManager.Instance.ArenaPrefab = arena.Template;
        if (Sandbox.instance.IsAlive())
            SetAllBounds();
    }

    public void InitInSandbox() => m_poolLocator?.Init();

    protected override void OnStart()
    {
        // A failure anywhere in the preparation ends up here: the manager is switched off and the
        // player is sent back to the menu instead of staying in a half-built match.
        if (Attempt.To("prepare the match", PrepareMatch))
            return;
        Enabled = false;
        FailedStart.GoToMenu("The match can't start");
    }

    private void PrepareMatch()
    {
        // Hidden through the whole opening; StartPlay shows it again.
        GUIManager.instance?.ShowUI(false);
        // An arena that lies in the scene goes before the one chosen in the metagame.
        m_arena = Scenes.FindComponent<Arena>() ?? MetagameInfo.Instance.arena;
        m_arena.Object.SetActive(true);
        SetVictoryAmount();
        StartGameStuff();
        this.HearAlways<ShrinkableElementConsumption>(OnConsumption);
        MetagameInfo.Instance.SetNeedShowGubLeveledUp(false);
    }

    private void SetVictoryAmount() =>
        gubsVictoryAmount = MetagameInfo.Instance.MatchSettingsOverride?.neededGubsToWin ?? Settings.general.gubsVictoryAmount;

    private void StartGameStuff()
    {
        BlobCalculator.Initialize();
        GameIsPreparing = false;
        if (Sandbox.instance.IsAlive())
        {
            GameHasStarted = true;
            return;
        }
        // Must come before the players and the camera's placing: the slime reads the lower bound,
        // and PlaceAtLeftEnd the left one.
        SetAllBounds();
        // The players may have been drawn up before the scene was loaded; if not, it's done here,
        // since CreatePlayers needs the list.
        if (MatchInfo.instance.playersInfos == null)
            MatchPreparer.Prepare();
        CreatePlayers();
        // The opening begins there after the popup of the mode, behind which the field is seen already.
        if (GameModeManager.Instance.CurrentGameMode != GameModeType.Classic && CameraControllerGame is { } camera)
            PlaceAtLeftEnd(camera);
        // The classic mode has no popup and answers at once, so the opening begins within this call.
        GameModeManager.Instance.GetPrematchPopup(OnGetPrematchPopup);
        // Comes last, so a start that fails on the way here doesn't leave the match marked as
        // unfinished. OnGameEnd clears the mark.
        MetagameInfo.Instance.PlayerProgress.SetMatchUnfinishedFlag(true);
    }

    private void CreatePlayers()
    {
        var spots = m_arena!.Spots;
        var forcedSpot = MetagameInfo.Instance.MatchSettingsOverride?.forcedPlayerStartingSpotIndex ?? -1;
        foreach (var playerInfo in MatchInfo.instance.playersInfos!)
        {
            // A spot is taken out once used, so that no two players share it, and there must be
            // enough for all. A forced index counts in what is left: index 1 of spots 0 to 3 gives
            // the first three players 1, 2 and 3.
            var position = forcedSpot == -1 ? Rng.Range(0, spots.Count) : forcedSpot;
            var spot = spots[position];
            spots.RemoveAt(position);
            CreatePlayerManager(spot, playerInfo);
        }
    }

    private void PrepareSlime()
    {
        // One slime serves the whole match, so a second player of this race finds it made.
        if (GubSlimeManager.IsAlive())
            return;
        var slime = MetagameInfo.Instance.GubsData.GetVisualInfo(GubRaceID.Frog)?.slimeSettings;
        if (slime == null)
            return;
        // Without a camera there is no lower limit.
        m_arena!.InitSlimePositions(2 * slime.particleRadius, CameraControllerGame?.verticalBounds.X ?? float.MinValue);
        // Colours come from all players in their order, not just from those with slime.
        var colors = MatchInfo.instance.playersInfos!.Select(info => info.gubColorPreset.bodyColor).ToList();
        GubSlimeManager = GubSlimeManager.Create(slime, m_arena.SlimePositions ?? [], colors);
    }

    private void OnGetPrematchPopup(GameModePrematchPopup? popup)
    {
        // Subscribed before the call, because the mode may answer within ShowPrematch and the
        // opening would then never begin.
        GameModeController.PrematchShown += OnPrematchShown;
        GameModeController.ShowPrematch(popup);
    }

    private void OnPrematchShown()
    {
        // Dropped at once, or another announcement would start a second opening.
        GameModeController.PrematchShown -= OnPrematchShown;
        GameModeManager.Instance.CleanPrematchPopup();
        Run(BeginGameCoroutine());
    }

    private IEnumerator BeginGameCoroutine()
    {
        GameIsPreparing = true;
        GUIManager.instance?.Setup(tutorialActive: !MetagameInfo.Instance.TutorialStagesFinished);
        if (m_arena is { } arena)
            m_poolLocator?.Init(arena.leavesColor);
        // Forgets the samples of the last match, so the report covers this one.
        if (FPSController.Instance is { } meter)
            meter.TrackingEnabled = true;
        if (CameraControllerGame is { } camera)
            yield return ShowArena(camera);
        StartPlay();
    }

    private IEnumerator ShowArena(CameraControllerGame camera)
    {
        camera.EnsureCameraBounds();
        // A tutorial in the scene skips the run from end to end and goes straight to the player's
        // first Gub.
        if (Scenes.FindComponent<BaseTutorialProcessor>() == null)
        {
            PlaceAtLeftEnd(camera);
            camera.AnimateToX(camera.horizontalBounds.Y, useCurve: false);
            yield return Wait.While(() => camera.isCameraAnimating);
        }
        if (HumanPlayer?.FirstGub is { } gub)
            camera.AnimateToX(gub.XCoord, useCurve: true);
        // Play waits until the camera has arrived. If there is no Gub to go to, nothing moves and
        // this ends at once.
        yield return Wait.While(() => camera.isCameraAnimating);
    }

    /// <summary>
    /// Changes the place along the arena and keeps the height.
    /// </summary>
    private static void PlaceAtLeftEnd(CameraControllerGame camera) =>
        camera.PlaceAt(new Vector2(camera.horizontalBounds.X, camera.GameCamera.Position.Y));

    private void StartPlay()
    {
        GameIsPreparing = false;
        // A frame later, when GameHasStarted is set and the display finds a running match.
        this.DoAtNextFrame(() => GUIManager.instance?.ShowUI(true));
        ReportStart();
        // The device's clock, not game time, so a slowed or paused game doesn't shorten the match
        // time that MakeReport works out from it.
        m_startMatchTime = Time.DeviceUtc;
        GameModeController.Run(this, this, this, this, this, this);
        // Set last, after the mode runs, so nothing that waits for the start acts on a mode not
        // yet running. Both flags change within this call, so no frame falls between them.
        GameHasStarted = true;
    }

    private void ReportStart()
    {
        var metagame = MetagameInfo.Instance;
        // Without a human player the rating is reported as 0.
        var rating = HumanPlayer?.playerInfo.mmrInfo.eloInfo.elo ?? 0;
        AnalyticsController.Instance.OnMatchStarted(metagame.PlayerGubSelected, m_arena!.m_arenaID, m_humanSpawnSpot?.Name ?? "",
            metagame.PlayerProgress.GetGubLevel(metagame.PlayerGubSelected), (int)MathF.Round(rating));
    }
}
