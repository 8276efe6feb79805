namespace Mirelo;

/// <summary>Introduces the artefacts, step by step. Until it has left its first step, they are locked for the player.</summary>
public static partial class ArtefactTutorialController
{
    private static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    public static ArtefactTutorialStep GetCurrentStep() => Progress.GetArtefactProgressData().completedTutorialStep;

    public static bool IsFeatureUnlocked() => GetCurrentStep() != ArtefactTutorialStep.NotStarted;

    public static void OnMasteryPointsChanged() =>
        UnlockFeatureIf(() => MasteryManager.GetTotalMasteryPoints() >= Settings.artefactSettings.featureUnlockTrophies);

    public static void OnWorldUnlocked(WorldUnlocked message) =>
        UnlockFeatureIf(() => !HexMapSettings.IsEnabled
            && Progress.GetWorldInd(message.worldId) >= Settings.artefactSettings.featureUnlockWorld - 1);

    public static void OnHexMapIslandUnlocked(OnHexMapIslandUnlocked message) =>
        UnlockFeatureIf(() => HexMapSettings.IsEnabled && message.islandId == Settings.artefactSettings.featureUnlockIsland);

    private static void UnlockFeatureIf(Func<bool> condition)
    {
        if (IsFeatureUnlocked() || !condition())
            return;
        Progress.GetArtefactProgressData().completedTutorialStep = ArtefactTutorialStep.CanShortcut;
        Progress.SaveToPrefs(false);
    }
}
