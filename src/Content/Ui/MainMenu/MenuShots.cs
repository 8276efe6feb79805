/*
 * Stages the main menu for screenshots. Show gives the player a contest, gubs, money and won
 * battles, then loads the scene; Celebrate and CelebrateContest build on it. Linear goes the other
 * way, with the hex map switched off, and LastWorld builds on that. Settings and progress are set
 * before the load, because the scene is built from them.
 */
namespace Mirelo.Content;

internal static class MenuShots
{
    [Shot("Anniversary")]
    public static void Celebrate(HeadlessScreen screen)
    {
        // Set before Show, which loads the scene and runs it.
        Settings.data.Decoration.anniversaryHexMapActive = Settings.data.Decoration.anniversaryLeaderboardActive = true;
        Show(screen);
        screen.Run(2);
    }

    [Shot("AnniversaryContest")]
    public static void CelebrateContest(HeadlessScreen screen)
    {
        Celebrate(screen);
        StageSelection.instance!.ShowLeaderboardPopup();
        screen.Run(1);
    }

    [Shot("MenuWithLinearMap")]
    public static void Linear(HeadlessScreen screen)
    {
        // Without the hex map the scene builds the carousel of worlds, which LastWorld relies on.
        Settings.general.hexMapEnabled = false;
        MetagameInfo.Instance.ForceSkipTutorial();
        MetagameInfo.Instance.PlayerProgress.SetGreetingShown(true);
        Scenes.Load("StageSelectScene");
        screen.Run(2);
    }

    [Shot("MenuAtTheLastWorld")]
    public static void LastWorld(HeadlessScreen screen)
    {
        Linear(screen);
        var worlds = StageSelection.instance!.m_carousel!;
        worlds.SelectItem(worlds.itemsCount - 1, animated: false);
        screen.Run(0.5f);
    }

    [Shot("MenuOfAPlayer")]
    public static void Show(HeadlessScreen screen)
    {
        LiveOpsShots.StartContest();
        LeaderboardManager.Instance.OnWelcomePopupShown();
        var progress = MetagameInfo.Instance.PlayerProgress;
        // Marks the tutorial as already seen, as the next line does for the greeting, so that
        // neither has to be shown over the menu.
        progress.GetArtefactProgressData().completedTutorialStep = ArtefactTutorialController.ArtefactTutorialStep.TribeTutorialShown;
        progress.SetGreetingShown(true);
        progress.SetPlayerNickname("PEBBLE");
        foreach (var race in (GubRaceID[])[GubRaceID.Cactus, GubRaceID.Frog])
            progress.UnlockGub(race, "shot", sendVisualEvent: false);
        MetagameInfo.Instance.PlayerGubSelected = GubRaceID.Cactus;
        new Reward { currencies = { [CurrencyType.Soft] = 1240, [CurrencyType.Hard] = 35 } }.Apply("", "", "", sendVisualEvent: false);
        MapShots.Win(34);
        progress.GetHexMapProgressData().multipleBattlesPopupShown = true;
        Scenes.Load("StageSelectScene");
        screen.Run(3);
        // The popup may or may not have come up by now, so a missing one is passed over. The half
        // second after it gives it time to close.
        Scenes.FindComponent<WorldUnlockedPopup>()?.CloseOrOkClicked();
        screen.Run(0.5f);
    }
}
