using Engine;

namespace QModules.Outside;

/// <summary>The books of the test store: every charge ever made, on the disk before anybody hears of it.</summary>
public sealed class StoreRecords
{
    private const string FileName = "Outside/Store.json";

    public List<Transaction> transactions = [];

    /// <summary>Broken books are an error that must not pass for an empty past.</summary>
    public static StoreRecords Load() => AppFiles.Read(FileName) is { } text ? PlainJson.Read<StoreRecords>(text) : new StoreRecords();

    public Transaction Charge(string productId, ProductType type)
    {
        var transaction = new Transaction { id = Guid.NewGuid().ToString("N"), productId = productId, isOwned = type == ProductType.NonConsumable };
        transactions.Add(transaction);
        Save();
        return transaction;
    }

    public void Confirm(string transactionId, string installation)
    {
        if (transactions.Find(entry => entry.id == transactionId) is not { } transaction)
            return;
        transaction.isConfirmed = true;
        transaction.installation = installation;
        Save();
    }

    private void Save() => AppFiles.Write(FileName, PlainJson.Write(this));

    public sealed class Transaction
    {
        public string id = "";
        public string productId = "";

        /// <summary>Bought for good, so every new installation hears of it.</summary>
        public bool isOwned;

        public bool isConfirmed;
        public string installation = "";

        public bool IsDueFor(string someInstallation) => !isConfirmed || isOwned && installation != someInstallation;
    }
}
