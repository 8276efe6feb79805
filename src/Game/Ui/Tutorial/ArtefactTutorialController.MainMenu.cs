/*
 * Serves the main menu at two points of the stored progress: CanShortcut asks for the
 * introduction, ArtefactDetailsShown for the later tour. At each, the menu asks a NeedShow method,
 * reports the start, and calls the matching Shown method, which stores the step that makes the
 * question false.
 */
namespace Mirelo;

// The main menu introduces the artefacts, and later shows where they all are.
public static partial class ArtefactTutorialController
{
    /// <summary>For players who had what unlocks the artefacts before there were any.</summary>
    public static void CheckShortcutConditions() => UnlockFeatureIf(() =>
        MasteryManager.GetTotalMasteryPoints() >= Settings.artefactSettings.featureUnlockTrophies
        || IsUnlockedByMap()
        || Progress.GetUnlockedGubs().Any(HasSlotsToUnlock));

    public static bool NeedShowInitialMainMenu() => GetCurrentStep() == ArtefactTutorialStep.CanShortcut;

    public static void OnShowInitialMainMenu() => AnalyticsStartTutorialStep(ArtefactTutorialStep.CanShortcut);

    public static void OnMainMenuInitShown() => FinishStep(ArtefactTutorialStep.CanShortcut, next: ArtefactTutorialStep.ReadyToShowInit);

    public static bool NeedShowMainMenuTutorial() => GetCurrentStep() == ArtefactTutorialStep.ArtefactDetailsShown;

    public static void OnMainMenuInfoStarted() => AnalyticsStartTutorialStep(ArtefactTutorialStep.MainMenuTutorialShown);

    public static void OnMainMenuTutorialShown() => FinishStep(ArtefactTutorialStep.MainMenuTutorialShown, next: ArtefactTutorialStep.MainMenuTutorialShown);

    /// <summary>
    /// The world setting is one above the index: a setting of 3 asks for world 2.
    /// </summary>
    private static bool IsUnlockedByMap() => HexMapSettings.IsEnabled
        ? HexMapProgress.IslandIsUnlockedById(Settings.artefactSettings.featureUnlockIsland)
        : Progress.IsWorldIntroduced(Settings.artefactSettings.featureUnlockWorld - 1);

    /// <summary>
    /// Both kinds count together, so one hidden active and one hidden passive slot are enough.
    /// </summary>
    private static bool HasSlotsToUnlock(GubRaceID race)
    {
        var slots = MetagameInfo.Instance.GubsData.GetArtefactStats(race, Progress.GetGubLevel(race), false, false);
        return slots.hiddenActiveSlots + slots.hiddenPassiveSlots >= 2;
    }

    /// <summary>
    /// The finished step and the stored one can differ: after the menu's introduction CanShortcut
    /// is reported, but ReadyToShowInit is stored.
    /// </summary>
    private static void FinishStep(ArtefactTutorialStep step, ArtefactTutorialStep next)
    {
        AnalyticsFinishTutorialStep(step);
        Progress.GetArtefactProgressData().completedTutorialStep = next;
        Progress.SaveToPrefs(false);
    }
}
