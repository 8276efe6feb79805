/*
 * Keeps the artefacts button in step with ArtefactManager. The count is read at start and again
 * whenever an artefact popup or the chest scene closes, as the two messages heard here report;
 * nothing polls it in between.
 */
namespace Mirelo;

/// <summary>Leads to all artefacts once there are some, and counts those that wait for the player.</summary>
public class MainMenuArtefactsButton : Component
{
    public AttentionMark m_artefactsAttentionMark = null!;
    public Button m_button = null!;
    public DisabledEffect m_disabledEffect = null!;

    public void RefreshArtefactButtonNoticationBadge()
    {
        var count = ArtefactManager.Instance.GetArtefactsNotificationsCount(GubRaceID.Undefined);
        m_artefactsAttentionMark.SetActive(count > 0);
        m_artefactsAttentionMark.SetContent(count);
    }

    protected override void OnStart()
    {
        // This class decides here alone whether the button is enabled; the two messages refresh
        // only the mark.
        m_button.Enabled = ArtefactTutorialController.IsFeatureUnlocked();
        if (!m_button.Enabled)
            m_disabledEffect.On();
        RefreshArtefactButtonNoticationBadge();
    }

    protected override void OnEnabled()
    {
        this.Hear<ArtefactPopupClosed>(OnPopupClosed);
        this.Hear<GachaSceneClosed>(OnChestClosed);
    }

    private void OnPopupClosed(ArtefactPopupClosed message) => RefreshArtefactButtonNoticationBadge();

    private void OnChestClosed(GachaSceneClosed message) => RefreshArtefactButtonNoticationBadge();
}
