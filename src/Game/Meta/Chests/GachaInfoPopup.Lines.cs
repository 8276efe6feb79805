/*
 * Orders the possible contents of a chest and writes each as a line of icon, quantity, name and
 * chance. The popup sorts with CompareRewardInfo first and then calls GetItemString for each item.
 * Both use GetChance, so the order agrees with the percentages shown, while the amounts come from
 * GachaItemResolver, which also makes the real draws.
 */
using static Mirelo.GubRarity;

namespace Mirelo;

public partial class GachaInfoPopup
{
    /// <summary>The likeliest first.</summary>
    internal static int CompareRewardInfo(PoolItemSetting a, PoolItemSetting b)
    {
        // The second is compared with the first to get a falling order. A weight of 20 in a pool
        // of 40 is 50 % and stands before 30 in 120, which is 25 %. If either lacks a total
        // weight, the raw probabilities are compared for both.
        var (first, second) = (a.gachaInfoItemSetting, b.gachaInfoItemSetting);
        return first.totalPoolWeight > 0 && second.totalPoolWeight > 0
            ? GetChance(second).CompareTo(GetChance(first))
            : second.gachaInfoProbability.CompareTo(first.gachaInfoProbability);
    }

    internal static string GetItemString(PoolItemSetting item, float countMultiplier, GachaItemSetting? itemSettings)
    {
        var (icon, name) = GetIconAndName(item);
        var info = item.gachaInfoItemSetting;
        // Without a total weight the chance stays blank, which also keeps GetChance from dividing
        // by zero.
        var chance = info.totalPoolWeight > 0 ? Decimals.Write(GetChance(info), "0.##") : "";
        var quantity = GetQuantity(item, countMultiplier, itemSettings);
        if (quantity.Length > 0 && name.Length > 0)
            quantity += " ";
        return string.Format(Localization.GetTranslation("MRL_STR_GACHA_INFO_LINE"), icon, quantity, name, chance);
    }

    private static float GetChance(GachaInfoItemSetting info) => info.gachaInfoProbability * 100f / info.totalPoolWeight;

    /// <summary>Over all draws from the pool; empty for things that come one by one.</summary>
    private static string GetQuantity(PoolItemSetting item, float countMultiplier, GachaItemSetting? itemSettings)
    {
        if (item.max < 2)
            return "";
        var (low, high) = GachaItemResolver.GetAmounts(item, countMultiplier, itemSettings);
        // Only the upper bound grows with the draws, as the item may come just once: 5 to 10 with
        // up to three draws reads "5-30".
        high *= GetMostDraws(item, itemSettings);
        return high > low ? $"{low}-{high}" : $"{high}";
    }

    private static int GetMostDraws(PoolItemSetting item, GachaItemSetting? itemSettings)
    {
        // A pool that gives fewer than two items needs no settings, so missing ones are reported
        // only where they would matter.
        if (item.gachaInfoItemSetting.itemPoolMaxItems < 2)
            return 1;
        if (itemSettings?.GetItemSettings(item) is { } rules)
            return rules.repeatable ? item.gachaInfoItemSetting.itemPoolMaxItems : 1;
        QDebug.LogError($"can't find settings for {item.itemType}_{item.currencyType}");
        return 1;
    }

    /// <summary>The icon is an index into the signs within texts.</summary>
    private static (int Icon, string Name) GetIconAndName(PoolItemSetting item)
    {
        var hub = MetagameInfo.Instance;
        return item.itemType switch
        {
            PoolItemType.Currency => (hub.CurrencyManager.GetRichTextIconIndex(item.currencyType), ""),
            PoolItemType.Energy => (4, ""),
            PoolItemType.Shard => (8, ""),
            PoolItemType.Gub => (26 + (int)item.gubRarity, Localization.GetTranslation(hub.GubsData.GetRarityStrId(item.gubRarity))),
            PoolItemType.SpecificShard => (0, hub.GubsData.GetTitle(item.gubRace)),
            PoolItemType.SpecificGub => (25, hub.GubsData.GetTitle(item.gubRace)),
            PoolItemType.AnyGub => (25, Localization.GetTranslation("MRL_STR_ANY_GUB_REWARD")),
            PoolItemType.Artefact => GetIconAndName(item.artefactRarity),
            PoolItemType.AnyArtefact => (21, Localization.GetTranslation("MRL_STR_ANY_GUB_REWARD")),
            PoolItemType.ArtefactShard => (15, ""),
            _ => (0, ""),
        };
    }

    private static (int Icon, string Name) GetIconAndName(string artefactRarity)
    {
        if (!Enum.TryParse(artefactRarity, out GubRarity rarity))
            return (0, "");
        // The text keys count from 1, so the rarity with the number 0 takes MRL_STR_RARITY_1. An
        // unreadable rarity has already left with icon 0 and no name.
        var icon = rarity == Absolute ? 21 : 21 + (int)rarity;
        return (icon, Localization.GetTranslation($"MRL_STR_RARITY_{(int)rarity + 1}"));
    }
}
