using Engine;
using QModules.Outside;

namespace QModules.ShopCore;

/// <summary>
/// The purchases that this device has begun. A record is on the disk before the store is asked, and stays there until what
/// was bought has been granted, so that the next start can do it.
/// </summary>
public class PendingPurchasesHandler : IUncompletedPurchasesHandler<PendingPurchase>
{
    public const string PENDING_PURCHASES_PREFS_KEY = "shop_core_pending_purchases";

    /// <summary>Transactions that were paid out while the store didn't yet know it.</summary>
    private const string PaidOutKey = "shop_core_paid_out_transactions";

    private const int MostPaidOut = 20;

    private readonly List<PendingPurchase> m_stored = ReadStored();

    /// <summary>Those that may be paid out: begun in this run, or delivered again by the store.</summary>
    private readonly List<PendingPurchase> m_confirmed = [];

    private readonly List<string> m_paidOut = [.. Preferences.GetString(PaidOutKey).Split(' ', StringSplitOptions.RemoveEmptyEntries)];

    public PendingPurchasesHandler()
    {
        if (m_stored.Count > 0)
            ShopCoreDebug.Log("Pending purchases found: \n" + string.Join("\n", m_stored));
    }

    public void Add(PendingPurchase purchase)
    {
        m_stored.Add(purchase);
        m_confirmed.Add(purchase);
        Save();
    }

    public void Remove(PendingPurchase purchase)
    {
        m_stored.Remove(purchase);
        m_confirmed.Remove(purchase);
        if (purchase.Delivered is { transactionID: not "" } delivered)
            m_paidOut.Add(delivered.transactionID);
        Write();
    }

    void IUncompletedPurchasesHandler.Add(IUncompletedPurchase purchase) => Add((PendingPurchase)purchase);

    void IUncompletedPurchasesHandler.Remove(IUncompletedPurchase purchase) => Remove((PendingPurchase)purchase);

    public IReadOnlyList<PendingPurchase> GetPurchases() => [.. m_confirmed];

    public bool WasPaidOut(StoreProduct product) => m_paidOut.Contains(product.transactionID);

    /// <summary>The store has delivered a transaction: finds the stored record that it belongs to.</summary>
    public bool TryConfirm(StoreProduct product)
    {
        if (product.transactionID != "" && m_confirmed.Exists(purchase => purchase.Delivered?.transactionID == product.transactionID))
            return true;
        // One that broke off in the last run was most likely charged in it; what is deferred has time.
        var fitting = m_stored.Where(purchase => purchase.m_storeItemId == product.id && !m_confirmed.Contains(purchase));
        if (fitting.MinBy(purchase => purchase.m_isDeferred) is not { } found)
            return false;
        found.Delivered = product;
        // The player was charged, which is all that these two wait for.
        found.trackToAmplitude = found.trackToAdjust = true;
        m_confirmed.Add(found);
        return true;
    }

    /// <summary>
    /// The store has delivered all that is open. What is left wasn't charged yet, but the player may still agree to it: phones end
    /// a game whose player confirms the payment in the bank's app.
    /// </summary>
    public void DeferUnconfirmed()
    {
        foreach (var purchase in m_stored.Except(m_confirmed))
            purchase.m_isDeferred = true;
        // The word that closes a transaction may get lost more than once.
        m_paidOut.RemoveRange(0, Math.Max(0, m_paidOut.Count - MostPaidOut));
        Save();
    }

    public void Save()
    {
        Write();
        Preferences.Flush();
    }

    private static List<PendingPurchase> ReadStored()
    {
        var text = Preferences.GetString(PENDING_PURCHASES_PREFS_KEY, "{}");
        try
        {
            return JsonListUtility.FromJson<PendingPurchase>(text);
        }
        catch (System.Text.Json.JsonException error)
        {
            // The shop must open all the same.
            Preferences.SetAside(PENDING_PURCHASES_PREFS_KEY);
            ShopCoreDebug.LogError($"The pending purchases can't be read and were put aside: {error.Message}");
            return [];
        }
    }

    private void Write() => Preferences.Together(() =>
    {
        Preferences.SetString(PENDING_PURCHASES_PREFS_KEY, JsonListUtility.ToJson(m_stored));
        Preferences.SetString(PaidOutKey, string.Join(' ', m_paidOut));
    });
}
