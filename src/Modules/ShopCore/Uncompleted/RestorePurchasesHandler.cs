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

    /// <summary>Once, although some stores deliver it at the start and again when they are asked.</summary>
    public void Add(RestorePurchase purchase)
    {
        if (!m_purchases.Exists(known => known.storeItemId == purchase.storeItemId))
            m_purchases.Add(purchase);
    }

    public void Remove(RestorePurchase purchase) => m_purchases.Remove(purchase);

    void IUncompletedPurchasesHandler.Add(IUncompletedPurchase purchase) => Add((RestorePurchase)purchase);

    void IUncompletedPurchasesHandler.Remove(IUncompletedPurchase purchase) => Remove((RestorePurchase)purchase);

    public IReadOnlyList<RestorePurchase> GetPurchases() => [.. m_purchases];

    public void Save()
    {
    }
}
