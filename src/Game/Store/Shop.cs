namespace Mirelo;

/// <summary>The screen of the shop.</summary>
public partial class Shop : Component
{
    public Template<UnlockGubPopup>? m_gubUnlockedPopupPrefab;
    public Template<TutorialPopup>? m_artefactTutorialPopup;
    public SceneObject m_popupCanvas = null!;

    public void OnBackButtonPressed()
    {
        // On a slow machine a double click comes in one frame, and the screen before would come twice.
        if (Scenes.AreComing)
            return;
        ShopManager.Instance.OnShopClosed();
        EventManager.Instance.Raise(new GoToLevelSelection());
    }

    public void OnRestorePurchasesButtonPressed() => ShopManager.Instance.RestorePurchasesAsync().Unattended();

    protected override void OnCreated()
    {
        if (MetagameInfo.Instance.CurrentTutorialEntry is { } stage && stage.IsShopTutorial())
            stage.tutorialProcessor?.Instantiate().Init();
    }

    protected override void OnEnabled()
    {
        this.Hear<GubUnlocked>(OnGubUnlocked);
        this.Hear<ArtefactUnlocked>(OnArtefactUnlocked);
    }

    private void OnGubUnlocked(GubUnlocked message) => m_gubUnlockedPopupPrefab?.Instantiate(m_popupCanvas).Init(message.gubRaceId);

    /// <summary>A chest may bring several at once; they are explained once.</summary>
    private void OnArtefactUnlocked(ArtefactUnlocked message)
    {
        if (!ArtefactTutorialController.NeedShowTribeTutorial() || !ArtefactManager.Instance.IsSpecificTribe(message.artefactId)
            || Scenes.FindComponent<TutorialPopup>() != null)
            return;
        m_artefactTutorialPopup?.Instantiate(m_popupCanvas).AddCloseOrOkClickedAction(ArtefactTutorialController.OnTribeTutorialShown);
        ArtefactTutorialController.OnTribePopupStarted();
    }
}
