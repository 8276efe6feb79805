/*
 * Collects the Gubs and artefacts given by m_currentActiveOffers into sets, so that questions
 * about them need no walk through the offers. For each kind one set holds all items and another
 * those of the highest priority. EvaluateOffersStatus refills them after the active offers are
 * settled, and OnSpecificRewardsDecided refills the flagged kinds.
 */
namespace Mirelo;

// The Gubs and artefacts that the present offers give. In battles they show what they can do.
public partial class OffersManager
{
    private readonly HashSet<GubRaceID> m_gubsOfferedInOffers = [];
    private readonly HashSet<GubRaceID> m_gubsOfferedInOffersTopPriority = [];
    private readonly HashSet<string> m_artefactsOfferedInOffers = [];
    private readonly HashSet<string> m_artefactsOfferedInOffersTopPriority = [];

    [Flags]
    public enum CacheFlag
    {
        None = 0,
        CacheGubs = 1,
        CacheArtefacts = 2,
    }

    public bool IsGubOffered(GubRaceID race) => m_gubsOfferedInOffers.Contains(race);

    public bool HasGubOffered() => m_gubsOfferedInOffers.Count > 0;

    /// <summary>
    /// Hands out the set itself, not a copy. Cache empties and refills it in place, so a caller
    /// must not change it or walk through it across an evaluation.
    /// </summary>
    public HashSet<GubRaceID> GetAllOfferedGubs(bool onlyHighestPriority) => onlyHighestPriority ? m_gubsOfferedInOffersTopPriority : m_gubsOfferedInOffers;

    /// <summary>Origin when there is none.</summary>
    public GubRaceID GetRandomOfferedGub() => m_gubsOfferedInOffersTopPriority.ToList().TakeRandom();

    public void OnSpecificRewardsDecided(CacheFlag flags)
    {
        if (flags.HasFlag(CacheFlag.CacheGubs))
            CacheOfferedGubs();
        if (flags.HasFlag(CacheFlag.CacheArtefacts))
            CacheOfferedArtefacts();
    }

    private void CacheOfferedGubs() => Cache(m_gubsOfferedInOffers, m_gubsOfferedInOffersTopPriority,
        offer => OnlineReward.GetOfferedGubs(offer.content, GetRewardOverride(offer.id)));

    private void CacheOfferedArtefacts() => Cache(m_artefactsOfferedInOffers, m_artefactsOfferedInOffersTopPriority,
        offer => OnlineReward.GetOfferedArtefacts(offer.content, GetArtefactRewardOverride(offer.id)));

    private void Cache<T>(HashSet<T> all, HashSet<T> top, Func<OnlineOffer, List<T>> itemsOf)
    {
        var offered = m_currentActiveOffers.SelectMany(offer => itemsOf(offer).Select(item => (Item: item, offer.priority))).ToList();
        // The highest priority is taken over items, not offers: if an offer of priority 9 gives no
        // Gub and one of 5 does, the top is 5. The added 0 lets Max work on an empty list, and it
        // outranks nothing, since evaluation leaves out offers of negative priority.
        var highest = offered.Select(entry => entry.priority).Append(0).Max();
        all.Clear();
        all.UnionWith(offered.Select(entry => entry.Item));
        top.Clear();
        top.UnionWith(offered.Where(entry => entry.priority == highest).Select(entry => entry.Item));
    }
}
