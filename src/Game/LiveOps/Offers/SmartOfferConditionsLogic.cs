/*
 * Works out from progress, spending and the running contest which status an offer deserves now.
 * GetStatus asks for all conditions first and then, if the offer is not yet running, for all
 * triggers; storing the answer is left to the caller. The only state kept here is the list of
 * newly unlocked Gubs. OffersManager adds to it before it evaluates, because the trigger
 * opened_GUB_gub reads that list. A kind of condition or trigger without a case of its own counts
 * as not met.
 */
using Condition = Mirelo.OnlineOfferCondition.ConditionType;
using Trigger = Mirelo.OnlineOfferTrigger.TriggerType;

namespace Mirelo;

/// <summary>Whom an offer is for. Conditions must hold all the time, triggers must have happened before its first activation.</summary>
public class SmartOfferConditionsLogic
{
    /// <summary>Since the game was started.</summary>
    private readonly List<GubRaceID> m_unlockedGubs = [];

    private static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    /// <summary>
    /// A missing entry, or one that is not a float, counts as nothing spent.
    /// </summary>
    private static float TotalSpent => AnalyticsController.Instance.GetAllUserData().GetValueOrDefault("money_spent") is float spent ? spent : 0;

    public void UpdateUnlockedGubList(GubRaceID race) => m_unlockedGubs.Add(race);

    /// <summary>
    /// This is the list itself, not a copy, so a caller that changes it changes what the triggers
    /// see.
    /// </summary>
    public List<GubRaceID> GetUnlockedGubs() => m_unlockedGubs;

    /// <summary>The record itself stays as it is.</summary>
    public SmartOfferStatus GetStatus(OnlineOffer offer, SmartOfferData record)
    {
        // An empty list passes TrueForAll, so an offer without conditions is open to everybody,
        // and without triggers it becomes Active at once.
        if (!offer.conditions.TrueForAll(IsConditionAccomplished))
            return SmartOfferStatus.NotReached;
        // A running offer is not asked for its triggers again. A win streak that breaks therefore
        // does not end it, whereas a condition that stops holding does.
        var wasReached = record.Status is SmartOfferStatus.Active or SmartOfferStatus.Staged;
        return wasReached || offer.first_time_triggers.TrueForAll(IsTriggerAccomplished) ? SmartOfferStatus.Active : SmartOfferStatus.Available;
    }

    public bool IsConditionAccomplished(OnlineOfferCondition condition)
    {
        // A Gub without progress gets -1, which keeps it apart from an owned one at level 0. It
        // also passes the "le" condition: -1 is at most 3.
        var level = Progress.GetGubProgress(condition.GetGubRace())?.gubLevel ?? -1;
        // NUM is in hundredths here, so 499 is compared as 4.99.
        var dollars = condition.NUM / 100f;
        return condition.GetConditionType() switch
        {
            Condition.own_GUB_gub => level >= 0,
            Condition.not_own_GUB_gub => level < 0,
            Condition.has_GUB_gub_at_level_he_NUM => level >= condition.NUM,
            Condition.has_GUB_gub_at_level_le_NUM => level <= condition.NUM,
            Condition.leaderboards_active_STR => LeaderboardConditionStringIsValid(condition),
            Condition.maxUsdSpent_he_NUM => Progress.GetAnalyticsData().maxPurchase >= dollars,
            Condition.maxUsdSpent_le_NUM => Progress.GetAnalyticsData().maxPurchase <= dollars,
            Condition.totalUsdSpent_he_NUM => TotalSpent >= dollars,
            Condition.totalUsdSpent_le_NUM => TotalSpent <= dollars,
            _ => false,
        };
    }

    public bool IsTriggerAccomplished(OnlineOfferTrigger trigger)
    {
        var race = trigger.GetGubRace();
        // Worlds count only while the hex map is off and islands only while it is on, so a trigger
        // of the other kind is never met.
        return trigger.GetTriggerType() switch
        {
            Trigger.won_NUM_matches => Progress.GetTotalWonMatches() >= trigger.NUM,
            Trigger.lost_NUM_matches => Progress.GetTotalLostMatches() >= trigger.NUM,
            Trigger.played_NUM_matches => Progress.GetTotalMatches() >= trigger.NUM,
            Trigger.won_NUM_matches_GUB_gub => Progress.GetGubTotalWonMatches(race) >= trigger.NUM,
            Trigger.lost_NUM_matches_GUB_gub => Progress.GetGubTotalLostMatches(race) >= trigger.NUM,
            Trigger.played_NUM_matches_GUB_gub => Progress.GetGubTotalMatches(race) >= trigger.NUM,
            Trigger.won_streak_NUM_matches => Progress.GetWinstreak() >= trigger.NUM,
            Trigger.lost_streak_NUM_matches => Progress.GetLosestreak() >= trigger.NUM,
            Trigger.opened_GUB_gub => m_unlockedGubs.Contains(race),
            Trigger.unlocked_NUM_world => !HexMapSettings.IsEnabled && (int)Progress.GetHighestUnlockedWorldId() >= trigger.NUM,
            Trigger.unlocked_NUM_island => HexMapSettings.IsEnabled && HexMapProgress.GetUnlockedIslands() >= trigger.NUM,
            _ => false,
        };
    }

    /// <summary>The text is a prefix, then "all" or the number of the local contest that has to run.</summary>
    public bool LeaderboardConditionStringIsValid(OnlineOfferCondition condition)
    {
        if (!LeaderboardManager.Instance.IsLocalLeaderboard())
            return false;
        var (text, prefix) = (condition.STR ?? "", Settings.data.LocalLeaderboards.leaderboardOfferConditionPrefix);
        // Must come before the number is parsed, since "all" is no number and would end in the
        // error below.
        if (text == prefix + "all")
            return true;
        // With no leaderboard in the progress the comparison is with null, which gives false
        // without an error.
        if (text.StartsWith(prefix, StringComparison.Ordinal) && int.TryParse(text[prefix.Length..], out var number))
            return Progress.GetLeaderboard()?.localLeaderboardBeingPlayed == number;
        Log.Error($"[offers] Something went wrong parsing the number of localleaderboards condition in {condition.id} - {text}");
        return false;
    }
}
