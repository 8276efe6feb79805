/*
 * Lets a card act as a slot of a Gub, either empty, locked or holding an artefact. Init picks what
 * is visible, and ShowInstallPrompt later marks whether a waiting artefact may go in. Presses are
 * answered here when the slot is covered, and otherwise go to the container, which passes them to
 * its popup.
 */
namespace Mirelo;

public partial class SlotDetailVisual
{
    public ArtefactSlotVisual? m_slotVisual;

    /// <summary>What the slot says of itself.</summary>
    public Label? m_slotText;
    public ClipPlayer? m_animation;
    public Clip? m_animationShake;
    public Clip? m_animationIdle;
    public Clip? m_animationJustInstalled;

    /// <summary>Lies over slots into which the waiting artefact can't go.</summary>
    public SceneObject? m_unavailableCover;

    private GubSlotData m_slot = null!;
    private ArtefactVisualContainer m_visualContainer = null!;

    public void Init(GubSlotData slot, ArtefactVisualContainer container, ArtefactVisual.ArtefactDisplayOptions options)
    {
        (m_slot, m_visualContainer, m_artefactId) = (slot, container, slot.installedArtefact ?? "");
        var isTaken = m_artefactId != "";
        m_artefactVisual.Object.SetActive(isTaken);
        m_slotVisual?.Object.SetActive(!isTaken);
        m_unavailableCover?.SetActive(false);
        if (isTaken)
        {
            // Passing -1 shows the artefact's own level rather than the one noted in the slot.
            m_artefactVisual.Init(m_artefactId, options, -1);
            m_slotText?.Say(ArtefactManager.Instance.GetArtefactData(m_artefactId).nameId);
            return;
        }
        m_slotVisual?.Init(slot.isActive, !slot.isLocked, container.GubRaceID, tintPlates: false, forceHideNotifications: false);
        // unlocksAt counts from zero, so 4 is shown as 5. A backslash and n written out in the
        // translation become a real line break.
        if (slot.isLocked)
            m_slotText?.Word(() => string.Format(Localization.GetTranslation("MRL_STR_ARTEFACT_LOCKED"), slot.unlocksAt + 1).Replace("\\n", "\n"));
        else
            m_slotText?.Say("MRL_STR_ARTEFACT_EMPTY_SLOT");
    }

    public void OnPressed()
    {
        // The cover is only raised by ShowInstallPrompt, which also puts the reason into
        // m_slotText, so that text can be floated up as the answer.
        if (m_unavailableCover is { ActiveSelf: true } && m_slotText != null)
            FadeOutUI.ShowText(m_slotText.Text, Object.Position, UISettings.FontMaterialId.CommonOutlineWhite, 50);
        else
            m_visualContainer.OnSlotPressed(m_slot.innerId, m_artefactId, !m_slot.isLocked, m_slot.isActive);
    }

    /// <summary>An artefact waits for a slot of its kind.</summary>
    public void ShowInstallPrompt(bool forActive)
    {
        // A passive slot doesn't fit an active artefact even when it is unlocked. A slot that is
        // both locked and of the wrong kind is reported as locked.
        var fits = !m_slot.isLocked && m_slot.isActive == forActive;
        m_unavailableCover?.SetActive(!fits);
        m_slotText?.Say(fits ? "MRL_STR_ARTEFACTS_INSTALL_PROMPT"
            : m_slot.isLocked ? "MRL_STR_ARTEFACTS_INSTALL_LOCKED" : "MRL_STR_ARTEFACTS_INSTALL_WRONG_TYPE");
        if (fits)
            PlayShake(true);
    }

    public void PlayShake(bool shake) => m_animation?.Play(shake ? m_animationShake : m_animationIdle);

    public void OnJustInstalled(string artefactId)
    {
        // The container tells each of its buttons, so the one concerned has to recognise itself.
        if (artefactId == m_artefactId)
            m_animation?.Play(m_animationJustInstalled);
    }
}
