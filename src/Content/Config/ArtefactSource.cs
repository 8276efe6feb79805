/*
 * Turns two compact tables, one for active and one for passive artefacts, into the rows of the
 * game configuration. Fill first writes the artefact rows, then derives the chest and offer
 * weights from them, so that order matters. The Levels overloads expand each table entry into one
 * progression row per level, sharing Level for ids, prices and power. Rarity drives much of the
 * arithmetic through its enum number, so reordering GubRarity would shift prices, weights and
 * level requirements.
 */
using QModules.GameConfiguration.ConfigLoader;
using QModules.GameConfiguration.SpecialTypes;
using static Mirelo.ArtefactEffectIds;
using static Mirelo.GubRarity;

namespace Mirelo.Content;

/// <summary>
/// The artefacts, one for each effect, with five levels. The figures of a level say what the effect
/// makes of them: seconds, strikes, sizes, or shares of one.
/// </summary>
internal static class ArtefactSource
{
    /// <summary>
    /// Base prices by zero-based level, before rarity is applied in Level. The first is 0, as level
    /// one costs nothing. Both arrays need an entry for each level in the tables, or Level runs out
    /// of range.
    /// </summary>
    private static readonly int[] s_shards = [0, 5, 8, 18, 32];
    private static readonly int[] s_dust = [0, 40, 70, 120, 200];

    /// <summary>
    /// Wait becomes the initial cooldown and Pause the repeated one. First and Second become the
    /// two custom parameters, and what they mean depends on the effect.
    /// </summary>
    private record Active(string Effect, GubRarity Rarity, string Tribe, int Wait, int Pause, (float First, float Second, int Uses)[] Levels);

    /// <summary>
    /// Second is a step per level, not a fixed figure: the 5 of CARNIVOROUS becomes 5, 10, 15, 20
    /// and 25.
    /// </summary>
    private record Passive(string Effect, GubRarity Rarity, string Tribe, float[] Levels, float Second = 0);

    private static readonly Active[] s_active =
    [
        new(LIGHTNING, Common, Tribes.None, 35, 25, [(1, 0, 1), (2, 0, 1), (2, 0, 2), (3, 0, 2), (4, 0, 2)]),
        new(REPEL, Common, Tribes.None, 10, 20, [(1.5f, 20, 2), (1.8f, 20, 2), (1.8f, 25, 2), (2.1f, 25, 2), (2.1f, 25, 3)]),
        new(SUNDEL, Common, Tribes.Explorer, 5, 30, [(8, 0, 1), (10, 0, 1), (12, 0, 1), (14, 0, 1), (16, 0, 1)]),
        new(GUB_RAIN, Rare, Tribes.Explorer, 15, 20, [(1.2f, 0, 1), (1.4f, 0, 1), (1.4f, 0, 2), (1.6f, 0, 2), (1.8f, 0, 2)]),
        new(LEVITATE, Rare, Tribes.Trickster, 15, 25, [(12, 0, 1), (13, 0, 1), (13, 0, 2), (14, 0, 2), (15, 0, 2)]),
        new(BLORVA, Rare, Tribes.Naturalist, 10, 20, [(2, 8, 1), (2.5f, 8, 1), (2.5f, 10, 1), (2.5f, 10, 2), (3, 10, 2)]),
        // The water begins four and a half below the lowest hollow, and the lowest home lies a good two above that.
        new(FLOOD, Rare, Tribes.Misfit, 30, 40, [(11, 0, 1), (11.5f, 0, 1), (12, 0, 1), (12.5f, 0, 1), (13, 0, 1)]),
        new(TRANQUILITY, Epic, Tribes.None, 20, 30, [(5, 0, 1), (6, 0, 1), (7, 0, 1), (7, 0, 2), (8, 0, 2)]),
        new(MERGE, Legendary, Tribes.None, 15, 25, [(1.5f, 0, 1), (1.5f, 1, 1), (1.8f, 1, 1), (1.8f, 1, 2), (1.8f, 2, 2)]),
        new(METEOR_SHOWER, Absolute, Tribes.None, 30, 40, [(4, 0, 1), (5, 0, 1), (6, 0, 1), (7, 0, 1), (8, 0, 1)]),
    ];

