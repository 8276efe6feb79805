namespace Mirelo;

// The hint at the artefact's button, once in a player's life.
public static partial class ArtefactTutorialController
{
    private const string GameplayStepName = "gameplay_info";

    public static bool DidShowGameplayTutorial() => Progress.GetArtefactProgressData().hasSeenGameplayTutorial;

    public static void OnGameplayTooltipShown()
    {
        AnalyticsController.Instance.OnTutorialStepStarted(GameplayStepName, isArtefactsTutorial: true);
        Progress.GetArtefactProgressData().hasSeenGameplayTutorial = true;
        Progress.SaveToPrefs(false);
    }

    public static void OnGameplayTooltipHidden() =>
        AnalyticsController.Instance.OnTutorialStepFinished(GameplayStepName, isArtefactsTutorial: true);
}
