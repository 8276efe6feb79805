/*
 * Switches the free chest's card between ready and counting down, as GachaManager.IsFreeBoxReady
 * tells. ShopItem calls Init at setup and again after a free collection; in between, the FreeChest
 * timer's message refreshes the card.
 */
namespace Mirelo;

/// <summary>What only the card of the free chest has: the countdown, the badge and the video's sign.</summary>
public class FreeShopItem : Component
{
    public AttentionMark m_notificationMark = null!;
    public SceneObject m_buyButton = null!;
    public TimerElement m_timer = null!;
    public SceneObject m_timerTitle = null!;
    public SceneObject m_videoAdIcon = null!;
    public Image m_chestIcon = null!;
    public GachaInfoButton m_infoButton = null!;
    public GachaItemVisualSettings m_visualSettings = null!;

    /// <summary>
    /// ShopItem asks this before it buys: when true, the purchase waits until the video's reward is
    /// announced.
    /// </summary>
    public bool RequiresAdWatch() => Settings.ads.shopFreeGachaBoxActive;

    public void Init()
    {
        m_timer.Init();
        m_videoAdIcon.SetActive(RequiresAdWatch());
        InitChestVisual();
        UpdateState();
        m_infoButton.Object.SetActive(!Settings.FreeGacha.isPopupActive);
    }

    public void UpdateState()
    {
        var isReady = GachaManager.IsFreeBoxReady();
        m_timer.Object.SetActive(!isReady);
        m_timerTitle.SetActive(!isReady);
        m_buyButton.SetActive(isReady);
        m_notificationMark.SetActive(isReady);
        if (isReady)
            m_notificationMark.SetContent("1");
    }

    protected override void OnEnabled() => this.Hear<TimerFired>(OnTimerFired);

    private void InitChestVisual()
    {
        // The icon that the card already has stays when the popup is off or no sprite is found for
        // the id.
        if (Settings.FreeGacha.isPopupActive && m_visualSettings.GetSprite(Settings.FreeGacha.freeItemVisualId) is { } icon)
            m_chestIcon.Sprite = icon;
    }

    private void OnTimerFired(TimerFired message)
    {
        // Other timers send this message too.
        if (message.timerId == TimerId.FreeChest)
            UpdateState();
    }
}
