/*
 * Reports the joining and completing of a leaderboard, and how a conflict between the local and
 * the remote saved game was found and solved. The conflict events are built from Describe, which
 * turns a savegame summary into parameters under a prefix.
 */
namespace Mirelo;

// Events of contests and of saved games in the cloud.
public partial class AnalyticsController
{
    /// <summary>
    /// The caller's dictionary is passed on itself, and the tracker adds its offline mark to it.
    /// </summary>
    public void OnLeaderboardJoined(Dictionary<string, object?> eventParams) => LogEvent("LEADERBOARD_NEW_JOINED", eventParams);

    public void OnLeaderboardCompleted(Dictionary<string, object?> eventParams) => LogEvent("LEADERBOARD_NEW_COMPLETED", eventParams);

    /// <summary>
    /// The prefixes keep the two summaries apart within one event; without them the later one would
    /// overwrite the first.
    /// </summary>
    public void OnProgressConflictDetected(string conflictType, MireloSavegameSummary localSummary, MireloSavegameSummary remoteSummary) =>
        LogEvent("REMOTE_CONFLICT_DETECTED", [("conflict_type", conflictType), .. Describe("remote", remoteSummary), .. Describe("local", localSummary)]);

    public void SolvedProgressConflictLocal(MireloSavegameSummary localSummary) =>
        LogEvent("SOLVING_REMOTE_CONFLICT_LOCAL_PROGRESS", Describe("local", localSummary));

    public void SolvedProgressConflictRemote(MireloSavegameSummary remoteSummary) =>
        LogEvent("SOLVING_REMOTE_CONFLICT_REMOTE_PROGRESS", Describe("remote", remoteSummary));

    public void AppliedRemoteProgress(MireloSavegameSummary remoteSummary) => LogEvent("APPLYING_REMOTE_PROGRESS", Describe("remote", remoteSummary));

    /// <summary>
    /// Returns an array, so the result can be passed alone as the parameters or be spread among
    /// others. With the prefix "remote" the first key is "remote_soft".
    /// </summary>
    private static (string, object?)[] Describe(string prefix, MireloSavegameSummary summary) =>
    [
        (prefix + "_soft", summary.current_soft),
        (prefix + "_hard", summary.current_hard),
        (prefix + "_worlds", summary.worlds_unlocked),
        (prefix + "_islands", summary.islands_unlocked),
        (prefix + "_numpurchases", summary.number_of_purchases),
        (prefix + "_numgubs", summary.gubs_unlocked),
        (prefix + "_version", summary.app_version),
    ];
}
