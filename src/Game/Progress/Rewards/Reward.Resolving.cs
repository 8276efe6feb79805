namespace Mirelo;

public partial class Reward
{
    /// <summary>
    /// Chooses what is still open: a Gub of some rarity that the player lacks, and whose shards the "shards for the given
    /// one" are. Other bundles that come with this one are only read.
    /// </summary>
    public void Resolve(List<Reward>? otherRewards)
    {
        ResolveRandomGubs(otherRewards);
        if (shardsForGubGiven > 0)
            ResolveShardsForGivenGub(shardsForGubGiven, otherRewards);
        if (shardsForArtefactGiven > 0)
            ResolveShardsForGivenArtefact(shardsForArtefactGiven, otherRewards);
    }

    /// <summary>Two bundles may name the same Gub. The later one gives what there is in its place.</summary>
    private static void ReplaceRepeatedGubs(List<Reward> bundles)
    {
        var given = new HashSet<GubRaceID>();
        foreach (var bundle in bundles)
            foreach (var race in bundle.gubs.Where(race => !given.Add(race)).ToList())
            {
                bundle.gubs.Remove(race);
                bundle.AddInPlaceOf(new Reward { gubs = { race } });
            }
    }

    private void ResolveRandomGubs(List<Reward>? otherRewards)
    {
        var rarities = randomGubsOfRarity.ToList();
        randomGubsOfRarity.Clear();
        foreach (var rarity in rarities)
            ResolveRandomGubOfRarity(rarity, otherRewards);
    }

    private void ResolveRandomGubOfRarity(GubRarity rarity, List<Reward>? otherRewards)
    {
        var candidates = MetagameInfo.Instance.GubsData.GetGubsIDs(rarity, lockedOnly: true)
            .Except(gubs)
            .Except((otherRewards ?? []).SelectMany(other => other.gubs))
            .ToList();
        if (candidates.Count > 0)
            AddGub(candidates.TakeRandom(), surprise: false);
        else
            AddInPlaceOf(new Reward { randomGubsOfRarity = { rarity } });
    }

    /// <summary>The season pass knows what a player gets for a thing that can't be given.</summary>
    private void AddInPlaceOf(Reward thing)
    {
        if (GubPassFullConfig.GetFallbackSettings()?.FindSubstitute(thing) is { } substitute)
            MergeWith(substitute);
    }

    private void ResolveShardsForGivenGub(int amount, List<Reward>? otherRewards)
    {
        shardsForGubGiven = 0;
        if (WithOthers(otherRewards).FirstOrDefault(reward => reward.gubs.Count > 0) is { } giver)
            AddShards(giver.gubs[0], amount);
        else
            QDebug.LogError("can't give shards to given gub");
    }

    private void ResolveShardsForGivenArtefact(int amount, List<Reward>? otherRewards)
    {
        shardsForArtefactGiven = 0;
        if (WithOthers(otherRewards).FirstOrDefault(reward => reward.artefactIds.Count > 0) is { } giver)
            AddArtefactShards(giver.artefactIds[0], amount);
        else
            QDebug.LogError("can't give shards to given artefact");
    }

    private IEnumerable<Reward> WithOthers(List<Reward>? otherRewards) => (otherRewards ?? []).Prepend(this);
}
