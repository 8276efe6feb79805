namespace Mirelo;

/// <summary>Counts the wins in a row in matches of the contest. The streak before the last match can be bought back.</summary>
public class LeaderboardWinstreakManager
{
    public int m_previousWinstreak;

    private static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    public int GetWinstreak() => Progress.GetLeaderboardWinstreak();

    public int GetPreviousWinstreak() => m_previousWinstreak;

    public void OnMatchResult(bool won)
    {
        m_previousWinstreak = GetWinstreak();
        Set(won ? m_previousWinstreak + 1 : 0);
    }

    public void ResetWinstreak() => Set(0);

    public void OnRestoreWinstreak() => Set(m_previousWinstreak);

    private static void Set(int streak) => Progress.UpdateLeaderboardWinsteak(streak, evenIfThereIsNoLeaderboard: false);
}
