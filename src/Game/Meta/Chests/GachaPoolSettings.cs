/*
 * Turns the config rows of one pool into two sets of items: those drawn by weight and those laid
 * out for numbered pulls. The constructor sorts the rows, parses each one and lets OnValidate
 * settle ids and amounts at the end. GachaManager passes the finished pool to PoolManager for
 * drawing and reads the weighted items for the chest preview. ParsePoolItemType also serves
 * GachaItemSetting, so that items and the rules for their kind are read from names in the same way
 * and can be matched.
 */
using QModules.GameConfiguration.ConfigLoader;

namespace Mirelo;

/// <summary>
/// A pool that chests draw from. Its first openings may be laid out item by item; after those it is drawn by weight, and
/// the lucky items grow likelier with each draw that brings none.
/// </summary>
public class GachaPoolSettings
{
    private readonly string m_poolId;
    private readonly List<PoolItemSetting> m_poolItemSettings = [];
    private readonly List<PredeterminedPull> m_predeterminedPulls = [];
    private readonly float m_luckIncrement = 1;

    public GachaPoolSettings(ConfigData config, string poolName)
    {
        m_poolId = poolName;
        var rows = config.gachaPoolItems.Where(row => row.poolName == poolName).ToList();
        // Only the order of the pull numbers counts, and gaps close up: rows numbered 10, 20, 20
        // and 50 become pulls 0, 1, 1 and 2.
        var pulls = rows.Where(row => row.predetermined).Select(row => row.pullNumber).Distinct().Order().ToList();
        // The pulls must exist before the loop below, which puts rows into them by position.
        // IndexOf can't miss there, as the numbers come from the same rows.
        m_predeterminedPulls = [.. pulls.Select(_ => new PredeterminedPull())];

        var luck = new OneValue($"Luck increment of '{poolName}'");
        foreach (var row in rows)
        {
            // Predetermined rows are included too, because the pool keeps a single increment for
            // all its rows.
            luck.Add(row.luckIncrement);
            var items = row.predetermined ? m_predeterminedPulls[pulls.IndexOf(row.pullNumber)].pullItems : m_poolItemSettings;
            items.Add(ParsePoolItem(row));
        }
        m_luckIncrement = luck.Get(1);
        // Has to come last: ids can only be made unique once all items are in their lists.
        OnValidate();
    }

    public string GetPoolId() => m_poolId;

    /// <summary>What is drawn by weight.</summary>
    public List<PoolItemSetting> GetPoolItems() => m_poolItemSettings;

    public int GetNumberOfPredeterminedPulls() => m_predeterminedPulls.Count;

    /// <summary>
    /// Takes the position from 0, not the pull number in the config. Null when the index is
    /// negative or past the last pull.
    /// </summary>
    public PredeterminedPull? GetPredeterminedPull(int index) => m_predeterminedPulls.ElementAtOrDefault(index);

    public float GetLuckIncrement() => m_luckIncrement;

    /// <summary>
    /// Searches only the items drawn by weight; an id that belongs to a predetermined item alone
    /// logs an error and gives null.
    /// </summary>
    public PoolItemSetting? GetItemSettings(string itemId)
    {
        var item = m_poolItemSettings.Find(item => item.itemId == itemId);
        if (item == null)
            Log.Error($"[gacha] can't find item {itemId}");
        return item;
    }

    /// <summary>"Currency_Soft" names a currency, any other text a kind of item.</summary>
    internal static (PoolItemType Type, CurrencyType Currency) ParsePoolItemType(string key)
    {
        const string currencyPrefix = "Currency_";
        // For anything but a currency, Soft is just a filler, which ItemSettings.MatchesItem
        // ignores. "Currency_Soft" gives Currency with Soft, while "Energy" gives Energy with the
        // filler.
        return key.StartsWith(currencyPrefix, StringComparison.Ordinal)
            ? (PoolItemType.Currency, Settings.Helper.EnumFromValue<CurrencyType>(key[currencyPrefix.Length..]))
            : (Settings.Helper.EnumFromValue<PoolItemType>(key), CurrencyType.Soft);
    }

    private static PoolItemSetting ParsePoolItem(GachaPoolItems row)
    {
        var (type, currency) = ParsePoolItemType(row.itemType);
        var item = new PoolItemSetting
        {
            itemId = row.id,
            weight = row.weight,
            isLucky = row.isLucky,
            itemType = type,
            currencyType = currency,
            min = row.min,
            max = row.max,
            gachaInfoItemSetting = new GachaInfoItemSetting
            {
                visibleInGachaInfo = row.visibleInGachaInto,
                gachaInfoProbability = row.gachaInfoProbability,
                min = row.min,
                max = row.max,
            },
        };
        // Race and rarity are read only for the kinds that use them, so other rows never have
        // those columns parsed. Artefacts share the rarity column with Gubs but keep it as text.
        if (type is PoolItemType.SpecificShard or PoolItemType.SpecificGub)
            item.gubRace = Settings.Helper.EnumFromValue<GubRaceID>(row.gubRace);
        else if (type == PoolItemType.Artefact)
            item.artefactRarity = row.gubRarity;
        else if (type == PoolItemType.Gub)
            item.gubRarity = Settings.Helper.EnumFromValue<GubRarity>(row.gubRarity);
        return item;
    }

    /// <summary>Items that are drawn are found by their ids, so each needs one of its own.</summary>
    private void OnValidate()
    {
        var seen = new HashSet<string>();
        foreach (var item in m_poolItemSettings)
        {
            var id = item.itemId == "" ? MakeId(item) : item.itemId;
            item.itemId = id;
            // Tries suffixes until one is free: three items with the id "a" become "a", "a_1" and
            // "a_2". The suffix follows the order of the rows, so moving rows can change which
            // item gets which id.
            for (var i = 1; !seen.Add(item.itemId); i++)
                item.itemId = $"{id}_{i}";
            // A maximum below the minimum is raised to it: 5 and 0 become a fixed 5.
            item.max = Math.Max(item.min, item.max);
        }
        // Ids stay as configured here and may repeat, since these items are reached through their
        // pull.
        foreach (var item in m_predeterminedPulls.SelectMany(pull => pull.pullItems))
        {
            item.isPredetermined = true;
            item.max = Math.Max(item.min, item.max);
        }
    }

    /// <summary>
    /// Joins the kind with the detail that tells its items apart, as in "Currency.Soft". Two items
    /// that differ only in amount or weight get the same text, and OnValidate then adds a suffix.
    /// </summary>
    private static string MakeId(PoolItemSetting item) => item.itemType switch
    {
        PoolItemType.Currency => $"{item.itemType}.{item.currencyType}",
        PoolItemType.Gub => $"{item.itemType}.{item.gubRarity}",
        PoolItemType.SpecificShard or PoolItemType.SpecificGub => $"{item.itemType}.{item.gubRace}",
        PoolItemType.Artefact => $"{item.itemType}.{item.artefactRarity}",
        _ => item.itemType.ToString(),
    };

    /// <summary>
    /// The items that share one pull number, in the order of their config rows.
    /// </summary>
    public class PredeterminedPull
    {
        public List<PoolItemSetting> pullItems = [];
    }
}
