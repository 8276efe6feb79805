/*
 * Gives the game one static entry to the shop and guards it. Initialisation builds a
 * ShopModuleInstance and keeps it in the app-wide State only when it succeeded. Purchase, restore
 * and resume share one path: CanBegin refuses while there is no instance or other work runs, then
 * WhileBusy raises the busy flag, runs the work on the instance and lowers the flag again. The
 * State holds the instance, the flag and those who listen to OnBusy.
 */
using Engine;

namespace QModules.ShopCore;

/// <summary>
/// Sells the game's products for money. Initialise it once; then one purchase, restore or resume runs at a time and others
/// are refused at once. Failures come back as results, not as exceptions.
/// </summary>
public static class ShopModule
{
    public const string VERSION = "3.1.2";

    private static readonly AppWide<State> s_state = new(() => new State());

    /// <summary>Told the new value whenever the module becomes busy or free.</summary>
    public static event Action<bool>? OnBusy
    {
        add => s_state.Value.OnBusy += value;
        remove => s_state.Value.OnBusy -= value;
    }

    public static bool isInitialized => s_state.Value.Instance != null;

    public static bool isBusy => s_state.Value.IsBusy;

    /// <summary>What can be bought. Null until the first initialisation that succeeded.</summary>
    public static IReadOnlyList<ShopItemData>? verifiedItems => s_state.Value.Instance?.verifiedItems;

    public static Task<EInitializeResult> InitializeAsync(IPurchasePayoutHandler purchasePayoutHandler) =>
        InitializeAsyncInternal(purchasePayoutHandler, Resources.Require<ScriptableShopInventory>("Shopcore/Inventory").Compute());

    public static Task<EInitializeResult> InitializeAsync(IPurchasePayoutHandler purchasePayoutHandler, ShopInventory inventory)
    {
        // A bad inventory is refused before anything is built: its errors are logged and the
        // module stays uninitialised, so the call can be repeated with a better one.
        if (inventory.IsValid(out var errors))
            return InitializeAsyncInternal(purchasePayoutHandler, inventory);
        errors.ForEach(ShopCoreDebug.LogError);
        return Task.FromResult(EInitializeResult.ERROR_INVALID_INVENTORY);
    }

    public static async Task<EPurchaseResult> PurchaseAsync(ShopItemData shopItemData, string placement)
    {
        // No await stands between this check and SetBusy(true) in WhileBusy, so no other call on
        // the same thread can slip in. An await added in between would let two purchases begin.
        if (!CanBegin(out var isUninitialized))
            return isUninitialized ? EPurchaseResult.MODULE_IS_NOT_INITIALIZED : EPurchaseResult.MODULE_IS_BUSY;
        ShopCoreDebug.Log($"Start purchase of gameItemId \"{shopItemData.gameItemId}\" with storeItemId \"{shopItemData.storeItemId}\" and placement \"{placement}\"");
        var operation = await WhileBusy(instance => instance.PurchaseItem(shopItemData, placement));
        ShopCoreDebug.Log($"Purchase result: {operation}");
        return operation.result;
    }

    public static async Task<RestoreOperation> RestorePurchasesAsync()
    {
        if (!CanBegin(out var isUninitialized))
            return new RestoreOperation(isUninitialized ? ERestoreResult.MODULE_IS_NOT_INITIALIZED : ERestoreResult.MODULE_IS_BUSY);
        ShopCoreDebug.Log("Start restore purchases");
        var operation = await WhileBusy(instance => instance.RestorePurchases());
        ShopCoreDebug.Log($"Restore purchases result: {operation.result}");
        return operation;
    }

    public static async Task<ResumeOperation> ResumePurchasesAsync()
    {
        if (!CanBegin(out var isUninitialized))
            return new ResumeOperation(isUninitialized ? EResumeResult.MODULE_IS_NOT_INITIALIZED : EResumeResult.MODULE_IS_BUSY);
        ShopCoreDebug.Log("Start resume pending purchases");
        var operation = await WhileBusy(instance => instance.ResumePendingPurchases());
        ShopCoreDebug.Log($"Resume pending purchases result: {operation.result}");
        return operation;
    }

    private static async Task<EInitializeResult> InitializeAsyncInternal(IPurchasePayoutHandler payoutHandler, ShopInventory inventory)
    {
        var state = s_state.Value;
        if (state.Instance != null)
        {
            ShopCoreDebug.LogWarning("The module is already initialized");
            return EInitializeResult.ALREADY_INITIALIZED;
        }
        ShopCoreDebug.Log("Initializing Module");
        var instance = new ShopModuleInstance(Resources.Require<ShopSettings>("Shopcore/Settings"), payoutHandler, inventory);
        var result = await instance.Initialize();
        // After any other result, such as ERROR_NO_PRODUCTS_AVAILABLE, Instance stays null:
        // isInitialized is false, verifiedItems is null, and the next attempt builds a new
        // instance.
        if (result == EInitializeResult.SUCCESSFUL)
            state.Instance = instance;
        ShopCoreDebug.Log($"Initialize result: {result}");
        return result;
    }

    /// <summary>
    /// Returns whether work may begin and, if not, why: false with isUninitialized true means that
    /// there is no instance, false with isUninitialized false means busy. The callers turn this
    /// into their own result codes.
    /// </summary>
    private static bool CanBegin(out bool isUninitialized)
    {
        isUninitialized = !isInitialized;
        if (isUninitialized)
            ShopCoreDebug.LogWarning("You first need to initialize the module");
        else if (isBusy)
            ShopCoreDebug.LogWarning("Module is busy");
        return isInitialized && !isBusy;
    }

    private static async Task<T> WhileBusy<T>(Func<ShopModuleInstance, Task<T>> work)
    {
        // Kept in a local so that the same State is marked busy and then free.
        var state = s_state.Value;
        state.SetBusy(true);
        try
        {
            // The await is needed: if the task were returned as it is, the finally would mark the
            // module free while the work still runs.
            return await work(state.Instance!);
        }
        finally
        {
            // Runs also when the work throws, as otherwise each later request would be refused as
            // busy. The exception itself goes on to the caller.
            state.SetBusy(false);
        }
    }

    private sealed class State
    {
        /// <summary>Null until an initialisation has succeeded.</summary>
        public ShopModuleInstance? Instance;

        public event Action<bool>? OnBusy;

        public bool IsBusy { get; private set; }

        public void SetBusy(bool isBusy)
        {
            // Set before the event, so that a listener who reads isBusy sees the value it is told.
            IsBusy = isBusy;
            OnBusy?.Invoke(isBusy);
        }
    }
}
