using System.Collections;

namespace Mirelo;

/// <summary>The offers in the shop. With the last of them the block goes too.</summary>
public class OffersBlock : Component
{
    public Template<OfferShopItem> m_offerItemTemplate = null!;

    private bool m_hasOffers;

    protected override void OnStart()
    {
        foreach (var offer in OffersManager.Instance.GetAllCurrentActiveOffers()?.ToList() ?? [])
        {
            m_hasOffers = true;
            m_offerItemTemplate.Instantiate(Object).Init(offer);
        }
    }

    protected override void OnEnabled()
    {
        this.Hear<NewOfferBought>(OnOfferBought);
        OffersManager.Instance.SubscribeToOffersUpdate(CheckState);
    }

    protected override void OnDisabled()
    {
        OffersManager.Instance.UnsubscribeToOffersUpdate(CheckState);
    }

    private void OnOfferBought(NewOfferBought message) => CheckState();

    private void CheckState()
    {
        if (!m_hasOffers || OffersManager.Instance.HasActiveOffers())
            return;
        m_hasOffers = false;
        Run(RemoveBlock());
    }

    private static IEnumerator RemoveBlock()
    {
        yield return Wait.EndOfFrame;
        EventManager.Instance.Raise(new ShopBlockRemoved { tab = Shop.Tab.Offers });
    }
}
