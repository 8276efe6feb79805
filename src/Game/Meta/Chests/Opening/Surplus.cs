namespace Mirelo;

/// <summary>
/// What is of no use to the player becomes coins: energy beyond the full bar, shards beyond a Gub's last level, tokens that no
/// contest will count any more, and what is owned already.
/// </summary>
public static class Surplus
{
    /// <summary>The same things as they are to be given. Tokens come too late when a purchase was paid out only after the contest's end.</summary>
    public static List<Reward> LateTokensIntoCoins(List<Reward> rewards) => LeaderboardManager.Instance.WillCountTokens() ? rewards : IntoCoins(rewards, reward =>
    {
        reward.GetCurrencies().Remove(CurrencyType.LeaderboardToken, out var tokens);
        return TokenManager.ConvertTokensToCoins(tokens);
    });

    /// <summary>The same things as they are to be given. A chest may have brought what was bought before, but is paid out only now.</summary>
    public static List<Reward> OwnedIntoCoins(List<Reward> rewards) => IntoCoins(rewards, reward =>
        CoinsFor(PoolItemType.Gub, reward.gubs.RemoveAll(MetagameInfo.Instance.PlayerProgress.IsGubUnlocked))
        + CoinsFor(PoolItemType.Artefact, reward.artefactIds.RemoveAll(ArtefactManager.Instance.IsArtefactUnlocked)));

    /// <summary>The same things as they are to be given.</summary>
    public static List<Reward> EnergyIntoCoins(List<Reward> rewards)
    {
        var room = EnergyManager.Instance.EnergyMissing();
        return IntoCoins(rewards, reward =>
        {
            var surplus = Math.Max(0, reward.energy - room);
            reward.energy -= surplus;
            room -= reward.energy;
            return CoinsFor(PoolItemType.Energy, surplus);
        });
    }

    /// <summary>
    /// The same things as they are to be shown; ask before they are given. The coins come by themselves when the shards are given,
    /// see <see cref="ShardManager.AddGubShards"/>.
    /// </summary>
    public static List<Reward> ShowShardsAsCoins(List<Reward> rewards)
    {
        var held = new Dictionary<GubRaceID, int>();
        var newGubs = rewards.SelectMany(reward => reward.gubs).ToList();
        return IntoCoins(rewards, reward => reward.shards.Where(entry => entry.Value != 0).ToList().Sum(entry =>
        {
            var (race, amount) = entry;
            var before = held.GetValueOrDefault(race, ShardManager.GetGubShards(race));
            held[race] = Math.Min(before + amount, GetMostShards(race, newGubs.Contains(race)));
            var kept = held[race] - before;
            if (kept > 0)
                reward.shards[race] = kept;
            else
                reward.shards.Remove(race);
            return (amount - kept) * ShardManager.GetGoldEquivalent(race);
        }));
    }

    /// <summary>A Gub among the rewards is unlocked before its shards come, and needs none for that any more.</summary>
    private static int GetMostShards(GubRaceID race, bool isNew) =>
        ShardManager.GetMaxShardGubCarReceive(race, isNew ? MetagameInfo.Instance.PlayerProgress.GetGubLevel(race) + 1 : -1);

    /// <summary>At the rate of the chests.</summary>
    private static int CoinsFor(PoolItemType kind, int amount) =>
        (int)MathF.Round(amount * (GachaSettings.GetGachaItemSettings()?.GetItemSettings(new PoolItemSetting { itemType = kind })?.conversionRate ?? 0));

    /// <param name="takeSurplus">Takes it out of a reward and returns the coins for it. Without any, the reward stays as it was.</param>
    private static List<Reward> IntoCoins(List<Reward> rewards, Func<Reward, int> takeSurplus)
    {
        var result = new List<Reward>();
        foreach (var reward in rewards)
        {
            var rest = reward.Clone();
            var coins = takeSurplus(rest);
            if (coins <= 0)
            {
                result.Add(reward);
                continue;
            }
            if (!rest.IsEmpty())
                result.Add(rest);
            result.Add(new Reward { currencies = { [CurrencyType.Soft] = coins } });
        }
        return result;
    }
}
