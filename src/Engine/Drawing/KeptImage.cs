using System.Numerics;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Engine;

/// <summary>An image of a part of a larger drawing, which knows where it is empty and where it hides what lies behind.</summary>
internal sealed class KeptImage : IDisposable
{
    private const int Side = 16;

    /// <summary>So many pixels are one in the sketch that tells where the drawing is.</summary>
    private const int Grain = 8;

    private static readonly Painter s_painter = new() { DrawsToKeep = true };

    private readonly int m_columns;
    private readonly int m_rows;
    private readonly Cover[] m_squares;

    /// <param name="wanted">In pixels from the drawing's origin, y up.</param>
    /// <param name="scale">Pixels for each of the drawing's units.</param>
    /// <param name="known">An image of the same scale; what it has isn't drawn again.</param>
    public KeptImage(Rect wanted, Vector2 scale, KeptImage? known, Action<Painter> draw)
    {
        (Area, Scale, Gpu) = (OnSquares(wanted), scale, PictureStore.Gpu);
        (m_columns, m_rows) = ((int)Area.Width / Side, (int)Area.Height / Side);
        m_squares = new Cover[m_columns * m_rows];
        List<Rect> missing = known == null ? [Area] : [.. Without(Area, known.Area)];
        // A stand-in of another size would stay in it.
        var mayDelay = PictureStore.MayDelay;
        PictureStore.MayDelay = false;
        Pixels = Gpu == null ? DrawOnProcessor(missing, known, draw) : null;
        Image = Pixels?.Image ?? DrawOnGpu(missing, known, draw);
        PictureStore.MayDelay = mayDelay;
    }

    public Rect Area { get; }

    public Vector2 Scale { get; }

    public GRContext? Gpu { get; }

    public SKImage Image { get; }

    /// <summary>Where it lies without a GPU.</summary>
    public PixelImage? Pixels { get; }

    public void Dispose()
    {
        if (Pixels != null)
            Pixels.Dispose();
        else
            Image.Dispose();
    }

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

