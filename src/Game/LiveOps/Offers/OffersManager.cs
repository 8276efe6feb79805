using System.Collections;

namespace Mirelo;

/// <summary>The offers made to the player; there are none yet.</summary>
public partial class OffersManager
{
    private static readonly AppWide<OffersManager> s_instance = new(() => new OffersManager());

    public static OffersManager Instance => s_instance.Value;

    /// <summary>Takes up what the server's catalog brought, before each main menu.</summary>
    public IEnumerator UpdateConfigRoutine()
    {
        yield break;
    }

    public void Init()
    {
    }

    public bool HasActiveOffers() => false;

    /// <summary>In the order in which they are to be shown; null while the store has no list of products.</summary>
    public List<OnlineOffer>? GetAllCurrentActiveOffers() => null;

    public int GetAllCurrentActiveOffersNumber() => 0;

    /// <summary>The best one; for the popup only one whose turn it is.</summary>
    public OnlineOffer? GetCurrentFirstActiveOffer(bool forPopup) => null;

    public void OnPopUpOfferShown(string offerId)
    {
    }

    public SmartOfferData? GetOfferStoredData(string offerId) => null;

    public bool IsGubOffered(GubRaceID race) => false;

    public bool HasGubOffered() => false;

    public HashSet<GubRaceID> GetAllOfferedGubs(bool onlyHighestPriority) => [];

    public GubRaceID GetRandomOfferedGub() => GubRaceID.Origin;
}
