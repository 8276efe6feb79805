/*
 * Reads the mission settings into lookup tables once and answers questions about goals, weights,
 * rewards and numbers of missions from them. Init has to run before the getters, as the tables are
 * empty until then. It takes the daily missions, then the tutorial missions and last the general
 * settings; rows pass through TryReadId, and AddMission fills the tables of a daily mission
 * together. Several getters hand out the tables themselves, so callers must not change what they
 * receive.
 */
using QModules.GameConfiguration.ConfigLoader;
using static Mirelo.DailyMissionsSettings;

namespace Mirelo;

/// <summary>The configured missions by their ids. A row that names nothing known is logged and left out.</summary>
public class DailyMissionsDataProxy
{
    private readonly Tables m_settings = new();

    /// <summary>
    /// Meant for one call per object: the tables aren't cleared, so a second call would report the
    /// missions already read as configured twice.
    /// </summary>
    public void Init()
    {
        // The list of ids read so far is also the check for duplicates: the first valid row of a
        // mission wins and later ones are logged.
        foreach (var row in Settings.missionsData)
            if (TryReadId(row.id, m_settings.MissionIds, out var id))
                AddMission(id, row);
        // Checked against a list of its own, so a mission may be both a daily and a tutorial
        // mission.
        foreach (var row in Settings.tutorialMissionsData)
            if (TryReadId(row.id, m_settings.TutorialMissionIdData, out var id))
            {
                m_settings.TutorialMissionIdData.Add(id);
                m_settings.TutorialMissionGoals[id] = row.goalValue;
                m_settings.TutorialMissionRewards[id] = row.rewardValue;
            }

        // Without general settings the weights and rewards stay empty, the numbers 0 and
        // refreshing off.
        if (Settings.dailyMissionsSettingsData is { } general)
            ReadGeneral(general);
    }

    public List<DailyMissionId> GetDailyMissionIds() => m_settings.MissionIds;

    /// <summary>
    /// Throws for an id that isn't configured, as GetDailyMissionGoals does, so ask only with ids
    /// from GetDailyMissionIds. GetDailyMissionGoal accepts unknown ids.
    /// </summary>
    public int GetDailyMissionBaseWeightKey(DailyMissionId id) => m_settings.MissionWeightById[id];

    public Dictionary<GoalType, int> GetGoalsWeights() => m_settings.GoalsWeights;

    public Dictionary<GoalType, int> GetDailyMissionGoals(DailyMissionId id) => m_settings.MissionGoals[id];

    /// <summary>0 for a mission that the configuration no longer has.</summary>
    public int GetDailyMissionGoal(DailyMissionId id, GoalType size) => size == GoalType.Tutorial
        ? GetTutorialMissionGoalAmount(id)
        : m_settings.MissionGoals.GetValueOrDefault(id)?.GetValueOrDefault(size) ?? 0;

    public List<DailyMissionId> GetTutorialMissionIdData() => m_settings.TutorialMissionIdData;

    public int GetTutorialMissionGoalAmount(DailyMissionId id) => m_settings.TutorialMissionGoals.GetValueOrDefault(id);

    public int GetTutorialMissionRewardAmount(DailyMissionId id) => m_settings.TutorialMissionRewards.GetValueOrDefault(id);

    public int GetTutorialMissionsAmount() => m_settings.TutorialMissionIdData.Count;

    public int GetGubPassMissionsAmount() => m_settings.GubPassMissionsAmount;

    public int GetCycleDuration() => m_settings.CycleDuration;

    public int GetPrematurityNotificationOffset() => m_settings.PrematurityNotificationOffset;

    /// <summary>
    /// Null for a mission that isn't tied to certain Gubs.
    /// </summary>
    public MissionRaceDependencyDistr? GetMissionGubDistribution(DailyMissionId id) => m_settings.GubIdDistributions.GetValueOrDefault(id);

    /// <summary>
    /// Where the table has no entry, there are as many missions as worlds: 3 worlds give 3.
    /// </summary>
    public int GetMissionsNumber(int unlockedWorlds) => m_settings.MissionNumberData.GetValueOrDefault(unlockedWorlds, unlockedWorlds);

    /// <summary>The most that any number of worlds gives.</summary>
    public int GetNormalMissionsAmount() => m_settings.MissionNumberData.Values.DefaultIfEmpty().Max();

    /// <summary>How many worlds it takes to get so many missions.</summary>
    public int GetWorldForMission(int missionIndex)
    {
        var worlds = m_settings.MissionNumberData;
        // An exact match goes first, then any entry with more missions, and of several the fewest
        // worlds. If 1, 2 and 4 worlds give 2, 3 and 5 missions, then 3 missions take 2 worlds and
        // 4 missions take 4. For 6 no entry is enough, and the number itself is returned.
        var exact = worlds.Where(entry => entry.Value == missionIndex).ToList();
        var enough = exact.Count > 0 ? exact : [.. worlds.Where(entry => entry.Value >= missionIndex)];
        return enough.Select(entry => entry.Key).DefaultIfEmpty(missionIndex).Min();
    }

