/*
 * Shows a level-up popup over a dimmed page, with three cards that compare a figure before and
 * after, a progress bar and a button to close with.
 */
namespace Mirelo.Content.Gallery;

internal static class PopupPage
{
    [Shot("UiPopup")]
    public static void Show(HeadlessScreen screen)
    {
        var page = GalleryPage.Open("");
        var top = page.AddRow(60).At(Anchor.TopRight, -40, -28);
        top.AddCounter("Pictures/Icons/Energy", "12/15", () => { });
        top.AddCounter("Pictures/Icons/Coins", "12 480", () => { });
        top.AddCounter("Pictures/Icons/Gems", "1 250", () => { });
        // Comes after the counters and before the sheet, since later children are drawn over
        // earlier ones: the veil darkens the page and its counters but leaves the popup bright.
        page.AddColor(Palette.Dimmed).Fill();

        var sheet = page.AddPopupSheet("Level up!", 980, 760, closed: () => { }).Moved(0, -30);
        sheet.AddLabel("Your Gub has grown. It now <color=#E0672C>eats faster</color> and costs <sprite=0> 250 less to train.", TextStyles.Text with { Size = 36 })
            .Width(760).At(Anchor.Top, 0, -110);
        var cards = sheet.AddRow(28).Moved(0, 24);
        foreach (var (icon, text, before, after) in new[] { ("Power", "Power", "120", "146"), ("Attack", "Attack", "32", "38"), ("Heart", "Health", "80", "95") })
        {
            var card = cards.AddPlate(PlateStyles.Card).Size(250, 250);
            card.AddLabel(text, TextStyles.InkNumber with { Size = 32 }).At(Anchor.Top, 0, -18);
            card.AddImage("Pictures/Icons/" + icon, 104).Moved(0, 6);
            // The gain is computed from the two strings, so both must be whole numbers: "120" and
            // "146" give "120 +26", with the gain in green.
            card.AddLabel($"{before} <color=#2FA83A>+{int.Parse(after) - int.Parse(before)}</color>", TextStyles.InkNumber).At(Anchor.Bottom, 0, 16);
        }
        var bar = sheet.AddBar(Candy.Gold, 700, text: "3/8").At(Anchor.Bottom, 0, 176);
        bar.Value = 3 / 8f;
        sheet.AddButton(ButtonStyles.Green, "Great!").At(Anchor.Bottom, 0, 34);
        screen.Run(0.5f);
    }
}
