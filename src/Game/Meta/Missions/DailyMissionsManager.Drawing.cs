using static Mirelo.DailyMissionsSettings;

namespace Mirelo;

// Which missions a set gets. The first of the normal ones and the first of the pass are large.
public partial class DailyMissionsManager
{
    /// <param name="ended">The set before. What was done of it can still be collected, beside the new ones.</param>
    public static Progress GenerateTimedDailyMissions(Progress? ended = null)
    {
        var missions = new Progress { resetTime = GetClosestResetDateTime() };
        if (ended != null)
            KeepDone(ended, missions);
        DrawSet(missions, isGubPass: false, Data.GetMissionsNumber(GetUnlockedWorldsForMissions()), exclude: [.. missions.missionsProgresses.Keys]);
        GenerateGubPassMissions(missions);
        StartTimer(missions);
        ScheduleLocalNotifications(missions);
        return missions;
    }

    /// <summary>Adds those of the pass, none of which is among the normal ones.</summary>
    public static void GenerateGubPassMissions(Progress missions) =>
        DrawSet(missions, isGubPass: true, Data.GetGubPassMissionsAmount(), [.. missions.missionsProgresses.Keys, .. missions.gubPassMissionProgressMap.Keys]);

    public static Progress GenerateTutorialMissions()
    {
        var missions = new Progress { tutorialMissionsCounter = Data.GetTutorialMissionsAmount() };
        foreach (var id in Data.GetTutorialMissionIdData())
            AddMission(missions.missionsProgresses, MakeMission(new MissionKey(id, GubRaceID.Undefined), GoalType.Tutorial), isGubPass: false);
        return missions;
    }

    /// <summary>They ask for one of the player's Gubs.</summary>
    public static bool IsRaceDependantMission(DailyMissionId id) => id is DailyMissionId.PlayMatchesWithGub
        or DailyMissionId.WinMatchesWithGub or DailyMissionId.EatTreesBushesWithGub or DailyMissionId.SpawnGubsWithGub;

    /// <summary>Every mission that this player could get, once. The configuration may name a Gub twice.</summary>
    public static List<MissionKey> GetDailyMissionKeys() =>
    [
        .. Data.GetDailyMissionIds().Where(CanBeDone).SelectMany(id => IsRaceDependantMission(id)
            ? Data.GetMissionGubDistribution(id)!.WeightedGubRaceList.Select(entry => new MissionKey(id, entry.gubRaceId))
            : [new MissionKey(id, GubRaceID.Undefined)]).Distinct(),
    ];

    /// <summary>Draws one mission. Null when every one that there is stands among the excluded.</summary>
    public static KeyValuePair<MissionKey, MissionProgress>? GetEmptyMissionProgress(IReadOnlyCollection<MissionKey> exclude, GoalType forcedSize)
    {
        var weights = GetDailyMissionKeys().Where(key => !exclude.Contains(key)).ToDictionary(key => key, GetWeight);
        if (weights.Count == 0)
        {
            Log.Warning("There is no mission left to draw");
            return null;
        }
        var drawn = Helper.Distribution.GetRandomButWeight(weights);
        return GenerateEmptyMission(forcedSize, drawn, Data.GetGoalsWeights(), Data.GetDailyMissionGoals(drawn.GetDailyMissionIdFromKeyValue()));
    }

    public static KeyValuePair<MissionKey, MissionProgress> GenerateEmptyMission(
        GoalType forcedSize, MissionKey key, Dictionary<GoalType, int> weights, Dictionary<GoalType, int> goals)
    {
        var size = goals.ContainsKey(forcedSize)
            ? forcedSize
            : Helper.Distribution.GetRandomButWeight(goals.Keys.ToDictionary(size => size, size => weights.GetValueOrDefault(size)));
        return MakeMission(key, size);
    }

    public static void AddMission(Dictionary<MissionKey, MissionProgress> missions, KeyValuePair<MissionKey, MissionProgress> mission, bool isGubPass)
    {
        if (!missions.TryAdd(mission.Key, mission.Value))
            QDebug.LogError($"Adding duplicated mission id! Not supported. Id: {mission.Key}");
        else
            AnalyticsController.Instance.OnMissionAdded(mission, isGubPass, GetGoal(mission.Key, mission.Value));
    }

