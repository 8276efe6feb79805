using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The sides of a shape on the screen, y down. A row is filled by what each side adds to the pixels on its right, so that a
/// pixel which the shape covers only in part gets just that part of the colour.
/// </summary>
internal sealed class PixelOutline
{
    /// <summary>Less can't be seen.</summary>
    private const float Nothing = 0.002f;

    /// <summary>Corners as close as this, in pixels, are one.</summary>
    private const float Near = 0.25f;

    [ThreadStatic]
    private static float[]? s_changes;

    private readonly List<(Vector2 From, Vector2 To)> m_sides = [];

    /// <param name="outlines">Closed ones; they don't cross, and holes run the other way round.</param>
    public PixelOutline(Vector2[][] outlines, in Matrix3x2 toDevice)
    {
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var outline in outlines)
        {
            var last = Vector2.Transform(outline[^1], toDevice);
            var before = last;
            foreach (var corner in outline.AsSpan(0, outline.Length - 1))
            {
                var point = Vector2.Transform(corner, toDevice);
                if (Vector2.DistanceSquared(before, point) < Near * Near)
                    continue;
                m_sides.Add((before, point));
                (min, max, before) = (Vector2.Min(min, point), Vector2.Max(max, point), point);
            }
            m_sides.Add((before, last));
            (min, max) = (Vector2.Min(min, last), Vector2.Max(max, last));
        }
        Bounds = PixelBounds.Of(new Rect(min - Vector2.One, max + Vector2.One));
    }

    public PixelBounds Bounds { get; }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Draw(in PixelPiece piece, PixelImage target, int top, int bottom)
    {
        (top, bottom) = (Math.Max(top, piece.Bounds.Top), Math.Min(bottom, piece.Bounds.Bottom));
        var width = piece.Bounds.Right - piece.Bounds.Left;
        if (top >= bottom)
            return;
        var rowLength = width + 2;
        if (s_changes == null || s_changes.Length < rowLength * (bottom - top))
            s_changes = new float[rowLength * (bottom - top)];
        foreach (var (from, to) in CollectionsMarshal.AsSpan(m_sides))
        {
            var first = Math.Max((int)Math.Min(from.Y, to.Y), top);
            var last = Math.Min((int)Math.Max(from.Y, to.Y), bottom - 1);
            for (var y = first; y <= last; y++)
            {
                var corner = new Vector2(piece.Bounds.Left, y);
                AddSide(s_changes.AsSpan(rowLength * (y - top), rowLength), from - corner, to - corner, width);
            }
        }
        for (var y = top; y < bottom; y++)
            FillRow(piece, target, y, s_changes.AsSpan(rowLength * (y - top), rowLength));
    }

    /// <summary>The row lies between the heights 0 and 1.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void AddSide(Span<float> changes, Vector2 from, Vector2 to, int width)
    {
        if (from.Y == to.Y || Math.Max(from.Y, to.Y) <= 0 || Math.Min(from.Y, to.Y) >= 1)
            return;
        var slope = (to.X - from.X) / (to.Y - from.Y);
        var (start, end) = (Math.Clamp(from.Y, 0, 1), Math.Clamp(to.Y, 0, 1));
        var (left, right) = (from.X + (start - from.Y) * slope, from.X + (end - from.Y) * slope);
        if (left > right)
            (left, right) = (right, left);
        var height = end - start;
        var length = right - left;
        if (left < 0)
        {
            // What lies before the row counts for all of it.
            changes[0] += right <= 0 ? height : height * -left / length;
            left = 0;
        }
        right = Math.Min(right, width);
        if (left > right || left == right && length > 0)
            return;
        do
        {
            var pixel = (int)left;
            var next = Math.Min(right, pixel + 1);
            var part = length > 0 ? height * (next - left) / length : height;
            // A side through the middle of a pixel leaves half of it for the next one.
            var share = (left + next) / 2 - pixel;
            changes[pixel] += part * (1 - share);
            changes[pixel + 1] += part * share;
            left = next;
        }
        while (left < right);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static unsafe void FillRow(in PixelPiece piece, PixelImage target, int y, Span<float> changes)
    {
        var color = piece.Tint + piece.TintDown * (y + 0.5f);
        var row = target.Row(y) + piece.Bounds.Left;
        // Whole numbers are searched many times faster.
        var bits = MemoryMarshal.Cast<float, int>(changes);
        var cover = 0f;
        for (var x = 0; x < changes.Length - 2;)
        {
            cover += changes[x];
            // Up to the next side all pixels are alike.
            var same = bits[(x + 1)..^2].IndexOfAnyExcept(0);
            var end = same < 0 ? changes.Length - 2 : x + 1 + same;
            var part = Math.Min(MathF.Abs(cover), 1);
            if (part > Nothing)
                PixelSpans.Fill(row + x, end - x, color * (part > 1 - Nothing ? 1 : part));
            x = end;
        }
        changes.Clear();
    }
}
