using QModules.SafeArea;

namespace Mirelo.Content;

/// <summary>The developers' menu: a small button at the left edge, and to the right of it a column for each open level.</summary>
internal static class DebugMenuTemplate
{
    private const float ButtonSize = 64;
    private const float ColumnWidth = 580;
    private const float Gap = 10;

    [Asset("Debug/DebugMenu")]
    public static Template<DebugMenuController> Make() => new("Debug Menu", root =>
    {
        root.Add<Canvas>().Order = CanvasOrder.DebugMenu;
        var background = root.AddColor(Color.FromHex("#00000040")).Fill().Named("Background");
        background.Object.SetActive(false);
        var area = root.AddRect("Area").Fill();
        area.Object.Add<SafeAreaContainer>(safe => safe.m_hasLeftSafeArea = safe.m_hasRightSafeArea = safe.m_hasTopSafeArea = safe.m_hasBottomSafeArea = true);
        var container = area.AddRect("Container").Fill(ButtonSize + 2 * Gap, Gap, Gap, Gap);
        var button = area.AddPlate(DebugStyles.Panel).Size(ButtonSize, ButtonSize).At(Anchor.Left, Gap / 2, 0).Named("Debug Button");
        button.AddImage("Pictures/Icons/Settings", 44);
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
        (panel.UiRect.AnchorMin, panel.UiRect.AnchorMax, panel.UiRect.Pivot) = (Anchor.BottomLeft, Anchor.TopLeft, Anchor.TopLeft);
        (panel.UiRect.AnchoredPosition, panel.UiRect.SizeDelta) = (Vector2.Zero, new Vector2(ColumnWidth, 0));
        var view = panel.AddScrollView().Fill(14, 10, 30, 10);
        panel.AddScrollBar(view);
        root.Add<MenuSection>(section =>
        {
            section.content = view.AddContentColumn(8).Object;
            section.subSections = root.AddRect("Sections").Fill(ColumnWidth + Gap, 0, 0, 0).Object;
            section.contentCallbacks = root.Add<MenuSectionContentCallbacks>();
        });
    });

    [Shot("DebugMenu")]
    public static void Draw(HeadlessScreen screen)
    {
        Resources.Require<Template<DebugMenuController>>("Debug/DebugMenu").Instantiate().SetDebugMenuShown(true);
        screen.Run(0.2f);
    }
}
