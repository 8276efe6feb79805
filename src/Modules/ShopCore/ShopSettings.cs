using Engine;

namespace QModules.ShopCore;

/// <summary>The resource "Shopcore/Settings".</summary>
public class ShopSettings : SettingsAsset
{
    public StoreKind storeInEditor = StoreKind.GooglePlay;
    public ShopCoreTracker tracker = new();

    /// <summary>Pays out without asking any store.</summary>
    public bool useFakeShop;
}
