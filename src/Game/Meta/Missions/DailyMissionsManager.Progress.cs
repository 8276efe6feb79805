namespace Mirelo;

// The saved forms. Their members keep their names and order.
public partial class DailyMissionsManager
{
    public enum DailyMissionState
    {
        InProgress,
        Completed,
        Collected,
    }

    public class Progress
    {
        /// <summary>Those of the tutorial that aren't collected yet; 0 in every other set.</summary>
        public int tutorialMissionsCounter;

        /// <summary>In local time; the minimum while no timer runs.</summary>
        public DateTime resetTime;

        public Dictionary<MissionKey, MissionProgress> missionsProgresses = [];
        public Dictionary<MissionKey, MissionProgress> gubPassMissionProgressMap = [];

        public Dictionary<MissionKey, MissionProgress> GetMissions(bool isGubPass) => isGubPass ? gubPassMissionProgressMap : missionsProgresses;
    }

    public class MissionProgress
    {
        public DailyMissionsSettings.GoalType goalType;
        public CurrencyType rewardCurrency;

        /// <summary>May pass the goal.</summary>
        public int progress;

        public DailyMissionState state;

        /// <summary>Matches that ended before it was completed.</summary>
        public int matchesSeen;

        public GubRaceID gubRaceDependency = GubRaceID.Undefined;
    }

    public class DailyMissionsActiveData
    {
        public List<MissionKey> gubPassMissions = [];
        public List<MissionKey> normalMissions = [];

        public int Count => gubPassMissions.Count + normalMissions.Count;
    }
}
