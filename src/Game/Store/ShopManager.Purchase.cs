/*
 * Sells for money through the store module, and for gems or nothing through the wallet. A purchase
 * for money writes down its promise, waits for the store under an overlay, settles the promise by
 * the answer and then reports; the goods themselves come through the payout handler, not from
 * here. A purchase for gems runs through in one call: it spends, grants, gives the price back if
 * nothing was granted, and reports. Both ways refuse with a popup when there is no connection,
 * except for goods paid by a video, and both end in the caller's callback.
 */
using QModules.ShopCore;

namespace Mirelo;

// The two ways to buy.
public partial class ShopManager
{
    /// <summary>Buys in the store, for money.</summary>
    /// <param name="from">Where the player asked for it, one of <see cref="AnalyticsKeys.PurchaseOrigins"/>.</param>
    /// <param name="promised">For products whose content isn't in their pack.</param>
    public void Purchase(ShopItemData itemData, Action<bool>? onPurchaseFinishedAction, string from, string offerContent, bool isAdsPurchase,
        PromisedContent? promised = null)
    {
        if (TryShowNoConnectionPopUp())
        {
            onPurchaseFinishedAction?.Invoke(false);
            return;
        }
        // Set only once the request goes ahead, so one refused for want of a connection leaves the
        // former value in place.
        lastPurchaseOfferContent = offerContent;
        // The call doesn't wait for the store. The callback may come long after it has returned.
        PurchaseInStore(itemData, onPurchaseFinishedAction, from, promised).Unattended();
    }

    /// <summary>Buys for gems, or takes what is free. The card is the one that asked, if any.</summary>
    public void Purchase(string ingameItemId, Action<bool>? onPurchaseFinishedAction, string from, string offerContent, ShopItem? shopItem, bool isAdsPurchase)
    {
        // Who has watched a video for it has paid, even if the connection is gone since.
        if (!isAdsPurchase && TryShowNoConnectionPopUp())
        {
            onPurchaseFinishedAction?.Invoke(false);
            return;
        }
        lastPurchaseOfferContent = offerContent;
        // A null from the search doesn't match the pair and ends here; the search has already
        // logged which part was missing.
        if (FindIngameProduct(ingameItemId) is not var (product, pack))
        {
            onPurchaseFinishedAction?.Invoke(false);
            return;
        }
        // Must be set before the grant, because a chest in the pack reads it to name its source:
        // "ad_watched" rather than "free" or "gems_purchase".
        purchaseFromAds = isAdsPurchase;
        // A price of 0 counts as paid without touching the wallet. The wallet's own popup is off
        // since OnNotEnoughGems tells the player below.
        var isPaid = product.price <= 0 || MetagameInfo.Instance.CurrencyManager.TryToSpend(
            CurrencyType.Hard, product.price, product.analyticsID, AnalyticsKeys.SpendTypes.Free, "", disablePopup: true);
        // Within one frame, so price and goods reach the document together.
        var isBought = isPaid && Grant(pack);
        // Grant is false only when not one item could be given, so only then does the price go
        // back. If one of three items fails, the pack still counts as bought and the gems stay
        // spent.
        if (isPaid && !isBought && product.price > 0)
            MetagameInfo.Instance.CurrencyManager.IncreaseBalance(CurrencyType.Hard, product.price, product.analyticsID, AnalyticsKeys.PurchaseTypes.Free, "");
        // The caller hears the result before the lack of gems is announced, which may lead the
        // player to another tab.
        onPurchaseFinishedAction?.Invoke(isBought);
        if (!isPaid)
            OnNotEnoughGems(shopItem);
    }

