/*
 * Plans the fruits of a match, lets them fall on time and decides who has won. Run resets the
 * players, prepares spawner and pools and starts one coroutine, which counts each unspawned stage
 * down and calls SpawnTimer for the mark, then SpawnFruit for the fruit. Eaten fruits are counted
 * on the PlayerManager, and CheckWinConditions only reads that number. Clear undoes Run and also
 * copes with a Run that stopped early, when its fields are still null.
 */
using System.Collections;

namespace Mirelo;

/// <summary>
/// Fruits fall at announced places; whoever eats enough of them first wins. Here are the plan and the rules;
/// MacedoniaGameModeController.Items.cs handles the fruits and marks in the arena.
/// </summary>
public partial class MacedoniaGameModeController : GameModeController, IMacedoniaFruitsProvider
{
    private const string TutorialCallout = "MRL_STR_GAME_MODE_MACEDONIA_TUTORIAL_CALLOUT";

    private MacedoniaFruitSpawnerProvider? m_macedoniaFruitSpawnerProvider;
    private Routine? m_spawnCoroutine;
    private IMacedoniaBar? m_macedoniaBar;

    /// <summary>
    /// The cast expects the mode to be configured with MacedoniaGameModeStats; another type throws
    /// on first use.
    /// </summary>
    private MacedoniaGameModeStats Stats => (MacedoniaGameModeStats)GameModeStats;

    public override void CheckWinConditions(
        IGameEndProcessor gameEndProcessor,
        IPauseGameProcessor pauseGameProcessor,
        IPlayerManagersProvider playerManagersProvider,
        ICameraProvider cameraProvider)
    {
        base.CheckWinConditions(gameEndProcessor, pauseGameProcessor, playerManagersProvider, cameraProvider);
        // The general rules go first; if they have ended the match, fruits must not name a second
        // winner.
        if (gameEndProcessor.GameHasEnded)
            return;
        // Find takes the first match, so the order of the list decides when two players reach the
        // amount together.
        if (playerManagersProvider.GetPlayerManagerList().Find(player => player.Fruits >= Stats.fruitAmountToWin) is not { } winner)
            return;
        gameEndProcessor.ResultReason = ResultReasonTypes.FRUITS;
        gameEndProcessor.OnGameEnd(winner.playerInfo.human, byAmount: false, byFruits: true, fasterModeMaxMultiplier: 0);
        HoldStill(pauseGameProcessor, cameraProvider);
    }

    protected override void Run()
    {
        if (arenaProvider!.CurrentArena?.GetInChildren<IMacedoniaArenaFruitSpawnerProvider>() is not { } arena)
        {
            Log.Error("[MacedoniaGameModeController] The arena doesn't tell where fruits may fall");
            return;
        }
        foreach (var player in playerManagersProvider!.GetPlayerManagerList())
        {
            player.Fruits = 0;
            GetStatusBar(player)?.ShowMacedonia(true);
            ShowFruits(player);
        }
        m_macedoniaFruitSpawnerProvider = new MacedoniaFruitSpawnerProvider(
            arena.ListSpawnerAreas, Stats.secondsToUnlockSpawnPosition, Stats.distanceLockedAroundSpawnPosition);
        PreparePools(arena);
        m_macedoniaBar = Scenes.FindComponent<MacedoniaBar>(includeInactive: true);
        m_macedoniaBar?.Clear();
        m_macedoniaBar?.Show(true);
        ExplainOnce();
        // A configuration without sudden death has no countdown; the match is planned as long as it would be.
        var stages = MacedoniaSpawnFruitStage.ExtractStagesToSpawnFruits(Stats, Settings.general.suddenDeathTimer);
        m_spawnCoroutine = monoAsyncProcessor!.StartCoroutine(LetFruitsFall(stages));
    }

    protected override void Clear()
    {
        GameManager.Instance?.playerStatusBarPanel?.HideTooltip();
        // The coroutine has to stop before ClearItems, which empties the dictionary and drops the
        // pools that Advance relies on.
        m_spawnCoroutine?.Stop();
        m_spawnCoroutine = null;
        ClearItems();
        m_macedoniaFruitSpawnerProvider?.Clear();
        m_macedoniaFruitSpawnerProvider = null;
        m_macedoniaBar?.Show(false);
        m_macedoniaBar = null;
    }

    private static PlayerStatusBar? GetStatusBar(PlayerManager player) => GUIManager.instance?.GetPlayerStatusBar(player.index);

    private void ShowFruits(PlayerManager player) =>
        GetStatusBar(player)?.MacedoniaPlayerStatusBar.SetMacedoniaItems(player.Fruits, Stats.fruitAmountToWin);

    /// <summary>In the first match of this mode a player is told what to do.</summary>
    private void ExplainOnce()
    {
        var progress = MetagameInfo.Instance.PlayerProgress;
        // The pattern also turns away a null record, so without progress data nothing is shown or
        // saved.
        if (progress.GetSimpleProgressData() is not { macedoniaTutorialCompleted: false } record)
            return;
        GameManager.Instance?.playerStatusBarPanel?.ShowToolTipText(TutorialCallout, Stats.secondsToShowTooltipTutorial, showAnimation: true);
        record.macedoniaTutorialCompleted = true;
        progress.SaveToPrefs(false);
    }

    private IEnumerator LetFruitsFall(List<MacedoniaSpawnFruitStage> stages)
    {
        while (true)
        {
            // Without a timer object the plan runs at once; with one it waits until the countdown
            // has started to fall.
            var hasBegun = SuddenDeathTimer.Instance is not { } timer || timer.secondsLeft < timer.secondsTotal;
            if (hasBegun && !pauseGameProcessor!.IsPaused)
                for (var i = 0; i < stages.Count; i++)
                    if (!stages[i].spawned)
                        Advance(stages[i], i);
            yield return null;
        }
    }

    private void Advance(MacedoniaSpawnFruitStage stage, int index)
    {
        stage.secondsToStart -= Time.Delta;
        if (!stage.warning)
        {
            stage.secondsToWarn -= Time.Delta;
            if (stage.secondsToWarn <= 0)
                SpawnTimer(stage, index);
        }
        // This comes after the warning step because SpawnFruit looks up the mark that SpawnTimer
        // stored. With a warning time of 0 both are due in the same frame, and the return below
        // then comes before the division.
        if (stage.secondsToStart <= 0)
            SpawnFruit(stage);
        if (!stage.warning)
            return;
        stage.warningSeconds -= Time.Delta;
        // With 3 seconds of warning and 1.5 left, the ring stands at 0.5. A fruit due 1 second
        // into the match has only 1 of the 3 seconds, so its ring begins about two thirds full.
        m_fruitTimerDictionary[stage].SetTimePercent(1 - stage.warningSeconds / Stats.secondsToWarnSpawnFruit);
    }
}
