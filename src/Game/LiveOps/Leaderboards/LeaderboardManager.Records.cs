/*
 * Carries standings and results between the methods of the manager; Record.pendingRewards holds
 * each LeaderboardResultInfo until it is claimed.
 */
namespace Mirelo;

public partial class LeaderboardManager
{
    /// <summary>The outcome of a finished contest that the player has not claimed yet.</summary>
    public class LeaderboardResultInfo
    {
        public string leaderboardId = "";
        /// <summary>
        /// Counts from 0, unlike the position of a reward tier.
        /// </summary>
        public int resultPlace;
        public int resultPoints;
        public Reward? reward;
        public int remainingTokens;
    }

    public class LeaderboardEntryData
    {
        public int place;
        public string playerName = "";
        public int points;
        public Reward? reward;
        public bool isPlayer;
    }

    public class LeaderboardState
    {
        public List<LeaderboardEntryData>? data;
        /// <summary>
        /// Index into data, by which SaveResults finds the player.
        /// </summary>
        public int playerPosition = -1;
    }
}
