/*
 * Moves the tutorial stage of the given document forward, which need not be the live one, and
 * announces the end when the last stage is reached.
 */
namespace Mirelo;

public partial class PlayerProgressManager
{
    /// <summary>The stage never goes down. The caller saves.</summary>
    public static void SetCurrentTutorialStage(PlayerProgressData document, int value, bool dontPostAnalytics)
    {
        var progress = document.simpleProgressData;
        // This also keeps the end from being announced twice: with 5 stages, going from 4 to 5
        // raises it, and another 5 returns here.
        if (progress.tutorialStageNumber >= value)
            return;
        if (value == GubAssetsDatabase.Instance.NumTutorialStages() && !dontPostAnalytics)
        {
            EventManager.Instance.Raise(new TutorialEnd());
            AnalyticsController.Instance.OnTutorialFinished(isArtefactsTutorial: false);
        }
        progress.tutorialStageNumber = Math.Max(0, value);
    }

    public static void ForceSkipTutorial(PlayerProgressData document, bool dontPostAnalytics) =>
        SetCurrentTutorialStage(document, GubAssetsDatabase.Instance.NumTutorialStages(), dontPostAnalytics);
}
