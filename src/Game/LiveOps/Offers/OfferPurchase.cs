using QModules.ShopCore;

namespace Mirelo;

/// <summary>
/// The way from the buy button of an offer to its things: the server confirms it, the store sells its product, the payout keeps
/// what was shown, and the player gets to see it. It goes on without the screen that began it, and after a restart of the game.
/// </summary>
public static class OfferPurchase
{
    public enum Outcome
    {
        Bought,

        /// <summary>The offer can't be bought now, or the server knows it differently.</summary>
        Refused,

        /// <summary>The store doesn't have its product.</summary>
        NoProduct,

        /// <summary>The store sold nothing; the player may try again.</summary>
        NotSold,
    }

    /// <param name="rewards">Just what the player sees.</param>
    /// <param name="onEnd">Called once.</param>
    public static void Buy(OnlineOffer offer, List<Reward> rewards, string origin, Action<Outcome> onEnd)
    {
        if (!OffersManager.Instance.OnTrySmartOfferBuying(offer.id, offer.GetBaseOfferID(), OnVerified))
        {
            onEnd(Outcome.Refused);
            ShopManager.TryShowNoConnectionPopUp();
        }

        void OnVerified(bool isValid)
        {
            if (!isValid)
            {
                onEnd(Outcome.Refused);
                return;
            }
            if (FindProduct(offer.product_id) is not { } product)
            {
                Log.Error("[offers] Offer not found in validation list!! " + offer.product_id);
                onEnd(Outcome.NoProduct);
                return;
            }
            // Now, for the store may sell nothing, and a purchase changes what the report tells of the offer.
            if (origin == AnalyticsKeys.PurchaseOrigins.OfferPopup)
                AnalyticsController.Instance.OnOfferPopupPressed(offer, purchased: true);
            var content = new PromisedContent(Reward.GroupAndSort(rewards, resolve: true), offer.id);
            ShopManager.Instance.Purchase(product, OnSold, origin, offer.PrintContent(forAnalytics: true), isAdsPurchase: false, content);
        }

        void OnSold(bool isSold)
        {
            if (!isSold)
            {
                onEnd(Outcome.NotSold);
                return;
            }
            OffersManager.Instance.OnPurchaseCompleted(offer.id, origin);
            onEnd(Outcome.Bought);
            RewardManager.ShowAllUnopenedGachas(() => SavegameManager.Instance.SaveGameAsync(blockScreen: true).Unattended());
        }
    }

    public static ShopItemData? FindProduct(string productId) => ShopModule.verifiedItems?.FirstOrDefault(item => item.gameItemId == productId);
}
