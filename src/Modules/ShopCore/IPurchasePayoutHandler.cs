namespace QModules.ShopCore;

/// <summary>
/// Gives the player what was paid for. The store hears that all is well only after a success; anything else brings the
/// purchase back at the next start. Grant everything before the first wait, and put it into the preferences: it then
/// reaches the disk together with the note that it was granted, so that no crash can grant it twice or never.
/// </summary>
public interface IPurchasePayoutHandler
{
    Task<PurchaseOperation> HandlePurchasePayoutAsync(string gameItemId);
}
