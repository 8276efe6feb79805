/*
 * Turns reward ids that carry only a rarity into definite Gubs and artefacts and keeps the choice
 * in the offer's saved record. CheckRandomRewards compares how many the content asks for with how
 * many are decided, and starts a decision when the numbers differ. That decision reads the rarity
 * out of each id, draws by weight among what the player has not unlocked, then saves and reports
 * the result to OffersManager.
 */
namespace Mirelo;

/// <summary>
/// Some offers name a Gub or an artefact only by its rarity. Which one it is gets decided when the player first sees the offer, and
/// stays until the offer ends.
/// </summary>
public static class OffersRandomRewardHelper
{
    public readonly record struct GubRaceResult(bool valid, GubRaceID gubRace);

    public readonly record struct ArtefactIdResult(bool valid, string artefactId);

    /// <summary>Decides again as long as something stays open.</summary>
    public static void CheckRandomRewards(OnlineOffer offer)
    {
        if (OffersManager.Instance.GetOfferStoredData(offer.id) is not { } record)
            return;
        // Null lists count as 0, so a record that was just reset is decided as soon as its content
        // asks for something. If the content asks for 2 and only 1 could be drawn, 2 differs from
        // 1 and the next check draws again.
        var decided = (record.DecidedGubRaces?.Count ?? 0) + (record.DecidedArtefactIds?.Count ?? 0);
        if (OnlineReward.SpecificRandomRewardCount(offer.content) != decided)
            DecideRandomSpecificRewards(offer, record);
    }

    public static void DecideRandomSpecificRewards(OnlineOffer offer, SmartOfferData record)
    {
        // Both lists start empty and replace the old ones as a whole. They are also handed to each
        // draw, which keeps one offer from holding the same Gub or artefact twice.
        var (gubs, artefacts) = (new List<GubRaceID>(), new List<string>());
        foreach (var id in offer.content.Select(entry => entry.id))
        {
            if (id.StartsWith(OnlineReward.DecidedGubPrefix, StringComparison.Ordinal))
            {
                // An id without a readable rarity, or a draw with nothing left to give, adds no
                // entry.
                if (ReadRarity(id, OnlineReward.DecidedGubPrefix) is { } rarity && ResolveRandomGubReward(rarity, gubs) is { valid: true } gub)
                    gubs.Add(gub.gubRace);
            }
            else if (id.StartsWith(OnlineReward.DecidedArtefactPrefix, StringComparison.Ordinal))
            {
                if (ReadRarity(id, OnlineReward.DecidedArtefactPrefix) is { } rarity && ResolveRandomArtefactReward(rarity.ToString(), artefacts) is { valid: true } artefact)
                    artefacts.Add(artefact.artefactId);
            }
        }
        (record.DecidedGubRaces, record.DecidedArtefactIds) = (gubs, artefacts);
        OffersManager.Instance.SaveStatus();
        OffersManager.Instance.OnSpecificRewardsDecided(
            (gubs.Count > 0 ? OffersManager.CacheFlag.CacheGubs : 0) | (artefacts.Count > 0 ? OffersManager.CacheFlag.CacheArtefacts : 0));
    }

    public static GubRaceResult ResolveRandomGubReward(GubRarity rarity, List<GubRaceID> decided) =>
        TryDraw(Settings.Offers.GubsWeights(rarity), race => !MetagameInfo.Instance.PlayerProgress.IsGubUnlocked(race) && !decided.Contains(race), out var drawn)
            ? new GubRaceResult(true, drawn)
            : default;

    public static ArtefactIdResult ResolveRandomArtefactReward(string rarity, List<string> decided) =>
        TryDraw(Settings.Offers.ArtefactsWeights(rarity), id => !ArtefactManager.Instance.IsArtefactUnlocked(id) && !decided.Contains(id), out var drawn)
            ? new ArtefactIdResult(true, drawn)
            : new ArtefactIdResult(false, "");

    private static bool TryDraw<T>(Dictionary<T, int> weights, Func<T, bool> canBeGiven, out T drawn) where T : notnull
    {
        // What may not be given is taken out before the draw, so the weights of the rest alone
        // decide. With no candidates the drawn value means nothing, and callers must go by the
        // returned flag.
        var candidates = new OrderedDictionary<T, int>(weights.Where(entry => canBeGiven(entry.Key)));
        drawn = Helper.Distribution.GetRandomButWeight(candidates)!;
        return candidates.Count > 0;
    }

    private static GubRarity? ReadRarity(string id, string prefix)
    {
        if (OnlineReward.TryParseRarity(id, prefix, out var rarity))
            return rarity;
        Log.Error($"[offers] Wrong reward id for {prefix}[RARITY] {id}");
        return null;
    }
}
