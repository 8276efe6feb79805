using QModules.GameConfiguration.ConfigLoader;

namespace Mirelo;

/// <summary>The rules that hold for all chests: for each kind of item, each rarity and each race.</summary>
public class GachaItemSetting
{
    private const int DefaultWeight = 100;

    private readonly List<ItemSettings> m_items = [];
    private readonly Dictionary<GubRarity, RaritySettings> m_rarities = [];
    private readonly Dictionary<GubRaceID, GubSettings> m_gubs = [];

    public GachaItemSetting(ConfigData config)
    {
        foreach (var row in config.gachaGubSettings)
        {
            var race = Settings.Helper.EnumFromValue<GubRaceID>(row.id);
            m_gubs[race] = new GubSettings(race, row.weight);
        }
        foreach (var row in config.gachaRaritySettings)
        {
            var rarity = Settings.Helper.EnumFromValue<GubRarity>(row.id);
            m_rarities[rarity] = new RaritySettings(rarity, row.shardsWeight, row.shardsCount);
        }
        m_items = [.. config.gachaItemSettings.Select(ParseItem)];
        AddMissing(config);
    }

    /// <summary>None for a kind that no chest may give.</summary>
    public ItemSettings? GetItemSettings(PoolItemSetting poolItem) => m_items.Find(settings => settings.MatchesItem(poolItem));

    public int GetGubWeight(GubRaceID race) => m_gubs.GetValueOrDefault(race)?.weight ?? DefaultWeight;

    public int GetRarityWeight(GubRarity rarity) => m_rarities.GetValueOrDefault(rarity)?.shardsWeight ?? 0;

    public float GetRarityCountMultiplier(GubRarity rarity) => m_rarities.GetValueOrDefault(rarity)?.shardsCount ?? 0;

    private static ItemSettings ParseItem(GachaItemSettings row)
    {
        var (type, currency) = GachaPoolSettings.ParsePoolItemType(row.id);
        return new ItemSettings
        {
            type = type,
            currencyType = currency,
            conversionRate = row.conversionRate,
            repeatable = row.repeatable,
            scalable = row.scalable,
            onlyWhenLeaderboard = row.onlyWhenLeaderboard,
            onlyAfterArtefactTutorial = row.onlyAfterArtefactTutorial,
            convertIfUnavailable = row.convertIfUnavailable,
        };
    }

    private void AddMissing(ConfigData config)
    {
        foreach (var race in Settings.GetCurrentGubRaces(config))
            if (m_gubs.TryAdd(race, new GubSettings(race, DefaultWeight)))
                ReportMissing(race);
        foreach (var rarity in Enum.GetValues<GubRarity>())
            if (m_rarities.TryAdd(rarity, new RaritySettings(rarity, DefaultWeight, 1)))
                ReportMissing(rarity);
    }

    private static void ReportMissing(Enum what) => Log.Error($"[gacha] There's no info about '{what}' in gacha config!");

    /// <summary>The rules of one kind of item.</summary>
    public class ItemSettings
    {
        public PoolItemType type;
        public CurrencyType currencyType;

        /// <summary>Coins for each unit that the player can't be given.</summary>
        public float conversionRate;

        /// <summary>May come more than once in one chest.</summary>
        public bool repeatable;

        /// <summary>Grows with the chest's multiplier.</summary>
        public bool scalable;

        public bool onlyWhenLeaderboard;
        public bool onlyAfterArtefactTutorial;

        /// <summary>Is drawn even when it can't be given; the player then gets the coins.</summary>
        public bool convertIfUnavailable;

        public bool MatchesItem(PoolItemSetting poolItem) =>
            type == poolItem.itemType && (type != PoolItemType.Currency || currencyType == poolItem.currencyType);
    }

    /// <summary>How likely shards go to Gubs of a rarity, and by what their number is multiplied.</summary>
    public record RaritySettings(GubRarity rarity, int shardsWeight, float shardsCount);

    /// <summary>How likely a race is where a chest gives any Gub.</summary>
    public record GubSettings(GubRaceID race, int weight);
}
