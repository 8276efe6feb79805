using QModules.GameConfiguration.ConfigLoader;
using Cast = Mirelo.SpellID;
using Race = Mirelo.GubRaceID;
using static Mirelo.GubRarity;
using static Mirelo.UpgradeID;

namespace Mirelo.Content;

/// <summary>
/// The eighteen creatures: what each can cast, what its levels bring, how strong it is. The first
/// level always brings two spells that already say how the creature wants to be played.
/// </summary>
internal static class GubSource
{
    private const int LevelCount = 10;

    private static readonly int[] s_shards = [0, 10, 20, 35, 55, 80, 110, 150, 200, 260];
    private static readonly int[] s_coins = [0, 100, 250, 500, 900, 1500, 2300, 3400, 4800, 6500];
    private static readonly int[] s_masteryLevels = [100, 250, 450, 700, 1000, 1350, 1750, 2200, 2700, 3300];

    /// <summary>
    /// A creature. Attack is how many more Gubs it can eat before it shrinks, defence how soon its eaters shrink;
    /// both are given for the first and the last level. Full health makes a child, or makes a giant of it.
    /// </summary>
    private record Creature(
        Race Race, GubRarity Rarity, string Tribe, Cast AtFullHealth, (int First, int Last) Attack, (int First, int Last) Defence,
        (Cast Spell, int Mana)[] Spells, UpgradeID[][] Levels);

