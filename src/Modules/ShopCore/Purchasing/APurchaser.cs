/*
 * Narrows the inventory to what the current platform's store sells and keeps the part of it that
 * the store confirms. The constructor fixes inventoryItems; Initialize then lets the subclass open
 * its store through InitializeInternal, and only after that asks it for the factory that matches
 * each item with a product. Buying, restoring and resuming are left to the subclass, which may
 * read verifiedItems once Initialize has succeeded.
 */
using QModules.Outside;

namespace QModules.ShopCore;

/// <summary>Sells the inventory's products on one platform.</summary>
public abstract class APurchaser
{
    protected readonly ShopSettings settings;
    protected readonly IPurchasePayoutHandler purchasePayoutHandler;

    private readonly ShopInventory m_inventory;

    protected APurchaser(ShopSettings settings, IPurchasePayoutHandler purchasePayoutHandler, ShopInventory inventory)
    {
        (this.settings, this.purchasePayoutHandler, m_inventory) = (settings, purchasePayoutHandler, inventory);
        inventoryItems = GetItemsForCurrentPlatform();
    }

    /// <summary>As the store of this platform sees them; none where there is no store.</summary>
    public IReadOnlyList<StoreSpecificShopItem>? inventoryItems { get; }

    /// <summary>Those that the store has too. Null until it has been asked.</summary>
    public IReadOnlyList<ShopItemData>? verifiedItems { get; private set; }

    protected IReadOnlyList<StoreSpecificShopItem> Items =>
        inventoryItems ?? throw new InvalidOperationException("There is no store on this platform");

    public async Task<EInitializeResult> Initialize()
    {
        var result = await InitializeInternal();
        if (result != EInitializeResult.SUCCESSFUL)
            return result;
        // The store has to be open by now, as the factory may need its products. With no match
        // this becomes an empty list, not null, and goes with ERROR_NO_PRODUCTS_AVAILABLE.
        verifiedItems = GetVerifiedItems();
        return verifiedItems.Count > 0 ? EInitializeResult.SUCCESSFUL : EInitializeResult.ERROR_NO_PRODUCTS_AVAILABLE;
    }

    public abstract Task<PurchaseOperation> PurchaseItem(ShopItemData shopItemData, string placement);

    public abstract Task<RestoreOperation> RestorePurchases();

    public abstract Task<ResumeOperation> ResumePendingPurchases();

    protected abstract Task<EInitializeResult> InitializeInternal();

    protected abstract IShopItemDataFactory CreateShopItemDataFactory();

    private IReadOnlyList<StoreSpecificShopItem>? GetItemsForCurrentPlatform() => OutsideWorld.Platform switch
    {
        PlatformKind.Editor or PlatformKind.MacDesktop => GetItemsForStore(settings.storeInEditor),
        PlatformKind.Ios => GetItemsForStore(StoreKind.AppleAppStore),
        PlatformKind.Android => GetItemsForStore(StoreKind.GooglePlay),
        _ => null,
    };

    /// <summary>
    /// OfType drops nulls, so an item for which ToRuntimeData gives nothing in this store is left
    /// out without a message.
    /// </summary>
    private StoreSpecificShopItem[] GetItemsForStore(StoreKind store) =>
        [.. m_inventory.items.Select(item => item.ToRuntimeData(store)).OfType<StoreSpecificShopItem>()];

    private List<ShopItemData> GetVerifiedItems()
    {
        var factory = CreateShopItemDataFactory();
        var verified = new List<ShopItemData>();
        foreach (var item in Items)
        {
            // An item that the store doesn't know is logged and left out while the others stay on
            // sale: of 3 items with 1 unknown, 2 are verified and Initialize still succeeds.
            if (factory.Create(item) is { } found)
                verified.Add(found);
            else
                ShopCoreDebug.LogError($"{item.gameItemId} doesn't have a valid storeId! :: {item.storeItemId}");
        }
        PrintVerifiedItems(verified, factory.numberOfProductsInTheStore);
        return verified;
    }

    private void PrintVerifiedItems(List<ShopItemData> verified, int productsInTheStore)
    {
        var list = verified.Count == 0 ? "" : $"\n{{\n{string.Concat(verified.Select(item => $"\t{item}\n"))}}}";
        ShopCoreDebug.Log($"We were able to verify {verified.Count} items out of {Items.Count} in the inventory. In the store there are {productsInTheStore}{list}");
    }
}
