using System.Globalization;
using Engine;
using QModules.Localization;
using QModules.Outside;

namespace QModules.ShopCore;

/// <summary>A product that both the game and the store know, with the price that the store asks.</summary>
public class ShopItemData(StoreSpecificShopItem item, string transactionId, decimal price, string priceCurrencyCode, string priceString)
{
    public readonly string gameItemId = item.gameItemId;
    public readonly string storeItemId = item.storeItemId;
    public readonly ProductType productType = item.productType;
    public readonly string transactionId = transactionId;
    public readonly string pricePoint = item.pricePoint;

    /// <summary>In the player's currency.</summary>
    public readonly decimal price = price;

    public readonly string priceCurrencyCode = priceCurrencyCode;

    /// <summary>Ready to show: with the currency's code where the font lacks the store's signs.</summary>
    public readonly string priceString = new TextStyle().CanWrite(priceString) ? priceString : $"{priceCurrencyCode} {Decimals.Write(price, price % 1 == 0 ? "0" : "0.00#")}";

    /// <summary>In dollars.</summary>
    public readonly decimal pricePointDecimal = decimal.Parse(item.pricePoint, CultureInfo.InvariantCulture);

    public override string ToString() =>
        $"gameItemId: {gameItemId}, storeItemId: {storeItemId}, productType: {productType}, transactionId: {ShopCoreDebug.Secret(transactionId)}, priceString: {priceString}";
}
