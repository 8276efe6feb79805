/*
 * Picks the item for a draw either from a laid-out list or at random by weight, and keeps the
 * counters that steer both. GetItemFromPool goes by the pool's number of finished openings: if a
 * predetermined pull belongs to that number, the item comes from there, otherwise
 * GetUpdatedPoolWeights leaves out what can't be drawn and raises the weight of lucky items. The
 * counters lie in StoredPoolSettings objects, which the methods here change in place. An opening
 * makes its draws first and calls FinishOpeningPool afterwards, which moves on to the next number.
 */
namespace Mirelo;

/// <summary>Decides which item one draw from a pool yields. What it remembers of each pool lies in the player's progress.</summary>
public static class PoolManager
{
    /// <summary>None when the pool has nothing (more) to give in this opening.</summary>
    /// <param name="itemInd">The number of this draw among those from this pool in the present opening, from 0.</param>
    public static PoolItemSetting? GetItemFromPool(
        GachaPoolSettings poolSettings, GachaItemSetting itemSettings, GachaManager.GachaTempContainer tempContainer, int itemInd)
    {
        if (GetStoredPoolSettings(poolSettings.GetPoolId()) is not { } stored)
            return null;
        // A laid-out pull goes before chance and skips the checks of CanGiveItemOrConvert. Its
        // items don't reach OnItemDrawnFromPool either, so they change neither the luck nor the
        // number of draws.
        if (poolSettings.GetPredeterminedPull(stored.numberOfOpens) is { } pull)
        {
            // A pull with two items yields them for draws 0 and 1; draw 2 gets null and doesn't
            // fall back to the weights.
            var laidOut = pull.pullItems.ElementAtOrDefault(itemInd);
            if (laidOut != null)
                Log.Info($"[gacha] selected predetermined {laidOut.itemId}");
            return laidOut;
        }

        var weights = GetUpdatedPoolWeights(poolSettings, itemSettings, tempContainer)?.weightDictionary;
        if (weights is not { Count: > 0 })
            return null;
        GachaManager.PrintWeights(weights);
        // The draw yields only an id, which is looked up again in the same pool, so ids have to be
        // unique within a pool.
        var item = poolSettings.GetItemSettings(Helper.Distribution.GetRandomButWeight(weights)!)!;
        // Counted at once, so that the next draw of the same opening already works with the new
        // luck.
        OnItemDrawnFromPool(poolSettings, poolSettings.GetPoolId(), item.itemId);
        Log.Info($"[gacha] selected item {item.itemId}");
        return item;
    }

    /// <summary>The memory of a pool, made when it is first asked for.</summary>
    public static GachaStoredValues.StoredPoolSettings? GetStoredPoolSettings(string poolId)
    {
        if (GetGachaStoredValues() is not { } values)
            return null;
        var stored = values.poolSettings?.FirstOrDefault(pool => pool.poolId == poolId);
        if (stored != null)
            return stored;
        Log.Info($"[gacha] creating saved pool for {poolId}");
        stored = new GachaStoredValues.StoredPoolSettings { poolId = poolId };
        // The entry is only put into the values here. SaveGachaValues follows with the next
        // counted draw or the end of the opening.
        values.poolSettings = [.. values.poolSettings ?? [], stored];
        return stored;
    }

    public static GachaStoredValues? GetGachaStoredValues() => MetagameInfo.Instance.PlayerProgress.GetStoredGachaValues();

    /// <summary>
    /// Changes no counters, but may create the pool's stored entry. The result can be empty when
    /// every item was left out; null means there is no pool or no stored entry.
    /// </summary>
    public static UpdatedPoolWeights? GetUpdatedPoolWeights(
        GachaPoolSettings? poolSettings, GachaItemSetting itemSettings, GachaManager.GachaTempContainer tempContainer)
    {
        if (poolSettings == null || GetStoredPoolSettings(poolSettings.GetPoolId()) is not { } stored)
            return null;
        // Starts at 1 and grows with each draw in a row without a lucky item: with an increment of
        // 0.25 and 3 such draws it is 0.25 * 3 + 1 = 1.75.
        var luck = poolSettings.GetLuckIncrement() * stored.numberOfDrawsSinceLastLuckyItem + 1;
        Log.Info($"[gacha] current luck multiplier {luck}");
        var weights = new OrderedDictionary<string, int>();
        foreach (var item in poolSettings.GetPoolItems())
        {
            var rules = itemSettings.GetItemSettings(item);
            if (!CanGiveItemOrConvert(item, rules, tempContainer))
                continue;
            // An item that may not repeat drops out once this opening's container holds one of its
            // type. This applies to convertible items too, as it is asked after the check above.
            if (rules is { repeatable: false } && tempContainer.HasItemOfType(rules))
            {
                Log.Info($"[gacha] excluding {item.itemId} for repetition");
                continue;
            }
            // Weights below 1 are left out, so an item configured with weight 0 can't be drawn by
            // chance, however high the luck.
            if (GetWeight(item, luck) is >= 1 and var weight)
                weights[item.itemId] = weight;
        }
        return new UpdatedPoolWeights(weights);
    }

