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
        return new GachaInfoData
        {
            countMultiplier = chest.multiplier,
            minItemsCount = chest.poolSettingsList.Sum(pool => pool.numberOfItemsMin),
            maxItemsCount = chest.poolSettingsList.Sum(pool => pool.numberOfItemsMax),
            itemsData = [.. chest.poolSettingsList.SelectMany(GetListedItems)],
        };
    }

    private static List<PoolItemSetting> GetListedItems(GachaSettings.PoolListItem pool)
    {
        var possible = pool.poolSettings.GetPoolItems().FindAll(item => PoolManager.CanGivePoolItem(item, null));
        var items = possible.FindAll(item => item.gachaInfoItemSetting.visibleInGachaInfo);
        // What comes in place of things that the player can't get is listed only where nothing else can come.
        if (items.Count == 0)
            items = possible;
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