    /// <summary>What the player owns comes back by the payout.</summary>
    public async Task RestorePurchasesAsync()
    {
        if (TryShowNoConnectionPopUp())
            return;
        // Only the result is taken out of the answer, as AskStore needs a value type to have null
        // left for a break-off. That null ends in the last case below, as an unknown error.
        var result = await AskStore(async () => (await ShopModule.RestorePurchasesAsync()).result);
        Tell("MRL_STR_SETTINGS_RESTORE_PURCHASES", result switch
        {
            ERestoreResult.SUCCESSFUL => "MRL_STR_RESTORE_PURCHASES_DONE",
            ERestoreResult.MODULE_IS_BUSY => "MRL_STR_PURCHASE_PENDING",
            ERestoreResult.MODULE_IS_NOT_INITIALIZED => "MRL_STR_PURCHASE_PURCHASING_UNAVAILABLE",
            _ => "MRL_STR_PURCHASE_UNKNOWN",
        });
    }

    /// <summary>Tells the player so and leads to the gems.</summary>
    public void OnNotEnoughGems(ShopItem? shopItem)
    {
        if (shopItem != null)
            FadeOutUI.ShowText(Localization.GetTranslation("NOT_ENOUGH_GEMS"), shopItem.Object.Position, UISettings.FontMaterialId.CommonOutlineWhite, 50);
        EventManager.Instance.Raise(new ShopLack(Shop.Tab.HardCurrency));
    }

    /// <summary>
    /// Gives null, with one logged reason, unless the list of products, the product and its pack
    /// are all there.
    /// </summary>
    private (IngameProductDescription, RewardPack)? FindIngameProduct(string id)
    {
        if (GubAssetsDatabase.Instance.ingameProducts is not { } products)
            Log.Error("can't find ingame items data");
        else if (products.GetProductDescription(id) is not { } product)
            Log.Error($"can't find ingame item {id}");
        else if (GetRewardPack(id) is not { } pack)
            Log.Error($"There is nothing in the ingame item {id}");
        else
            return (product, pack);
        return null;
    }

    private async Task PurchaseInStore(ShopItemData itemData, Action<bool>? onFinished, string from, PromisedContent? promised)
    {
        // Has to be on record before the store is asked: the payout looks the promise up by the
        // product's id and would find nothing to keep.
        if (promised != null)
            Promise(itemData.gameItemId, promised);
        var answer = await AskStore(() => ShopModule.PurchaseAsync(itemData, from));
        // Gets the raw answer, not the replacement below. Null means that it broke off and leaves
        // the promise untouched for a later payout, whereas an error code would mark or remove it.
        if (promised != null)
            WithdrawPromise(itemData.gameItemId, answer);
        var result = answer ?? EPurchaseResult.IAP_ERROR_UNKNOWN;
        if (result == EPurchaseResult.SUCCESSFUL)
            OnPurchaseSucceed(itemData, onFinished);
        else
            OnPurchaseFailed(result, onFinished);
    }

    /// <summary>The player waits meanwhile. Null when it broke off.</summary>
    private static async Task<T?> AskStore<T>(Func<Task<T>> ask) where T : struct
    {
        WaitingOverlay.Instance.Show();
        try
        {
            // Awaited here rather than handed on, or a failure of the task would slip past the
            // catch and the overlay would go too early.
            return await ask();
        }
        catch (Exception error)
        {
            Log.Error($"The store's work broke off: {error}");
            return null;
        }
        finally
        {
            // The overlay is shared. A request that ends while the module still works on something
            // leaves it up.
            if (!ShopModule.isBusy)
                WaitingOverlay.Instance.Hide();
        }
    }

    private void OnPurchaseSucceed(ShopItemData itemData, Action<bool>? onFinished)
    {
        // These products get no success popup. The test is for a part of the id and minds the
        // case: "starter_offer_2" is left out, "Offer_2" is not.
        if (!itemData.gameItemId.Contains("offer", StringComparison.Ordinal) && !itemData.gameItemId.Contains("gacha", StringComparison.Ordinal))
            SpawnPurchaseSucceededPopup(itemData);
        onFinished?.Invoke(true);
        OnlineController.Instance.OnPurchaseComplete(itemData, isRestore: false);
        onPurchaseSucceded?.Invoke(itemData, false);
    }

