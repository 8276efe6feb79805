/*
 * Tallies what one chest yields when the current player opens it many times. Each call of Open
 * compares the draws made with the fewest that the chest should make, then books its rewards by
 * kind and by worth. ToString gives the average amounts for one opening, and Unseen compares the
 * booked kinds with those in the chest's settings, so both need many openings to mean much.
 */
namespace Mirelo.Bench;

/// <summary>Opens one kind of chest and adds up what was in it.</summary>
internal sealed class ChestContents(string chest)
{
    private readonly GachaSettings.GachaSetting m_settings = GachaSettings.GetGachaSettings(chest)!;
    /// <summary>
    /// Keyed by the words that Add forms for each kind, and sorted so that the printed order stays
    /// the same between chests.
    /// </summary>
    private readonly SortedDictionary<string, int> m_amounts = [];
    private int m_times;

    /// <summary>
    /// The sum over all openings; the caller divides it by their number.
    /// </summary>
    public float Worth { get; private set; }

    /// <summary>Openings that brought neither a Gub nor an artefact.</summary>
    public int NothingNew { get; private set; }

    /// <summary>Draws that yielded nothing.</summary>
    public int Missing { get; private set; }

    /// <summary>What this player should be able to get, but never got.</summary>
    public List<string> Unseen =>
        [.. GachaManager.GetGachaInfo(chest)!.itemsData.Where(CanBeGiven).Select(KindOf).Distinct().Where(kind => !m_amounts.ContainsKey(kind))];

    public void Open()
    {
        m_times++;
        // Pools whose next opening is predetermined add 0 to the draws expected. This has to be
        // worked out before OpenGacha, as opening can carry a pool past its predetermined pulls.
        var fewest = m_settings.poolSettingsList.Sum(pool => IsLaidOut(pool.poolSettings) ? 0 : pool.numberOfItemsMin);
        var drawsBefore = CountDraws();
        var rewards = GachaManager.OpenGacha(chest, "bench")!.rewards;
        // With 3 draws expected and 2 counted, 1 is missing. Surplus draws give 0 and don't make
        // up for gaps in other openings.
        Missing += Math.Max(0, fewest - (CountDraws() - drawsBefore));
        NothingNew += rewards.Exists(reward => reward.gubs.Count + reward.artefactIds.Count > 0) ? 0 : 1;
        foreach (var reward in rewards)
            Add(reward);
    }

    public override string ToString() => string.Join(", ", m_amounts.Select(entry => $"{entry.Key} {(float)entry.Value / m_times:0.##}"));

    private void Add(Reward reward)
    {
        foreach (var (currency, amount) in reward.currencies)
            Add(currency.ToString(), amount, new PoolItemSetting { itemType = PoolItemType.Currency, currencyType = currency });
        if (reward.energy > 0)
            Add("Energy", reward.energy, new PoolItemSetting { itemType = PoolItemType.Energy });
        foreach (var amount in reward.shards.Values)
            Add("Shard", amount, new PoolItemSetting { itemType = PoolItemType.Shard });
        foreach (var race in reward.gubs)
            Add($"Gub {MetagameInfo.Instance.GubsData.GetGubRarity(race)}", 1, new PoolItemSetting { itemType = PoolItemType.Gub });
        foreach (var artefact in reward.artefactIds)
            Add($"Artefact {ArtefactManager.Instance.GetArtefactConfigData(artefact)!.rarity}", 1, new PoolItemSetting { itemType = PoolItemType.Artefact });
        foreach (var amount in reward.artefactShards.Values)
            Add("ArtefactShard", amount, new PoolItemSetting { itemType = PoolItemType.ArtefactShard });
    }

    /// <summary>A thing is worth what the game itself pays for one that can't be given.</summary>
    private void Add(string kind, int amount, PoolItemSetting item)
    {
        m_amounts[kind] = m_amounts.GetValueOrDefault(kind) + amount;
        // The rate is for one piece: 5 shards at a rate of 10 add 50.
        Worth += amount * GachaSettings.GetGachaItemSettings()!.GetItemSettings(item)!.conversionRate;
    }

    /// <summary>
    /// Must form the same words as Add does for a reward, or Unseen would report kinds that did
    /// come.
    /// </summary>
    private static string KindOf(PoolItemSetting item) => item.itemType switch
    {
        PoolItemType.Currency => item.currencyType.ToString(),
        PoolItemType.Gub => $"Gub {item.gubRarity}",
        PoolItemType.Artefact => $"Artefact {item.artefactRarity}",
        _ => item.itemType.ToString(),
    };

    /// <summary>Some kinds are drawn although they only turn into coins.</summary>
    private static bool CanBeGiven(PoolItemSetting item) => item.itemType switch
    {
        PoolItemType.Energy => EnergyManager.Instance.EnergyMissing() > 0,
        PoolItemType.Shard => GachaItemResolver.CanGiveGubShard(null),
        _ => true,
    };

    /// <summary>
    /// Pools with the same id share one stored count, so each id is added once.
    /// </summary>
    private int CountDraws() => m_settings.poolSettingsList.Select(pool => pool.poolSettings.GetPoolId()).Distinct().Sum(id => PoolManager.GetStoredPoolSettings(id)!.numberOfDraws);

    /// <summary>
    /// With 2 predetermined pulls, a pool is laid out while its count of openings is 0 or 1, and no
    /// longer from 2 on.
    /// </summary>
    private static bool IsLaidOut(GachaPoolSettings pool) =>
        PoolManager.GetStoredPoolSettings(pool.GetPoolId())!.numberOfOpens < pool.GetNumberOfPredeterminedPulls();
}
