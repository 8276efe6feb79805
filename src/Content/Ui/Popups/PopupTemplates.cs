namespace Mirelo.Content;

/// <summary>
/// Makes the templates of popups: a dimmed ground, the sheet with its title, and the two clips that every popup needs.
/// The build method fills the sheet and sets the popup's fields.
/// </summary>
public static class PopupTemplates
{
    /// <param name="title">The identifier of its text.</param>
    /// <param name="canBeClosed">Adds a cross, which the back key presses too, and lets the ground close the popup.</param>
    public static Template<T> Make<T>(string title, float width, float height, Action<T, Plate> build, Candy? ribbon = null, bool canBeClosed = true)
        where T : SimplePopup, new() => new(typeof(T).Name, root =>
    {
        var popup = root.Add<T>();
        root.GetOrAdd<UiRect>().Stretch();
        popup.m_popupCanvasGroup = root.Add<CanvasGroup>();
        popup.m_animation = root.Add<ClipPlayer>(player => player.PlaysAutomatically = true).Add(UiClips.PopupShow, UiClips.PopupHide);
        root.Add<SoundCue>();
        popup.m_closeOnBackground = canBeClosed;
        popup.m_backgroundButton = AddGround(root);

        var sheet = root.AddPopupSheet(title, width, height, ribbon, canBeClosed ? () => { } : null);
        popup.m_area = sheet.UiRect;
        if (canBeClosed)
        {
            popup.m_closeButton = sheet.Object.Find("Close")!.Get<Button>();
            popup.m_closeButton!.Object.Add<BackButton>();
        }
        build(popup, sheet);
    });

    /// <summary>A Gub that sits on the title and feels with the player.</summary>
    public static void AddGuest(this Plate sheet, bool isSad = false)
    {
        var guest = sheet.AddChild<GubIcon>(gub => (gub.PicturesPath, gub.IsSad) = (GubTemplates.PicturesPath(GubRaceID.Origin), isSad), "Guest");
        guest.SetupColor(GubLooks.PlayerColors[0]);
        guest.Size(140, 140).At(Anchor.Top, 0, 178);
    }

    /// <summary>Catches every press beside the sheet, whether it closes the popup or not.</summary>
    private static Button AddGround(SceneObject root) =>
        root.AddChild<Dimming>(name: "Ground").Fill().Object.Add<Button>(button =>
            (button.Squashes, button.Glows, button.GreysWhenOff, button.Sound) = (false, false, false, ""));
}
