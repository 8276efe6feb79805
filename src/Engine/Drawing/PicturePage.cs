using SkiaSharp;

namespace Engine;

/// <summary>
/// A large image on which many small pictures lie side by side, in rows, so that they can be drawn together. It lives on
/// the GPU when there is one.
/// </summary>
internal sealed class PicturePage : IDisposable
{
    private const int Gap = 1;

    private readonly SKSurface m_surface;
    private readonly SKPaint m_paint = new();
    private SKImage? m_image;
    private int m_rowTop = Gap;
    private int m_rowBottom = Gap;
    private int m_nextX = Gap;

    public PicturePage(GRContext? gpu, int width, int height)
    {
        IsOnProcessor = gpu == null;
        Width = width;
        Height = height;
        // The order of the processor's own surface, so that it can copy.
        var info = new SKImageInfo(width, height, gpu == null ? SKColorType.Bgra8888 : SKColorType.Rgba8888, SKAlphaType.Premul);
        m_surface = (gpu == null ? SKSurface.Create(info) : SKSurface.Create(gpu, false, info))
            ?? throw new InvalidOperationException($"No memory for a picture page of {width} x {height}");
        m_surface.Canvas.Clear(SKColors.Transparent);
    }

    /// <summary>Without a GPU pictures are drawn one by one: the processor does that several times faster than triangles.</summary>
    public bool IsOnProcessor { get; }

    public int Width { get; }

    public int Height { get; }

    public long Bytes => 4L * Width * Height;

    public long LastUse { get; set; }

    public bool IsGone { get; private set; }

    /// <summary>Finds room, or answers false when the page is full.</summary>
    public bool TryPlace(int width, int height, out SKPointI place)
    {
        place = default;
        if (m_nextX + width + Gap > Width)
        {
            m_rowTop = m_rowBottom;
            m_nextX = Gap;
        }
        if (m_nextX + width + Gap > Width || m_rowTop + height + Gap > Height)
            return false;
        place = new SKPointI(m_nextX, m_rowTop);
        m_nextX += width + Gap;
        m_rowBottom = Math.Max(m_rowBottom, m_rowTop + height + Gap);
        return true;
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

    public SKImage Image => m_image ??= m_surface.Snapshot();

    public void Dispose()
    {
        IsGone = true;
        DropImage();
        m_paint.Dispose();
        m_surface.Dispose();
    }

    private void DropImage()
    {
        m_paint.Shader?.Dispose();
        m_paint.Shader = null;
        m_image?.Dispose();
        m_image = null;
    }
}
