using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>Draws into memory that the window then shows.</summary>
internal sealed unsafe class ProcessorSurface : WindowSurface
{
    private SKSurface? m_surface;
    private SKImageInfo m_info;

    public ProcessorSurface(SDL_Window* window) : base(window) => PictureStore.Use(null);

    public override bool WaitsForDisplay { set => SDL_SetWindowSurfaceVSync(Window, value ? 1 : 0); }

    public override SKCanvas BeginFrame()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(Window, &width, &height);
        var info = new SKImageInfo(Math.Max(width, 1), Math.Max(height, 1), SKColorType.Bgra8888, SKAlphaType.Premul);
        if (m_surface == null || info != m_info)
        {
            m_surface?.Dispose();
            m_surface = SKSurface.Create(info);
            m_info = info;
        }
        return m_surface.Canvas;
    }

    public override void Show()
    {
        var target = SDL_GetWindowSurface(Window);
        if (target == null || target->w != m_info.Width || target->h != m_info.Height)
            return;
        using var pixels = m_surface!.PeekPixels();
        SDL_ConvertPixels(m_info.Width, m_info.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, pixels.GetPixels(), pixels.RowBytes,
            target->format, target->pixels, target->pitch);
        SDL_UpdateWindowSurface(Window);
    }

    public override void Dispose()
    {
        PictureStore.Clear();
        m_surface?.Dispose();
        base.Dispose();
    }
}
