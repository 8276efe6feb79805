/*
 * Makes the popups of the result screen as templates, each from a title, a size and a method that
 * fills its sheet. The fill methods build the labels and buttons and keep in the popup's fields
 * those that it has to reach later, such as the price or the badge. ResultScene hands both
 * templates to its EndGameController.
 */
namespace Mirelo.Content;

/// <summary>What may open over the result of a match.</summary>
internal static class ResultPopups
{
    /// <summary>
    /// Stands above the templates because static fields get their values from top to bottom, and
    /// both fill methods read this one.
    /// </summary>
    private static readonly TextStyle s_text = TextStyles.Text with { Size = 38 };

    public static readonly Template<RestoreWinstreakPopup> RestoreWinstreak =
        PopupTemplates.Make<RestoreWinstreakPopup>("MRL_STR_RESTORE_WINSTREAK_POPUP_TITLE", 940, 600, FillRestore, Candy.Grape, canBeClosed: false);

    public static readonly Template<MaxReachedPopup> NewRank = PopupTemplates.Make<MaxReachedPopup>("MRL_STR_NEW_RANK", 940, 800, FillRank, Candy.Gold);

    private static void FillRestore(RestoreWinstreakPopup popup, Plate sheet)
    {
        sheet.AddLabel("MRL_STR_RESTORE_WINSTREAK_POPUP_TEXT", s_text).Width(780).Moved(0, 110);
        popup.m_gemsText = sheet.AddLabel("", TextStyles.InkNumber);
        var buttons = sheet.AddRow(36).At(Anchor.Bottom, 0, 44);
        buttons.AddButton(ButtonStyles.White with { Size = new Vector2(380, 112) }, "MRL_STR_RESTORE_WINSTREAK_POPUP_BUTTON_CANCEL", popup.OnNoPressed).Named("No");
        // The price belongs in the button's own label, which is looked up among its children; the
        // ! relies on the button having one.
        popup.m_priceText = buttons.AddButton(ButtonStyles.Green with { Size = new Vector2(380, 112) }, " ", popup.OnRestorePressed).Named("Restore").GetInChildren<Label>()!;
    }

    private static void FillRank(MaxReachedPopup popup, Plate sheet)
    {
        // A blend of 0 plays the sound flat, without a place in the scene that could make it
        // fainter.
        popup.Object.Add<SoundWhenMade>(sound => (sound.Clip, sound.SpatialBlend) = ("Ui/LevelUp", 0));
        sheet.AddGlow(Candy.Gold.Light, 560).At(Anchor.Top, 0, 20);
        popup.m_badgeIcon = sheet.AddImage("Pictures/Badges/MasteryBig1").At(Anchor.Top, 0, -84).Scaled(1.3f);
        popup.m_badgeIcon.Object.Add<Breathing>();
        popup.m_badgeIcons = Resources.Require<MasteryBadges>("Settings/MasteryBadges");
        popup.m_masteryName = sheet.AddLabel("", TextStyles.InkHeading).At(Anchor.Bottom, 0, 338);
        popup.m_message = sheet.AddLabel("", s_text).Size(780, 150).At(Anchor.Bottom, 0, 166);
        popup.m_gubTitleVar = new LocalizationVariable("MRL_STR_VAR_GUB");
        popup.m_okButton = sheet.AddButton(ButtonStyles.Green, "MRL_STR_OK").At(Anchor.Bottom, 0, 40);
    }
}
