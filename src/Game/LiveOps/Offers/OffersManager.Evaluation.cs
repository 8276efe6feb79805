namespace Mirelo;

// Which offers this player could have.
public partial class OffersManager
{
    public void EvaluateOffersStatus()
    {
        if (IsDisabled())
            return;
        if (m_currentOfferCachedMatches > 0)
            SetActiveCachedOffers();
        else
        {
            m_currentOffersInConfig.ForEach(Evaluate);
            SortAllOffers();
        }
        SetTimers();
        SaveStatus();
        CacheOfferedGubs();
        CacheOfferedArtefacts();
        foreach (var action in m_offersUpdateActions.ToArray())
            action();
    }

    private void Evaluate(OnlineOffer offer)
    {
        var record = GetOfferStoredData(offer.id);
        // Used up is for good, though another Gub could take the place of the one that was offered. Tokens come again with the next contest.
        if (offer.priority >= 0 && record is { Status: SmartOfferStatus.Expired } && record.HasDecided())
            return;
        if (offer.priority < 0 || !AreRewardsAvailableForProfile(offer, record))
        {
            // Should it ever be of use again, it begins anew.
            if (record != null)
                m_currentOffersStatus.Remove(record);
            return;
        }
        if (record != null && !CanBeEvaluated(offer, record) || !m_offerSaveData.CanActivateOfferType(offer.offer_type))
            return;
        if (record == null)
            m_currentOffersStatus.Add(record = SmartOfferData.GetSmartOfferData(offer));
        record.Status = m_conditionsLogic.GetStatus(offer, record);
    }

    /// <summary>Not when it is used up or has to rest. One whose time is over ends here.</summary>
    private bool CanBeEvaluated(OnlineOffer offer, SmartOfferData record)
    {
        if (!IsAwake(record))
            return false;
        if (!record.IsTimeAvailable())
            record.Status = SmartOfferStatus.CurrentlyExpired;
        if (record.Status != SmartOfferStatus.CurrentlyExpired)
            return true;
        EvaluateExpiredStatus(offer, record);
        return IsAwake(record);
    }

    private static bool IsAwake(SmartOfferData record) => record is not { Status: SmartOfferStatus.Expired } and { retriggerMatchesCooldown: <= 0 };

    /// <summary>Whether the player could use all of it.</summary>
    private static bool AreRewardsAvailableForProfile(OnlineOffer offer, SmartOfferData? record)
    {
        if (OnlineReward.ContainsArtefactsOrArtefactShardsOrMagicCurrency(offer.content) && !ArtefactTutorialController.IsFeatureUnlocked())
            return false;
        if (!OnlineReward.CanGiveSpecRandomReward(offer.content))
            return false;
        var reward = OnlineReward.ToGameReward(offer.content, record?.DecidedGubRaces, record?.DecidedArtefactIds);
        if (reward.IsEmpty())
            return false;
        if (OnlineReward.AreAmountsSound(offer.content) && reward.CanGiveFullReward() == Reward.RewardAvailabilityStatus.CAN_GIVE)
            return true;
        Log.Info("[offers] No fitting offer content! " + offer.PrintContent(forAnalytics: false));
        return false;
    }

    /// <summary>The end of an activation, by time or by a purchase: for good, or until it may come back.</summary>
    private void EvaluateExpiredStatus(OnlineOffer offer, SmartOfferData record)
    {
        m_offerSaveData.OnOfferTypeDeactivated(offer.offer_type);
        if (IsUsedUp(record.timesBought, offer.max_offer_purchase) || IsUsedUp(record.timesShown, offer.max_offer_shown))
            record.Status = SmartOfferStatus.Expired;
        else
            record.ResetForNextActivation(Settings.general.offerRetriggerCooldownMatches);
    }

    /// <summary>0 counts as 1, a negative limit is none.</summary>
    private static bool IsUsedUp(int times, int limit) => limit >= 0 && times >= Math.Max(1, limit);

    /// <summary>
    /// For some matches after a purchase the player finds the other offers as they were; only what is over, or has lost its use
    /// by the purchase, goes.
    /// </summary>
    private void SetActiveCachedOffers()
    {
        m_currentActiveOffers.Clear();
        m_cachedActiveOffers.RemoveAll(id => !KeepCachedOffer(id));
    }

    private bool KeepCachedOffer(string id)
    {
        var (offer, record) = (FindOffer(id), GetOfferStoredData(id));
        if (offer == null || record == null)
        {
            Log.Info("[offers] Invalid offer on cached active list! Removing");
            return false;
        }
        if (offer.priority < 0)
            return false;
        if (record.retriggerMatchesCooldown > 0)
            return true;
        if (!record.IsTimeAvailable() || record.Status is SmartOfferStatus.Expired or SmartOfferStatus.CurrentlyExpired
            || !AreRewardsAvailableForProfile(offer, record))
            return false;
        record.Status = SmartOfferStatus.Active;
        m_currentActiveOffers.Add(offer);
        return true;
    }
}
