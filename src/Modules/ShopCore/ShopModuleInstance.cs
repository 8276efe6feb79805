/*
 * Wraps a purchaser so that the tracker hears of purchases, restores and resumed purchases before
 * their outcome goes back to the caller. The constructor chooses between the fake and the real
 * purchaser by the settings, and the choice holds for the life of the instance. Initialize has to
 * succeed before the other calls.
 */
namespace QModules.ShopCore;

/// <summary>A purchaser whose doings the tracker hears of.</summary>
internal class ShopModuleInstance
{
    private readonly ShopCoreTracker m_tracker;
    private readonly APurchaser m_purchaser;

    public ShopModuleInstance(ShopSettings settings, IPurchasePayoutHandler payoutHandler, ShopInventory inventory)
    {
        m_tracker = settings.tracker;
        m_purchaser = settings.useFakeShop
            ? new FakePurchaser(settings, payoutHandler, inventory)
            : new Purchaser(settings, payoutHandler, inventory);
    }

    public IReadOnlyList<ShopItemData>? verifiedItems => m_purchaser.verifiedItems;

    public Task<EInitializeResult> Initialize() => m_purchaser.Initialize();

    public async Task<PurchaseOperation> PurchaseItem(ShopItemData shopItemData, string placement)
    {
        m_tracker.OnPurchaseStarted(shopItemData, placement);
        var operation = await m_purchaser.PurchaseItem(shopItemData, placement);
        m_tracker.OnPurchaseFinished(shopItemData, placement, operation);
        return operation;
    }

    public async Task<RestoreOperation> RestorePurchases()
    {
        m_tracker.OnRestorePurchasesStarted();
        var operation = await m_purchaser.RestorePurchases();
        m_tracker.OnRestorePurchasesFinished(operation);
        return operation;
    }

    public async Task<ResumeOperation> ResumePendingPurchases()
    {
        var operation = await m_purchaser.ResumePendingPurchases();
        // Only the finish is reported, with the placement recorded when the purchase began. One
        // without a shop item has no price or store id to report; it is passed over here but stays
        // in the returned operation.
        foreach (var purchase in operation.purchases)
            if (purchase.shopItemData != null)
                m_tracker.OnPurchaseFinished(purchase.shopItemData, purchase.placement, purchase.operation);
        return operation;
    }
}
