namespace Mirelo;

/// <summary>The shop, without goods so far.</summary>
public partial class ShopManager
{
    private static readonly AppWide<ShopManager> s_instance = new(() => new ShopManager());

    public bool m_initializationAttempted = true;

    /// <summary>Comes with the last request to buy; the purchase's reports carry it.</summary>
    public string lastPurchaseOfferContent = "";

    /// <summary>Told of each successful purchase in the store.</summary>
    public OnPurchaseSucceededDel? onPurchaseSucceded;

    public delegate void OnPurchaseSucceededDel(ShopItemData item, bool isRestore);

    public static ShopManager Instance => s_instance.Value;

    /// <summary>Whether the store can be bought from.</summary>
    public bool isInitialized => false;

    public IReadOnlyList<ShopItemData>? VerifiedProductList => null;

    public RewardInventory rewardInventory => GubAssetsDatabase.Instance.rewardInventory;

    public RewardPack? GetRewardPack(string gameItemId) => rewardInventory.FindItemWithID(gameItemId);

    public ShopItemData? GetShopItemDataFromGameItemID(string gameItemId) =>
        VerifiedProductList?.FirstOrDefault(item => item.gameItemId == gameItemId);

    /// <summary>Whether the configuration keeps a pack from being sold.</summary>
    public static bool IsInAppExcluded(string id) => false;

    public Task RestorePurchasesAsync() => Task.CompletedTask;

    public void OpenShop(string openedFrom, Shop.Tab tabId)
    {
    }

    public void OnShopClosed()
    {
    }

    public void UpdateFreeChestTimer()
    {
    }

    public void UpdateBoxTimer()
    {
    }

    public void ScheduleLocalNotifications()
    {
    }
}
