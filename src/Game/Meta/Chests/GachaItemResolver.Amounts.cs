namespace Mirelo;

// How much of it: the draw, and the bounds that the list of a chest's contents promises.
public static partial class GachaItemResolver
{
    /// <summary>The least and the most that one draw is worth to this player. What he can't use of it becomes coins.</summary>
    public static (int Least, int Most) GetAmounts(PoolItemSetting item, float multiplier, GachaItemSetting? gachaItemSetting)
    {
        var rules = gachaItemSetting?.GetItemSettings(item);
        var (least, most) = (Scale(item.min, rules, multiplier), Scale(item.max, rules, multiplier));
        if (item.itemType != PoolItemType.Shard)
            return (least, most);
        var rarities = GetShardWeights(gachaItemSetting, null).Where(entry => entry.Value > 0).Select(entry => Gubs.GetGubRarity(entry.Key)).ToList();
        return rarities.Count == 0
            ? (least, most)
            : (rarities.Min(rarity => ForRarity(least, rarity, gachaItemSetting)), rarities.Max(rarity => ForRarity(most, rarity, gachaItemSetting)));
    }

    private static int DrawAmount(PoolItemSetting item, GachaItemSetting.ItemSettings rules, float multiplier)
    {
        if (item.itemType is PoolItemType.Gub or PoolItemType.SpecificGub or PoolItemType.AnyGub or PoolItemType.Artefact or PoolItemType.AnyArtefact)
            return 1;
        return Scale(Rng.Range(item.min, item.max + 1), rules, multiplier);
    }

    private static int Scale(int amount, GachaItemSetting.ItemSettings? rules, float multiplier) =>
        rules is { scalable: false } ? amount : (int)MathF.Round(amount * multiplier);

    /// <summary>Rare Gubs need fewer shards, and get fewer.</summary>
    private static int ForRarity(int shards, GubRarity rarity, GachaItemSetting? gachaItemSetting) =>
        gachaItemSetting?.GetRarityCountMultiplier(rarity) is > 0 and var count ? (int)MathF.Ceiling(count * shards) : shards;
}
