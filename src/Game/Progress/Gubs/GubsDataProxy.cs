/*
 * Loads the configured races into one map and answers questions from it. Init has to run first:
 * until then the map is empty and every race counts as missing. For each race it takes the
 * configuration row, LoadFromChilliConfig joins that with the assets, and AddLevel builds the
 * normal and nightmare ladders side by side while counting their slots. Getters for a single race
 * go through Find, as do the lookups for levels, mastery, slots and spells; rarity titles and
 * stars are read from Settings at each call instead.
 */
using QModules.GameConfiguration.ConfigLoader;
using ConfigHelper = Mirelo.Settings.Helper;

namespace Mirelo;

/// <summary>
/// The catalogue of races: what the configuration and the built-in assets say about each, in the order of the
/// configuration. It is built once and then only read. Levels count from 0; a locked Gub has level -1.
/// A race that the catalogue lacks gives zeros and empty texts.
/// </summary>
public partial class GubsDataProxy
{
    private Dictionary<GubRaceID, GubSettingsData> m_gubsDataMap = [];

    public void Init()
    {
        // A fresh map makes a repeated call drop races that are no longer configured; lists handed
        // out before still belong to the old records.
        m_gubsDataMap = [];
        foreach (var race in Settings.GetCurrentGubRaces())
        {
            // A race without a row is logged and left out, so the others still load and
            // GetGubsCount doesn't include it.
            if (Settings.GubsData(race) is { } row)
                m_gubsDataMap[race] = LoadFromChilliConfig(row, race);
            else
                QDebug.LogError($"Missing online config for gub: {race}");
        }
    }

    public List<GubRaceID> GetGubsIDs() => [.. m_gubsDataMap.Keys];

    /// <summary>
    /// The player's progress is asked at each call, so with lockedOnly the result shrinks as Gubs
    /// are unlocked. The list is new and the caller may change it.
    /// </summary>
    public List<GubRaceID> GetGubsIDs(GubRarity rarity, bool lockedOnly) =>
    [
        .. from gub in m_gubsDataMap
           where gub.Value.rarity == rarity
           where !lockedOnly || !MetagameInfo.Instance.PlayerProgress.IsGubUnlocked(gub.Key)
           select gub.Key,
    ];

    public int GetGubsCount() => m_gubsDataMap.Count;

    /// <summary>
    /// The index is a position in the map, not the number of the enum value. With 5 races, 0 to 4
    /// are valid; -1 or 5 logs an error and gives Origin, whether or not the catalogue has it.
    /// </summary>
    public GubRaceID GetGubRaceIdByIndex(int index)
    {
        if (index >= 0 && index < m_gubsDataMap.Count)
            return m_gubsDataMap.Keys.ElementAt(index);
        QDebug.LogError($"Wrong index for gub race by index! Returning Origin, input index: {index}");
        return GubRaceID.Origin;
    }

    /// <summary>
    /// The highest level counted from 0, so 0 can mean a race with a single level as well as a
    /// missing one.
    /// </summary>
    public int GetMaxLevel(GubRaceID race) => Find(race)?.maxLevel ?? 0;
    public float GetAISkill(GubRaceID race) => Find(race)?.aiSkill ?? 0;
    public float GetAiUpgradeRatingBase(GubRaceID race) => Find(race)?.aiUpgradeRatingBase ?? 0;
    public float GetAiUpgradeRatingGrowth(GubRaceID race) => Find(race)?.aiUpgradeRatingGrowth ?? 0;
    public float GetUpgradeRatingBase(GubRaceID race) => Find(race)?.upgradeRatingBase ?? 0;
    public float GetUpgradeRatingGrowth(GubRaceID race) => Find(race)?.upgradeRatingGrowth ?? 0;
    /// <summary>
    /// Comes from aiArtefactRating, a whole number widened to float.
    /// </summary>
    public float GetSlotUpgradeRatingGrowth(GubRaceID race) => Find(race)?.aiArtefactRating ?? 0;
    public bool GetStartsUnlocked(GubRaceID race) => Find(race)?.startsUnlocked ?? false;
    public Template? GetBattleTemplate(GubRaceID race) => Find(race)?.battleTemplate;
    public Template? GetUiTemplate(GubRaceID race) => Find(race)?.uiTemplate;
    public GubVisualInfo? GetVisualInfo(GubRaceID race) => Find(race)?.visualInfo;
    public string GetTitle(GubRaceID race) => Localization.GetTranslation(Find(race)?.titleStrId ?? "");
    public string GetDescription(GubRaceID race) => Localization.GetTranslation(Find(race)?.descriptionStrId ?? "");
    public string GetShortDescription(GubRaceID race) => Localization.GetTranslation(Find(race)?.descriptionShortStrId ?? "");
    public string GetAnalyticsName(GubRaceID race) => Find(race)?.analyticsName ?? "";
    /// <summary>
    /// Hands out the record's own list, so a caller that changes it changes the catalogue.
    /// </summary>
    public List<string> GetBannedArtefactsForMatchmaking(GubRaceID race) => Find(race)?.bannedArtefactsMatchmaking ?? [];