    private static readonly Creature[] s_creatures =
    [
        // Good at everything, best at nothing: the one to learn the game with.
        new(Race.Origin, Common, Tribes.Explorer, Cast.Offspring, (4, 12), (1, 6), [(Cast.Offspring, 4), (Cast.Grow, 4), (Cast.Jump, 2), (Cast.Explosion, 5)],
        [
            [UnlockSpellOffspring, UnlockSpellGrow], [UnlockPassiveSlot], [UnlockSpellJump], [UnlockActiveSlot], [DecreaseSpellCostOffspring],
            [UnlockSpellExplosion], [UnlockPassiveSlot], [MultiplierCastRadius], [MultiplierSpellGrow], [AdditionalSizesOnStart],
        ]),
        // Few, but giants, which burst into many when the time has come.
        new(Race.Blob, Common, Tribes.Naturalist, Cast.Grow, (5, 14), (1, 5), [(Cast.Subdivide, 4), (Cast.Grow, 3), (Cast.Shrink, 2), (Cast.Jump, 3)],
        [
            [UnlockSpellSubdivide, UnlockSpellGrow], [UnlockPassiveSlot], [DecreaseSpellCostSubdivide], [UnlockActiveSlot], [UnlockSpellShrink],
            [MultiplierSpellSubdivide], [UnlockPassiveSlot], [UnlockSpellJump], [MultiplierSpellGrow], [AdditionalSizesOnStart],
        ]),
        // Floods the arena with small ones and throws them ever farther.
        new(Race.Splitter, Common, Tribes.Trickster, Cast.Offspring, (3, 9), (1, 5), [(Cast.Offspring, 3), (Cast.Impulse, 2), (Cast.Mirror, 3), (Cast.Grow, 5)],
        [
            [UnlockSpellOffspring, UnlockSpellImpulse], [UnlockPassiveSlot], [UnlockSpellMirror], [UnlockActiveSlot], [DecreaseSpellCostOffspring],
            [FullManaOnStart], [UnlockPassiveSlot], [UnlockSpellGrow], [MultiplierCastRadius], [DecreaseSpellCostMirror],
        ]),
        // Its shell can't be bitten: towers of turtles hold any hill.
        new(Race.Turtle, Common, Tribes.Naturalist, Cast.Offspring, (3, 8), (3, 12), [(Cast.Offspring, 4), (Cast.Tower, 3), (Cast.Slide, 2), (Cast.Grow, 4)],
        [
            [UnlockSpellOffspring, UnlockSpellTower], [UnlockPassiveSlot], [UnlockSpellSlide], [UnlockActiveSlot], [DecreaseSpellCostTower],
            [UnlockSpellGrow], [UnlockPassiveSlot], [DecreaseSpellCostOffspring], [MultiplierSpellGrow], [AdditionalSizesOnStart],
        ]),
        // Every meal heals it, and healed it multiplies: it wants to hunt.
        new(Race.Carnivorous, Rare, Tribes.Misfit, Cast.Offspring, (6, 16), (1, 4), [(Cast.Grow, 3), (Cast.Jump, 2), (Cast.Attract, 5), (Cast.Offspring, 5)],
        [
            [UnlockSpellGrow, UnlockSpellJump], [UnlockPassiveSlot], [UnlockSpellAttraction], [UnlockActiveSlot], [MultiplierSpellJump],
            [UnlockSpellOffspring], [UnlockPassiveSlot], [DecreaseSpellCostAttraction], [MultiplierSpellGrow], [FullManaOnStart],
        ]),
        // Light and round, it swells with every breath and bursts upwards.
        new(Race.Balloon, Rare, Tribes.Explorer, Cast.Grow, (4, 12), (1, 5), [(Cast.Grow, 3), (Cast.Subdivide, 4), (Cast.Explosion, 4), (Cast.Jump, 2)],
        [
            [UnlockSpellGrow, UnlockSpellSubdivide], [UnlockPassiveSlot], [UnlockSpellExplosion], [UnlockActiveSlot], [MultiplierSpellSubdivide],
            [UnlockSpellJump], [UnlockPassiveSlot], [DecreaseSpellCostSubdivide], [DecreaseSpellCostExplosion], [AdditionalSizesOnStart],
        ]),
        // Falls so slowly that it picks its landing places.
        new(Race.Hover, Rare, Tribes.Explorer, Cast.Offspring, (4, 12), (2, 7), [(Cast.Jump, 1), (Cast.Offspring, 4), (Cast.Explosion, 4), (Cast.Grow, 4)],
        [
            [UnlockSpellJump, UnlockSpellOffspring], [UnlockPassiveSlot], [MultiplierSpellJump], [UnlockActiveSlot], [UnlockSpellExplosion],
            [DecreaseSpellCostOffspring], [UnlockPassiveSlot], [UnlockSpellGrow], [MultiplierCastRadius], [FullManaOnStart],
        ]),
        // Slides over its enemies on ice; a slope is a weapon.
        new(Race.Frozen, Rare, Tribes.Naturalist, Cast.Offspring, (5, 13), (2, 7), [(Cast.Slide, 1), (Cast.Offspring, 4), (Cast.Grow, 4), (Cast.Mirror, 3)],
        [
            [UnlockSpellSlide, UnlockSpellOffspring], [UnlockPassiveSlot], [UnlockSpellGrow], [UnlockActiveSlot], [DecreaseSpellCostOffspring],
            [UnlockSpellMirror], [UnlockPassiveSlot], [MultiplierSpellGrow], [DecreaseSpellCostMirror], [AdditionalSizesOnStart],
        ]),
        // Leaves slime wherever it hops; whoever sits in it is lost.
        new(Race.Frog, Rare, Tribes.Naturalist, Cast.Offspring, (4, 11), (2, 7), [(Cast.Jump, 2), (Cast.Offspring, 4), (Cast.Impulse, 2), (Cast.Slide, 2)],
        [
            [UnlockSpellJump, UnlockSpellOffspring], [UnlockPassiveSlot], [UnlockSpellImpulse], [UnlockActiveSlot], [MultiplierSpellJump],
            [UnlockSpellSlide], [UnlockPassiveSlot], [DecreaseSpellCostJump], [DecreaseSpellCostOffspring], [FullManaOnStart],
        ]),
        // Doesn't kill what it bites but makes it one of its own.
        new(Race.Virus, Epic, Tribes.Misfit, Cast.Offspring, (5, 14), (1, 5), [(Cast.Offspring, 5), (Cast.Attract, 4), (Cast.Slide, 2), (Cast.Fog, 3)],
        [
            [UnlockSpellOffspring, UnlockSpellAttraction], [UnlockPassiveSlot], [UnlockSpellSlide], [UnlockActiveSlot], [DecreaseSpellCostAttraction],
            [UnlockSpellFog], [UnlockPassiveSlot], [DecreaseSpellCostOffspring], [MultiplierCastRadius], [AdditionalSizesOnStart],
        ]),
        // Weak, and deadly to eat: it wins by being eaten.
        new(Race.Poisonous, Epic, Tribes.Misfit, Cast.Offspring, (3, 9), (2, 8), [(Cast.Offspring, 3), (Cast.Shrink, 2), (Cast.Explosion, 4), (Cast.Fog, 3)],
        [
            [UnlockSpellOffspring, UnlockSpellShrink], [UnlockPassiveSlot], [UnlockSpellExplosion], [UnlockActiveSlot], [DecreaseSpellCostOffspring],
            [UnlockSpellFog], [UnlockPassiveSlot], [DecreaseSpellCostExplosion], [MultiplierCastRadius], [FullManaOnStart],
        ]),
        // Puffs clouds where it bumps; nobody sees how many are in there.
        new(Race.Smog, Epic, Tribes.Trickster, Cast.Offspring, (4, 12), (2, 7), [(Cast.Fog, 2), (Cast.Offspring, 4), (Cast.Mirror, 3), (Cast.Grow, 4)],
        [
            [UnlockSpellFog, UnlockSpellOffspring], [UnlockPassiveSlot], [UnlockSpellMirror], [UnlockActiveSlot], [DecreaseSpellCostFog],
            [UnlockSpellGrow], [UnlockPassiveSlot], [DecreaseSpellCostOffspring], [MultiplierSpellGrow], [AdditionalSizesOnStart],
        ]),
        // Swallows whole trees: it rushes for the green and comes back huge.
        new(Race.Glutton, Epic, Tribes.Naturalist, Cast.Grow, (6, 16), (1, 5), [(Cast.Jump, 2), (Cast.Subdivide, 4), (Cast.Grow, 4), (Cast.Attract, 5)],
        [
            [UnlockSpellJump, UnlockSpellSubdivide], [UnlockPassiveSlot], [UnlockSpellGrow], [UnlockActiveSlot], [MultiplierSpellSubdivide],
            [MultiplierSpellJump], [UnlockPassiveSlot], [UnlockSpellAttraction], [DecreaseSpellCostSubdivide], [AdditionalSizesOnStart],
        ]),
        // Pricks whatever touches it, once, and waits for the next one.
        new(Race.Cactus, Epic, Tribes.Misfit, Cast.Offspring, (3, 9), (4, 13), [(Cast.Offspring, 4), (Cast.Explosion, 4), (Cast.Tower, 3), (Cast.Grow, 4)],
        [
            [UnlockSpellOffspring, UnlockSpellExplosion], [UnlockPassiveSlot], [UnlockSpellTower], [UnlockActiveSlot], [DecreaseSpellCostExplosion],
            [UnlockSpellGrow], [UnlockPassiveSlot], [DecreaseSpellCostOffspring], [MultiplierCastRadius], [AdditionalSizesOnStart],
        ]),
        // Sticks to walls and ceilings until it is told to drop.
        new(Race.Spike, Legendary, Tribes.Explorer, Cast.Offspring, (6, 16), (3, 9), [(Cast.Jump, 2), (Cast.Offspring, 4), (Cast.Tower, 3), (Cast.Explosion, 4)],
        [
            [UnlockSpellJump, UnlockSpellOffspring], [UnlockPassiveSlot], [UnlockSpellExplosion], [UnlockActiveSlot], [MultiplierSpellJump],
            [UnlockSpellTower], [UnlockPassiveSlot], [DecreaseSpellCostOffspring], [UnlockPassiveSlot], [FullManaOnStart],
        ]),
        // Slips out of the world when it is in danger, and back behind its enemy.
        new(Race.Ghost, Legendary, Tribes.Trickster, Cast.Offspring, (5, 14), (3, 10), [(Cast.Mirror, 2), (Cast.Offspring, 4), (Cast.Fog, 3), (Cast.Shrink, 2)],
        [
            [UnlockSpellMirror, UnlockSpellOffspring], [UnlockPassiveSlot], [UnlockSpellFog], [UnlockActiveSlot], [DecreaseSpellCostMirror],
            [UnlockSpellShrink], [UnlockPassiveSlot], [DecreaseSpellCostOffspring], [UnlockPassiveSlot], [MultiplierCastRadius],
        ]),
        // One becomes queen and lays without pause: guard her.
        new(Race.Bee, Legendary, Tribes.Naturalist, Cast.Offspring, (4, 12), (2, 8), [(Cast.Attract, 4), (Cast.Grow, 3), (Cast.Jump, 2), (Cast.Mirror, 3)],
        [
            [UnlockSpellAttraction, UnlockSpellGrow], [UnlockPassiveSlot], [UnlockSpellJump], [UnlockActiveSlot], [DecreaseSpellCostAttraction],
            [UnlockSpellMirror], [UnlockPassiveSlot], [MultiplierSpellGrow], [UnlockPassiveSlot], [AdditionalSizesOnStart],
        ]),
        // Throws fire from afar. Nothing else does.
        new(Race.Flame, Absolute, Tribes.Misfit, Cast.Offspring, (6, 17), (3, 10), [(Cast.Explosion, 3), (Cast.Offspring, 4), (Cast.Grow, 4), (Cast.Jump, 2)],
        [
            [UnlockSpellExplosion, UnlockSpellOffspring], [UnlockPassiveSlot], [UnlockSpellGrow], [UnlockActiveSlot], [DecreaseSpellCostExplosion],
            [UnlockSpellJump], [UnlockPassiveSlot], [MultiplierSpellGrow], [UnlockPassiveSlot], [FullManaOnStart],
        ]),
    ];

