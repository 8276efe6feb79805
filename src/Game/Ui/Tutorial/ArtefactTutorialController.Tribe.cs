namespace Mirelo;

// The popup that explains the tribes, shown with the first artefact that belongs to one.
public static partial class ArtefactTutorialController
{
    public static bool NeedShowTribeTutorial() => GetCurrentStep() == ArtefactTutorialStep.MainMenuTutorialShown;

    public static void OnTribePopupStarted() => AnalyticsStartTutorialStep(ArtefactTutorialStep.TribeTutorialShown);

    public static void OnTribeTutorialShown()
    {
        FinishStep(ArtefactTutorialStep.TribeTutorialShown, next: ArtefactTutorialStep.TribeTutorialShown);
        CheckTutorialCompletion();
    }
}
