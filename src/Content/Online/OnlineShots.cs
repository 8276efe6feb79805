/*
 * Stages the online popups for pictures. Each Shot method hands Show an action that opens one of
 * them; Show puts a canvas with the menu picture into the scene, runs the action and then runs the
 * screen for 0.6, so that the popup has time to appear.
 */
using QModules.VersionChecker;

namespace Mirelo.Content;

internal static class OnlineShots
{
    [Shot("OnlineConflict")]
    public static void ShowConflict(HeadlessScreen screen) => Show(screen, () => ShowCopies("MAXIMILIAN"));

    [Shot("OnlineFoundProgress")]
    public static void ShowFound(HeadlessScreen screen) => Show(screen, () => ShowCopies(""));

    [Shot("OnlineConfirm")]
    public static void ShowConfirm(HeadlessScreen screen) => Show(screen, () =>
    {
        // The popup has to be there before its button can be pressed, hence a run of its own in
        // between. The run in Show then gives the confirmation its time.
        ShowCopies("TESS");
        screen.Run(0.6f);
        Scenes.FindComponent<SavegamePopup>()!.OnChooseLocalPressed();
    });

    [Shot("OnlineUpdate")]
    public static void ShowUpdate(HeadlessScreen screen) => Show(screen, () => VersionChecker.DoDefaultFlowAsync(EVersionStatus.UPDATE_AVAILABLE).Unattended());

    [Shot("OnlineForcedUpdate")]
    public static void ShowForcedUpdate(HeadlessScreen screen) => Show(screen, () => VersionChecker.DoDefaultFlowAsync(EVersionStatus.DEPRECATED).Unattended());

    [Shot("OnlineWebPage")]
    public static void ShowWebPage(HeadlessScreen screen) => Show(screen, () =>
    {
        // Reports success without opening anything, so that no browser starts. It stays in place
        // after the shot.
        Engine.Desktop.Opener = _ => true;
        QModules.LinkOpener.InAppBrowser.Open("https://gubs.example/terms");
    });

    private static void ShowCopies(string nickname)
    {
        MetagameInfo.Instance.PlayerProgress.SetPlayerNickname(nickname);
        // Neither copy is ahead in everything: the local one has more trophies (1250 to 980) and
        // the later save, the cloud has more hard currency (1210 to 340).
        var local = new MireloSavegameSummary { player_name = nickname, current_mastery_trophies = 1250, current_hard = 340, last_save_timestamp = 1_782_000_000 };
        var cloud = new MireloSavegameSummary { player_name = "TESS", current_mastery_trophies = 980, current_hard = 1210, last_save_timestamp = 1_781_900_000 };
        SavegameManager.Instance.ShowPopup(local, cloud);
    }

    private static void Show(HeadlessScreen screen, Action open)
    {
        new SceneObject("Canvas").Add<Canvas>().AddImage("Pictures/Scenes/Menu").Object.Add<CoverParent>();
        open();
        screen.Run(0.6f);
    }
}
