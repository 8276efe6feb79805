/*
 * Logs what happens around the matches: the Gub pass, missions, chests, leaderboards and conflicts
 * between local and remote progress. Each method passes one event name and its details to LogEvent
 * and keeps no state, so the caller decides when and how often something is told. Names and keys
 * are plain strings that the compiler can't check, so a misspelt one goes out as a different
 * event.
 */
namespace Mirelo;

public partial class AnalyticsController
{
    public void GubPassScreenShown(bool hasUnclaimed) => LogEvent("GUBPASS_SCREEN_SHOWN", ("alert_activated", hasUnclaimed));

    /// <summary>
    /// The flag is sent as a word, "premium" or "free", under the key "gubpass". The mission events
    /// use the same key for a plain true or false.
    /// </summary>
    public void GubPassTierUnlocked(int tierNumber, int bpRequired, string rewardType, int rewardAmount, bool isPremium) =>
        LogEvent("GUBPASS_TIER_UNLOCKED", ("tier_number", tierNumber), ("bp_required", bpRequired), ("reward_type", rewardType), ("reward_amount", rewardAmount), ("gubpass", isPremium ? "premium" : "free"));

    public void GubPassTierCollected(int tierNumber, int bpRequired, string rewardType, int rewardAmount, bool isPremium) =>
        LogEvent("GUBPASS_TIER_COLLECTED", ("tier_number", tierNumber), ("bp_required", bpRequired), ("reward_type", rewardType), ("reward_amount", rewardAmount), ("gubpass", isPremium ? "premium" : "free"));

    public void GubPassPopupShown(string from) => LogEvent("GUBPASS_POPUP_SHOWN", ("from", from));

    public void GubPassPopupPressed(string result, string from) => LogEvent("GUBPASS_POPUP_PRESSED", ("from", from), ("result", result));

    public void OnDailyMissionPopupShown() => LogEvent("MISSIONS_SCREEN_SHOWN");

    /// <summary>
    /// Added, completed and collected are three steps of one mission. They carry the same two keys,
    /// mission_type and gubpass, so that the steps can be compared; change them together.
    /// </summary>
    public void OnMissionAdded(KeyValuePair<MissionKey, DailyMissionsManager.MissionProgress> mission, bool isGubPass, int goalProgress) =>
        LogEvent("MISSIONS_MISSION_ADDED", ("mission_type", mission.Key), ("gubpass", isGubPass));

    public void OnMissionCompleted(KeyValuePair<MissionKey, DailyMissionsManager.MissionProgress> mission, bool isGubPass, int goalProgress) =>
        LogEvent("MISSIONS_MISSION_COMPLETED", ("mission_type", mission.Key), ("gubpass", isGubPass));

    public void OnMissionCollected(KeyValuePair<MissionKey, DailyMissionsManager.MissionProgress> mission, bool isGubPass, int goalProgress) =>
        LogEvent("MISSIONS_MISSION_COLLECTED", ("mission_type", mission.Key), ("gubpass", isGubPass));

    public void OnMissionChestAvailable(EngagementChestData chest) => LogEvent("MISSIONS_CHEST_AVAILABLE", ("chest_type", chest.chestId));

    public void GachaChestOpened(string chestId, string reason) => LogEvent("GACHA_CHEST_OPENED", ("chest_type", chestId), ("reason", reason));

    public void OnGachaInfoButtonPressed(string chestType, string from) => LogEvent("POPUP_GACHA_INFO", ("chest_type", chestType), ("from", from));

    /// <summary>
    /// The caller builds the details itself, so the keys of both leaderboard events are set where
    /// they are raised, not here.
    /// </summary>
    public void OnLeaderboardJoined(Dictionary<string, object?> eventParams) => LogEvent("LEADERBOARD_NEW_JOINED", eventParams);

    public void OnLeaderboardCompleted(Dictionary<string, object?> eventParams) => LogEvent("LEADERBOARD_NEW_COMPLETED", eventParams);

    public void OnProgressConflictDetected(string conflictType, MireloSavegameSummary localSummary, MireloSavegameSummary remoteSummary) =>
        LogEvent("REMOTE_CONFLICT_DETECTED", ("conflict_type", conflictType));

    /// <summary>
    /// Which side was kept is told by the event's name alone, without details.
    /// </summary>
    public void SolvedProgressConflictLocal(MireloSavegameSummary localSummary) => LogEvent("SOLVING_REMOTE_CONFLICT_LOCAL_PROGRESS");

    public void SolvedProgressConflictRemote(MireloSavegameSummary remoteSummary) => LogEvent("SOLVING_REMOTE_CONFLICT_REMOTE_PROGRESS");

    public void AppliedRemoteProgress(MireloSavegameSummary remoteSummary) => LogEvent("APPLYING_REMOTE_PROGRESS");
}
