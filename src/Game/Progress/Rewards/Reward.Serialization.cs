/*
 * Converts between the maps used at run time and the pair lists that are stored.
 * PrepareForSerialization must run before storing, and OnValidated after loading or editing the
 * pairs; neither side follows the other by itself.
 */
namespace Mirelo;

public partial class Reward
{
    /// <summary>Copies the maps to the pair lists.</summary>
    public void PrepareForSerialization()
    {
        currencyPairs = [.. currencies.Select(e => new CurrencyPair { type = e.Key, value = e.Value })];
        shardPairs = [.. shards.Select(e => new ShardsPair { gubRaceID = e.Key, amount = e.Value })];
        artefactShardPairs = [.. artefactShards.Select(e => new ArtefactShardsPair { artefactId = e.Key, amount = e.Value })];
    }

    /// <summary>Fills the maps from the pair lists, adding up pairs of the same kind.</summary>
    public void OnValidated()
    {
        Refill(currencies, currencyPairs, pair => pair.type, pair => pair.value);
        Refill(shards, shardPairs, pair => pair.gubRaceID, pair => pair.amount);
        Refill(artefactShards, artefactShardPairs, pair => pair.artefactId, pair => pair.amount);
    }

    private static void Refill<TKey, TPair>(Dictionary<TKey, int> map, List<TPair>? pairs, Func<TPair, TKey> key, Func<TPair, int> amount)
        where TKey : notnull
    {
        // Clearing first keeps a second call from doubling the amounts.
        map.Clear();
        foreach (var pair in pairs ?? [])
        {
            // Null pairs and zeros are skipped. Two Soft pairs of 5 and 3 become one entry of 8.
            if (pair != null && amount(pair) != 0)
                map[key(pair)] = map.GetValueOrDefault(key(pair)) + amount(pair);
        }
    }
}
