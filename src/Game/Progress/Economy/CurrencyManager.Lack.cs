namespace Mirelo;

public partial class CurrencyManager
{
    /// <summary>Shows the player how to get what lacks, where a scene has room for popups.</summary>
    private static void OfferWhatLacks(CurrencyType currency, int lackingAmount)
    {
        if (PopupCanvas.Front is not { } canvas)
            return;
        if (Desktop.IsOnline)
            CommonPopups.GetNotEnoughCurrency()?.Instantiate(canvas).Setup(currency, lackingAmount);
        else
            SimpleTextPopup.Create("MRL_STR_ERROR", "MRL_STR_CHECK_INTERNET", canvas);
    }
}
