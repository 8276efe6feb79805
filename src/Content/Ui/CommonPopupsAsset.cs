using static Mirelo.Content.PopupTemplates;

namespace Mirelo.Content;

internal static class CommonPopupsAsset
{
    [Asset("Settings/CommonPopups")]
    public static CommonPopups Make() => new()
    {
        m_simpleTextPopup = TextPopup(),
        m_popupNotEnoughCurrency = LackPopup.Template(),
        m_exitAppPopup = ExitPopup(),
    };

    private static Template<SimpleTextPopup> TextPopup() => Make<SimpleTextPopup>("SimpleTextPopup", (popup, root) =>
    {
        var sheet = root.AddPopupSheet(" ", 860, 480, Candy.Sky);
        popup.m_title = sheet.Object.Find("Ribbon/Title")!.Get<Label>()!;
        popup.m_description = sheet.AddLabel("", TextStyles.Text with { Size = 38 }).Size(740, 220).At(Anchor.Top, 0, -84);
        popup.m_okButton = sheet.AddButton(ButtonStyles.Green, Text("MRL_STR_OK")).At(Anchor.Bottom, 0, 36);
    });

    private static Template<ExitAppPopup> ExitPopup() => Make<ExitAppPopup>("ExitAppPopup", (popup, root) =>
    {
        var sheet = root.AddPopupSheet(Text("MRL_STR_QUIT_TITLE"), 860, 480, Candy.Berry);
        sheet.AddLabel(Text("MRL_STR_QUIT_GAME_QUESTION"), TextStyles.Text with { Size = 38 }).Size(740, 200).At(Anchor.Top, 0, -84);
        var buttons = sheet.AddRow(36).At(Anchor.Bottom, 0, 36);
        buttons.AddButton(ButtonStyles.Red, Text("MRL_STR_QUIT_YES"), popup.ForfeitGame);
        buttons.AddButton(ButtonStyles.Green, Text("MRL_STR_QUIT_NO"), popup.ContinueGame);
    });
}
