/*
 * Holds the rows that describe rewards, gachas and what is drawn from them, as plain data without
 * methods. Gachas and GachaPoolItems both carry a poolName, which ties a gacha to its items. Lists
 * and strings start empty rather than null, and numbers start at 0.
 */
using Mirelo;
using QModules.GameConfiguration.SpecialTypes;

namespace QModules.GameConfiguration.ConfigLoader;

public class Rewards : ABaseConfigClass
{
    public List<Currency> currency = [];
    public List<GubShards> gubShards = [];
    public List<string> gachas = [];
    public List<string> gubs = [];
    public List<string> randomGubsRarity = [];
    /// <summary>
    /// A bare number that names no gub, so whoever reads it must know the gub from elsewhere.
    /// </summary>
    public int shardsForGivenGub;
    public int energy;
    public int trophies;
}

public class Gachas : ABaseConfigClass
{
    public string gachaName = "";
    public float multiplier;
    public string visualId = "";
    public string title = "";
    public string poolName = "";
    public int itemsMin;
    public int itemsMax;
}

public class GachaPoolItems : ABaseConfigClass
{
    public string poolName = "";
    public float luckIncrement;
    public bool predetermined;
    public int pullNumber;
    public int weight;
    /// <summary>
    /// A float although the name reads like a flag, so it can't be tested as a bool.
    /// </summary>
    public float isLucky;
    public string itemType = "";
    public string gubRarity = "";
    public string gubRace = "";
    public int min;
    public int max;
    public bool visibleInGachaInto;
    /// <summary>
    /// Kept apart from weight: a changed weight doesn't carry over to this number.
    /// </summary>
    public int gachaInfoProbability;
}

public class GachaItemSettings : ABaseConfigClass
{
    public float conversionRate;
    public bool repeatable;
    public bool scalable;
    public bool onlyWhenLeaderboard;
    public bool onlyAfterArtefactTutorial;
    public bool convertIfUnavailable;
}

public class GachaRaritySettings : ABaseConfigClass
{
    public int shardsWeight;
    public float shardsCount;
}

public class GachaGubSettings : ABaseConfigClass
{
    public int weight;
}

public class FreeGacha : ABaseConfigClass
{
    public bool isPopupActive;
    public string freeItemVisualId = "";
    public string smallChestId = "";
    public string bigChestId = "";
    public Duration popupCooldownTimer = new();
    public Duration chestsCooldownTimer = new();
    public int chstsCount;
}