    public static void Fill(ConfigData config)
    {
        config.gubs = [.. s_creatures.Select(Gub)];
        config.gubsLevels = [.. s_creatures.SelectMany(Levels)];
        config.gubsSpells = [.. s_creatures.SelectMany(Spells)];
        config.spells =
        [
            Spell(Cast.Offspring, 1.2f), Spell(Cast.Impulse, 1.4f, "MRL_STR_SPELL_ON_CAST_IMPULSE"), Spell(Cast.Grow, 1.1f), Spell(Cast.Explosion, 1.3f),
            Spell(Cast.Jump, 1.4f), Spell(Cast.Slide, 1.5f, "MRL_STR_SPELL_ON_CAST_SLIDE"), Spell(Cast.Subdivide, 1.1f), Spell(Cast.Tower, 1.6f),
            Spell(Cast.Attract, 1.1f), Spell(Cast.Fog, 1.6f), Spell(Cast.Mirror, 1.6f), Spell(Cast.Shrink, 1.2f),
        ];
        config.gubRarities = [.. Enum.GetValues<GubRarity>().Select(Rarity)];
        config.offersDistributionWeight = [.. s_creatures.Select(c => new OffersDistributionWeight { id = c.Race.ToString(), weight = 100 })];
    }

    private static Gubs Gub(Creature creature)
    {
        var name = creature.Race.ToString().ToUpperInvariant();
        var rarity = (int)creature.Rarity;
        return new Gubs
        {
            id = creature.Race.ToString(),
            startsUnlocked = creature.Race == Race.Origin,
            analyticsName = "gub_" + creature.Race.ToString().ToLowerInvariant(),
            titleStrId = "MRL_STR_GUB_TITLE_" + name,
            descriptionStrId = "MRL_STR_GUB_DESCRIPTION_" + name,
            descriptionShortStrId = (creature.Race == Race.Origin ? "MRL_STR_GUB_DESCRIPTION_" : "MRL_STR_NEW_GUB_DESCRIPTION_") + name,
            rarity = creature.Rarity.ToString(),
            spellCastedOnMaxHp = creature.AtFullHealth.ToString(),
            masteryLevels = [.. s_masteryLevels],
            maxLevel = LevelCount,
            upgradeRatingBase = 200 + 20 * rarity,
            updateRatingGrowth = 50,
            aiSkill = 900 + 40 * rarity,
            aiUpgradeRatingBase = 200,
            aiUpdateRatingGrowth = 80,
            aiArtefactRating = 30,
            tribe = creature.Tribe,
        };
    }

