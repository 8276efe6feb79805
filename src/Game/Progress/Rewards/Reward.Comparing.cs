/*
 * Compares two bundles to tell whether one is a multiple of the other. IsSameType walks the kinds
 * in a fixed order, stops at the first that either bundle has, and ignores whatever else they
 * hold. Same and SameEntry build the result, whose ratio is the other bundle's amount divided by
 * this one's.
 */
namespace Mirelo;

public partial class Reward
{
    public class RewardComparisonResult
    {
        public bool sameType;
        public float ratio;

        /// <summary>
        /// Without this call a result means "not the same": sameType is false and ratio 0.
        /// </summary>
        public RewardComparisonResult Init(float value)
        {
            sameType = true;
            ratio = value;
            return this;
        }
    }

    /// <summary>
    /// Whether both bundles hold the same single kind of thing, and how many times as much the other one holds. The first
    /// kind that either has decides.
    /// </summary>
    public RewardComparisonResult IsSameType(Reward other)
    {
        // Currencies must match in type: 100 Soft against 250 Soft gives 2.5, against 250 Hard no
        // match.
        if (currencies.Count > 0 || other.currencies.Count > 0)
            return SameEntry(currencies, other.currencies, sameKey: true);
        if (energy > 0 || other.energy > 0)
            return Same(energy > 0 && other.energy > 0, energy, other.energy);
        if (trophies != 0 || other.trophies != 0)
            return Same(trophies != 0 && other.trophies != 0, trophies, other.trophies);
        if (shards.Count > 0 || other.shards.Count > 0)
            return SameEntry(shards, other.shards, sameKey: false);
        // Two different Gubs count as the same kind, with ratio 1. Chests and rarities below must
        // be identical.
        if (gubs.Count > 0 || other.gubs.Count > 0)
            return Same(gubs.Count == 1 && other.gubs.Count == 1);
        if (gachas.Count > 0 || other.gachas.Count > 0)
            return Same(gachas.Count == 1 && gachas.SequenceEqual(other.gachas));
        if (randomGubsOfRarity.Count > 0 || other.randomGubsOfRarity.Count > 0)
            return Same(randomGubsOfRarity.Count == 1 && randomGubsOfRarity.SequenceEqual(other.randomGubsOfRarity));
        if (shardsForGubGiven > 0 || other.shardsForGubGiven > 0)
            return Same(shardsForGubGiven > 0 && other.shardsForGubGiven > 0, shardsForGubGiven, other.shardsForGubGiven);
        if (artefactShards.Count > 0 || other.artefactShards.Count > 0)
            return SameEntry(artefactShards, other.artefactShards, sameKey: false);
        if (artefactIds.Count > 0 || other.artefactIds.Count > 0)
            return Same(artefactIds.Count == 1 && other.artefactIds.Count == 1);
        // Two empty bundles end here and are not the same.
        return Same(shardsForArtefactGiven > 0 && other.shardsForArtefactGiven > 0, shardsForArtefactGiven, other.shardsForArtefactGiven);
    }

    private static RewardComparisonResult Same(bool same, int mine = 1, int others = 1)
    {
        var result = new RewardComparisonResult();
        // The cast keeps the fraction; whole-number division would turn 250 / 100 into 2.
        return same ? result.Init((float)others / mine) : result;
    }

    /// <summary>
    /// Each map must have exactly one entry. For shards the key is not compared, so shards of
    /// different races can match.
    /// </summary>
    private static RewardComparisonResult SameEntry<T>(Dictionary<T, int> mine, Dictionary<T, int> others, bool sameKey) where T : notnull
    {
        if (mine.Count != 1 || others.Count != 1)
            return Same(false);
        var (my, their) = (mine.First(), others.First());
        return Same(!sameKey || my.Key.Equals(their.Key), my.Value, their.Value);
    }
}
