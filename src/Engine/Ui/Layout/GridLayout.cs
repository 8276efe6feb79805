/*
 * Arranges children in equal cells, using the steps of LayoutGroup: it first asks Measure for the
 * content's size, may fit the rectangle to that, then calls Place. Both derive their columns from
 * ColumnCount, so the measured size and the placed cells agree. Place overwrites the children's
 * sizes with CellSize.
 */
using System.Numerics;

namespace Engine;

/// <summary>Children in cells of one size, row by row from the top left.</summary>
public sealed class GridLayout : LayoutGroup
{
    public Vector2 CellSize { get; set; } = new(100);

    public Vector2 Spacing { get; set; }

    /// <summary>0: as many as the width allows.</summary>
    public int Columns { get; set; }

    /// <summary>Otherwise a short last row begins at the left like the others.</summary>
    public bool CentersLastRow { get; set; }

    protected override void AddSettings(ref HashCode state)
    {
        state.Add(CellSize);
        state.Add(Spacing);
        state.Add(Columns);
        state.Add(CentersLastRow);
    }

    protected override Vector2 Measure(List<UiRect> items)
    {
        var columns = Math.Min(ColumnCount(items.Count), items.Count);
        return SizeOf(columns, RowCount(items.Count));
    }

    protected override void Place(List<UiRect> items)
    {
        var columns = ColumnCount(items.Count);
        var size = Measure(items);
        var free = Room - size;
        // The top left corner of the content; y goes up, so rows step downwards from here.
        var corner = new Vector2(free.X * Align.X, free.Y * Align.Y + size.Y);
        for (var i = 0; i < items.Count; i++)
        {
            items[i].Size = CellSize;
            // Empty cells in the last row, half of which shift it right: 6 items in 4 columns lack
            // 2, so items 4 and 5 move by one step. Full rows give 0 or less. A single row is left
            // out, as Measure counts just its filled cells.
            var missing = CentersLastRow && i >= columns ? Math.Max(0, (i / columns + 1) * columns - items.Count) : 0;
            var step = (CellSize + Spacing) * new Vector2(i % columns + missing / 2f, -(i / columns));
            PutAt(items[i], corner + step - new Vector2(0, CellSize.Y));
        }
    }

    private int ColumnCount(int items)
    {
        if (Columns > 0)
            return Columns;
        if (FitWidth)
            return Math.Max(1, items);
        // The last column needs no spacing after it, so one is added to the room: 320 wide with
        // cells of 100 and spacing 10 gives 330.01 / 110, so 3. The 0.01 keeps rounding from
        // losing a column that just fits.
        return Math.Max(1, (int)((Room.X + Spacing.X + 0.01f) / (CellSize.X + Spacing.X)));
    }

    private int RowCount(int items) => (items + ColumnCount(items) - 1) / ColumnCount(items);

    /// <summary>
    /// Without items this would be minus one spacing, hence the lower bound of zero.
    /// </summary>
    private Vector2 SizeOf(int columns, int rows) =>
        Vector2.Max(Vector2.Zero, new Vector2(columns, rows) * (CellSize + Spacing) - Spacing);
}
