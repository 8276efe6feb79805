using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>
/// Draws with the processor, into memory that the window then shows. A frame is written down first; then all cores draw it
/// together, each one some strips of it.
/// </summary>
internal sealed unsafe class ProcessorSurface : WindowSurface
{
    private const int StripHeight = 48;

    private readonly SKPictureRecorder m_recorder = new();
    private readonly List<SKSurface> m_strips = [];
    private SKBitmap m_pixels = new();

    public ProcessorSurface(SDL_Window* window) : base(window) => PictureStore.Use(null);

    public override bool WaitsForDisplay { set => SDL_SetWindowSurfaceVSync(Window, value ? 1 : 0); }

    public override SKCanvas BeginFrame()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(Window, &width, &height);
        if (m_pixels.Width != width || m_pixels.Height != height)
            Resize(Math.Max(width, 1), Math.Max(height, 1));
        return m_recorder.BeginRecording(m_pixels.Info.Rect);
    }

    public override void Show()
    {
        using var picture = m_recorder.EndRecording();
        Parallel.For(0, m_strips.Count, i => m_strips[i].Canvas.DrawPicture(picture, 0, -i * StripHeight));
        var target = SDL_GetWindowSurface(Window);
        if (target == null || target->w != m_pixels.Width || target->h != m_pixels.Height)
            return;
        SDL_ConvertPixels(m_pixels.Width, m_pixels.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, m_pixels.GetPixels(), m_pixels.RowBytes,
            target->format, target->pixels, target->pitch);
        SDL_UpdateWindowSurface(Window);
    }

    public override void Dispose()
    {
        PictureStore.Clear();
        DropPixels();
        m_recorder.Dispose();
        base.Dispose();
    }

    private void Resize(int width, int height)
    {
        DropPixels();
        m_pixels = new SKBitmap(width, height, SKColorType.Bgra8888, SKAlphaType.Premul);
        for (var top = 0; top < height; top += StripHeight)
        {
            var strip = m_pixels.Info.WithSize(width, Math.Min(StripHeight, height - top));
            m_strips.Add(SKSurface.Create(strip, m_pixels.GetAddress(0, top), m_pixels.RowBytes));
        }
    }

    private void DropPixels()
    {
        foreach (var strip in m_strips)
            strip.Dispose();
        m_strips.Clear();
        m_pixels.Dispose();
    }
}
