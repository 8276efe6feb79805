using QModules.GameConfiguration.ConfigLoader;
using Cast = Mirelo.SpellID;
using Race = Mirelo.GubRaceID;
using static Mirelo.GubRarity;
using static Mirelo.UpgradeID;

namespace Mirelo.Content;

/// <summary>
/// The creatures: what each can cast, what its levels bring, how strong it is. The first
/// level always brings two spells that already say how the creature wants to be played.
/// </summary>
internal static class GubSource
{
    private const int LevelCount = 10;

    private static readonly int[] s_shards = [0, 10, 15, 20, 28, 38, 52, 70, 90, 115];
    private static readonly int[] s_coins = [0, 100, 250, 450, 700, 950, 1250, 1550, 1850, 2200];
    private static readonly int[] s_masteryLevels = [100, 250, 450, 700, 1000, 1350, 1750, 2200, 2700, 3300];

    /// <summary>
    /// A creature. Attack is how many more Gubs it can eat before it shrinks, defence how soon its eaters shrink;
    /// both are given for the first and the last level. Full health makes a child, or makes a giant of it.
    /// Strength is what the creature is worth in the hands of the computer, in points of rating: whoever wins too often in
    /// "bench matches" needs more of it, and then meets others that are trained better.
    /// Who begins larger multiplies less by spells: its children are as large, and fewer of them fit into the circle.
    /// </summary>
    private record Creature(
        Race Race, GubRarity Rarity, string Tribe, Cast AtFullHealth, (int First, int Last) Attack, (int First, int Last) Defence,
        (Cast Spell, int Mana)[] Spells, UpgradeID[][] Levels, int Strength);

