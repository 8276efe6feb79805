using System.Collections;

namespace Mirelo;

/// <summary>
/// Rules with stages. Each is announced on the display, begins at its time and ends after its duration; the next one may
/// begin before that. A mode hands its stages to <see cref="StartStages"/> and says what each of the three moments means.
/// </summary>
public abstract class StagedGameModeController<TStage> : GameModeController where TStage : GameModeStage
{
    private Routine? m_stagesCoroutine;
    private List<TStage> m_stages = [];
    private float m_secondsToWarn;
    private int m_nextStage;
    private float m_secondsCurrentStage;

    /// <summary>For the announcements.</summary>
    protected GameModesStageCountdownController? StageCountdown { get; private set; }

    protected bool IsStageAwaited => m_nextStage < m_stages.Count;

    protected bool IsStageRunning => m_secondsCurrentStage > 0;

    protected bool IsNextStageAnnounced { get; private set; }

    protected float SecondsToNextStage { get; private set; }

    /// <summary>From the stage before it, or from the start of the match.</summary>
    protected float TotalSecondsToNextStage { get; private set; }

    protected abstract void OnStageAnnounced(TStage stage);

    protected abstract void OnStageBegun(TStage stage);

    protected abstract void OnStageEnded();

    /// <param name="secondsToWarn">So long before a stage it is announced.</param>
    protected void StartStages(List<TStage> stages, float secondsToWarn)
    {
        StageCountdown = GUIManager.instance?.GetGameModesStageCountdown();
        StageCountdown?.Setup(pauseGameProcessor!);
        (m_stages, m_secondsToWarn) = (stages, secondsToWarn);
        m_stages.Sort((a, b) => a.secondsToStart.CompareTo(b.secondsToStart));
        if (IsStageAwaited)
            SecondsToNextStage = TotalSecondsToNextStage = m_stages[0].secondsToStart;
        m_stagesCoroutine = monoAsyncProcessor!.StartCoroutine(RunStages());
    }

    protected void StopStages()
    {
        m_stagesCoroutine?.Stop();
        m_stagesCoroutine = null;
        StageCountdown?.Clear();
        StageCountdown = null;
    }

    private IEnumerator RunStages()
    {
        while (IsStageAwaited || IsStageRunning)
        {
            if (!pauseGameProcessor!.IsPaused)
            {
                if (IsStageAwaited)
                    AwaitStage();
                if (IsStageRunning)
                    RunStage();
            }
            yield return null;
        }
    }

    private void AwaitStage()
    {
        var stage = m_stages[m_nextStage];
        SecondsToNextStage -= Time.Delta;
        if (!IsNextStageAnnounced && SecondsToNextStage <= m_secondsToWarn)
        {
            IsNextStageAnnounced = true;
            OnStageAnnounced(stage);
        }
        if (SecondsToNextStage > 0)
            return;
        OnStageBegun(stage);
        (m_secondsCurrentStage, IsNextStageAnnounced) = (stage.secondsDuration, false);
        m_nextStage++;
        if (IsStageAwaited)
            SecondsToNextStage = TotalSecondsToNextStage = SecondsToNextStage + m_stages[m_nextStage].secondsToStart - stage.secondsToStart;
    }

    private void RunStage()
    {
        m_secondsCurrentStage -= Time.Delta;
        if (!IsStageRunning)
            OnStageEnded();
    }
}
