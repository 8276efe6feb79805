/*
 * Builds the piggy bank popup for the asset path Popups/PiggyBank, storing the progress bar, the
 * buy button, the texts and the timer in the popup's fields for it to fill at run time.
 */
namespace Mirelo.Content;

internal static class PiggyBankPopupTemplate
{
    [Asset("Popups/PiggyBank")]
    public static Template<PiggyBankPopup> Make() => PopupTemplates.Make<PiggyBankPopup>("MRL_STR_PIGGY_BANK", 900, 720, (popup, sheet) =>
    {
        sheet.AddRays(Candy.Pink.Light, 460).Moved(0, 60);
        sheet.AddImage("Pictures/Rewards/Gems5", 260).Moved(0, 70);
        sheet.AddLabel("MRL_STR_PIGGY_BANK_TEXT", TextStyles.Text with { Size = 32 }).Width(760).At(Anchor.Top, 0, -86);
        popup.m_progressSlider = sheet.AddBar(Candy.Mint, 560, 64).At(Anchor.Bottom, 0, 90);
        popup.m_progressObject = popup.m_progressSlider.Object;
        // The text is the label inside the bar, as m_buyText is the one inside the button. Both
        // lookups need that child to exist, since the result is not checked for null.
        popup.m_progressText = popup.m_progressSlider.GetInChildren<Label>()!;
        popup.m_completeText = sheet.AddLabel("", TextStyles.Heading).At(Anchor.Bottom, 0, 190);
        popup.m_buyButton = sheet.AddButton(ButtonStyles.Green, " ").At(Anchor.Bottom, 0, 44);
        popup.m_buyText = popup.m_buyButton.GetInChildren<Label>()!;
        var timer = sheet.AddPlate(PlateStyles.Glass).Size(220, 60).At(Anchor.BottomRight, -40, 70);
        (popup.m_timerPlate, popup.m_timerText) = (timer.Object, timer.AddLabel("", TextStyles.Number));
    }, Candy.Pink);
}
