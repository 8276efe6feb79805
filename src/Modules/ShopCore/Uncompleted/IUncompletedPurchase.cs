namespace QModules.ShopCore;

/// <summary>Paid at the store, but not yet paid out.</summary>
public interface IUncompletedPurchase
{
    string gameItemId { get; }
    string storeItemId { get; }
    string placement { get; }
    bool trackToAmplitude { get; set; }
    bool trackToAdjust { get; set; }
}

public interface IUncompletedPurchasesHandler
{
    void Add(IUncompletedPurchase purchase);

    /// <summary>Puts the change into the preferences, if it keeps anything there; <see cref="Save"/> brings it to the disk.</summary>
    void Remove(IUncompletedPurchase purchase);

    void Save();
}

public interface IUncompletedPurchasesHandler<T> : IUncompletedPurchasesHandler where T : IUncompletedPurchase
{
    void Add(T purchase);

    void Remove(T purchase);

    IReadOnlyList<T> GetPurchases();
}
