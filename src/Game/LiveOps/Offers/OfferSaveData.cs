namespace Mirelo;

/// <summary>What the offers have in common: how many were made, and for how many matches a type has to rest.</summary>
public class OfferSaveData
{
    public List<OfferTypeSaveData> offerTypeSaveData = [];
    public int offerActivationCounter;

    public void OnOfferActivated() => offerActivationCounter++;

    public int GetOfferActivatedCounter() => offerActivationCounter;

    public void OnOfferTypeDeactivated(string type)
    {
        if (string.IsNullOrEmpty(type))
            return;
        if (Find(type) is not { } record)
            offerTypeSaveData.Add(record = new OfferTypeSaveData { offerType = type });
        record.activeCooldown = Settings.general.offerTypeCooldownMatches;
    }

    public void OnMatchFinished()
    {
        foreach (var record in offerTypeSaveData)
            record.activeCooldown = Math.Max(0, record.activeCooldown - 1);
    }

    public bool CanActivateOfferType(string type) => GetTypeCooldown(type) == 0;

    public int GetTypeCooldown(string type) => string.IsNullOrEmpty(type) ? 0 : Find(type)?.activeCooldown ?? 0;

    public void Clear() => offerTypeSaveData.Clear();

    private OfferTypeSaveData? Find(string type) => offerTypeSaveData.Find(record => record.offerType == type);
}

/// <summary>For how many more matches offers of a type may not come back.</summary>
public class OfferTypeSaveData
{
    public string offerType = "";
    public int activeCooldown;
}
