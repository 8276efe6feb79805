/*
 * Joins a game item with the store's data for it, matched by storeItemId, into a ShopItemData. The
 * Android factory takes price and metadata from the store's products; the iOS one reads them from
 * a JSON text per product and uses the products just for the transaction id. The fake one makes up
 * its data from the item's price point, and the last one supplies nothing.
 */
using System.Globalization;
using QModules.Outside;

namespace QModules.ShopCore;

/// <summary>Brings the game's products and those of a store together.</summary>
public interface IShopItemDataFactory
{
    int numberOfProductsInTheStore { get; }

    /// <summary>Null when the store can't supply it.</summary>
    ShopItemData? Create(StoreSpecificShopItem item);
}

public class ShopItemDataFactoryAndroid(IReadOnlyList<StoreProduct> storeProducts) : IShopItemDataFactory
{
    public int numberOfProductsInTheStore => storeProducts.Count;

    /// <summary>
    /// A product without metadata counts as missing, because there would be no price to show.
    /// </summary>
    public ShopItemData? Create(StoreSpecificShopItem item) =>
        storeProducts.FirstOrDefault(product => product.id == item.storeItemId) is { metadata: { } metadata } found
            ? new ShopItemData(item, found.transactionID, metadata.localizedPrice, metadata.isoCurrencyCode, metadata.localizedPriceString)
            : null;
}

public class ShopItemDataFactoryIos(IReadOnlyList<StoreProduct> storeProducts, IReadOnlyDictionary<string, string> productsMetadata) : IShopItemDataFactory
{
    /// <summary>
    /// Counts the metadata entries, not storeProducts, since Create decides by them whether an item
    /// exists.
    /// </summary>
    public int numberOfProductsInTheStore => productsMetadata.Count;

    public ShopItemData? Create(StoreSpecificShopItem item)
    {
        if (!productsMetadata.TryGetValue(item.storeItemId, out var json))
            return null;
        var metadata = PlainJson.Read<Metadata>(json);
        // No matching product is no obstacle here: the item is still created, with an empty
        // transaction id.
        var transactionId = storeProducts.FirstOrDefault(product => product.id == item.storeItemId)?.transactionID ?? "";
        // The text must use a point, so "4.99" gives 4.99 under any system language; text that
        // isn't a number throws instead of returning null.
        var price = decimal.Parse(metadata.localizedPrice, CultureInfo.InvariantCulture);
        return new ShopItemData(item, transactionId, price, metadata.isoCurrencyCode, metadata.localizedPriceString);
    }

    public class Metadata
    {
        public string localizedPrice = "";
        public string isoCurrencyCode = "";
        public string localizedPriceString = "";
    }
}

public class ShopItemDataFactoryFake : IShopItemDataFactory
{
    /// <summary>
    /// Counts the calls of Create, so it is 0 before the first one and grows again when the same
    /// item is created twice.
    /// </summary>
    public int numberOfProductsInTheStore { get; private set; }

    public ShopItemData Create(StoreSpecificShopItem item)
    {
        numberOfProductsInTheStore++;
        var price = decimal.Parse(item.pricePoint, CultureInfo.InvariantCulture);
        // A price point of "0.99" gives the price 0.99 and the code "$$".
        return new ShopItemData(item, "FAKE_TRANSACTION_ID", price, "$$", $"$$ {price:0.00}");
    }
}

public class ShopItemDataFactoryNotSupported : IShopItemDataFactory
{
    public int numberOfProductsInTheStore => 0;

    public ShopItemData? Create(StoreSpecificShopItem item) => null;
}
