namespace Mirelo;

/// <summary>
/// The page of one Gub: itself, what it can do, what its levels bring, its artefacts. Here it is trained and chosen for play.
/// Whoever loads its scene may say before its start which Gub it shows; else it is the one that plays.
/// </summary>
public partial class GubInfoScreen : Component
{
    public enum PanelType { Details, Spells, Upgrades }

    public GubInfoPreview m_gubInfoPreview = null!;
    public UiRect m_popupsCanvas = null!;
    public Template<PopupGubArtefacts> m_popupGubArtefacts = null!;
    public Template<UpgradeGubPopup> m_gubUpgradedPopupTemplate = null!;
    public ArtefactVisualContainer m_artefactVisualContainer = null!;
    public Button m_artefactVisualContainerButton = null!;

    public Template<TutorialPopup> m_artefactTutrialPopup1 = null!;
    public Template<TutorialPopup> m_artefactTutrialPopup2 = null!;

    /// <summary>The upgrade waits for it.</summary>
    public Clip? m_clickBtnAnimationClip;

    /// <summary>Celebrates a new level.</summary>
    public Action? m_onUpgraded;

    private static readonly AppWide<Request> s_request = new(() => new Request());

    private GubRaceID m_gubRaceId;
    private bool m_setupFromOutside;
    private Routine? m_press;
    private string m_firstArtefact = "";
    private SceneLoad? m_sceneLoadingAO;

    public GubRaceID GubRaceID => m_setupFromOutside ? m_gubRaceId : Hub.PlayerGubSelected;

    private static MetagameInfo Hub => MetagameInfo.Instance;

    private static PlayerProgressManager Progress => Hub.PlayerProgress;

    private int Level => Progress.GetGubLevel(m_gubRaceId);

    /// <summary>The next page that wakes shows this Gub.</summary>
    public static void SetOverridedGubId(GubRaceID race) => s_request.Value.Race = race;

    /// <summary>Call it before the screen starts.</summary>
    public void SetupRaceId(GubRaceID race) => (m_setupFromOutside, m_gubRaceId) = (true, race);

    public void OnUpgradePressed()
    {
        if (m_sceneLoadingAO == null && GubLevelUp.IsPossible(m_gubRaceId) && GubLevelUp.HasShards(m_gubRaceId))
            this.DoAfterPress(ref m_press, m_clickBtnAnimationClip, DoUpgradeLogic);
    }

    public void OpenArtefactsPopup()
    {
        if (ArtefactTutorialController.IsFeatureUnlocked())
            m_popupGubArtefacts.Instantiate(m_popupsCanvas.Object).Init(m_gubRaceId, m_popupsCanvas.Object);
    }

    public void OnBackButtonPressed() =>
        Leave("GubSelectionScene", () => Scenes.FindComponent<GubSelectionController>()?.SelectGubOnStart(m_gubRaceId));

    /// <summary>The next screen reads who plays when it starts, right after this.</summary>
    public void OnSelectButtonPressed() => Leave("StageSelectScene", () => Hub.PlayerGubSelected = m_gubRaceId);

    protected override void OnCreated()
    {
        if (s_request.Value.Race is { } race)
            SetupRaceId(race);
        s_request.Value.Race = null;
    }

    protected override void OnStart()
    {
        SetupRaceId(GubRaceID);
        Hub.LastSelectedGub = m_gubRaceId;
        m_gubInfoPreview.Setup(m_gubRaceId);
        ShowArtefacts();
        m_artefactVisualContainerButton.Interactable = ArtefactTutorialController.IsFeatureUnlocked();
        FillPanels();
        SetupLvlUpPanel();
        EventManager.Instance.Raise(new GubInfoShown { gubRaceId = m_gubRaceId });
        // A locked Gub can neither be trained nor taken into battle; the stage waits for another.
        if (Hub.CurrentTutorialEntry is { tutorialProcessor: { } processor } entry && entry.IsGubInfoTutorial() && Progress.IsGubUnlocked(m_gubRaceId))
            processor.Instantiate(Object).Init();
        else
            TryShowArtefactTutorial();
    }

    protected override void OnEnabled() => this.Hear<SlotUnlocked>(OnSlotUnlocked);

    private void OnSlotUnlocked(SlotUnlocked message) => m_artefactVisualContainerButton.Interactable = ArtefactTutorialController.IsFeatureUnlocked();

    private void ShowArtefacts() => m_artefactVisualContainer.Init(m_gubRaceId, Level, null, tintPlates: false);

    private void DoUpgradeLogic()
    {
        if (GubLevelUp.TryBuy(m_gubRaceId) is not { } entry)
            return;
        SetupLvlUpPanel();
        UpdatePanel();
        GubLevelUp.Celebrate(m_gubRaceId, entry, m_gubUpgradedPopupTemplate, m_popupsCanvas.Object).AddCloseOrOkClickedAction(OnUpgradeClosed);
    }

    private void OnUpgradeClosed()
    {
        m_gubInfoPreview.OnUpgradeClosed();
        m_onUpgraded?.Invoke();
        UpdatePanel();
        TryShowArtefactTutorial();
    }

    /// <summary>A new player is led elsewhere first; the artefacts wait for the next visit.</summary>
    private void TryShowArtefactTutorial()
    {
        if (!Hub.TutorialStagesFinished || !ArtefactTutorialController.NeedShowInitialPopup())
            return;
        m_artefactTutrialPopup1.Instantiate(m_popupsCanvas.Object).AddCloseOrOkClickedAction(GiveFirstArtefact);
        ArtefactTutorialController.OnInitialGubInfoPopup();
    }

    private void GiveFirstArtefact()
    {
        m_firstArtefact = ArtefactTutorialController.GetFirstArtefact();
        RewardManager.Show(ArtefactTutorialController.GetInitialRewards(), ExplainFirstArtefact, "artefaacts_tutorial");
        ArtefactTutorialController.OnInitialRewardGiven();
    }

    private void ExplainFirstArtefact()
    {
        ArtefactTutorialController.OnInitialRewardFinished();
        if (!this.IsAlive())
            return;
        ShowArtefacts(); // a free slot tells that there is one for it
        m_artefactTutrialPopup2.Instantiate(m_popupsCanvas.Object).AddCloseOrOkClickedAction(ShowWhoCanWearIt);
        ArtefactTutorialController.OnAfterGachaStarted();
    }

    /// <summary>This Gub may have no slot yet, but another of the player's.</summary>
    private void ShowWhoCanWearIt()
    {
        ArtefactTutorialController.OnAfterGachaFinished();
        var wearers = Progress.GetUnlockedGubs().FindAll(race => ArtefactManager.Instance.CanInstallArtefactToGub(m_firstArtefact, race));
        if (wearers.Count == 0 || wearers.Contains(m_gubRaceId))
            return;
        SetOverridedGubId(wearers[0]);
        Scenes.Load(Scenes.Current.Name);
    }

    private void Leave(string sceneName, Action setUp)
    {
        if (m_sceneLoadingAO != null || Scenes.AreBeingReplaced)
            return;
        m_sceneLoadingAO = ScreenChange.GoTo(sceneName, Object.Scene, setUp);
        EventManager.Instance.Raise(new GubInfoClosed());
    }

    private sealed class Request
    {
        public GubRaceID? Race;
    }
}
