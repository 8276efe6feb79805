namespace Mirelo;

// What a match of the contest earns: the longer the win streak, the higher the step of the multiplier.
public partial class LeaderboardManager
{
    public readonly LeaderboardWinstreakManager m_leaderboardWinstreakManager = new();

    private int m_spentOnNextMatch;

    private static List<WinstreakData> Steps => Settings.leaderboard.winstreakMultipliers;

    /// <summary>While a contest runs, a match counts for it as long as the player has tokens to pay for it.</summary>
    public void PayForMatch()
    {
        var hub = MetagameInfo.Instance;
        var takesPart = IsLeaderboardActive() && hub.CurrencyManager.CanSpend(CurrencyType.LeaderboardToken, 1);
        if (takesPart)
            Progress.IncLeaderboardMatches();
        var price = Settings.leaderboard.matchTokenCost;
        hub.SetIsLeaderboardMatch(takesPart && hub.CurrencyManager.TryToSpend(
            CurrencyType.LeaderboardToken, price, "Leadearboard_game", AnalyticsKeys.SpendTypes.Free, "", disablePopup: true));
        m_spentOnNextMatch = hub.IsLeaderboardMatch() ? price : 0;
    }

    /// <summary>For a match that was paid but couldn't begin.</summary>
    public void ReturnForUnplayedMatch()
    {
        if (m_spentOnNextMatch > 0)
            MetagameInfo.Instance.CurrencyManager.IncreaseBalance(
                CurrencyType.LeaderboardToken, m_spentOnNextMatch, "match_refund", AnalyticsKeys.PurchaseTypes.Free, "");
        m_spentOnNextMatch = 0;
    }

    public void OnLeaderboardMatchEnded(bool won)
    {
        m_spentOnNextMatch = 0;
        m_leaderboardEventManager.OnLeaderboardMatchEnded();
        m_leaderboardWinstreakManager.OnMatchResult(won);
    }

    public int GetWinstreak() => m_leaderboardWinstreakManager.GetWinstreak();

    public int GetPreviousWinstreak() => m_leaderboardWinstreakManager.GetPreviousWinstreak();

    public int GetIndexForWinstreak(int winstreak)
    {
        var index = Steps.FindLastIndex(step => step.winCount <= winstreak);
        if (index >= 0)
            return index;
        QDebug.LogError("Unexpected conflict between winstreak and a multipliers list");
        return 0;
    }

    public float GetMultiplierForWinstreak(int winstreak) => Steps.ElementAtOrDefault(GetIndexForWinstreak(winstreak))?.multiplierValue ?? 1;

    public int GetPointsForWinstreak(bool won, int winstreak)
    {
        var points = won ? Settings.leaderboard.baseWinPoints : Settings.leaderboard.baseLosePoints;
        return (int)MathF.Round(points * GetMultiplierForWinstreak(winstreak));
    }

    public bool IsMaximumWinstreakMultiplier(int winstreak) => winstreak >= Steps[^1].winCount;

    /// <summary>How many wins in a row the next step asks for.</summary>
    public int GetNextMultiplierWinsAmount(int winstreak)
    {
        if (!IsMaximumWinstreakMultiplier(winstreak))
            return Steps[GetIndexForWinstreak(winstreak) + 1].winCount;
        QDebug.LogError("An attempt to get the next winstreak info while having the maximum winstreak");
        return Steps[^1].winCount;
    }

    /// <summary>What it costs to get a lost streak back.</summary>
    public CurrencyItem GetSaveWinstreakPrice(int winstreak) => Settings.GetCurrencyItem(
        Settings.leaderboard.winstreakSaveCurrencyType, Steps.ElementAtOrDefault(GetIndexForWinstreak(winstreak))?.recoveryCost ?? 0);
}
