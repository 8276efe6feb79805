/*
 * Logs how the player meets the shop, offers, the piggy bank and the request for a rating. Offers
 * are told apart by their id alone, which links the events of one offer from available to
 * purchased.
 */
namespace Mirelo;

public partial class AnalyticsController
{
    public void OnShopOpened(string openedFrom, Shop.Section sectionId) =>
        LogEvent("SHOP_SCREEN_SHOWN", ("from", openedFrom), ("section", sectionId.ToString()));

    public void OnOfferAvailable(OnlineOffer offer) => LogEvent("OFFERS_OFFER_AVAILABLE", ("offer_pack_id", offer.id));

    public void OnOfferPopupShown(OnlineOffer offer) => LogEvent("OFFER_POPUP_SHOWN", ("offer_pack_id", offer.id));

    /// <summary>
    /// Anything but a purchase counts as "close".
    /// </summary>
    public void OnOfferPopupPressed(OnlineOffer offer, bool purchased) =>
        LogEvent("OFFER_POPUP_PRESSED", ("offer_pack_id", offer.id), ("result", purchased ? "purchase" : "close"));

    public void OnOfferPurchased(OnlineOffer offer, string from, int timeLeft) =>
        LogEvent("OFFER_OFFER_PURCHASED", ("offer_pack_id", offer.id), ("from", from), ("offer_time_left", timeLeft));

    public void OnPiggyShown(string from) => LogEvent("PIGGY_SCREEN_SHOWN", ("from", from));

    public void OnPiggyAvailable() => LogEvent("PIGGY_PIGGY_AVAILABLE");

    public void OnPiggyPurchased(string from, int tier) => LogEvent("PIGGY_PIGGY_PURCHASED", ("from", from), ("tier", tier));

    public void OnRateMePopupShown(bool singleOption) => LogEvent("RATEME_POPUP_SHOWN", ("version", Version(singleOption)));

    /// <summary>
    /// Dislike goes first: with both flags set the result is "didnt_like", not "rate". With neither
    /// it is "close".
    /// </summary>
    public void OnRateMePopupPressed(bool rateSelected, bool didntLikeTheGame, bool singleOption) =>
        LogEvent("RATEME_POPUP_PRESSED", ("version", Version(singleOption)),
            ("result", didntLikeTheGame ? "didnt_like" : rateSelected ? "rate" : "close"));

    /// <summary>
    /// Shared by both rating events, so that shown and pressed carry the same label for the same
    /// form of the popup.
    /// </summary>
    private static string Version(bool singleOption) => singleOption ? "single_option" : "two_options";
}
