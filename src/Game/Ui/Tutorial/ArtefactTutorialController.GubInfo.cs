namespace Mirelo;

// The page of a Gub brings the first artefact, and its details explain how artefacts grow.
public static partial class ArtefactTutorialController
{
    public static bool CanStartTutorial() => GetCurrentStep() is ArtefactTutorialStep.NotStarted or ArtefactTutorialStep.CanShortcut;

    public static bool NeedShowInitialPopup() => GetCurrentStep() is ArtefactTutorialStep.ReadyToShowInit or ArtefactTutorialStep.CanShortcut;

    public static bool NeedShowArtefactPopup() => GetCurrentStep() == ArtefactTutorialStep.InitialRewardGiven;

    /// <summary>A present to begin with, one thing after another.</summary>
    public static List<Reward> GetInitialRewards()
    {
        var settings = Settings.artefactSettings;
        var reward = new Reward();
        reward.AddArtefact(settings.initialArtefact);
        reward.AddArtefactShards(settings.initialArtefact, settings.initialArtefactShards);
        reward.AddCurrency(CurrencyType.MagicCurrency, settings.initialMagicCurrency);
        return reward.SplitSorted();
    }

    /// <summary>Whoever has a slot needn't be led to the Gub any more.</summary>
    public static void OnArtefactSlotUnlocked()
    {
        if (!CanStartTutorial())
            return;
        Progress.GetArtefactProgressData().completedTutorialStep = ArtefactTutorialStep.ReadyToShowInit;
        Progress.SaveToPrefs(false);
    }

    public static void OnInitialGubInfoPopup() => AnalyticsStartTutorialStep(ArtefactTutorialStep.ReadyToShowInit);

    public static void OnInitialRewardGiven()
    {
        FinishStep(ArtefactTutorialStep.ReadyToShowInit, next: ArtefactTutorialStep.InitialRewardGiven);
        AnalyticsStartTutorialStep(ArtefactTutorialStep.InitialRewardGiven);
    }

    public static void OnInitialRewardFinished() => AnalyticsFinishTutorialStep(ArtefactTutorialStep.InitialRewardGiven);

    public static void OnAfterGachaStarted() => AnalyticsStartTutorialStep(ArtefactTutorialStep.AfterGachaPopup);

    public static void OnAfterGachaFinished() => AnalyticsFinishTutorialStep(ArtefactTutorialStep.AfterGachaPopup);

    public static void OnArtefactPopupStarted() => AnalyticsStartTutorialStep(ArtefactTutorialStep.ArtefactDetailsShown);

    public static void OnArtefactPopupShown() => FinishStep(ArtefactTutorialStep.ArtefactDetailsShown, next: ArtefactTutorialStep.ArtefactDetailsShown);
}
