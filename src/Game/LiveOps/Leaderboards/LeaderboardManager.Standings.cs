using System.Text;

namespace Mirelo;

// Who stands where, and what that is worth.
public partial class LeaderboardManager
{
    /// <summary>Counted from 0; -1 without a contest.</summary>
    public int GetPlayerPosition() => IsLeaderboardActive() ? Rank(CurrentLeaderboardEvent!).FindIndex(entry => entry.isPlayer) : -1;

    public LeaderboardState GetCurrentLeaderboardState() => GetLeaderboardState(CurrentLeaderboardEvent);

    public LeaderboardState GetLeaderboardState(LeaderboardEvent? contest)
    {
        if (contest == null)
            return new LeaderboardState();
        var entries = Rank(contest);
        for (var place = 0; place < entries.Count; place++)
            (entries[place].place, entries[place].reward) = (place, GetRewardForPlace(contest, place));
        return new LeaderboardState { data = entries, playerPosition = entries.FindIndex(entry => entry.isPlayer) };
    }

    /// <summary>The best first. What a place is worth may be drawn by lot, so it is asked only when somebody wants to know.</summary>
    private static List<LeaderboardEntryData> Rank(LeaderboardEvent contest)
    {
        var entries = LeaderboardBots.GetEntries(contest);
        entries.Add(new LeaderboardEntryData
        {
            playerName = Progress.GetPlayerNickname(),
            points = MetagameInfo.Instance.CurrencyManager.GetStoredAmount(CurrencyType.LeaderboardPoint),
            isPlayer = true,
        });
        entries.Sort(Compare);
        return entries;
    }

    /// <summary>By the first tier that pays the place. A place is counted from 0.</summary>
    public Reward? GetRewardForPlace(LeaderboardEvent? contest, int place) =>
        contest?.rewards.Find(tier => tier.position > place && tier.reward is { id: not "" })?.reward.ToGameReward();

    internal static int Compare(LeaderboardEntryData a, LeaderboardEntryData b) => a.points != b.points
        ? b.points.CompareTo(a.points)
        : string.Compare(a.playerName, b.playerName, StringComparison.OrdinalIgnoreCase);

    private static string Print(LeaderboardEvent contest, LeaderboardResultInfo result, LeaderboardState state)
    {
        var text = new StringBuilder($"LEADERBOARD {contest.id} RESULT:\nplayer place: {result.resultPlace}, player points: {result.resultPoints}\n\nLEADERBOARD STATE:\n");
        foreach (var entry in state.data!)
            text.Append($"{entry.place}: name='{entry.playerName}', points={entry.points}{(entry.isPlayer ? " - PLAYER" : "")}\n");
        return text.ToString();
    }
}
