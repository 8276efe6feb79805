/*
 * Keeps a contest made on the device in the same list as those of the catalog. Init comes to
 * UpdateLeaderboardEvents, which rebuilds the recorded local contest, lets UpdateEvents finish and
 * start what is due, and then adds a new one if none is open and the pause is over. The start and
 * id in Record carry a contest from one session to the next.
 */
using System.Globalization;
using QModules.GameConfiguration.ConfigLoader;

namespace Mirelo;

// The contests that the game holds by itself.
public partial class LeaderboardEventManager
{
    private void UpdateLeaderboardEvents()
    {
        // Init decides the kind once the clock is protected; until then no contest is started or
        // added.
        if (LastRunningLeaderboardType == LeaderboardType.Undefined)
            return;
        if (LastRunningLeaderboardType == LeaderboardType.Local)
            RebuildLocalEvent();
        // UpdateEvents sorts stably by id alone, so among contests not started before, this order
        // lets the earliest go first.
        m_leaderboardEvents.Sort((a, b) => a.GetStartTime().CompareTo(b.GetStartTime()));
        UpdateEvents();
        // Asked after UpdateEvents, which may have closed the last contest or started another.
        if (!AreLocal || LastRunningLeaderboardType is LeaderboardType.Local or LeaderboardType.Remote)
            return;
        if (LeaderboardManager.IsOnCooldown())
            Log.Info("[Leaderboard] Cant add a local leaderboard because of cooldown");
        else
            AddLocalLeaderboardEvent();
    }

    private void RebuildLocalEvent()
    {
        // The catalog gives out its own list, so a contest added before an earlier main menu may
        // still be in it.
        if (m_leaderboardEvents.Exists(contest => contest.id == Record.lastAddedLocalLbId))
            return;
        // The end isn't recorded: it follows from the present eventDuration, so changing that
        // setting moves the end of a running contest.
        var contest = CreateLocalLeaderboardEvent(Settings.data.LocalLeaderboards, Record.localLeaderboardStartDate, Record.lastAddedLocalLbId ?? "");
        if (!IsBeyondReach(contest))
            m_leaderboardEvents.Add(contest);
        else if (contest.id == Record.lastPlayedLeaderboardId)
            m_manager.OnLeaderboardEnded(contest);
        else
            LastRunningLeaderboardType = LeaderboardType.None;
    }

    /// <summary>
    /// It was made while the device's clock was far ahead of today, and would keep the player waiting for as long. What was played
    /// of it counts.
    /// </summary>
    private static bool IsBeyondReach(LeaderboardEvent contest)
    {
        var table = Settings.data.LocalLeaderboards;
        // With a teaser of 3600 seconds and a duration of 86400, a start more than 90000 seconds
        // ahead is out of reach.
        return (contest.GetStartTime() - ProtectedTime.Instance.Now).TotalSeconds > table.teaserTime + table.eventDuration;
    }

    private void AddLocalLeaderboardEvent()
    {
        var table = Settings.data.LocalLeaderboards;
        // Set from the announcement on, so that the next Init rebuilds this contest instead of
        // adding a second.
        LastRunningLeaderboardType = LeaderboardType.Local;
        var contest = CreateLocalLeaderboardEvent(table, ProtectedTime.Instance.Now.AddSeconds(table.teaserTime), "");
        Record.lastAddedLocalLbId = contest.id;
        Save();
        // Keeps the list sorted: among starts at 10, 20 and 30, a new 20 goes to index 1; without
        // a later one it goes last.
        var place = m_leaderboardEvents.FindIndex(other => other.GetStartTime() >= contest.GetStartTime());
        m_leaderboardEvents.Insert(place < 0 ? m_leaderboardEvents.Count : place, contest);
        // Starts the contest at once if there is no teaser time, or else sets the countdown to it.
        UpdateEvents();
    }

    private static LeaderboardEvent CreateLocalLeaderboardEvent(LocalLeaderboards table, DateTime start, string id)
    {
        var end = start.AddSeconds(table.eventDuration);
        var contest = new LeaderboardEvent
        {
            id = id != "" ? id : $"LOCAL_EVENT_{Write(start)}",
            background = table.backgroundId,
            num_players = table.playersCount,
            start_time = Write(start),
            end_time = Write(end),
            rewards = CreateRewards(),
            isLocal = true,
        };
        // Set directly, because the texts drop fractions of a second and ParseTimes would put the
        // times through ConvertUtcToLocal.
        contest.SetStartTime(start);
        contest.SetEndTime(end);
        Record.localLeaderboardStartDate = start;
        Save();
        return contest;

        static string Write(DateTime time) => time.ToString("s", CultureInfo.InvariantCulture);
    }

    private static List<LeaderboardRewardTier> CreateRewards()
    {
        var rows = Settings.data.localLeaderboardsRewards;
        if (rows.Length == 0)
            Log.Error("[Leaderboard] No local leaderboards reeward data found!");
        return [.. rows.Select(row => new LeaderboardRewardTier { position = row.position, reward = new OnlineReward { id = row.rewardId, amount = row.rewardCount } })];
    }

    /// <summary>The server may take a contest back. Others must not wait for its end for ever.</summary>
    private void ForgetWithdrawnContest()
    {
        // As long as the kind is Remote, no local contest can start. The last played one still
        // counts as of use after its end, because Finish has yet to pay it.
        if (LastRunningLeaderboardType == LeaderboardType.Remote && ProtectedTime.Instance.IsProtected && m_currentLeaderboardData == null
            && ProtectedTime.Instance.Now >= Record.currentLeaderboardEndDate && !m_leaderboardEvents.Exists(contest => !contest.isLocal && IsOfUse(contest)))
            LastRunningLeaderboardType = LeaderboardType.None;

        bool IsOfUse(LeaderboardEvent contest) => IsRunning(contest) || contest.id == Record.lastPlayedLeaderboardId;
    }
}
