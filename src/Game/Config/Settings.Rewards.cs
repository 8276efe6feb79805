namespace Mirelo;

public partial class Settings
{
    public static bool HasReward(string rewardId) => data.GetRewards(rewardId) != null;

    /// <summary>A new bundle of what the row holds; an empty one for an empty id, and for an unknown one with a line in the log.</summary>
    public static Reward FindReward(string rewardId)
    {
        var reward = new Reward();
        if (string.IsNullOrEmpty(rewardId))
            return reward;
        if (data.GetRewards(rewardId) is not { } row)
        {
            QDebug.LogError($"Can't find reward '{rewardId}' in the config, will use empty reward.");
            return reward;
        }

        reward.currencyPairs = [.. row.currency.Select(item => new Reward.CurrencyPair { type = item.type, value = item.amount })];
        reward.shardPairs = [.. row.gubShards.Select(item => new Reward.ShardsPair { gubRaceID = item.gubRace, amount = item.amount })];
        reward.gubs = Helper.EnumsFromArray<GubRaceID>(row.gubs);
        reward.gachas = [.. row.gachas];
        reward.randomGubsOfRarity = Helper.EnumsFromArray<GubRarity>(row.randomGubsRarity);
        reward.shardsForGubGiven = Math.Max(0, row.shardsForGivenGub);
        reward.energy = Math.Max(0, row.energy);
        reward.trophies = Math.Max(0, row.trophies);
        reward.OnValidated();
        return reward;
    }
}
