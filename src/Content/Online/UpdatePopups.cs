/*
 * Makes the canvas and the two popups that OnlineSettings gives to the version checker. Make lays
 * out both from the same parts, and canWait decides on the Later button and on the guest's mood.
 */
using QModules.VersionChecker;

namespace Mirelo.Content;

/// <summary>Tell the player of a new version: one may be put off, the other may not.</summary>
internal static class UpdatePopups
{
    public static readonly Template Screen = new("Update screen", root =>
    {
        root.Add<Canvas>().Order = CanvasOrder.Popups;
        root.AddColor(Palette.Dimmed).Fill();
    });

    public static readonly Template<NotifyUpdatePopup> Suggestion = Make("MRL_STR_SUGGESTED_UPDATE_MESSAGE", canWait: true);

    public static readonly Template<NotifyUpdatePopup> Demand = Make("MRL_STR_FORCED_UPDATE_MESSAGE", canWait: false);

    private static Template<NotifyUpdatePopup> Make(string message, bool canWait) => new("Update popup", root =>
    {
        var popup = root.Add<NotifyUpdatePopup>();
        root.GetOrAdd<UiRect>().Stretch();
        var sheet = root.AddPopupSheet("MRL_STR_FORCED_UPDATE_TITLE", 860, 480, Candy.Sky);
        sheet.AddGuest(isSad: !canWait);
        sheet.AddLabel(message, TextStyles.Text with { Size = 40 }).Width(740).Moved(0, 40);
        var buttons = sheet.AddRow(40).At(Anchor.Bottom, 0, 44);
        // Without this button the row holds Update alone, and nothing else placed here closes the
        // popup.
        if (canWait)
            buttons.AddButton(ButtonStyles.White, "MRL_STR_UPDATE_LATER", popup.Close).Named("Later");
        buttons.AddButton(ButtonStyles.Green, "MRL_STR_UPDATE", popup.OpenStore).Named("Update");
        sheet.Object.PlayAtOnce(s_appears);
    });

    /// <summary>
    /// Static fields are set in textual order, so this one isn't there yet while Suggestion and
    /// Demand are created. It may be read only in the build action, not in Make itself.
    /// </summary>
    private static readonly Clip s_appears = new Clip("Appear").Scale("", Ease.OutBack, (0, 0.6f), (0.32f, 1));
}
