/*
 * Lists the goods priced in gems, from which StoreAssets makes both the reward packs with their
 * cards and the in-game price list. Two factories derive ids, pack names and picture paths from a
 * few arguments. Pack names have to begin with a prefix that ShopScene gives to one of its blocks.
 */
using static Mirelo.RewardFlavor;

namespace Mirelo.Content;

/// <summary>What the shop sells for gems or gives for nothing, in the order of its shelves.</summary>
internal sealed record GemProduct(string Id, int Price, string PackName, string Picture, RewardItem Item, RewardFlavor Flavor = None, bool NeedsArtefacts = false)
{
    public static readonly GemProduct[] All =
    [
        Chest("Free", 0),
        Chest("Standard", 100),
        Chest("Rare", 300, MostPopular),
        Chest("Premium", 800, BestValue),
        Chest("ArtefactsSmall", 150, needsArtefacts: true),
        Chest("ArtefactsPremium", 500, BestValue, needsArtefacts: true),
        Pack(CurrencyType.Soft, "coins", 1000, 60, "Coins1"),
        Pack(CurrencyType.Soft, "coins", 5500, 300, "Coins3"),
        Pack(CurrencyType.MagicCurrency, "dust", 50, 80, "MagicCurrency1"),
        Pack(CurrencyType.MagicCurrency, "dust", 300, 400, "MagicCurrency3"),
    ];

    /// <summary>
    /// The id is also the gacha id and the picture's file name. Chest("Rare", 300, MostPopular)
    /// gives "gacha_Rare", the pack "Chest Rare" and "Pictures/Chests/Rare".
    /// </summary>
    private static GemProduct Chest(string id, int price, RewardFlavor flavor = None, bool needsArtefacts = false) =>
        new($"gacha_{id}", price, $"{(needsArtefacts ? "Magic chest" : "Chest")} {id}", $"Pictures/Chests/{id}", new RewardItem { rewardType = RewardType.Gacha, gachaId = id }, flavor, needsArtefacts);

    /// <summary>
    /// 1000 coins become "coins_for_gems_1000" in the pack "Soft for gems 1000"; magic currency is
    /// marked as needing artefacts.
    /// </summary>
    private static GemProduct Pack(CurrencyType currency, string name, int amount, int price, string picture) =>
        new($"{name}_for_gems_{amount}", price, $"{currency} for gems {amount}", $"Pictures/Rewards/{picture}", Product.PackOf(currency, amount), None, currency == CurrencyType.MagicCurrency);
}
