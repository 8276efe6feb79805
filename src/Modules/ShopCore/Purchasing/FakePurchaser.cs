/*
 * Skips the store altogether: a purchase is simply the payout handler's answer, and there is
 * nothing to restore or resume. Initialisation succeeds at once, after which the base class fills
 * verifiedItems through the fake factory.
 */
namespace QModules.ShopCore;

/// <summary>Pays out without any store.</summary>
public class FakePurchaser(ShopSettings settings, IPurchasePayoutHandler purchasePayoutHandler, ShopInventory inventory)
    : APurchaser(settings, purchasePayoutHandler, inventory)
{
    public override Task<PurchaseOperation> PurchaseItem(ShopItemData shopItemData, string placement) =>
        purchasePayoutHandler.HandlePurchasePayoutAsync(shopItemData.gameItemId);

    /// <summary>
    /// No purchases count as SUCCESSFUL, since All holds for an empty array.
    /// </summary>
    public override Task<RestoreOperation> RestorePurchases() => Task.FromResult(new RestoreOperation([]));

    public override Task<ResumeOperation> ResumePendingPurchases() => Task.FromResult(new ResumeOperation([]));

    protected override Task<EInitializeResult> InitializeInternal() => Task.FromResult(EInitializeResult.SUCCESSFUL);

    protected override IShopItemDataFactory CreateShopItemDataFactory() => new ShopItemDataFactoryFake();
}
