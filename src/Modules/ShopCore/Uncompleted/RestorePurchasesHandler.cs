using QModules.Outside;

namespace QModules.ShopCore;

/// <summary>Something that the player owns, although this device knows of no purchase.</summary>
public class RestorePurchase(StoreProduct product) : IUncompletedPurchase
{
    public readonly StoreProduct product = product;

    /// <summary>Empty until a product of the shop was found for it.</summary>
    public string gameItemId { get; set; } = "";

    public string storeItemId => product.id;
    public string placement => "restore";
    public bool trackToAmplitude { get; set; }
    public bool trackToAdjust { get; set; }
}

/// <summary>In memory only: the store tells them anew at each start.</summary>
public class RestorePurchasesHandler : IUncompletedPurchasesHandler<RestorePurchase>
{
    private readonly List<RestorePurchase> m_purchases = [];

    public void Add(RestorePurchase purchase) => m_purchases.Add(purchase);

    public void Remove(RestorePurchase purchase) => m_purchases.Remove(purchase);

    void IUncompletedPurchasesHandler.Add(IUncompletedPurchase purchase) => Add((RestorePurchase)purchase);

    void IUncompletedPurchasesHandler.Remove(IUncompletedPurchase purchase) => Remove((RestorePurchase)purchase);

    public IReadOnlyList<RestorePurchase> GetPurchases() => [.. m_purchases];

    public void Save()
    {
    }
}
