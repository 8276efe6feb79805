/*
 * Reports the opening of the shop, the instant buy popup, offered advertisements and the question
 * for a rating. Describe lays out the three choices of the instant buy popup as left, middle and
 * right. Version gives both rating events the same mark for the kind of popup.
 */
using System.Globalization;

namespace Mirelo;

// Events of the shop, of advertisements and of the question for a rating.
public partial class AnalyticsController
{
    public void OnShopOpened(string openedFrom, Shop.Section sectionId) =>
        LogEvent("SHOP_SCREEN_SHOWN", ("from", openedFrom), ("section", sectionId.ToString()));

    /// <summary>
    /// Without an anchor the event is still sent, with null parameters that the tracker replaces by
    /// a new dictionary.
    /// </summary>
    public void OnInstantBuyPopupShown(ShopManager.PriceAnchoringItem? anchor, int lackingCurrency, CurrencyType currencyType) =>
        LogEvent("INSTANT_BUY_POPUP_SHOWN", anchor == null ? null : Describe(anchor, lackingCurrency, currencyType));

    public void OnInstantBuyPopupPressed(ShopManager.PriceAnchoringItem? anchor, int lackingCurrency, string which, CurrencyType currencyType)
    {
        // A press without an anchor is not reported at all, so shown events can outnumber those of
        // presses and closings.
        if (anchor == null)
            return;
        var parameters = Describe(anchor, lackingCurrency, currencyType);
        parameters["result"] = which;
        LogEvent("INSTANT_BUY_POPUP_PRESSED", parameters);
    }

    public void OnAdsOffered(AdsManager.Placement placement) => LogEvent("ADS_AD_OFFERED", ("placement", placement.ToString()));

    public void OnRateMePopupShown(bool singleOption) => LogEvent("RATEME_POPUP_SHOWN", Version(singleOption));

    /// <summary>
    /// A dislike goes before a rating: if both flags are true the result is "didnt_like", and if
    /// neither is, "close".
    /// </summary>
    public void OnRateMePopupPressed(bool rateSelected, bool didntLikeTheGame, bool singleOption) =>
        LogEvent("RATEME_POPUP_PRESSED", Version(singleOption), ("result", didntLikeTheGame ? "didnt_like" : rateSelected ? "rate" : "close"));

    /// <summary>
    /// Left is the item that is enough to cover the need, middle the best value, right the anchor
    /// itself. A missing left or middle item is sent as 0 for both amount and price, so 0 means no
    /// item there. The needed amount goes as text, the others as numbers.
    /// </summary>
    private static Dictionary<string, object?> Describe(ShopManager.PriceAnchoringItem anchor, int lackingCurrency, CurrencyType currencyType) => Make(
        ("currency_needed", lackingCurrency.ToString(CultureInfo.InvariantCulture)),
        ("left_currency", anchor.enoughToCover?.rewardItem.currencyAmount ?? 0),
        ("left_price", (float)(anchor.enoughToCover?.shopItemData.price ?? 0)),
        ("middle_currency", anchor.bestValue?.rewardItem.currencyAmount ?? 0),
        ("middle_price", (float)(anchor.bestValue?.shopItemData.price ?? 0)),
        ("right_currency", anchor.anchorReward),
        ("right_price", anchor.anchorPrice),
        ("currency_type", Name(currencyType)));

    private static (string, object?) Version(bool singleOption) => ("version", singleOption ? "single_option" : "two_options");
}
