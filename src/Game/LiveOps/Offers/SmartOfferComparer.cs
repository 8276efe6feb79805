namespace Mirelo;

/// <summary>The best offer first: active ones, among them those that the player already knows, then by priority.</summary>
public class SmartOfferComparer : IComparer<SmartOfferData>
{
    public int Compare(SmartOfferData? a, SmartOfferData? b) => Rank(a!).CompareTo(Rank(b!));

    private static (SmartOfferStatus, bool, long, int, int, int, int) Rank(SmartOfferData offer) =>
        (offer.Status, !offer.wasActivated, offer.wasActivated ? offer.ActivationTime : 0, -offer.Priority,
            offer.WasShownTotalAmount, -offer.WasShownMatchesAgoAmount, offer.timesBought);
}
