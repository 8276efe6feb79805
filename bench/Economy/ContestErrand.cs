namespace Mirelo.Bench;

internal static class ContestErrand
{
    /// <summary>Sees what contests run, claims what ended ones brought, and takes the day's tokens.</summary>
    public static void Run(Action<LeaderboardManager.LeaderboardResultInfo> claim)
    {
        var manager = LeaderboardManager.Instance;
        manager.UpdateConfigRoutine().MoveNext();
        foreach (var result in MetagameInfo.Instance.PlayerProgress.GetLeaderboard()!.pendingRewards.ToList())
        {
            claim(result);
            manager.OnRewardsClaimed(result);
        }
        if (TokenManager.ShouldGiveDailyTokens(out var tokens))
            TokenManager.RefillDailyTokens(tokens);
    }

    /// <summary>As the result screen does it: matches outside of a contest bring the next one nearer.</summary>
    public static void CountMatch()
    {
        if (!MetagameInfo.Instance.IsLeaderboardMatch())
            MetagameInfo.Instance.PlayerProgress.GetLeaderboard()!.leaderboardCooldownPendingMatches--;
    }
}
