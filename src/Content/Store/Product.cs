using System.Globalization;
using static Mirelo.RewardFlavor;

namespace Mirelo.Content;

/// <summary>
/// Everything that the shop sells for money, in the order of its shelves. The pack's name begins with the block of the shop
/// in which its card stands; the packs of offers and the pass stand in none.
/// </summary>
/// <param name="Price">In dollars.</param>
/// <param name="Picture">Among the rewards' pictures; empty for what has no card.</param>
internal sealed record Product(string Id, string Price, string PackName, string Title, string Picture, RewardFlavor Flavor, params RewardItem[] Items)
{
    public static readonly Product[] All =
    [
        Of(CurrencyType.Hard, "gems_1", 80, "0.99", "Gems1"),
        Of(CurrencyType.Hard, "gems_2", 500, "4.99", "Gems2"),
        Of(CurrencyType.Hard, "gems_3", 1200, "9.99", "Gems3", MostPopular),
        Of(CurrencyType.Hard, "gems_4", 2500, "19.99", "Gems4"),
        Of(CurrencyType.Hard, "gems_5", 6500, "49.99", "Gems5"),
        Of(CurrencyType.Hard, "gems_6", 14000, "99.99", "Gems6", BestValue),
        Of(CurrencyType.Soft, "coins_1", 5000, "1.99", "Coins2"),
        Of(CurrencyType.Soft, "coins_2", 30000, "9.99", "Coins4", MostPopular),
        Of(CurrencyType.Soft, "coins_3", 70000, "19.99", "Coins6", BestValue),
        Of(CurrencyType.MagicCurrency, "dust_1", 200, "1.99", "MagicCurrency2"),
        Of(CurrencyType.MagicCurrency, "dust_2", 1200, "9.99", "MagicCurrency4", MostPopular),
        Of(CurrencyType.MagicCurrency, "dust_3", 2800, "19.99", "MagicCurrency6", BestValue),
        new("gubpass", "9.99", "Season pass", "Season pass", "", None, new RewardItem { rewardType = RewardType.GubPass }),
        Offer("1.99"), Offer("4.99"), Offer("9.99"), Offer("19.99"), Offer("49.99"),
    ];

    /// <summary>What the stores call it: a word and a number, of which the analytics take the word for its kind.</summary>
    public string StoreId => "gubs." + Id.Replace("_", "");

    public decimal Dollars => decimal.Parse(Price, CultureInfo.InvariantCulture);

    public bool IsOffer => Id.StartsWith("offer", StringComparison.Ordinal);

    private static Product Of(CurrencyType currency, string id, int amount, string price, string picture, RewardFlavor flavor = None) =>
        new(id, price, $"{currency} {id}", $"{amount} {id[..id.IndexOf('_')]}", $"Pictures/Rewards/{picture}", flavor, PackOf(currency, amount));

    public static RewardItem PackOf(CurrencyType currency, int amount) =>
        new() { rewardType = RewardType.Currency, currencyType = currency, currencyAmount = amount };

    /// <summary>An offer brings its own content; the store only needs a price for it.</summary>
    private static Product Offer(string price) =>
        new($"offer_{price.Replace('.', '_')}", price, $"Special {price}", "Special offer", "", None);
}
