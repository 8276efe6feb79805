/*
 * Draws one unlocked Gub or artefact by weight and works out how many shards it gets. The two
 * public methods gather candidates from the game's data and settings, and Choose does the draw and
 * scales the amount for both. Null means that there is nothing to give, so callers must check for
 * it.
 */
namespace Mirelo;

/// <summary>Whose shards to give where the server's content leaves that open. Nothing, when nobody could use any.</summary>
public static class OnlineRewardChoices
{
    public static (GubRaceID Id, int Amount)? ChooseGubShards(int amount)
    {
        var hub = MetagameInfo.Instance;
        // Locked Gubs are left out. A rarity without a settings row counts with weight 1 and
        // multiplier 1.
        var candidates =
            from race in hub.GubsData.GetGubsIDs()
            where hub.PlayerProgress.IsGubUnlocked(race)
            let row = Settings.data.GetGachaRaritySettings(hub.GubsData.GetGubRarity(race).ToString())
            select new Candidate<GubRaceID>(race, GachaItemResolver.GetGubWeight(race, null), row?.shardsWeight ?? 1, row?.shardsCount ?? 1);
        return Choose([.. candidates.Where(candidate => candidate.Weight > 0)], amount, "gub");
    }

    public static (string Id, int Amount)? ChooseArtefactShards(int amount)
    {
        var manager = ArtefactManager.Instance;
        var candidates =
            from id in manager.GetAllArtefactIDs()
            where manager.IsArtefactUnlocked(id)
            let rarity = manager.GetArtefactData(id).rarity
            let row = Array.Find(Settings.gachaArtefactRaritySettings, settings => settings.id == rarity)
            select new Candidate<string>(id, manager.GetArtefactRarityWeight(rarity).weight, row?.shardsWeight ?? 1, row?.shardsCount ?? 1);
        return Choose([.. candidates], amount, "artefact");
    }

    /// <summary>
    /// Ids must be unique among the candidates, because the dictionary for the draw throws on a
    /// repeated key.
    /// </summary>
    private static (T Id, int Amount)? Choose<T>(List<Candidate<T>> candidates, int amount, string kind) where T : notnull
    {
        if (!candidates.Exists(candidate => candidate.Weight > 0))
            return null;
        var chosen = Helper.Distribution.GetRandomButWeight(new OrderedDictionary<T, int>(
            candidates.Select(candidate => KeyValuePair.Create(candidate.Id, candidate.Weight))))!;
        Log.Info($"[offers] choosing {kind} shards: race weight(base weight) {string.Join(", ", candidates)} -> {chosen}");
        // The multiplier of the chosen one's rarity scales the amount. Halves round to the even
        // number, so 0.5 * 5 gives 2, and 0.5 * 1 gives 0 and therefore null.
        var shards = (int)MathF.Round(candidates.Find(candidate => candidate.Id.Equals(chosen))!.Multiplier * amount);
        return shards > 0 ? (chosen, shards) : null;
    }

    private record Candidate<T>(T Id, float OwnWeight, int RarityWeight, float Multiplier)
    {
        /// <summary>
        /// Rounding up keeps small weights in the draw: 0.2 * 3 becomes 1, not 0.
        /// </summary>
        public int Weight => (int)MathF.Ceiling(OwnWeight * RarityWeight);

        public override string ToString() => FormattableString.Invariant($"{Id} {Weight}({OwnWeight}*{RarityWeight})");
    }
}
