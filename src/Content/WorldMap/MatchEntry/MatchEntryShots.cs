/*
 * Sets up the screens before a battle for named shots: the search for opponents and the popup
 * shown ahead of a match. The search shots load the matchmaking scene through ShowMatchMaking.
 * Most popup shots hand ShowPreMatch a condition, and it opens the popup for the first battle cell
 * that meets it. OverMap instead lets the world map open the popup through an event, and Tutorial
 * loads its popup as a scene of its own.
 */
namespace Mirelo.Content;

internal static class MatchEntryShots
{
    [Shot("MatchMakingSearch")]
    public static void Search(HeadlessScreen screen) => ShowMatchMaking(screen, seconds: 1.9f);

    /// <summary>
    /// The length of the search varies, so this steps frame by frame until the sign is found; 0.7
    /// seconds more let its strike of 0.4 seconds finish.
    /// </summary>
    [Shot("MatchMakingFound")]
    public static void Found(HeadlessScreen screen)
    {
        ShowMatchMaking(screen, seconds: 1);
        while (Scenes.FindObject("Found") == null)
            screen.Frame();
        screen.Run(0.7f);
    }

    [Shot("PreMatchEasy")]
    public static void Easy(HeadlessScreen screen) => ShowPreMatch(screen, cell => cell.availableFromStart);

    /// <summary>
    /// The greeting is marked as shown before the map loads, and the event is raised only after the
    /// map has run for 3 seconds and can answer it.
    /// </summary>
    [Shot("PreMatchOverMap")]
    public static void OverMap(HeadlessScreen screen)
    {
        MetagameInfo.Instance.PlayerProgress.SetGreetingShown(true);
        Scenes.Load("StageSelectScene");
        screen.Run(3);
        EventManager.Instance.Raise(new OnHexMapCellInfo { cell = HexMapProgress.GetInitialCell() });
        screen.Run(1.2f);
    }

    /// <summary>
    /// The condition reads the reward of the battle cells in turn until one matches, so those cells
    /// need to have one.
    /// </summary>
    [Shot("PreMatchPrize")]
    public static void Prize(HeadlessScreen screen) => ShowPreMatch(screen, cell => cell.reward!.currencies.Count > 0, rating: 1400);

    [Shot("PreMatchChest")]
    public static void Chest(HeadlessScreen screen) => ShowPreMatch(screen, cell => cell.reward!.HasGachas() && cell.gameMode != GameModeType.Classic, rating: 1240);

    [Shot("PreMatchKnownEnemies")]
    public static void KnownEnemies(HeadlessScreen screen)
    {
        // Has to be set before the popup is built.
        Settings.general.hexMapPredefineOpponents = true;
        ShowPreMatch(screen, cell => cell.availableFromStart);
    }

    [Shot("PreMatchPossibleEnemies")]
    public static void PossibleEnemies(HeadlessScreen screen)
    {
        ShowPreMatch(screen, cell => cell.availableFromStart);
        // Fills the panel of the open popup anew, with the possible enemies of the last cell in
        // the registry.
        Scenes.FindComponent<PopupPreMatchEnemiesPanel>()!.Init(HexMapHelper.GetPotentialEnemies(HexMapRegistry.GetAllHexMapCells()[^1]), 300, 450);
        screen.Run(0.5f);
    }

    [Shot("PreMatchTutorial")]
    public static void Tutorial(HeadlessScreen screen)
    {
        AddCanvas();
        // Loading additively keeps the canvas made just before; the popup can be looked up only
        // once its scene has completed.
        Scenes.Load(PreMatchTutorialPopup.SCENE_NAME, additive: true).Completed += _ => Scenes.FindComponent<PreMatchTutorialPopup>()!.Show();
        screen.Run(1.2f);
    }

    private static void ShowMatchMaking(HeadlessScreen screen, float seconds)
    {
        // A fixed seed, set before the scene loads, makes the random draws repeat from run to run.
        Rng.Seed(3);
        MetagameInfo.Instance.PlayerProgress.SetPlayerNickname("PEBBLE");
        Scenes.Load("MatchMakingScene");
        screen.Run(seconds);
    }

    /// <summary>
    /// The content type is tested first, so the condition sees battle cells only. The cell is
    /// unlocked, given its rating and selected before the controller opens the popup for it.
    /// </summary>
    private static void ShowPreMatch(HeadlessScreen screen, Predicate<HexMapCellConfig> wanted, float rating = 0)
    {
        MetagameInfo.Instance.ForceSkipTutorial();
        var cell = HexMapRegistry.GetAllHexMapCells().Find(cell => cell.contentType == HexMapCellContentType.Battle && wanted(cell))!;
        HexMapProgress.UnlockCell(HexMapProgress.GetCellData(cell.position), cell);
        MatchComplexityHelper.BakeCellMMR(cell, rating);
        HexMapProgress.SelectCell(cell);
        new StageSelectionPreMatchPopupController(Resources.Require<Template<PopupPreMatch>>("Popups/PreMatch"), AddCanvas())
            .ShowPrematchInfoPopup(cell, "Hex");
        screen.Run(1.2f);
    }

    internal static SceneObject AddCanvas()
    {
        var canvas = new SceneObject("PopupCanvas").Add<Canvas>();
        canvas.Object.Add<PopupCanvas>();
        canvas.AddImage("Pictures/Scenes/Menu").Object.Add<CoverParent>();
        return canvas.Object;
    }
}
