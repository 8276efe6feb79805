/*
 * Carries a purchase from the store's charge to the game's grant. StoreListener receives the
 * store's calls and fills two handlers that it shares with this class: one for purchases begun
 * here, one for those that the store brings back. PurchaseItem, ResumePendingPurchases and
 * RestorePurchases all lead to ProcessPurchase, which pays out, drops the record, flushes the
 * preferences and only then confirms to the store. Initialize must have succeeded before any of
 * them, because Store is null until the store has opened.
 */
using Engine;
using QModules.Outside;

namespace QModules.ShopCore;

/// <summary>
/// Buys at the store. A transaction stays open there until the game has granted what was paid for; whatever interrupts that
/// is made up for at the next start.
/// </summary>
public class Purchaser : APurchaser
{
    private readonly RestorePurchasesHandler m_restoreHandler = new();
    private readonly PendingPurchasesHandler m_pendingHandler = new();
    private readonly StoreListener m_storeListener;

    public Purchaser(ShopSettings settings, IPurchasePayoutHandler purchasePayoutHandler, ShopInventory inventory)
        : base(settings, purchasePayoutHandler, inventory) => m_storeListener = new StoreListener(m_restoreHandler, m_pendingHandler);

    private IAppStoreController Store => m_storeListener.storeController!;

    public override async Task<PurchaseOperation> PurchaseItem(ShopItemData shopItemData, string placement)
    {
        var product = GetProductWithId(shopItemData.storeItemId)
            ?? throw new InvalidOperationException($"The store no longer has '{shopItemData.storeItemId}'");
        var purchase = new PendingPurchase(shopItemData.gameItemId, shopItemData.storeItemId, placement);
        // Added before the store is asked, because even a failed attempt may be paid later; the
        // record then tells which game item and placement the money was for.
        m_pendingHandler.Add(purchase);
        var (result, delivered) = await m_storeListener.InitiatePurchase(product);
        if (result != EPurchaseResult.SUCCESSFUL)
        {
            // Where MayStillBePaid says yes, the record stays, marked as deferred, for a later
            // payout; otherwise it goes. Save comes last so that it covers both cases.
            purchase.m_isDeferred = result.MayStillBePaid();
            if (!purchase.m_isDeferred)
                m_pendingHandler.Remove(purchase);
            m_pendingHandler.Save();
            return new PurchaseOperation(result, GetErrorInfo(result));
        }
        purchase.Delivered = delivered;
        // Set before the payout, since ProcessPurchase copies both flags to the operation, where
        // the tracker reads them.
        purchase.trackToAmplitude = purchase.trackToAdjust = true;
        return await ProcessPurchase(purchase, delivered!, m_pendingHandler);
    }

    public override async Task<ResumeOperation> ResumePendingPurchases()
    {
        var resumed = new List<ResumeOperation.Purchase>();
        foreach (var purchase in m_pendingHandler.GetPurchases())
        {
            // Without a delivery nothing shows that the store took the money, so the record stays
            // as it is and isn't part of the result.
            if (purchase.Delivered == null)
                continue;
            ShopCoreDebug.Log($"Resuming pending storeItemId \"{purchase.storeItemId}\" with gameItemId \"{purchase.gameItemId}\"");
            var operation = await ProcessPurchase(purchase, purchase.Delivered, m_pendingHandler);
            // Looked up for the report only: the payout above went by the recorded gameItemId, so
            // a product that is no longer verified is granted all the same and has null here.
            var item = verifiedItems!.FirstOrDefault(verified => verified.gameItemId == purchase.gameItemId);
            resumed.Add(new ResumeOperation.Purchase(operation, item, purchase.placement));
        }
        return new ResumeOperation([.. resumed]);
    }

    public override async Task<RestoreOperation> RestorePurchases()
    {
        // Returns at once where the store can't be asked; the loop then works on what the store
        // delivered during Initialize.
        await m_storeListener.RestorePurchases();
        var restored = new List<RestoreOperation.Purchase>();
        foreach (var purchase in m_restoreHandler.GetPurchases())
        {
            // The store knows only its own id. Where two verified items share it, the first one is
            // granted.
            var item = verifiedItems!.FirstOrDefault(verified => verified.storeItemId == purchase.storeItemId);
            ShopCoreDebug.Log($"Restoring storeItemId \"{purchase.storeItemId}\" with gameItemId \"{item?.gameItemId}\"");
            restored.Add(new RestoreOperation.Purchase(await Restore(purchase, item), purchase.product, item));
        }
        return new RestoreOperation([.. restored]);
    }

