namespace Mirelo;

/// <summary>What the player has no room for becomes coins: energy beyond the full bar, at the rate of the chests, and shards beyond a Gub's last level.</summary>
public static class Surplus
{
    /// <summary>The same things as the player will really get them. What stays as it was is still the same object.</summary>
    public static List<Reward> IntoCoins(List<Reward> rewards)
    {
        var (given, energyRoom, shardsGiven) = (new List<Reward>(), EnergyManager.Instance.EnergyMissing(), new Dictionary<GubRaceID, int>());
        foreach (var reward in rewards)
        {
            var rest = reward.Clone();
            var coins = TakeEnergy(rest, ref energyRoom) + TakeShards(rest, shardsGiven);
            if (coins <= 0)
            {
                given.Add(reward);
                continue;
            }
            if (!rest.IsEmpty())
                given.Add(rest);
            given.Add(new Reward { currencies = { [CurrencyType.Soft] = coins } });
        }
        return given;
    }

    private static float CoinsForOneEnergy =>
        GachaSettings.GetGachaItemSettings()?.GetItemSettings(new PoolItemSetting { itemType = PoolItemType.Energy })?.conversionRate ?? 0;

    // Each of these leaves what fits and returns the coins for the rest.
    private static int TakeEnergy(Reward reward, ref int room)
    {
        var surplus = Math.Max(0, reward.energy - room);
        reward.energy -= surplus;
        room -= reward.energy;
        return (int)MathF.Round(CoinsForOneEnergy * surplus);
    }

    private static int TakeShards(Reward reward, Dictionary<GubRaceID, int> given)
    {
        var coins = 0;
        foreach (var (race, amount) in reward.shards.Where(entry => MetagameInfo.Instance.PlayerProgress.IsGubUnlocked(entry.Key)).ToList())
        {
            var held = ShardManager.GetGubShards(race) + given.GetValueOrDefault(race);
            var kept = Math.Min(amount, Math.Max(0, ShardManager.GetMaxShardGubCarReceive(race) - held));
            given[race] = given.GetValueOrDefault(race) + kept;
            coins += (amount - kept) * ShardManager.GetGoldEquivalent(race);
            if (kept == 0)
                reward.shards.Remove(race);
            else
                reward.shards[race] = kept;
        }
        return coins;
    }
}
