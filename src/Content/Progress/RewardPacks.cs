/*
 * Fills the shop's inventory with six packs each of coins, gems and magic, where a pack's place in
 * its row sets its id, price and flavor.
 */
namespace Mirelo.Content;

/// <summary>What the shop's items hold. A tier of price is a dollar, less a cent.</summary>
internal static class RewardPacks
{
    /// <summary>
    /// Shared by the three currencies and read by position: a seventh amount would run past the
    /// end.
    /// </summary>
    private static readonly int[] s_tiers = [1, 3, 5, 10, 20, 50];

    public static RewardInventory MakeInventory() => new()
    {
        rewardPacks =
        [
            .. Packs("coins", CurrencyType.Soft, [500, 1700, 3200, 7000, 16000, 45000]),
            .. Packs("gems", CurrencyType.Hard, [80, 260, 480, 1050, 2400, 6500]),
            .. Packs("magic", CurrencyType.MagicCurrency, [200, 650, 1200, 2700, 6000, 17000]),
        ],
    };

    /// <summary>
    /// For gems, the third amount has i = 2 and becomes "gems_3": 480 at tier 5, marked as most
    /// popular.
    /// </summary>
    private static IEnumerable<RewardEntry> Packs(string name, CurrencyType currency, int[] amounts) => amounts.Select((amount, i) => new RewardEntry
    {
        gameItemID = $"{name}_{i + 1}",
        rewardPack = new RewardPack
        {
            inGameName = $"{name} {i + 1}",
            priceTier = s_tiers[i],
            rewardFlavor = i switch
            {
                2 => RewardFlavor.MostPopular,
                5 => RewardFlavor.BestValue,
                _ => RewardFlavor.None,
            },
            itemsInPack = [new RewardItem { rewardType = RewardType.Currency, currencyType = currency, currencyAmount = amount }],
        },
    });
}
