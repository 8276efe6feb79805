/*
 * Plays an app store that records charges but takes no money. Initialize comes first, since it
 * sets the listener and the products on which deliveries and failures rely. A purchase runs from
 * InitiatePurchase through a decision, by Answerer or by the panel, to Settle, which records the
 * charge before Deliver hands it over. A charge stays due until ConfirmPendingPurchase closes it,
 * so DeliverOpen finds it again at the next initialization or restore.
 */
using System.Collections;
using Engine;

namespace QModules.Outside;

/// <summary>Sells without money. A panel asks the person at the screen how each purchase goes.</summary>
public sealed class TestStore : IAppStore, IAppStoreController
{
    private const string InstallationKey = "TEST_STORE_INSTALLATION";

    private readonly StoreRecords m_records = StoreRecords.Load();
    private List<StoreProduct> m_products = [];
    private IAppStoreListener m_listener = null!;

    /// <summary>Answers in the person's place, for tools that buy without a screen.</summary>
    public Func<StoreProduct, StoreAnswer>? Answerer { get; set; }

    public IReadOnlyList<StoreProduct> products => m_products;

    public string lastStoreSpecificErrorCode { get; private set; } = "None";

    public string? lastPurchaseFailureMessage { get; private set; }

    public IReadOnlyDictionary<string, string> productDetails { get; } = new Dictionary<string, string>();

    /// <summary>Deleting the preferences makes a new installation.</summary>
    private static string Installation
    {
        // Made at the first reading and then kept. A NonConsumable confirmed under installation A
        // is due again once the stored id is B; a confirmed Consumable is not.
        get
        {
            if (!Preferences.HasKey(InstallationKey))
                Preferences.SetString(InstallationKey, Guid.NewGuid().ToString("N"));
            return Preferences.GetString(InstallationKey);
        }
    }

    public void Initialize(IAppStoreListener listener, IReadOnlyList<ProductDefinition> products)
    {
        m_listener = listener;
        var shelves = Resources.Require<StoreCatalogue>("Outside/StoreCatalogue").products.ToDictionary(entry => entry.id);
        // Keeps the caller's order and drops ids that the catalogue lacks; an empty result makes
        // OpenOrRefuse report a failure.
        m_products = [.. products.Where(product => shelves.ContainsKey(product.id)).Select(product => new StoreProduct(product, Describe(shelves[product.id])))];
        AnswerLater(OpenOrRefuse);
    }

    public void InitiatePurchase(StoreProduct product) => AnswerLater(() =>
    {
        if (OutsideWorld.Has(OutsideOption.StoreForeign))
            DeliverForeign(product);
        if (Answerer != null)
            Settle(product, Answerer(product));
        else
            TestStorePanel.Ask(product, answer => Settle(product, answer));
    });

    public void ConfirmPendingPurchase(StoreProduct product) => m_records.Confirm(product.transactionID, Installation);

    public void RestoreTransactions(Action<bool> finished)
    {
        DeliverOpen();
        finished(true);
    }

    private static ProductMetadata Describe(StoreCatalogue.Entry entry) => new(
        entry.price, "$" + Localization.Decimals.Write(entry.price, "0.00"), "USD", entry.title, "");

    /// <summary>Never within the call, like a store that has to ask its server.</summary>
    private static void AnswerLater(Action answer) => AppRoutines.Start("Test store", Wait(answer));

    private static IEnumerator Wait(Action answer)
    {
        if (OutsideWorld.Has(OutsideOption.StoreSlow))
            yield return Engine.Wait.RealSeconds(5);
        answer();
    }

    private void OpenOrRefuse()
    {
        if (OutsideWorld.Has(OutsideOption.StoreDown))
        {
            m_listener.OnInitializeFailed(InitializationFailureReason.PurchasingUnavailable);
            return;
        }
        if (OutsideWorld.Has(OutsideOption.StoreEmpty) || m_products.Count == 0)
        {
            m_listener.OnInitializeFailed(InitializationFailureReason.NoProductsAvailable);
            return;
        }
        // The listener gets its controller before the deliveries, because it needs one to confirm
        // them.
        m_listener.OnInitialized(this);
        DeliverOpen();
    }

    private void DeliverOpen()
    {
        // What is due is settled before the first delivery, so a listener that changes the records
        // meanwhile can't upset the loop.
        foreach (var transaction in m_records.transactions.Where(entry => entry.IsDueFor(Installation)).ToArray())
            Deliver(transaction);
    }

    private void DeliverForeign(StoreProduct wanted)
    {
        // Charges the first product with another id, and the record stays due like that of a
        // wanted purchase. With a single product for sale nothing happens.
        if (m_products.Find(product => product.id != wanted.id) is { definition: { } definition })
            Deliver(m_records.Charge(definition.id, definition.type));
    }

    private void Deliver(StoreRecords.Transaction transaction)
    {
        // The copy carries the transaction's id, by which ConfirmPendingPurchase finds the record,
        // while the entry in m_products stays without a receipt. A transaction whose product isn't
        // for sale is skipped and stays due.
        if (m_products.Find(product => product.id == transaction.productId) is { } product)
            m_listener.ProcessPurchase(product with { transactionID = transaction.id, receipt = $"test receipt of {transaction.id}" });
    }

    private void Settle(StoreProduct product, StoreAnswer answer)
    {
        if (answer.Failure is { } reason)
        {
            (lastStoreSpecificErrorCode, lastPurchaseFailureMessage) = (reason.ToString(), "Chosen at the test store");
            // Both error properties are set by now, so the listener can read them within this
            // call.
            m_listener.OnPurchaseFailed(product, reason);
            return;
        }
        // Charge saves before the choice below, so quitting leaves an unconfirmed record that the
        // next initialization delivers.
        var transaction = m_records.Charge(product.id, product.definition!.type);
        if (answer.QuitsAfterCharge)
            App.Quit();
        else
            Deliver(transaction);
    }
}

/// <summary>How a purchase goes: it is paid, unless there is a failure.</summary>
public readonly record struct StoreAnswer(PurchaseFailureReason? Failure = null, bool QuitsAfterCharge = false);
