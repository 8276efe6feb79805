/*
 * Translates the store's failure reasons into the module's own result enums, and writes products
 * out as text for diagnosis. Both translations shift the number by a fixed amount and so depend on
 * the order of the enums. ToLogText masks a product's sensitive fields and then leaves the writing
 * to ToStringExtension.
 */
using System.Text;
using QModules.Outside;

namespace QModules.ShopCore;

public static class Extensions
{
    /// <summary>
    /// Reason 0 becomes result 3, reason 1 becomes 4. The members of both enums must stay in the
    /// same order: a reason inserted on one side only would still pass IsDefined and come out as a
    /// wrong result.
    /// </summary>
    public static EInitializeResult ToInitializeResult(this InitializationFailureReason reason) =>
        Enum.IsDefined(reason) ? (EInitializeResult)((int)reason + 3) : throw Unhandled(reason);

    /// <summary>
    /// Works like ToInitializeResult but with a shift of 5, so reason 0 becomes result 5; the
    /// results below 5 can't come from here.
    /// </summary>
    public static EPurchaseResult ToPurchaseResult(this PurchaseFailureReason reason) =>
        Enum.IsDefined(reason) ? (EPurchaseResult)((int)reason + 5) : throw Unhandled(reason);

    /// <summary>
    /// A later start may bring it all the same: a store whose connection broke while the player paid tells of an unknown error, and what
    /// was paid before the game was installed anew is a duplicate.
    /// </summary>
    public static bool MayStillBePaid(this EPurchaseResult result) => result is EPurchaseResult.IAP_ERROR_EXISTING_PURCHASE_PENDING
        or EPurchaseResult.IAP_ERROR_UNKNOWN or EPurchaseResult.IAP_ERROR_DUPLICATE_TRANSACTION;

    /// <summary>Everything about a product. The receipt is worth money: see <see cref="ToLogText"/>.</summary>
    public static string ToStringExtension(this StoreProduct? product)
    {
        if (product == null)
            return "product is null!";
        // Missing parts get a line of their own instead of an exception, so a half-filled product
        // can still be written.
        var text = new StringBuilder();
        if (product.definition is { } definition)
        {
            Add("id", definition.id);
            Add("type", definition.type);
            Add("enabled", definition.enabled);
            if (definition.payout != null)
                Add("payout", definition.payout);
            else
                text.Append("product.definition.payout is null!\n");
        }
        else
            text.Append("product.definition is null!\n");
        Add("availableToPurchase", product.availableToPurchase);
        Add("hasReceipt", product.hasReceipt);
        Add("receipt", product.receipt);
        Add("transactionID", product.transactionID);
        if (product.metadata is { } metadata)
        {
            Add("isoCurrencyCode", metadata.isoCurrencyCode);
            Add("localizedDescription", metadata.localizedDescription);
            Add("localizedPrice", metadata.localizedPrice);
            Add("localizedPrice", metadata.localizedPriceString);
            Add("localizedTitle", metadata.localizedTitle);
        }
        else
            text.Append("product.metadata is null!\n");
        return text.ToString();

        // Appends one line such as "enabled: True"; a null value leaves nothing after the colon.
        void Add(string name, object? value) => text.Append($"{name}: {value}\n");
    }

    /// <summary>
    /// The with expression masks a copy, so the caller's product keeps its real receipt and
    /// transaction id. A null product passes through and is written as "product is null!".
    /// </summary>
    public static string ToLogText(this StoreProduct? product) => (product == null ? null : product with
    {
        receipt = ShopCoreDebug.Secret(product.receipt), transactionID = ShopCoreDebug.Secret(product.transactionID),
    }).ToStringExtension();

    /// <summary>
    /// Returns the exception instead of throwing it, because the callers need a throw expression
    /// inside their conditional.
    /// </summary>
    private static ArgumentException Unhandled<T>(T value) where T : struct, Enum =>
        new($"{typeof(T).Name} somehow has an unhandled value of {value}");
}