    public static void OnItemDrawnFromPool(GachaPoolSettings poolSettings, string poolId, string itemId)
    {
        if (GetStoredPoolSettings(poolId) is not { } stored)
            return;
        // An id that the pool doesn't know counts as unlucky.
        var isLucky = poolSettings.GetItemSettings(itemId) is { isLucky: > 0 };
        stored.numberOfDrawsSinceLastLuckyItem = isLucky ? 0 : stored.numberOfDrawsSinceLastLuckyItem + 1;
        Log.Info($"[gacha] drawn {(isLucky ? "lucky, reset" : "unlucky, inc")} count {stored.numberOfDrawsSinceLastLuckyItem}");
        stored.numberOfDraws++;
        MetagameInfo.Instance.PlayerProgress.SaveGachaValues();
    }

    /// <summary>Called before the draws from a pool; nothing has to be brought up to date there.</summary>
    public static void UpdatedStoredPool(GachaPoolSettings poolSettings)
    {
    }

    /// <summary>Called after the draws from a pool in one opening.</summary>
    public static void FinishOpeningPool(GachaPoolSettings poolSettings)
    {
        if (GetStoredPoolSettings(poolSettings.GetPoolId()) is not { } stored)
            return;
        // Raised only after the last draw, because the number selects the predetermined pull. If
        // it changed between two draws, the second would be looked up in another pull. The first
        // opening asks for number 0.
        stored.numberOfOpens++;
        MetagameInfo.Instance.PlayerProgress.SaveGachaValues();
    }

    /// <summary>Whether an item may be drawn: the player can be given it, or gets coins in its place.</summary>
    public static bool CanGiveItemOrConvert(
        PoolItemSetting item, GachaItemSetting.ItemSettings? itemSetting, GachaManager.GachaTempContainer? tempContainer)
    {
        if (itemSetting == null)
            return false;
        // This and the next condition hold even for items that could be converted into coins;
        // convertIfUnavailable only replaces the check in CanGive.
        if (itemSetting.onlyWhenLeaderboard && !LeaderboardManager.Instance.IsLeaderboardActive())
            return false;
        if (itemSetting.onlyAfterArtefactTutorial && !ArtefactTutorialController.IsFeatureUnlocked())
            return false;
        return itemSetting.convertIfUnavailable || CanGive(item, tempContainer);
    }

    /// <summary>
    /// Uses the general item settings instead of rules handed in by the caller. Without such
    /// settings the rules are null and the answer is false.
    /// </summary>
    public static bool CanGivePoolItem(PoolItemSetting item, GachaManager.GachaTempContainer? tempContainer) =>
        CanGiveItemOrConvert(item, GachaSettings.GetGachaItemSettings()?.GetItemSettings(item), tempContainer);

    public static void PrintStoredPoolData()
    {
        foreach (var pool in GetGachaStoredValues()?.poolSettings ?? [])
            Log.Info($"---\npool: {pool.poolId}\ndrawn: {pool.numberOfDraws}\nsince lucky draw: {pool.numberOfDrawsSinceLastLuckyItem}");
    }

    /// <summary>
    /// Asks whether the player can still receive the thing itself. The container goes along so that
    /// what this opening already holds can be considered. Energy and ordinary currencies always
    /// pass; leaderboard tokens need a running contest.
    /// </summary>
    private static bool CanGive(PoolItemSetting item, GachaManager.GachaTempContainer? container) => item.itemType switch
    {
        PoolItemType.Currency => item.currencyType != CurrencyType.LeaderboardToken || LeaderboardManager.Instance.IsLeaderboardActive(),
        PoolItemType.Shard => GachaItemResolver.CanGiveGubShard(container),
        PoolItemType.Gub => GachaItemResolver.HaveGubsToUnlock(item.gubRarity, container),
        PoolItemType.SpecificShard => GachaItemResolver.CanGiveGubShard(item.gubRace, container),
        PoolItemType.SpecificGub => GachaItemResolver.IsLocked(item.gubRace, container),
        PoolItemType.AnyGub => GachaItemResolver.HaveGubsToUnlock(container),
        PoolItemType.Artefact => GachaItemResolver.HaveArtefactsToUnlock(item.artefactRarity, container),
        PoolItemType.AnyArtefact => GachaItemResolver.HaveArtefactsToUnlock(null, container),
        PoolItemType.ArtefactShard => GachaItemResolver.CanGiveArtefactShards(container),
        _ => true,
    };

    /// <summary>
    /// For a lucky item, isLucky scales only the part of the luck above 1. With luck 1.75, isLucky
    /// 1 and weight 10 the factor is 1.75 and 17.5 is rounded up to 18; with isLucky 0.5 the factor
    /// is 1.375 and the weight 14.
    /// </summary>
    private static int GetWeight(PoolItemSetting item, float luck)
    {
        if (item.isLucky <= 0)
            return item.weight;
        var factor = (luck - 1) * item.isLucky + 1;
        var weight = (int)MathF.Ceiling(factor * item.weight);
        Log.Info($"[gacha] item is {item.isLucky} lucky, so multiplying weight {item.weight} * {factor} -> {weight}");
        return weight;
    }

    /// <summary>By item id, in the order of the pool.</summary>
    public record UpdatedPoolWeights(OrderedDictionary<string, int> weightDictionary);
}
