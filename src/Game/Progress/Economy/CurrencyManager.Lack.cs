namespace Mirelo;

public partial class CurrencyManager
{
    /// <summary>Shows the player how to get what lacks, or why that can't be now, where a scene has room for popups.</summary>
    private static void OfferWhatLacks(CurrencyType currency, int lackingAmount)
    {
        if (PopupCanvas.Front is { } canvas && !ShopManager.TryTellWhyClosed())
            CommonPopups.GetNotEnoughCurrency()?.Instantiate(canvas).Setup(currency, lackingAmount);
    }
}
