/*
 * Turns bundles into lists for display. GroupAndSort merges everything into one bundle and cuts it
 * into single-item pieces, while Stack joins only bundles that hold the same one kind. SplitSorted
 * makes the pieces, and SortingOrder gives each the number by which Sort arranges them.
 */
namespace Mirelo;

// A bundle as single items in the order in which the player sees them.
public partial class Reward
{
    public static List<Reward> GroupAndSort(List<Reward> rewardList, bool resolve)
    {
        // Works on copies, so resolving and merging don't touch the caller's bundles.
        var bundles = rewardList.ConvertAll(reward => reward.Clone());
        if (resolve)
        {
            // A bundle holds each Gub and each rarity once, so this comes before all become one.
            ReplaceRepeatedGubs(bundles);
            // Each bundle sees the Gubs of all the others, including those just picked for earlier
            // bundles, so no pick repeats a Gub already there.
            bundles.ForEach(bundle => bundle.ResolveRandomGubs(bundles));
        }
        var merged = Empty();
        bundles.ForEach(merged.MergeWith);
        // After the merge the bundle itself holds all the Gubs and artefacts, so shards for a
        // "given" one find their owner without other bundles.
        if (resolve)
            merged.Resolve(null);
        return merged.SplitSorted();
    }

    /// <summary>Bundles that hold only amounts or chests of one kind become one; all others stay as they are.</summary>
    public static List<Reward> Stack(IEnumerable<Reward> rewards)
    {
        // Boxed keys of different enum types are never equal, so a currency and a race with the
        // same number get separate stacks.
        var (stacked, stacks) = (new List<Reward>(), new Dictionary<object, Reward>());
        foreach (var reward in rewards)
        {
            // A stack stands where its first bundle stood: 10 Soft, a Gub, 5 Soft becomes 15 Soft,
            // then the Gub. The first of a kind is cloned so that merging leaves the caller's
            // bundle alone; bundles that can't be stacked are passed on as the same objects.
            if (reward.OnlyKind() is not { } kind)
                stacked.Add(reward);
            else if (stacks.TryGetValue(kind, out var stack))
                stack.MergeWith(reward);
            else
                stacked.Add(stacks[kind] = reward.Clone());
        }
        return stacked;
    }

    /// <summary>
    /// Sorts the given list itself. The sort isn't stable, so pieces with equal numbers, such as
    /// two chests, may change places.
    /// </summary>
    public static List<Reward> Sort(List<Reward> rewards)
    {
        rewards.Sort(CompareRewards);
        return rewards;
    }

    public static List<string> GetAllGachaIds(List<Reward> rewards) => [.. rewards.SelectMany(reward => reward.gachas)];

    /// <summary>Takes the chests out of all bundles, and out of the list those that held nothing else.</summary>
    public static List<Reward> ClearGachas(List<Reward> rewards)
    {
        // A new list is assigned instead of clearing the old one, so a list fetched earlier
        // through GetGachas keeps its ids.
        foreach (var reward in rewards)
            reward.gachas = [];
        rewards.RemoveAll(reward => reward.IsEmpty());
        return rewards;
    }

    public List<Reward> SplitSorted()
    {
        // Gubs are added to the list directly because AddGub would overwrite the isSurprise that
        // Piece has passed on.
        List<Reward> pieces =
        [
            .. from entry in currencies where entry.Value != 0 select Piece(piece => piece.AddCurrency(entry.Key, entry.Value)),
            .. energy != 0 ? [Piece(piece => piece.energy = energy)] : Nothing,
            .. trophies != 0 ? [Piece(piece => piece.trophies = trophies)] : Nothing,
            .. from entry in shards select Piece(piece => piece.AddShards(entry.Key, entry.Value)),
            .. from race in gubs select Piece(piece => piece.gubs.Add(race)),
            .. from gachaId in gachas select Piece(piece => piece.AddGachaId(gachaId)),
            .. from rarity in randomGubsOfRarity select Piece(piece => piece.AddRandomGubOfRarity(rarity)),
            .. shardsForGubGiven > 0 ? [Piece(piece => piece.shardsForGubGiven = shardsForGubGiven)] : Nothing,
            .. from artefactId in artefactIds select Piece(piece => piece.AddArtefact(artefactId)),
            .. from entry in artefactShards select Piece(piece => piece.AddArtefactShards(entry.Key, entry.Value)),
            .. shardsForArtefactGiven > 0 ? [Piece(piece => piece.shardsForArtefactGiven = shardsForArtefactGiven)] : Nothing,
        ];
        return Sort(pieces);
    }

