/*
 * Holds the mission settings as plain data. MissionsData and TutorialMissionsData name a
 * gubDistribution by string, while MissionGubDistributions holds the weighted races themselves.
 * The daily settings split goal weights and battle points into the same small, medium and large as
 * the goals.
 */
using Mirelo;

namespace QModules.GameConfiguration.ConfigLoader;

public class MissionsData : ABaseConfigClass
{
    public string descriptionStrId = "";
    public int baseWeight;
    public int triggerWeight;
    public int goalSmall;
    public int goalMedium;
    public int goalLarge;
    public string gubDistribution = "";
}

public class TutorialMissionsData : ABaseConfigClass
{
    public string gubRaceId = "";
    public int goalValue;
    public int rewardValue;
    public string gubDistribution = "";
}

public class MissionGubDistributions : ABaseConfigClass
{
    public bool onlyOwnedGubs;
    public List<WeightedGubRace> weightedList = [];
}

public class DailyMissionsSettingsData : ABaseConfigClass
{
    /// <summary>
    /// A bare int without a unit, like prematurityNotificationOffset below, while General keeps its
    /// offset of that kind as a Duration.
    /// </summary>
    public int cycleDuration;
    public int prematurityNotificationOffset;
    public string missionsByWorlds = "";
    public int goalWeightSmall;
    public int goalWeightMedium;
    public int goalWeightLarge;
    public int battlePointRewardsSmall;
    public int battlePointRewardsMedium;
    public int battlePointRewardsLarge;
    public int gubPassMissionAmount;
    public bool refreshable;
    public string refreshCurrencyType = "";
    public int refreshPrice;
}
