/*
 * Opens one popup per method for a picture taken without a real screen. Each method passes Show an
 * action that opens its popup; Show first sets up a canvas with the menu's background and then
 * lets some time pass.
 */
namespace Mirelo.Content;

internal static class PopupShots
{
    [Shot("PopupExit")]
    public static void ShowExit(HeadlessScreen screen) => Show(screen, canvas => CommonPopups.GetExitAppPopup()!.Instantiate(canvas));

    [Shot("PopupMessage")]
    public static void ShowMessage(HeadlessScreen screen) =>
        Show(screen, canvas => SimpleTextPopup.Create("MRL_STR_ERROR", "MRL_STR_CHECK_INTERNET", canvas));

    [Shot("PopupLongMessage")]
    public static void ShowLongMessage(HeadlessScreen screen) =>
        Show(screen, canvas => SimpleTextPopup.Create("MRL_STR_SAVING_FAILS", "MRL_STR_SAVING_FAILS_TEXT", canvas));

    /// <summary>
    /// Brings its own canvas, so the one from Show serves only as background.
    /// </summary>
    [Shot("PopupName")]
    public static void ShowName(HeadlessScreen screen) => Show(screen, _ => NamePopup.MakeOnCanvas().Instantiate());

    [Shot("PopupNotification")]
    public static void ShowNotification(HeadlessScreen screen) => Show(screen, _ =>
        NotificationToast.Show("MRL_STR_NOTIFICATION_TITLE_ENERGY", "MRL_STR_NOTIFICATION_DESCRIPTION_ENERGY"));

    [Shot("PopupSettings")]
    public static void ShowSettings(HeadlessScreen screen) => Show(screen, canvas => SettingsPopupTemplate.Template().Instantiate(canvas));

    [Shot("PopupGreeting")]
    public static void ShowGreeting(HeadlessScreen screen) => Show(screen, canvas => GreetingPopup.Template.Instantiate(canvas));

    /// <summary>
    /// Init must follow, since the template itself does not know which Gub to present.
    /// </summary>
    [Shot("PopupNewGub")]
    public static void ShowNewGub(HeadlessScreen screen) => Show(screen, canvas => GubUnlockedPopup.Template().Instantiate(canvas).Init(GubRaceID.Smog));

    /// <summary>
    /// The background goes in before the popup is opened, so that the popup lies over it.
    /// </summary>
    private static void Show(HeadlessScreen screen, Action<SceneObject> open)
    {
        var canvas = new SceneObject("PopupCanvas").Add<Canvas>();
        canvas.Object.Add<PopupCanvas>();
        canvas.AddImage("Pictures/Scenes/Menu").Object.Add<CoverParent>();
        open(canvas.Object);
        // Time for the popup to come in. The toast, for one, has arrived after 0.4 seconds and
        // stays until 4.
        screen.Run(0.6f);
    }
}
