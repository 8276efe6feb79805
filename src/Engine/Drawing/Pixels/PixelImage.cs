using SkiaSharp;

namespace Engine;

/// <summary>
/// A picture in the processor's memory, which both a canvas and <see cref="PixelSpans"/> draw to and from. A pixel is blue,
/// green, red and alpha, multiplied with its alpha.
/// </summary>
internal sealed unsafe class PixelImage : IDisposable
{
    private static readonly List<PixelImage> s_gone = [];

    private readonly PixelMemory.Block m_memory;
    private readonly uint* m_pixels;
    private bool m_isFree;

    /// <summary>It begins clear.</summary>
    public PixelImage(int width, int height)
    {
        Info = new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul);
        // Whoever reads several pixels at once may read past the last one, and a row below the last.
        m_memory = PixelMemory.Take((((nuint)height + 1) * (nuint)width + 16) * sizeof(uint));
        m_pixels = (uint*)m_memory.Start;
        Surface = SurfaceOf(0, height);
        Image = SKImage.FromPixels(new SKPixmap(Info, (nint)m_pixels), null);
    }

    ~PixelImage() => Free();

    public SKImageInfo Info { get; }

    public int Width => Info.Width;

    public int Height => Info.Height;

    public SKSurface Surface { get; }

    /// <summary>Shows the pixels as they are now and later, without a copy.</summary>
    public SKImage Image { get; }

    public ReadOnlySpan<uint> Rows(int top, int bottom) => new(Row(top), (bottom - top) * Width);

    public uint* Row(int y) => m_pixels + (long)y * Width;

    /// <summary>To draw on some of the rows alone.</summary>
    public SKSurface SurfaceOf(int top, int height) => SKSurface.Create(Info.WithSize(Width, height), (nint)Row(top), Info.RowBytes);

    /// <summary>A frame that isn't finished may still show it, so its memory goes with the next <see cref="FreeGone"/>.</summary>
    public void Dispose() => s_gone.Add(this);

    public static void FreeGone()
    {
        foreach (var image in s_gone)
        {
            image.Surface.Dispose();
            image.Image.Dispose();
            image.Free();
            GC.SuppressFinalize(image);
        }
        s_gone.Clear();
    }

    private void Free()
    {
        if (!m_isFree)
            PixelMemory.GiveBack(m_memory);
        m_isFree = true;
    }
}
