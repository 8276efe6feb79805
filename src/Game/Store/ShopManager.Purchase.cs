using QModules.ShopCore;

namespace Mirelo;

// The two ways to buy.
public partial class ShopManager
{
    /// <summary>Buys in the store, for money.</summary>
    /// <param name="from">Where the player asked for it, one of <see cref="AnalyticsKeys.PurchaseOrigins"/>.</param>
    public void Purchase(ShopItemData itemData, Action<bool>? onPurchaseFinishedAction, string from, string offerContent, bool isAdsPurchase)
    {
        if (TryShowNoConnectionPopUp())
        {
            onPurchaseFinishedAction?.Invoke(false);
            return;
        }
        WaitingOverlay.Instance.Show();
        lastPurchaseOfferContent = offerContent;
        _ = PurchaseInStore(itemData, onPurchaseFinishedAction, from);
    }

    /// <summary>Buys for gems, or takes what is free. The card is the one that asked, if any.</summary>
    public void Purchase(string ingameItemId, Action<bool>? onPurchaseFinishedAction, string from, string offerContent, ShopItem? shopItem, bool isAdsPurchase)
    {
        if (TryShowNoConnectionPopUp())
        {
            onPurchaseFinishedAction?.Invoke(false);
            return;
        }
        lastPurchaseOfferContent = offerContent;
        if (FindIngameProduct(ingameItemId) is not var (product, pack))
        {
            onPurchaseFinishedAction?.Invoke(false);
            return;
        }
        purchaseFromAds = isAdsPurchase;
        var isPaid = product.price <= 0 || MetagameInfo.Instance.CurrencyManager.TryToSpend(
            CurrencyType.Hard, product.price, product.analyticsID, AnalyticsKeys.SpendTypes.Free, "", disablePopup: true);
        // Within one frame, so price and goods reach the document together.
        var isBought = isPaid && Grant(pack);
        onPurchaseFinishedAction?.Invoke(isBought);
        if (!isPaid)
            OnNotEnoughGems(shopItem);
    }

    /// <summary>Tells the player so and leads to the gems.</summary>
    public void OnNotEnoughGems(ShopItem? shopItem)
    {
        if (shopItem != null)
            FadeOutUI.ShowText(Localization.GetTranslation("NOT_ENOUGH_GEMS"), shopItem.Object.Position, UISettings.FontMaterialId.CommonOutlineWhite, 50);
        EventManager.Instance.Raise(new ShopLack(Shop.Tab.HardCurrency));
    }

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

    private async Task PurchaseInStore(ShopItemData itemData, Action<bool>? onFinished, string from)
    {
        var result = EPurchaseResult.IAP_ERROR_UNKNOWN;
        try
        {
            result = await ShopModule.PurchaseAsync(itemData, from);
        }
        catch (Exception error)
        {
            Log.Error($"A purchase broke off: {error}");
        }
        if (!ShopModule.isBusy)
            WaitingOverlay.Instance.Hide();
        if (result == EPurchaseResult.SUCCESSFUL)
            OnPurchaseSucceed(itemData, onFinished);
        else
            OnPurchaseFailed(itemData, result, onFinished);
    }

    private void OnPurchaseSucceed(ShopItemData itemData, Action<bool>? onFinished)
    {
        if (!itemData.gameItemId.Contains("offer", StringComparison.Ordinal) && !itemData.gameItemId.Contains("gacha", StringComparison.Ordinal))
            SpawnPurchaseSucceededPopup(itemData);
        onFinished?.Invoke(true);
        OnlineController.Instance.OnPurchaseComplete(itemData, isRestore: false);
        onPurchaseSucceded?.Invoke(itemData, false);
    }

    private void OnPurchaseFailed(ShopItemData itemData, EPurchaseResult result, Action<bool>? onFinished)
    {
        if (result != EPurchaseResult.MODULE_IS_BUSY && result != EPurchaseResult.ERROR_GAME_SPECIFIC)
            ForgetPromise(itemData.gameItemId);
        if (GetErrorTextId(result) is { } textId)
            SpawnErrorPopup(textId);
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

    private static bool TryShowNoConnectionPopUp()
    {
        if (Desktop.IsOnline)
            return false;
        if (FindPopupParent() is { } canvas)
            SimpleTextPopup.Create(Localization.GetTranslation("MRL_STR_ERROR"), Localization.GetTranslation("MRL_STR_CHECK_INTERNET"), canvas);
        return true;
    }

    private void SpawnPurchaseSucceededPopup(ShopItemData itemData)
    {
        if (FindPopupParent() is not { } canvas || CommonPopups.GetPurchaseSuccessPopup()?.Instantiate(canvas) is not { } popup)
            return;
        popup.Show(GetRewardPack(itemData.gameItemId));
        popup.AddCloseOrOkClickedAction(SyncSaveGame);
    }

    private static void SpawnErrorPopup(string textId)
    {
        if (FindPopupParent() is { } canvas)
            SimpleTextPopup.Create(Localization.GetTranslation("MRL_STR_PURCHASE_FAILED"), Localization.GetTranslation(textId), canvas);
    }

    private static SceneObject? FindPopupParent()
    {
        var canvas = PopupCanvas.Front ?? Scenes.FindByTag("GameCanvas");
        if (canvas == null)
            Log.Error($"No canvas found with tag GameCanvas, in scene {Scenes.Current.Name}");
        return canvas;
    }

    private static void SyncSaveGame() => _ = SavegameManager.Instance.SaveGameAsync(blockScreen: true);
}
