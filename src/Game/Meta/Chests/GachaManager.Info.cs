/*
 * Works out the preview of a chest without drawing from it: how many items it may bring and which
 * ones could come up. GetGachaInfo adds up the limits of the chest's pools and collects their
 * items through the two GetListedItems overloads. The inner one also writes display totals into
 * the pools' own item settings, so these reflect the latest call.
 */
namespace Mirelo;

public static partial class GachaManager
{
    /// <summary>What a chest may hold for this player.</summary>
    public static GachaInfoData? GetGachaInfo(string gachaId)
    {
        if (GetGachaSettings(gachaId) is not { } chest)
        {
            Log.Error($"[gacha] can't find settings for gacha {gachaId}");
            return null;
        }
        // Pools are drawn one after another, so their limits add up: pools of 1 to 2 and 0 to 3
        // items make 1 to 5.
        return new GachaInfoData
        {
            countMultiplier = chest.multiplier,
            minItemsCount = chest.poolSettingsList.Sum(pool => pool.numberOfItemsMin),
            maxItemsCount = chest.poolSettingsList.Sum(pool => pool.numberOfItemsMax),
            itemsData = GetListedItems(chest),
        };
    }

    /// <summary>What comes in place of things that the player can't get is listed only where nothing else can come.</summary>
    private static List<PoolItemSetting> GetListedItems(GachaSettings.GachaSetting chest)
    {
        List<PoolItemSetting> listed = [.. chest.poolSettingsList.SelectMany(pool => GetListedItems(pool, withHidden: false))];
        // Decided for the chest as a whole: one visible item in any pool keeps the hidden items of
        // all its pools off the list.
        return listed.Count > 0 ? listed : [.. chest.poolSettingsList.SelectMany(pool => GetListedItems(pool, withHidden: true))];
    }

    private static List<PoolItemSetting> GetListedItems(GachaSettings.PoolListItem pool, bool withHidden)
    {
        var items = pool.poolSettings.GetPoolItems()
            .Where(item => (withHidden || item.gachaInfoItemSetting.visibleInGachaInfo) && PoolManager.CanGivePoolItem(item, null))
            .ToList();
        // Covers only the items that passed the filter, so the total shifts with what this player
        // can get. Items of 30 and 10 make 40; if the second drops out, the total is 30.
        var totalWeight = items.Sum(item => item.gachaInfoItemSetting.gachaInfoProbability);
        foreach (var info in items.Select(item => item.gachaInfoItemSetting))
            (info.itemPoolMaxItems, info.totalPoolWeight) = (pool.numberOfItemsMax, totalWeight);
        return items;
    }

    public class GachaInfoData
    {
        public int minItemsCount;
        public int maxItemsCount;
        public float countMultiplier = 1;
        public List<PoolItemSetting> itemsData = [];
    }
}
