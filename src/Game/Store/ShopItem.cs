namespace Mirelo;

/// <summary>A card of the shop: a product of the store, or something for gems or for nothing.</summary>
public class ShopItem : Component
{
    public Label? m_rewardText;
    public Label? m_priceText;

    /// <summary>Only on the card of the free chest.</summary>
    public FreeShopItem? m_freeItem;

    public SceneObject? m_itemShadow;

    /// <summary>A pressed card plays this before it buys.</summary>
    public Clip? m_buyBtnAnimationClip;

    public SceneObject m_bestValueObj = null!;
    public SceneObject m_mostPopularObj = null!;

    private const int GemSprite = 1;

    /// <summary>What comes without a scene of its own covers no second press of a double click.</summary>
    private const float DoubleClickSeconds = 0.5f;

    private ShopItemData? m_itemData;
    private IngameProductDescription? m_ingameItemData;
    private bool m_waitingForAdWatch;
    private bool m_isBuying;
    private double m_doubleClickEnds;

    public void Setup(ShopItemData itemData)
    {
        m_itemData = itemData;
        m_priceText?.Text = itemData.priceString;
        if (ShopManager.Instance.GetRewardPack(itemData.gameItemId) is not { } pack)
            return;
        m_rewardText?.Text = pack.GetRewardString();
        FlavorSetUp(pack);
    }

    public void Setup(IngameProductDescription itemData)
    {
        m_ingameItemData = itemData;
        if (itemData.price <= 0)
            m_priceText?.Say("MRL_STR_COLLECT");
        else
            m_priceText?.Text = $"<sprite={GemSprite}> {itemData.price}";
        m_freeItem?.Init();
    }

    public void FlavorSetUp(RewardPack pack)
    {
        m_bestValueObj.SetActive(pack.rewardFlavor == RewardFlavor.BestValue);
        m_mostPopularObj.SetActive(pack.rewardFlavor == RewardFlavor.MostPopular);
        m_itemShadow?.SetActive(pack.rewardFlavor != RewardFlavor.MostPopular);
    }

    public bool RequiresAdWatch() => m_freeItem?.RequiresAdWatch() == true;

    /// <summary>A second tap while the first still has its way changes nothing.</summary>
    public void OnBuyButtonClick()
    {
        if (m_isBuying || Time.Now < m_doubleClickEnds)
            return;
        (m_isBuying, m_doubleClickEnds) = (true, Time.Now + DoubleClickSeconds);
        this.DoWithDelay(BuyLogic, m_buyBtnAnimationClip?.Length ?? 0);
    }

    protected override void OnEnabled()
    {
        // What was waited for when the card was hidden won't come any more.
        m_isBuying = false;
        if (m_freeItem != null)
            this.Hear<RewardedVideoRewarded>(OnRewardedVideoRewarded);
    }

    private void BuyLogic()
    {
        if (!RequiresAdWatch())
        {
            PurchaseItem(isAdsPurchase: false);
            return;
        }
        m_isBuying = false;
        m_waitingForAdWatch = true;
        AdsManager.instance.ShowRewardedAds(AdsManager.Placement.FreeChest);
    }

    private void OnRewardedVideoRewarded(RewardedVideoRewarded message)
    {
        if (message.placement is not (AdsManager.Placement.FreeChest or AdsManager.Placement.ShopItem))
            return;
        if (!m_waitingForAdWatch)
        {
            Log.Warning("Got ad callback in shop, but wasn't expecting it.");
            return;
        }
        m_waitingForAdWatch = false;
        PurchaseItem(isAdsPurchase: true);
    }

    private void PurchaseItem(bool isAdsPurchase)
    {
        if (m_ingameItemData is { } product)
            ShopManager.Instance.Purchase(product.gameItemId, OnIngameItemBought, AnalyticsKeys.PurchaseOrigins.ShopItem, "", this, isAdsPurchase);
        else if (m_itemData is { } item)
            ShopManager.Instance.Purchase(item, _ => m_isBuying = false, AnalyticsKeys.PurchaseOrigins.ShopItem, "", isAdsPurchase);
    }

    private void OnIngameItemBought(bool isBought)
    {
        m_isBuying = false;
        if (!isBought || m_ingameItemData!.price != 0)
            return;
        ShopManager.Instance.OnFreeBoxCollected(m_ingameItemData.gameItemId);
        m_freeItem?.Init();
    }
}
