/*
 * Puts the tutorial popups, those about artefacts included, on a headless screen for named shots.
 * Every shot method goes through ShowInBattle or ShowInMenu to Show, which loads a scene,
 * instantiates the popup in it and lets time run. The seconds passed along count from the moment
 * the popup is instantiated, so they choose which part of its moving picture is seen.
 */
namespace Mirelo.Content;

internal static class TutorialShots
{
    /// <summary>
    /// At 2.6 seconds the fifth Gub, full at 2.1, is there, and the loop of 4 seconds has not begun
    /// again.
    /// </summary>
    [Shot("TutorialReproduce")]
    public static void Reproduce(HeadlessScreen screen) => ShowInBattle(screen, TutorialPopups.Reproduce, 2.6f);

    [Shot("TutorialEat")]
    public static void Eat(HeadlessScreen screen) => ShowInBattle(screen, TutorialPopups.Eat, 1.9f);

    [Shot("TutorialImpulse")]
    public static void Impulse(HeadlessScreen screen) => ShowInBattle(screen, TutorialPopups.Impulse, 4.2f);

    [Shot("TutorialWinBegins")]
    public static void WinBegins(HeadlessScreen screen) => ShowInBattle(screen, TutorialPopups.Win, 1.5f);

    [Shot("TutorialWin")]
    public static void Win(HeadlessScreen screen) => ShowInBattle(screen, TutorialPopups.Win, 7.6f);

    [Shot("TutorialWelcome")]
    public static void Welcome(HeadlessScreen screen) => ShowInMenu(screen, TutorialPopups.Welcome);

    [Shot("TutorialGoodbye")]
    public static void Goodbye(HeadlessScreen screen) => ShowInMenu(screen, TutorialPopups.KeepUpgrading);

    [Shot("ArtefactTutorialPresent")]
    public static void Present(HeadlessScreen screen) => ShowInMenu(screen, ArtefactTutorialTemplates.Present);

    [Shot("ArtefactTutorialSlots")]
    public static void Slots(HeadlessScreen screen) => ShowInMenu(screen, ArtefactTutorialTemplates.Slots);

    [Shot("ArtefactTutorialDust")]
    public static void Dust(HeadlessScreen screen) => ShowInMenu(screen, ArtefactTutorialTemplates.Dust);

    [Shot("ArtefactTutorialTribes")]
    public static void Tribes(HeadlessScreen screen) => ShowInMenu(screen, ArtefactTutorialTemplates.Tribes);

    private static void ShowInBattle(HeadlessScreen screen, Template<TutorialPopup> popup, float seconds)
    {
        MetagameInfo.Instance.ForceSkipTutorial();
        Show(screen, "GameplayScene", popup, seconds);
    }

    private static void ShowInMenu(HeadlessScreen screen, Template<TutorialPopup> popup) => Show(screen, "GubInfoScene", popup, 1.5f);

    /// <summary>
    /// The half second before the lookup gives the loaded scene time to build its canvas; where no
    /// object has the tag, the popup goes to the front popup canvas instead.
    /// </summary>
    private static void Show(HeadlessScreen screen, string scene, Template<TutorialPopup> popup, float seconds)
    {
        MetagameInfo.Instance.ForceSkipTutorial();
        Scenes.Load(scene);
        screen.Run(0.5f);
        popup.Instantiate(Scenes.FindByTag("GameCanvas") ?? PopupCanvas.Front);
        screen.Run(seconds);
    }
}
