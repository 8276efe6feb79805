using static Mirelo.DailyMissionsSettings;

namespace Mirelo;

// From the first step of a mission to its reward and to the one that follows it.
public partial class DailyMissionsManager
{
    /// <summary>For the mission of that key in both sets.</summary>
    public void ApplyProgressIfNeeded(MissionKey key, int delta)
    {
        if (progress is not { } missions)
            return;
        var changed = ApplyProgress(missions, key, isGubPass: false, delta);
        changed |= ApplyProgress(missions, key, isGubPass: true, delta);
        if (changed)
            SaveMissionData(missions);
    }

    public void DailyMissionsAreIntroduced()
    {
        Record?.introduced = true;
        MetagameInfo.Instance.PlayerProgress.SaveToPrefs(false);
    }

    /// <summary>For the developer menu.</summary>
    public void CompleteAllActiveMissions()
    {
        foreach (var isGubPass in new[] { false, true })
            foreach (var key in progress?.GetMissions(isGubPass).Keys.ToList() ?? [])
            {
                var (done, goal) = GetDailyMissionProgress(key, isGubPass);
                ApplyProgressIfNeeded(key, goal - done);
            }
    }

    /// <summary>Listeners of the completion still find the mission in progress, because the record is written after both sets.</summary>
    private static bool ApplyProgress(Progress missions, MissionKey key, bool isGubPass, int delta)
    {
        if (missions.GetMissions(isGubPass).GetValueOrDefault(key) is not { state: DailyMissionState.InProgress } mission)
            return false;
        mission.progress += delta;
        var goal = GetGoal(key, mission);
        if (mission.progress < goal)
            return true;
        mission.state = DailyMissionState.Completed;
        Record!.completed++;
        AnalyticsController.Instance.OnMissionCompleted(new(key, mission), isGubPass, goal);
        EventManager.Instance.Announce(new DailyMissionCompleted { missionKey = key, isGubPass = isGubPass });
        return true;
    }

    private static int GetGoal(MissionKey key, MissionProgress mission) => Data.GetDailyMissionGoal(key.GetDailyMissionIdFromKeyValue(), mission.goalType);

    /// <summary>Puts another one in its place. False, and all stays as it is, when there is no other.</summary>
    private static bool OnMissionRefreshed(MissionKey key, bool isGubPass)
    {
        if (progress is not { } stored || !stored.GetMissions(isGubPass).ContainsKey(key))
            return false;
        var missions = stored.GetMissions(isGubPass);
        if (GetEmptyMissionProgress(missions.Keys, GoalType.Undefined) is not { } another)
            return false;
        missions.Remove(key);
        AddMission(missions, another, isGubPass);
        SaveMissionData(stored);
        return true;
    }

    private void OnMatchPlayed(MatchPlayed message)
    {
        if (progress is not { } missions)
            return;
        foreach (var mission in missions.missionsProgresses.Values.Concat(missions.gubPassMissionProgressMap.Values))
            if (mission.state == DailyMissionState.InProgress)
                mission.matchesSeen++;
        SaveMissionData(missions);
    }

    private void OnMissionCollected(MissionKey key, bool isGubPass)
    {
        if (progress is not { } missions || missions.GetMissions(isGubPass).GetValueOrDefault(key) is not { } mission)
            return;
        mission.state = DailyMissionState.Collected;
        var endsTutorial = missions.tutorialMissionsCounter == 1;
        missions.tutorialMissionsCounter = Math.Max(0, missions.tutorialMissionsCounter - 1);
        Record!.collected++;
        SaveMissionData(missions);
        AnalyticsController.Instance.OnMissionCollected(new(key, mission), isGubPass, GetGoal(key, mission));
        if (endsTutorial)
            GenerateMissions(isTutorial: false);
    }

    /// <summary>A new world may bring one more mission at once; beside those of the tutorial it would be taken for one of them.</summary>
    private void OnWorldUnlocked()
    {
        if (!MetagameInfo.Instance.TutorialStagesFinished || progress is not { tutorialMissionsCounter: 0 } stored)
            return;
        var missions = stored.missionsProgresses;
        if (missions.Count >= Data.GetMissionsNumber(GetUnlockedWorldsForMissions())
            || GetEmptyMissionProgress(missions.Keys, GoalType.Undefined) is not { } another)
            return;
        AddMission(missions, another, isGubPass: false);
        SaveMissionData(stored);
    }
}
