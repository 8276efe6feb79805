namespace Mirelo;

/// <summary>
/// Gives the player what the chest scene shows. All of it happens within one frame and so reaches the saved document together; what
/// fails, or whoever hears of it, keeps nothing from the rest.
/// </summary>
public static class GachaRewardProvider
{
    /// <summary>Opens the chest and returns what was in it. Null for one that can't be opened; it stays recorded.</summary>
    public static List<Reward>? ProvideChest(GachaManager.GachaOpeningInfo chest)
    {
        GachaManager.GachaOpeningResults? results = null;
        Attempt.To($"draw the chest {chest.gachaId}", () => results = GachaManager.OpenGacha(chest.gachaId, chest.type));
        if (results == null)
            return null;
        GachaManager.ClearUnopenedGacha(chest.gachaId, chest.type);
        ProvideContent(results, GachaManager.GetAnalyticsId(chest.gachaId));
        GachaManager.TellOpened(chest.gachaId, chest.type);
        return results.rewards;
    }

    /// <summary>Returns what the player has got, which may differ from what was meant.</summary>
    public static List<Reward> ProvideRewards(List<Reward> rewards, string reason)
    {
        foreach (var reward in rewards)
        {
            Attempt.To("choose what a reward gives", () => reward.Resolve(rewards));
            // Chests aren't shown among other things. Whoever left one there finds it in the main menu.
            foreach (var gachaId in reward.gachas)
                GachaManager.SaveUnopenedGacha(gachaId, reason);
        }
        var given = Surplus.EnergyIntoCoins(Surplus.LateTokensIntoCoins(Surplus.OwnedIntoCoins(rewards)));
        var shown = Surplus.ShowShardsAsCoins(given);
        // Shards may be for something that is unlocked right here.
        foreach (var reward in given.OrderByDescending(reward => reward.gubs.Count + reward.artefactIds.Count > 0))
            Give(reward, reason, "", sendVisualEvent: false);
        return shown;
    }

    /// <summary>Coins that stand for something else are reported by what they stand for.</summary>
    private static void ProvideContent(GachaManager.GachaOpeningResults results, string reason)
    {
        var coins = results.rewards.Find(reward => reward.GetCurrency(CurrencyType.Soft) > 0);
        if (coins != null)
            ProvideCoins(coins, results, reason);
        ProvideRewards([.. results.rewards.Where(reward => reward != coins)], reason);
    }

    private static void ProvideCoins(Reward coins, GachaManager.GachaOpeningResults results, string reason)
    {
        var converted = results.GetAllConvertedSoft();
        var dropped = Math.Max(0, coins.GetCurrency(CurrencyType.Soft) - converted);
        coins.SetCurrency(CurrencyType.Soft, converted + dropped);
        ProvideConvertedResult(results.convertedEnergy, reason, "convert_energy");
        ProvideConvertedResult(results.convertedGubs, reason, "convert_gub");
        ProvideConvertedResult(results.convertedShards, reason, "convert_shards");
        ProvideConvertedResult(results.convertedArtefacts, reason, "convert_artefacts");
        ProvideConvertedResult(results.convertedArtefactShards, reason, "convert_artefact_shards");
        if (dropped > 0)
            Give(Coins(dropped), reason, "coins_drop", sendVisualEvent: false);
        Log.Info($"[gacha] {converted} of the coins were converted; {dropped} originally dropped");
    }

    private static void ProvideConvertedResult(int amount, string reason, string subreason)
    {
        if (amount != 0)
            Give(Coins(amount), reason, subreason, sendVisualEvent: true);
    }

    private static Reward Coins(int amount) => new() { currencies = { [CurrencyType.Soft] = amount } };

    private static void Give(Reward reward, string reason, string subreason, bool sendVisualEvent) =>
        reward.Apply(reason, AnalyticsKeys.PurchaseTypes.Free, subreason, sendVisualEvent);
}
