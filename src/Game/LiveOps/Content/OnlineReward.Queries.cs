namespace Mirelo;

// What others ask about lists of entries.
public partial class OnlineReward
{
    public const string DecidedGubPrefix = "gub_spec_";
    public const string DecidedArtefactPrefix = "spec_artefact_";
    private const string RandomGubPrefix = "gub_rand_";

    /// <summary>So many fit into the wallet also where shards or tokens become coins.</summary>
    private const int MostThings = 10_000_000;

    private static readonly string[] s_artefactIds =
    [
        "shards_offered_artefact", "shards_random_artefact", "magic_dust", "magic_currency", "gacha_ArtefactsPremium", "gacha_ArtefactsSmall",
        "gacha_ArtefactMagicChestOps", "gacha_ArtefactMythicalChestOps",
    ];

    public static string GetItemsText(List<OnlineReward> entries) => $"[{string.Concat(entries.Select(entry => entry + ","))}]";

    /// <summary>A negative amount would take from the buyer, and so would a sum too large to count.</summary>
    public static bool AreAmountsSound(List<OnlineReward> entries) =>
        entries.TrueForAll(entry => entry.amount >= 0) && entries.Sum(entry => (long)entry.amount) <= MostThings;

    /// <summary>How many entries name a Gub or artefact only by its rarity.</summary>
    public static int SpecificRandomRewardCount(List<OnlineReward> entries) =>
        entries.Count(entry => TryParseRarity(entry.id, DecidedGubPrefix, out _) || TryParseRarity(entry.id, DecidedArtefactPrefix, out _));

    public static bool ContainsArtefactsOrArtefactShardsOrMagicCurrency(List<OnlineReward> entries) => entries.Exists(entry =>
        entry.id.StartsWith(ArtefactPrefix, StringComparison.Ordinal) || entry.id.StartsWith(DecidedArtefactPrefix, StringComparison.Ordinal)
        || s_artefactIds.Contains(entry.id));

    /// <summary>Whether something of each named rarity is left that the player doesn't own.</summary>
    public static bool CanGiveSpecRandomReward(List<OnlineReward> entries) => entries.TrueForAll(CanGiveSpecRandomReward);

    public static bool CanGiveSpecRandomReward(OnlineReward entry)
    {
        if (TryParseRarity(entry.id, DecidedGubPrefix, out var rarity))
            return HasGubsOfRarityToUnlock(rarity);
        return !TryParseRarity(entry.id, DecidedArtefactPrefix, out rarity) || HasArtefactsOfRarityToUnlock(rarity.ToString());
    }

    public static bool HasGubsOfRarityToUnlock(GubRarity rarity) => MetagameInfo.Instance.GubsData.GetGubsIDs(rarity, lockedOnly: true).Count > 0;

    public static bool HasArtefactsOfRarityToUnlock(string rarity) => ArtefactManager.Instance.GetLockedArtefactWeights(rarity, null).Count > 0;

    /// <summary>Whether both grant the same, however the amounts are spread over entries.</summary>
    public static bool AreRewardsTheSame(List<OnlineReward> one, List<OnlineReward> other)
    {
        var rest = new OrderedDictionary<string, int>();
        foreach (var entry in one)
            rest[entry.id] = rest.GetValueOrDefault(entry.id) + entry.amount;
        foreach (var entry in other)
        {
            if (!rest.ContainsKey(entry.id))
                return Differ("first fail at " + entry.id);
            rest[entry.id] -= entry.amount;
        }
        return rest.FirstOrDefault(entry => entry.Value != 0) is not { Key: { } id } || Differ("amount not invalidated at " + id);
    }

    /// <summary>The five rarities are written in lower case behind the prefix.</summary>
    internal static bool TryParseRarity(string id, string prefix, out GubRarity rarity)
    {
        rarity = default;
        if (!id.StartsWith(prefix, StringComparison.Ordinal))
            return false;
        foreach (var candidate in Enum.GetValues<GubRarity>())
            if (id[prefix.Length..] == candidate.ToString().ToLowerInvariant())
            {
                rarity = candidate;
                return true;
            }
        return false;
    }

    private static bool Differ(string where)
    {
        Log.Info("[Online] Rewards are not the same, " + where);
        return false;
    }
}
