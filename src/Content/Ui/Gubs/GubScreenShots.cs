/*
 * Stages the gub screens for screenshots. Every shot goes through Show, which prepares a player,
 * loads a scene by its name and lets it run for a second. Info is the base of two variants:
 * Upgrades acts on the loaded screen, while Locked sets its gub before the load.
 */
namespace Mirelo.Content;

internal static class GubScreenShots
{
    [Shot("GubSelection")]
    public static void Selection(HeadlessScreen screen) => Show(screen, "GubSelectionScene");

    [Shot("GubInfo")]
    public static void Info(HeadlessScreen screen) => Show(screen, "GubInfoScene");

    [Shot("GubInfoUpgrades")]
    public static void Upgrades(HeadlessScreen screen)
    {
        Info(screen);
        Scenes.FindComponent<GubInfoScreen>()!.OnTabClicked(2);
        screen.Run(0.5f);
    }

    [Shot("GubInfoOfLockedGub")]
    public static void Locked(HeadlessScreen screen)
    {
        // Has to come before Info, which loads the scene and already runs it.
        GubInfoScreen.SetOverridedGubId(GubRaceID.Flame);
        Info(screen);
    }

    private static void Show(HeadlessScreen screen, string scene)
    {
        Prepare();
        Scenes.Load(scene);
        screen.Run(1);
    }

    /// <summary>A player of some weeks.</summary>
    public static void Prepare()
    {
        ProgressShots.Prepare();
        var progress = MetagameInfo.Instance.PlayerProgress;
        // The numbers are levels to reach, not steps to add. A gub already at or above its number
        // is left as it is.
        foreach (var (race, level) in new[] { (GubRaceID.Origin, 6), (GubRaceID.Turtle, 3), (GubRaceID.Spike, 5), (GubRaceID.Frog, 2), (GubRaceID.Cactus, 0) })
            while (progress.GetGubLevel(race) < level)
                progress.UpgradeGubLevel(race, "", sendVisualEvent: false);
        ShardManager.AddGubShards(GubRaceID.Spike, 500, "");
        ShardManager.AddGubShards(GubRaceID.Turtle, 3, "");
        progress.AddGubMasteryPoints(GubRaceID.Spike, 64);
        ArtefactManager.Instance.AddArtefactToGub(GubRaceID.Spike, ArtefactEffectIds.RAW_POWER, 0, isActive: false);
        ArtefactManager.Instance.AddArtefactToGub(GubRaceID.Spike, ArtefactEffectIds.LIGHTNING, 0, isActive: true);
        MetagameInfo.Instance.PlayerGubSelected = GubRaceID.Spike;
    }
}
