namespace Mirelo;

// Win streaks, and what the menus and the battle hand to each other. The latter isn't saved.
public partial class MetagameInfo
{
    private Reward? m_cachedReward;
    private bool m_needToShowGubUpgraded;
    private bool m_isLeaderboardMatch;

    public TrophyRoadMilestone? lastEarntTrophyRoadMilestone { get; set; }

    public int winStreak
    {
        get => PlayerProgress.GetAnalyticsData().currentWinStreak;
        set
        {
            var data = PlayerProgress.GetAnalyticsData();
            data.previousWinStreak = data.currentWinStreak;
            data.currentWinStreak = value;
            data.bestWinStreak = Math.Max(data.bestWinStreak, value);
            Save();
        }
    }

    public int bestWinStreak => PlayerProgress.GetAnalyticsData().bestWinStreak;

    public int GetPreviousWinstreak() => PlayerProgress.GetAnalyticsData().previousWinStreak;

    public void RestoreWinstreak()
    {
        PlayerProgress.GetAnalyticsData().currentWinStreak = GetPreviousWinstreak();
        Save();
    }

    /// <summary>At the start of the game: a match that was left counts as lost for the streaks.</summary>
    public void CheckUnfinishedMatch()
    {
        if (!PlayerProgress.HasUnfinishedMatch())
            return;
        winStreak = 0;
        PlayerProgress.UpdateLeaderboardWinsteak(0, evenIfThereIsNoLeaderboard: true);
        PlayerProgress.SetMatchUnfinishedFlag(false);
    }

    /// <summary>The last match's reward, for the result screen.</summary>
    public void SaveCachedReward(Reward? reward) => m_cachedReward = reward;

    public Reward? GetCachedReward() => m_cachedReward;

    /// <summary>The last match brought a new highest mastery level.</summary>
    public void SetNeedShowGubLeveledUp(bool need) => m_needToShowGubUpgraded = need;

    public bool NeedShowGubLeveledUp() => m_needToShowGubUpgraded;

    public void SetIsLeaderboardMatch(bool isLeaderboardMatch) => m_isLeaderboardMatch = isLeaderboardMatch;

    public bool IsLeaderboardMatch() => m_isLeaderboardMatch;
}
