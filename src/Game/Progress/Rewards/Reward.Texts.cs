/*
 * Names bundles in two forms: readable text through GetString and GetFullString, and a name with
 * an amount through GetAnalyticsBundle. Both walk the kinds in the same fixed order and return at
 * the first hit, so a mixed bundle should be split first if each item matters. A new kind of
 * content needs a branch in both.
 */
namespace Mirelo;

// What a bundle is called in logs and in analytics: always by its first item.
public partial class Reward
{
    public class AnalyticsBundle
    {
        public string rewardName = "";
        public int amount;

        /// <summary>
        /// A new bundle counts as empty until both name and amount are set.
        /// </summary>
        public bool IsEmpty() => rewardName == "" || amount == 0;
    }

    public string GetString()
    {
        // Entries of 0 are passed over, so 0 Soft and 20 Hard reads "20 Hard".
        foreach (var (type, amount) in currencies)
            if (amount != 0)
                return $"{amount} {type}";
        if (energy != 0)
            return $"{energy} energy";
        if (trophies != 0)
            return $"{trophies} trophies";
        foreach (var (race, amount) in shards)
            if (amount > 0)
                return $"{amount} {race} shards";
        if (gubs.Count > 0)
            return $"{gubs[0]} gub";
        if (randomGubsOfRarity.Count > 0)
            return $"{randomGubsOfRarity[0]} gub";
        if (shardsForGubGiven > 0)
            return $"{shardsForGubGiven} shards for gub given";
        if (gachas.Count > 0)
            return $"{gachas[0]} gacha";
        if (artefactIds.Count > 0)
            return $"{artefactIds[0]} artefact";
        foreach (var (artefactId, amount) in artefactShards)
            return $"{amount} {artefactId} artefact shards";
        return shardsForArtefactGiven > 0 ? $"{shardsForArtefactGiven} shards for artefact given" : "none";
    }

    /// <summary>
    /// Splitting first lets each item name itself: 100 Soft with 5 energy gives "100 Soft,5
    /// energy".
    /// </summary>
    public string GetFullString() => string.Join(",", SplitSorted().Select(piece => piece.GetString()));

    /// <summary>
    /// Reports kinds rather than particular things: a Gub appears as "gub" with amount 1, whatever
    /// its race.
    /// </summary>
    public AnalyticsBundle GetAnalyticsBundle()
    {
        foreach (var (type, amount) in currencies)
            if (amount != 0)
                return Bundle(CurrencyManager.GetCurrencyAnalyticsID(type), amount);
        if (energy != 0)
            return Bundle("energy", energy);
        if (trophies != 0)
            return Bundle("trophies", trophies);
        foreach (var amount in shards.Values)
            if (amount > 0)
                return Bundle("shards", amount);
        // A known Gub and one still to be drawn share a name.
        if (gubs.Count > 0 || randomGubsOfRarity.Count > 0)
            return Bundle("gub", 1);
        if (shardsForGubGiven > 0)
            return Bundle("shardsForGubGiven", shardsForGubGiven);
        if (gachas.Count > 0)
            return Bundle(GachaManager.GetAnalyticsId(gachas[0]), 1);
        if (artefactIds.Count > 0)
            return Bundle("artefact", 1);
        foreach (var amount in artefactShards.Values)
            if (amount > 0)
                return Bundle("artefactShards", amount);
        // Nothing found gives the empty bundle, which callers can detect with IsEmpty.
        return shardsForArtefactGiven > 0 ? Bundle("shardsForArtefactGiven", shardsForArtefactGiven) : new AnalyticsBundle();
    }

    private static AnalyticsBundle Bundle(string name, int amount) => new() { rewardName = name, amount = amount };
}
