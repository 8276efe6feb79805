namespace Mirelo.Content;

internal static class NamePopup
{
    private static readonly Template<UserNamePopup> s_popup = PopupTemplates.Make<UserNamePopup>("MRL_STR_NAME_POPUP_TITLE", 900, 560, Fill, canBeClosed: false);

    /// <summary>Brings its own canvas, for the loading screen has none for popups.</summary>
    [Asset("Popups/UserName")]
    public static Template MakeOnCanvas() => new("Name popup canvas", root =>
    {
        root.Add<Canvas>().Order = CanvasOrder.Popups;
        s_popup.Instantiate(root);
    });

    private static void Fill(UserNamePopup popup, Plate sheet)
    {
        sheet.AddGuest();
        popup.m_inputField = sheet.AddTextField("MRL_STR_NAME_POPUP_DEFAULT_NAME", 620).Moved(0, 70);
        sheet.AddLabel("MRL_STR_NAME_POPUP_DEFAULT_INFO", TextStyles.Text).Moved(0, -16);
        popup.m_okButton = sheet.AddButton(ButtonStyles.Green, "MRL_STR_OK").At(Anchor.Bottom, 0, 44).Named("OK");
        popup.m_okButtonGroup = popup.m_okButton.Object.Add<CanvasGroup>();
        // Nothing to see or to click: the back key has no button here.
        var back = sheet.AddRect("Back").Size(0, 0).Object;
        back.Add<Button>().Clicked += popup.BackButtonPressed;
        back.Add<BackButton>();
    }
}
