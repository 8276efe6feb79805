/*
 * Fills the chest tables of the configuration: which pools a chest draws from, what each pool
 * holds, and the rules for each kind of item. Chests and pools are joined only by the pool's name,
 * and several chests share a pool while differing in their multiplier. Pool numbers its items and
 * has ListTrueChances work out the percentages shown to players. Fill reads config.gubs, so the
 * creatures must be filled in before it is called.
 */
using QModules.GameConfiguration.ConfigLoader;
using QModules.GameConfiguration.SpecialTypes;
using static Mirelo.GubRarity;

namespace Mirelo.Content;

/// <summary>
/// The chests and what lies in them. A chest draws from several pools; the first openings of some
/// pools are laid out by hand, so that a new player soon has creatures to choose from.
/// </summary>
internal static class ChestSource
{
    /// <summary>
    /// These serve both as item types in the pools and as ids in ItemSettings, which keeps the two
    /// sides matched.
    /// </summary>
    private const string Coins = "Currency_Soft";
    private const string Gems = "Currency_Hard";
    private const string Dust = "Currency_MagicCurrency";
    private const string Tokens = "Currency_LeaderboardToken";

    public static void Fill(ConfigData config)
    {
        // Each tuple is a pool name with the fewest and most items drawn from it; a minimum of 0
        // means the pool may give nothing. The names must match those in Pools, as nothing here
        // checks them.
        config.gachas =
        [
            .. Chest("Free", "FREE", 1, ("coins", 1, 1), ("shards", 1, 1), ("extras", 0, 1)),
            .. Chest("Standard", "STANDARD", 2, ("coins", 1, 1), ("shards", 3, 3), ("extras", 1, 1), ("gubs_standard", 1, 1)),
            .. Chest("Rare", "RARE", 4, ("coins", 1, 1), ("shards", 3, 3), ("extras", 1, 2), ("gubs_rare", 1, 1), ("artefacts", 1, 1), ("artefact_shards", 1, 1)),
            .. Chest("Premium", "PREMIUM", 12, ("coins", 2, 2), ("shards", 3, 3), ("extras", 2, 2), ("gubs_premium", 1, 1), ("artefacts_premium", 1, 1), ("artefact_shards", 1, 1)),
            .. Chest("Championship", "CHAMPIONSHIP", 6, ("coins", 1, 1), ("shards", 3, 4), ("extras", 2, 2), ("gubs_rare", 1, 1), ("artefacts", 1, 1)),
            .. Chest("ArtefactsSmall", "ARTEFACTS_SMALL", 2, ("dust", 1, 1), ("artefact_shards", 2, 2), ("artefacts_small", 1, 1)),
            .. Chest("ArtefactsPremium", "ARTEFACTS_PREMIUM", 8, ("dust", 1, 1), ("artefact_shards", 3, 3), ("artefacts_premium", 1, 1)),
            .. Chest("ArtefactMagicChestOps", "ARTEFACTS_SMALL", 4, ("dust", 1, 1), ("artefact_shards", 3, 3), ("artefacts", 1, 1)),
            .. Chest("ArtefactMythicalChestOps", "ARTEFACTS_PREMIUM", 9, ("dust", 1, 1), ("artefact_shards", 4, 4), ("artefacts_premium", 1, 1)),
        ];
        config.gachaPoolItems = [.. Pools().SelectMany(pool => pool)];
        config.gachaItemSettings = [.. ItemSettings()];
        config.gachaRaritySettings =
        [
            Rarity(Common, 100, 1), Rarity(Rare, 70, 0.8f), Rarity(Epic, 45, 0.6f), Rarity(Legendary, 25, 0.5f), Rarity(Absolute, 15, 0.4f),
        ];
        // Each step of rarity halves the weight, as for artefacts. An unknown rarity name in a
        // creature's row makes Enum.Parse throw.
        config.gachaGubSettings = [.. config.gubs.Select(row => new GachaGubSettings { id = row.id, weight = 100 >> (int)Enum.Parse<GubRarity>(row.rarity) })];
        config.freeGacha =
        [
            new FreeGacha
            {
                // The chest ids here refer to the names given to Chest above, so rename them
                // together.
                id = "main",
                isPopupActive = true,
                freeItemVisualId = "Free",
                smallChestId = "Free",
                bigChestId = "Standard",
                chstsCount = 4,
                chestsCooldownTimer = new Duration("15 min"),
                popupCooldownTimer = new Duration("4 h"),
            },
        ];
    }

