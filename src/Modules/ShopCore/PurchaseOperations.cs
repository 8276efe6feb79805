using QModules.Outside;

namespace QModules.ShopCore;

/// <summary>How one purchase ended.</summary>
public class PurchaseOperation(EPurchaseResult result, string errorMessage)
{
    public EPurchaseResult result = result;
    public string errorMessage = errorMessage;

    /// <summary>Whether product analytics hears of it, and whether attribution does.</summary>
    public bool trackToAmplitude;
    public bool trackToAdjust;

    public PurchaseOperation(EPurchaseResult result) : this(result, result.ToString())
    {
    }

    public override string ToString() => result == EPurchaseResult.SUCCESSFUL ? result.ToString() : errorMessage;
}

/// <summary>How it ended to ask for everything that the player owns.</summary>
public class RestoreOperation
{
    public readonly ERestoreResult result;
    public readonly Purchase[] purchases = [];

    public RestoreOperation(ERestoreResult result) => this.result = result;

    public RestoreOperation(Purchase[] purchases)
    {
        this.purchases = purchases;
        result = purchases.All(purchase => purchase.operation.result == EPurchaseResult.SUCCESSFUL)
            ? ERestoreResult.SUCCESSFUL
            : ERestoreResult.ERROR_SOME_PURCHASES_WERE_NOT_RESTORED;
    }

    /// <summary>A lost purchase has no shop item.</summary>
    public sealed record Purchase(PurchaseOperation operation, StoreProduct product, ShopItemData? shopItemData);
}

/// <summary>How it ended to pay out what an earlier run was charged for.</summary>
public class ResumeOperation
{
    public readonly EResumeResult result;
    public readonly Purchase[] purchases = [];

    public ResumeOperation(EResumeResult result) => this.result = result;

    public ResumeOperation(Purchase[] purchases) => this.purchases = purchases;

    /// <summary>A product that has left the catalogue since has no shop item.</summary>
    public sealed record Purchase(PurchaseOperation operation, ShopItemData? shopItemData, string placement);
}
