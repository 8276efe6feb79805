/*
 * Turns a lacking amount into three cards and leads a press on one of them to the store. Setup
 * must run first: it gets the packs from ShopManager, fills the cards and keeps the data that Buy
 * and Report need. A press goes through Buy, which reports the side and starts the purchase, and
 * OnPurchaseFinished closes the popup. The middle and right cards buy the same pack and differ in
 * what they show and report.
 */
namespace Mirelo;

/// <summary>
/// Sells the amount of a currency that lacks: a pack that covers it, a better one, and the better one's price set against
/// a smaller reward.
/// </summary>
public class NoMoneyPopup : SimplePopup
{
    public Label? m_title;
    public Dictionary<CurrencyType, string> m_titleStrIds = [];
    public Offer m_left = new();
    public Offer m_mid = new();
    public Offer m_right = new();

    private ShopManager.PriceAnchoringItem? m_anchorData;
    private CurrencyType m_currencyType;
    private int m_lackingMoney;
    /// <summary>
    /// Shared by the three buttons, so that a second press is ignored until the first one's delayed
    /// action runs.
    /// </summary>
    private bool m_purchasing;

    public void Setup(CurrencyType currencyType, int lackingMoneyAmount)
    {
        m_currencyType = currencyType;
        m_lackingMoney = lackingMoneyAmount;
        m_anchorData = ShopManager.Instance.ComputePriceAnchoringForLack(currencyType, lackingMoneyAmount);
        if (m_title != null)
            m_title.Say(m_titleStrIds.GetValueOrDefault(currencyType, ""));
        var (enough, best) = (m_anchorData.enoughToCover, m_anchorData.bestValue);

        // A pack may be missing. Its card then shows empty texts and no badge, and Buy ignores a
        // press on it.
        m_left.Show(enough?.shopItemData.priceString, enough?.rewardPack.GetRewardString(), enough?.rewardPack.rewardFlavor);
        m_mid.Show(best?.shopItemData.priceString, best?.rewardPack.GetRewardString(), best?.rewardPack.rewardFlavor);
        var icon = MetagameInfo.Instance.CurrencyManager.GetRichTextIconIndex(currencyType);
        // Price and reward come from the anchor data, not from the pack, which lends only its
        // currency code. No flavor is passed, so this card's badges are all hidden.
        m_right.Show(
            best == null ? null : $"{best.shopItemData.priceCurrencyCode} {Decimals.Write(m_anchorData.anchorPrice, "0.00")}",
            best == null ? null : $"<sprite={icon}> {m_anchorData.anchorReward}");
        foreach (var offer in new[] { m_left, m_mid, m_right })
            foreach (var (currency, picture) in offer.Pictures)
                picture.SetActive(currency == currencyType);
        AnalyticsController.Instance.OnInstantBuyPopupShown(m_anchorData, lackingMoneyAmount, currencyType);
    }

    public void OnBuyLeft() => Buy(m_anchorData?.enoughToCover, "left");

    public void OnBuyMid() => Buy(m_anchorData?.bestValue, "middle");

    public void OnBuyRight() => Buy(m_anchorData?.bestValue, "right");

    /// <summary>
    /// The check keeps a second click during closing from being reported again.
    /// </summary>
    public override void CloseOrOkClicked()
    {
        if (!IsClosing)
            Report("close");
        base.CloseOrOkClicked();
    }

    /// <summary>Gone at once and without a word.</summary>
    public void OnCloseButtonPressed() => Object.Destroy();

    private void Buy(ShopManager.CurrencyPack? pack, string side)
    {
        if (m_purchasing || pack == null)
            return;
        m_purchasing = true;
        // The report comes before the purchase, so it counts the press whatever the store answers.
        AfterButton(() =>
        {
            Report(side);
            m_purchasing = false;
            ShopManager.Instance.Purchase(pack.shopItemData, OnPurchaseFinished, AnalyticsKeys.PurchaseOrigins.NoMoneyPopup, "", false);
        });
    }

    /// <summary>
    /// Closes after a failed purchase too. It calls the base method, because this class's own
    /// override would report a "close" that the player didn't choose.
    /// </summary>
    private void OnPurchaseFinished(bool succeeded)
    {
        if (this.IsAlive()) // the player may have closed it while the store was busy
            base.CloseOrOkClicked();
    }

    /// <summary>
    /// Before Setup there is no anchor data and nothing is reported.
    /// </summary>
    private void Report(string which)
    {
        if (m_anchorData != null)
            AnalyticsController.Instance.OnInstantBuyPopupPressed(m_anchorData, m_lackingMoney, which, m_currencyType);
    }

    /// <summary>One of the three cards; the shop may have nothing for it.</summary>
    public class Offer
    {
        public Label? Price;
        public Label? Reward;
        public Dictionary<CurrencyType, SceneObject> Pictures = [];

        /// <summary>Those of the pack's card in the shop.</summary>
        public Dictionary<RewardFlavor, SceneObject> Badges = [];

        public void Show(string? price, string? reward, RewardFlavor? flavor = null)
        {
            // Without a flavor no kind is equal to it, so every badge goes off.
            foreach (var (kind, badge) in Badges)
                badge.SetActive(kind == flavor);
            if (Price != null)
                Price.Text = price ?? "";
            if (Reward != null)
                Reward.Text = reward ?? "";
        }
    }
}
