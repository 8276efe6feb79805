namespace Mirelo;

public partial class CurrencyManager
{
    /// <summary>Shows the player how to get what lacks, or why that can't be now, where a scene has room for popups.</summary>
    private static void OfferWhatLacks(CurrencyType currency, int lackingAmount)
    {
        if (PopupCanvas.Front is not { } canvas)
            return;
        if (!Desktop.IsOnline)
            SimpleTextPopup.Create("MRL_STR_ERROR", "MRL_STR_CHECK_INTERNET", canvas);
        else if (!ShopManager.Instance.isInitialized)
            SimpleTextPopup.Create("MRL_STR_ERROR", "MRL_STR_PURCHASE_PURCHASING_UNAVAILABLE", canvas);
        else
            CommonPopups.GetNotEnoughCurrency()?.Instantiate(canvas).Setup(currency, lackingAmount);
    }
}
