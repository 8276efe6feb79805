/*
 * Books the outcome of a match. OnMatchCompleted counts it for the selected world, pays the
 * currencies and trophies and, outside the tutorial, updates the selected Gub and, through
 * OnMatchEnded, the totals and streaks of the player.
 */
namespace Mirelo;

// What a finished match changes.
public partial class PlayerProgressManager
{
    public void OnMatchCompleted(Reward reward, bool won, bool isTutorial)
    {
        // Counted before the trophies: if they complete this world, CompleteWorld copies its
        // matchesPlayed into the next one, and that number has to include this match.
        if (GetWorldProgress(MetagameInfo.Instance.GetSelectedWorldId()) is { } world)
            world.matchesPlayed++;
        foreach (var (currency, amount) in reward.currencies)
            OnMatchCompletedGainedCurrency(currency, amount);
        OnMatchCompletedGainedTrophies(reward.trophies);
        if (!isTutorial)
        {
            var gub = GetExistingGub(MetagameInfo.Instance.PlayerGubSelected);
            gub.totalMatches++;
            if (won)
                gub.totalWonMatches++;
            OnMatchEnded(won);
        }
        SaveToPrefs(false);
    }

    public void OnMatchCompletedGainedCurrency(CurrencyType currency, int amount)
    {
        MetagameInfo.Instance.CurrencyManager.IncreaseBalance(
            currency, amount, AnalyticsKeys.PurchaseReasons.BattleReward, AnalyticsKeys.PurchaseTypes.Free, "");
        SaveToPrefs(false);
    }

    /// <summary>Trophies are mastery points of the selected Gub; on the linear map they also open the way.</summary>
    public void OnMatchCompletedGainedTrophies(int amount)
    {
        if (HexMapSettings.IsEnabled)
            MasteryManager.AddGubMasteryPoints(MetagameInfo.Instance.PlayerGubSelected, amount);
        else
            AdvanceOnTrophyRoad(amount);
    }

    /// <summary>
    /// Leaves the save to the caller.
    /// </summary>
    public void OnMatchEnded(bool won)
    {
        if (m_playerProgressData is not { } document)
            return;
        document.totalMatches++;
        // One streak ends where the other begins: a loss after 3 wins leaves a winstreak of 0 and
        // a losestreak of 1.
        document.winstreak = won ? document.winstreak + 1 : 0;
        document.losestreak = won ? 0 : document.losestreak + 1;
        if (won)
            document.totalWonMatches++;
    }
}
