using QModules.Analytics;

namespace Mirelo;

// Events of the tutorial and the main menu.
public partial class AnalyticsController
{
    public void OnTutorialStepStarted(string stepId, bool isArtefactsTutorial) =>
        LogEvent("TUTORIAL_STEP_STARTED", ("step", stepId), Stage(isArtefactsTutorial));

    public void OnTutorialStepFinished(string stepId, bool isArtefactsTutorial)
    {
        var parameters = Make(("step", stepId), Stage(isArtefactsTutorial));
        LogEvent("TUTORIAL_STEP_COMPLETED", parameters);
        LogEvent("TUTORIAL_STEP_COMPLETED", parameters, ETrackingEndpoint.ADJUST);
    }

    public void OnTutorialFinished(bool isArtefactsTutorial)
    {
        var parameters = Make(Stage(isArtefactsTutorial));
        LogEvent("TUTORIAL_TUTORIAL_COMPLETED", parameters);
        LogEvent("TUTORIAL_TUTORIAL_COMPLETED", parameters, ETrackingEndpoint.ADJUST);
        LogEvent("TUTORIAL_TUTORIAL_COMPLETED", parameters, ETrackingEndpoint.FIREBASE);
    }

    public void OnStageScreenShown() => LogEvent("STAGE_SCREEN_SHOWN");

    private static (string, object?) Stage(bool isArtefactsTutorial) => ("stage", isArtefactsTutorial ? "artefacts" : "core_gameplay");
}
