namespace Mirelo;

public partial class OffersManager
{
    /// <summary>Old versions didn't note that an offer had been activated, only when.</summary>
    public static void MigrateOfferData(List<SmartOfferData>? offers)
    {
        foreach (var offer in offers ?? [])
            if (offer.ActivationTime != long.MaxValue)
                offer.wasActivated = true;
    }
}
