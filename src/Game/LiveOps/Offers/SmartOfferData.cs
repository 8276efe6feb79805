namespace Mirelo;

/// <summary>The saved state of one offer.</summary>
public class SmartOfferData
{
    public string OfferId = "";
    public SmartOfferStatus Status = SmartOfferStatus.Expired;
    public long ActivationTime;
    public int Priority;
    public long ExpirationTime;
    public string Type = "";
    public List<GubRaceID>? DecidedGubRaces;
    public List<string>? DecidedArtefactIds;
    public int WasShownTotalAmount;
    public int WasShownMatchesAgoAmount;
    public bool MustCheckMatches;
    public int timesShown;
    public int timesBought;
    public bool wasActivated;
    public int retriggerMatchesCooldown;
    public int activatedInd;
}
