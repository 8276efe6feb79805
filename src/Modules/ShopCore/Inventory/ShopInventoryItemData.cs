using QModules.Outside;

namespace QModules.ShopCore;

/// <summary>One thing that is sold for money, with its name in each store.</summary>
public class ShopInventoryItemData
{
    public string gameItemId = "";
    public ProductType productType;

    /// <summary>The price in dollars, written like 0.99.</summary>
    public string pricePoint = "";

    public StoreId[] storeIds = [];

    /// <summary>Null when that store doesn't sell it.</summary>
    public StoreSpecificShopItem? ToRuntimeData(StoreKind store) =>
        storeIds.FirstOrDefault(storeId => storeId.store == store) is { } found
            ? new StoreSpecificShopItem(gameItemId, found.id, productType, pricePoint)
            : null;

    public bool IsValid(out List<string> errors)
    {
        errors = [];
        if (string.IsNullOrWhiteSpace(gameItemId))
            errors.Add("Invalid Game Item Id");
        if (productType == ProductType.Subscription)
            errors.Add("Subscriptions are not supported at this moment");
        if (string.IsNullOrWhiteSpace(pricePoint))
            errors.Add("Invalid price point");
        if (storeIds is not { Length: > 0 })
            errors.Add("No Store Ids specified");
        else
            CheckStoreIds(errors);
        return errors.Count == 0;
    }

    private void CheckStoreIds(List<string> errors)
    {
        for (var i = 0; i < storeIds.Length; i++)
        {
            storeIds[i].IsValid(out var found);
            errors.AddRange(found.Select(error => $"StoreId at index {i}: {error}"));
        }
        errors.AddRange(storeIds.GroupBy(storeId => storeId.store).Where(group => group.Count() > 1)
            .Select(group => $"The store '{group.Key}' is used in more than one StoreId"));
    }
}

/// <summary>One thing that is sold for money, as one store sees it.</summary>
public sealed record StoreSpecificShopItem(string gameItemId, string storeItemId, ProductType productType, string pricePoint)
{
    public override string ToString() =>
        $"[StoreSpecificShopItem] gameItemId: {gameItemId} | storeItemId: {storeItemId} | productType: {productType} | pricePoint: {pricePoint}";
}
