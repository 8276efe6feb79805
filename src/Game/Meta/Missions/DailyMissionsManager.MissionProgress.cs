/*
 * Holds what is stored about one mission, whose state goes from in progress through completed to
 * collected, beside its size, its currency and its Gub.
 */
namespace Mirelo;

public partial class DailyMissionsManager
{
    public enum DailyMissionState
    {
        InProgress,
        Completed,
        Collected,
    }

    public class MissionProgress
    {
        public DailyMissionsSettings.GoalType goalType;
        public CurrencyType rewardCurrency;
        public int progress;
        public DailyMissionState state;
        public int matchesSeen;
        public GubRaceID gubRaceDependency = GubRaceID.Undefined;
    }
}
