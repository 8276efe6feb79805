using System.Text.Json;
using static Mirelo.DailyMissionsSettings;

namespace Mirelo;

// Records of older versions. These run while the progress is being loaded, before there is a manager.
public partial class DailyMissionsManager
{
    /// <summary>Until 2.2 a set had each kind of mission once, whatever Gub it asked for.</summary>
    public static void MigrateFrom22(DailyMissionsData record)
    {
        if (string.IsNullOrEmpty(record.progressSerialized))
            return;
        try
        {
            var old = MireloJson.DeserializeObject<ProgressV_2_2>(record.progressSerialized);
            // A document may pass here again; then its missions have their new keys, which are no kinds.
            if (old.missionsProgresses.Keys.Concat(old.gubPassMissionProgressMap.Keys).All(Enum.IsDefined))
                record.progressSerialized = MireloJson.SerializeObject(UpdateProgressFromVersion2_2(old));
        }
        catch (JsonException error)
        {
            QDebug.LogError($"The missions of the older progress can't be read: {error.Message}");
        }
    }

    /// <summary>Players from before the tutorial's missions don't get them, and are paid in battle points from now on.</summary>
    public static void MigrateProgressBeforeTutorialMissions()
    {
        if (progress is not { } stored)
            return;
        stored.tutorialMissionsCounter = 0;
        SaveMissionData(stored);
        foreach (var (key, mission) in stored.missionsProgresses)
            if (mission.rewardCurrency != CurrencyType.BattlePoint)
                OnMissionRefreshed(key, isGubPass: false);
        StartTimer(stored);
        ScheduleLocalNotifications();
    }

    public static void MigrateProgressBeforeGubPass()
    {
        if (progress is not { } stored)
            return;
        if (stored.tutorialMissionsCounter > 0)
            stored = GenerateTimedDailyMissions();
        else if (stored.gubPassMissionProgressMap.Count == 0)
            GenerateGubPassMissions(stored);
        SaveMissionData(stored);
    }

    private static Progress UpdateProgressFromVersion2_2(ProgressV_2_2 old)
    {
        Log.Warning("UpdateProgressFromVersion2_2");
        return new Progress
        {
            tutorialMissionsCounter = old.tutorialMissionsCounter,
            resetTime = old.resetTime,
            missionsProgresses = Convert(old.missionsProgresses),
            gubPassMissionProgressMap = Convert(old.gubPassMissionProgressMap),
        };
    }

    /// <summary>Missions that can't be completed any more give way to others.</summary>
    private static Dictionary<MissionKey, MissionProgress> Convert(Dictionary<DailyMissionId, MissionProgress> old)
    {
        var missions = old.Where(entry => !MissionIsDeprecated(entry.Key))
            .ToDictionary(entry => new MissionKey(entry.Key, entry.Value.gubRaceDependency), entry => entry.Value);
        for (var missing = old.Count - missions.Count; missing > 0 && GetEmptyMissionProgress(missions.Keys, GoalType.Undefined) is { } another; missing--)
            missions.Add(another.Key, another.Value);
        return missions;
    }

    private static bool MissionIsDeprecated(DailyMissionId id) => id is DailyMissionId.Undefined or DailyMissionId.BuyGubsUpgrades or DailyMissionId.UnlockGub;

    public class ProgressV_2_2
    {
        public int tutorialMissionsCounter;
        public DateTime resetTime;
        public Dictionary<DailyMissionId, MissionProgress> missionsProgresses = [];
        public Dictionary<DailyMissionId, MissionProgress> gubPassMissionProgressMap = [];
    }
}
