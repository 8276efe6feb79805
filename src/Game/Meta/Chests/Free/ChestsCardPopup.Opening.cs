namespace Mirelo;

public partial class ChestsCardPopup
{
    /// <summary>The pause and the next place in the row are recorded together with the chest, so that it can't be had twice.</summary>
    private void AddGacha()
    {
        m_waitingForAdWatch = false;
        var opened = m_activeChest;
        GachaManager.OpenGachaScene(GetGachaId(opened), () => OnChestOpened(opened), "free_chest");
        StartPause();
        Progress.UpdateActiveChestIdInChestCard(IsBig(opened) ? 0 : opened + 1);
    }

    private static void StartPause()
    {
        var seconds = GachaSettings.GetFreeBoxTimer();
        Progress.SetFreeChestTimestamp(new DateTimeOffset(Time.DeviceUtc).ToUnixTimeSeconds() + seconds);
        TimersManager.Instance.SetupTimer(TimerId.FreeChest, seconds);
        NotificationsManager.Instance.CancelLocalNotification(LocalNotificationsId.FreeChestReady);
        if (seconds > 0)
            NotificationsManager.Instance.ScheduleLocalNotification(LocalNotificationsId.FreeChestReady, seconds);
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
