/*
 * Lays children out in one line, with the same code for rows and columns: Along and Across read a
 * size by the line's direction, and Vector turns such a pair back into x and y. LayoutGroup calls
 * Measure, fits the rectangle if asked to, then calls Place. Place settles the children's sizes
 * first, across and then along, and measures again before it sets positions, because each step can
 * change what the next one reads.
 */
using System.Numerics;

namespace Engine;

/// <summary>Children from left to right.</summary>
public sealed class RowLayout() : LineLayout(isColumn: false);

/// <summary>Children from top to bottom.</summary>
public sealed class ColumnLayout() : LineLayout(isColumn: true);

public abstract class LineLayout(bool isColumn) : LayoutGroup
{
    public float Spacing { get; set; }

    /// <summary>Makes each child as wide as the column, or as high as the row.</summary>
    public bool StretchAcross { get; set; }

    protected override void AddSettings(ref HashCode state)
    {
        state.Add(Spacing);
        state.Add(StretchAcross);
    }

    protected override Vector2 Measure(List<UiRect> items)
    {
        // If the size across isn't fitted to the content, it is known already, and stretching
        // first lets wrapped texts report their final length. If it is fitted, the widest child
        // decides it, so stretching waits for Place.
        if (StretchAcross && !(isColumn ? FitWidth : FitHeight))
            StretchItemsAcross(items);
        float along = Spacing * Math.Max(0, items.Count - 1), across = 0;
        foreach (var item in items)
        {
            along += Along(item.Size);
            across = MathF.Max(across, Across(item.Size));
        }
        return Vector(along, across);
    }

    protected override void Place(List<UiRect> items)
    {
        if (StretchAcross)
            StretchItemsAcross(items);
        // Has to come before measuring: children that stretch take up the rest, which leaves
        // nothing free for Align to share out.
        ShareRest(items);
        // In a column with a room of 300, content of 200 and Align.Y 0.5, the free 100 makes it
        // start at 250 and end at 50.
        var free = Room - Measure(items);
        // From the left or from the top; y goes up.
        var at = isColumn ? Room.Y - free.Y * (1 - Align.Y) : free.X * Align.X;
        foreach (var item in items)
        {
            var size = item.Size;
            if (isColumn)
                PutAt(item, new Vector2((Room.X - size.X) * Align.X, at - size.Y));
            else
                PutAt(item, new Vector2(at, (Room.Y - size.Y) * Align.Y));
            at += (Along(size) + Spacing) * (isColumn ? -1 : 1);
        }
    }

    private void StretchItemsAcross(List<UiRect> items)
    {
        foreach (var item in items)
        {
            // Place repeats what Measure may have done; this spares children that already fit
            // another arranging.
            if (Across(item.Size) == Across(Room))
                continue;
            item.Size = Vector(Along(item.Size), Across(Room));
            // A text that wraps becomes higher when it gets narrower.
            Layout.Arrange(item.Object);
        }
    }

    /// <summary>
    /// Gives the children with a stretch the room that the others leave, by their shares and
    /// whatever their sizes were. A room of 500 with spacing 10, one fixed child of 100 and
    /// stretches of 1 and 3 leaves 380, so 95 and 285.
    /// </summary>
    private void ShareRest(List<UiRect> items)
    {
        var shares = 0f;
        foreach (var item in items)
            shares += StretchOf(item);
        // Also keeps the division below from a sum of zero.
        if (shares <= 0)
            return;
        var rest = Along(Room) - Spacing * (items.Count - 1);
        foreach (var item in items)
            rest -= StretchOf(item) > 0 ? 0 : Along(item.Size);
        // The rest is negative when the fixed children alone are too long; the stretching ones
        // then shrink to 0.
        foreach (var item in items)
            if (StretchOf(item) > 0)
                item.Size = Vector(MathF.Max(0, rest * StretchOf(item) / shares), Across(item.Size));
    }

    private float Along(Vector2 size) => isColumn ? size.Y : size.X;

    private float Across(Vector2 size) => isColumn ? size.X : size.Y;

    private Vector2 Vector(float along, float across) => isColumn ? new Vector2(across, along) : new Vector2(along, across);
}
