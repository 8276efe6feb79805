/*
 * Decides after a match whether a lost streak is offered for sale, and carries the purchase out.
 * OnStart calls UpdateLeaderboardInfo, which shows or hides the ribbon, the button and the
 * balance. A press on the button spends the price and runs RestoreWinStreak, which withdraws the
 * offer, brings the streak back, raises the contest points in m_rewards and redraws the ribbon.
 * m_victory and m_rewards have to be settled before, because the points are worked out from both.
 */
namespace Mirelo;

// After a match of the contest: the win streak, and the way to buy a lost one back.
public partial class EndGameController
{
    public WinstreakRibbon m_winstreakRibbon = null!;
    public Button m_saveWinstreakButton = null!;
    public Label m_saveWinstreakPrice = null!;
    public string m_hardCurrencyTextTranslationId = "";
    public Label m_hardCurrencyText = null!;
    public Template<RestoreWinstreakPopup> m_winstreakRestorePopup = null!;

    /// <summary>A lost streak can still be restored.</summary>
    private bool m_canRestoreWinstreak;

    private static LeaderboardManager Leaderboard => LeaderboardManager.Instance;

    /// <summary>
    /// The price is worked out anew from the previous streak, by the same call that wrote the
    /// label. Nothing is restored unless TryToSpend reports success.
    /// </summary>
    public void OnSaveWinstreakButtonPressed()
    {
        var price = Leaderboard.GetSaveWinstreakPrice(Leaderboard.GetPreviousWinstreak());
        if (Metagame.CurrencyManager.TryToSpend(price.type, price.amount, "Maintain_learderboard_win_streak", AnalyticsKeys.SpendTypes.Free, ""))
            RestoreWinStreak();
    }

    /// <summary>It is paid for.</summary>
    public void RestoreWinStreak()
    {
        WithdrawRestoring();
        OnWinstreakRestored();
        var streak = Leaderboard.GetWinstreak();
        m_winstreakRibbon.UpdateIcon(showVictory: true);
        m_winstreakRibbon.UpdateIndexes(Leaderboard.GetIndexForWinstreak(Leaderboard.GetPreviousWinstreak()), Leaderboard.GetIndexForWinstreak(streak));
        m_winstreakRibbon.SelectMultiplierByIndex();
        m_winstreakRibbon.UpdateNextWins(streak, defeat: false);
    }

    /// <summary>The next contest begins without a streak.</summary>
    private void OnLeaderboardEnded(LeaderboardEnded message) => WithdrawRestoring();

    private void WithdrawRestoring()
    {
        m_canRestoreWinstreak = false;
        m_saveWinstreakButton.Object.SetActive(false);
        m_hardCurrencyText.Object.SetActive(false);
    }

    private void UpdateLeaderboardInfo(bool won)
    {
        var isContest = Metagame.IsLeaderboardMatch();
        // Find takes the first step in the order of the list whose multiplier is above 1. With
        // steps of 0 wins at 1 and 3 wins at 1.5 the threshold is 3: a lost streak of 3 can be
        // bought back, one of 2 can't. Null when no step qualifies.
        var threshold = Settings.leaderboard.winstreakMultipliers.Find(step => step.multiplierValue > 1)?.winCount;
        if (threshold == null)
            QDebug.LogError("Winstreak not found! Returning from method.");
        // A comparison with a null threshold is false, so no offer is made without one.
        m_canRestoreWinstreak = isContest && !won && Leaderboard.GetPreviousWinstreak() >= threshold;
        m_winstreakRibbon.Object.SetActive(isContest && threshold != null);
        m_saveWinstreakButton.Object.SetActive(m_canRestoreWinstreak);
        m_hardCurrencyText.Object.SetActive(m_canRestoreWinstreak);
        // Only now, so that the ribbon, the button and the balance are hidden in this case too.
        if (threshold == null)
            return;
        if (!isContest)
        {
            CountCooldown();
            return;
        }
        var price = Leaderboard.GetSaveWinstreakPrice(Leaderboard.GetPreviousWinstreak());
        m_saveWinstreakPrice.Text = $"<sprite={Helper.GUI.CurrencyTypeToSpriteIndex(price.type)}>  {price.amount}";
        m_winstreakRibbon.Init(won, isEndMatchScreen: true);
        ShowHardCurrency();
    }

    /// <summary>Matches outside of the contest bring the next one nearer.</summary>
    private static void CountCooldown()
    {
        // The pattern fails on a null record as well as on 0, so the count doesn't fall below 0
        // and nothing is saved without a change.
        if (!Leaderboard.IsLeaderboardUnlocked() || Metagame.PlayerProgress.GetLeaderboard() is not { leaderboardCooldownPendingMatches: > 0 } record)
            return;
        record.leaderboardCooldownPendingMatches--;
        Metagame.PlayerProgress.SaveToPrefs(false);
    }

    /// <summary>
    /// The rewards come last, because they are worked out from the streak that the calls before
    /// have restored.
    /// </summary>
    private void OnWinstreakRestored()
    {
        if (Metagame.IsLeaderboardMatch())
            Leaderboard.m_leaderboardWinstreakManager.OnRestoreWinstreak();
        Metagame.RestoreWinstreak();
        UpdateLeaderboardRewards();
    }

    private void UpdateLeaderboardRewards()
    {
        SetLeaderboardRewards();
        m_rewardsPlate.SetupRewards(m_rewards);
    }

    /// <summary>The restored streak makes the match worth more; the difference is paid at once.</summary>
    private void SetLeaderboardRewards()
    {
        // With 20 points paid and 30 due for the restored streak, 10 go to the balance and the
        // reward shows 30.
        var points = Leaderboard.GetPointsForWinstreak(m_victory, Leaderboard.GetWinstreak());
        var paid = m_rewards.GetCurrency(CurrencyType.LeaderboardPoint);
        if (paid > 0 && points > paid)
            Metagame.CurrencyManager.IncreaseBalance(CurrencyType.LeaderboardPoint, points - paid, "winstreak_restore", AnalyticsKeys.PurchaseTypes.Free, "");
        m_rewards.SetCurrency(CurrencyType.LeaderboardPoint, points);
    }

    private void OnCurrencyChanged(OnCurrencyChanged message)
    {
        if (message.currencyType == CurrencyType.Hard)
            ShowHardCurrency();
    }

    private void ShowHardCurrency() => m_hardCurrencyText.Text = string.Format(
        Localization.GetTranslation(m_hardCurrencyTextTranslationId), 1, Metagame.CurrencyManager.GetStoredAmount(CurrencyType.Hard));
}
