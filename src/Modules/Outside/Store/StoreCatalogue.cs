using Engine;

namespace QModules.Outside;

/// <summary>What the test store has on its shelves.</summary>
public sealed class StoreCatalogue : SettingsAsset
{
    public IReadOnlyList<Entry> products = [];

    /// <summary>The price is in dollars.</summary>
    public sealed record Entry(string id, decimal price, string title);
}
