namespace Mirelo;

// No store is connected yet: its products are the packs of the game, and nothing can be bought.
public partial class ShopManager
{
    public void Purchase(ShopItemData item, Action<bool>? onPurchaseFinished, string origin, string offerContent, bool isAdsPurchase)
    {
        onPurchaseFinished?.Invoke(false);
        if (PopupCanvas.Front is { } canvas)
            SimpleTextPopup.Create("MRL_STR_PURCHASE_FAILED", "MRL_STR_PURCHASE_PURCHASING_UNAVAILABLE", canvas);
    }

    /// <summary>What costs gems or nothing. The card is the one that asked, if any.</summary>
    public void Purchase(string ingameItemId, Action<bool>? onPurchaseFinished, string from, string offerContent, ShopItem? shopItem, bool isAdsPurchase) =>
        onPurchaseFinished?.Invoke(false);

    /// <summary>A tier costs a dollar, less a cent.</summary>
    private static IEnumerable<ShopItemData> GetStoreProducts() =>
        from entry in GubAssetsDatabase.Instance.rewardInventory.rewardPacks
        where entry.rewardPack.priceTier > 0
        select ShopItemData.InDollars(entry.gameItemID, entry.rewardPack.priceTier - 0.01f);
}