    private static readonly Creature[] s_creatures =
    [
        // Good at everything, best at nothing: the one to learn the game with.
        new(Race.Origin, Common, Tribes.Explorer, Cast.Offspring, (6, 14), (1, 6), [(Cast.Offspring, 6), (Cast.Grow, 4), (Cast.Jump, 2), (Cast.Explosion, 5)],
        [
            [UnlockSpellOffspring, UnlockSpellGrow], [UnlockPassiveSlot, DecreaseSpellCostGrow], [UnlockSpellJump], [UnlockActiveSlot, DecreaseSpellCostJump],
            [MultiplierCastRadius, DecreaseSpellCostOffspring], [UnlockSpellExplosion], [UnlockPassiveSlot, DecreaseSpellCostExplosion],
            [DecreaseSpellCostExplosion], [MultiplierSpellGrow, MultiplierCastRadius], [FullManaOnStart],
        ], Strength: -10),
        // Few, but giants, which burst into many when the time has come.
        new(Race.Blob, Common, Tribes.Naturalist, Cast.Grow, (7, 16), (1, 5), [(Cast.Subdivide, 8), (Cast.Grow, 3), (Cast.Shrink, 2), (Cast.Jump, 3)],
        [
            [UnlockSpellSubdivide, UnlockSpellGrow, MultiplierSpellSubdivide], [UnlockPassiveSlot, DecreaseSpellCostGrow], [MultiplierCastRadius], [UnlockActiveSlot, DecreaseSpellCostSubdivide],
            [UnlockSpellShrink], [DecreaseSpellCostShrink], [UnlockPassiveSlot, DecreaseSpellCostSubdivide],
            [UnlockSpellJump], [DecreaseSpellCostJump], [AdditionalSizesOnStart],
        ], Strength: -300),
        // Floods the arena with small ones and throws them ever farther.
        new(Race.Splitter, Common, Tribes.Trickster, Cast.Offspring, (5, 11), (1, 5), [(Cast.Offspring, 6), (Cast.Impulse, 2), (Cast.Mirror, 3), (Cast.Grow, 5)],
        [
            [UnlockSpellOffspring, UnlockSpellImpulse], [UnlockPassiveSlot, UnlockSpellGrow, DecreaseSpellCostOffspring], [UnlockSpellMirror], [UnlockActiveSlot, DecreaseSpellCostImpulse],
            [DecreaseSpellCostMirror, DecreaseSpellCostOffspring], [MultiplierCastRadius], [UnlockPassiveSlot, MultiplierCastRadius],
            [MultiplierSpellGrow], [DecreaseSpellCostGrow], [FullManaOnStart],
        ], Strength: -100),
        // Its shell can't be bitten: towers of turtles hold any hill.
        new(Race.Turtle, Common, Tribes.Naturalist, Cast.Offspring, (5, 10), (3, 12), [(Cast.Offspring, 6), (Cast.Tower, 3), (Cast.Slide, 2), (Cast.Grow, 4)],
        [
            [UnlockSpellOffspring, UnlockSpellTower], [UnlockPassiveSlot, UnlockSpellGrow, DecreaseSpellCostOffspring], [UnlockSpellSlide], [UnlockActiveSlot, DecreaseSpellCostSlide],
            [DecreaseSpellCostOffspring], [DecreaseSpellCostGrow], [UnlockPassiveSlot, MultiplierCastRadius],
            [DecreaseSpellCostTower], [MultiplierSpellGrow], [AdditionalSizesOnStart, FullManaOnStart],
        ], Strength: -115),
        // Every meal heals it, and healed it multiplies: it wants to hunt.
        new(Race.Carnivorous, Rare, Tribes.Misfit, Cast.Offspring, (8, 18), (1, 4), [(Cast.Grow, 3), (Cast.Jump, 2), (Cast.Attract, 5), (Cast.Offspring, 6)],
        [
            [UnlockSpellGrow, UnlockSpellOffspring, DecreaseSpellCostOffspring], [UnlockPassiveSlot, DecreaseSpellCostGrow], [UnlockSpellJump], [UnlockActiveSlot, MultiplierCastRadius],
            [MultiplierSpellJump], [UnlockSpellAttraction], [UnlockPassiveSlot, MultiplierCastRadius],
            [DecreaseSpellCostAttraction, DecreaseSpellCostOffspring], [MultiplierSpellGrow], [FullManaOnStart],
        ], Strength: 150),
        // Light and round, it swells with every breath and bursts upwards.
        new(Race.Balloon, Rare, Tribes.Explorer, Cast.Grow, (6, 14), (1, 5), [(Cast.Grow, 3), (Cast.Subdivide, 5), (Cast.Explosion, 4), (Cast.Jump, 2)],
        [
            [UnlockSpellGrow, UnlockSpellSubdivide, AdditionalSizesOnStart, DecreaseSpellCostGrow], [UnlockPassiveSlot, MultiplierCastRadius], [UnlockSpellExplosion], [UnlockActiveSlot, DecreaseSpellCostSubdivide],
            [DecreaseSpellCostExplosion], [UnlockSpellJump], [UnlockPassiveSlot, MultiplierCastRadius],
            [DecreaseSpellCostExplosion], [MultiplierSpellJump], [FullManaOnStart],
        ], Strength: -440),
        // Falls so slowly that it picks its landing places.
        new(Race.Hover, Rare, Tribes.Explorer, Cast.Offspring, (6, 14), (2, 7), [(Cast.Jump, 1), (Cast.Offspring, 5), (Cast.Explosion, 4), (Cast.Grow, 4)],
        [
            [UnlockSpellJump, UnlockSpellOffspring], [UnlockPassiveSlot, UnlockSpellGrow, DecreaseSpellCostOffspring], [MultiplierSpellJump], [UnlockActiveSlot, DecreaseSpellCostGrow],
            [UnlockSpellExplosion], [DecreaseSpellCostExplosion, MultiplierCastRadius], [UnlockPassiveSlot, MultiplierCastRadius],
            [MultiplierSpellGrow], [DecreaseSpellCostGrow], [FullManaOnStart],
        ], Strength: 70),
        // Slides over its enemies on ice; a slope is a weapon.
        new(Race.Frozen, Rare, Tribes.Naturalist, Cast.Offspring, (7, 15), (2, 7), [(Cast.Slide, 1), (Cast.Offspring, 6), (Cast.Grow, 4), (Cast.Mirror, 3)],
        [
            [UnlockSpellGrow, UnlockSpellOffspring, DecreaseSpellCostOffspring], [UnlockPassiveSlot, DecreaseSpellCostGrow], [UnlockSpellSlide], [UnlockActiveSlot, DecreaseSpellCostGrow],
            [MultiplierCastRadius], [UnlockSpellMirror], [UnlockPassiveSlot, DecreaseSpellCostMirror],
            [MultiplierSpellGrow], [DecreaseSpellCostMirror, MultiplierCastRadius], [FullManaOnStart],
        ], Strength: -50),
        // Leaves slime wherever it hops; whoever sits in it is lost.
        new(Race.Frog, Rare, Tribes.Naturalist, Cast.Offspring, (6, 13), (2, 7), [(Cast.Jump, 2), (Cast.Offspring, 6), (Cast.Impulse, 2), (Cast.Slide, 1)],
        [
            [UnlockSpellJump, UnlockSpellOffspring, AdditionalSizesOnStart], [UnlockPassiveSlot, DecreaseSpellCostOffspring], [UnlockSpellImpulse], [UnlockActiveSlot, DecreaseSpellCostImpulse],
            [MultiplierSpellJump], [UnlockSpellSlide], [UnlockPassiveSlot, MultiplierCastRadius],
            [DecreaseSpellCostJump], [DecreaseSpellCostOffspring], [FullManaOnStart],
        ], Strength: 15),
        // Doesn't kill what it bites but makes it one of its own.
        new(Race.Virus, Epic, Tribes.Misfit, Cast.Offspring, (9, 18), (1, 5), [(Cast.Offspring, 6), (Cast.Attract, 4), (Cast.Slide, 2), (Cast.Fog, 3)],
        [
            [UnlockSpellOffspring, UnlockSpellAttraction, AdditionalSizesOnStart], [UnlockPassiveSlot, DecreaseSpellCostOffspring], [UnlockSpellSlide], [UnlockActiveSlot, DecreaseSpellCostSlide],
            [DecreaseSpellCostAttraction], [UnlockSpellFog], [UnlockPassiveSlot, MultiplierCastRadius],
            [DecreaseSpellCostOffspring], [MultiplierCastRadius], [FullManaOnStart],
        ], Strength: -205),
        // Weak, and deadly to eat: it wins by being eaten.
        new(Race.Poisonous, Epic, Tribes.Misfit, Cast.Offspring, (5, 11), (2, 8), [(Cast.Offspring, 6), (Cast.Attract, 4), (Cast.Explosion, 4), (Cast.Fog, 3)],
        [
            [UnlockSpellOffspring, UnlockSpellAttraction, AdditionalSizesOnStart], [UnlockPassiveSlot, DecreaseSpellCostOffspring], [UnlockSpellExplosion], [UnlockActiveSlot, DecreaseSpellCostAttraction],
            [DecreaseSpellCostOffspring], [UnlockSpellFog], [UnlockPassiveSlot, MultiplierCastRadius],
            [DecreaseSpellCostExplosion], [MultiplierCastRadius], [FullManaOnStart],
        ], Strength: -60),
        // Puffs clouds where it bumps; nobody sees how many are in there.
        new(Race.Smog, Epic, Tribes.Trickster, Cast.Offspring, (6, 14), (2, 7), [(Cast.Fog, 2), (Cast.Offspring, 6), (Cast.Mirror, 3), (Cast.Grow, 4)],
        [
            [UnlockSpellFog, UnlockSpellOffspring], [UnlockPassiveSlot, UnlockSpellGrow, DecreaseSpellCostOffspring], [UnlockSpellMirror], [UnlockActiveSlot, DecreaseSpellCostMirror],
            [DecreaseSpellCostFog], [DecreaseSpellCostGrow], [UnlockPassiveSlot, MultiplierCastRadius],
            [DecreaseSpellCostOffspring], [MultiplierSpellGrow], [FullManaOnStart],
        ], Strength: -135),
        // Swallows whole trees: it rushes for the green and comes back huge.
        new(Race.Glutton, Epic, Tribes.Naturalist, Cast.Grow, (8, 18), (1, 5), [(Cast.Jump, 2), (Cast.Subdivide, 6), (Cast.Grow, 4), (Cast.Attract, 5)],
        [
            [UnlockSpellGrow, UnlockSpellSubdivide, MultiplierSpellSubdivide], [UnlockPassiveSlot, DecreaseSpellCostGrow], [UnlockSpellJump], [UnlockActiveSlot],
            [DecreaseSpellCostJump], [MultiplierSpellJump], [UnlockPassiveSlot, MultiplierCastRadius],
            [UnlockSpellAttraction], [DecreaseSpellCostAttraction], [AdditionalSizesOnStart],
        ], Strength: -270),
        // Pricks whatever touches it, once, and waits for the next one.
        new(Race.Cactus, Epic, Tribes.Misfit, Cast.Offspring, (5, 11), (4, 13), [(Cast.Offspring, 6), (Cast.Explosion, 4), (Cast.Tower, 3), (Cast.Grow, 4)],
        [
            [UnlockSpellOffspring, UnlockSpellExplosion], [UnlockPassiveSlot, UnlockSpellGrow, DecreaseSpellCostOffspring], [UnlockSpellTower, DecreaseSpellCostTower], [UnlockActiveSlot, DecreaseSpellCostTower],
            [DecreaseSpellCostExplosion], [DecreaseSpellCostGrow], [UnlockPassiveSlot, MultiplierCastRadius],
            [DecreaseSpellCostExplosion], [MultiplierCastRadius], [FullManaOnStart],
        ], Strength: -10),
        // Sticks to walls and ceilings until it is told to drop.
        new(Race.Spike, Legendary, Tribes.Explorer, Cast.Offspring, (8, 18), (3, 9), [(Cast.Jump, 2), (Cast.Offspring, 6), (Cast.Tower, 3), (Cast.Explosion, 4)],
        [
            [UnlockSpellJump, UnlockSpellOffspring, AdditionalSizesOnStart], [UnlockPassiveSlot, DecreaseSpellCostOffspring], [UnlockSpellExplosion], [UnlockActiveSlot, DecreaseSpellCostJump],
            [MultiplierSpellJump], [UnlockSpellTower], [UnlockPassiveSlot, MultiplierCastRadius],
            [DecreaseSpellCostOffspring], [UnlockPassiveSlot, MultiplierCastRadius], [FullManaOnStart],
        ], Strength: -50),
        // Slips out of the world when it is in danger, and back behind its enemy.
        new(Race.Ghost, Legendary, Tribes.Trickster, Cast.Offspring, (7, 16), (3, 10), [(Cast.Mirror, 2), (Cast.Offspring, 6), (Cast.Fog, 3), (Cast.Jump, 2)],
        [
            [UnlockSpellMirror, UnlockSpellOffspring, AdditionalSizesOnStart], [UnlockPassiveSlot, DecreaseSpellCostOffspring, MultiplierCastRadius], [UnlockSpellFog], [UnlockActiveSlot, DecreaseSpellCostFog],
            [DecreaseSpellCostMirror], [UnlockSpellJump], [UnlockPassiveSlot, DecreaseSpellCostJump],
            [DecreaseSpellCostOffspring], [UnlockPassiveSlot, MultiplierSpellJump], [MultiplierCastRadius, FullManaOnStart],
        ], Strength: -190),
        // One becomes queen and lays without pause: guard her.
        new(Race.Bee, Legendary, Tribes.Naturalist, Cast.Offspring, (6, 14), (2, 8), [(Cast.Attract, 4), (Cast.Grow, 4), (Cast.Jump, 2), (Cast.Mirror, 3)],
        [
            [UnlockSpellAttraction, UnlockSpellGrow, DecreaseSpellCostGrow], [UnlockPassiveSlot, DecreaseSpellCostAttraction], [UnlockSpellJump], [UnlockActiveSlot, MultiplierCastRadius],
            [DecreaseSpellCostAttraction], [UnlockSpellMirror], [UnlockPassiveSlot, DecreaseSpellCostMirror],
            [MultiplierSpellGrow], [UnlockPassiveSlot], [AdditionalSizesOnStart],
        ], Strength: 180),
        // Throws fire from afar. Nothing else does.
        new(Race.Flame, Absolute, Tribes.Misfit, Cast.Offspring, (8, 19), (3, 10), [(Cast.Explosion, 3), (Cast.Offspring, 6), (Cast.Grow, 4), (Cast.Jump, 2)],
        [
            [UnlockSpellExplosion, UnlockSpellOffspring], [UnlockPassiveSlot, DecreaseSpellCostOffspring], [UnlockSpellGrow, DecreaseSpellCostGrow], [UnlockActiveSlot, DecreaseSpellCostGrow],
            [DecreaseSpellCostExplosion], [UnlockSpellJump], [UnlockPassiveSlot, MultiplierCastRadius],
            [DecreaseSpellCostOffspring], [UnlockPassiveSlot, MultiplierSpellGrow], [FullManaOnStart],
        ], Strength: 45),
    ];

