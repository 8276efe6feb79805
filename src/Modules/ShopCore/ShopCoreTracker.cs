/*
 * Turns the start and end of purchases and restores into analytics events and keeps the player's
 * totals in the user data. The interruption token is active from a start to its finish. The
 * reports share one eventData dictionary, which is cleared and refilled before each use. A
 * successful purchase raises the totals whatever its flags say, while trackToAmplitude and
 * trackToAdjust decide whether its own events go out. Restored purchases are reported but leave
 * the totals alone.
 */
using QModules.Analytics;

namespace QModules.ShopCore;

/// <summary>Reports what is bought for money.</summary>
public class ShopCoreTracker : AScriptableTracker<ShopCoreUserData>
{
    /// <summary>What is left of a price after the store took its share.</summary>
    private const float Share = 0.7f;

    public override string playerPrefsKey => "ShopCoreModule_Analytics_UserData";

    public override void Initialize()
    {
    }

    public void OnPurchaseStarted(ShopItemData shopItemData, string placement)
    {
        interruptionToken.isActive = true;
        Describe(shopItemData, placement);
        TrackEvent("SHOP_PURCHASE_STARTED", eventData, ETrackingEndpoint.AMPLITUDE);
    }

    public void OnPurchaseFinished(ShopItemData shopItemData, string placement, PurchaseOperation operation)
    {
        // Resumed purchases come here without a start in this run, so the token may be inactive
        // already.
        interruptionToken.isActive = false;
        if (operation.result == EPurchaseResult.SUCCESSFUL)
            OnPurchaseSuccessful(shopItemData, placement, operation);
        else
            OnPurchaseFailed(shopItemData, placement, operation);
    }

    public void OnRestorePurchasesStarted() => interruptionToken.isActive = true;

    public void OnRestorePurchasesFinished(RestoreOperation operation)
    {
        interruptionToken.isActive = false;
        foreach (var purchase in operation.purchases)
        {
            // Has to be tested first: a lost purchase has no shop item, and the other two branches
            // rely on there being one.
            if (purchase.operation.result == EPurchaseResult.ERROR_LOST_PURCHASE)
                TrackPack("SHOP_PURCHASE_LOST", purchase.product.id);
            else if (purchase.operation.result != EPurchaseResult.SUCCESSFUL)
                OnPurchaseFailed(purchase.shopItemData!, "restore", purchase.operation);
            else
                TrackPack("SHOP_PURCHASE_RESTORED", purchase.shopItemData!.storeItemId);
        }
    }

    private void OnPurchaseSuccessful(ShopItemData item, string placement, PurchaseOperation operation)
    {
        userData.purchaseCount++;
        userData.totalMoneySpent += (float)item.pricePointDecimal;
        userData.Save();
        if (operation.trackToAmplitude)
        {
            Describe(item, placement);
            TrackEvent("SHOP_PURCHASE_ADDED", eventData, ETrackingEndpoint.AMPLITUDE);
        }
        // The count was raised above, so 1 means the first purchase. These two events don't depend
        // on the operation's flags, and with the next purchase the count is 2 and they stay away.
        if (userData.purchaseCount == 1)
        {
            TrackEvent("UNIQUE_FIRST_IAP", null, ETrackingEndpoint.ADJUST);
            TrackEvent("UNIQUE_FIRST_PURCHASE", null, ETrackingEndpoint.FIREBASE);
        }
        if (operation.trackToAdjust)
            TrackIncome(item);
    }

    private void TrackIncome(ShopItemData item)
    {
        eventData.Clear();
        // Two different figures go out: the price in the store's currency, and further down the
        // price point as revenue, both less the store's share. A price of 10.00 EUR with a price
        // point of 9.99 gives 7.0 EUR here and about 6.99 there.
        eventData["price"] = (double)item.price * 0.7;
        eventData["currency"] = item.priceCurrencyCode;
        eventData["transactionId"] = item.transactionId;
        TrackEvent("IAP_PURCHASE_ADDED", eventData, ETrackingEndpoint.ADJUST);
        TrackRevenue(item.gameItemId, 1, (float)item.pricePointDecimal * Share);
    }

    private void OnPurchaseFailed(ShopItemData item, string placement, PurchaseOperation operation)
    {
        Describe(item, placement);
        eventData["reason"] = operation.result;
        eventData["message"] = operation.errorMessage;
        TrackEvent("SHOP_PURCHASE_FAILED", eventData, ETrackingEndpoint.AMPLITUDE);
    }

    private void TrackPack(string eventName, string storeItemId)
    {
        eventData.Clear();
        eventData["pack"] = storeItemId;
        TrackEvent(eventName, eventData, ETrackingEndpoint.AMPLITUDE);
    }

    /// <summary>
    /// Clears first, so that nothing of an earlier event, such as the reason of a failure, travels
    /// along. Further keys therefore have to be added after this call, as OnPurchaseFailed does.
    /// </summary>
    private void Describe(ShopItemData item, string placement)
    {
        eventData.Clear();
        eventData["price"] = item.pricePointDecimal;
        eventData["pack"] = item.storeItemId;
        eventData["placement"] = placement;
    }
}

public class ShopCoreUserData : AUserData
{
    /// <summary>In dollars.</summary>
    public float totalMoneySpent;

    public int purchaseCount;

    public override void InitializeUserData()
    {
    }

    public override bool IsValid()
    {
        // Zero is valid for both, as for a player who never bought anything. With both below zero
        // only the money is logged, but either one makes the data invalid.
        if (totalMoneySpent < 0)
            ShopCoreDebug.LogError($"total money spent is invalid :: {totalMoneySpent}");
        else if (purchaseCount < 0)
            ShopCoreDebug.LogError($"purchase count is invalid :: {purchaseCount}");
        return totalMoneySpent >= 0 && purchaseCount >= 0;
    }

    public override void Populate(Dictionary<string, object?> properties)
    {
        properties["money_spent"] = totalMoneySpent;
        properties["number_of_purchases"] = purchaseCount;
        properties["shop_core_module_version"] = ShopModule.VERSION;
    }

    public override string ToString() =>
        $"[Shop Module User Data]\ntotalMoneySpent:{totalMoneySpent}\npurchaseCount:{purchaseCount}\n{PlainJson.Write(this)}";
}