    /// <summary>One of the Gubs that a mission may ask for; none without a distribution.</summary>
    public static GubRaceID GetGubRaceIdFromDistr(MissionRaceDependencyDistr? distribution)
    {
        if (distribution == null)
        {
            Log.Error("[configs] Not valid distribution, can't get GubRaceId");
            return GubRaceID.Undefined;
        }
        var bag = new WeightedRandomBag<GubRaceID>();
        foreach (var entry in distribution.WeightedGubRaceList)
            bag.Add(entry.gubRaceId, entry.weight);
        return bag.GetRandom();
    }

    public static int GetGubRaceCountFromDistr(MissionRaceDependencyDistr? distribution)
    {
        if (distribution == null)
            Log.Error("[configs] Not valid distribution, can't get gub count");
        return distribution?.WeightedGubRaceList.Count ?? 0;
    }

    /// <summary>What nobody can do has no weight, and coins buy nothing but training.</summary>
    private static bool CanBeDone(DailyMissionId id) => Data.GetDailyMissionBaseWeightKey(id) > 0
        && (id != DailyMissionId.SpendCoins || MetagameInfo.Instance.GubsData.GetGubsIDs().Exists(GubLevelUp.IsPossible));

    /// <summary>Who never collects would soon have one of each, and no new ones could be drawn. What is too much is paid at once.</summary>
    private static void KeepDone(Progress from, Progress to)
    {
        var room = GetDailyMissionKeys().Count - Data.GetMissionsNumber(GetUnlockedWorldsForMissions()) - Data.GetGubPassMissionsAmount();
        foreach (var isGubPass in GubPassManager.HaveGubPassPurchased() ? new[] { false, true } : [false])
            foreach (var (key, mission) in from.GetMissions(isGubPass).Where(entry => entry.Value.state == DailyMissionState.Completed))
                if (room-- > 0)
                    to.GetMissions(isGubPass).Add(key, mission);
                else
                    MissionRewards.PayWithoutMission(mission.rewardCurrency, instance.GetDailyMissionReward(key, isGubPass).Amount);
    }

    private static void DrawSet(Progress missions, bool isGubPass, int count, List<MissionKey> exclude)
    {
        var hasLarge = false;
        for (var i = 0; i < count && GetEmptyMissionProgress(exclude, hasLarge ? GoalType.Undefined : GoalType.Large) is { } mission; i++)
        {
            AddMission(missions.GetMissions(isGubPass), mission, isGubPass);
            exclude.Add(mission.Key);
            hasLarge |= mission.Value.goalType == GoalType.Large;
        }
    }

    private static KeyValuePair<MissionKey, MissionProgress> MakeMission(MissionKey key, GoalType size) => new(key, new MissionProgress
    {
        goalType = size,
        rewardCurrency = CurrencyType.BattlePoint,
        gubRaceDependency = key.GetGubRaceIDFromKeyValue(),
    });

    /// <summary>A kind that asks for Gubs shares its weight among them.</summary>
    private static float GetWeight(MissionKey key)
    {
        var id = key.GetDailyMissionIdFromKeyValue();
        var weight = Data.GetDailyMissionBaseWeightKey(id);
        if (!IsRaceDependantMission(id))
            return weight;
        var distribution = Data.GetMissionGubDistribution(id)!;
        return GetWeightForGubFromDistr(distribution, key.GetGubRaceIDFromKeyValue()) / GetTotalWeightFromDistr(distribution) * weight;
    }

    private static float GetWeightForGubFromDistr(MissionRaceDependencyDistr distribution, GubRaceID race)
    {
        var weight = distribution.WeightedGubRaceList.Find(entry => entry.gubRaceId == race)?.weight ?? 0;
        if (weight > 0)
            return weight;
        QDebug.LogError($"Couldn't find {race} on gub distribution {distribution.id}");
        return 1;
    }

    private static float GetTotalWeightFromDistr(MissionRaceDependencyDistr distribution) =>
        distribution.WeightedGubRaceList.Sum(entry => entry.weight) is > 0 and var total ? total : 1;
}
