/*
 * Stages the linear map, both migration popups and the popup for a new world for the headless
 * screen. Each shot first puts the game into the state it needs, then places the interface, and
 * last runs the screen long enough for the animations to reach the moment to be shown.
 */
namespace Mirelo.Content;

/// <summary>The linear map, and how a change of the map or a new world is told.</summary>
internal static class WorldShots
{
    [Shot("LinearMap")]
    public static void LinearMap(HeadlessScreen screen)
    {
        // Changes shared settings and progress, all before the carousel is built, because the
        // index of the world to show is worked out from the hub only afterwards.
        Settings.general.hexMapEnabled = false;
        var hub = MetagameInfo.Instance;
        hub.ForceSkipTutorial();
        hub.PlayerProgress.PlayerProgressData.MaxReachedMasteryPoints = 260;
        hub.PlayerProgress.GetGubProgress(GubRaceID.Origin)!.masteryPoints = 170;
        hub.PlayerProgress.OnWorldIntroduced(1);
        MatchEntryShots.AddCanvas().AddWorlds().Setup(hub.WorldsData.GetWorldsCount(), null, MainMenuCarouselHelper.GetWorldIndexToShowInCarousel());
        screen.Run(1);
    }

    [Shot("MigrationToHexMap")]
    public static void ToHexMap(HeadlessScreen screen) => ShowMigration(screen, HexMapMigrationType.HexMapIntro);

    /// <summary>
    /// The button can be found only once the popup is up, so the migration is shown first; the
    /// second run lets the click take effect.
    /// </summary>
    [Shot("MigrationToOldMap")]
    public static void ToOldMap(HeadlessScreen screen)
    {
        ShowMigration(screen, HexMapMigrationType.OldMapIntro);
        ScriptedPlayer.Find("Forward").Get<Button>()!.Click();
        screen.Run(1);
    }

    /// <summary>
    /// The island's rise takes 1 second, so after 1.5 it has come to rest.
    /// </summary>
    [Shot("WorldUnlocked")]
    public static void World(HeadlessScreen screen)
    {
        Resources.Require<Template<WorldUnlockedPopup>>("Popups/StageSelection/PopupWorldUnlock").Instantiate(MatchEntryShots.AddCanvas()).Init(WorldID.LevelFour, WorldUnlockedPopup.UnlockType.Hex);
        screen.Run(1.5f);
    }

    /// <summary>
    /// The popup lives in a scene of its own and can be looked up only when that has loaded. Its
    /// type is set before it is shown.
    /// </summary>
    private static void ShowMigration(HeadlessScreen screen, HexMapMigrationType type)
    {
        MatchEntryShots.AddCanvas();
        Scenes.Load(HexMapMigrationPopup.SCENE_NAME, additive: true).Completed += _ =>
        {
            var popup = Scenes.FindComponent<HexMapMigrationPopup>()!;
            popup.Setup(type);
            popup.Show();
        };
        screen.Run(1.2f);
    }
}
