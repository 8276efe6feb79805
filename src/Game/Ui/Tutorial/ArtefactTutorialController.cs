/*
 * Keeps the tutorial's progress in the player's saved artefact data and decides when it may begin.
 * Trophies, worlds or map islands each bring a condition to UnlockFeatureIf, which moves
 * NotStarted to CanShortcut; the screens then carry the stored step on. Starts and finishes go to
 * analytics under fixed names. The battle hint has its own flag, so the end is checked from both
 * sides.
 */
namespace Mirelo;

/// <summary>Introduces the artefacts, step by step. Until it has left its first step, they are locked for the player.</summary>
public static partial class ArtefactTutorialController
{
    private static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    public static ArtefactTutorialStep GetCurrentStep() => Progress.GetArtefactProgressData().completedTutorialStep;

    public static bool IsFeatureUnlocked() => GetCurrentStep() != ArtefactTutorialStep.NotStarted;

    public static void OnMasteryPointsChanged() =>
        UnlockFeatureIf(() => MasteryManager.GetTotalMasteryPoints() >= Settings.artefactSettings.featureUnlockTrophies);

    /// <summary>
    /// Worlds count only while the hex map is off; with it on, the island's message decides. A
    /// later world unlocks too, so with a setting of 3 any index from 2 up will do.
    /// </summary>
    public static void OnWorldUnlocked(WorldUnlocked message) =>
        UnlockFeatureIf(() => !HexMapSettings.IsEnabled
            && Progress.GetWorldInd(message.worldId) >= Settings.artefactSettings.featureUnlockWorld - 1);

    public static void OnHexMapIslandUnlocked(OnHexMapIslandUnlocked message) =>
        UnlockFeatureIf(() => HexMapSettings.IsEnabled && message.islandId == Settings.artefactSettings.featureUnlockIsland);

    /// <summary>The hint at the artefact's button in the battle, once in a player's life.</summary>
    public static bool DidShowGameplayTutorial() => Progress.GetArtefactProgressData().hasSeenGameplayTutorial;

    public static void OnGameplayTooltipShown()
    {
        AnalyticsStartTutorialStep(ArtefactTutorialStep.GameplayHint);
        // Must be set before CheckTutorialCompletion reads it, or a hint that comes after the
        // tribe step would not report the end.
        Progress.GetArtefactProgressData().hasSeenGameplayTutorial = true;
        Progress.SaveToPrefs(false);
        CheckTutorialCompletion();
    }

    public static void AnalyticsStartTutorialStep(ArtefactTutorialStep step) =>
        AnalyticsController.Instance.OnTutorialStepStarted(AnalyticsName(step), isArtefactsTutorial: true);

    public static void AnalyticsFinishTutorialStep(ArtefactTutorialStep step) =>
        AnalyticsController.Instance.OnTutorialStepFinished(AnalyticsName(step), isArtefactsTutorial: true);

    /// <summary>The hint in the battle may come before or after the other last step.</summary>
    private static void CheckTutorialCompletion()
    {
        if (DidShowGameplayTutorial() && GetCurrentStep() == ArtefactTutorialStep.TribeTutorialShown)
            AnalyticsController.Instance.OnTutorialFinished(isArtefactsTutorial: true);
    }

    /// <summary>
    /// These names are what analytics receives, so renaming an enum member leaves them unchanged.
    /// NotStarted has none and gives an empty text.
    /// </summary>
    private static string AnalyticsName(ArtefactTutorialStep step) => step switch
    {
        ArtefactTutorialStep.CanShortcut => "initial_main_menu",
        ArtefactTutorialStep.ReadyToShowInit => "initial_gub_info",
        ArtefactTutorialStep.InitialRewardGiven => "initial_free_reward",
        ArtefactTutorialStep.AfterGachaPopup => "after_gacha_popup",
        ArtefactTutorialStep.ArtefactDetailsShown => "artefact_detail_screen",
        ArtefactTutorialStep.MainMenuTutorialShown => "main_menu_info",
        ArtefactTutorialStep.TribeTutorialShown => "tribe_info",
        ArtefactTutorialStep.GameplayHint => "gameplay_info",
        _ => "",
    };

    /// <summary>
    /// The condition runs only while the artefacts are still locked, so a repeated message can't
    /// throw a player at a later step back to CanShortcut.
    /// </summary>
    private static void UnlockFeatureIf(Func<bool> condition)
    {
        if (IsFeatureUnlocked() || !condition())
            return;
        Progress.GetArtefactProgressData().completedTutorialStep = ArtefactTutorialStep.CanShortcut;
        Progress.SaveToPrefs(false);
    }
}
