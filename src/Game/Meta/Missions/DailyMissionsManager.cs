namespace Mirelo;

/// <summary>The daily missions; there are none yet.</summary>
public partial class DailyMissionsManager
{
    private static readonly AppWide<DailyMissionsManager> s_instance = new(() => new DailyMissionsManager());

    public static DailyMissionsManager instance => s_instance.Value;

    public void MigrateFrom22(DailyMissionsData dailyMissionsData)
    {
    }

    public void MigrateProgressBeforeGubPass()
    {
    }

    public void MigrateProgressBeforeTutorialMissions()
    {
    }

    public void ScheduleLocalNotifications()
    {
    }
}
