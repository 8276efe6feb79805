namespace Mirelo;

public class OfferSaveData
{
    public List<OfferTypeSaveData> offerTypeSaveData = [];
    public int offerActivationCounter;
}

/// <summary>For how many more matches offers of a type may not come back.</summary>
public class OfferTypeSaveData
{
    public string offerType = "";
    public int activeCooldown;
}
