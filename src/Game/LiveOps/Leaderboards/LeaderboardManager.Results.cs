namespace Mirelo;

// What finished contests brought, until the player has claimed it in the chest scene.
public partial class LeaderboardManager
{
    private bool m_resultsWaitingToShow;

    public bool NeedToShowResult() => IsLeaderboardUnlocked() && Record.pendingRewards.Count > 0;

    public void ShowResultScene()
    {
        m_resultsWaitingToShow = true;
        Scenes.Load("GachaScene", additive: true);
    }

    /// <summary>The oldest one, when it is to be shown now.</summary>
    public LeaderboardResultInfo? GetResultInfo() => m_resultsWaitingToShow ? Record.pendingRewards.FirstOrDefault() : null;

    /// <summary>Whatever scene opens meanwhile doesn't show it again.</summary>
    public void OnResultShown() => m_resultsWaitingToShow = false;

    public void OnRewardsClaimed(LeaderboardResultInfo result)
    {
        // A newer contest may have taken the place meanwhile.
        if (Record.lastPlayedLeaderboardId == result.leaderboardId)
            Record.lastPlayedLeaderboardId = "";
        Record.pendingRewards.RemoveAll(pending => pending.leaderboardId == result.leaderboardId);
        Progress.SaveToPrefs(false);
        ScheduleLocalNotifications();
    }

    /// <summary>One for each contest; the first one stays.</summary>
    public void SaveLeaderboardResults(LeaderboardResultInfo result)
    {
        if (IsResultPending(result.leaderboardId))
            Log.Warning($"[Leaderboard] Reward for leaderboard '{result.leaderboardId}' is already pending.");
        else
            Record.pendingRewards.Add(result);
        Progress.SaveToPrefs(false);
    }

    /// <summary>
    /// Whether the player's tokens still have a use: he takes part in a contest whose result isn't known. Without a trusted clock it may
    /// run unseen.
    /// </summary>
    public bool WillCountTokens() => Record.lastPlayedLeaderboardId is { Length: > 0 } id && !IsResultPending(id);

    internal bool IsResultPending(string leaderboardId) => Record.pendingRewards.Exists(pending => pending.leaderboardId == leaderboardId);

    private LeaderboardResultInfo SaveResults(LeaderboardEvent contest)
    {
        var state = GetLeaderboardState(contest);
        var player = state.data![state.playerPosition];
        var result = new LeaderboardResultInfo
        {
            leaderboardId = contest.id,
            resultPlace = player.place,
            resultPoints = player.points,
            reward = player.reward,
            remainingTokens = MetagameInfo.Instance.CurrencyManager.GetStoredAmount(CurrencyType.LeaderboardToken),
        };
        SaveLeaderboardResults(result);
        Log.Info(Print(contest, result, state));
        return result;
    }
}
