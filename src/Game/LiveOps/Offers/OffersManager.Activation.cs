/*
 * Turns evaluated records into the offers on show. SortAllOffers ranks the records and passes the
 * leading active ones to ActivateOrStage, which fills m_currentActiveOffers and
 * m_cachedActiveOffers up to the limits and stages the rest. An offer new to the player is
 * announced, and its end is set or shortened. SetTimers works from m_cachedActiveOffers, so
 * EvaluateOffersStatus calls it after that list is settled.
 */
namespace Mirelo;

// Of those that the player could have, the best few are made. What is left of their time is told by a timer and a notification.
public partial class OffersManager
{
    private void SortAllOffers()
    {
        m_currentActiveOffers.Clear();
        m_cachedActiveOffers.Clear();
        var ranked = m_currentOffersStatus.Order(new SmartOfferComparer()).ToList();
        m_currentOffersStatus.Clear();
        m_currentOffersStatus.AddRange(ranked);
        // The walk stops at the first record that isn't active, so it relies on the comparer
        // putting active ones first. Better ranked offers take the places before the others are
        // looked at.
        foreach (var record in ranked.TakeWhile(record => record.Status == SmartOfferStatus.Active).ToList())
            ActivateOrStage(record);
    }

    private void ActivateOrStage(SmartOfferData record)
    {
        if (FindOffer(record.OfferId) is not { } offer)
            return;
        var ofSameType = offer.offer_type == "" ? 0 : m_currentActiveOffers.Count(active => active.offer_type == offer.offer_type);
        // An offer without a type counts only against the overall limit. If two of a type are
        // allowed and two are already in, a third is staged even when there are places left.
        if (m_currentActiveOffers.Count >= m_maxOffersActive || offer.offer_type != "" && ofSameType >= m_maxOffersActivePerType)
        {
            record.Status = SmartOfferStatus.Staged;
            return;
        }
        m_currentActiveOffers.Add(offer);
        m_cachedActiveOffers.Add(offer.id);
        if (!record.wasActivated)
            Announce(offer, record);
        // One that began while the device's clock ran ahead would stay, and keep others away, for as long.
        var latest = GetLatestEnd(offer);
        // An expiration of 0 is one not yet set. With a duration of 3600 at clock 1000 the latest
        // end is 4600: a stored 9000 is cut to 4600, while 3000 stays.
        if (offer.offer_duration_seconds > 0 && (record.ExpirationTime == 0 || record.ExpirationTime > latest))
            record.ExpirationTime = latest;
    }

    /// <summary>What is for a contest ends with it.</summary>
    private static long GetLatestEnd(OnlineOffer offer)
    {
        var seconds = offer.offer_duration_seconds;
        // The shorter time wins: an offer of 7200 seconds ends after 1800 if the contest does.
        if (offer.conditions.Exists(condition => condition.GetConditionType() == OnlineOfferCondition.ConditionType.leaderboards_active_STR)
            && LeaderboardManager.Instance.CurrentLeaderboardEvent is { } contest)
            seconds = Math.Min(seconds, (int)(contest.GetEndTime() - ProtectedTime.Instance.Now).TotalSeconds);
        return Clock + seconds;
    }

    private void Announce(OnlineOffer offer, SmartOfferData record)
    {
        Log.Info($"[offers] New offer available: {record}");
        m_offerSaveData.OnOfferActivated();
        record.timesShown++;
        // Read after OnOfferActivated has raised the counter, so the number includes this
        // activation.
        record.activatedInd = m_offerSaveData.GetOfferActivatedCounter();
        record.ActivationTime = Clock;
        record.wasActivated = true;
        AnalyticsController.Instance.OnOfferAvailable(offer);
        OnlineController.Instance.OnOfferShown(offer);
    }

    private void SetTimers()
    {
        var secondsLeft = m_cachedActiveOffers.Select(id => GetOfferStoredData(id)!).Where(record => record.ExpirationTime > 0)
            .Select(record => record.SecondsLeft()).ToList();
        TimersManager.Instance.StopTimer(TimerId.SmartOfferExpire);
        // The timer is for the offer that ends first: with 500 and 200 seconds left it is set to
        // 200. The old one is already stopped, so when no offer has an end, none runs.
        if (secondsLeft.Count > 0 && secondsLeft.Min() is > 0 and var next)
            TimersManager.Instance.SetupTimer(TimerId.SmartOfferExpire, next);

        NotificationsManager.Instance.CancelLocalNotification(LocalNotificationsId.TimedOfferReset);
        // Each end is moved forward by the offset, and the earliest still ahead is taken. With an
        // offset of 300, 200 seconds left drops out and 1000 gives 700. If none remains the result
        // is 0, and the cancelled notification isn't replaced.
        var notice = secondsLeft.Select(seconds => MathF.Floor(seconds - Settings.general.prematurityNotificationsOffset.secondsValue))
            .Where(seconds => seconds > 0).DefaultIfEmpty().Min();
        if (notice <= 0)
            return;
        Log.Info($"[offers] Adding timed online offer local notification: seconds set to {notice}");
        NotificationsManager.Instance.ScheduleLocalNotification(LocalNotificationsId.TimedOfferReset, notice);
    }
}
