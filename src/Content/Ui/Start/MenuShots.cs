/*
 * Puts the menu into a known state on a headless screen, with a fixed nickname, Gub, purse and
 * arena. ShowArtefacts starts from Show and then taps the artefact slot.
 */
namespace Mirelo.Content;

internal static class MenuShots
{
    [Shot("MenuOfAPlayer")]
    public static void Show(HeadlessScreen screen)
    {
        var progress = MetagameInfo.Instance.PlayerProgress;
        progress.SetGreetingShown(true);
        progress.SetPlayerNickname("PEBBLE");
        MetagameInfo.Instance.PlayerGubSelected = GubRaceID.Cactus;
        new Reward { currencies = { [CurrencyType.Soft] = 1240, [CurrencyType.Hard] = 35 } }.Apply("", "", "", sendVisualEvent: false);
        Preferences.SetString("FreeMatch_Arena", "Arenas/Meadow/Valley");
        // Comes after the settings above, because the scene's setup reads the nickname while it
        // builds.
        Scenes.Load("StageSelectScene");
        screen.Run(1);
    }

    [Shot("MenuArtefacts")]
    public static void ShowArtefacts(HeadlessScreen screen)
    {
        Show(screen);
        var slot = ScriptedPlayer.PointOn(ScriptedPlayer.Find("Artefact"));
        Input.FeedPointerDown(slot);
        // Keeps press and release in separate frames.
        screen.Frame();
        Input.FeedPointerUp(slot);
        screen.Run(1);
    }
}