    protected override Task<EInitializeResult> InitializeInternal() =>
        // One that stands there twice is registered as the first says.
        m_storeListener.Initialize([.. Items.DistinctBy(item => item.storeItemId).Select(item => new ProductDefinition(item.storeItemId, item.productType))]);

    protected override IShopItemDataFactory CreateShopItemDataFactory() => OutsideWorld.Platform switch
    {
        PlatformKind.Android => new ShopItemDataFactoryAndroid(Store.products),
        PlatformKind.Ios => new ShopItemDataFactoryIos(Store.products, Store.productDetails),
        PlatformKind.Editor or PlatformKind.MacDesktop => new ShopItemDataFactoryFake(),
        _ => new ShopItemDataFactoryNotSupported(),
    };

    private StoreProduct? GetProductWithId(string storeItemId) => Store.products.FirstOrDefault(product => product.id == storeItemId);

    private Task<PurchaseOperation> Restore(RestorePurchase purchase, ShopItemData? item)
    {
        if (item == null)
        {
            ShopCoreDebug.Log("Purchase Lost");
            return Task.FromResult(new PurchaseOperation(EPurchaseResult.ERROR_LOST_PURCHASE, $"Lost purchase found! Id: {purchase.storeItemId}"));
        }
        // The payout goes by gameItemId, so it has to be taken from the matched item first.
        purchase.gameItemId = item.gameItemId;
        return ProcessPurchase(purchase, purchase.product, m_restoreHandler);
    }

    /// <summary>Grants what was paid for and then closes the transaction.</summary>
    private async Task<PurchaseOperation> ProcessPurchase(IUncompletedPurchase purchase, StoreProduct product, IUncompletedPurchasesHandler handler)
    {
        ShopCoreDebug.Log("Handle Payout");
        var operation = await PayOut(purchase, handler);
        operation.trackToAmplitude = purchase.trackToAmplitude;
        operation.trackToAdjust = purchase.trackToAdjust;
        // The order is what protects the player: a confirmed transaction isn't delivered again, so
        // the grant has to be on the disk before. After a failed payout nothing is flushed or
        // confirmed; after a failed write the operation still says SUCCESSFUL, but the transaction
        // stays open.
        if (operation.result == EPurchaseResult.SUCCESSFUL && IsOnDisk())
            Store.ConfirmPendingPurchase(product);
        return operation;
    }

    /// <summary>While it isn't, the transaction stays open, and the next start finds on the disk what is left to do.</summary>
    private static bool IsOnDisk()
    {
        try
        {
            Preferences.Flush();
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            ShopCoreDebug.LogError($"The purchase was granted but can't be written: {error.Message}");
            return false;
        }
    }

    /// <summary>The grant and the end of its record are one change of the preferences: a crash leaves both or neither.</summary>
    private async Task<PurchaseOperation> PayOut(IUncompletedPurchase purchase, IUncompletedPurchasesHandler handler)
    {
        Task<PurchaseOperation> payout = null!;
        var isRemoved = false;
        Preferences.Together(() =>
        {
            payout = purchasePayoutHandler.HandlePurchasePayoutAsync(purchase.gameItemId);
            // Only a payout that is finished when the call returns can share the change with the
            // removal of its record. IsCompletedSuccessfully is asked first, so Result can neither
            // block nor throw.
            isRemoved = payout.IsCompletedSuccessfully && payout.Result.result == EPurchaseResult.SUCCESSFUL;
            if (isRemoved)
                handler.Remove(purchase);
        });
        var operation = await payout;
        // A payout that needed longer ends up here: isRemoved is still false, and the record goes
        // in a change of its own after the grant. One that failed keeps its record.
        if (!isRemoved && operation.result == EPurchaseResult.SUCCESSFUL)
            handler.Remove(purchase);
        return operation;
    }

    private string GetErrorInfo(EPurchaseResult result)
    {
        var details = Store.lastPurchaseFailureMessage is { } message ? $"\nDetails: {message}" : "";
        return $"{result}\nStore Error: {Store.lastStoreSpecificErrorCode}{details}";
    }
}
