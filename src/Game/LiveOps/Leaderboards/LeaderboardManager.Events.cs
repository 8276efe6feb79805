/*
 * Settles the player's side of a contest, while LeaderboardEventManager decides when it starts and
 * ends. Both ends clear bots, points, win streak and match count through ResetLeaderboardData, but
 * the end first saves the result from them. It then opens the pause that IsOnCooldown measures, in
 * matches and in seconds.
 */
namespace Mirelo;

// What the beginning and the end of a contest mean for the player.
public partial class LeaderboardManager
{
    /// <summary>After a contest the player plays some other matches, and some hours pass, before the next.</summary>
    public static bool IsOnCooldown()
    {
        // An unknown time counts as a pause, so nothing new starts on it.
        if (!Instance.TryGetNowTime(Settings.leaderboard.localLeaderboards, out var now))
            return true;
        // However far the clock was moved meanwhile, the pause is over some day.
        return Record.leaderboardCooldownPendingMatches > 0
            || Math.Abs((now - Record.lastLeaderboardEndTime).TotalSeconds) < Settings.data.LocalLeaderboards.timeCooldown;
    }

    public void OnLeaderboardStarted(LeaderboardEvent contest)
    {
        ResetLeaderboardData(contest);
        // Set before any match is played, because Finish pays the contest that has this id.
        Record.lastPlayedLeaderboardId = contest.id;
        TokenManager.OnLeaderboardStarted();
        m_needToShowWelcomePopup = true;
        if (contest.isLocal)
            Record.localLeaderboardBeingPlayed++;
        Record.totalLeaderboardsBeingPlayed++;
        // By this id StartLeaderboard knows a contest it has to continue, and skips this method,
        // so the points outlast a restart.
        Record.lastStartedLeaderboardId = contest.id;
        Progress.SaveToPrefs(false);
    }

    /// <summary>Without an argument it is the running one.</summary>
    public void OnLeaderboardEnded(LeaderboardEvent? contest)
    {
        // EndLeaderboard passes null and clears the current contest only after this call.
        contest ??= CurrentLeaderboardEvent;
        if (contest == null)
        {
            Log.Error("[Leaderboard] OnLeaderboardEnded() with currentLeaderboard NULL");
            return;
        }
        // Has to come before the reset, which clears the points that the standings and the result
        // are read from.
        var result = SaveResults(contest);
        AnalyticsController.Instance.OnLeaderboardCompleted(Describe(contest, result, withBots: true));
        // The result is already saved here, but points, pause and kind stay as they were.
        if (!TryGetNowTime(contest.isLocal, out var now))
        {
            Log.Error($"[Leaderboard] Can't get protected time to end leaderboard {contest.id}, returning..");
            return;
        }
        ResetLeaderboardData(null);
        m_needToShowWelcomePopup = false;
        Progress.ResetLeaderboardCooldownMatches();
        TokenManager.OnLeaderboardEnded();
        // The pause counts from now, not from the contest's end, so one that ended while the game
        // was closed still brings a full pause.
        Record.lastLeaderboardEndTime = now;
        // The setter also saves, which stores the changes made to Record above.
        m_leaderboardEventManager.LastRunningLeaderboardType = LeaderboardEventManager.LeaderboardType.None;
    }

    private void ResetLeaderboardData(LeaderboardEvent? contest)
    {
        LeaderboardBots.Reset(contest);
        MetagameInfo.Instance.CurrencyManager.ResetLeaderboardPoints();
        m_leaderboardWinstreakManager.ResetWinstreak();
        Progress.ResetLeaderboardMatches();
    }

    private Dictionary<string, object?> Describe(LeaderboardEvent contest, LeaderboardResultInfo? result, bool withBots)
    {
        var parameters = new Dictionary<string, object?>
        {
            ["contest_id"] = contest.id,
            ["contest_total_days"] = (int)(contest.GetEndTime() - contest.GetStartTime()).TotalDays,
        };
        if (result != null)
        {
            var reward = result.reward?.GetAnalyticsBundle();
            // Places count from 0 inside the game, so the winner's 0 is reported as 1.
            parameters["position"] = result.resultPlace + 1;
            parameters["leaderboard_points"] = result.resultPoints;
            parameters["leaderboard_games"] = Progress.GetLeaderboardMatches();
            parameters["reward_type"] = reward?.rewardName ?? "None";
            parameters["value"] = reward?.amount ?? 0;
        }
        LeaderboardBots.AddBotsData(parameters, contest, withBots);
        return parameters;
    }
}
