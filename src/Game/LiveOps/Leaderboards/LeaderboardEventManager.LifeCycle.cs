namespace Mirelo;

// Contests begin and end, also those whose time came and went while the game was closed.
public partial class LeaderboardEventManager
{
    private void UpdateEvents()
    {
        foreach (var contest in m_leaderboardEvents.Where(HasEnded).ToList())
            Finish(contest);
        // Whoever plays one stays in it, even if the server announces an earlier one meanwhile.
        foreach (var contest in m_leaderboardEvents.Where(IsRunning).OrderBy(contest => contest.id != Record.lastStartedLeaderboardId).ToList())
            StartLeaderboard(contest);
        if (m_currentLeaderboardData == null)
            CheckFuturePopupTimer();
    }

    private void Finish(LeaderboardEvent contest)
    {
        if (contest.id == Record.lastPlayedLeaderboardId && !m_manager.IsResultPending(contest.id))
        {
            Log.Info($"[Leaderboard] {contest.id} ended, give rewards");
            m_manager.OnLeaderboardEnded(contest);
        }
        else if (!contest.seenStarted)
            CloseUnplayed(contest);
        if (contest.id != m_currentLeaderboardData?.id)
            return;
        Log.Info($"[Leaderboard] {contest.id} current leaderboard has ended in config");
        (m_currentLeaderboardData, IsActive) = (null, false);
    }

    /// <summary>Nobody took part, yet the pause before the next one counts from its end.</summary>
    private void CloseUnplayed(LeaderboardEvent contest)
    {
        contest.seenStarted = true;
        // One that was played and paid has long closed itself.
        if (!contest.isLocal || LastRunningLeaderboardType != LeaderboardType.Local || contest.id != Record.lastAddedLocalLbId)
            return;
        Record.lastLeaderboardEndTime = contest.GetEndTime();
        if (m_currentLeaderboardData == null)
        {
            Record.leaderboardCooldownPendingMatches = Settings.data.LocalLeaderboards.matchesCooldown;
            Record.lastRunningLeaderboardType = LeaderboardType.None;
        }
        Save();
    }

    private void StartLeaderboard(LeaderboardEvent contest)
    {
        if (m_currentLeaderboardData != null)
        {
            if (m_currentLeaderboardData.id != contest.id)
                Log.Info($"[Leaderboard] {contest.id} is trying to start while {m_currentLeaderboardData.id} is active");
            return;
        }
        var isContinued = contest.id == Record.lastStartedLeaderboardId;
        // To set the clock back doesn't bring back one that has ended.
        if (isContinued && LastRunningLeaderboardType == LeaderboardType.None)
            return;
        if (!isContinued && LeaderboardManager.IsOnCooldown())
        {
            Log.Warning($"[Leaderboard] can't start leaderboard {contest.id}, still in cooldown");
            return;
        }
        if (!EnvironmentConditionsAreValid(contest.isLocal))
        {
            Log.Info($"[Leaderboard] Leaderboard {contest.id} won't be started because it doesn't meet the environment conditions; current env {AreLocal} and last running type: {LastRunningLeaderboardType}");
            return;
        }
        (m_currentLeaderboardData, IsActive) = (contest, true);
        Record.currentLeaderboardEndDate = contest.GetEndTime();
        StartLeaderboardTimer(contest.GetEndTime());
        LastRunningLeaderboardType = contest.isLocal ? LeaderboardType.Local : LeaderboardType.Remote;
        if (isContinued)
        {
            EventManager.Instance.Raise(new LeaderboardContinues());
            return;
        }
        m_manager.OnLeaderboardStarted(contest);
        EventManager.Instance.Raise(new LeaderboardStarted());
    }

    private void EndLeaderboard()
    {
        m_manager.OnLeaderboardEnded(null);
        (m_currentLeaderboardData, IsActive) = (null, false);
        // One that is being played no longer counts, and must not promise points.
        MetagameInfo.Instance.SetIsLeaderboardMatch(false);
        EventManager.Instance.Raise(new LeaderboardEnded());
        CheckFuturePopupTimer();
    }

    /// <summary>Counts down to the next contest, which the main menu announces meanwhile.</summary>
    private void CheckFuturePopupTimer()
    {
        TimersManager.Instance.StopTimer(TimerId.NextLeaderboard);
        if (GetNextLeaderboard() is not { } next)
            return;
        if (!EnvironmentConditionsAreValid(next.isLocal))
            Log.Info($"[Leaderboard] Leaderboard {next.id} won't be adviced because it doesn't meet the environment conditions; current env {AreLocal}");
        else if (LeaderboardManager.IsOnCooldown())
            Log.Info($"[Leaderboard] Leaderboard {next.id} won't be adviced because haven't completed cooldown conditions; current env {AreLocal}");
        else
        {
            Log.Info($"[Leaderboard] Nearest event: '{next.id}' starting at '{next.GetStartTime()}'.");
            StartNextLeaderboardTimer(next.GetStartTime());
        }
    }

    /// <summary>One that has begun runs to its end under its own kind, even when the configuration changes sides.</summary>
    private bool EnvironmentConditionsAreValid(bool isLocal)
    {
        switch (LastRunningLeaderboardType)
        {
            case LeaderboardType.None:
                return isLocal == AreLocal;
            case LeaderboardType.Local:
                return isLocal;
            case LeaderboardType.Remote:
                return !isLocal;
            default:
                Log.Error($"[Leaderboard] Unknown environment '{LastRunningLeaderboardType}'! This should never happen!");
                return false;
        }
    }
}
