/*
 * Fills, reads, merges, copies and scales bundles. Amounts go through Add, which sums by key,
 * while Gubs, rarities and artefacts go through a check that keeps each one once; chests may
 * repeat. MergeWith is built on these helpers, and Clone is a merge into an empty bundle. A kind
 * of content added to the class therefore needs a line in MergeWith, or copies lose it.
 */
namespace Mirelo;

// Filling a bundle. Amounts may be negative; nothing limits them here.
public partial class Reward
{
    public static Reward Empty() => new();

    public void AddCurrency(CurrencyType type, int amount) => Add(currencies, type, amount);

    public void AddCurrency(Dictionary<CurrencyType, int> addCurrency)
    {
        foreach (var (type, amount) in addCurrency)
            AddCurrency(type, amount);
    }

    /// <summary>
    /// Replaces the amount instead of adding to it: with 10 held, setting 5 leaves 5, while
    /// AddCurrency would make it 15.
    /// </summary>
    public void SetCurrency(CurrencyType type, int amount) => currencies[type] = amount;

    public void AddEnergy(int amount) => energy += amount;

    public void AddTrophies(int amount) => trophies += amount;

    public void AddShards(GubRaceID gubRace, int amount) => Add(shards, gubRace, amount);

    public void AddShards(Shard? shard)
    {
        if (shard != null)
            AddShards(shard.gubRace, shard.count);
    }

    /// <summary>Each Gub once. One that is there already keeps the bundle's surprise as it is.</summary>
    public void AddGub(GubRaceID gubRaceID, bool surprise)
    {
        if (gubs.Contains(gubRaceID))
            return;
        isSurprise = surprise;
        gubs.Add(gubRaceID);
    }

    public void AddArtefact(string artefactId) => AddOnce(artefactIds, artefactId);

    public void AddArtefactShards(string artefactId, int amount) => Add(artefactShards, artefactId, amount);

    /// <summary>The same chest may come more than once.</summary>
    public void AddGachaId(string gachaId) => gachas.Add(gachaId);

    /// <summary>
    /// Asking twice for the same rarity still yields one random Gub.
    /// </summary>
    public void AddRandomGubOfRarity(GubRarity rarity) => AddOnce(randomGubsOfRarity, rarity);

    public void AddShardsForGubGiven(int value) => shardsForGubGiven += value;

    public void AddShardsForArtefactGiven(int value) => shardsForArtefactGiven += value;

    /// <summary>
    /// A currency that the bundle lacks reads as 0.
    /// </summary>
    public int GetCurrency(CurrencyType type) => currencies.GetValueOrDefault(type);

    // The members themselves, not copies.
    public Dictionary<CurrencyType, int> GetCurrencies() => currencies;
    public Dictionary<GubRaceID, int> GetShards() => shards;
    public List<GubRaceID> GetUnlockGubs() => gubs;
    public List<string> GetGachas() => gachas;
    public List<GubRarity> GetRandomGubsOfRarity() => randomGubsOfRarity;
    public List<string> GetArtefacts() => artefactIds;
    public Dictionary<string, int> GetArtefactShards() => artefactShards;
    public int GetShardsForGubGiven() => shardsForGubGiven;
    public int GetShardsForArtefactGiven() => shardsForArtefactGiven;

    public bool HasGachas() => gachas.Count > 0;

    /// <summary>
    /// Adds the other bundle's contents to this one and leaves the other unchanged. The pair lists
    /// are not merged, so they need PrepareForSerialization afterwards.
    /// </summary>
    public void MergeWith(Reward other)
    {
        isSurprise |= other.isSurprise;
        AddCurrency(other.currencies);
        energy += other.energy;
        trophies += other.trophies;
        shardsForGubGiven += other.shardsForGubGiven;
        shardsForArtefactGiven += other.shardsForArtefactGiven;
        foreach (var (race, amount) in other.shards)
            AddShards(race, amount);
        // AddGub would overwrite isSurprise, which was already combined above, so the list is
        // filled directly.
        foreach (var race in other.gubs)
            AddOnce(gubs, race);
        gachas.AddRange(other.gachas.ToArray());
        foreach (var rarity in other.randomGubsOfRarity)
            AddRandomGubOfRarity(rarity);
        foreach (var artefactId in other.artefactIds)
            AddArtefact(artefactId);
        foreach (var (artefactId, amount) in other.artefactShards)
            AddArtefactShards(artefactId, amount);
    }

    /// <summary>
    /// The copy gets its own maps and lists, so changing it leaves this bundle alone. Its pair
    /// lists start empty.
    /// </summary>
    public Reward Clone()
    {
        var copy = Empty();
        copy.MergeWith(this);
        return copy;
    }

    /// <summary>Scales every amount and rounds it, halves to the even number.</summary>
    public void Multiply(float amount)
    {
        // Only amounts are scaled; Gubs, chests, rarities and artefacts stay as they are. By 0.5,
        // an amount of 5 becomes 2 (from 2.5) and 7 becomes 4 (from 3.5).
        MultiplyAll(currencies, amount);
        MultiplyAll(shards, amount);
        MultiplyAll(artefactShards, amount);
        energy = Scale(energy, amount);
        trophies = Scale(trophies, amount);
        shardsForGubGiven = Scale(shardsForGubGiven, amount);
        shardsForArtefactGiven = Scale(shardsForArtefactGiven, amount);
    }

    private static void MultiplyAll<T>(Dictionary<T, int> amounts, float by) where T : notnull
    {
        // Loops over a copy of the keys because the map is written to inside the loop.
        foreach (var key in amounts.Keys.ToArray())
            amounts[key] = Scale(amounts[key], by);
    }

    private static int Scale(int value, float by) => (int)MathF.Round(value * by);

    /// <summary>
    /// A missing key counts as 0. A sum of 0 keeps its key, so a map with entries may still hold
    /// nothing of worth.
    /// </summary>
    private static void Add<T>(Dictionary<T, int> amounts, T key, int amount) where T : notnull =>
        amounts[key] = amounts.GetValueOrDefault(key) + amount;

    private static void AddOnce<T>(List<T> items, T item)
    {
        if (!items.Contains(item))
            items.Add(item);
    }
}
