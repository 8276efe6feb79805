/*
 * Takes a match from the popup to its end. ShowPrematch reports through PrematchShown, Run stores
 * the battle's providers, sets up the rising water and starts the mode's own part,
 * CheckWinConditions judges the players, and Stop undoes it. Setup has to come before Run, since
 * Run and the win rules read GameModeStats. A derived mode finds the provider fields filled only
 * from Run until its Clear has returned.
 */
namespace Mirelo;

/// <summary>
/// The rules that all modes share: who has won, and whether the water rises. A mode starts its own part in
/// <see cref="Run()"/> and gives everything back in <see cref="Clear"/>.
/// </summary>
public abstract class GameModeController : IGameModeController
{
    private GameModePrematchPopup? m_gameModePrematchPopup;

    protected IMonoAsyncProcessor? monoAsyncProcessor;
    protected IPauseGameProcessor? pauseGameProcessor;
    protected IPlayerManagersProvider? playerManagersProvider;
    protected IArenaProvider? arenaProvider;
    protected ISkyEffectsProvider? skyEffectsProvider;
    protected ICameraProvider? cameraProvider;

    public int GubsVictoryAmount { get; set; }

    public GameModeStats GameModeStats { get; private set; } = null!;

    public Action? PrematchShown { get; set; }

    public void Setup(GameModeStats stats) => GameModeStats = stats;

    public void SetupBounds(Vector2 horizontalBounds, Vector2 verticalBounds) =>
        WaterSuddenDeathController.Instance?.SetBounds(horizontalBounds.X, horizontalBounds.Y, verticalBounds.X, verticalBounds.Y);

    public virtual void ConfigureArtefacts(MatchInfo.PlayerInfo playerInfo)
    {
    }

    public void ShowPrematch(GameModePrematchPopup? popup)
    {
        m_gameModePrematchPopup = popup;
        if (popup == null)
        {
            // Without a popup the answer comes inside this very call, so PrematchShown has to be
            // assigned before ShowPrematch.
            PrematchShown?.Invoke();
            return;
        }
        popup.PopupShown += OnPopupShown;
        popup.Show();
    }

    public void Run(
        IMonoAsyncProcessor monoAsyncProcessor,
        IPauseGameProcessor pauseGameProcessor,
        IPlayerManagersProvider playerManagersProvider,
        IArenaProvider arenaProvider,
        ISkyEffectsProvider skyEffectsProvider,
        ICameraProvider cameraProvider)
    {
        this.monoAsyncProcessor = monoAsyncProcessor;
        this.pauseGameProcessor = pauseGameProcessor;
        this.playerManagersProvider = playerManagersProvider;
        this.arenaProvider = arenaProvider;
        this.skyEffectsProvider = skyEffectsProvider;
        this.cameraProvider = cameraProvider;

        // The pattern also holds when there is no current arena; then the stats alone decide.
        var suddenDeath = GameModeStats.suddenDeath && arenaProvider.CurrentArena is not { IsTutorial: true };
        SuddenDeathTimer.Instance?.EnableSuddenDeath(suddenDeath);
        if (WaterSuddenDeathController.Instance is { } water)
        {
            water.EnableSuddenDeath(suddenDeath);
            // The level is watched even when sudden death is off; Stop ends it.
            water.ChekWaterLevelAllFrames(true);
        }
        // The mode's part comes last, so that it finds the providers and the water ready.
        Run();
    }

    public virtual void CheckWinConditions(
        IGameEndProcessor gameEndProcessor,
        IPauseGameProcessor pauseGameProcessor,
        IPlayerManagersProvider playerManagersProvider,
        ICameraProvider cameraProvider)
    {
        // The check comes every frame; once the match has ended, neither the rules nor the pause
        // may be repeated.
        if (gameEndProcessor.GameHasEnded)
            return;
        ApplyWinRules(gameEndProcessor, playerManagersProvider.GetPlayerManagerList(), GetMaxManaMultiplier());
        if (gameEndProcessor.GameHasEnded)
            HoldStill(pauseGameProcessor, cameraProvider);
    }

    public void Stop()
    {
        // Clear goes before the fields are emptied, because a mode may need the providers to give
        // things back.
        Clear();
        WaterSuddenDeathController.Instance?.ChekWaterLevelAllFrames(false);
        monoAsyncProcessor = null;
        pauseGameProcessor = null;
        playerManagersProvider = null;
        arenaProvider = null;
        skyEffectsProvider = null;
        cameraProvider = null;
    }

    /// <summary>The last moment of the match stays as it is.</summary>
    protected static void HoldStill(IPauseGameProcessor pauseGameProcessor, ICameraProvider cameraProvider)
    {
        pauseGameProcessor.PauseGame(true);
        cameraProvider.CameraControllerGame?.SetZoomBlocked(true);
    }

    protected abstract void Run();

    protected abstract void Clear();

    /// <summary>The mana boost in force when it is asked for; 0 in modes without one.</summary>
    protected virtual int GetMaxManaMultiplier() => 0;

    private void OnPopupShown()
    {
        // Unsubscribed and forgotten before the report, so that showing the same popup again does
        // not report twice.
        if (m_gameModePrematchPopup is { } popup)
            popup.PopupShown -= OnPopupShown;
        m_gameModePrematchPopup = null;
        PrematchShown?.Invoke();
    }

    // A rule that fires after another one in the same frame still reports; the match counts the first report only.
    private void ApplyWinRules(IGameEndProcessor end, List<PlayerManager> players, int multiplier)
    {
        var noEnemiesMatch = MetagameInfo.Instance.MatchSettingsOverride is { numEnemies: 0 };
        if (MatchInfo.instance.forfeitedGame)
            End(ResultReasonTypes.FORFEIT, won: false, byAmount: false, 0);

        // Stays true until a living enemy with Gubs is found; dead enemies are skipped and so
        // count as out. With one enemy dead and another alive at 0 Gubs it stays true, while a
        // single Gub left makes it false. In a match without enemies it starts false, or the empty
        // set of enemies would win the match at once.
        var allEnemiesOut = !noEnemiesMatch;
        foreach (var player in players)
        {
            if (!player.IsAlive())
                continue;
            var info = player.playerInfo;
            var isOut = player.gubsCount <= 0;
            if (!info.human)
                allEnemiesOut &= isOut;
            else if (isOut && !noEnemiesMatch)
                End(ResultReasonTypes.BATTLE, won: false, byAmount: false, multiplier);
            // The handicap is added to the player's own count: with a victory amount of 30 and
            // lessGubsToWin of 5, 25 Gubs are enough and 24 are not. An enemy can win this way
            // too, which the human loses.
            if (GameModeStats.winByGubsQuantity && player.gubsCount + info.lessGubsToWin >= GubsVictoryAmount)
                End(ResultReasonTypes.POINTS, won: info.human, byAmount: true, multiplier);
        }
        // Judged after the loop, as it needs all players. If the human and the last enemy run out
        // in the same frame, the loss is already reported and no win follows.
        if (allEnemiesOut && !end.GameHasEnded)
            End(ResultReasonTypes.BATTLE, won: true, byAmount: false, multiplier);

        void End(string reason, bool won, bool byAmount, int maxMultiplier)
        {
            end.ResultReason = reason;
            end.OnGameEnd(won, byAmount, byFruits: false, maxMultiplier);
        }
    }
}
