using SkiaSharp;

namespace Engine;

/// <summary>
/// A large image on which many small pictures lie side by side, in rows, so that they can be drawn together. It lives on
/// the GPU when there is one.
/// </summary>
internal sealed class PicturePage : IDisposable
{
    private const int Gap = 1;
    private const int RowStep = 8;

    private readonly List<Row> m_rows = [];
    private readonly SKSurface m_surface;
    private readonly SKPaint m_paint = new();
    private SKImage? m_image;

    public PicturePage(GRContext? gpu, int width, int height)
    {
        Width = width;
        Height = height;
        Pixels = gpu == null ? new PixelImage(width, height) : null;
        m_surface = Pixels?.Surface ?? SKSurface.Create(gpu, false, new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul))
            ?? throw new InvalidOperationException($"No memory for a picture page of {width} x {height}");
        m_surface.Canvas.Clear(SKColors.Transparent);
    }

    /// <summary>Where it lies without a GPU.</summary>
    public PixelImage? Pixels { get; }

    public int Width { get; }

    public int Height { get; }

    public long Bytes => 4L * Width * Height;

    public long LastUse { get; set; }

    public bool IsGone { get; private set; }

    /// <summary>Finds room, or answers false when the page is full.</summary>
    public bool TryPlace(int width, int height, out SKPointI place)
    {
        place = default;
        var row = LowestRow(width, height);
        // What is much lower than its row wastes it, so a new one comes first.
        if (row == null || row.Height > height * 3 / 2)
            row = AddRow(width, height) ?? row;
        if (row == null)
            return false;
        place = new SKPointI(row.Right, row.Top);
        row.Right += width + Gap;
        return true;
    }

    /// <summary>The one with room that is hardly higher than needed.</summary>
    private Row? LowestRow(int width, int height)
    {
        Row? lowest = null;
        foreach (var row in m_rows)
            if (row.Height >= height && row.Right + width + Gap <= Width && (lowest == null || row.Height < lowest.Height))
                lowest = row;
        return lowest;
    }

    private Row? AddRow(int width, int height)
    {
        var top = m_rows.Count == 0 ? Gap : m_rows[^1].Top + m_rows[^1].Height + Gap;
        if (top + height + Gap > Height || width + 2 * Gap > Width)
            return null;
        // A little higher, so that more fits in later.
        var row = new Row(top, Math.Min((height + RowStep - 1) / RowStep * RowStep, Height - Gap - top)) { Right = Gap };
        m_rows.Add(row);
        return row;
    }

    public void Write(SKImage image, SKPointI place)
    {
        // An image of the surface that is still held would make the surface copy itself before it changes.
        DropImage();
        m_surface.Canvas.DrawImage(image, place.X, place.Y, SKSamplingOptions.Default);
    }

    /// <summary>Paints with the page as texture, measured in its pixels.</summary>
    public SKPaint Paint
    {
        get
        {
            if (m_paint.Shader != null)
                return m_paint;
            m_paint.Shader = Image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, Painter.Smooth);
            return m_paint;
        }
    }

    private SKImage Image => Pixels?.Image ?? (m_image ??= m_surface.Snapshot());

    public void Dispose()
    {
        IsGone = true;
        DropImage();
        m_paint.Dispose();
        if (Pixels != null)
            Pixels.Dispose();
        else
            m_surface.Dispose();
    }

    private void DropImage()
    {
        m_paint.Shader?.Dispose();
        m_paint.Shader = null;
        m_image?.Dispose();
        m_image = null;
    }

    private sealed class Row(int top, int height)
    {
        public readonly int Top = top;
        public readonly int Height = height;

        /// <summary>Where the next picture goes.</summary>
        public int Right;
    }
}
