namespace Mirelo;

// What the player has of each race. A race without an entry counts as locked.
public partial class PlayerProgressManager
{
    /// <summary>Races that the player owns; the entry of no race doesn't count.</summary>
    public int NumUnlockedGubs => PlayerProgressData.gubProgressEntries.Count(
        entry => entry != null && entry.IsUnlocked() && entry.gubRaceId != GubRaceID.Undefined);

    public static GubProgressEntry? GetGubProgressEntry(GubRaceID race, PlayerProgressData? document) =>
        document?.gubProgressEntries?.FirstOrDefault(entry => entry?.gubRaceId == race);

    public GubProgressEntry? GetGubProgress(GubRaceID race) => GetGubProgressEntry(race, m_playerProgressData);

    public bool IsGubLoaded(GubRaceID race) => GetGubProgress(race) != null;

    public bool IsGubUnlocked(GubRaceID race) => GetGubLevel(race) >= 0;

    public int GetGubLevel(GubRaceID race) => GetGubProgress(race)?.gubLevel ?? -1;

    public int GetGubMasteryPoints(GubRaceID race) => GetExistingGub(race).masteryPoints;

    /// <summary>The highest mastery level, not the highest level.</summary>
    public int GetMaxReachedLevel(GubRaceID race) => GetExistingGub(race).maxMasteryLevel;

    public int GetGubShardCount(GubRaceID race) => GetExistingGub(race).shards;

    /// <summary>Also above it, after a new configuration has taken levels away.</summary>
    public bool IsGubAtMaxLevel(GubRaceID race) => Gubs.GetNextLevelUpgrade(race, GetGubLevel(race)) == null;

    public GubsDataProxy.UpgradePrice GetUpgradePrice(GubRaceID race) => Gubs.GetNextLevelUpgradePrice(race, GetGubLevel(race));

    /// <summary>Whether shards and coins pay for the next level of an owned Gub.</summary>
    public bool CanUpgradeGub(GubRaceID race)
    {
        if (!IsGubUnlocked(race) || IsGubAtMaxLevel(race))
            return false;
        var price = GetUpgradePrice(race);
        return ShardManager.GubHasShards(race, price.shards)
            && MetagameInfo.Instance.CurrencyManager.CanSpend(CurrencyType.Soft, price.gold);
    }

    /// <summary>A level of -1 stands for the current one.</summary>
    public List<SpellID> GetUnlockedSpellsForGub(GubRaceID race, int level, bool isNightmare) =>
        Gubs.CalcPlayerConfiguration(race, level == -1 ? GetGubLevel(race) : level, isNightmare, isBot: false).GetSpellIds();

    public int GetGubTotalMatches(GubRaceID race) => GetGubOrComplain(race)?.totalMatches ?? 0;

    public int GetGubTotalWonMatches(GubRaceID race) => GetGubOrComplain(race)?.totalWonMatches ?? 0;

    public int GetGubTotalLostMatches(GubRaceID race) =>
        GetGubOrComplain(race) is { } entry ? entry.totalMatches - entry.totalWonMatches : 0;

    public bool AreAllGubsUnlocked(GubRarity rarity) => Gubs.GetGubsIDs(rarity, lockedOnly: false).All(IsGubUnlocked);

    public int GetGubUnlockedAmount() => GetUnlockedGubs().Count;

    public List<GubRaceID> GetUnlockedGubs() => [.. Gubs.GetGubsIDs().Where(IsGubUnlocked)];

    public GubRarity GetMaxUnlockedGubRarity() => GetUnlockedGubs().Select(Gubs.GetGubRarity).Append(GubRarity.Common).Max();

    public int GetSelectedGubIndex() => GetSimpleProgressData().selectedGub;

    public void SetSelectedGubIndex(GubRaceID race) => GetSimpleProgressData().selectedGub = (int)race;

    private GubProgressEntry GetExistingGub(GubRaceID race) =>
        GetGubProgress(race) ?? throw new InvalidOperationException($"There is no progress of the Gub {race}");

    private GubProgressEntry? GetGubOrComplain(GubRaceID race)
    {
        var entry = GetGubProgress(race);
        if (entry == null)
            Log.Error($"Gub {race} doesn't exist!");
        return entry;
    }
}
