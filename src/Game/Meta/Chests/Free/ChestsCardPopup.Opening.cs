namespace Mirelo;

public partial class ChestsCardPopup
{
    /// <summary>The pause and the next place in the row are recorded together with the chest, so that it can't be had twice.</summary>
    private void AddGacha()
    {
        m_waitingForAdWatch = false;
        var opened = m_activeChest;
        GachaManager.OpenGachaScene(GetGachaId(opened), () => OnChestOpened(opened), "free_chest");
        ShopManager.Instance.OnFreeBoxCollected(GetGachaId(opened));
        Progress.UpdateActiveChestIdInChestCard(IsBig(opened) ? 0 : opened + 1);
    }

    private void OnChestOpened(int opened)
    {
        SavegameManager.Instance.SaveGameAsync(true).Unattended();
        if (!this.IsAlive())
            return;
        chests[opened].SetShownState();
        m_activeChest = Progress.GetActiveChestIdInChestCard();
        if (IsBig(opened))
        {
            activeChest = null;
            m_backButton.Press();
        }
        else
        {
            SetChestState(m_activeChest);
            SetChestDescription();
        }
        UpdateState();
    }
}
