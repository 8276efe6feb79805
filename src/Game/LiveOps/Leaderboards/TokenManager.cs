namespace Mirelo;

/// <summary>The tokens with which matches of the contest are paid.</summary>
public static class TokenManager
{
    /// <summary>Whether today's tokens wait for the player, and how many.</summary>
    public static bool ShouldGiveDailyTokens(out int amount)
    {
        amount = 0;
        return false;
    }

    /// <summary>The coins for tokens that are left when a contest ends.</summary>
    public static int ConvertTokensToCoins(int tokens) =>
        tokens <= 0 ? 0 : (int)MathF.Round(Settings.leaderboard.coinConversion * tokens);
}
