/*
 * Decides which Gub or artefact a draw goes to, and tells whether there is anyone to receive it.
 * The choosers gather candidates from the player's progress and the container and then draw,
 * mostly by weight; the CanGive and Have methods put similar questions without drawing. Nothing
 * here adds to the container, so the caller must record each result there before the next draw, or
 * the same new Gub could be chosen twice.
 */
using Container = Mirelo.GachaManager.GachaTempContainer;

namespace Mirelo;

// Who gets it, and whether anybody can. What the chest holds already counts as owned; without a container nothing does.
public static partial class GachaItemResolver
{
    public static GubChoiceResult ChooseNewGub(GubRarity rarity, Container container)
    {
        // Every locked Gub of the rarity has the same chance. With none left the default comes
        // back, so ask HaveGubsToUnlock first or check the result.
        var candidates = LockedGubs(container).Where(race => Gubs.GetGubRarity(race) == rarity).ToList();
        return candidates.Count == 0 ? default : new GubChoiceResult(candidates[Rng.Range(0, candidates.Count)], true);
    }

    public static GubChoiceResult ChooseAnyGub(Container container, GachaItemSetting gachaItemSetting)
    {
        // These weights come from the settings, not from this class's method of the same name,
        // which measures the need for shards.
        var weights = Ordered(LockedGubs(container), gachaItemSetting.GetGubWeight);
        return weights.Count == 0 ? default : new GubChoiceResult(Helper.Distribution.GetRandomButWeight(weights), true);
    }

    /// <summary>Shards go to owned Gubs, mostly to those that need many.</summary>
    public static GubRaceID ChooseShard(GachaItemSetting? gachaItemSetting, Container container)
    {
        // The need is multiplied by the rarity's weight and rounded up: a need of 0.25 at weight
        // 10 gives 3. Rounding up keeps a Gub that lacks only a few shards in the draw. Without
        // settings all unfinished Gubs weigh 1. Gubs that are new in this same chest aren't among
        // the candidates, as only the saved progress is asked.
        var weights = GetShardWeights(gachaItemSetting, container);
        var chosen = Helper.Distribution.GetRandomButWeight(weights);
        Log.Info($"[gacha] choosing shards: {string.Join(", ", weights.Select(entry => $"{entry.Key} {entry.Value}"))} -> {chosen}");
        return chosen;
    }

    /// <summary>Finished Gubs weigh nothing.</summary>
    private static OrderedDictionary<GubRaceID, int> GetShardWeights(GachaItemSetting? gachaItemSetting, Container? container) =>
        Ordered(Gubs.GetGubsIDs().Where(Progress.IsGubUnlocked), race =>
            (int)MathF.Ceiling(GetGubWeight(race, container) * (gachaItemSetting?.GetRarityWeight(Gubs.GetGubRarity(race)) ?? 1)));

    /// <summary>From 1 for a Gub that still needs all its shards to 0 for a finished one.</summary>
    public static float GetGubWeight(GubRaceID race, Container? container)
    {
        var total = ShardManager.GetMaxShardGubCarReceive(race, 0);
        // Leaves before the division below when the Gub can't take any shards.
        if (total <= 0)
            return 0;
        // Shards drawn earlier from the same chest count too, so each draw lowers the Gub's weight
        // for the next. With 100 in total, 60 earned and 15 in the container, 0.25 remains; more
        // than the total gives 0, not a negative weight.
        var earned = ShardManager.GetTotalShardsEarnt(race) + (container?.GetShardsFor(race) ?? 0);
        return MathF.Max(0, 1 - (float)earned / total);
    }

    public static ArtefactChoiceResult ChooseNewArtefact(string? artefactRarity, Container container)
    {
        var weights = ArtefactManager.Instance.GetLockedArtefactWeights(artefactRarity, container.newUnlockedArtefactIds);
        return weights.Count == 0 ? new ArtefactChoiceResult("", false) : new ArtefactChoiceResult(Helper.Distribution.GetRandomButWeight(weights)!, true);
    }

    /// <summary>Empty when the player has no artefact that could use them.</summary>
    public static string ChooseArtefactShard(Container container)
    {
        var weights = ArtefactManager.Instance.GetUnlockedArtefactWeights(container.newUnlockedArtefactIds);
        // The others would turn them into coins.
        var needy = weights.Where(entry => GetRoomForShards(entry.Key, container) > 0).ToDictionary();
        // Artefacts with room come first; only if none has any does the draw fall back to all of
        // them.
        if (weights.Count > 0)
            return Helper.Distribution.GetRandomButWeight(needy.Count > 0 ? needy : weights)!;
        Log.Error("[gacha] no artefacts to give shards for");
        return "";
    }

    /// <summary>
    /// Zero or less means full: a cap of 50 with 40 owned and 10 in the container leaves 0.
    /// </summary>
    private static int GetRoomForShards(string artefactId, Container container) =>
        ArtefactShardManager.GetShardsCap(artefactId, -1) - ArtefactShardManager.GetShards(artefactId) - container.artefactShards.GetValueOrDefault(artefactId);

    public static bool CanGiveGubShard(Container? tempContainer) => Gubs.GetGubsIDs().Exists(race => CanGiveGubShard(race, tempContainer));

    /// <summary>
    /// Strictly more than the container holds, so that at least one further shard still fits.
    /// </summary>
    public static bool CanGiveGubShard(GubRaceID race, Container? tempContainer) =>
        Progress.IsGubUnlocked(race) && ShardManager.GetMaxShardGubCarReceive(race) > (tempContainer?.GetShardsFor(race) ?? 0);

    public static bool HaveGubsToUnlock(GubRarity rarity, Container? tempContainer) =>
        LockedGubs(tempContainer).Any(race => Gubs.GetGubRarity(race) == rarity);

    public static bool HaveGubsToUnlock(Container? tempContainer) => LockedGubs(tempContainer).Any();

    /// <summary>
    /// Asks for the same weights as ChooseNewArtefact, so with the same rarity and container a true
    /// here means that one will find something.
    /// </summary>
    public static bool HaveArtefactsToUnlock(string? rarity, Container? tempContainer) =>
        ArtefactManager.Instance.GetLockedArtefactWeights(rarity, tempContainer?.newUnlockedArtefactIds).Count > 0;

    public static bool CanGiveArtefactShards(Container? tempContainer) =>
        ArtefactManager.Instance.GetUnlockedArtefactWeights(tempContainer?.newUnlockedArtefactIds).Keys
            .Any(id => ArtefactShardManager.CanGiveShardsToPlayer(id) == Reward.RewardAvailabilityStatus.CAN_GIVE);

    /// <summary>
    /// Without a container the comparison is with null, which isn't true, so progress alone
    /// decides.
    /// </summary>
    internal static bool IsLocked(GubRaceID race, Container? container) =>
        !Progress.IsGubUnlocked(race) && container?.newUnlockedGubs.Contains(race) != true;

    private static IEnumerable<GubRaceID> LockedGubs(Container? container) => Gubs.GetGubsIDs().Where(race => IsLocked(race, container));

    /// <summary>Draws walk the candidates in the order of the catalogue.</summary>
    private static OrderedDictionary<GubRaceID, int> Ordered(IEnumerable<GubRaceID> races, Func<GubRaceID, int> weight) =>
        new(races.Select(race => KeyValuePair.Create(race, weight(race))));
}
