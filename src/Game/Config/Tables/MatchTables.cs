/*
 * Holds separate groups of settings as plain data: matchmaking, energy, ads, popups,
 * notifications, in-app exclusions, countries and decorations. The groups don't refer to each
 * other. In Ads the switches stand apart from the amounts, so switching something off leaves its
 * numbers in place.
 */
using Mirelo;
using QModules.GameConfiguration.SpecialTypes;

namespace QModules.GameConfiguration.ConfigLoader;

public class MatchMaking : ABaseConfigClass
{
    public float nextWorldEnemyPoolThreshold;
    public float startingPlayerSkill;
    public int winstreakMatches;
    public int maxReproductionRateOffset;
    public float reproductionRateIncreaseStep;
    public float reproductionRateDecreaseStep;
    public float mmrDiffScale;
    /// <summary>
    /// Together with mmrRangeLowerIntercept this describes a straight line over the win rate: a
    /// slope of 200 and an intercept of -150 give -50 at a win rate of 0.5.
    /// </summary>
    public float mmrRangeWinrateLowerSlope;
    public float mmrRangeLowerIntercept;
    public float mmrRangeWinrateHigherSlope;
    public float mmrRangeHigherIntercept;
    /// <summary>
    /// The divisor stands before the dividend. Left at 0 it throws nothing, since floats divide to
    /// infinity, or to NaN when the dividend is 0 too.
    /// </summary>
    public float defaultWinninfProbabilityDivisor;
    public float defaultWinninfProbabilityDividend;
    public float mmrSpeedMultiplier;
    public float mmrDeltaCap;
}

public class Energy : ABaseConfigClass
{
    public int maxEnergy;
    public int matchEnergyCost;
    public Duration energyReplenish = new();
    public string refillCurrencyType = "";
    public int refillCurrencyAmount;
    public int adsEnergyReward;
    public bool victoryReturn;
}

public class Ads : ABaseConfigClass
{
    public bool mainScreenActive;
    public Currency mainScreenReward = new();
    public int mainScreenSequenceLength;
    public bool resultScreenActive;
    public float resultScreenMultiplier;
    public bool refreshMissionActive;
    public bool multiplyMissionRewardActive;
    public float multiplyMissionRewardPercentage;
    public List<DailyMissionMultiplier> multiplyMissionRewardMultipliers = [];
    public bool shopFreeGachaBoxActive;
}

public class Popups : ABaseConfigClass
{
    public int rateMeVictoryThreshold;
    public int rateMeAnyThreshold;
    public int rateMeShowLimit;
    public int rateMeShopGap;
    public bool isGreetingsActive;
}

public class Notification : ABaseConfigClass
{
    public string titleStrId = "";
    public string descriptionStrId = "";
    /// <summary>
    /// A Duration in spite of its name, so it isn't a plain count of seconds.
    /// </summary>
    public Duration seconds = new();
}

public class InApps : ABaseConfigClass
{
    public List<string> exclusions = [];
}

public class EventCountries : ABaseConfigClass
{
    public List<string> countryList = [];
}

public class Decoration : ABaseConfigClass
{
    public bool anniversaryHexMapActive;
    public bool anniversaryLeaderboardActive;
}