    /// <summary>Shards for a Gub or artefact that isn't chosen yet are no items of their own.</summary>
    public bool CanDisplay() => shardsForGubGiven <= 0 && shardsForArtefactGiven <= 0;

    /// <summary>Amounts of 0 count as nothing.</summary>
    public bool IsEmpty() =>
        currencies.Values.All(amount => amount == 0)
        && energy == 0
        && trophies == 0
        && shards.Values.All(amount => amount == 0)
        && gubs.Count == 0
        && randomGubsOfRarity.Count == 0
        && shardsForGubGiven <= 0
        && gachas.Count == 0
        && artefactShards.Values.All(amount => amount == 0)
        && artefactIds.Count == 0
        && shardsForArtefactGiven <= 0;

    /// <summary>Null when there are several, or when it is something that one has only once.</summary>
    private object? OnlyKind()
    {
        if (gubs.Count + randomGubsOfRarity.Count + artefactIds.Count + shardsForGubGiven + shardsForArtefactGiven > 0)
            return null;
        // Entries count by key, even with amount 0. All chests share one kind whatever their ids;
        // Soft together with energy makes two kinds, hence null.
        List<object> kinds =
        [
            .. currencies.Keys, .. shards.Keys, .. artefactShards.Keys,
            .. energy != 0 ? [nameof(energy)] : Array.Empty<object>(),
            .. trophies != 0 ? [nameof(trophies)] : Array.Empty<object>(),
            .. gachas.Count > 0 ? [nameof(gachas)] : Array.Empty<object>(),
        ];
        return kinds.Count == 1 ? kinds[0] : null;
    }

    /// <summary>
    /// Gives the conditional spreads in SplitSorted a type, which two bare collection expressions
    /// would lack.
    /// </summary>
    private static Reward[] Nothing => [];

    private static int CompareRewards(Reward a, Reward b) => a.SortingOrder().CompareTo(b.SortingOrder());

    private Reward Piece(Action<Reward> fill)
    {
        var piece = new Reward { isSurprise = isSurprise };
        fill(piece);
        return piece;
    }

    /// <summary>
    /// Lower numbers come first. The first check that fits decides, so Soft with tokens gives 10,
    /// not 5. A currency not named here falls through to 0 and leads the list.
    /// </summary>
    private int SortingOrder()
    {
        if (currencies.ContainsKey(CurrencyType.Soft))
            return 10;
        if (currencies.ContainsKey(CurrencyType.Hard))
            return 30;
        if (currencies.ContainsKey(CurrencyType.LeaderboardToken))
            return 5;
        if (energy != 0)
            return 15;
        if (trophies != 0)
            return 35;
        // The race number orders pieces within a kind: race 3 gives 48 for shards and 78 for the
        // Gub. Shards stay ahead of Gubs while race numbers run from 0 to 29, and Gubs ahead of
        // rarities while they run from 0 to 14.
        if (shards.Count > 0)
            return 45 + (int)shards.Keys.First();
        if (gubs.Count > 0)
            return 75 + (int)gubs[0];
        if (randomGubsOfRarity.Count > 0)
            return 90 + (int)randomGubsOfRarity[0];
        if (shardsForGubGiven > 0)
            return 100;
        if (gachas.Count > 0)
            return 105;
        if (artefactShards.Count > 0)
            return 150;
        if (artefactIds.Count > 0)
            return 250;
        return shardsForArtefactGiven > 0 ? 260 : 0;
    }
}
