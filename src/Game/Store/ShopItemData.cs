using System.Globalization;

namespace Mirelo;

/// <summary>A product of the store, with the price that the store asks.</summary>
public class ShopItemData
{
    public string gameItemId = "";
    public float price;
    public string priceCurrencyCode = "";

    /// <summary>Ready to show.</summary>
    public string priceString = "";

    public static ShopItemData InDollars(string gameItemId, float price) => new()
    {
        gameItemId = gameItemId,
        price = price,
        priceCurrencyCode = "USD",
        priceString = string.Create(CultureInfo.InvariantCulture, $"${price:0.00}"),
    };
}
