/*
 * Holds plain lists and values about messages, offers and purchases. The getters hand out the
 * stored lists themselves, so changing a returned list changes this object. The two offer lists
 * are filled through Record, which keeps each id once and drops the oldest beyond eleven.
 */
namespace Mirelo;

/// <summary>What the online services keep with the player's progress.</summary>
public class OnlinePersistentData
{
    private const int LongestList = 11;

    public List<string> messagesRead = [];
    public string? randomPlayerString;
    public bool playerStringSaved;
    public float highestPurchasePrice;

    /// <summary>The latest is the last.</summary>
    public List<string> offersShown = [];
    public List<string> offersPurchased = [];
    public List<LeaderboardEvent> debugLeaderboardEvents = [];

    public List<string> GetReadMessages() => messagesRead;

    public void AddMessageRead(string id) => messagesRead.Add(id);

    public bool IsRandomPlayerStringSet() => !string.IsNullOrEmpty(randomPlayerString);

    public string? GetRandomPlayerString() => randomPlayerString;

    public void SetRandomPlayerString(string text) => randomPlayerString = text;

    public float GetHighestPurchasePrice() => highestPurchasePrice;

    public List<string> GetOffersShown() => offersShown;

    public List<string> GetOffersPurchased() => offersPurchased;

    /// <summary>Each record says whether something has changed.</summary>
    public bool RecordPurchase(float price)
    {
        // An equal price counts as no change: with 4.99 stored, 4.99 gives false, while 5.99 is
        // stored and gives true.
        if (price <= highestPurchasePrice)
            return false;
        highestPurchasePrice = price;
        return true;
    }

    public bool RecordOfferShown(string id) => Record(offersShown, id);

    public bool RecordOfferPurchased(string id) => Record(offersPurchased, id);

    private static bool Record(List<string> recent, string id)
    {
        // Removing first moves a known id to the end: a, b, c with a again becomes b, c, a. It
        // also frees a place, so a full list loses its oldest only to a new id.
        recent.Remove(id);
        if (recent.Count >= LongestList)
            recent.RemoveAt(0);
        recent.Add(id);
        return true;
    }
}
