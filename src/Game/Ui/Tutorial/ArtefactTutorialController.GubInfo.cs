namespace Mirelo;

// The page of a Gub brings the first artefact, and its details explain how artefacts grow.
public static partial class ArtefactTutorialController
{
    public static bool CanStartTutorial() => GetCurrentStep() is ArtefactTutorialStep.NotStarted or ArtefactTutorialStep.CanShortcut;

    public static bool NeedShowInitialPopup() => GetCurrentStep() is ArtefactTutorialStep.ReadyToShowInit or ArtefactTutorialStep.CanShortcut;

    public static bool NeedShowArtefactPopup() => GetCurrentStep() == ArtefactTutorialStep.InitialRewardGiven;

    /// <summary>A chest may have brought the one that is meant. Then it is the next of its kind that every Gub can wear.</summary>
    public static string GetFirstArtefact()
    {
        var (artefacts, meant) = (ArtefactManager.Instance, Settings.artefactSettings.initialArtefact);
        if (!artefacts.IsArtefactUnlocked(meant))
            return meant;
        var isActive = artefacts.IsArtefactActive(meant);
        return Array.Find(Settings.artefacts, row => row.active == isActive && !artefacts.IsSpecificTribeId(row.tribe) && !artefacts.IsArtefactUnlocked(row.id))?.id ?? meant;
    }

    /// <summary>The Gub that plays, unless only another one has a slot for it.</summary>
    public static GubRaceID FindWearer()
    {
        var (artefacts, playing) = (ArtefactManager.Instance, MetagameInfo.Instance.PlayerGubSelected);
        var isActive = artefacts.IsArtefactActive(GetFirstArtefact());
        return Progress.GetUnlockedGubs().Prepend(playing).FirstOrDefault(race => artefacts.HaveAvailableSlots(race, isActive), playing);
    }

    /// <summary>A present to begin with, one thing after another.</summary>
    public static List<Reward> GetInitialRewards()
    {
        var (settings, artefact, reward) = (Settings.artefactSettings, GetFirstArtefact(), new Reward());
        if (!ArtefactManager.Instance.IsArtefactUnlocked(artefact))
            reward.AddArtefact(artefact);
        reward.AddArtefactShards(artefact, settings.initialArtefactShards);
        reward.AddCurrency(CurrencyType.MagicCurrency, settings.initialMagicCurrency);
        return reward.SplitSorted();
    }

    /// <summary>Whoever has a slot needn't be led to the Gub's page any more, unless it was trained in the collection or the tutorial leads away first.</summary>
    public static void OnArtefactSlotUnlocked()
    {
        if (!CanStartTutorial())
            return;
        Progress.GetArtefactProgressData().completedTutorialStep =
            MetagameInfo.Instance.TutorialStagesFinished && GubSelectionController.instance == null ? ArtefactTutorialStep.ReadyToShowInit : ArtefactTutorialStep.CanShortcut;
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
