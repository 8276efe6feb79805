using System.Collections;

namespace Mirelo;

/// <summary>In announced stages everybody's mana comes back faster.</summary>
public class FasterGameModeController : GameModeController
{
    /// <summary>A stage that ends so shortly before the next one lasts until then.</summary>
    private const float ShortestGap = 1;

    private GameModesStageCountdownController? m_gameModesStageCountdownController;
    private IFasterGameModeManaBarController? m_fasterGameModeManaBarController;
    private Routine? m_fasterCoroutine;
    private int m_currentFasterStage;
    private float m_secondsToNextStage;
    private float m_secondsCurrentStage;
    private bool m_isAnnounced;
    private float m_currentStageRegenerationRate;

    /// <summary>How fast mana comes back now.</summary>
    public float CurrentRate => m_currentStageRegenerationRate;

    private bool IsStageAwaited => m_currentFasterStage < Stats.listFasterStages.Count;

    private FasterGameModeStats Stats => (FasterGameModeStats)GameModeStats;

    protected override void Run()
    {
        m_currentStageRegenerationRate = Stats.commonManaRegenerationRate;
        if (GUIManager.instance is { } gui)
        {
            m_gameModesStageCountdownController = gui.GetGameModesStageCountdown();
            m_gameModesStageCountdownController.Setup(pauseGameProcessor!);
            m_fasterGameModeManaBarController = gui.m_manaBar.FasterGameModeManaBarController;
            m_fasterGameModeManaBarController.Setup(gui.m_manaBar, gui.m_manaBar.Object, pauseGameProcessor!);
        }
        Stats.listFasterStages.Sort((a, b) => a.secondsToStart.CompareTo(b.secondsToStart));
        m_fasterCoroutine = monoAsyncProcessor!.StartCoroutine(RunStages());
    }

    protected override void Clear()
    {
        SetManaRegenerationMultiplier(1);
        m_fasterCoroutine?.Stop();
        m_fasterCoroutine = null;
        m_gameModesStageCountdownController?.Clear();
        m_gameModesStageCountdownController = null;
        m_fasterGameModeManaBarController?.Clear();
        m_fasterGameModeManaBarController = null;
    }

    /// <summary>The one in force now, without its decimals.</summary>
    protected override int GetMaxManaMultiplier() => (int)m_currentStageRegenerationRate;

    private IEnumerator RunStages()
    {
        SetManaRegenerationMultiplier(Stats.commonManaRegenerationRate);
        var stages = Stats.listFasterStages;
        if (stages.Count == 0)
            yield break;
        (m_currentFasterStage, m_secondsToNextStage, m_secondsCurrentStage, m_isAnnounced) = (0, stages[0].secondsToStart, 0, false);
        while (IsStageAwaited || m_secondsCurrentStage > 0)
        {
            if (!pauseGameProcessor!.IsPaused)
            {
                if (IsStageAwaited)
                    AwaitStage(stages);
                if (m_secondsCurrentStage > 0)
                    RunStage();
            }
            yield return null;
        }
    }

    private void AwaitStage(List<FasterStage> stages)
    {
        m_secondsToNextStage -= Time.Delta;
        if (!m_isAnnounced && m_secondsToNextStage <= Stats.secondsToWarnFasterStage)
        {
            m_isAnnounced = true;
            m_gameModesStageCountdownController?.Announce(GameModeType.Faster, m_secondsToNextStage, Stats.secondsToWarnAfterZeroCountdown);
        }
        if (m_secondsToNextStage > 0)
            return;
        var stage = stages[m_currentFasterStage++];
        StartFasterStage(stage);
        (m_secondsCurrentStage, m_isAnnounced) = (stage.secondsDuration, false);
        if (IsStageAwaited)
            m_secondsToNextStage += stages[m_currentFasterStage].secondsToStart - stage.secondsToStart;
    }

    private void RunStage()
    {
        m_secondsCurrentStage -= Time.Delta;
        if (m_secondsCurrentStage <= 0 && !(IsStageAwaited && m_secondsToNextStage <= ShortestGap))
            StopFasterStage();
    }

    private void StartFasterStage(FasterStage stage)
    {
        m_currentStageRegenerationRate = stage.manaRegenerationRate;
        SetManaRegenerationMultiplier(stage.manaRegenerationRate);
        m_fasterGameModeManaBarController?.Show(true);
    }

    private void StopFasterStage()
    {
        m_fasterGameModeManaBarController?.Show(false);
        SetManaRegenerationMultiplier(Stats.commonManaRegenerationRate);
        m_currentStageRegenerationRate = Stats.commonManaRegenerationRate;
    }

    private void SetManaRegenerationMultiplier(float multiplier)
    {
        m_fasterGameModeManaBarController?.SetFasterMultiplier(multiplier);
        foreach (var player in playerManagersProvider!.GetPlayerManagerList())
            player.SetExternalManaRegenerationMultiplier(multiplier);
    }
}
