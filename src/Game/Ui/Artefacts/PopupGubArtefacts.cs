/*
 * Manages what one Gub carries, with a row of slots and a list of artefacts. A press in either
 * opens PopupArtefactDetails, which calls back OnInstallPressed or UnequipArtefact. If a slot of
 * the right kind is free the artefact goes in directly; otherwise the popup remembers it and
 * enters SlotSelection, where the next fitting slot pressed takes it. A press on the cover gives
 * up the choice. Changes go through ArtefactManager first, and the slots are then rebuilt from it.
 */
namespace Mirelo;

/// <summary>
/// The artefacts of one Gub: its slots above, all artefacts below. One is put on by its details; when all slots are taken the
/// player chooses which to replace.
/// </summary>
public class PopupGubArtefacts : SimplePopup
{
    public enum PopupGubArtefactMode { Normal, SlotSelection }

    public Label m_titleText = null!;
    public GubCardVisual m_rarityVisuals = null!;
    public ArtefactsList m_artefactsList = null!;
    public ScrollView m_scrollView = null!;
    public SceneObject? m_scrollbar;
    public ArtefactVisualContainer m_slotContainer = null!;
    public Template<PopupArtefactDetails> m_popupArtefactDetails = null!;
    public ArtefactVisualSettings m_artefactVisualSettings = null!;

    /// <summary>Lies over the list while a slot is chosen.</summary>
    public CanvasGroup m_coverGroup = null!;
    public ClipPlayer? m_coverAnim;

    private GubRaceID m_gubRaceId;
    private int m_gubLevel;
    private SceneObject m_popupsCanvas = null!;
    private PopupGubArtefactMode m_mode;
    /// <summary>
    /// This and the flag below are only meaningful in SlotSelection, and must be set before that
    /// mode is entered.
    /// </summary>
    private string m_installingArtefactId = "";
    private bool m_installingArtefactActive;

    private static ArtefactManager Artefacts => ArtefactManager.Instance;

    public void Init(GubRaceID race, SceneObject popupsCanvas)
    {
        (m_gubRaceId, m_popupsCanvas) = (race, popupsCanvas);
        var hub = MetagameInfo.Instance;
        var tribe = hub.GubsData.GetArtefactStats(race, -1, false, false).tribe;
        var icon = m_artefactVisualSettings.GetTribeSettings(tribe)?.fontIconId ?? -1;
        m_titleText.Word(() => string.Format(Localization.GetTranslation("MRL_STR_ARTEFACTS_LIST_TITLE"), hub.GubsData.GetTitle(race), icon));
        m_rarityVisuals.Init(race);
        m_gubLevel = hub.PlayerProgress.GetGubLevel(race);
        m_artefactsList.Init(race, OnArtefactPressed);
        m_slotContainer.Init(race, m_gubLevel, this, tintPlates: false);
        Artefacts.OnSeenArtefactsScreen();
        InitMode(PopupGubArtefactMode.Normal);
    }

    /// <summary>
    /// Going back to Normal doesn't remove the prompts from the slot buttons. Callers do that by
    /// rebuilding the slot container first.
    /// </summary>
    public void InitMode(PopupGubArtefactMode mode)
    {
        m_mode = mode;
        var choosesSlot = mode == PopupGubArtefactMode.SlotSelection;
        if (choosesSlot)
            m_slotContainer.ShowInstallPrompt(m_installingArtefactActive);
        m_coverGroup.Object.SetActive(choosesSlot);
        m_scrollView.Enabled = !choosesSlot;
        m_scrollbar?.SetActive(!choosesSlot);
        if (choosesSlot)
            m_coverAnim?.Play();
    }

    /// <summary>The player would rather not replace anything.</summary>
    public void OnCoverPressed()
    {
        // Fresh buttons come without prompts and covers, which is how the unfinished choice is
        // wiped from the slots.
        m_slotContainer.Init(m_gubRaceId, m_gubLevel, this, tintPlates: false);
        InitMode(PopupGubArtefactMode.Normal);
    }

    public void OnSlotPressed(int slotId, string artefactId, bool isUnlocked, bool isActive)
    {
        if (m_mode == PopupGubArtefactMode.Normal)
        {
            // An empty slot has no details to open.
            if (artefactId != "")
                OpenDetails(artefactId);
            return;
        }
        if (!isUnlocked)
            return;
        // SlotDetailVisual normally answers a press on an unfitting slot itself, by showing the
        // reason. This catches one that comes through, since an artefact must not land in a slot
        // of the other kind.
        if (isActive != m_installingArtefactActive)
        {
            QDebug.LogError("artefact must match slot");
            return;
        }
        // What the slot held before isn't taken out separately; the new artefact is simply added
        // at the same slot id.
        AddArtefact(m_installingArtefactId, slotId, isActive);
        InitMode(PopupGubArtefactMode.Normal);
    }

    public void OnArtefactPressed(string artefactId)
    {
        // List items report a press only after their animation, so one can arrive when a slot is
        // already being chosen. Opening details then would disturb the choice.
        if (!m_coverGroup.Object.ActiveSelf)
            OpenDetails(artefactId);
    }

    public void OnInstallPressed(string artefactId)
    {
        var isActive = Artefacts.IsArtefactActive(artefactId);
        // A negative result means that no slot of this kind is free at the Gub's level, for
        // instance when both active slots are taken while a passive one is empty.
        var slot = Artefacts.GetFirstEmptySlot(m_gubRaceId, m_gubLevel, isActive);
        if (slot >= 0)
        {
            AddArtefact(artefactId, slot, isActive);
            return;
        }
        (m_installingArtefactId, m_installingArtefactActive) = (artefactId, isActive);
        InitMode(PopupGubArtefactMode.SlotSelection);
    }

    public override void CloseOrOkClicked()
    {
        EventManager.Instance.Raise(new ArtefactPopupClosed());
        base.CloseOrOkClicked();
    }

    public void OnUninstallPressed(string artefactId) => UnequipArtefact(artefactId);

    public void UnequipArtefact(string artefactId)
    {
        Artefacts.RemoveArtefactFromGub(m_gubRaceId, artefactId, Artefacts.IsArtefactActive(artefactId));
        m_artefactsList.Init(m_gubRaceId, OnArtefactPressed);
        m_slotContainer.Init(m_gubRaceId, m_gubLevel, this, tintPlates: false);
    }

    private void OpenDetails(string artefactId)
    {
        var canInstall = Artefacts.CanInstallArtefactToGub(artefactId, m_gubRaceId);
        // Never true together with canInstall, so the details have one clear meaning for their
        // single button. Both are false for an artefact that neither can be put on nor is worn by
        // this Gub.
        var canUninstall = !canInstall && Artefacts.ArtefactInstallSlotId(m_gubRaceId, artefactId) >= 0;
        m_popupArtefactDetails.Instantiate(m_popupsCanvas).Init(artefactId, m_popupsCanvas, canInstall, canUninstall, this, m_gubRaceId);
    }

    private void AddArtefact(string artefactId, int slotId, bool isActive)
    {
        Artefacts.AddArtefactToGub(m_gubRaceId, artefactId, slotId, isActive);
        m_slotContainer.Init(m_gubRaceId, m_gubLevel, this, tintPlates: true);
        // Must follow Init, because the animation has to play on the buttons that Init has just
        // made.
        m_slotContainer.OnJustInstalled(artefactId);
    }
}
