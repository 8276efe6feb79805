/*
 * Answers questions about the current missions without changing the stored record. Each read of
 * `progress` parses the saved text anew, so a method that needs both sets takes one copy and works
 * on that. Questions about one mission go through `Find`, those about the whole through
 * `AllMissions` or `GetActiveMissions`. Goals and rewards are looked up in the configuration when
 * asked, while the lifetime totals come from counters in the record.
 */
using static Mirelo.DailyMissionsSettings;

namespace Mirelo;

// What screens, the tutorial and the reports ask. A mission that has gone meanwhile answers like an empty one.
public partial class DailyMissionsManager
{
    /// <summary>
    /// Shared by all failed lookups, so nobody may write to it. Being collected, it offers no
    /// reward to claim.
    /// </summary>
    private static readonly MissionProgress s_gone = new() { rewardCurrency = CurrencyType.BattlePoint, state = DailyMissionState.Collected };

    /// <param name="sorted">Completed ones first, collected ones last.</param>
    public DailyMissionsActiveData GetActiveMissions(bool sorted)
    {
        if (progress is not { } missions)
            return new DailyMissionsActiveData();
        return new DailyMissionsActiveData
        {
            gubPassMissions = List(missions.gubPassMissionProgressMap), normalMissions = List(missions.missionsProgresses),
        };

        // The sort is stable: missions of equal state keep the order in which the dictionary lists
        // them.
        List<MissionKey> List(Dictionary<MissionKey, MissionProgress> set) =>
            [.. (sorted ? set.OrderBy(entry => Rank(entry.Value.state)) : set.AsEnumerable()).Select(entry => entry.Key)];
    }

    /// <summary>
    /// Progress isn't capped: 7 steps towards a goal of 5 give (7, 5).
    /// </summary>
    public (int Progress, int Goal) GetDailyMissionProgress(MissionKey key, bool isGubPass)
    {
        var mission = Find(key, isGubPass);
        Log.Info($"GetDailyMissionProgress - {key.GetDailyMissionIdFromKeyValue()} - {mission.progress}");
        return (mission.progress, GetGoal(key, mission));
    }

    public (CurrencyType Currency, int Amount) GetDailyMissionReward(MissionKey key, bool isGubPass)
    {
        var mission = Find(key, isGubPass);
        // Outside the tutorial the amount depends on the worlds unlocked now, so it can change
        // after the mission was drawn.
        var amount = mission.goalType == GoalType.Tutorial
            ? Data.GetTutorialMissionRewardAmount(key.GetDailyMissionIdFromKeyValue())
            : Data.GetReward(mission.rewardCurrency, mission.goalType, GetUnlockedWorldsForMissions());
        return (mission.rewardCurrency, amount);
    }

    public CurrencyType GetDailyMissionRewardCurrency(MissionKey key, bool isGubPass) => Find(key, isGubPass).rewardCurrency;

    public int GetDailyMissionMatchesSeen(MissionKey key, bool isGubPass) => Find(key, isGubPass).matchesSeen;

    public DailyMissionState GetDailyMissionState(MissionKey key, bool isGubPass) => Find(key, isGubPass).state;

    public GoalType GetDailyMissionGoalType(MissionKey key, bool isGubPass) => Find(key, isGubPass).goalType;

    /// <summary>
    /// Counts only rewards still waiting; collecting one lowers it.
    /// </summary>
    public int CompletedDailyMissionsCount() => AllMissions().Count(mission => mission.state == DailyMissionState.Completed);

    /// <summary>
    /// Also true when there are no missions at all.
    /// </summary>
    public bool IsEverythingCollected() => AllMissions().All(mission => mission.state == DailyMissionState.Collected);

    /// <summary>Whether another mission could come in the place of one of that set.</summary>
    public bool CanRefresh(bool isGubPass) =>
        progress is { } missions && GetDailyMissionKeys().Exists(key => !missions.GetMissions(isGubPass).ContainsKey(key));

    /// <summary>
    /// Fractions are dropped, and a past or unset reset time gives 0.
    /// </summary>
    public int GetResetSeconds() => (int)Math.Max(0, SecondsTo(progress?.resetTime ?? DateTime.MinValue));

    public bool AreDailyMissionsIntroduced() => Record?.introduced ?? false;

    /// <summary>True once more than so many of the tutorial's missions have been collected, and for ever after.</summary>
    public bool IsTutorialIndexMissionClaimed(int index) =>
        progress is { } missions && missions.tutorialMissionsCounter < Data.GetTutorialMissionsAmount() - index;

    /// <summary>False while the tutorial's missions last.</summary>
    public bool IsMissionTimerActivated() => progress is { } missions && missions.resetTime != DateTime.MinValue;

    /// <summary>
    /// Grows with each completion and outlasts the set, unlike `CompletedDailyMissionsCount`.
    /// </summary>
    public int GetTotalCompletedMissions() => Record?.completed ?? 0;

    public int GetTotalCollectedMissions() => Record?.collected ?? 0;

    /// <summary>
    /// Includes collected missions, which stay in their set until it is replaced.
    /// </summary>
    public int GetTotalAvailableMissions() => GetActiveMissions(sorted: false).Count;

    /// <summary>
    /// Needed because the enum's own order would put missions in progress before completed ones.
    /// </summary>
    private static int Rank(DailyMissionState state) => state switch
    {
        DailyMissionState.Completed => 0,
        DailyMissionState.InProgress => 1,
        _ => 2,
    };

    /// <summary>
    /// A found mission belongs to a fresh copy, so changes to it would be lost.
    /// </summary>
    private static MissionProgress Find(MissionKey key, bool isGubPass) => progress?.GetMissions(isGubPass).GetValueOrDefault(key) ?? s_gone;

    private static IEnumerable<MissionProgress> AllMissions() =>
        progress is { } missions ? missions.missionsProgresses.Values.Concat(missions.gubPassMissionProgressMap.Values) : [];
}
