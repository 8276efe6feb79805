/*
 * Turns Product.All and GemProduct.All into the objects that the rest of the game reads. Reward
 * packs cover both lists, in-game prices only the gem goods, and the store inventory and test
 * catalogue only what costs money. The product's id links a price to its reward pack, so it has to
 * be the same in each form.
 */
using QModules.Outside;
using QModules.ShopCore;

namespace Mirelo.Content;

/// <summary>The two lists of products in the forms in which the game, the purchase module and the test store need them.</summary>
internal static class StoreAssets
{
    public static RewardInventory MakeRewardInventory() => new()
    {
        rewardPacks =
        [
            .. Product.All.Select(product => Entry(product.Id, product.PackName, product.Picture, product.Flavor, product.IsOffer, product.Items)),
            .. GemProduct.All.Select(product => Entry(product.Id, product.PackName, product.Picture, product.Flavor, isOffer: false, product.Item)),
        ],
    };

    /// <summary>
    /// The analytics id is the product's in lower case: "gacha_Rare" becomes "shop_gacha_rare".
    /// </summary>
    public static IngameProducts MakeIngameProducts() => new()
    {
        m_inventory =
        [
            .. GemProduct.All.Select(product => new IngameProductDescription
            {
                gameItemId = product.Id,
                analyticsID = "shop_" + product.Id.ToLowerInvariant(),
                disableBeforeArtefacts = product.NeedsArtefacts,
                price = product.Price,
            }),
        ],
    };

    [Asset("Shopcore/Settings")]
    public static ShopSettings MakeSettings() => new();

    /// <summary>
    /// Both stores know a product by the same name, such as "gubs.gems1" for "gems_1".
    /// </summary>
    [Asset("Shopcore/Inventory")]
    public static ScriptableShopInventory MakeInventory() => new()
    {
        m_items =
        [
            .. Product.All.Select(product => new ShopInventoryItemData
            {
                gameItemId = product.Id,
                productType = ProductType.Consumable,
                pricePoint = product.Price,
                storeIds = [new StoreId(product.StoreId, StoreKind.GooglePlay), new StoreId(product.StoreId, StoreKind.AppleAppStore)],
            }),
        ],
    };

    /// <summary>
    /// It must use the same StoreId as the inventory, or the test store would not know the product
    /// asked for.
    /// </summary>
    [Asset("Outside/StoreCatalogue")]
    public static StoreCatalogue MakeCatalogue() => new()
    {
        products = [.. Product.All.Select(product => new StoreCatalogue.Entry(product.StoreId, product.Dollars, product.Title))],
    };

    /// <summary>
    /// Without a picture there is no card, as for the pass and the offers. Offers have no items
    /// either, so items[0] may only be read when there is a picture. A card describes just the
    /// first item.
    /// </summary>
    private static RewardEntry Entry(string id, string packName, string picture, RewardFlavor flavor, bool isOffer, params RewardItem[] items) => new()
    {
        gameItemID = id,
        rewardPack = new RewardPack
        {
            name = packName,
            inGameName = packName,
            template = picture == "" ? null : ShopCards.Make(picture, flavor, items[0]),
            rewardFlavor = flavor,
            isSpecialOffer = isOffer,
            itemsInPack = items,
        },
    };
}
