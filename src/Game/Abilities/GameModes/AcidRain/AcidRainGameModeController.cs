using System.Collections;

namespace Mirelo;

/// <summary>
/// Acid rain falls in announced stages and hits whoever stands in the open with no other Gub above it. Here is when it
/// rains; <see cref="AcidRainExposure"/> knows who gets wet, and AcidRainGameModeController.Hits.cs what it does to them.
/// </summary>
public partial class AcidRainGameModeController : GameModeController, IAcidRainTimeLeftStageProvider
{
    /// <summary>The sky is told to stop, so it only has to last longer than the stage.</summary>
    private const float MuchLonger = 999;

    private Routine? m_acidRainStagesCoroutine;
    private Routine? m_acidRainingCoroutine;
    private GameModesStageCountdownController? m_gameModesStageCountdownController;
    private IAcidRainArenaProvider? m_acidRainArenaProvider;
    private AcidRainStage? m_currentRainStage;
    private float m_secondsToNextRainStage;
    private float m_secondsCurrentRain;
    private float m_totalSecondsNextRainStage;
    private bool m_waitingNextRainStage;
    private bool m_isWarning;

    public IAcidRainArenaProvider? AcidRainArenaProvider => m_acidRainArenaProvider;

    public float CurrentSecondsNextRainStage => m_secondsCurrentRain > 0 ? 0 : m_waitingNextRainStage ? m_secondsToNextRainStage : float.MaxValue;

    public float TotalSecondsNextRainStage => m_waitingNextRainStage ? m_totalSecondsNextRainStage : float.MaxValue;

    private AcidRainGameModeStats Stats => (AcidRainGameModeStats)GameModeStats;

    protected override void Run()
    {
        m_acidRainArenaProvider = arenaProvider!.CurrentArena?.GetInChildren<IAcidRainArenaProvider>();
        if (m_acidRainArenaProvider == null)
        {
            Log.Error("[AcidRainGameModeController] The arena doesn't tell where rain reaches the ground");
            return;
        }
        m_acidRainArenaProvider.AcidRainMonoPoolShrinkVFX.Init(50, 5, 10);
        m_gameModesStageCountdownController = GUIManager.instance?.GetGameModesStageCountdown();
        m_gameModesStageCountdownController?.Setup(pauseGameProcessor!);
        Stats.listAcidRainStages.Sort((a, b) => a.secondsToStart.CompareTo(b.secondsToStart));
        m_acidRainStagesCoroutine = monoAsyncProcessor!.StartCoroutine(RunStages());
    }

    protected override void Clear()
    {
        m_acidRainStagesCoroutine?.Stop();
        m_acidRainStagesCoroutine = null;
        m_gameModesStageCountdownController?.Clear();
        m_gameModesStageCountdownController = null;
        StopRaining();
        skyEffectsProvider?.skyEffects?.CancelAcidRainSkyDark();
        ForgetHits();
        m_acidRainArenaProvider?.AcidRainMonoPoolShrinkVFX.Clear();
        m_acidRainArenaProvider?.Clear();
        m_acidRainArenaProvider = null;
    }

    protected override int GetMaxManaMultiplier() => 0;

    private IEnumerator RunStages()
    {
        var stages = Stats.listAcidRainStages;
        if (stages.Count == 0)
            yield break;
        var next = 0;
        (m_waitingNextRainStage, m_isWarning, m_secondsCurrentRain) = (true, false, 0);
        m_secondsToNextRainStage = m_totalSecondsNextRainStage = stages[0].secondsToStart;
        while (m_waitingNextRainStage || m_secondsCurrentRain > 0)
        {
            if (!pauseGameProcessor!.IsPaused)
            {
                if (m_waitingNextRainStage)
                    AwaitRain(stages, ref next);
                if (m_secondsCurrentRain > 0)
                    LetItRain();
            }
            yield return null;
        }
    }

    private void AwaitRain(List<AcidRainStage> stages, ref int next)
    {
        m_secondsToNextRainStage -= Time.Delta;
        if (!m_isWarning && m_secondsToNextRainStage <= Stats.secondsToWarnRainEffect)
            Warn(stages[next]);
        if (m_secondsToNextRainStage > 0)
            return;
        var stage = stages[next++];
        StartRaining(stage);
        (m_secondsCurrentRain, m_isWarning) = (stage.secondsDuration, false);
        m_waitingNextRainStage = next < stages.Count;
        if (m_waitingNextRainStage)
            m_secondsToNextRainStage = m_totalSecondsNextRainStage = stages[next].secondsToStart - stage.secondsToStart + m_secondsToNextRainStage;
    }

    private void LetItRain()
    {
        m_secondsCurrentRain -= Time.Delta;
        if (m_secondsCurrentRain > 0)
            return;
        StopRaining();
        // The darkness may already belong to the next rain.
        if (!m_isWarning)
            skyEffectsProvider!.skyEffects?.CancelAcidRainSkyDark();
    }

    private void Warn(AcidRainStage stage)
    {
        m_isWarning = true;
        skyEffectsProvider!.skyEffects?.MakeSkyAcidRainDark((Stats.secondsToWarnRainEffect + stage.secondsDuration) * MuchLonger);
        m_gameModesStageCountdownController?.Announce(GameModeType.AcidRain, m_secondsToNextRainStage, Stats.secondsToWarnAfterZeroCountdown);
    }

    private void StartRaining(AcidRainStage stage)
    {
        StopRaining();
        skyEffectsProvider!.skyEffects?.MakeSkyAcidRaining(stage.secondsDuration * MuchLonger);
        m_currentRainStage = stage;
        m_acidRainingCoroutine = monoAsyncProcessor!.StartCoroutine(HitTheExposed());
    }

    private void StopRaining()
    {
        m_acidRainingCoroutine?.Stop();
        m_acidRainingCoroutine = null;
        skyEffectsProvider?.skyEffects?.CancelSkyAcidRaining();
        m_currentRainStage = null;
    }
}