    /// <summary>Each pool also holds coins for those who have all the rest or no artefacts yet.</summary>
    private static IEnumerable<GachaPoolItems[]> Pools()
    {
        yield return Pool("coins", 1, Item(Coins, 100, 40, 60));
        // The coins in place weigh 1 against 10000 for the dust, so they come about once in 10001
        // draws while both are available.
        yield return Pool("dust", 1, Item(Dust, 100, 20, 30), InPlace(100, 150));
        yield return Pool("shards", 0.5f, Item("Shard", 90, 4, 5), Item("Shard", 10, 10, 14, lucky: 1), InPlace(40, 60));
        yield return Pool("artefact_shards", 0.5f, Item("ArtefactShard", 90, 3, 4), Item("ArtefactShard", 10, 6, 9, lucky: 1), InPlace(20, 30));
        yield return Pool("extras", 0.3f,
            Item("Energy", 35, 1, 2), Item(Coins, 30, 25, 40), Item(Dust, 15, 10, 15), Item(Tokens, 7, 1, 2), Item(Gems, 10, 2, 4, lucky: 1));
        // The first and third pulls are fixed to a certain creature; other pulls go by the weights
        // below.
        yield return Pool("gubs_standard", 0.5f,
            First(1, "SpecificGub", GubRaceID.Turtle), First(3, "SpecificGub", GubRaceID.Blob),
            Item("Shard", 70, 3, 5), Item(Coins, 10, 30, 40), GubOf(Common, 8), GubOf(Rare, 5), GubOf(Epic, 2));
        yield return Pool("gubs_rare", 0.5f,
            First(1, "SpecificGub", GubRaceID.Hover),
            Item("Shard", 65, 4, 6), InPlace(50, 80), GubOf(Common, 9), GubOf(Rare, 15), GubOf(Epic, 8), GubOf(Legendary, 3));
        yield return Pool("gubs_premium", 1,
            Item("Shard", 28, 6, 8), InPlace(100, 150), GubOf(Rare, 25), GubOf(Epic, 26), GubOf(Legendary, 16), GubOf(Absolute, 5));
        yield return Pool("artefacts", 1.5f,
            Item(Dust, 32, 10, 20), Item("ArtefactShard", 20, 2, 3), InPlace(50, 80), ArtefactOf(Common, 26), ArtefactOf(Rare, 14), ArtefactOf(Epic, 6),
            ArtefactOf(Legendary, 3), ArtefactOf(Absolute, 1));
        yield return Pool("artefacts_small", 2,
            Item("ArtefactShard", 25, 2, 3), InPlace(50, 80), ArtefactOf(Common, 40), ArtefactOf(Rare, 22), ArtefactOf(Epic, 10));
        yield return Pool("artefacts_premium", 1,
            Item("ArtefactShard", 22, 4, 6), InPlace(100, 150),
            ArtefactOf(Common, 18), ArtefactOf(Rare, 25), ArtefactOf(Epic, 20), ArtefactOf(Legendary, 10), ArtefactOf(Absolute, 5));
    }

    /// <summary>Coins that hardly ever come while there is anything else, and aren't listed.</summary>
    private static GachaPoolItems InPlace(int min, int max) => new() { itemType = Coins, weight = 1, min = min, max = max, gachaInfoProbability = 1 };

    /// <summary>The rules of each kind of thing; the rate is the coins for one that can't be given.</summary>
    private static IEnumerable<GachaItemSettings> ItemSettings()
    {
        // The defaults describe an ordinary thing: it may come repeatedly, scales, and turns into
        // coins when unavailable. Rows name only where they differ.
        GachaItemSettings Row(string kind, float coins, bool repeatable = true, bool scalable = true, bool convert = true) =>
            new() { id = kind, conversionRate = coins, repeatable = repeatable, scalable = scalable, convertIfUnavailable = convert };

        yield return Row(Coins, 1);
        yield return Row(Gems, 20);
        yield return Row("Currency_BattlePoint", 5);
        yield return Row("Currency_LeaderboardPoint", 1);
        var tokens = Row(Tokens, 20, convert: false);
        tokens.onlyWhenLeaderboard = true;
        yield return tokens;
        yield return Row("Energy", 10, scalable: false);
        yield return Row("Shard", 10, convert: false);
        yield return Row("SpecificShard", 10);
        yield return Row("Gub", 500, repeatable: false, convert: false);
        // Unlike "Gub", this one converts: a creature laid out by hand for an early pull can't be
        // swapped for another, so it is worth 500 coins if unavailable.
        yield return Row("SpecificGub", 500, repeatable: false);
        yield return Row("AnyGub", 500, repeatable: false, convert: false);
        // Everything to do with artefacts is held back until their tutorial is done. Whole
        // artefacts are worth 400 coins and don't repeat; dust is worth 5 and shards 15, and both
        // do.
        foreach (var kind in new[] { Dust, "Artefact", "AnyArtefact", "ArtefactShard" })
        {
            var isArtefact = kind is "Artefact" or "AnyArtefact";
            var row = Row(kind, isArtefact ? 400 : kind == Dust ? 5 : 15, repeatable: !isArtefact, convert: false);
            row.onlyAfterArtefactTutorial = true;
            yield return row;
        }
    }

