/*
 * Provides the two templates from which the list of upgrades is put together, both 700 wide so
 * that headings and rows line up. Their labels and icon are left empty and handed to the
 * components, which fill them.
 */
namespace Mirelo.Content;

/// <summary>The list of what a Gub's levels bring: a heading for each level, a row for each upgrade.</summary>
internal static class UpgradeRows
{
    private const float Width = 700;

    [Asset("Gubs/UpgradeGroupTitle")]
    public static Template<UpgradeGroupTitle> Title() => new("UpgradeGroupTitle", root =>
    {
        root.Add<UiRect>().Size = new Vector2(Width, 64);
        var label = root.AddLabel("", TextStyles.InkHeading with { Size = 38 }).Fill(14, 0, 14, 0).With(text => text.Align = Anchor.Left);
        root.Add<UpgradeGroupTitle>(title => title.m_title = label);
    });

    [Asset("Gubs/UpgradeRow")]
    public static Template<UpgradeInfoItem> Row() => new("UpgradeRow", root =>
    {
        root.Add<UiRect>().Size = new Vector2(Width, 136);
        var plate = root.AddPlate(PlateStyles.Card).Fill();
        var icon = plate.AddChild<Image>(image => image.KeepAspect = true, "Icon").Size(104, 104).At(Anchor.Left, 18, 3);
        // A child of the icon, so that it stays at its corner. The row gets it as an object, apart
        // from the icon.
        var arrow = icon.AddImage("Pictures/Icons/ArrowUp", 46).At(Anchor.BottomLeft, -8, -6);
        // Title and description meet at 70 of the row's 136: the description's inset of 66 leaves
        // exactly that. Both start at 144, clear of the icon, which ends at 122.
        var title = plate.AddLabel("", TextStyles.InkNumber with { Size = 34 }).Fill(144, 70, 20, 16).With(text => text.Align = Anchor.Left);
        var description = plate.AddLabel("", TextStyles.Text with { Size = 26 }).Fill(144, 18, 20, 66).With(text => text.Align = Anchor.Left);
        root.Add<UpgradeInfoItem>(row => (row.m_icon, row.m_arrow, row.m_title, row.m_description) = (icon, arrow.Object, title, description));
    });
}
