/*
 * Sets up the rating popups for pictures on a headless screen. Each shot passes an action to the
 * private Show, which builds a canvas with the menu picture behind, opens the popup on it and lets
 * the screen run. The popups come from the same settings and assets as in the game.
 */
using QModules.Outside;
using QModules.RateMe;

namespace Mirelo.Content;

internal static class RateMeShots
{
    [Shot("PopupRateMe")]
    public static void Show(HeadlessScreen screen) => Show(screen, canvas => RateMeSettings.Load().inGamePopupFlow.requestPopup.Instantiate(canvas));

    [Shot("PopupRateMeSingle")]
    public static void ShowSingle(HeadlessScreen screen)
    {
        // Must come before Show, which opens the popup and runs the screen before it returns.
        Settings.general.rateMeShowDouble = false;
        Show(screen);
    }

    [Shot("PopupFeedback")]
    public static void ShowFeedback(HeadlessScreen screen) => Show(screen, canvas => Resources.Require<Template<FeedbackPopup>>("RateMe/Feedback").Instantiate(canvas));

    [Shot("PopupReview")]
    public static void ShowFakeReview(HeadlessScreen screen) => Show(screen, _ => new FakeSystemPopup(RateMeSettings.Load().fakeSystemPopup!).OpenAsync().Unattended());

    [Shot("TestReview")]
    public static void ShowReview(HeadlessScreen screen) => Show(screen, _ =>
    {
        TestReviewPanel.Ask(() => { });
        // Ask has to come first, since the panel is looked up in the scene right afterwards.
        Scenes.FindComponent<TestReviewPanel>()!.Choose(4);
    });

    private static void Show(HeadlessScreen screen, Action<SceneObject> open)
    {
        var canvas = new SceneObject("Canvas").Add<Canvas>();
        canvas.AddImage("Pictures/Scenes/Menu").Object.Add<CoverParent>();
        open(canvas.Object);
        // Longer than the 0.91 at which the last star of the question is fully grown.
        screen.Run(1.2f);
    }
}
