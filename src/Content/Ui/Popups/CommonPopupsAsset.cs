/*
 * Collects popup templates into one CommonPopups object, registered as an asset under its settings
 * path. Two of them are laid out here: PopupTemplates.Make builds the ground, the sheet and the
 * cross first and then calls the fill method, which adds the contents and sets the popup's fields.
 * The others come ready from their own classes.
 */
namespace Mirelo.Content;

internal static class CommonPopupsAsset
{
    private static readonly TextStyle s_text = TextStyles.Text with { Size = 40 };

    [Asset("Settings/CommonPopups")]
    public static CommonPopups Make() => new()
    {
        m_simpleTextPopup = PopupTemplates.Make<SimpleTextPopup>("", 860, 500, FillMessage),
        m_purchaseSuccessfulPopup = StorePopups.PurchaseSucceeded,
        m_popupNotEnoughCurrency = LackPopup.Template(),
        m_exitAppPopup = PopupTemplates.Make<ExitAppPopup>("MRL_STR_QUIT_TITLE", 860, 460, FillExit, Candy.Sky),
        m_piggyBankPopup = PiggyBankLooks.Popup(),
    };

    private static void FillMessage(SimpleTextPopup popup, Plate sheet)
    {
        // AddPopupSheet has already made the heading, so it is looked up by its path. If the
        // ribbon or the title were renamed, this would end in a null reference.
        popup.m_title = sheet.Object.Find("Ribbon/Title")!.Get<Label>()!;
        popup.m_description = sheet.AddLabel("", s_text).Width(740).Moved(0, 30);
        popup.m_okButton = sheet.AddButton(ButtonStyles.Green, "MRL_STR_OK").At(Anchor.Bottom, 0, 44).Named("OK");
    }

    private static void FillExit(ExitAppPopup popup, Plate sheet)
    {
        // Also in the middle of a stage of the tutorial.
        popup.Object.Add<Canvas>(canvas => canvas.Order = CanvasOrder.LeavingTheGame);
        sheet.AddGuest(isSad: true);
        sheet.AddLabel("MRL_STR_QUIT_GAME_QUESTION", s_text).Width(740).Moved(0, 40);
        var buttons = sheet.AddRow(40).At(Anchor.Bottom, 0, 44);
        buttons.AddButton(ButtonStyles.Red, "MRL_STR_QUIT_YES", popup.ForfeitGame).Named("Leave");
        buttons.AddButton(ButtonStyles.Green, "MRL_STR_QUIT_NO", popup.ContinueGame).Named("Stay");
    }
}
