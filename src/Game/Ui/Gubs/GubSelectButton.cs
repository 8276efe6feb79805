namespace Mirelo;

/// <summary>The button of the main menu that shows the Gub which plays, and leads to all of them.</summary>
public class GubSelectButton : Component
{
    public UiRect m_gubIconContainer = null!;

    /// <summary>Counts what can be improved.</summary>
    public AttentionMark m_gubSelectionAttentionMark = null!;

    /// <summary>For Gubs and artefacts that the player hasn't looked at yet.</summary>
    public AttentionMark m_gubSelectionNewAttentionMark = null!;

    private static MetagameInfo Hub => MetagameInfo.Instance;

    public void RefreshGubSelectionNotificationBadge()
    {
        var (unseen, upgradable) = (Hub.UnseenGubsNum, Hub.gubsToUpgrade);
        var artefacts = Hub.PlayerProgress.GetUnlockedGubs().Sum(ArtefactManager.Instance.GetArtefactsNotificationsCount);
        m_gubSelectionNewAttentionMark.SetActive(unseen + artefacts > 0);
        m_gubSelectionAttentionMark.SetContent(upgradable + artefacts);
        m_gubSelectionAttentionMark.SetActive(unseen + artefacts <= 0 && upgradable > 0);
    }

    protected override void OnStart()
    {
        GubFactory.CreateUIGub(Hub.PlayerGubSelected, m_gubIconContainer.Object);
        RefreshGubSelectionNotificationBadge();
    }

    protected override void OnEnabled()
    {
        this.Hear<GubUnlockedVisual>(OnGubUnlocked);
        this.Hear<ArtefactPopupClosed>(OnArtefactPopupClosed);
        this.Hear<GachaSceneClosed>(OnChestClosed);
    }

    private void OnGubUnlocked(GubUnlockedVisual message) => RefreshGubSelectionNotificationBadge();

    private void OnArtefactPopupClosed(ArtefactPopupClosed message) => RefreshGubSelectionNotificationBadge();

    private void OnChestClosed(GachaSceneClosed message) => RefreshGubSelectionNotificationBadge();
}