    /// <summary>
    /// The shares of JUMPSTART fit the maximum mana of 8 in BattleSource: 0.25 gives 2 points and
    /// 0.375 gives 3. With another maximum they may no longer come out whole.
    /// </summary>
    private static readonly Passive[] s_passive =
    [
        new(METABOLISM, Common, Tribes.None, [0.1f, 0.12f, 0.14f, 0.16f, 0.18f]),
        new(RAW_POWER, Common, Tribes.None, [1, 2, 3, 4, 5]),
        new(DEFENSE, Common, Tribes.None, [1, 2, 3, 4, 5]),
        new(CHOMPET, Common, Tribes.Naturalist, [0.15f, 0.25f, 0.35f, 0.45f, 0.6f]),
        new(SWIMMER, Common, Tribes.Explorer, [3, 4, 5, 6, 8]),
        new(SORCERER, Rare, Tribes.None, [0.1f, 0.14f, 0.18f, 0.22f, 0.28f]),
        new(JUMPY, Rare, Tribes.Trickster, [0.1f, 0.2f, 0.3f, 0.4f, 0.5f]),
        new(LIGHTWEIGHT, Rare, Tribes.Explorer, [0.1f, 0.15f, 0.2f, 0.25f, 0.3f]),
        new(HEAVYWEIGHT, Rare, Tribes.Misfit, [0.15f, 0.25f, 0.35f, 0.45f, 0.55f]),
        new(CASTER, Epic, Tribes.None, [0.06f, 0.1f, 0.14f, 0.18f, 0.24f]),
        new(JUMPSTART, Epic, Tribes.None, [0.25f, 0.375f, 0.5f, 0.625f, 0.75f]), // of the full mana, in whole points
        new(CARNIVOROUS, Epic, Tribes.Misfit, [10, 10, 10, 10, 10], 5),
        new(MANABANK, Legendary, Tribes.None, [1, 2, 3, 4, 5]),
        new(CHEATER, Absolute, Tribes.None, [2, 3, 4, 5, 6]),
    ];

    public static void Fill(ConfigData config)
    {
        config.artefacts =
        [
            .. s_active.Select(a => Artefact(a.Effect, a.Rarity, a.Tribe, isActive: true)),
            .. s_passive.Select(p => Artefact(p.Effect, p.Rarity, p.Tribe, isActive: false)),
        ];
        // The element type picks the overload of Levels. Ten active and fourteen passive artefacts
        // with five levels each make 120 rows.
        config.artefactProgression = [.. s_active.SelectMany(Levels), .. s_passive.SelectMany(Levels)];
        config.gachaArtefactSettings = [.. config.artefacts.Select(a => new GachaArtefactSettings { id = a.id, weight = Weight(a) })];
        // Offers ignore rarity: each artefact weighs the same here, unlike in the chests.
        config.artefactOffersDistributionWeight = [.. config.artefacts.Select(a => new ArtefactOffersDistributionWeight { id = a.id, weight = 100 })];
        config.gachaArtefactRaritySettings =
        [
            Rarity(Common, 100, 1), Rarity(Rare, 70, 0.8f), Rarity(Epic, 45, 0.6f), Rarity(Legendary, 25, 0.5f), Rarity(Absolute, 15, 0.4f),
        ];
        // The passive and the active matchmaking weights each add up to 100, so they can be read
        // as percentages. The two tutorial examples are one active and one passive artefact.
        config.artefactSettings =
        [
            new ArtefactSettings
            {
                id = "main",
                featureUnlockIsland = MapSource.IslandId(3),
                featureUnlockWorld = 3,
                featureUnlockTrophies = 600,
                initialArtefact = METABOLISM,
                initialArtefactShards = 8,
                initialMagicCurrency = 50,
                tutorialSlotExample1 = LIGHTNING,
                tutorialSlotExample2 = METABOLISM,
                levelsToBotsUsingArtefacts = 1,
                matchmakingArtefactCommonWeightPassive = 60,
                matchmakingArtefactRareWeightPassive = 25,
                matchmakingArtefactEpicWeightPassive = 10,
                matchmakingArtefactLegendaryWeightPassive = 4,
                matchmakingArtefactAbsoluteWeightPassive = 1,
                matchmakingArtefactCommonWeightActive = 60,
                matchmakingArtefactRareWeightActive = 25,
                matchmakingArtefactEpicWeightActive = 10,
                matchmakingArtefactLegendaryWeightActive = 4,
                matchmakingArtefactAbsoluteWeightActive = 1,
            },
        ];
    }

