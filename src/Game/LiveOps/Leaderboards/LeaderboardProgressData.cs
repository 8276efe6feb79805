/*
 * Keeps the state of the contests between runs of the game, as plain fields that the leaderboard
 * code reads and changes through the player's progress.
 */
namespace Mirelo;

/// <summary>The leaderboards as saved.</summary>
public class LeaderboardProgressData
{
    public LeaderboardBotsGroup bots = new();
    /// <summary>
    /// Moves on by whole days when the daily tokens are given: with 10:00 on day 1 stored and a
    /// claim at 15:00 on day 3, it becomes 10:00 on day 3.
    /// </summary>
    public DateTime lastTokensRefillDate;
    public string? lastPlayedLeaderboardId;
    public string? lastStartedLeaderboardId;
    public int leaderboardWinstreak;
    public int leaderboardMatches;
    public int allConvertedTokens;
    /// <summary>
    /// RecalcAfterOffline restarts the countdown from this date while a contest is active, and from
    /// localLeaderboardStartDate otherwise.
    /// </summary>
    public DateTime currentLeaderboardEndDate;
    public List<LeaderboardManager.LeaderboardResultInfo> pendingRewards = [];
    public DateTime localLeaderboardStartDate;
    public bool leaderboardsUnlocked;
    public int leaderboardCooldownPendingMatches;
    public DateTime lastLeaderboardEndTime;
    public int totalLeaderboardsBeingPlayed;
    public int localLeaderboardBeingPlayed;
    public LeaderboardEventManager.LeaderboardType lastRunningLeaderboardType;
    public string? lastAddedLocalLbId;
}

public class LeaderboardBotsGroup
{
    public DateTime lastUpdateDate;
    public DateTime nextDayDate;
    /// <summary>
    /// Null until a list is assigned, unlike the lists in each bot's state, which start empty.
    /// </summary>
    public List<LeaderboardBotState>? bots;
}

public class LeaderboardBotState
{
    public string name = "";
    public LeaderboardBotWinRate winRate = LeaderboardBotWinRate.Medium;
    public LeaderboardBotEngagement engagement = LeaderboardBotEngagement.Medium;
    public int points;
    public int winStreak;
    public int won;
    public int lost;
    public List<LeaderboardBotFutureSession> futureSessions = [];
    public List<LeaderboardBotFutureMatch> futureMatches = [];
}

public struct LeaderboardBotFutureSession
{
    public DateTime date;
}

public struct LeaderboardBotFutureMatch
{
    public DateTime date;
}
