using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>An image of a part of a larger drawing, which knows where it is empty and where it hides what lies behind.</summary>
internal sealed class KeptImage : IDisposable
{
    private const int Side = 16;

    /// <summary>So many pixels are one in the sketch that tells where the drawing is.</summary>
    private const int Grain = 8;

    private static readonly Painter s_painter = new();

    private readonly int m_columns;
    private readonly int m_rows;
    private readonly Cover[] m_squares;

    /// <param name="area">In pixels from the drawing's origin, y up; whole squares.</param>
    /// <param name="scale">Pixels for each of the drawing's units.</param>
    public KeptImage(Rect area, Vector2 scale, Action<Painter> draw)
    {
        Area = area;
        (m_columns, m_rows) = ((int)Area.Width / Side, (int)Area.Height / Side);
        m_squares = new Cover[m_columns * m_rows];
        Examine(scale, draw);
        if (!Array.Exists(m_squares, square => square != Cover.None))
            return;
        using var surface = MakeSurface();
        s_painter.BeginPart(surface.Canvas, Area.Size);
        s_painter.Save();
        s_painter.Move(-Area.Min);
        Draw(scale, draw);
        Image = surface.Snapshot();
    }

    public Rect Area { get; }

    /// <summary>Null where there is nothing.</summary>
    public SKImage? Image { get; }

    public void Dispose() => Image?.Dispose();

    public bool IsOpaque(Rect area)
    {
        if (!Area.Contains(area.Min) || !Area.Contains(area.Max))
            return false;
        for (var row = (int)(Area.Max.Y - area.Max.Y) / Side; row * Side < Area.Max.Y - area.Min.Y; row++)
            for (var column = (int)(area.Min.X - Area.Min.X) / Side; column * Side < area.Max.X - Area.Min.X; column++)
                if (m_squares[row * m_columns + column] != Cover.Whole)
                    return false;
        return true;
    }

    /// <summary>
    /// Finds the strips of an area in which something can be seen, when the drawing stands at this place of the screen; null when
    /// it is stretched, and nothing known to be hidden.
    /// </summary>
    public void FindVisible(Rect area, Vector2? origin, int rank, List<Rect> strips)
    {
        if (!Area.Overlaps(area))
            return;
        for (var row = 0; row < m_rows; row++)
        {
            Rect? strip = null;
            for (var column = 0; column < m_columns; column++)
            {
                var square = SquareAt(column, row, area);
                if (square.Width > 0 && square.Height > 0 && m_squares[row * m_columns + column] != Cover.None
                    && !(origin is { } place && HiddenSquares.Hides(new Rect(square.Min + place, square.Max + place), rank)))
                    strip = strip?.Union(square) ?? square;
                else
                    End(ref strip);
            }
            End(ref strip);
        }

        void End(ref Rect? strip)
        {
            if (strip is { } found && !Lengthen(strips, found))
                strips.Add(found);
            strip = null;
        }
    }

    /// <summary>When there is one just as wide right above.</summary>
    private static bool Lengthen(List<Rect> strips, Rect by)
    {
        for (var i = strips.Count - 1; i >= 0; i--)
        {
            var strip = strips[i];
            if (strip.Min != new Vector2(by.Min.X, by.Max.Y) || strip.Max.X != by.Max.X)
                continue;
            strips[i] = strip with { Min = by.Min };
            return true;
        }
        return false;
    }

    private Rect SquareAt(int column, int row, Rect within)
    {
        var corner = new Vector2(Area.Min.X + column * Side, Area.Max.Y - (row + 1) * Side);
        return new Rect(Vector2.Max(corner, within.Min), Vector2.Min(corner + new Vector2(Side), within.Max));
    }

    private SKSurface MakeSurface()
    {
        var gpu = PictureStore.Gpu;
        var info = new SKImageInfo((int)Area.Width, (int)Area.Height, gpu == null ? SKColorType.Bgra8888 : SKColorType.Rgba8888, SKAlphaType.Premul);
        var surface = (gpu == null ? SKSurface.Create(info) : SKSurface.Create(gpu, true, info))
            ?? throw new InvalidOperationException($"No memory for an image of {info.Width} x {info.Height}");
        surface.Canvas.Clear(SKColors.Transparent);
        return surface;
    }

    /// <summary>The painter stands in pixels from the drawing's origin, after a Save.</summary>
    private static void Draw(Vector2 scale, Action<Painter> draw)
    {
        // A stand-in of another size would stay in it.
        var mayDelay = PictureStore.MayDelay;
        PictureStore.MayDelay = false;
        s_painter.Transform(Matrix3x2.CreateScale(scale));
        s_painter.SetRestScale(Painter.ToStep(scale.Y), sharp: false);
        draw(s_painter);
        s_painter.Restore();
        s_painter.End();
        PictureStore.MayDelay = mayDelay;
    }

    /// <summary>
    /// Looks at a small sketch, drawn by the processor. Reading the image itself would make everything wait for the GPU.
    /// </summary>
    private void Examine(Vector2 scale, Action<Painter> draw)
    {
        var area = Area.Grow(Grain);
        var info = new SKImageInfo((int)area.Width / Grain, (int)area.Height / Grain, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var sketch = SKSurface.Create(info);
        sketch.Canvas.Clear(SKColors.Transparent);
        s_painter.BeginSketch(sketch.Canvas, area.Size / Grain, Grain);
        s_painter.Save();
        s_painter.Transform(Matrix3x2.CreateTranslation(-area.Min) * Matrix3x2.CreateScale(1f / Grain));
        Draw(scale, draw);
        using var pixels = sketch.PeekPixels();
        var grains = pixels.GetPixelSpan<uint>();
        for (var row = 0; row < m_rows; row++)
            for (var column = 0; column < m_columns; column++)
                m_squares[row * m_columns + column] = CoverOf(grains[(row * Side / Grain * info.Width + column * Side / Grain)..], info.Width);
    }

    /// <summary>Of a square and a grain around it, because a sketch isn't exact.</summary>
    private static Cover CoverOf(ReadOnlySpan<uint> grains, int rowLength)
    {
        var (all, any) = (uint.MaxValue, 0u);
        for (var y = 0; y < Side / Grain + 2; y++)
            foreach (var grain in grains.Slice(y * rowLength, Side / Grain + 2))
                (all, any) = (all & grain, any | grain);
        return any >> 24 == 0 ? Cover.None : all >> 24 == 255 ? Cover.Whole : Cover.Part;
    }

    private enum Cover : byte { None, Part, Whole }
}