    /// <summary>
    /// Common is also a real answer, so only the logged error tells a missing race apart.
    /// </summary>
    public GubRarity GetGubRarity(GubRaceID race)
    {
        if (Find(race) is { } gub)
            return gub.rarity;
        QDebug.LogError($"No rarity defined for gubRaceId {race}");
        return GubRarity.Common;
    }

    public string GetRarityStrId(GubRarity rarity) => FindRarity(rarity)?.titleStrId ?? "";

    /// <summary>How many stars stand on the cards of that rarity.</summary>
    public int GetRarityStarsAmount(GubRarity rarity) => FindRarity(rarity)?.visualNumberStars ?? 0;

    /// <summary>
    /// Gives null for a missing race without logging; each caller chooses its own fallback and
    /// whether to report it.
    /// </summary>
    private GubSettingsData? Find(GubRaceID race) => m_gubsDataMap.GetValueOrDefault(race);

    /// <summary>
    /// Needs no loaded catalogue, since it reads Settings directly. A null row is logged here, and
    /// the callers turn it into an empty id or 0 stars.
    /// </summary>
    private static GubRarities? FindRarity(GubRarity rarity)
    {
        var row = Settings.GubRaritiesData(rarity);
        if (row == null)
            QDebug.LogError($"Invalid gub rarity! not in config. {rarity}");
        return row;
    }

    private static GubSettingsData LoadFromChilliConfig(Gubs row, GubRaceID race)
    {
        // May be null: the race is then still loaded, only without visuals and templates.
        var assets = GubsDatabase.GetGubLoadingInfo(race);
        // The row's lists are assigned without copying, so they must not be changed through the
        // record. Levels count from 0 here, which is why a maxLevel of 10 in the row becomes 9.
        var gub = new GubSettingsData
        {
            startsUnlocked = row.startsUnlocked,
            analyticsName = row.analyticsName,
            titleStrId = row.titleStrId,
            descriptionStrId = row.descriptionStrId,
            descriptionShortStrId = row.descriptionShortStrId,
            rarity = ConfigHelper.EnumFromValue<GubRarity>(row.rarity),
            spellCastedOnMaxHp = ConfigHelper.EnumFromValue<SpellID>(row.spellCastedOnMaxHp),
            masteryLevels = row.masteryLevels,
            aiSkill = row.aiSkill,
            aiUpgradeRatingBase = row.aiUpgradeRatingBase,
            aiUpgradeRatingGrowth = row.aiUpdateRatingGrowth,
            upgradeRatingBase = row.upgradeRatingBase,
            upgradeRatingGrowth = row.updateRatingGrowth,
            maxLevel = row.maxLevel - 1,
            tribeId = row.tribe,
            bannedArtefactsMatchmaking = row.bannedArtefactsMatchmaking,
            aiArtefactRating = row.aiArtefactRating,
            visualInfo = assets?.GetVisual(),
            battleTemplate = assets?.GetBattleTemplate(),
            uiTemplate = assets?.GetUIPrefab(),
        };
        // Entries keep the order in which they arrive. Searches for the next level or the mastery
        // limit take the first or last match, so they depend on ascending levels.
        foreach (var (level, levelRow) in Settings.GubLevelsData(race) ?? [])
            AddLevel(gub, level, levelRow);
        // If a spell is listed twice, the later row's costs replace the earlier ones.
        foreach (var spell in Settings.GubSpellsData(race) ?? [])
            gub.spells[ConfigHelper.EnumFromValue<SpellID>(spell.spellId)] = (spell.manaCost, spell.nightmareManaCost);
        return gub;
    }

    /// <summary>
    /// Adds one level to both ladders and raises the slot maxima by each unlock found: two
    /// UnlockActiveSlot ids in one level add 2.
    /// </summary>
    private static void AddLevel(GubSettingsData gub, int level, GubsLevels row)
    {
        var normal = MakeEntry(level, row, row.upgradeIds, row.attack, row.defence, row.power);
        gub.levelUpgradeEntries.Add(normal);
        gub.maxActiveSlots += normal.upgradesIds.Count(id => id == UpgradeID.UnlockActiveSlot);
        gub.maxPassiveSlots += normal.upgradesIds.Count(id => id == UpgradeID.UnlockPassiveSlot);

        var nightmare = MakeEntry(level, row, row.nightmareUpgradeIds, row.nightmareAttack, row.nightmareDefence, row.nightmarePower);
        gub.nightmareLevelUpgradeEntries.Add(nightmare);
        gub.maxActiveNightmareSlots += nightmare.upgradesIds.Count(id => id == UpgradeID.UnlockActiveSlot);
        gub.maxPassiveNightmareSlots += nightmare.upgradesIds.Count(id => id == UpgradeID.UnlockPassiveSlot);
    }

    /// <summary>
    /// Price, shards and mastery limit come from the same row for both ladders; only the upgrades
    /// and battle figures passed in differ.
    /// </summary>
    private static LevelUpgradeEntry MakeEntry(int level, GubsLevels row, List<string> upgrades, int attack, int defence, int power) => new()
    {
        level = level,
        upgradeCost = row.upgradeCost,
        shardsRequired = row.shardsRequired,
        maxMasteryLevel = row.maxMasteryLevel,
        upgradesIds = ConfigHelper.EnumsFromArray<UpgradeID>(upgrades),
        battleSettings = new GubBattleSettings { attack = attack, defence = defence, power = power },
    };
}
