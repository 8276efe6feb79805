namespace Mirelo;

// The chances with which chests and offers give new artefacts and shards.
public partial class ArtefactManager
{
    /// <summary>Whether chests may hold it as a new artefact.</summary>
    public bool IsArtefactChanceUnlocked(string artefactId) => GetArtefactConfigData(artefactId)?.chanceUnlocksAtLevel < 2;

    public int GetArtefactGacahaWeight(string artefactId)
    {
        if (Array.Find(Settings.gachaArtefactSettings, row => row.id == artefactId) is { } row)
            return row.weight;
        QDebug.LogError($"can't find gacha weight for {artefactId}");
        return -1;
    }

    /// <summary>The artefacts that can still be unlocked, of one rarity or of all.</summary>
    public Dictionary<string, int> GetLockedArtefactWeights(string? artefactRarity, List<string>? additionalUnlockedArtefacts) =>
        GetAllArtefactIDs()
            .Where(id => string.IsNullOrEmpty(artefactRarity) || GetArtefactConfigData(id)?.rarity == artefactRarity)
            .Where(IsArtefactChanceUnlocked)
            .Where(id => additionalUnlockedArtefacts?.Contains(id) != true && !IsArtefactUnlocked(id))
            .ToDictionary(id => id, GetArtefactGacahaWeight);

    public ArtefactShardGachaSetting GetArtefactRarityWeight(string artefactRarity)
    {
        if (Array.Find(Settings.gachaArtefactRaritySettings, row => row.id == artefactRarity) is { } row)
            return new ArtefactShardGachaSetting(row.shardsWeight, row.shardsCount);
        QDebug.LogError($"can't find gacha weight for {artefactRarity}");
        return new ArtefactShardGachaSetting(0, 1);
    }

    /// <summary>The artefacts that can use shards; the fewer they still need, the lower the weight.</summary>
    public Dictionary<string, int> GetUnlockedArtefactWeights(List<string>? additionalUnlockedArtefacts) =>
        GetAllArtefactIDs()
            .Where(id => IsArtefactUnlocked(id) || additionalUnlockedArtefacts?.Contains(id) == true)
            .Where(id => !IsArtefactAtMaxLevel(id))
            .ToDictionary(id => id, GetShardsWeight);

    private int GetShardsWeight(string artefactId)
    {
        var weight = GetArtefactRarityWeight(GetArtefactConfigData(artefactId)?.rarity ?? "").weight;
        var need = ArtefactShardManager.GetShardsCap(artefactId, 0);
        var missing = need < 1 ? 1 : MathF.Max(0, 1 - ArtefactShardManager.GetShards(artefactId) / (float)need);
        return (int)MathF.Ceiling(weight * missing);
    }

    public record ArtefactShardGachaSetting(int weight, float amountMultiplier);
}
