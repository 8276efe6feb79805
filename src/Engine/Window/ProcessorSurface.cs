/*
 * Draws a window's pictures without a graphics card. Begin hands the painter a frame over an image
 * as large as the screen; Show finishes that frame and copies it, converted, into the window's own
 * surface. So each Show needs a Begin before it.
 */
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Draws with the processor, into memory that the window then shows.</summary>
internal sealed unsafe class ProcessorSurface : WindowSurface
{
    /// <summary>That usually come into view together.</summary>
    private const int StillPictures = 4;

    private PixelImage m_image;
    private PixelFrame m_frame;

    public ProcessorSurface(SDL_Window* window) : base(window)
    {
        PictureStore.Use(null);
        // One pixel is enough until the first Begin compares sizes, and neither field is ever
        // null.
        m_image = new PixelImage(1, 1);
        m_frame = new PixelFrame(m_image);
    }

    public override bool WaitsForDisplay { set => SDL_SetWindowSurfaceVSync(Window, value ? 1 : 0); }

    public override void Begin(Painter painter)
    {
        var (width, height) = ((int)Screen.Size.X, (int)Screen.Size.Y);
        if (m_image.Width != width || m_image.Height != height)
            Resize(width, height);
        painter.Begin(m_frame, Screen.Size);
    }

    public override void Show()
    {
        var target = SDL_GetWindowSurface(Window);
        // The window may have changed size since Begin; the frame is then finished but not copied.
        if (target == null || target->w != m_image.Width || target->h != m_image.Height)
        {
            m_frame.Finish();
            return;
        }
        // Converts the rows from top up to, but without, bottom: 100 and 150 give 50 rows, written
        // from byte 100 * pitch on.
        m_frame.Finish((top, bottom) => SDL_ConvertPixels(m_image.Width, bottom - top,
            SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, (nint)m_image.Row(top), m_image.Info.RowBytes,
            target->format, target->pixels + top * target->pitch, target->pitch));
        SDL_UpdateWindowSurface(Window);
    }

    public override void Dispose()
    {
        PictureStore.Clear();
        m_frame.Dispose();
        m_image.Dispose();
        base.Dispose();
    }

    private void Resize(int width, int height)
    {
        // The frame goes before the image it was made on.
        m_frame.Dispose();
        m_image.Dispose();
        m_image = new PixelImage(width, height);
        m_frame = new PixelFrame(m_image);
        // Still pictures are a little larger than the view.
        PixelMemory.Expect((nuint)m_image.Info.BytesSize64 * 3 / 2, StillPictures);
    }
}
