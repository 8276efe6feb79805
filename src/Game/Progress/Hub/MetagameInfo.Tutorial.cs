/*
 * Treats the tutorial as one stored stage number that indexes the list of stages; whether it is
 * finished and which entry applies are worked out from that number at each read.
 */
namespace Mirelo;

public partial class MetagameInfo
{
    private static TutorialSettings[] Tutorials => GubAssetsDatabase.Instance.tutorialDatabase.tutorials;

    /// <summary>The number of stages passed. It never goes down.</summary>
    public int CurrentTutorialStage
    {
        get => Simple.tutorialStageNumber;
        set
        {
            PlayerProgressManager.SetCurrentTutorialStage(PlayerProgress.PlayerProgressData, value, dontPostAnalytics: false);
            Save();
        }
    }

    public bool TutorialStagesFinished => CurrentTutorialStage >= Tutorials.Length;

    public bool IsTutorialFinished => TutorialStagesFinished;

    /// <summary>
    /// Null outside the list. With three stages, stage 0 has no previous entry, and stage 3 means
    /// finished: no current entry, and the previous one is the last.
    /// </summary>
    public TutorialSettings? CurrentTutorialEntry => Tutorials.ElementAtOrDefault(CurrentTutorialStage);

    public TutorialSettings? PreviousTutorialEntry => Tutorials.ElementAtOrDefault(CurrentTutorialStage - 1);

    /// <summary>The caller saves.</summary>
    public void ForceSkipTutorial() =>
        PlayerProgressManager.ForceSkipTutorial(PlayerProgress.PlayerProgressData, dontPostAnalytics: false);
}
