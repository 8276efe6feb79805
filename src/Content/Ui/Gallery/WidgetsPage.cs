/*
 * Gathers a title ribbon, information cards, toggles and a help tooltip on one page. Show calls
 * GubScreenShots.Prepare before it builds anything, then lets the page run and opens the tooltip
 * for the last half second. AddRibbon and AddToggle wire by hand the fields that the two
 * components work with.
 */
namespace Mirelo.Content.Gallery;

/// <summary>The small things that no screen has put to use yet, next to those that many do.</summary>
internal static class WidgetsPage
{
    [Shot("UiWidgets")]
    public static void Show(HeadlessScreen screen)
    {
        GubScreenShots.Prepare();
        var page = GalleryPage.Open("");
        AddRibbon(page).Show("MRL_STR_GUB_INFO_SCREEN_MAX_LEVEL", 0, default);

        var cards = page.AddRow(40).Moved(0, 40);
        // Each card comes out of the template empty, and Setup fills it for its race at level 4.
        foreach (var race in new[] { GubRaceID.Origin, GubRaceID.Spike, GubRaceID.Flame })
            GubCards.Information.Instantiate(cards.Object).Setup(race, 4);

        var toggles = page.AddRow(40).At(Anchor.Bottom, 0, 60);
        foreach (var isOn in new[] { true, false })
            AddToggle(toggles).Init(isOn, null);
        var asked = toggles.AddPlate(PlateStyles.Glass).Size(200, 90).Named("Asked");
        asked.AddLabel("<sprite=5> 130", TextStyles.Number);
        asked.AddHelp("MRL_STR_TOOLTIP_HELP_GUB_POWER");
        screen.Run(1.5f);
        // The tooltip is opened by calling its click handler directly, so no pointer has to be
        // aimed at it. It needs its own run afterwards to appear.
        asked.GetInChildren<TooltipHelpMessage>()!.OnTooltipAreaClicked();
        screen.Run(0.5f);
    }

    private static RibbonsController AddRibbon(Canvas page)
    {
        // Positive y lies above the top edge here, so the ribbon starts out of the page, and -160
        // is the height handed over for showing it.
        var ribbon = page.AddTitleRibbon("", Candy.Berry, 760).At(Anchor.Top, 0, 130);
        return page.Object.Add<RibbonsController>(made =>
            (made.m_ribbon, made.m_ribbonImage, made.m_title, made._yValueShowRibbon) = (ribbon.UiRect, ribbon, ribbon.GetInChildren<Label>()!, -160));
    }

    private static ToggleButton AddToggle(RowLayout row)
    {
        var button = row.AddButton(ButtonStyles.Square(Candy.Leaf)).Named("Toggle");
        // Both pictures lie on the same spot of the button. The toggle gets each of them twice, as
        // the object for a state and as its visual.
        var (on, off) = (button.AddImage("Pictures/Icons/Play", 80), button.AddImage("Pictures/Icons/Lock", 80));
        var toggle = button.Object.Add<ToggleButton>(made =>
        {
            (made.m_button, made.m_activeState, made.m_inactiveState) = (button, on.Object, off.Object);
            (made.m_activeVisual, made.m_inactiveVisual) = (on, off);
        });
        button.Clicked += toggle.OnButton;
        return toggle;
    }
}
