namespace Mirelo;

/// <summary>The tokens with which matches of the contest are paid: some at its start, some each day, and coins for what is left.</summary>
public static class TokenManager
{
    private static readonly TimeSpan s_day = TimeSpan.FromDays(1);

    private static CurrencyManager Wallet => MetagameInfo.Instance.CurrencyManager;

    private static LeaderboardProgressData Record => MetagameInfo.Instance.PlayerProgress.GetLeaderboard()!;

    private static DateTime Now => ProtectedTime.Instance.Now;

    public static void OnLeaderboardStarted()
    {
        Give(-Wallet.GetStoredAmount(CurrencyType.LeaderboardToken), AnalyticsKeys.PurchaseReasons.LeaderboardStart);
        Give(Settings.leaderboard.startingTokens, AnalyticsKeys.PurchaseReasons.LeaderboardStart);
        Record.lastTokensRefillDate = Now;
    }

    /// <summary>The rest stays until the player claims the result.</summary>
    public static void OnLeaderboardEnded()
    {
    }

    /// <summary>Whether today's tokens wait for the player, and how many.</summary>
    public static bool ShouldGiveDailyTokens(out int amount)
    {
        amount = 0;
        if (!LeaderboardManager.Instance.IsLeaderboardActive())
            return false;
        var elapsed = SinceLastRefill();
        if (elapsed >= s_day)
            amount = Settings.leaderboard.dailyTokens;
        else
            Log.Info($"[Leaderboard] Not giving daily tokens: {s_day - elapsed} till next giveaway.");
        return elapsed >= s_day;
    }

    /// <summary>0 when they are due, and without a contest.</summary>
    public static double SecondsTillNextDailyTokensRefill(LeaderboardEvent? contest) =>
        contest == null || !LeaderboardManager.Instance.IsLeaderboardActive() ? 0 : Math.Max(0, (s_day - SinceLastRefill()).TotalSeconds);

    /// <summary>Missed days are not made up for, and the hour of the day stays.</summary>
    public static void RefillDailyTokens(int count)
    {
        if (count <= 0)
            return;
        if (!LeaderboardManager.Instance.WillCountTokens())
        {
            // The contest has ended before the player took them; those that were left have become coins as well.
            Wallet.IncreaseBalance(
                CurrencyType.Soft, ConvertTokensToCoins(count), AnalyticsKeys.PurchaseReasons.TokensConversion, AnalyticsKeys.PurchaseTypes.Free, "");
            return;
        }
        Give(count, AnalyticsKeys.PurchaseReasons.FreeDailyTokens);
        Record.lastTokensRefillDate = Record.lastTokensRefillDate.AddDays(Math.Floor(SinceLastRefill().TotalDays));
        LeaderboardBots.OnPlayerTokensRefilled();
        MetagameInfo.Instance.PlayerProgress.SaveToPrefs(false);
        LeaderboardManager.Instance.ScheduleLocalNotifications();
    }

    /// <summary>The coins for tokens that are left when a contest ends.</summary>
    public static int ConvertTokensToCoins(int tokens) =>
        tokens <= 0 ? 0 : (int)MathF.Round(Settings.leaderboard.coinConversion * tokens);

    /// <summary>A clock that was set back brings no tokens, but the next come a day from then at the latest.</summary>
    private static TimeSpan SinceLastRefill()
    {
        if (Record.lastTokensRefillDate > Now)
        {
            Record.lastTokensRefillDate = Now;
            MetagameInfo.Instance.PlayerProgress.SaveToPrefs(false);
        }
        return Now - Record.lastTokensRefillDate;
    }

    private static void Give(int count, string reason) =>
        Wallet.IncreaseBalance(CurrencyType.LeaderboardToken, count, reason, AnalyticsKeys.PurchaseTypes.Free, "");
}
