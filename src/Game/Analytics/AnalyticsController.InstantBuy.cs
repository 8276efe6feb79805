/*
 * Logs the instant-buy popup and the answer to it. Both events carry the lacking amount and its
 * currency, so they can be set side by side; the answer adds the caller's text as result.
 */
namespace Mirelo;

public partial class AnalyticsController
{
    public void OnInstantBuyPopupShown(ShopManager.PriceAnchoringItem? anchor, int lackingCurrency, CurrencyType currencyType) =>
        LogEvent("INSTANT_BUY_POPUP_SHOWN", ("lack", lackingCurrency), ("currency_type", currencyType));

    public void OnInstantBuyPopupPressed(ShopManager.PriceAnchoringItem anchor, int lackingCurrency, string which, CurrencyType currencyType) =>
        LogEvent("INSTANT_BUY_POPUP_PRESSED", ("lack", lackingCurrency), ("currency_type", currencyType), ("result", which));
}
