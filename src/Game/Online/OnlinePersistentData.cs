namespace Mirelo;

/// <summary>What the online services keep with the player's progress.</summary>
public partial class OnlinePersistentData
{
    public List<string> messagesRead = [];
    public string? randomPlayerString;
    public bool playerStringSaved;
    public float highestPurchasePrice;
    public List<string> offersShown = [];
    public List<string> offersPurchased = [];
    public List<LeaderboardEvent> debugLeaderboardEvents = [];
}
