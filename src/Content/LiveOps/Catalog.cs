using Mirelo.Server;

namespace Mirelo.Content;

/// <summary>What the game's own server announces: offers and contests, at any time.</summary>
public static class Catalog
{
    [Asset(ServerCatalog.Path)]
    public static ServerCatalog Make() => new()
    {
        Documents = now => [.. OfferCatalog.All.Select(offer => Offer(offer.id, offer)), .. Cups.Around(now).Select(cup => Contest(cup.id, cup))],
    };

    /// <summary>For the documents, from the very records that the game reads.</summary>
    public static CatalogDocument Offer(string key, OnlineOffer offer) => new("OFFERLOCALIZED", key, MireloJson.SerializeObject(offer));

    public static CatalogDocument Contest(string key, LeaderboardEvent contest) => new("LEADERBOARDEVENT", key, MireloJson.SerializeObject(contest));
}
