/*
 * Builds the screen shown during a save and the popup that asks which of two savegames to keep.
 * Conflict has the popup filled by Fill, which lays out one card per copy through AddCopy and
 * hands the cards to SavegamePopup. The popup also gets the confirmation template, which
 * FillConfirmation fills, for the second question. Both popups are made with canBeClosed false, so
 * the player leaves them through the buttons placed here.
 */
namespace Mirelo.Content;

/// <summary>The choice between the progress of this device and that of the cloud.</summary>
internal static class SavegamePopups
{
    private static readonly Template<SavegameConfirmation> s_confirmation =
        PopupTemplates.Make<SavegameConfirmation>("MRL_STR_CONFLICT_RESOLUTION_TITLE", 860, 480, FillConfirmation, Candy.Sky, canBeClosed: false);

    /// <summary>
    /// Alpha stays at 0 until 0.8 and is full at 1.1, so a save that ends before 0.8 shows nothing
    /// of the waiting part.
    /// </summary>
    private static readonly Clip s_appearsLate = new Clip("Appear").Alpha("", (0, 0), (0.8f, 0), (1.1f, 1));

    /// <summary>
    /// A whole turn ends where it began, so the loop has no jump.
    /// </summary>
    private static readonly Clip s_turns = new Clip("Turn", WrapMode.Loop).Rotation("", Ease.InOutSine, (0, 0), (1, -360));

    /// <summary>Most saves are over before anybody sees that he has to wait.</summary>
    [Asset("Popups/PlayerSave/PlayerSaveCanvas")]
    public static Template Screen() => new("Save screen", root =>
    {
        root.Add<Canvas>().Order = CanvasOrder.Conflict;
        // Lies outside "Wait", so it is there from the start and doesn't take part in the fade.
        root.AddColor(Color.Clear).Fill().Named("Blocker");
        // What lies behind it doesn't hear the back key either.
        root.Add<BackButton>();
        var wait = root.AddRect("Wait").Fill();
        wait.AddChild<Dimming>().Fill();
        wait.AddImage("Pictures/Gubs/Origin/Icon", 160).Object.PlayAtOnce(s_turns);
        // Starts invisible by itself, so that nothing flashes up before the clip sets its first
        // value. The group fades the dimming and the icon together.
        wait.Object.Add<CanvasGroup>().Alpha = 0;
        wait.Object.PlayAtOnce(s_appearsLate);
    });

    [Asset("Popups/PlayerSave/SaveGamePopupConflictFound")]
    public static Template<SavegamePopup> Conflict() => PopupTemplates.Make<SavegamePopup>("", 1240, 760, Fill, canBeClosed: false);

    private static void Fill(SavegamePopup popup, Plate sheet)
    {
        // Relies on the names that PopupTemplates gives to its ribbon and title; renaming them
        // there breaks this lookup.
        popup.m_title = sheet.Object.Find("Ribbon/Title")!.Get<Label>()!;
        popup.m_confirmationPopup = s_confirmation;
        // The cards are 520 wide and 580 apart from centre to centre, which leaves a gap of 60.
        popup.m_localSaveData = sheet.AddCopy("Pictures/Icons/Home", ButtonStyles.Gold, "MRL_STR_CONFLICT_POPUP_KEEP_LOCAL", "KeepLocal", popup.OnChooseLocalPressed).Moved(-290, -16).Named("Local");
        popup.m_remoteSaveData = sheet.AddCopy("Pictures/Icons/Cloud", ButtonStyles.Blue, "MRL_STR_CONFLICT_POPUP_LOAD_REMOTE", "LoadRemote", popup.OnChooseRemotePressed).Moved(290, -16).Named("Cloud");
    }

    /// <summary>
    /// The three labels start empty and go to the visual, while icon, choice and action are fixed
    /// here. The button's name tells the two cards' buttons apart.
    /// </summary>
    private static SavegameSummaryVisual AddCopy(this Plate sheet, string icon, ButtonStyle style, string choice, string button, Action chosen)
    {
        var card = sheet.AddPlate(PlateStyles.Card).Size(520, 600);
        var visual = card.Object.Add<SavegameSummaryVisual>();
        var head = card.AddRow(16).At(Anchor.Top, 0, -32);
        head.AddImage(icon, 64);
        visual.m_title = head.AddLabel("", TextStyles.InkHeading);
        visual.m_description = card.AddLabel("", TextStyles.InkNumber with { LineHeight = 1.4f }).Size(470, 180).Moved(0, 66).With(label => (label.AutoSizes, label.MaxFontSize) = (true, 42));
        visual.m_lastSaveData = card.AddLabel("", TextStyles.Text).Width(440).Moved(0, -86);
        // The with expressions copy the style and change only the width, so the shared style stays
        // as it is.
        card.AddButton(style with { Size = style.Size with { X = 420 } }, choice, chosen).At(Anchor.Bottom, 0, 36).Named(button);
        return visual;
    }

    private static void FillConfirmation(SavegameConfirmation popup, Plate sheet)
    {
        popup.m_message = sheet.AddLabel("", TextStyles.Text with { Size = 40 }).Width(740).Moved(0, 50);
        var buttons = sheet.AddRow(40).At(Anchor.Bottom, 0, 44);
        buttons.AddButton(ButtonStyles.White, "MRL_STR_CANCEL", popup.OnCancel).Named("Cancel");
        buttons.AddButton(ButtonStyles.Red, "MRL_STR_CONFLICT_CONFIRM_BUTTON", popup.OnConfirm).Named("Confirm");
    }
}
