namespace Mirelo;

// Buying: the server confirms the offer, the store sells its product, the offer's record notes it.
public partial class OffersManager
{
    /// <summary>
    /// Asks the server whether the offer still stands as it is shown. False when there is nothing to ask about; otherwise the
    /// callback hears the answer.
    /// </summary>
    public bool OnTrySmartOfferBuying(string offerId, string baseOfferId, Action<bool> onAnswer)
    {
        if (!IsProductListAvailable() || !IsAValidOffer(offerId))
            return false;
        if (GetOfferStoredData(offerId) is not { } record)
        {
            Log.Error("[offers] Trying to use an offer not listed on status list! " + offerId);
            return false;
        }
        if (!record.IsBuyable())
        {
            Log.Error($"[offers] offer not buyable! {record}");
            return false;
        }
        EnableWaitingOverlay();
        OnlineController.Instance.VerifyOffer(baseOfferId, offer =>
        {
            DisableWaitingOverlay();
            var isSame = IsOfferStoredTheSameAsDownloaded(offerId, offer);
            if (!isSame)
            {
                Log.Error("[offers] Offer verification error: server offer is different");
                Withdraw(offerId);
            }
            onAnswer(isSame);
        }, error =>
        {
            Log.Error("[offers] Offer verification failed: " + error);
            DisableWaitingOverlay();
            var isGone = error == nameof(ChilliErrorCode.ScriptError);
            if (isGone)
                Withdraw(offerId);
            onAnswer(false);
            if (!isGone)
                ShopManager.Tell("MRL_STR_ERROR", "MRL_STR_CHECK_INTERNET");
        });
        return true;
    }

    /// <summary>Whether the server sells the same things for the same price.</summary>
    public bool IsOfferStoredTheSameAsDownloaded(string offerId, OnlineOffer downloaded)
    {
        if (!IsProductListAvailable())
            return Refuse("No valid active offers!");
        if (m_currentActiveOffers.Find(offer => offer.id == offerId) is not { } local)
            return Refuse("Offer verification error: local offer not found");
        if (local.product_id != downloaded.product_id)
            return Refuse("Offer verification error: different product_id values");
        return OnlineReward.AreRewardsTheSame(local.content, downloaded.content)
            || Refuse($"Offer verification error: different content. localOffer: {OnlineReward.GetItemsText(local.content)} , downloadedOffer: {OnlineReward.GetItemsText(downloaded.content)}");
    }

    /// <summary>The store has been paid. What was bought is given by the store's payout.</summary>
    public void OnPurchaseCompleted(string offerId, string origin)
    {
        if (IsDisabled())
        {
            Log.Error("[offers] Offers Disabled! This should not even be called!");
            return;
        }
        if (GetOfferStoredData(offerId) is not { } record)
        {
            Log.Error("[offers] Purchased an offer not listed on status list! " + offerId);
            return;
        }
        if (m_currentActiveOffers.Find(offer => offer.id == offerId) is { } active)
            OnlineController.Instance.OnOfferPurchased(active);
        CountPurchase(record);
        // It may have run out while the store was busy.
        if (FindOffer(offerId) is { } offer)
        {
            AnalyticsController.Instance.OnOfferPurchased(offer, origin, (int)MathF.Floor(record.SecondsLeft()));
            EvaluateExpiredStatus(offer, record);
        }
        m_currentOfferCachedMatches = m_offerPurchaseCachedMatchesAmount;
        EvaluateOffersStatus();
        SaveStatus();
    }

    /// <summary>A purchase of an earlier run was paid out, before there are offers in this one.</summary>
    public static void OnPurchaseResumed(string offerId)
    {
        if (MetagameInfo.Instance.PlayerProgress.GetCurrentOffersStatus().Find(record => record.OfferId == offerId) is { } record)
            CountPurchase(record);
    }

    public void EnableWaitingOverlay() => WaitingOverlay.Instance.Show();

    public void DisableWaitingOverlay() => WaitingOverlay.Instance.Hide();

    /// <summary>The server has changed it since the game started. The next start brings it as it is by then.</summary>
    private void Withdraw(string offerId)
    {
        m_currentOffersInConfig.RemoveAll(offer => offer.id == offerId);
        EvaluateOffersStatus();
    }

    /// <summary>The next evaluation decides whether it may come back.</summary>
    private static void CountPurchase(SmartOfferData record)
    {
        record.timesBought++;
        record.Status = SmartOfferStatus.CurrentlyExpired;
    }

    private static bool Refuse(string why)
    {
        Log.Error("[offers] " + why);
        return false;
    }
}
