
/*
 * Fills the popup for a player without energy: the waiting time on top and two cards below, one
 * for a video and one for a full refill. AddChoice makes the common part of a card, and Fill adds
 * the button, since style and action differ.
 */
namespace Mirelo.Content;

internal static class EnergyPopup
{
    [Asset("Popups/OutOfEnergy")]
    public static Template<OutOfEnergyPopup> Template() => PopupTemplates.Make<OutOfEnergyPopup>("MRL_STR_OUT_OF_ENERGY", 940, 640, Fill, Candy.Sky);

    private static void Fill(OutOfEnergyPopup popup, Plate sheet)
    {
        AddWaiting(sheet);

        var choices = sheet.AddRow(36).At(Anchor.Bottom, 0, 52);
        // The amount comes from the settings while the popup is being filled; a reward of 3 would
        // read "+3".
        var video = AddChoice(choices, "Energy1", $"+{Settings.energy.adsEnergyReward}");
        video.AddButton(ButtonStyles.Purple, "MRL_STR_FREE", popup.OnAdsButtonPressed, "Pictures/Icons/Video").At(Anchor.Bottom, 0, 24);

        var refill = AddChoice(choices, "Energy3", "MRL_STR_RESTORE_ENERGY_FULL_REFILL");
        // Made with a blank text, since the price isn't known here. The popup gets the button's
        // label to write it.
        var pay = refill.AddButton(ButtonStyles.Green, " ", popup.OnRefillButtonPressed).At(Anchor.Bottom, 0, 24);
        popup.m_refillPriceText = pay.GetInChildren<Label>()!;
    }

    private static void AddWaiting(Plate sheet)
    {
        var row = sheet.AddRow(14).At(Anchor.Top, 0, -88);
        row.AddLabel("MRL_STR_RESTORE_ENERGY_ONE_UNIT", TextStyles.Text with { Size = 36 });
        var time = row.AddLabel("", TextStyles.InkNumber with { Size = 40 });
        // The timer element gets the label and the id of the energy timer, so the popup needs no
        // reference to either.
        row.Object.Add<TimerElement>(timer => (timer.m_timerText, timer.m_timerId, timer.m_addTimerIcon) = (time, TimerId.Energy, true));
    }

    private static Plate AddChoice(RowLayout row, string picture, string text)
    {
        var card = row.AddPlate(PlateStyles.Card).Size(390, 400);
        card.AddImage("Pictures/Rewards/" + picture, 190).At(Anchor.Top, 0, -6);
        card.AddLabel(text, TextStyles.InkNumber with { Size = 40 }).At(Anchor.Bottom, 0, 158).With(label => label.MaxWidth = 340);
        return card;
    }
}
