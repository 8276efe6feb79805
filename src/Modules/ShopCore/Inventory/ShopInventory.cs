/*
 * Holds the items for sale and checks them for mistakes. IsValid gathers each item's own errors,
 * then CheckCollisions compares the items with one another. Items come either as ready data, as
 * from ScriptableShopInventory, or through IShopInventoryItem, which Convert turns into that data.
 */
using Engine;
using QModules.Outside;

namespace QModules.ShopCore;

/// <summary>Everything that is sold for money.</summary>
public class ShopInventory(IReadOnlyList<ShopInventoryItemData> items)
{
    public IReadOnlyList<ShopInventoryItemData> items { get; } = items;

    /// <summary>
    /// ToArray converts once, here; later changes to the source items don't reach the inventory.
    /// </summary>
    public ShopInventory(IReadOnlyList<IShopInventoryItem> items) : this(items.Select(Convert).ToArray())
    {
    }

    /// <summary>Finds the mistakes of whoever wrote it; the running game doesn't ask.</summary>
    public bool IsValid(out List<string> errors)
    {
        errors = [];
        if (items.Count == 0)
        {
            errors.Add("There are no items");
            return false;
        }
        for (var i = 0; i < items.Count; i++)
        {
            // The returned bool isn't needed, since a valid item just adds no messages.
            items[i].IsValid(out var found);
            // An item without an id is named by its position, counted from 0.
            var place = string.IsNullOrWhiteSpace(items[i].gameItemId) ? $"Item at index {i}" : $"Item {items[i].gameItemId}";
            errors.AddRange(found.Select(error => $"{place}: {error}"));
        }
        CheckCollisions(errors);
        return errors.Count == 0;
    }

    public void CheckCollisions(List<string> errors)
    {
        // Only items valid in themselves are compared: their ids aren't blank and their storeIds
        // aren't empty, which the steps below rely on.
        var valid = items.Where(item => item.IsValid(out _)).ToList();
        var seen = new HashSet<string>();
        // Add returns false from the second occurrence on, so three items with one id give two
        // messages.
        errors.AddRange(valid.Where(item => !seen.Add(item.gameItemId)).Select(item => $"There's more than one item with Game Item Id {item.gameItemId}"));

        var users = valid.SelectMany(item => item.storeIds.Select(storeId => (storeId, item))).GroupBy(use => use.storeId, use => use.item);
        // Consumables may share a store id among themselves; a single NonConsumable in the group
        // makes it an error, reported once per store id.
        foreach (var sharing in users.Where(group => group.Count() > 1 && group.Any(item => item.productType == ProductType.NonConsumable)))
            errors.Add($"The StoreId {sharing.Key.id} on {sharing.Key.store} appears on more than one {ProductType.NonConsumable} item");
    }

    private static ShopInventoryItemData Convert(IShopInventoryItem item) => new()
    {
        gameItemId = item.gameItemId,
        productType = item.isConsumable ? ProductType.Consumable : ProductType.NonConsumable,
        pricePoint = item.pricePoint,
        storeIds = [new StoreId(item.googleId, StoreKind.GooglePlay), new StoreId(item.appleId, StoreKind.AppleAppStore)],
    };
}

/// <summary>
/// An item with one id for each of two stores; with only isConsumable to tell the type, it can't
/// describe a subscription.
/// </summary>
public interface IShopInventoryItem
{
    string gameItemId { get; }
    bool isConsumable { get; }
    string pricePoint { get; }
    string appleId { get; }
    string googleId { get; }
}

/// <summary>The resource "Shopcore/Inventory".</summary>
public class ScriptableShopInventory : SettingsAsset
{
    public ShopInventoryItemData[] m_items = [];

    /// <summary>
    /// Builds a new inventory over the same array at each call, so later edits of m_items are seen.
    /// </summary>
    public ShopInventory Compute() => new(m_items);

    public bool IsValid(out List<string> errors) => Compute().IsValid(out errors);
}
