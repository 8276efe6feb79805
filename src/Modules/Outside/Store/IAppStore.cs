namespace QModules.Outside;

/// <summary>
/// The store that takes the player's money. Everything is called and answered on the main thread. A purchase that the
/// listener hasn't confirmed stays open and is delivered again right after each <see cref="IAppStoreListener.OnInitialized"/>,
/// within the same frame.
/// </summary>
public interface IAppStore
{
    void Initialize(IAppStoreListener listener, IReadOnlyList<ProductDefinition> products);
}

public interface IAppStoreListener
{
    void OnInitialized(IAppStoreController controller);

    void OnInitializeFailed(InitializationFailureReason reason);

    PurchaseProcessingResult ProcessPurchase(StoreProduct product);

    void OnPurchaseFailed(StoreProduct product, PurchaseFailureReason reason);
}

public interface IAppStoreController
{
    IReadOnlyList<StoreProduct> products { get; }

    /// <summary>The code's name.</summary>
    string lastStoreSpecificErrorCode { get; }

    string? lastPurchaseFailureMessage { get; }

    /// <summary>What the store of the other mobile platform tells of each product, in its JSON.</summary>
    IReadOnlyDictionary<string, string> productDetails { get; }

    void InitiatePurchase(StoreProduct product);

    /// <summary>Closes the transaction that the product was delivered with.</summary>
    void ConfirmPendingPurchase(StoreProduct product);

    /// <summary>Only for the other platforms: delivers everything owned once more, then calls back.</summary>
    void RestoreTransactions(Action<bool> finished);
}

public enum ProductType
{
    Consumable,
    NonConsumable,
    Subscription,
}

public enum PurchaseProcessingResult
{
    Complete,
    Pending,
}

public enum InitializationFailureReason
{
    PurchasingUnavailable,
    NoProductsAvailable,
    AppNotKnown,
}

public enum PurchaseFailureReason
{
    PurchasingUnavailable,
    ExistingPurchasePending,
    ProductUnavailable,
    SignatureInvalid,
    UserCancelled,
    PaymentDeclined,
    DuplicateTransaction,
    Unknown,
}

public sealed record ProductDefinition(string id, ProductType type, bool enabled = true, string? payout = null);

public sealed record ProductMetadata(
    decimal localizedPrice, string localizedPriceString, string isoCurrencyCode, string localizedTitle, string localizedDescription);

/// <summary>A delivered purchase is the product with a receipt and the id of its transaction.</summary>
public sealed record StoreProduct(ProductDefinition? definition, ProductMetadata? metadata)
{
    public bool availableToPurchase { get; init; } = true;
    public string? receipt { get; init; }
    public string transactionID { get; init; } = "";

    public string id => definition?.id ?? "";
    public bool hasReceipt => receipt != null;
}
