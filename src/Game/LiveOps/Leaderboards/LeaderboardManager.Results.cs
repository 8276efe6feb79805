namespace Mirelo;

// What finished contests brought, until the player has claimed it in the chest scene.
public partial class LeaderboardManager
{
    private bool m_resultsWaitingToShow;

    private static LeaderboardProgressData Record => MetagameInfo.Instance.PlayerProgress.GetLeaderboard()!;

    public void ShowResultScene()
    {
        m_resultsWaitingToShow = true;
        Scenes.Load("GachaScene", additive: true);
    }

    /// <summary>The oldest one, when it is to be shown now.</summary>
    public LeaderboardResultInfo? GetResultInfo() => m_resultsWaitingToShow ? Record.pendingRewards.FirstOrDefault() : null;

    public void OnRewardsClaimed(LeaderboardResultInfo result)
    {
        m_resultsWaitingToShow = false;
        // A newer contest may have taken the place meanwhile.
        if (Record.lastPlayedLeaderboardId == result.leaderboardId)
            Record.lastPlayedLeaderboardId = "";
        Record.pendingRewards.RemoveAll(pending => pending.leaderboardId == result.leaderboardId);
        MetagameInfo.Instance.PlayerProgress.SaveToPrefs(false);
    }
}
