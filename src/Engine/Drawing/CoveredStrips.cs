/*
 * Marks the given areas on a grid of squares and turns the marks into few rectangles. Cover only
 * sets marks and makes the result stale; the next read of All has Find join marked neighbours
 * within a row, and Add join strips from row to row. All hands out the inner list itself, so later
 * calls change what a caller holds.
 */
using SkiaSharp;

namespace Engine;

/// <summary>The parts of the screen in which there is something, as few upright strips of whole squares.</summary>
internal sealed class CoveredStrips
{
    private const int Side = 16;

    private readonly List<SKRect> m_strips = [];
    private bool[] m_squares = [];
    private SKSizeI m_size;
    private int m_columns;
    private bool m_isFound;

    public List<SKRect> All
    {
        get
        {
            if (!m_isFound)
                Find();
            return m_strips;
        }
    }

    public void Clear()
    {
        Array.Clear(m_squares);
        m_strips.Clear();
        // An empty list is already the right answer, so the next read needs no search.
        m_isFound = true;
    }

    /// <param name="screen">Has to be the same until everything is cleared.</param>
    public void Cover(Rect area, SKSizeI screen)
    {
        m_isFound = false;
        if (m_size != screen)
        {
            (m_size, m_columns) = (screen, (screen.Width + Side - 1) / Side);
            // Both counts are rounded up: a width of 100 gives 7 columns, of which the last covers
            // only 4 pixels.
            m_squares = new bool[m_columns * ((screen.Height + Side - 1) / Side)];
        }
        // The near edge becomes a square's index, the far edge stays in pixels: 20 to 40 marks
        // columns 1 and 2, which is 16 to 48.
        var (left, right) = (Math.Max((int)area.Min.X, 0) / Side, Math.Min((int)MathF.Ceiling(area.Max.X), screen.Width));
        var (top, bottom) = (Math.Max((int)area.Min.Y, 0) / Side, Math.Min((int)MathF.Ceiling(area.Max.Y), screen.Height));
        for (var row = top; row * Side < bottom; row++)
            for (var column = left; column * Side < right; column++)
                m_squares[row * m_columns + column] = true;
    }

    private void Find()
    {
        m_isFound = true;
        m_strips.Clear();
        for (var at = 0; at < m_squares.Length; at++)
        {
            if (!m_squares[at])
                continue;
            var start = at;
            // The remainder is 0 at the first square of a row, which keeps a run from going on
            // into the next row.
            while (at + 1 < m_squares.Length && (at + 1) % m_columns != 0 && m_squares[at + 1])
                at++;
            var top = start / m_columns * Side;
            Add(new SKRect(start % m_columns * Side, top, Math.Min((at % m_columns + 1) * Side, m_size.Width), Math.Min(top + Side, m_size.Height)));
        }
    }

    /// <summary>Lengthens the strip above when it is just as wide.</summary>
    private void Add(SKRect strip)
    {
        // Strips of the same row reach below this one's top and are passed over; the search ends
        // at one that stops above it.
        for (var i = m_strips.Count - 1; i >= 0 && m_strips[i].Bottom >= strip.Top; i--)
        {
            if (m_strips[i].Bottom != strip.Top || m_strips[i].Left != strip.Left || m_strips[i].Right != strip.Right)
                continue;
            m_strips[i] = m_strips[i] with { Bottom = strip.Bottom };
            return;
        }
        m_strips.Add(strip);
    }
}
