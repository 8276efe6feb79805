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
    private float m_currentStageRegenerationRate;

    /// <summary>How fast mana comes back now.</summary>
    public float CurrentRate => m_currentStageRegenerationRate;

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
        m_currentFasterStage = 0;
        var (secondsToNext, secondsLeft, isAnnounced) = (stages[0].secondsToStart, 0f, false);
        while (m_currentFasterStage < stages.Count || secondsLeft > 0)
        {
            if (pauseGameProcessor!.IsPaused)
            {
                yield return null;
                continue;
            }
            if (m_currentFasterStage < stages.Count)
            {
                secondsToNext -= Time.Delta;
                if (!isAnnounced && secondsToNext <= Stats.secondsToWarnFasterStage)
                {
                    isAnnounced = true;
                    m_gameModesStageCountdownController?.Announce(GameModeType.Faster, secondsToNext, Stats.secondsToWarnAfterZeroCountdown);
                }
                if (secondsToNext <= 0)
                {
                    var stage = stages[m_currentFasterStage++];
                    StartFasterStage(stage);
                    (secondsLeft, isAnnounced) = (stage.secondsDuration, false);
                    if (m_currentFasterStage < stages.Count)
                        secondsToNext += stages[m_currentFasterStage].secondsToStart - stage.secondsToStart;
                }
            }
            if (secondsLeft > 0)
            {
                secondsLeft -= Time.Delta;
                if (secondsLeft <= 0 && (m_currentFasterStage == stages.Count || secondsToNext > ShortestGap))
                    StopFasterStage();
            }
            yield return null;
        }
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
