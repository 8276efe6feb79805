using QModules.ShopCore;

namespace Mirelo;

// What screens and others ask. While the store has no list of products, nothing is offered.
public partial class OffersManager
{
    public bool IsProductListAvailable()
    {
        if (ShopModule.verifiedItems == null)
            Log.Error("[offers] No verifiedProductList initialized from ShopModule when trying to get active offers");
        return ShopModule.verifiedItems is { Count: > 0 };
    }

    public bool HasActiveOffers() => m_currentActiveOffers.Count > 0 && IsProductListAvailable();

    /// <summary>In the order in which they are to be shown; null while the store has no list of products.</summary>
    public List<OnlineOffer>? GetAllCurrentActiveOffers() => IsProductListAvailable() ? m_currentActiveOffers : null;

    public int GetAllCurrentActiveOffersNumber() => HasActiveOffers() ? m_currentActiveOffers.Count : 0;

    /// <summary>The best one; for the popup only one whose turn it is.</summary>
    public OnlineOffer? GetCurrentFirstActiveOffer(bool forPopup)
    {
        if (!IsProductListAvailable())
            return null;
        EvaluateOffersStatus();
        if (!forPopup || m_currentActiveOffers.Count == 0)
            return m_currentActiveOffers.FirstOrDefault();
        // In the matches after a purchase some records outlive their offers.
        var offer = m_currentOffersStatus.Where(CanPopUp).Select(record => m_currentActiveOffers.Find(offer => offer.id == record.OfferId))
            .FirstOrDefault(offer => offer != null);
        if (offer == null)
            Log.Info("[offers] No active offers eligible to show on popUps!");
        return offer;
    }

    public void OnPopUpOfferShown(string offerId)
    {
        if (GetOfferStoredData(offerId) is not { } record)
        {
            Log.Error("[offers] Trying to set an offer as popup shown and it doesn't exists on status map! offer: " + offerId);
            return;
        }
        record.WasShownTotalAmount++;
        record.MustCheckMatches = true;
        record.WasShownMatchesAgoAmount = 0;
        SaveStatus();
    }

    public bool IsAValidOffer(string offerId)
    {
        if (IsDisabled())
            Log.Error("[offers] Offers Disabled! Connect to internet during boot sequence");
        return !IsDisabled() && m_currentActiveOffers.Exists(offer => offer.id == offerId);
    }

    public SmartOfferData? GetOfferStoredData(string offerId) => m_currentOffersStatus.Find(record => record.OfferId == offerId);

    public List<GubRaceID>? GetRewardOverride(string offerId) => GetOfferStoredData(offerId)?.DecidedGubRaces;

    public List<string>? GetArtefactRewardOverride(string offerId) => GetOfferStoredData(offerId)?.DecidedArtefactIds;

    /// <summary>-1 for an unknown offer, 0 for one without an end.</summary>
    public float SecondsLeftOnOffer(string offerId) => GetOfferStoredData(offerId)?.SecondsLeft() ?? -1;

    public bool HasOfferExpired(string offerId) => GetOfferStoredData(offerId)?.IsTimeAvailable() == false;

    public int GetCooldownForOfferType(string type) => m_offerSaveData.GetTypeCooldown(type);

    public List<GubRaceID> GetUnlockedGubsList() => m_conditionsLogic.GetUnlockedGubs();

    /// <summary>The limit itself still counts, so it pops up once more than that.</summary>
    private bool CanPopUp(SmartOfferData record) => record.Status == SmartOfferStatus.Active && record.WasShownTotalAmount <= m_offerPopupShownLimit
        && (!record.MustCheckMatches || record.WasShownMatchesAgoAmount >= m_offerPopupShowMatchFrame);
}
