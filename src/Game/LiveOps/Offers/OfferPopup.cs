/*
 * Shows one offer, reports that it was shown, and hands the buy button over to OfferPurchase.
 * While a purchase runs, m_bought blocks both a second purchase and closing; OnPurchaseEnded
 * clears it and decides whether the popup goes.
 */
namespace Mirelo;

/// <summary>One offer, in the middle of the main menu.</summary>
public class OfferPopup : SimplePopup
{
    public OfferCommonVisual m_offerVisual = null!;

    private OnlineOffer m_offer = null!;

    /// <summary>A purchase is under way.</summary>
    private bool m_bought;

    public void Init(OnlineOffer offer)
    {
        m_offer = offer;
        m_offerVisual.Init(offer);
        AnalyticsController.Instance.OnOfferPopupShown(offer);
    }

    public void OnBuyPressed()
    {
        if (m_bought)
            return;
        m_bought = true;
        AfterButton(() => OfferPurchase.Buy(m_offer, m_offerVisual.GetParsedReward(), AnalyticsKeys.PurchaseOrigins.OfferPopup, OnPurchaseEnded));
    }

    /// <summary>By the cross, the ground or the back key.</summary>
    public override void CloseOrOkClicked()
    {
        if (m_bought)
            return;
        AnalyticsController.Instance.OnOfferPopupPressed(m_offer, purchased: false);
        base.CloseOrOkClicked();
    }

    private void OnPurchaseEnded(OfferPurchase.Outcome outcome)
    {
        // The purchase goes on without this popup, so its answer may come when the popup is gone.
        if (!this.IsAlive())
            return;
        // Cleared first, for CloseOrOkClicked does nothing while it is set. Refused closes that
        // way and is reported as not purchased; Bought and NoProduct skip that report, and NotSold
        // leaves the popup open.
        m_bought = false;
        if (outcome == OfferPurchase.Outcome.Refused)
            CloseOrOkClicked();
        else if (outcome != OfferPurchase.Outcome.NotSold)
            base.CloseOrOkClicked();
    }
}
