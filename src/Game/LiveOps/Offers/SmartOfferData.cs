namespace Mirelo;

/// <summary>The saved state of one offer. Its times are whole seconds since 1970 on the device's own clock.</summary>
public class SmartOfferData
{
    public string OfferId = "";
    public SmartOfferStatus Status = SmartOfferStatus.Expired;
    public long ActivationTime;
    public int Priority;

    /// <summary>0 while it has no end.</summary>
    public long ExpirationTime;

    public string Type = "";

    /// <summary>What the entries stand for that name only a rarity; null until the offer is first seen.</summary>
    public List<GubRaceID>? DecidedGubRaces;
    public List<string>? DecidedArtefactIds;

    /// <summary>How often it popped up since it was last activated, and the matches since then.</summary>
    public int WasShownTotalAmount;
    public int WasShownMatchesAgoAmount;

    /// <summary>From the first popup on, others wait for matches.</summary>
    public bool MustCheckMatches;

    /// <summary>Activations and purchases so far.</summary>
    public int timesShown;
    public int timesBought;

    public bool wasActivated;
    public int retriggerMatchesCooldown;
    public int activatedInd;

    public static SmartOfferData GetSmartOfferData(OnlineOffer offer) => new() { OfferId = offer.id, Priority = offer.priority, Type = offer.offer_type };

    public bool IsTimeAvailable() => ExpirationTime == 0 || SecondsLeft() > 0;

    /// <summary>0 without an end, negative after it.</summary>
    public float SecondsLeft() => ExpirationTime == 0 ? 0 : (float)(ExpirationTime - OffersManager.PreciseClock);

    public bool IsBuyable() => Status == SmartOfferStatus.Active && IsTimeAvailable();

    /// <summary>Whether it held a Gub or an artefact that was chosen for this player.</summary>
    public bool HasDecided() => DecidedGubRaces is { Count: > 0 } || DecidedArtefactIds is { Count: > 0 };

    /// <summary>The end of an activation that may come again. What it counted of the offer's whole life stays.</summary>
    public void ResetForNextActivation(int matchesToWait)
    {
        Status = SmartOfferStatus.Available;
        wasActivated = MustCheckMatches = false;
        ActivationTime = ExpirationTime = 0;
        DecidedGubRaces = null;
        DecidedArtefactIds = null;
        WasShownTotalAmount = WasShownMatchesAgoAmount = 0;
        retriggerMatchesCooldown = matchesToWait;
    }

    public override string ToString() =>
        $"OfferId: {OfferId}, Status: {Status}, Type: {Type}, Priority: {Priority}, ExpirationTime: {Date(ExpirationTime)}, ActivationTime: {Date(wasActivated ? ActivationTime : 0)}";

    private static DateTime Date(long seconds) => OffersManager.BaseTime.AddSeconds(seconds);
}
