/*
 * Makes the popup for giving up a match: Fill puts a sad guest, a line of text and two buttons on
 * the sheet, and the buttons call ForfeitGame or ContinueGame on that same popup.
 */
namespace Mirelo.Content;

internal static class PausePopup
{
    public static readonly Template<PauseGamePopup> Template = PopupTemplates.Make<PauseGamePopup>("MRL_STR_FORFEIT_GAME", 860, 460, Fill, Candy.Sky);

    private static void Fill(PauseGamePopup popup, Plate sheet)
    {
        sheet.AddGuest(isSad: true);
        sheet.AddLabel("MRL_STR_BATTLE_GOES_ON", TextStyles.Text with { Size = 40 }).Width(740).Moved(0, 40);
        var buttons = sheet.AddRow(40).At(Anchor.Bottom, 0, 44);
        buttons.AddButton(ButtonStyles.Red, "MRL_STR_GIVE_UP", popup.ForfeitGame).Named("GiveUp");
        buttons.AddButton(ButtonStyles.Green, "MRL_STR_CONTINUE", popup.ContinueGame).Named("Continue");
    }
}
