namespace Mirelo;

/// <summary>The daily missions; there are none yet.</summary>
public partial class DailyMissionsManager
{
    private static DailyMissionsManager? s_instance;

    public static DailyMissionsManager instance => s_instance ??= new DailyMissionsManager();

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