    private static IEnumerable<GubsLevels> Levels(Creature creature)
    {
        var isRare = (int)creature.Rarity;
        for (var i = 0; i < LevelCount; i++)
        {
            var attack = Gain(creature.Attack, i);
            var defence = Gain(creature.Defence, i);
            var upgrades = creature.Levels[i].Select(upgrade => upgrade.ToString()).ToList();
            yield return new GubsLevels
            {
                id = $"{creature.Race}{i + 1}",
                level = i + 1,
                gubId = creature.Race.ToString(),
                // Rare creatures find fewer shards on their way, and cost more to train.
                shardsRequired = s_shards[i] * (10 - isRare) / 10,
                upgradeCost = s_coins[i] * (4 + isRare) / 4,
                maxMasteryLevel = i + 1,
                upgradeIds = upgrades,
                attack = attack,
                defence = defence,
                power = i == 0 ? 40 + 10 * isRare : 10,
                nightmareUpgradeIds = [.. upgrades],
                nightmareAttack = attack + (i % 3 == 0 ? 1 : 0),
                nightmareDefence = defence + (i % 3 == 0 ? 1 : 0),
                nightmarePower = i == 0 ? 60 + 10 * isRare : 13,
            };
        }
    }

    /// <summary>What a level adds, so that all levels together run evenly from the first value to the last.</summary>
    private static int Gain((int First, int Last) value, int level)
    {
        int At(int index) => value.First + (value.Last - value.First) * index / (LevelCount - 1);
        return level == 0 ? value.First : At(level) - At(level - 1);
    }

    private static IEnumerable<GubsSpells> Spells(Creature creature) => creature.Spells.Select((spell, index) => new GubsSpells
    {
        id = $"{creature.Race}{index + 1}",
        raceId = creature.Race.ToString(),
        spellId = spell.Spell.ToString(),
        manaCost = spell.Mana,
        nightmareManaCost = Math.Max(1, spell.Mana - 1),
    });

    private static Spells Spell(Cast spell, float radius, string onCast = "") => new()
    {
        id = spell.ToString(),
        titleStrId = "MRL_STR_SPELL_TITLE_" + spell.ToString().ToUpperInvariant(),
        descriptionStrId = "MRL_STR_SPELL_DESCRIPTION_" + spell.ToString().ToUpperInvariant(),
        aoeModifier = radius,
        onCastStrId = onCast,
        analyticsName = spell.ToString().ToLowerInvariant(),
    };

    private static GubRarities Rarity(GubRarity rarity) => new()
    {
        id = rarity.ToString(),
        rarity = rarity.ToString(),
        analyticsName = rarity.ToString().ToLowerInvariant(),
        titleStrId = $"MRL_STR_RARITY_{(int)rarity + 1}",
        visualNumberStars = (int)rarity + 1,
    };
}