    public int GetReward(CurrencyType currency, GoalType size, int unlockedWorlds)
    {
        // Only battle points are paid, by the size of the goal alone; a size without a reward
        // gives 0. Any other currency is logged and gives 0.
        if (currency == CurrencyType.BattlePoint)
            return m_settings.RewardsByGoalType.GetValueOrDefault(size);
        QDebug.LogError("Missions only give BP now!");
        return 0;
    }

    public bool IsRefreshable() => m_settings.IsRefreshable;

    public (CurrencyType Currency, int Amount) GetRefreshPrice() => m_settings.RefreshPrice;

    private static bool TryReadId(string text, List<DailyMissionId> known, out DailyMissionId id)
    {
        // Fails both for text that is no mission and for an id already in the list. The caller has
        // to add the id itself, or the next duplicate would pass.
        if (Enum.TryParse(text, out id) && !known.Contains(id))
            return true;
        QDebug.LogError($"There is no mission '{text}', or it is configured twice");
        return false;
    }

    /// <summary>In the order in which weighted draws walk them.</summary>
    private static Dictionary<GoalType, int> BySize(int small, int medium, int large) =>
        new() { [GoalType.Small] = small, [GoalType.Medium] = medium, [GoalType.Large] = large };

    private void ReadGeneral(DailyMissionsSettingsData general)
    {
        m_settings.GoalsWeights = BySize(general.goalWeightSmall, general.goalWeightMedium, general.goalWeightLarge);
        m_settings.RewardsByGoalType = BySize(general.battlePointRewardsSmall, general.battlePointRewardsMedium, general.battlePointRewardsLarge);
        m_settings.GubPassMissionsAmount = general.gubPassMissionAmount;
        m_settings.CycleDuration = general.cycleDuration;
        m_settings.PrematurityNotificationOffset = general.prematurityNotificationOffset;
        // With an empty text the table stays empty, and GetMissionsNumber then returns the number
        // of worlds.
        if (!string.IsNullOrEmpty(general.missionsByWorlds))
            m_settings.MissionNumberData = MireloJson.DeserializeObject<Dictionary<int, int>>(general.missionsByWorlds);
        m_settings.IsRefreshable = general.refreshable;
        if (Enum.TryParse<CurrencyType>(general.refreshCurrencyType, out var currency))
            m_settings.RefreshPrice = (currency, general.refreshPrice);
        else if (general.refreshable)
        {
            // Refreshing is switched off again, since the price would otherwise stay at its
            // default of 0. If it was off anyway, the unknown currency isn't worth an error.
            QDebug.LogError($"Missions can't be refreshed for the unknown currency '{general.refreshCurrencyType}'");
            m_settings.IsRefreshable = false;
        }
    }

    private void AddMission(DailyMissionId id, MissionsData row)
    {
        // A distribution is required for missions that depend on a race, and is also read for
        // others whose row names one.
        if (DailyMissionsManager.IsRaceDependantMission(id) || row.gubDistribution != "")
        {
            if (Settings.MissionGubDistributions(row.gubDistribution) is not { } distribution)
            {
                QDebug.LogError($"The mission {id} needs Gubs, but there is no distribution '{row.gubDistribution}'");
                // Leaves before anything is stored, so that an id in MissionIds always has its
                // weight and goals too. As the id stays unknown, a later row for the same mission
                // can still be accepted.
                return;
            }
            m_settings.GubIdDistributions[id] = new MissionRaceDependencyDistr(distribution);
        }
        m_settings.MissionIds.Add(id);
        m_settings.MissionWeightById[id] = row.baseWeight;
        m_settings.MissionGoals[id] = BySize(row.goalSmall, row.goalMedium, row.goalLarge);
    }

    /// <summary>
    /// The defaults here are what the getters answer from when the configuration leaves something
    /// out.
    /// </summary>
    private class Tables
    {
        /// <summary>
        /// In the order of the configured rows.
        /// </summary>
        public readonly List<DailyMissionId> MissionIds = [];
        public readonly Dictionary<DailyMissionId, int> MissionWeightById = [];
        public Dictionary<GoalType, int> GoalsWeights = [];
        public readonly Dictionary<DailyMissionId, Dictionary<GoalType, int>> MissionGoals = [];
        public readonly List<DailyMissionId> TutorialMissionIdData = [];
        public readonly Dictionary<DailyMissionId, int> TutorialMissionGoals = [];
        public readonly Dictionary<DailyMissionId, int> TutorialMissionRewards = [];
        public int GubPassMissionsAmount;
        public int CycleDuration;
        public int PrematurityNotificationOffset;

        /// <summary>From the number of unlocked worlds to that of the missions.</summary>
        public Dictionary<int, int> MissionNumberData = [];

        public Dictionary<GoalType, int> RewardsByGoalType = [];
        public bool IsRefreshable;
        public (CurrencyType Currency, int Amount) RefreshPrice;
        public readonly Dictionary<DailyMissionId, MissionRaceDependencyDistr> GubIdDistributions = [];
    }
}
