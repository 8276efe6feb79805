/*
 * Reports the life of an offer, from available through shown and pressed to purchased, and the
 * events of the piggy bank. Offer events start from Describe, which joins the offer's own data
 * with the stored record of how often it was seen and bought. Showing and buying an offer also
 * raise counters in the player's record.
 */
using QModules.ShopCore;

namespace Mirelo;

// Events of offers and of the piggy bank.
public partial class AnalyticsController
{
    /// <summary>
    /// Read anew at each use, so the values are those of the moment; the controller's instance must
    /// exist by then.
    /// </summary>
    private static PiggyBankController.CurrentPiggyData Piggy => PiggyBankController.instance.currentPiggyData;

    public void OnOfferAvailable(OnlineOffer offer) => LogEvent("OFFERS_OFFER_AVAILABLE", Describe(offer));

    public void OnOfferPopupShown(OnlineOffer offer)
    {
        LogEvent("OFFER_POPUP_SHOWN", Describe(offer));
        // Raised for each popup shown, so the same offer shown twice counts as two.
        Progress.GetAnalyticsData().offersReceived++;
    }

    public void OnOfferPopupPressed(OnlineOffer offer, bool purchased)
    {
        var parameters = Describe(offer);
        parameters["result"] = purchased ? "purchase" : "close";
        LogEvent("OFFER_POPUP_PRESSED", parameters);
    }

    public void OnOfferPurchased(OnlineOffer offer, string from, int timeLeft)
    {
        Progress.GetAnalyticsData().offersPurchased++;
        var parameters = Describe(offer);
        parameters["from"] = from;
        // The maximum is in seconds, while timeLeft is passed on as given, so the caller must use
        // the same unit for the two to be comparable.
        parameters["offer_max_time"] = offer.offer_duration_seconds;
        parameters["offer_time_left"] = timeLeft;
        LogEvent("OFFER_OFFER_PURCHASED", parameters);
    }

    public void OnPiggyShown(string from) => LogEvent("PIGGY_SCREEN_SHOWN", ("tier", Piggy.tier), ("from", from));

    public void OnPiggyAvailable() => LogEvent("PIGGY_PIGGY_AVAILABLE", ("tier", Piggy.tier));

    /// <summary>
    /// The tier comes from the caller, but the missed gems and the timer come from the current
    /// piggy data. The call must therefore be made while that data still belongs to the bank that
    /// was bought. An unknown tier or a missing database gives 0 gems.
    /// </summary>
    public void OnPiggyPurchased(string from, int tier) => LogEvent("PIGGY_PIGGY_PURCHASED",
        ("tier", tier), ("gems", PiggyBankDatabase.Instance?.GetTierSettings(tier)?.capacity ?? 0), ("missed_gems", Piggy.missedGems),
        ("timer_value", Piggy.secondsLeft), ("from", from));

    private static Dictionary<string, object?> Describe(OnlineOffer offer)
    {
        // An offer without a stored record is not an error: its counters are all sent as 0.
        var record = OffersManager.Instance.GetOfferStoredData(offer.id);
        return Make(
            ("offer_type", offer.offer_type),
            ("offer_content", offer.PrintContent(forAnalytics: true)),
            ("offer_id", offer.GetBaseOfferID()),
            ("offer_id_postfix", offer.id),
            ("offer_price", FindPrice(offer.product_id)),
            ("offer_pack_id", offer.product_id),
            ("offer_times_seen", record?.WasShownTotalAmount ?? 0),
            ("offer_activation_counter", record?.timesShown ?? 0),
            ("offer_max_activations", offer.max_offer_shown),
            ("offer_times_purchased", record?.timesBought ?? 0),
            ("offer_max_purchases", offer.max_offer_purchase),
            ("offer_activation_order", record?.activatedInd ?? 0));
    }

    /// <summary>
    /// Gives the price as text. The placeholder stands for an absent product list, an item not
    /// found in it and an item without a price point; only the first of these writes a warning. If
    /// several items share the id, the first one decides.
    /// </summary>
    private static string FindPrice(string gameItemId)
    {
        const string unknown = "-.--";
        if (ShopModule.verifiedItems is { } items)
            return items.FirstOrDefault(item => item.gameItemId == gameItemId)?.pricePoint ?? unknown;
        Log.Warning("QModules.ShopCore.ShopModule.verifiedProductList is null");
        return unknown;
    }
}