    /// <summary>Finds the strips of an area in which something can be seen, when the drawing stands at this place of the screen.</summary>
    public void FindVisible(Rect area, Vector2 origin, int rank, List<Rect> strips)
    {
        for (var row = 0; row < m_rows; row++)
        {
            Rect? strip = null;
            for (var column = 0; column < m_columns; column++)
            {
                var square = SquareAt(column, row, area);
                if (square.Width > 0 && square.Height > 0 && m_squares[row * m_columns + column] != Cover.None
                    && !HiddenSquares.Hides(new Rect(square.Min + origin, square.Max + origin), rank))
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

    /// <summary>Grown to a grid of whole squares, so that these can be taken over from one image to the next.</summary>
    private static Rect OnSquares(Rect area)
    {
        var (min, max) = (area.Min / Side, area.Max / Side);
        return new Rect(new Vector2(MathF.Floor(min.X), MathF.Floor(min.Y)) * Side, new Vector2(MathF.Ceiling(max.X), MathF.Ceiling(max.Y)) * Side);
    }

    private PixelImage DrawOnProcessor(List<Rect> missing, KeptImage? known, Action<Painter> draw)
    {
        var pixels = new PixelImage((int)Area.Width, (int)Area.Height);
        using var frame = new PixelFrame(pixels);
        foreach (var part in missing)
        {
            s_painter.BeginPart(frame, Area.Size);
            Draw(part, draw);
        }
        if (known != null)
            frame.Copy(known.Pixels!, (int)(known.Area.Min.X - Area.Min.X), (int)(Area.Max.Y - known.Area.Max.Y));
        frame.Finish(Read);
        return pixels;

        void Read(int top, int bottom)
        {
            var span = pixels.Rows(top, bottom);
            for (var y = top; y < bottom; y += Side)
                for (var column = 0; column < m_columns; column++)
                    m_squares[y / Side * m_columns + column] = CoverOf(span[((y - top) * pixels.Width + column * Side)..], pixels.Width, Side);
        }
    }

    private SKImage DrawOnGpu(List<Rect> missing, KeptImage? known, Action<Painter> draw)
    {
        var info = new SKImageInfo((int)Area.Width, (int)Area.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(Gpu, true, info) ?? throw new InvalidOperationException($"No memory for an image of {info.Width} x {info.Height}");
        surface.Canvas.Clear(SKColors.Transparent);
        foreach (var part in missing)
        {
            s_painter.BeginPart(surface.Canvas, Area.Size);
            Draw(part, draw);
        }
        if (known != null)
        {
            var (left, top) = TakeOver(known);
            surface.Canvas.DrawImage(known.Image, left, top, SKSamplingOptions.Default);
        }
        foreach (var part in missing)
            Examine(part, draw);
        return surface.Snapshot();
    }

    private void Draw(Rect part, Action<Painter> draw)
    {
        s_painter.Save();
        s_painter.Move(-Area.Min);
        s_painter.Clip(part);
        Draw(draw);
    }

    /// <summary>The painter stands in pixels from the drawing's origin, after a Save.</summary>
    private void Draw(Action<Painter> draw)
    {
        s_painter.Transform(Matrix3x2.CreateScale(Scale));
        s_painter.SetRestScale(Painter.ToStep(Scale.Y), sharp: false);
        draw(s_painter);
        s_painter.Restore();
        s_painter.End();
    }

    /// <summary>Takes over what is known of the squares, and tells where the known image lies in this one.</summary>
    private (int Left, int Top) TakeOver(KeptImage known)
    {
        var (right, down) = ((int)(known.Area.Min.X - Area.Min.X), (int)(Area.Max.Y - known.Area.Max.Y));
        for (var row = 0; row < m_rows; row++)
            for (var column = 0; column < m_columns; column++)
            {
                var (knownColumn, knownRow) = (column - right / Side, row - down / Side);
                if (knownColumn >= 0 && knownColumn < known.m_columns && knownRow >= 0 && knownRow < known.m_rows)
                    m_squares[row * m_columns + column] = known.m_squares[knownRow * known.m_columns + knownColumn];
            }
        return (right, down);
    }

    /// <summary>
    /// Looks at a small sketch, drawn by the processor. Reading the image itself would make everything wait for the GPU.
    /// </summary>
    private void Examine(Rect part, Action<Painter> draw)
    {
        var area = part.Grow(Grain);
        var info = new SKImageInfo((int)area.Width / Grain, (int)area.Height / Grain, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var sketch = SKSurface.Create(info);
        sketch.Canvas.Clear(SKColors.Transparent);
        s_painter.BeginSketch(sketch.Canvas, area.Size / Grain, Grain);
        s_painter.Save();
        s_painter.Transform(Matrix3x2.CreateTranslation(-area.Min) * Matrix3x2.CreateScale(1f / Grain));
        Draw(draw);
        using var pixels = sketch.PeekPixels();
        var grains = pixels.GetPixelSpan<uint>();
        var (left, top) = ((int)(part.Min.X - Area.Min.X) / Side, (int)(Area.Max.Y - part.Max.Y) / Side);
        // Each with a grain around it, because a sketch isn't exact.
        for (var row = 0; row * Side < part.Height; row++)
            for (var column = 0; column * Side < part.Width; column++)
                m_squares[(top + row) * m_columns + left + column] = CoverOf(grains[(row * Side / Grain * info.Width + column * Side / Grain)..], info.Width, Side / Grain + 2);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static Cover CoverOf(ReadOnlySpan<uint> pixels, int rowLength, int side)
    {
        var (all, any) = (uint.MaxValue, 0u);
        for (var y = 0; y < side; y++)
            foreach (var pixel in pixels.Slice(y * rowLength, side))
                (all, any) = (all & pixel, any | pixel);
        return any >> 24 == 0 ? Cover.None : all >> 24 == 255 ? Cover.Whole : Cover.Part;
    }

    /// <summary>What is left of an area, in up to four pieces: to the left and right of the hole, above and below it.</summary>
    private static IEnumerable<Rect> Without(Rect area, Rect hole)
    {
        var (min, max) = (Vector2.Clamp(hole.Min, area.Min, area.Max), Vector2.Clamp(hole.Max, area.Min, area.Max));
        Rect[] pieces =
        [
            area with { Max = area.Max with { X = min.X } }, area with { Min = area.Min with { X = max.X } },
            new Rect(new Vector2(min.X, max.Y), new Vector2(max.X, area.Max.Y)), new Rect(new Vector2(min.X, area.Min.Y), new Vector2(max.X, min.Y)),
        ];
        return pieces.Where(piece => piece.Width > 0 && piece.Height > 0);
    }

    private enum Cover : byte { None, Part, Whole }
}
