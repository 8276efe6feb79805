
/*
 * Builds the popup that tells what a Gub has gained by an upgrade. Fill sets up the sheet, the
 * titles and the button, then AddPower, AddSpell, AddMastery and AddSlot each add one card and
 * hand its object and changing parts to UpgradeGubPopup. All four cards are always made, and
 * nothing here decides which are shown. The small helpers at the end give the cards their common
 * size and places.
 */
namespace Mirelo.Content;

internal static class LevelUpPopup
{
    /// <summary>
    /// The places in AddPicture, AddTitle and AddDescription and the widths in Fill are measured
    /// for this size, so they have to change with it.
    /// </summary>
    private static readonly Vector2 s_cardSize = new(300, 420);

    [Asset("Popups/UpgradeGub")]
    public static Template<UpgradeGubPopup> Template() => PopupTemplates.Make<UpgradeGubPopup>("", 1100, 890, Fill, Candy.Gold, canBeClosed: false);

    private static void Fill(UpgradeGubPopup popup, Plate sheet)
    {
        // A spatial blend of 0 plays the sound without a place in the room, equally loud wherever
        // the popup is.
        popup.Object.Add<SoundWhenMade>(sound => (sound.Clip, sound.SpatialBlend) = ("Ui/LevelUp", 0));
        popup.m_container = sheet.UiRect;
        popup.m_title = sheet.Object.Find("Ribbon/Title")!.Get<Label>()!;
        popup.m_powerSkillTitleStrId = "MRL_STR_GUB_UPGRADED_TITLE";
        popup.m_onlyPowerTitleStrId = "MRL_STR_GUB_UPGRADED_TITLE_POWER";
        popup.m_onlySkillTitleStrId = "MRL_STR_GUB_UPGRADED_TITLE_SKILL";
        // Four widths, as many as there are cards. With gaps of 30, one to four cards take 300,
        // 630, 960 and 1290, so each width has room for its number.
        popup.m_widths = [700, 820, 1180, 1400];
        popup.m_gubContainer = sheet.AddRect("Gub").Size(186, 186).At(Anchor.Top, 0, -100).Object;

        var cards = sheet.AddRow(30).At(Anchor.Bottom, 0, 176).Named("Cards");
        popup.m_cardsContainer = cards.UiRect;
        AddPower(popup, cards);
        AddSpell(popup, cards);
        AddMastery(popup, cards);
        AddSlot(popup, cards);

        popup.m_okButton = sheet.AddButton(ButtonStyles.Green, "MRL_STR_OK").At(Anchor.Bottom, 0, 40);
        // The popup is made with canBeClosed false, so the back key is tied to the OK button
        // instead.
        popup.m_okButton.Object.Add<BackButton>();
    }

    private static void AddPower(UpgradeGubPopup popup, RowLayout cards)
    {
        var card = AddCard(cards);
        popup.m_powerCard = card.Object;
        AddPicture(card, "Icons/Power");
        popup.m_powerText = AddTitle(card, "+10");
        // Not handed to the popup, as this text is the same for every upgrade.
        AddDescription(card, "MRL_STR_GUB_UPGRADED_POWER_DESCRIPTION");
    }

    private static void AddSpell(UpgradeGubPopup popup, RowLayout cards)
    {
        var card = AddCard(cards);
        popup.m_spellCard = card.Object;
        popup.m_spellIcon = AddPicture(card, "Spells/Grow");
        popup.m_spellTitle = AddTitle(card, "");
        popup.m_spellDescription = AddDescription(card, "");
    }

    private static void AddMastery(UpgradeGubPopup popup, RowLayout cards)
    {
        var card = AddCard(cards);
        popup.m_masteryCard = card.Object;
        // Scaled and not sized like the other pictures, so the badge keeps its own proportions at
        // 0.72 of its size.
        popup.m_masteryBadge = card.AddImage("Pictures/Badges/MasteryBig1").At(Anchor.Top, 0, 4).Scaled(0.72f);
        popup.m_badges = Resources.Require<MasteryBadges>("Settings/MasteryBadges");
        AddTitle(card, "MRL_STR_NEW_RANK");
        AddDescription(card, "MRL_STR_GUB_UPGRADED_MASTERY_DESCRIPTION");
    }

    private static void AddSlot(UpgradeGubPopup popup, RowLayout cards)
    {
        var card = AddCard(cards);
        popup.m_slotCard = card.Object;
        // Both pictures lie on the same spot of one card, so only one should be visible. The name
        // and description ids below come in the same two kinds, active and passive, and have to be
        // chosen to match.
        popup.m_activeSlotPicture = AddPicture(card, "Upgrades/UnlockActiveSlot").Object;
        popup.m_passiveSlotPicture = AddPicture(card, "Upgrades/UnlockPassiveSlot").Object;
        popup.m_slotName = AddTitle(card, "");
        popup.m_slotDescription = AddDescription(card, "");
        popup.m_activeSlotNameId = "MRL_STR_UPGRADE_TITLE_ACTIVE_SLOT";
        popup.m_activeSlotDescriptionId = "MRL_STR_UPGRADE_DESCRIPTION_ACTIVE_SLOT";
        popup.m_passiveSlotNameId = "MRL_STR_UPGRADE_TITLE_PASSIVE_SLOT";
        popup.m_passiveSlotDescriptionId = "MRL_STR_UPGRADE_DESCRIPTION_PASSIVE_SLOT";
    }

    private static Plate AddCard(RowLayout cards) => cards.AddPlate(PlateStyles.Card).Size(s_cardSize.X, s_cardSize.Y);

    /// <summary>
    /// Ends 196 below the top edge, which is 224 above the bottom of the card. The title reaches up
    /// to 146 + 76 = 222, so a larger picture would touch it.
    /// </summary>
    private static Image AddPicture(Plate card, string picture)
    {
        var image = card.AddImage("Pictures/" + picture, 170).At(Anchor.Top, 0, -26);
        image.KeepAspect = true;
        return image;
    }

    private static Label AddTitle(Plate card, string text) =>
        card.AddLabel(text, TextStyles.InkNumber).Size(274, 76).At(Anchor.Bottom, 0, 146).With(FitsItsBox);

    /// <summary>
    /// Reaches from 30 to 140, just below the title, which begins at 146.
    /// </summary>
    private static Label AddDescription(Plate card, string text) =>
        card.AddLabel(text, TextStyles.Text).Size(260, 110).At(Anchor.Bottom, 0, 30).With(FitsItsBox);

    /// <summary>
    /// Takes the font size from the style as the maximum, so a long translation shrinks to fit
    /// while a short one doesn't grow. It therefore has to run after the style is set.
    /// </summary>
    private static void FitsItsBox(Label label) => (label.AutoSizes, label.MaxFontSize) = (true, label.FontSize);
}
