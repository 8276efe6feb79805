
/*
 * Builds the popup for a Gub that can't rank up. Fill draws the selected Gub beside its mastery
 * badge, then hands the popup the labels and two pairs of string ids, one for "max" and one for
 * "max possible". It writes no final text itself, as the message and the left button depend on
 * which pair the popup uses.
 */
namespace Mirelo.Content;

internal static class MaxMasteryPopupTemplate
{
    [Asset("Popups/MaxMastery")]
    public static Template<MaxMasteryPopup> Template() => PopupTemplates.Make<MaxMasteryPopup>("MRL_STR_CANT_RANK_UP", 940, 640, Fill, Candy.Grape);

    private static void Fill(MaxMasteryPopup popup, Plate sheet)
    {
        // The Gub and its level are read once, when Fill runs, so both must be set before then.
        var race = MetagameInfo.Instance.PlayerGubSelected;

        var pictures = sheet.AddRow(84).At(Anchor.Top, 0, -104);
        GubFactory.CreateUIGub(race, pictures.AddRect("Gub").Size(200, 200).Object);
        var badge = Resources.Require<MasteryBadges>("Settings/MasteryBadges").GetSprite(MasteryManager.GetGubMasteryLevel(race), veryBig: false);
        pictures.AddImage(badge, 200).Named("Badge");

        popup.m_message = sheet.AddLabel("", TextStyles.Text with { Size = 36 }).Size(780, 140).At(Anchor.Bottom, 0, 170);
        popup.m_maxTextStrId = "MRL_STR_CANT_RANK_UP_MAX_TEXT";
        popup.m_maxPossibleTextStrid = "MRL_STR_CANT_RANK_UP_MAX_POSSIBLE_TEXT";

        var buttons = sheet.AddRow(36).At(Anchor.Bottom, 0, 40);
        var upgrade = buttons.AddButton(ButtonStyles.Green with { Size = new Vector2(380, 112) }, " ", popup.OnUpgradeButton);
        // The button is made with a blank text, and its label is passed on to be written later.
        popup.m_leftButtonText = upgrade.GetInChildren<Label>();
        popup.m_maxButtonTextStrId = "MRL_STR_GUB_UPGRADE_BTN";
        popup.m_maxPossibleButtonTextStrId = "MRL_STR_CANT_RANK_UP_CHOOSE";
        buttons.AddButton(ButtonStyles.Blue with { Size = new Vector2(380, 112) }, "MRL_STR_PLAY_ANYWAY", popup.OnContinueButton);
    }
}
