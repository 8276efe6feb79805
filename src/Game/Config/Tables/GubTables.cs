/*
 * Holds the rows about gubs as plain data: their traits, levels, spells and rarities. Rows point
 * at each other by strings such as gubId, spellId and rarity, which the compiler can't check, so a
 * renamed id must be changed wherever it is used.
 */
namespace QModules.GameConfiguration.ConfigLoader;

public class Gubs : ABaseConfigClass
{
    public int common;
    public bool startsUnlocked;
    public string analyticsName = "";
    public string titleStrId = "";
    public string descriptionStrId = "";
    public string descriptionShortStrId = "";
    public string rarity = "";
    public string spellCastedOnMaxHp = "";
    public List<int> masteryLevels = [];
    public int maxLevel;
    public int matchMaking;
    public int upgradeRatingBase;
    /// <summary>
    /// Spelled "update" where its partner upgradeRatingBase says "upgrade"; code that looks a field
    /// up by name needs this exact spelling.
    /// </summary>
    public int updateRatingGrowth;
    public int aiSkill;
    public int aiUpgradeRatingBase;
    public int aiUpdateRatingGrowth;
    public string tribe = "";
    public List<string> bannedArtefactsMatchmaking = [];
    public int aiArtefactRating;
}

public class GubsLevels : ABaseConfigClass
{
    public string gubId = "";
    /// <summary>
    /// Differs from level by one letter and has the same type, so the compiler won't notice when
    /// the two are mixed up.
    /// </summary>
    public int levels;
    public int level;
    public int upgradeCost;
    public int shardsRequired;
    public int maxMasteryLevel;
    public List<string> upgradeIds = [];
    public int attack;
    public int defence;
    public int power;
    public int nightmare;
    public List<string> nightmareUpgradeIds = [];
    public int nightmareAttack;
    public int nightmareDefence;
    public int nightmarePower;
}

public class GubsSpells : ABaseConfigClass
{
    public string raceId = "";
    public string spellId = "";
    public int manaCost;
    public int nightmareManaCost;
}

public class Spells : ABaseConfigClass
{
    public string titleStrId = "";
    public string descriptionStrId = "";
    public bool accumulative;
    public float aoeModifier;
    public string onCastStrId = "";
    public string analyticsName = "";
}

public class GubRarities : ABaseConfigClass
{
    public int common;
    public string rarity = "";
    public string analyticsName = "";
    public string titleStrId = "";
    public int visualNumberStars;
}
