/*
 * Brings the daily missions onto a headless screen in set states, one per named shot. Two of the
 * three shots first go through Begin, which generates missions and moves some of them on; this has
 * to happen before Open loads the menu and calls its missions handler. The tutorial shot opens on
 * whatever missions there are.
 */
namespace Mirelo.Content;

internal static class MissionShots
{
    [Shot("MissionsOfTheTutorial")]
    public static void Tutorial(HeadlessScreen screen) => Open(screen);

    [Shot("Missions")]
    public static void Day(HeadlessScreen screen)
    {
        Begin();
        Open(screen);
    }

    [Shot("MissionsMoreReward")]
    public static void More(HeadlessScreen screen)
    {
        Begin();
        Open(screen);
        // Sorted, unlike the list in Begin, so this key need not be the mission brought to its
        // goal there.
        var key = DailyMissionsManager.instance.GetActiveMissions(sorted: true).normalMissions[0];
        MissionsPopups.More.Instantiate(PopupCanvas.Front).Setup(key, isGubPass: false);
        screen.Run(0.6f);
    }

    /// <summary>A set of which one is done, one collected and the others have begun.</summary>
    private static void Begin()
    {
        var missions = DailyMissionsManager.instance;
        missions.GenerateMissions(isTutorial: false);
        var active = missions.GetActiveMissions(sorted: false);
        foreach (var (keys, isGubPass) in new[] { (active.normalMissions, false), (active.gubPassMissions, true) })
        {
            // Needs at least two missions in both lists. With a goal of 10, the first gets 10 and
            // the second 5.
            missions.ApplyProgressIfNeeded(keys[0], missions.GetDailyMissionProgress(keys[0], isGubPass).Goal);
            missions.ApplyProgressIfNeeded(keys[1], missions.GetDailyMissionProgress(keys[1], isGubPass).Goal / 2);
        }
        EventManager.Instance.Raise(new DailyMissionCollected { missionKey = active.normalMissions[1] });
    }

    private static void Open(HeadlessScreen screen)
    {
        MetagameInfo.Instance.PlayerProgress.SetGreetingShown(true);
        Scenes.Load("StageSelectScene");
        screen.Run(0.5f);
        Scenes.FindComponent<StageSelection>()!.OnDailyMissionsClicked();
        screen.Run(1);
    }
}
