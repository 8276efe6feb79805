namespace Mirelo;

/// <summary>Shards beyond a Gub's last level become coins while they are given (see <see cref="ShardManager.AddGubShards"/>).</summary>
public static class SurplusShards
{
    /// <summary>What the player will have got of these things; ask before they are given. What stays as it was is still the same object.</summary>
    public static List<Reward> ShowAsCoins(List<Reward> rewards)
    {
        var (shown, held) = (new List<Reward>(), new Dictionary<GubRaceID, int>());
        var newGubs = rewards.SelectMany(reward => reward.gubs).ToList();
        foreach (var reward in rewards)
        {
            var (rest, coins) = (reward.Clone(), 0);
            foreach (var (race, amount) in reward.shards.Where(entry => entry.Value != 0))
            {
                var before = held.GetValueOrDefault(race, ShardManager.GetGubShards(race));
                held[race] = Math.Min(before + amount, GetMost(race, newGubs.Contains(race)));
                var kept = held[race] - before;
                coins += (amount - kept) * ShardManager.GetGoldEquivalent(race);
                if (kept > 0)
                    rest.shards[race] = kept;
                else
                    rest.shards.Remove(race);
            }
            if (coins == 0)
            {
                shown.Add(reward);
                continue;
            }
            if (!rest.IsEmpty())
                shown.Add(rest);
            shown.Add(new Reward { currencies = { [CurrencyType.Soft] = coins } });
        }
        return shown;
    }

    /// <summary>A Gub among the rewards is unlocked before its shards come, and needs none for that any more.</summary>
    private static int GetMost(GubRaceID race, bool isNew) =>
        ShardManager.GetMaxShardGubCarReceive(race, isNew ? MetagameInfo.Instance.PlayerProgress.GetGubLevel(race) + 1 : -1);
}
