namespace Mirelo;

// The ladder of levels: its prices and what it adds up to in the battle.
public partial class GubsDataProxy
{
    /// <summary>The catalogue's own list; callers only read it.</summary>
    public List<LevelUpgradeEntry> GetLevelUpgrades(GubRaceID race, bool isNightmare)
    {
        var gub = Find(race);
        return (isNightmare ? gub?.nightmareLevelUpgradeEntries : gub?.levelUpgradeEntries) ?? [];
    }

    public GubBattleSettings GetGubBattleSettings(GubRaceID race, int level, bool isNightmare)
    {
        var sum = new GubBattleSettings();
        foreach (var entry in GetLevelUpgrades(race, isNightmare))
        {
            if (entry.level > level)
                continue;
            sum.attack += entry.battleSettings.attack;
            sum.defence += entry.battleSettings.defence;
            sum.power += entry.battleSettings.power;
        }
        return sum;
    }

    public LevelUpgradeEntry? GetNextLevelUpgrade(GubRaceID race, int currentLevel) =>
        GetLevelUpgrades(race, false).Find(entry => entry.level > currentLevel);

    public UpgradePrice GetNextLevelUpgradePrice(GubRaceID race, int currentLevel)
    {
        var next = GetNextLevelUpgrade(race, currentLevel);
        return new UpgradePrice { gold = next?.upgradeCost ?? 0, shards = next?.shardsRequired ?? 0 };
    }

    /// <summary>The sum of all further prices, up to the first level that is free.</summary>
    public UpgradePrice GetUpgradePriceTillMaxLevel(GubRaceID race, int currentLevel)
    {
        var sum = new UpgradePrice();
        for (var level = currentLevel; ; level++)
        {
            var price = GetNextLevelUpgradePrice(race, level);
            if (price is { gold: 0, shards: 0 })
                return sum;
            sum.gold += price.gold;
            sum.shards += price.shards;
        }
    }
}
