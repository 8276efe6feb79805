using System.Diagnostics;
using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>Draws into the window's own OpenGL framebuffer.</summary>
internal sealed unsafe class OpenGlSurface : WindowSurface
{
    private const uint Rgba8 = 0x8058;
    private const uint Renderer = 0x1F01;

    /// <summary>In Hz. Displays of 60 may tell a little less.</summary>
    private const float LeastRate = 59;

    /// <summary>After 50 ms SDL waits no longer for a Wayland desktop to want the next picture.</summary>
    private static readonly TimeSpan s_vainWait = TimeSpan.FromMilliseconds(45);

    /// <summary>How drivers without a graphics card call themselves.</summary>
    private static readonly string[] s_programs = ["llvmpipe", "softpipe", "swrast", "software", "SwiftShader", "GDI Generic", "Basic Render"];

    private readonly SDL_GLContextState* m_context;
    private readonly GRContext m_gpu;
    private readonly bool m_isOnWayland = SDL_GetCurrentVideoDriver() == "wayland";
    private GRBackendRenderTarget? m_target;
    private SKSurface? m_surface;
    private float m_rate = -1;
    private int m_vainWaits;

    private OpenGlSurface(SDL_Window* window, SDL_GLContextState* context, GRContext gpu) : base(window)
    {
        m_context = context;
        m_gpu = gpu;
        PictureStore.Use(gpu);
    }

    public override bool WaitsForDisplay
    {
        set
        {
            // Some drivers can only wait for the next picture; the rest is then waited here.
            if (!SDL_GL_SetSwapInterval(value ? PicturesPerFrame : 0) && value)
                SDL_GL_SetSwapInterval(1);
        }
    }

    /// <summary>One long wait alone may come from a busy desktop, and elsewhere any number from a slow card.</summary>
    public override bool SeemsUnseen => m_isOnWayland && m_vainWaits >= 5;

    /// <summary>
    /// What the display shows while one frame lasts. If it weren't the same number each time, all that moves would jerk: 120 Hz make
    /// 60 frames, 144 Hz 72, and 75 Hz show each picture once.
    /// </summary>
    private int PicturesPerFrame => Math.Max(1, (int)(m_rate / LeastRate));

    public static OpenGlSurface? TryOpen(string title, out string reason)
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DOUBLEBUFFER, 1);
        var window = OpenWindow(title, SDL_WindowFlags.SDL_WINDOW_OPENGL);
        var context = window == null ? null : SDL_GL_CreateContext(window);
        var card = context == null ? "" : ReadCard();
        var isSoftware = s_programs.Any(name => card.Contains(name, StringComparison.OrdinalIgnoreCase));
        reason = context == null ? $"missing ({SDL_GetError()})" : isSoftware ? $"only a program here ({card})" : $"refused by the graphics library ({card})";
        var gpu = context == null || isSoftware && GameWindow.Drawing != WindowDrawing.OpenGl ? null : OpenGpu();
        if (gpu != null)
        {
            Log.Info($"Drawing with OpenGL: {card}");
            return new OpenGlSurface(window, context, gpu);
        }
        if (context != null)
            SDL_GL_DestroyContext(context);
        if (window != null)
            SDL_DestroyWindow(window);
        return null;
    }

    public override double KeepPace()
    {
        var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(Window));
        var rate = mode == null ? 0 : mode->refresh_rate;
        if (rate != m_rate)
        {
            m_rate = rate;
            WaitsForDisplay = true;
        }
        return rate < LeastRate ? FramePace.Usual : PicturesPerFrame / rate;
    }

    public override void Begin(Painter painter)
    {
        var (width, height) = ((int)Screen.Size.X, (int)Screen.Size.Y);
        if (m_surface == null || m_target!.Width != width || m_target.Height != height)
        {
            m_surface?.Dispose();
            m_target?.Dispose();
            m_target = new GRBackendRenderTarget(width, height, 0, 8, new GRGlFramebufferInfo(0, Rgba8));
            m_surface = SKSurface.Create(m_gpu, m_target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        }
        painter.Begin(m_surface.Canvas, Screen.Size);
    }

    public override void Show()
    {
        m_gpu.Flush();
        var start = Stopwatch.GetTimestamp();
        SDL_GL_SwapWindow(Window);
        m_vainWaits = Stopwatch.GetElapsedTime(start) < s_vainWait ? 0 : m_vainWaits + 1;
    }

    public override void Dispose()
    {
        PictureStore.Use(null);
        m_surface?.Dispose();
        m_target?.Dispose();
        m_gpu.Dispose();
        SDL_GL_DestroyContext(m_context);
        base.Dispose();
    }

    /// <summary>What stands behind the present context, as its driver calls it.</summary>
    private static string ReadCard()
    {
        var getString = (delegate* unmanaged<uint, byte*>)SDL_GL_GetProcAddress("glGetString");
        return getString == null ? "" : Marshal.PtrToStringUTF8((nint)getString(Renderer)) ?? "";
    }

    /// <summary>
    /// With GLX the graphics library finds the functions itself, and a loader of ours crashes; with EGL it finds none and
    /// needs the loader.
    /// </summary>
    private static GRContext? OpenGpu()
    {
        using var functions = GRGlInterface.Create() ?? GRGlInterface.CreateOpenGl(name => SDL_GL_GetProcAddress(name));
        return functions == null ? null : GRContext.CreateGl(functions);
    }
}
