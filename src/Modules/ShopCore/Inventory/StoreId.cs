/*
 * Pairs a product id with the store that uses it; IsValid gathers the complaints instead of
 * stopping at the first, and FakeStore, the default, counts as invalid.
 */
namespace QModules.ShopCore;

public enum StoreKind
{
    NotSpecified = 0,
    GooglePlay = 1,
    AppleAppStore = 6,
    FakeStore = 9,
}

/// <summary>What a store calls a product.</summary>
public sealed record StoreId(string id = "", StoreKind store = StoreKind.FakeStore)
{
    public bool IsValid(out List<string> errors)
    {
        errors = [];
        if (string.IsNullOrWhiteSpace(id))
            errors.Add("Invalid id");
        if (store is StoreKind.NotSpecified or StoreKind.FakeStore)
            errors.Add("Invalid store");
        return errors.Count == 0;
    }
}
