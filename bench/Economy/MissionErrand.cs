/*
 * Finds the completed missions of one kind, Gub pass or normal, and pays out their rewards.
 */
namespace Mirelo.Bench;

internal static class MissionErrand
{
    /// <summary>Collects every mission that is done, and returns their number.</summary>
    public static int Collect(bool isGubPass)
    {
        var missions = DailyMissionsManager.instance;
        var active = missions.GetActiveMissions(sorted: false);
        var done = (isGubPass ? active.gubPassMissions : active.normalMissions)
            .Where(key => missions.GetDailyMissionState(key, isGubPass) == DailyMissionsManager.DailyMissionState.Completed).ToList();
        // ToList has fixed the list before the first payment, so paying can't disturb the search
        // or the number returned.
        foreach (var key in done)
        {
            var (currency, amount) = missions.GetDailyMissionReward(key, isGubPass);
            MissionRewards.Pay(key, isGubPass, currency, amount);
        }
        return done.Count;
    }
}
