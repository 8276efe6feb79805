/*
 * Builds the scrolling list of upgrade rows used on the Gub's info screen. AddUpgradeRows makes a
 * masked window with a scroll view and gives GubInfoRows the content rect, the two templates and
 * the measures it needs to lay out rows. The rows themselves are not made here.
 */
namespace Mirelo.Content;

/// <summary>The list of what a Gub's levels bring: a row for each upgrade, and a veil over those still to come.</summary>
internal static class GubInfoRowTemplates
{
    /// <summary>
    /// Used for the row template and for GubInfoRows alike, so the spacing of the list follows the
    /// real height of a row.
    /// </summary>
    private const float RowHeight = 124;

    private static readonly Template s_locked = new("Locked", root =>
    {
        // 860 - 96 = 764 is 16 more than the width of a row, so the veil reaches 8 beyond it on
        // either side.
        root.Add<UiRect>().Size = new Vector2(GubInfoScene.PanelWidth - 96, 100);
        root.AddPlate(new PlateStyle { Radius = 30, Face = Palette.Dimmed.WithAlpha(0.5f) }).Fill();
        root.AddImage("Pictures/Icons/Lock", 84).At(Anchor.TopRight, -26, -28);
    });

    public static GubInfoRows AddUpgradeRows(this EngineObject parent)
    {
        var window = parent.AddRect("Rows").Fill();
        window.Object.Add<Mask>(mask => mask.Radius = 24);
        var container = window.AddRect("Content").Size(GubInfoScene.PanelWidth - 60, 100).At(Anchor.Top, -14, 0);
        // The rect that scrolls is the one that GubInfoRows fills below; both must be given the
        // same container.
        var view = window.Object.Add<ScrollView>(scroll => scroll.Content = container);
        window.AddScrollBar(view);
        return window.Object.Add<GubInfoRows>(rows =>
        {
            (rows.m_container, rows.m_lockedUpgradesTemplate, rows.m_rowTemplate) = (container, s_locked, s_row);
            (rows.m_rowHeight, rows.m_commonSpacing) = (RowHeight, 14);
        });
    }

    private static readonly Template<UpgradeInfoItem> s_row = new("Upgrade", root =>
    {
        root.Add<UiRect>().Size = new Vector2(GubInfoScene.PanelWidth - 112, RowHeight);
        var plate = root.AddPlate(PlateStyles.Card).Fill();
        var icon = plate.AddChild<Image>(image => image.KeepAspect = true, "Icon").Size(96, 96).At(Anchor.Left, 18, 3);
        var arrow = icon.AddImage("Pictures/Icons/ArrowUp", 44).At(Anchor.BottomLeft, -8, -6);
        // In a row of 124, the margins leave the title the 48 above and the description the 50
        // below. The left margin of 136 clears the icon, which ends at 18 + 96 = 114. The title
        // may not wrap, so a long one shrinks from 34 to fit its line.
        var title = plate.AddLabel("", TextStyles.InkNumber).Fill(136, 62, 20, 14).With(text => (text.Align, text.AutoSizes, text.MaxFontSize, text.Wraps) = (Anchor.Left, true, 34, false));
        var description = plate.AddLabel("", TextStyles.Text).Fill(136, 14, 20, 60).With(text => (text.Align, text.AutoSizes, text.MaxFontSize) = (Anchor.Left, true, 27));
        root.Add<UpgradeInfoItem>(row => (row.m_icon, row.m_arrow, row.m_title, row.m_description) = (icon, arrow.Object, title, description));
    });
}
