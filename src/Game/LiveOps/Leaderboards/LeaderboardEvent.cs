namespace Mirelo;

/// <summary>One contest, from the server's catalog or made on the device.</summary>
public partial class LeaderboardEvent
{
    /// <summary>The list of the standings has a plate for each.</summary>
    private const int MostPlayers = 100;

    public string id = "";
    public OnlineLocalizedString? name;
    public string background = "";
    public int num_players;
    public string start_time = "";
    public string end_time = "";
    public bool seenStarted;
    public bool isLocal;
    public List<LeaderboardRewardTier> rewards = [];

    /// <summary>Everybody but the player.</summary>
    public int GetBotsNumber() => Math.Clamp(num_players, 1, MostPlayers) - 1;

    public bool IsLocalLeaderboard() => isLocal;

    public override string ToString() => $"id: {id}, name: {name?.EN}";
}

/// <summary>Pays every place up to <c>position</c>, counted from 1.</summary>
public class LeaderboardRewardTier
{
    public int position;
    public OnlineReward reward = new();
}
