namespace Mirelo;

// The hint at the artefact's button, once in a player's life.
public static partial class ArtefactTutorialController
{
    public static bool DidShowGameplayTutorial() => Progress.GetArtefactProgressData().hasSeenGameplayTutorial;

    public static void OnGameplayTooltipShown()
    {
        AnalyticsStartTutorialStep(ArtefactTutorialStep.GameplayHint);
        Progress.GetArtefactProgressData().hasSeenGameplayTutorial = true;
        Progress.SaveToPrefs(false);
        CheckTutorialCompletion();
    }
}
