/*
 * Builds the template of a popup that explains such cells with three crowns in a row, the first of
 * them ticked, above a text and an OK button. PopupTemplates makes the sheet and Fill lays the
 * content on it.
 */
namespace Mirelo.Content;

/// <summary>Some cells of the map ask for several won battles, which their ring counts.</summary>
internal static class MultiBattlePopup
{
    /// <summary>
    /// Stays at size zero for the first half second and reaches full size at 0.8, so the tick
    /// arrives after the crowns.
    /// </summary>
    private static readonly Clip s_firstIsWon = new Clip("Won").Scale("", Ease.OutBack, (0, 0), (0.5f, 0), (0.8f, 1));

    [Asset("Popups/StageSelection/MultiBattleHexPopup")]
    public static Template<SimplePopup> Template() => PopupTemplates.Make<SimplePopup>("MRL_STR_TUTORIAL_MULTIPLE_BATTLES_POPUP_TITLE", 980, 660, Fill, Candy.Sky);

    private static void Fill(SimplePopup popup, Plate sheet)
    {
        var wins = sheet.AddRow(36).At(Anchor.Top, 0, -130);
        for (var i = 0; i < 3; i++)
        {
            var battle = wins.AddPlate(PlateStyles.Card).Size(210, 210);
            battle.AddImage("Pictures/Icons/Crown", 130);
            // Just the first crown gets the tick: one battle is won and two remain.
            if (i == 0)
                battle.AddImage("Pictures/Icons/Check", 90).At(Anchor.BottomRight, 14, -10).Object.PlayAtOnce(s_firstIsWon);
        }
        sheet.AddLabel("MRL_STR_TUTORIAL_TOOLTIP_MULTIPLE_BATTLES", TextStyles.InkHeading with { Size = 42 }).At(Anchor.Bottom, 0, 188).With(label => label.MaxWidth = 860);
        popup.m_okButton = sheet.AddButton(ButtonStyles.Green, "MRL_STR_OK").At(Anchor.Bottom, 0, 38).Named("OK");
    }
}