    private static Artefacts Artefact(string effect, GubRarity rarity, string tribe, bool isActive)
    {
        // Text keys are built from the effect id, so a new artefact needs texts under these names.
        // UPGRADE2 is given just to the effects whose second figure changes between levels; extend
        // that list when another one's does.
        var name = "MRL_STR_ARTEFACT_" + effect.ToUpperInvariant();
        return new Artefacts
        {
            id = effect,
            active = isActive,
            rarity = rarity.ToString(),
            tribe = tribe,
            efffectId = effect,
            minGubLevel = 1 + (int)rarity,
            nameStringId = name + "_NAME",
            descriptionStringId = name + "_DESCRIPTION",
            statsStringId = name + "_STATS",
            statsUpgrade1StringId = effect == CARNIVOROUS ? "" : name + "_UPGRADE1", // only its second figure grows
            statsUpgrade2StringId = effect is BLORVA or MERGE or REPEL or CARNIVOROUS ? name + "_UPGRADE2" : "",
        };
    }

    /// <summary>
    /// Halves the weight with each step of rarity, dropping fractions: number 2 gives 25 and number
    /// 3 gives 12. Parsing works because Artefact stored the enum's own name.
    /// </summary>
    private static int Weight(Artefacts artefact) => 100 >> (int)Enum.Parse<GubRarity>(artefact.rarity);

    private static IEnumerable<ArtefactProgression> Levels(Active artefact) => artefact.Levels.Select((level, i) =>
    {
        var row = Level(artefact.Effect, i, artefact.Rarity);
        row.customParam1 = level.First;
        row.customParam2 = level.Second;
        row.numberOfUses = level.Uses;
        row.initialCooldown = new Duration(artefact.Wait);
        row.repeatedCooldown = new Duration(artefact.Pause);
        return row;
    });

    /// <summary>
    /// Uses and cooldowns are left unset, as they come only from the active table.
    /// </summary>
    private static IEnumerable<ArtefactProgression> Levels(Passive artefact) => artefact.Levels.Select((value, i) =>
    {
        var row = Level(artefact.Effect, i, artefact.Rarity);
        row.customParam1 = value;
        row.customParam2 = artefact.Second * (i + 1);
        return row;
    });

    /// <summary>
    /// Takes a zero-based level but writes ids and levels from one. Multiplying before dividing
    /// keeps the integer rounding to the end. For level index 4 and rarity number 3, shards cost 32
    /// * 7 / 10 = 22, dust 200 * 7 / 4 = 350, and power grows by 5 + 20 + 15 = 40. Rarer artefacts
    /// thus need fewer shards but more dust.
    /// </summary>
    private static ArtefactProgression Level(string artefact, int level, GubRarity rarity) => new()
    {
        id = $"{artefact}{level + 1}",
        artefactId = artefact,
        level = level + 1,
        upgradePriceShards = s_shards[level] * (10 - (int)rarity) / 10,
        upgradePriceMagicCurrency = s_dust[level] * (4 + (int)rarity) / 4,
        powerIncrease = 5 + 5 * level + 5 * (int)rarity,
    };

    private static GachaArtefactRaritySettings Rarity(GubRarity rarity, int weight, float count) =>
        new() { id = rarity.ToString(), shardsWeight = weight, shardsCount = count };
}
