/*
 * Lays out the developers' menu in two templates. Make builds the frame with tab, background and
 * container and hands these to the DebugMenuController, which also gets the clicks on the tab.
 * Section builds one scrolling column and keeps room beside it for the sections below it, so that
 * each open level stands to the right of its parent.
 */
namespace Mirelo.Content;

/// <summary>The developers' menu: a small tab at the left edge, and to the right of it a column for each open level.</summary>
internal static class DebugMenuTemplate
{
    private const float ButtonWidth = 34;
    private const float ColumnWidth = 580;
    private const float Gap = 10;
    private const float Margin = 12;

    [Asset("Debug/DebugMenu")]
    public static Template<DebugMenuController> Make() => new("Debug Menu", root =>
    {
        root.Add<Canvas>().Order = CanvasOrder.DebugMenu;
        var background = root.AddColor(Color.FromHex("#00000040")).Fill().Named("Background");
        // Starts hidden; the controller gets it below as m_background.
        background.Object.SetActive(false);
        var area = root.AddSafeArea("Area");
        // The left inset of 34 + 10 = 44 keeps the container clear of the tab.
        var container = area.AddRect("Container").Fill(ButtonWidth + Gap, Gap, Gap, Gap);
        // The tab is 34 + 20 = 54 wide but moved 20 to the left, so 34 of it remain within the
        // area.
        var button = area.AddPlate(DebugStyles.Panel).Size(ButtonWidth + 20, 100).At(Anchor.Left, -20, 0).Named("Debug Button");
        button.AddImage("Pictures/Icons/Settings", 28).At(Anchor.Right, -4, 0);
        root.Add<DebugMenuController>(menu =>
        {
            menu.m_container = container.Object;
            menu.m_registry = Resources.Require<DefaultContainerRegistry>("Debug/Widgets");
            menu.m_debugButton = button.UiRect;
            menu.m_background = background.Object;
            button.Object.Add<Button>().Clicked += menu.OnDebugButtonPressed;
        });
    });

    /// <summary>A column, and to its right the room for the sections within it.</summary>
    public static readonly Template<MenuSection> Section = new("Section", root =>
    {
        root.AddRoot().Fill();
        var panel = root.AddPlate(DebugStyles.Panel).Named("Panel");
        panel.Size(ColumnWidth, 100).At(Anchor.TopLeft);
        var view = panel.AddScrollView().Fill(14, Margin, 30, Margin);
        var content = view.AddContentColumn(8);
        panel.AddScrollBar(view);
        // The margin of 2 * 12 = 24 makes up for the 12 that the scroll view leaves free above and
        // below. Change both together, or the panel no longer fits its content.
        panel.Object.Add<FitsContent>(fit => (fit.Content, fit.Margin) = (content, 2 * Margin));
        root.Add<MenuSection>(section =>
        {
            section.content = content.Object;
            // Begins 580 + 10 = 590 from the left edge of this section, so each deeper level moves
            // that much further to the right.
            section.subSections = root.AddRect("Sections").Fill(ColumnWidth + Gap, 0, 0, 0).Object;
            section.contentCallbacks = root.Add<MenuSectionContentCallbacks>();
        });
    });
}
