namespace Mirelo;

/// <summary>The offers in the shop. With the last card the block goes too, even when other offers have come up meanwhile.</summary>
public class OffersBlock : Component
{
    public Template<OfferShopItem> m_offerItemTemplate = null!;

    private readonly List<OfferShopItem> m_cards = [];

    protected override void OnStart()
    {
        foreach (var offer in OffersManager.Instance.GetAllCurrentActiveOffers()?.ToList() ?? [])
        {
            var card = m_offerItemTemplate.Instantiate(Object);
            card.Init(offer);
            m_cards.Add(card);
        }
    }

    protected override void OnFrame()
    {
        if (m_cards.Count == 0 || m_cards.Exists(card => card.IsAlive()))
            return;
        m_cards.Clear();
        EventManager.Instance.Raise(new ShopBlockRemoved { tab = Shop.Tab.Offers });
    }
}
