using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>A window together with the means to draw into it.</summary>
internal abstract unsafe class WindowSurface(SDL_Window* window) : IDisposable
{
    public SDL_Window* Window { get; } = window;

    public abstract bool WaitsForDisplay { set; }

    /// <summary>Whether the desktop wants no more pictures. Wayland tells nothing else of a window that was minimised or lies on another workspace.</summary>
    public virtual bool SeemsUnseen => false;

    /// <summary>Adapts to the display on which the window is now, and tells the seconds from one frame to the next there.</summary>
    public virtual double KeepPace() => FramePace.Usual;

    public static WindowSurface Open(string title)
    {
        using var drivers = new XErrors();
        var reason = "switched off";
        if (GameWindow.Drawing != WindowDrawing.Processor && OpenGlSurface.TryOpen(title, out reason) is { } surface)
            return surface;
        Log.Info($"Drawing with the processor: OpenGL is {reason}");
        // Else the finished picture would take the way over a software OpenGL.
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
        var window = OpenWindow(title, 0);
        if (window == null)
            throw new WindowException($"The window could not be opened ({SDL_GetError()}).");
        return new ProcessorSurface(window);
    }

    /// <summary>Lets the painter begin a picture of the screen's size, which is the window's.</summary>
    public abstract void Begin(Painter painter);

    public abstract void Show();

    public virtual void Dispose() => SDL_DestroyWindow(Window);

    /// <summary>Null when there can be none of this kind.</summary>
    protected static SDL_Window* OpenWindow(string title, SDL_WindowFlags kind) =>
        SDL_CreateWindow(title, 1280, 720, kind | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);
}