    /// <summary>
    /// Gives one row per pool, tied together by gachaName, with ids such as "Free_coins". The title
    /// is separate from the name, so two chests can share one.
    /// </summary>
    private static IEnumerable<Gachas> Chest(string name, string title, float multiplier, params (string Pool, int Min, int Max)[] pools) =>
        pools.Select(pool => new Gachas
        {
            id = $"{name}_{pool.Pool}",
            gachaName = name,
            multiplier = multiplier,
            visualId = name,
            title = "MRL_STR_CHEST_NAME_" + title,
            poolName = pool.Pool,
            itemsMin = pool.Min,
            itemsMax = pool.Max,
        });

    /// <summary>Luck is how fast the special things of a pool grow likelier while none comes.</summary>
    private static GachaPoolItems[] Pool(string name, float luck, params GachaPoolItems[] items)
    {
        // Ids count from one by position, which keeps two items of the same kind apart, such as
        // "shards_1" and "shards_2". Inserting an item renumbers those after it.
        for (var i = 0; i < items.Length; i++)
        {
            items[i].id = $"{name}_{i + 1}";
            items[i].poolName = name;
        }
        // Luck belongs to the whole pool but is stored on its first row alone, so a pool needs at
        // least one item.
        items[0].luckIncrement = luck;
        ListTrueChances(luck, items);
        return items;
    }

    /// <summary>
    /// Luck brings special things sooner than their weights say. A chest's list tells how often everything really comes, in whole percents.
    /// </summary>
    private static void ListTrueChances(float luck, GachaPoolItems[] items)
    {
        float weight = items.Where(item => item.isLucky > 0).Sum(item => item.weight);
        // Without special items luck changes nothing, and the division by this weight below would
        // fail.
        if (weight == 0)
            return;
        // Includes the coins in place, although they are not listed.
        var rest = items.Sum(item => item.weight) - weight;
        // So many ordinary things come, on average, before a special one.
        var ordinary = 0f;
        var noneYet = 1f;
        // Each draw without a special item makes the next likelier. noneYet is the chance that
        // none has come so far, and summing it gives the expected number of ordinary draws. In
        // "shards", special items weigh 1000 against 9001 with luck 0.5: the factors start at
        // 0.900 and 0.857, and the sum ends near 3.94.
        for (var draw = 0; noneYet > 0.0001f; draw++)
        {
            noneYet *= rest / (rest + weight * (1 + luck * draw));
            ordinary += noneYet;
        }
        var listed = items.Where(item => item.visibleInGachaInto).ToList();
        // A round is the ordinary draws plus one special draw, and items share their part by
        // weight. For "shards" that is 1 / 4.94, so the lucky item lists 20 percent rather than
        // 10, and the ordinary one 80.
        foreach (var item in listed)
            item.gachaInfoProbability = (int)MathF.Round(100 * item.weight / (1 + ordinary) * (item.isLucky > 0 ? 1 / weight : ordinary / rest));
        // Rounding may miss 100 by a little, so the largest entry takes the difference, where it
        // shows least. The list can't be empty here, since special items are made by Item, which
        // marks them visible.
        listed.MaxBy(item => item.gachaInfoProbability)!.gachaInfoProbability += 100 - listed.Sum(item => item.gachaInfoProbability);
    }

    /// <summary>Its weight counts a hundredfold, beside that of coins in place.</summary>
    private static GachaPoolItems Item(string kind, int weight, int min, int max, float lucky = 0) => new()
    {
        itemType = kind, weight = 100 * weight, min = min, max = max, isLucky = lucky, visibleInGachaInto = true, gachaInfoProbability = 100 * weight,
    };

    private static GachaPoolItems GubOf(GubRarity rarity, int weight) => OfRarity("Gub", rarity, weight);

    private static GachaPoolItems ArtefactOf(GubRarity rarity, int weight) => OfRarity("Artefact", rarity, weight);

    /// <summary>
    /// Always a single, lucky thing. Artefacts carry their rarity in gubRarity too.
    /// </summary>
    private static GachaPoolItems OfRarity(string kind, GubRarity rarity, int weight)
    {
        var item = Item(kind, weight, 1, 1, lucky: 1);
        item.gubRarity = rarity.ToString();
        return item;
    }

    /// <summary>
    /// Has no weight or luck, because the pull number alone decides when it comes. It is not marked
    /// visible, so it stays out of the listed chances.
    /// </summary>
    private static GachaPoolItems First(int pull, string kind, GubRaceID race) =>
        new() { predetermined = true, pullNumber = pull, itemType = kind, gubRace = race.ToString(), min = 1, max = 1 };

    private static GachaRaritySettings Rarity(GubRarity rarity, int weight, float count) =>
        new() { id = rarity.ToString(), shardsWeight = weight, shardsCount = count };
}
