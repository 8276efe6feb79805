/*
 * Sets up the game for the progress tests: it swaps in small worlds and tables, offers short ways
 * to the hub's parts, and builds rows for tests that need more. A test changes Config, Worlds or
 * the tutorials first and then applies them, because what has been loaded doesn't follow by
 * itself. Restart ends the game and loads the same configuration again, so only saved data is
 * carried over. Dispose puts back each asset that Replace has swapped.
 */
using QModules.GameConfiguration.ConfigLoader;

namespace Mirelo.Tests;

/// <summary>
/// A player with a small configuration: Origin owned from the start, Virus (rare) and Frog (common), three levels of
/// ladder that each test may change before it touches the hub.
/// </summary>
public abstract class ProgressTest : GameTest
{
    /// <summary>
    /// Registrations in Resources are shared and outlast a test, so the originals are kept here
    /// until Dispose.
    /// </summary>
    private readonly List<(string Path, object Original)> m_replaced = [];

    /// <summary>
    /// xUnit makes a new object for each test, so a test may change these tables without touching
    /// another's.
    /// </summary>
    protected readonly ConfigData Config = MakeConfig();

    /// <summary>Worlds of 100, 200 and 300 trophies, without milestones.</summary>
    protected readonly List<WorldSettings> Worlds =
    [
        new() { worldID = WorldID.TutorialWorld, trophiesToComplete = 100 },
        new() { worldID = WorldID.LevelOne, trophiesToComplete = 200 },
        new() { worldID = WorldID.LevelTwo, trophiesToComplete = 300 },
    ];

    protected ProgressTest()
    {
        // Registers a copy of the list. A later change to Worlds has no effect until the database
        // is registered again.
        Replace("Settings/Worlds/WorldsDatabase", new WorldsDatabase { allWorlds = [.. Worlds] });
        UseTheConfig();
    }

    /// <summary>
    /// These are read anew at each use, so after a restart they lead to the new game. A test that
    /// keeps one in a variable would go on with the old one.
    /// </summary>
    protected static MetagameInfo Hub => MetagameInfo.Instance;
    protected static PlayerProgressManager Progress => Hub.PlayerProgress;
    protected static PlayerProgressData Document => Progress.PlayerProgressData;
    protected static CurrencyManager Wallet => Hub.CurrencyManager;
    protected static GubsDataProxy Gubs => Hub.GubsData;
    protected static string SavedText => Preferences.GetString(PreferenceKeys.PlayerProgressData);

    public override void Dispose()
    {
        // The originals return before the base class cleans up, and later tests find the usual
        // assets again.
        foreach (var (path, original) in m_replaced)
            Resources.Register(path, () => original);
        base.Dispose();
    }

    /// <summary>Ends the game and starts it again with what was saved.</summary>
    protected void Restart()
    {
        // The configuration has to be loaded again before the hub is used. Replaced assets stay
        // registered, so a changed world list is already in force at the new start.
        EndGame();
        UseTheConfig();
    }

    /// <summary>Again after a test has changed the map's tables.</summary>
    protected void UseTheConfig()
    {
        // A table that is refused fails here at once, not later as a puzzling result. The map is
        // set up afterwards, because it is built from the tables just loaded.
        Assert.True(Settings.OnConfigDataLoaded(Config));
        HexMapRegistry.Initialize();
    }

    protected void Replace<T>(string path, T asset) where T : class
    {
        // The original has to be fetched before the new asset takes its path. Require also means
        // that only a path which already has an asset can be replaced.
        m_replaced.Add((path, Resources.Require<T>(path)));
        Resources.Register(path, () => asset);
    }

    /// <summary>
    /// The whole database is exchanged, so its currencies are carried over; without them the tests
    /// would lose what belongs to CurrencyDB. The new object is built before Replace runs, while
    /// Instance still gives the old one.
    /// </summary>
    protected void UseTutorials(params TutorialSettings[] tutorials) => Replace("GubAssetDatabase", new GubAssetsDatabase
    {
        CurrencyDB = GubAssetsDatabase.Instance.CurrencyDB,
        tutorialDatabase = new TutorialDatabase { tutorials = tutorials },
    });

    /// <summary>
    /// The id joins race and level, as in Origin2, and tests find rows by it. Levels count from 1
    /// here but from 0 in the progress manager, so row 3 is level 2 there. Attack grows with the
    /// level while power stays the same.
    /// </summary>
    protected static GubsLevels Level(string race, int level, int coins, int shards, int mastery, params UpgradeID[] upgrades) => new()
    {
        id = race + level,
        gubId = race,
        level = level,
        upgradeCost = coins,
        shardsRequired = shards,
        maxMasteryLevel = mastery,
        upgradeIds = [.. upgrades.Select(id => id.ToString())],
        nightmareUpgradeIds = [.. upgrades.Select(id => id.ToString())],
        attack = level,
        power = 10,
        nightmarePower = 15,
    };

