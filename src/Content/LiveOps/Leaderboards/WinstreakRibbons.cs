/*
 * Builds the win streak panel of the contest popup. AddWinstreakRibbon makes the fixed parts at
 * once and hands the ribbon two templates, one for a step and one for the line between steps, to
 * fill the empty row at run time. Where something has two states, both are built in the same
 * place, so a change of state means switching objects on and off.
 */
namespace Mirelo.Content;

internal static class WinstreakRibbons
{
    private static readonly TextStyle s_lit = TextStyles.Number with { Size = 32 };
    /// <summary>
    /// Copied from s_lit when the class is initialised, so it has to stay below it.
    /// </summary>
    private static readonly TextStyle s_faint = s_lit with { Face = Color.White.WithAlpha(0.55f) };

    private static readonly Template<LeaderboardWinstreakMultiplier> s_step = new("Step", root =>
    {
        root.Add<UiRect>().Size = new Vector2(98, 56);
        // Both labels lie in the same spot and need the same text; one of them has to be hidden.
        root.Add<LeaderboardWinstreakMultiplier>(step =>
            (step.m_active, step.m_inactive) = (root.AddLabel("", s_lit).Object, root.AddLabel("", s_faint).Object));
    });

    private static readonly Template s_line = new("Line", root =>
    {
        root.Add<UiRect>().Size = new Vector2(3, 40);
        root.AddColor(Color.White.WithAlpha(0.35f)).Fill();
    });

    public static WinstreakRibbon AddWinstreakRibbon(this EngineObject parent)
    {
        var plate = parent.AddPlate(PlateStyles.Glass).Size(360, 220).Named("Ribbon");
        return plate.Object.Add<WinstreakRibbon>(ribbon =>
        {
            plate.AddLabel("MRL_STR_WIN_STREAK", TextStyles.Caption).At(Anchor.TopLeft, 26, -14).With(label => label.MaxWidth = 160);
            ribbon.m_wins = plate.AddLabel("0", TextStyles.Heading).At(Anchor.TopRight, -96, -8).With(label => label.MaxWidth = 70);
            // Crown and skull share one place. They reach 82 in from the right edge, 14 short of
            // the number, which ends at 96.
            ribbon.m_victoryImage = plate.AddImage("Pictures/Icons/Crown", 62).At(Anchor.TopRight, -20, -8).Object;
            ribbon.m_lossImage = plate.AddImage("Pictures/Icons/Skull", 62).At(Anchor.TopRight, -20, -8).Object;
            // Added before the row, so it lies behind the steps. It is as wide as a step and 6
            // higher.
            ribbon.m_frame = plate.AddPlate(new PlateStyle { Radius = 24, Face = Candy.Grape.Face }).Size(98, 62).Named("Frame").UiRect;
            ribbon.m_multipliersContainer = plate.AddRow(8).Named("Steps").UiRect;
            (ribbon.m_multiplierTemplate, ribbon.m_separatorTemplate) = (s_step, s_line);
            ribbon.m_nextWins = plate.AddLabel("", TextStyles.Caption).At(Anchor.Bottom, 0, 16).With(label => label.MaxWidth = 320);
            ribbon.m_nextWinsVar = new LocalizationVariable("MRL_STR_VAR_WINS");
        });
    }
}
