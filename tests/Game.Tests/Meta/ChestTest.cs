/*
 * Fills the gacha tables of Config with one permissive rule for each kind of thing and equal
 * weights for gubs and rarities, and leaves pools and chests empty. A derived test gives the chest
 * "Box" its contents with AddPool and Item, may bend a rule through Rules, and then calls Open,
 * which initializes the settings again before it opens the chest.
 */
using QModules.GameConfiguration.ConfigLoader;

namespace Mirelo.Tests;

/// <summary>The player of <see cref="ProgressTest"/> with rules for every kind of thing and a chest "Box" whose pools each test fills.</summary>
public abstract class ChestTest : ProgressTest
{
    protected ChestTest()
    {
        Config.gachaItemSettings =
        [
            .. new[] { "Currency_Soft", "Currency_Hard", "Energy", "Shard", "SpecificShard", "Gub", "SpecificGub", "AnyGub", "Artefact", "ArtefactShard" }
                .Select(kind => new GachaItemSettings { id = kind, conversionRate = 10, repeatable = true, convertIfUnavailable = true }),
        ];
        Config.gachaGubSettings = [.. Config.gubs.Select(row => new GachaGubSettings { id = row.id, weight = 100 })];
        Config.gachaRaritySettings = [.. Enum.GetNames<GubRarity>().Select(id => new GachaRaritySettings { id = id, shardsWeight = 100, shardsCount = 1 })];
        Config.gachaPoolItems = [];
        Config.gachas = [];
    }

    protected GachaItemSettings Rules(string kind) => Config.gachaItemSettings.First(row => row.id == kind);

    protected void AddPool(string name, int min, int max, params GachaPoolItems[] items)
    {
        // Pool name and luck are written into the passed rows themselves, so a row handed to a
        // second pool would leave the first.
        foreach (var item in items)
            (item.poolName, item.luckIncrement) = (name, 0.5f);
        Config.gachaPoolItems = [.. Config.gachaPoolItems, .. items];
        Config.gachas =
        [
            .. Config.gachas,
            new Gachas { gachaName = "Box", title = "A box", visualId = "Free", multiplier = 1, poolName = name, itemsMin = min, itemsMax = max },
        ];
    }

    protected static GachaPoolItems Item(string kind, int amount = 1, int weight = 10, string id = "", int pull = 0, string race = "", string rarity = "Common") => new()
    {
        id = id, itemType = kind, min = amount, max = amount, weight = weight, predetermined = pull > 0, pullNumber = pull, gubRace = race, gubRarity = rarity,
        visibleInGachaInto = true, gachaInfoProbability = weight,
    };

    protected static GachaManager.GachaOpeningResults Open()
    {
        // Comes after the test's last AddPool or change of a rule, so that the chest opens with
        // the tables as they now stand.
        GachaSettings.Initialize();
        return GachaManager.OpenGacha("Box", "test")!;
    }
}