    private static void OnPurchaseFailed(EPurchaseResult result, Action<bool>? onFinished)
    {
        // ERROR_GAME_SPECIFIC, the payout's answer when nothing was granted, has no text and so
        // shows no popup, but the callback still comes.
        if (GetErrorTextId(result) is { } textId)
            Tell("MRL_STR_PURCHASE_FAILED", textId);
        onFinished?.Invoke(false);
    }

    /// <summary>None for what isn't the store's fault.</summary>
    private static string? GetErrorTextId(EPurchaseResult result) => result switch
    {
        EPurchaseResult.IAP_ERROR_PURCHASING_UNAVAILABLE => "MRL_STR_PURCHASE_PURCHASING_UNAVAILABLE",
        EPurchaseResult.IAP_ERROR_EXISTING_PURCHASE_PENDING => "MRL_STR_PURCHASE_PENDING",
        EPurchaseResult.IAP_ERROR_PRODUCT_UNAVAILABLE => "MRL_STR_PURCHASE_PRODUCT_UNAVAILABLE",
        EPurchaseResult.IAP_ERROR_SIGNATURE_INVALID => "MRL_STR_PURCHASE_SIGNATURE_INVALID",
        EPurchaseResult.IAP_ERROR_USER_CANCELLED => "MRL_STR_PURCHASE_USER_CANCELLED",
        EPurchaseResult.IAP_ERROR_PAYMENT_DECLINED => "MRL_STR_PURCHASE_PAYMENT_DECLINED",
        EPurchaseResult.IAP_ERROR_DUPLICATE_TRANSACTION => "MRL_STR_PURCHASE_DUPLICATE_TRANSACTION",
        EPurchaseResult.IAP_ERROR_UNKNOWN => "MRL_STR_PURCHASE_UNKNOWN",
        _ => null,
    };

    /// <summary>Tells the player why nothing can be bought for money now. False while the store is open.</summary>
    public static bool TryTellWhyClosed()
    {
        // Asked first, so that a player without a connection hears of that and not of a closed
        // store.
        if (TryShowNoConnectionPopUp())
            return true;
        // The first use of Instance creates the manager and starts opening the store, so an early
        // call may still find it closed.
        if (Instance.isInitialized)
            return false;
        Tell("MRL_STR_ERROR", "MRL_STR_PURCHASE_PURCHASING_UNAVAILABLE");
        return true;
    }

    /// <summary>Tells the player that there is no connection. False when there is one.</summary>
    internal static bool TryShowNoConnectionPopUp()
    {
        if (Desktop.IsOnline)
            return false;
        Tell("MRL_STR_ERROR", "MRL_STR_CHECK_INTERNET");
        return true;
    }

    private void SpawnPurchaseSucceededPopup(ShopItemData itemData)
    {
        if (FindPopupParent() is not { } canvas || CommonPopups.GetPurchaseSuccessPopup()?.Instantiate(canvas) is not { } popup)
            return;
        popup.Show(GetRewardPack(itemData.gameItemId));
        // The save blocks the screen and therefore waits until the player has closed the popup.
        popup.AddCloseOrOkClickedAction(SyncSaveGame);
    }

    internal static void Tell(string titleId, string textId)
    {
        if (FindPopupParent() is { } canvas)
            SimpleTextPopup.Create(titleId, textId, canvas);
    }

    private static SceneObject? FindPopupParent()
    {
        // The front popup canvas goes before the scene's own. When both are missing it is logged
        // here, and the callers merely show nothing.
        var canvas = PopupCanvas.Front ?? Scenes.FindByTag("GameCanvas");
        if (canvas == null)
            Log.Error($"No canvas found with tag GameCanvas, in scene {Scenes.Current.Name}");
        return canvas;
    }

    /// <summary>
    /// Starts the save without waiting for it. Chests opened from a pack get it as their callback
    /// too.
    /// </summary>
    private static void SyncSaveGame() => SavegameManager.Instance.SaveGameAsync(blockScreen: true).Unattended();
}
