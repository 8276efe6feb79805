namespace Mirelo.Content;

/// <summary>What all popups have in common: the dimmed ground, the sheet that jumps in and shrinks away, the back key.</summary>
public static class PopupTemplates
{
    private static readonly Clip s_show = new Clip("popupShow")
        .Alpha("", (0, 0), (0.12f, 1))
        .Scale("Sheet", Ease.OutBack, (0, 0.7f), (0.32f, 1))
        .Event(0.32f, nameof(SimplePopup.OnShowFinished));

    private static readonly Clip s_hide = new Clip("popupHide")
        .Alpha("", (0.06f, 1), (0.18f, 0))
        .Scale("Sheet", Ease.InBack, (0, 1), (0.18f, 0.8f))
        .Event(0.18f, nameof(SimplePopup.OnCloseFinished));

    /// <summary>The build method adds the popup's sheet, see <see cref="Widgets.AddPopupSheet"/>, and fills in the popup's fields.</summary>
    public static Template<T> Make<T>(string name, Action<T, SceneObject> build) where T : SimplePopup, new() => new(name, root =>
    {
        root.Add<UiRect>().Stretch();
        root.Add<T>(popup =>
        {
            popup.m_popupCanvasGroup = root.Add<CanvasGroup>();
            popup.m_animation = root.Add<ClipPlayer>(player => player.PlaysAutomatically = true).Add(s_show, s_hide);
            popup.m_backgroundButton = root.AddColor(Palette.Dimmed).Fill().Named("Ground").Object.Add<Button>();
            popup.m_closeOnBackButton = true;
            build(popup, root);
        });
    });

    public static string Text(string id) => Localization.GetTranslation(id);
}
