namespace Mirelo.Content;

/// <summary>The motions that all popups and buttons share. A popup's panel is its child "Sheet".</summary>
public static class UiClips
{
    public static readonly Clip PopupShow = new Clip("popupShow")
        .Alpha("", (0, 0), (0.12f, 1))
        .Scale("Sheet", Ease.OutBack, (0, 0.6f), (0.32f, 1))
        // A quick player clicks while it still settles.
        .Event(0.16f, "OnShowFinished")
        .Event(0, nameof(SoundCue.PlaySound), "Ui/PopupOpen");

    public static readonly Clip PopupHide = new Clip("popupHide")
        .Scale("Sheet", Ease.InBack, (0, 1), (0.2f, 0.7f))
        .Alpha("", (0.08f, 1), (0.2f, 0))
        .Event(0, nameof(SoundCue.PlaySound), "Ui/PopupClose")
        .Event(0.2f, "OnCloseFinished");

    /// <summary>A pressed button jumps; with nothing to hear its end.</summary>
    public static readonly Clip ButtonPress = new Clip("ButtonCombinedBasePress")
        .Stretch("", (0, Vector2.One), (0.06f, new Vector2(1.05f, 0.88f)), (0.14f, new Vector2(0.97f, 1.06f)), (0.22f, Vector2.One));
}
