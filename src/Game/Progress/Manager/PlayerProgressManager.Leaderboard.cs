/*
 * Reads and changes the leaderboard record of the live document. GetLeaderboard gives null as long
 * as there is no document or no such record in it; readers then answer 0, false or the earliest
 * date, and writers change nothing. The streak and the end time mark the document for saving,
 * while the other setters change it in memory and go out with the next write.
 */
namespace Mirelo;

public partial class PlayerProgressManager
{
    public int GetLeaderboardWinstreak() => GetLeaderboard()?.leaderboardWinstreak ?? 0;

    /// <summary>
    /// The flag only silences the error; without a leaderboard the value is dropped either way.
    /// </summary>
    public void UpdateLeaderboardWinsteak(int value, bool evenIfThereIsNoLeaderboard)
    {
        if (GetLeaderboard() is { } leaderboard)
        {
            leaderboard.leaderboardWinstreak = value;
            SaveToPrefs(false);
        }
        else if (!evenIfThereIsNoLeaderboard)
            Log.Error("[Leaderboard] Player progress data not available! Updating leaderboardWinstreak didn't work.");
    }

    public int GetLeaderboardMatches() => GetLeaderboard()?.leaderboardMatches ?? 0;

    public void IncLeaderboardMatches() => GetLeaderboard()?.leaderboardMatches += 1;

    public void ResetLeaderboardMatches() => GetLeaderboard()?.leaderboardMatches = 0;

    public int GetLeaderboardCooldownPendingMatches() => GetLeaderboard()?.leaderboardCooldownPendingMatches ?? 0;

    public void ResetLeaderboardCooldownMatches()
    {
        Log.Info("Reset localderboard cooldown matches!");
        // Starts again from the configured number, not from 0.
        if (GetLeaderboard() is { } leaderboard)
            leaderboard.leaderboardCooldownPendingMatches = Settings.data.LocalLeaderboards.matchesCooldown;
    }

    public DateTime GetLastLeaderboardEndTime() => GetLeaderboard()?.lastLeaderboardEndTime ?? DateTime.MinValue;

    public void SetLastLeaderboardEndTime(DateTime time)
    {
        if (GetLeaderboard() is not { } leaderboard)
            return;
        leaderboard.lastLeaderboardEndTime = time;
        SaveToPrefs(false);
    }

    public bool IsLeaderboardUnlocked() => GetLeaderboard()?.leaderboardsUnlocked ?? false;

    public void LeaderboardUnlocked() => GetLeaderboard()?.leaderboardsUnlocked = true;
}