    public static void Fill(ConfigData config)
    {
        config.gubs = [.. s_creatures.Select(Gub)];
        config.gubsLevels = [.. s_creatures.SelectMany(Levels)];
        config.gubsSpells = [.. s_creatures.SelectMany(Spells)];
        config.spells =
        [
            Spell(Cast.Offspring, 0.54f), Spell(Cast.Impulse, 1.4f), Spell(Cast.Grow, 1.1f), Spell(Cast.Explosion, 1.3f),
            Spell(Cast.Jump, 1.4f), Spell(Cast.Slide, 1.5f), Spell(Cast.Subdivide, 1.5f), Spell(Cast.Tower, 1.6f),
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
            // In a person's hands the first one wins less than any other, by far more than a level or two.
            upgradeRatingBase = (creature.Race == Race.Origin ? 100 : 200) + 20 * rarity,
            updateRatingGrowth = 50,
            aiSkill = 1000 + creature.Strength,
            aiUpgradeRatingBase = 200,
            aiUpdateRatingGrowth = 50,
            aiArtefactRating = 30,
            tribe = creature.Tribe,
            // What does nothing for it: one swallows trees whole, the other turns over what it could eat.
            bannedArtefactsMatchmaking = creature.Race switch
            {
                Race.Glutton => [ArtefactEffectIds.CHOMPET],
                Race.Virus => [ArtefactEffectIds.CARNIVOROUS],
                _ => [],
            },
        };
    }

    private static IEnumerable<GubsLevels> Levels(Creature creature)
    {
        var rarity = (int)creature.Rarity;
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
                shardsRequired = s_shards[i] * (10 - rarity) / 10,
                upgradeCost = s_coins[i] * (8 + rarity) / 8,
                maxMasteryLevel = i + 1,
                upgradeIds = upgrades,
                attack = attack,
                defence = defence,
                power = i == 0 ? 40 + 10 * rarity : 10,
                nightmareUpgradeIds = [.. upgrades],
                nightmareAttack = attack + (i % 3 == 0 ? 1 : 0),
                nightmareDefence = defence + (i % 3 == 0 ? 1 : 0),
                nightmarePower = i == 0 ? 60 + 10 * rarity : 13,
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

    private static Spells Spell(Cast spell, float radius) => new()
    {
        id = spell.ToString(),
        titleStrId = "MRL_STR_SPELL_TITLE_" + spell.ToString().ToUpperInvariant(),
        descriptionStrId = "MRL_STR_SPELL_DESCRIPTION_" + spell.ToString().ToUpperInvariant(),
        aoeModifier = radius,
        onCastStrId = "MRL_STR_SPELL_ON_CAST_" + spell.ToString().ToUpperInvariant(),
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
