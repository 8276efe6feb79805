/*
 * Reports the season pass with its tiers, the missions and the chests. Tier events share
 * DescribeTier and mission events share Describe, so an unlocked and a collected tier, or a
 * mission at its different stages, can be compared by the same keys. Completed and collected
 * missions go through LogPlayedMission, which adds the number of games. Nothing is stored here;
 * the callers hand in the state to be told.
 */
using System.Globalization;

namespace Mirelo;

// Events of the season pass, the missions and the chests.
public partial class AnalyticsController
{
    public void GubPassScreenShown(bool hasUnclaimed) => LogEvent("GUBPASS_SCREEN_SHOWN", ("alert_activated", hasUnclaimed));

    /// <summary>
    /// Sends the same parameters as GubPassTierCollected, so only the event's name tells an
    /// unlocked tier from a collected one.
    /// </summary>
    public void GubPassTierUnlocked(int tierNumber, int bpRequired, string rewardType, int rewardAmount, bool isPremium) =>
        LogEvent("GUBPASS_TIER_UNLOCKED", DescribeTier(tierNumber, bpRequired, rewardType, rewardAmount, isPremium));

    public void GubPassTierCollected(int tierNumber, int bpRequired, string rewardType, int rewardAmount, bool isPremium) =>
        LogEvent("GUBPASS_TIER_COLLECTED", DescribeTier(tierNumber, bpRequired, rewardType, rewardAmount, isPremium));

    public void GubPassPopupShown(string from) => LogEvent("GUBPASS_POPUP_SHOWN", ("from", from));

    public void GubPassPopupPressed(string result, string from) => LogEvent("GUBPASS_POPUP_PRESSED", ("from", from), ("result", result));

    public void OnDailyMissionPopupShown() => LogEvent("MISSIONS_SCREEN_SHOWN");

    /// <summary>
    /// Has no games_played, unlike the completed and collected events, so a missing key is normal
    /// for a mission just added.
    /// </summary>
    public void OnMissionAdded(KeyValuePair<MissionKey, DailyMissionsManager.MissionProgress> mission, bool isGubPass, int goalProgress) =>
        LogEvent("MISSIONS_MISSION_ADDED", Describe(mission, isGubPass, goalProgress));

    public void OnMissionCompleted(KeyValuePair<MissionKey, DailyMissionsManager.MissionProgress> mission, bool isGubPass, int goalProgress) =>
        LogPlayedMission("MISSIONS_MISSION_COMPLETED", mission, isGubPass, goalProgress);

    public void OnMissionCollected(KeyValuePair<MissionKey, DailyMissionsManager.MissionProgress> mission, bool isGubPass, int goalProgress) =>
        LogPlayedMission("MISSIONS_MISSION_COLLECTED", mission, isGubPass, goalProgress);

    public void OnMissionChestAvailable(EngagementChestData chest) => LogEvent("MISSIONS_CHEST_AVAILABLE", ("chest_type", chest.chestId));

    public void GachaChestOpened(string chestId, string reason) => LogEvent("GACHA_CHEST_OPENED", ("chest_type", chestId), ("reason", reason));

    public void OnGachaInfoButtonPressed(string chestType, string from) => LogEvent("POPUP_GACHA_INFO", ("chest_type", chestType), ("from", from));

    private void LogPlayedMission(string eventName, KeyValuePair<MissionKey, DailyMissionsManager.MissionProgress> mission, bool isGubPass, int goalProgress)
    {
        var parameters = Describe(mission, isGubPass, goalProgress);
        // Describe returns a new dictionary for each call, so this addition cannot leak into
        // another event.
        parameters["games_played"] = mission.Value.matchesSeen;
        LogEvent(eventName, parameters);
    }

    private static Dictionary<string, object?> Describe(KeyValuePair<MissionKey, DailyMissionsManager.MissionProgress> mission, bool isGubPass, int goalProgress)
    {
        // Both parts come out of the one MissionKey. Undefined means the mission is bound to no
        // race, and the description is then the bare goal: a goal of 5 gives "5", while with a
        // race it is the race's enum name, a colon and "5".
        var (race, goal) = (mission.Key.GetGubRaceIDFromKeyValue(), goalProgress.ToString(CultureInfo.InvariantCulture));
        return Make(
            ("mission_type", mission.Key.GetDailyMissionIdFromKeyValue().ToString()),
            ("mission_type_description", race == GubRaceID.Undefined ? goal : $"{race}:{goal}"),
            ("reward_type", Name(mission.Value.rewardCurrency)),
            ("scale", mission.Value.goalType.ToString()),
            ("gubpass", isGubPass));
    }

    /// <summary>
    /// The key gubpass holds "premium" or "free" here, but a true or false in the mission events,
    /// so the two must not be read alike. The reward type is the caller's own string, where
    /// missions send the analytics ID of a currency.
    /// </summary>
    private static Dictionary<string, object?> DescribeTier(int tierNumber, int bpRequired, string rewardType, int rewardAmount, bool isPremium) => Make(
        ("tier_number", tierNumber), ("bp_required", bpRequired), ("reward_type", rewardType), ("reward_amount", rewardAmount), ("gubpass", isPremium ? "premium" : "free"));
}