    protected static Artefacts Artefact(string id, bool active, string rarity = "Common", string tribe = "None", int minGubLevel = 1) =>
        new() { id = id, active = active, rarity = rarity, tribe = tribe, efffectId = "Effect" + id, minGubLevel = minGubLevel };

    /// <summary>
    /// The parameter is half the shard price, so rows with different prices can be told apart: 10
    /// shards give 5, and 5 give 2.5.
    /// </summary>
    protected static ArtefactProgression ArtefactLevel(string id, int shards, int magic) =>
        new() { artefactId = id, upgradePriceShards = shards, upgradePriceMagicCurrency = magic, customParam1 = shards / 2f };

    /// <summary>
    /// Makes new tables at each call, so callers may change them freely. Each race gets the same
    /// three levels; the second costs 100 coins and 10 shards, the third 200 and 20. Many tests
    /// trace these numbers, so a change here reaches their expected values.
    /// </summary>
    internal static ConfigData MakeConfig() => new()
    {
        general = [new General { maxMana = 10, hexMapEnabled = true }],
        energy =
        [
            new Energy
            {
                // The popup tests rely on this row: a full store of 5, a match for 1, a refill for
                // 30 gems and 3 energy for a video.
                maxEnergy = 5, matchEnergyCost = 1, energyReplenish = new(600), refillCurrencyType = "Hard",
                refillCurrencyAmount = 30, adsEnergyReward = 3, victoryReturn = true,
            },
        ],
        matchMaking = [new MatchMaking { startingPlayerSkill = 1000 }],
        gubs = [Gub("Origin", "Common", "Explorer"), Gub("Virus", "Rare", "Misfit"), Gub("Frog", "Common", "Naturalist")],
        gubsLevels =
        [
            .. new[] { "Origin", "Virus", "Frog" }.SelectMany(race => new[]
            {
                Level(race, 1, 0, 0, 1, UpgradeID.UnlockSpellGrow),
                Level(race, 2, 100, 10, 2, UpgradeID.UnlockPassiveSlot),
                Level(race, 3, 200, 20, 3, UpgradeID.UnlockActiveSlot, UpgradeID.UnlockSpellJump),
            }),
        ],
        gubsSpells = [Spell("Origin", 1, "Grow", 5), Spell("Origin", 2, "Jump", 3), Spell("Virus", 1, "Grow", 4)],
        spells = [new Spells { id = "Grow", aoeModifier = 2, titleStrId = "Grow!" }, new Spells { id = "Jump", aoeModifier = 3 }],
        gubRarities = [new GubRarities { id = "Common", visualNumberStars = 1 }, new GubRarities { id = "Rare", visualNumberStars = 2 }],
        artefacts =
        [
            Artefact("A", active: true), Artefact("P", active: false), Artefact("Q", active: false, rarity: "Rare"),
            Artefact("Misfits", active: false, tribe: "Misfit"),
        ],
        artefactProgression =
        [
            ArtefactLevel("A", 0, 0), ArtefactLevel("A", 10, 50), ArtefactLevel("A", 5, 80),
            ArtefactLevel("P", 0, 0), ArtefactLevel("P", 10, 50), ArtefactLevel("Q", 0, 0), ArtefactLevel("Misfits", 0, 0),
        ],
        artefactSettings = [new ArtefactSettings { featureUnlockTrophies = 1000, featureUnlockIsland = "i", featureUnlockWorld = 3 }],
        eventCountries = [new EventCountries()],
        leaderboard = [new Leaderboard()],
        gachaPoolItems = [new GachaPoolItems()],
        hexMapIslands = [new HexMapIslands { id = "start", worldId = "TutorialWorld" }],
        hexMapCells = [Cell(2, 3, "start", start: true)],
    };

    /// <summary>
    /// Puts the cell into the one world the map tables use. Unless told otherwise it is a battle
    /// won once, without a reward and not open at the start.
    /// </summary>
    protected static HexMapCells Cell(int x, int y, string island, int battles = 1, string reward = "", string type = "Battle", bool start = false) => new()
    {
        x = x, y = y, islandId = island, contentType = type, worldId = "TutorialWorld", gameMode = "Classic", battlesToComplete = battles,
        rewardId = reward, availableFromStart = start,
    };

    /// <summary>
    /// Only Origin starts unlocked. The highest level of 3 has to agree with the three rows made
    /// for each race.
    /// </summary>
    private static Gubs Gub(string race, string rarity, string tribe) => new()
    {
        id = race, rarity = rarity, tribe = tribe, spellCastedOnMaxHp = "Offspring", maxLevel = 3, masteryLevels = [10, 30, 60],
        startsUnlocked = race == "Origin", analyticsName = "gub_" + race, titleStrId = race,
    };

    /// <summary>
    /// The nightmare price is one mana lower, so a mix-up of the two modes shows: Grow costs Origin
    /// 5, or 4 in nightmare.
    /// </summary>
    private static GubsSpells Spell(string race, int level, string spell, int mana) =>
        new() { id = race + level, raceId = race, spellId = spell, manaCost = mana, nightmareManaCost = mana - 1 };
}
