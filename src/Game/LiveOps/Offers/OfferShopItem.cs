/*
 * Keeps a shop card in step with its offer, from Init's subscription to the offers' updates until
 * OnDestroyed ends it. Updates and purchase results only set m_mustBeDestroyed, and OnLateFrame
 * then destroys the card. While m_bought is set, updates can't remove the card, so the purchase's
 * end has to settle what they would have done.
 */
namespace Mirelo;

/// <summary>One offer as a card of the shop. It goes when the offer does.</summary>
public class OfferShopItem : Component
{
    public OfferCommonVisual m_offerVisual = null!;

    private OnlineOffer m_offer = null!;

    /// <summary>A purchase is under way.</summary>
    private bool m_bought;

    private bool m_mustBeDestroyed;

    public void Init(OnlineOffer offer)
    {
        m_offer = offer;
        m_offerVisual.Init(offer);
        OffersManager.Instance.SubscribeToOffersUpdate(OnOffersUpdate);
    }

    public void OnOfferBuyButton()
    {
        if (m_bought)
            return;
        m_bought = true;
        OfferPurchase.Buy(m_offer, m_offerVisual.GetParsedReward(), AnalyticsKeys.PurchaseOrigins.OfferShopItem, OnPurchaseEnded);
    }

    protected override void OnLateFrame()
    {
        if (m_mustBeDestroyed)
            Object.Destroy();
    }

    protected override void OnDestroyed() => OffersManager.Instance.UnsubscribeToOffersUpdate(OnOffersUpdate);

    private void OnOffersUpdate()
    {
        if (!m_bought && !OffersManager.Instance.IsAValidOffer(m_offer.id))
            m_mustBeDestroyed = true;
    }

    private void OnPurchaseEnded(OfferPurchase.Outcome outcome)
    {
        // This must come before the branches: OnOffersUpdate, called directly or through
        // EvaluateOffersStatus, ignores an ended offer while m_bought is set.
        m_bought = false;
        if (outcome == OfferPurchase.Outcome.Bought)
        {
            // The evaluation after the sale ran while m_bought was still set and so left this card
            // alone; it is marked here instead.
            m_mustBeDestroyed = true;
            EventManager.Instance.Raise(new NewOfferBought { offerId = m_offer.id });
        }
        else if (outcome == OfferPurchase.Outcome.Refused)
        {
            // It may have ended unnoticed while the machine slept.
            OffersManager.Instance.EvaluateOffersStatus();
        }
        else
        {
            // Makes up for updates passed over during the purchase: the card goes if its offer
            // ended meanwhile, and otherwise stays for another try.
            OnOffersUpdate();
        }
    }
}
