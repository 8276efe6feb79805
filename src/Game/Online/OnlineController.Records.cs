/*
 * Keeps the player's string, offers, purchases and read messages in the online data of the
 * player's progress, reached through Record and written by SaveProgress. Offers and purchases are
 * saved only when the record reports a change, a new string or a read message at once. Contests
 * come from the catalog in use, those for debugging from the record.
 */
namespace Mirelo;

// What the controller notes in the player's document.
public partial class OnlineController
{
    private const int PlayerStringLength = 10;

    private static OnlinePersistentData Record => MetagameInfo.Instance.PlayerProgress.GetOnlineData();

    /// <summary>Ten letters and digits by which the support finds this player; always the same.</summary>
    public string GetRandomPlayerString()
    {
        // Drawn at the first call only, and saved before it is handed out, so that later calls
        // find the same one.
        if (!Record.IsRandomPlayerStringSet())
        {
            Record.SetRandomPlayerString(System.Security.Cryptography.RandomNumberGenerator.GetString("abcdefghijklmnopqrstuvwxyz0123456789", PlayerStringLength));
            SaveProgress();
        }
        return Record.GetRandomPlayerString()!;
    }

    public void OnOfferShown(OnlineOffer offer)
    {
        LogOnline("Offer shown");
        SaveIf(Record.RecordOfferShown(offer.id));
    }

    public void OnOfferPurchased(OnlineOffer offer)
    {
        LogOnline("Offer purchased");
        SaveIf(Record.RecordOfferPurchased(offer.id));
    }

    public void OnPurchaseComplete(ShopItemData item, bool isRestore)
    {
        LogOnline("Purchase complete");
        SaveIf(Record.RecordPurchase((float)item.pricePointDecimal));
    }

    /// <summary>
    /// The message stays in the catalog in use. The id noted here lets
    /// UpdateConfigLeaderboardEvents take it out of a catalog that still waits.
    /// </summary>
    public void MarkMessageAsRead(OnlineMessage message)
    {
        Record.AddMessageRead(message.message_unique_id);
        SaveProgress();
    }

    /// <summary>Writes the first message of the inbox to the log.</summary>
    public void TryToShowMessages() => LogOnline(m_currentConfig?.GetMessages() is [var message, ..]
        ? $"Message {message.message_unique_id} should be shown:\n\tTitle: {message.title.GetLocalized()}\n\tBody: {message.body.GetLocalized()}\n\tNum rewards: {message.rewards.Count}"
        : "No messages to read");

    /// <summary>Writes the player's ids to the log, for developers.</summary>
    public async Task ShowChilliConnectCredential()
    {
        if (m_chilliConnect == null)
        {
            LogOnline("The player did not log in. Try again later");
            return;
        }
        if ((await m_chilliConnect.GetPlayerDetails()).data is { } details)
            LogOnline($"Credential: {details.GetString("ChilliConnectId")}\nUsername: {details.GetString("UserName")}");
    }

    /// <summary>
    /// Empty before the first catalog. After that it is the config's own list, and asking for it
    /// also moves in the contests that waited for a protected clock.
    /// </summary>
    public List<LeaderboardEvent> GetAllLeaderboardEvents() => m_currentConfig?.GetLeaderboardEvents() ?? [];

    /// <summary>
    /// HasInstance is asked first because Record goes straight to MetagameInfo.Instance.
    /// </summary>
    public List<LeaderboardEvent> GetDebugLeaderboardEvents() => MetagameInfo.HasInstance ? Record.debugLeaderboardEvents : [];

    /// <summary>The server makes the contests; nobody can order one from here.</summary>
    public bool GenerateDebugLeaderboardEvent(DateTime start, DateTime end, int players) => false;

    public void RemoveAllDebugLeaderboardEvents()
    {
    }

    /// <summary>
    /// Takes the answer of Record's methods, so an event that changes nothing costs no write.
    /// </summary>
    private static void SaveIf(bool hasChanged)
    {
        if (hasChanged)
            SaveProgress();
    }

    private static void SaveProgress() => MetagameInfo.Instance.PlayerProgress.SaveToPrefs(false);
}
