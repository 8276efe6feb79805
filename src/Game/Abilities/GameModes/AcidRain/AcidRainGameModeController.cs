namespace Mirelo;

/// <summary>
/// Acid rain falls in announced stages and hits whoever stands in the open with no other Gub above it. Here is when it
/// rains; <see cref="AcidRainExposure"/> knows who gets wet, and AcidRainGameModeController.Hits.cs what it does to them.
/// </summary>
public partial class AcidRainGameModeController : StagedGameModeController<AcidRainStage>, IAcidRainTimeLeftStageProvider
{
    /// <summary>The sky is told to stop, so it only has to last longer than the stage.</summary>
    private const float MuchLonger = 999;

    private Routine? m_acidRainingCoroutine;
    private IAcidRainArenaProvider? m_acidRainArenaProvider;
    private AcidRainStage? m_currentRainStage;

    public IAcidRainArenaProvider? AcidRainArenaProvider => m_acidRainArenaProvider;

    public float CurrentSecondsNextRainStage => IsStageRunning ? 0 : IsStageAwaited ? SecondsToNextStage : float.MaxValue;

    public float TotalSecondsNextRainStage => IsStageAwaited ? TotalSecondsToNextStage : float.MaxValue;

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
        StartStages(Stats.listAcidRainStages, Stats.secondsToWarnRainEffect);
    }

    protected override void Clear()
    {
        StopStages();
        StopRaining();
        skyEffectsProvider?.skyEffects?.CancelAcidRainSkyDark();
        ForgetHits();
        m_acidRainArenaProvider?.AcidRainMonoPoolShrinkVFX.Clear();
        m_acidRainArenaProvider?.Clear();
        m_acidRainArenaProvider = null;
    }

    protected override void OnStageAnnounced(AcidRainStage stage)
    {
        skyEffectsProvider!.skyEffects?.MakeSkyAcidRainDark((Stats.secondsToWarnRainEffect + stage.secondsDuration) * MuchLonger);
        StageCountdown?.Announce(GameModeType.AcidRain, SecondsToNextStage, Stats.secondsToWarnAfterZeroCountdown);
    }

    protected override void OnStageBegun(AcidRainStage stage)
    {
        StopRaining();
        skyEffectsProvider!.skyEffects?.MakeSkyAcidRaining(stage.secondsDuration * MuchLonger);
        m_currentRainStage = stage;
        m_acidRainingCoroutine = monoAsyncProcessor!.StartCoroutine(HitTheExposed());
    }

    protected override void OnStageEnded()
    {
        StopRaining();
        // The darkness may already belong to the next rain.
        if (!IsNextStageAnnounced)
            skyEffectsProvider!.skyEffects?.CancelAcidRainSkyDark();
    }

    private void StopRaining()
    {
        m_acidRainingCoroutine?.Stop();
        m_acidRainingCoroutine = null;
        skyEffectsProvider?.skyEffects?.CancelSkyAcidRaining();
        m_currentRainStage = null;
    }
}
