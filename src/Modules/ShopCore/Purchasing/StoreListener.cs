/*
 * Bridges the store's callbacks to tasks: a request sets up a completion and awaits it, and a
 * callback completes it. What a delivered product means depends on m_onProcessPurchase, which each
 * request swaps: during initialisation and restore it sorts products into the two handlers, during
 * a purchase it answers the waiting buyer, and otherwise it only logs. ProcessPurchase answers
 * Pending in every case, so a transaction stays open until ConfirmPendingPurchase is called. The
 * delegate and the completions are shared fields, so requests must not overlap.
 */
using System.Collections;
using Engine;
using QModules.Outside;

namespace QModules.ShopCore;

/// <summary>Hears the store and turns its calls into answers that can be awaited. It never closes a transaction by itself.</summary>
public class StoreListener(RestorePurchasesHandler restoreHandler, PendingPurchasesHandler pendingHandler) : IAppStoreListener
{
    /// <summary>In seconds: paying elsewhere takes some minutes. What is paid even later comes at the next start.</summary>
    private const float LongestWait = 300;

    private TaskCompletionSource<EInitializeResult> m_initializeCompletion = new();
    private TaskCompletionSource<(EPurchaseResult, StoreProduct?)> m_purchaseCompletion = new();
    private Action<StoreProduct> m_onProcessPurchase = LogUnhandledPurchase;
    private string m_requestedId = "";

    /// <summary>Null until the store has opened.</summary>
    public IAppStoreController? storeController { get; private set; }

    public async Task<EInitializeResult> Initialize(IReadOnlyList<ProductDefinition> products)
    {
        // Handler and completion are in place before the store is called, so that an answer given
        // during that very call finds them.
        m_onProcessPurchase = HandleRestoreOrPendingPurchase;
        m_initializeCompletion = new TaskCompletionSource<EInitializeResult>();
        OutsideWorld.Store.Initialize(this, products);
        var result = await m_initializeCompletion.Task;
        if (result == EInitializeResult.SUCCESSFUL)
        {
            // Meanwhile the store delivers what is still open.
            await WaitForNextFrame();
            // Has to follow the wait: until then a delivery can still be matched with its record
            // through TryConfirm.
            pendingHandler.DeferUnconfirmed();
        }
        m_onProcessPurchase = LogUnhandledPurchase;
        return result;
    }

    /// <summary>With what the store delivered, when it did.</summary>
    public async Task<(EPurchaseResult, StoreProduct?)> InitiatePurchase(StoreProduct product)
    {
        // Both ContinueNormalPurchase and OnPurchaseFailed compare with this id, so it must be set
        // before the store is asked. It keeps an answer about another product from ending this
        // wait.
        m_requestedId = product.id;
        m_onProcessPurchase = ContinueNormalPurchase;
        // The store's call returns before anybody goes on, so the transaction is open by then.
        m_purchaseCompletion = new(TaskCreationOptions.RunContinuationsAsynchronously);
        storeController!.InitiatePurchase(product);
        // After 300 seconds without an answer the purchase counts as pending and has no product.
        // Once the handler below is back to logging, a late delivery is only logged and stays open
        // at the store.
        var result = await m_purchaseCompletion.Within(LongestWait, (EPurchaseResult.IAP_ERROR_EXISTING_PURCHASE_PENDING, null));
        m_onProcessPurchase = LogUnhandledPurchase;
        return result;
    }

    public async Task RestorePurchases()
    {
        // Elsewhere the store isn't asked again; restoreHandler already holds what came during
        // Initialize.
        if (OutsideWorld.Platform is not (PlatformKind.Ios or PlatformKind.MacDesktop))
            return;
        m_onProcessPurchase = HandleRestoreOrPendingPurchase;
        var completion = new TaskCompletionSource<bool>();
        storeController!.RestoreTransactions(_ => completion.TrySetResult(true));
        if (!await completion.Within(LongestWait, false))
            throw new TimeoutException("The store doesn't tell what the player owns");
        m_onProcessPurchase = LogUnhandledPurchase;
    }

    public void OnInitialized(IAppStoreController controller)
    {
        storeController = controller;
        ShopCoreDebug.Log("IAP: OnInitialized");
        // TrySetResult lets a repeated call from the store pass, where SetResult would throw.
        m_initializeCompletion.TrySetResult(EInitializeResult.SUCCESSFUL);
    }

    public void OnInitializeFailed(InitializationFailureReason reason)
    {
        ShopCoreDebug.Log("IAP: OnInitializeFailed");
        m_initializeCompletion.TrySetResult(reason.ToInitializeResult());
    }

    public PurchaseProcessingResult ProcessPurchase(StoreProduct product)
    {
        ShopCoreDebug.Log("IAP: ProcessPurchase\n" + product.ToLogText());
        m_onProcessPurchase(product);
        return PurchaseProcessingResult.Pending;
    }

    public void OnPurchaseFailed(StoreProduct product, PurchaseFailureReason reason)
    {
        ShopCoreDebug.Log("IAP: OnPurchaseFailed\n" + product.ToLogText());
        if (product.id == m_requestedId)
            m_purchaseCompletion.TrySetResult((reason.ToPurchaseResult(), null));
    }

    private static void LogUnhandledPurchase(StoreProduct product) => ShopCoreDebug.Log("Unhandled Purchase");

    private static Task WaitForNextFrame()
    {
        var completion = new TaskCompletionSource();
        AppRoutines.Start("Deliveries of the store", CompleteNextFrame(completion));
        return completion.Task;
    }

    private static IEnumerator CompleteNextFrame(TaskCompletionSource completion)
    {
        // The first step only yields; the completion is set when the routine is resumed.
        yield return null;
        completion.SetResult();
    }

    /// <summary>Something else may arrive meanwhile, or what was paid out before. It stays open and comes again at the next start.</summary>
    private void ContinueNormalPurchase(StoreProduct product)
    {
        // The tests run from left to right, and TrySetResult comes last so that a wrong product
        // can't use up the completion. With "gold" requested, a delivery of "gems" is logged and
        // the wait goes on; a second "gold" finds the completion set and is logged too.
        if (product.id != m_requestedId || pendingHandler.WasPaidOut(product) || !m_purchaseCompletion.TrySetResult((EPurchaseResult.SUCCESSFUL, product)))
            LogUnhandledPurchase(product);
    }

    private void HandleRestoreOrPendingPurchase(StoreProduct product)
    {
        // The order matters. What was paid out before is only confirmed, so it isn't granted
        // twice; then a purchase begun here gets the chance to match its record; only what is left
        // can be a restore. A product without a definition is ignored like a consumable, since
        // null isn't NonConsumable either.
        if (pendingHandler.WasPaidOut(product))
        {
            ShopCoreDebug.Log("This purchase was paid out before, which the store is told now");
            storeController!.ConfirmPendingPurchase(product);
        }
        else if (pendingHandler.TryConfirm(product))
            ShopCoreDebug.Log("Confirmed pending purchase");
        else if (product.definition?.type != ProductType.NonConsumable)
            ShopCoreDebug.Log("This should be a restore purchase, but it is consumable, so we ignore it");
        else
        {
            ShopCoreDebug.Log("Adding product to restore purchases");
            restoreHandler.Add(new RestorePurchase(product));
        }
    }
}
