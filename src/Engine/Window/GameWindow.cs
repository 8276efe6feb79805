using System.Diagnostics;
using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>
/// The application's window: it brings the player's input, runs the frames and shows them. <see cref="Run"/> comes back
/// when the application quits. A <see cref="WindowException"/> tells in plain words why there can be no window.
/// </summary>
public sealed unsafe class GameWindow : IDisposable
{
    /// <summary>No frame takes as long; the machine slept.</summary>
    private static readonly TimeSpan s_sleep = TimeSpan.FromSeconds(20);

    private static readonly TimeSpan s_sameWish = TimeSpan.FromSeconds(1);

    private readonly SDL_Window* m_window;
    private readonly WindowSurface m_surface;
    private readonly WindowInput m_input;
    private readonly Painter m_painter = new();
    private readonly FramePace m_pace = new();
    private DateTime m_lastFrame = DateTime.MaxValue;
    private float m_displayScale;
    private long m_firstSignal;

    public GameWindow(string title)
    {
        if (!HasLibrary)
            throw new WindowException("The library SDL3, which opens its window, can't be loaded. On Linux it needs glibc 2.34 or newer.");
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
        // A pen would be a mouse and a finger at once, and two pointers on the map zoom instead of dragging it.
        SDL_SetHint(SDL_HINT_PEN_TOUCH_EVENTS, "0");
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new WindowException(
                $"There is no display to open a window on, or Linux lacks the libraries for it: libX11 and libXext, or Wayland's ({SDL_GetError()}).");
        m_surface = WindowSurface.Open(title);
        m_window = m_surface.Window;
        m_input = new WindowInput(m_window);
        FitDisplay();
        Clipboard.Read = () => SDL_GetClipboardText() ?? "";
        Clipboard.Write = text => SDL_SetClipboardText(text);
        FitScreen();
    }

    /// <summary>
    /// Where windows are measured in pixels, a dense display needs more of them. A small one has no room for the usual size, least
    /// of all beside its bars. A window may be moved from one to the other.
    /// </summary>
    private void FitDisplay()
    {
        SDL_Rect free;
        int width, height, top, left, bottom, right;
        var display = SDL_GetDisplayForWindow(m_window);
        var scale = Math.Max(SDL_GetDisplayContentScale(display), 1);
        if (scale == m_displayScale)
            return;
        // Later the desktop itself sees to the size.
        var growth = m_displayScale == 0 ? scale : 1;
        m_displayScale = scale;
        if (!SDL_GetDisplayUsableBounds(display, &free) || !SDL_GetWindowSize(m_window, &width, &height))
            return;
        // All sizes here are without the title bar, which has to stay within reach. Desktops that don't tell leave 0.
        SDL_GetWindowBordersSize(m_window, &top, &left, &bottom, &right);
        (free.x, free.y, free.w, free.h) = (free.x + left, free.y + top, free.w - left - right, free.h - top - bottom);
        SDL_SetWindowMinimumSize(m_window, Math.Min((int)(960 * scale), free.w), Math.Min((int)(540 * scale), free.h));
        var (fittingWidth, fittingHeight) = (Math.Min((int)(width * growth), free.w), Math.Min((int)(height * growth), free.h));
        if (fittingWidth == width && fittingHeight == height)
            return;
        SDL_SetWindowSize(m_window, fittingWidth, fittingHeight);
        // It was centred in its usual size, so its corner may lie outside.
        SDL_SetWindowPosition(m_window, free.x + (free.w - fittingWidth) / 2, free.y + (free.h - fittingHeight) / 2);
    }

    /// <summary>A developer's switch, to be set before a window opens.</summary>
    public static WindowDrawing Drawing { get; set; }

    public bool UsesOpenGl => m_surface is OpenGlSurface;

    /// <summary>
    /// Holds 60 frames a second, or what is next above it and fits the display. Measurements switch it off; the game then counts
    /// each frame as a sixtieth, however long it took.
    /// </summary>
    public bool IsPaced
    {
        get => m_pace.IsOn;
        set
        {
            m_pace.IsOn = value;
            m_surface.WaitsForDisplay = value;
        }
    }

    /// <summary>Not on a Linux that is older than the library, nor where the program was taken out of its folder.</summary>
    private static bool HasLibrary => NativeLibrary.TryLoad("SDL3", typeof(SDL3).Assembly, null, out _);

    /// <summary>Tells the player something while there is no picture to tell it in.</summary>
    public static void ShowMessage(string title, string message)
    {
        if (HasLibrary)
            SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_INFORMATION, title, message, null);
        else if (OperatingSystem.IsWindows())
            ShowWindowsMessage(0, message, title, 0);
    }

    [DllImport("user32", EntryPoint = "MessageBoxW", CharSet = CharSet.Unicode)]
    private static extern int ShowWindowsMessage(nint owner, string message, string title, uint kind);

    /// <summary>What stands for the program in the title bar and the task bar.</summary>
    public void SetIcon(Sprite picture)
    {
        const int size = 128;
        using var pixels = new SKBitmap(size, size, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var image = SKSurface.Create(new SKImageInfo(size, size));
        image.Canvas.Scale(size / picture.Size.X, size / picture.Size.Y);
        picture.DrawOriginal(image.Canvas);
        image.ReadPixels(pixels.Info, pixels.GetPixels(), pixels.RowBytes, 0, 0);
        var icon = SDL_CreateSurfaceFrom(size, size, SDL_PIXELFORMAT_RGBA32, pixels.GetPixels(), pixels.RowBytes);
        SDL_SetWindowIcon(m_window, icon);
        SDL_DestroySurface(icon);
    }

    /// <summary>Runs frames until the application wants to quit. Also when it breaks off, everybody can save what he has.</summary>
    public void Run()
    {
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, QuitInPeace);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, QuitInPeace);
        using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, QuitInPeace);
        try
        {
            while (!App.WantsToQuit)
                Frame();
        }
        finally
        {
            App.RaiseQuitting();
        }
    }

    /// <summary>One frame, with what the player did up to this moment. While nobody can see the window it only waits.</summary>
    public void Frame()
    {
        NoticeSleep();
        if (IsPaced)
            m_pace.Step = m_surface.KeepPace();
        var seconds = m_pace.WaitForNext();
        m_input.Read(m_surface.SeemsUnseen);
        if (m_input.IsHidden)
        {
            SDL_WaitEventTimeout(null, 250);
            App.RaiseHidden();
            m_pace.Restart();
            // That is how it shows whether the desktop wants pictures again.
            if (m_surface.SeemsUnseen)
                Draw();
            return;
        }
        FitDisplay();
        FitScreen();
        GameLoop.Frame(seconds);
        // Who leaves a scene takes things away, and that picture would stay until the next scene is built.
        if (!Scenes.AreComing)
            Draw();
        GameLoop.EndFrame();
        if (Scenes.HasJustLoaded)
            SettleMemory();
    }

    /// <summary>Shows the present state. <see cref="Frame"/> does it too; only tools that drive the frames by hand call it.</summary>
    public void Draw()
    {
        PictureStore.MayDelay = !Scenes.HasJustLoaded;
        m_surface.Begin(m_painter);
        Screen.Draw(m_painter);
        m_painter.End();
        m_surface.Show();
    }

    public void Dispose()
    {
        Clipboard.Read = null;
        Clipboard.Write = null;
        m_surface.Dispose();
        SDL_Quit();
    }

    /// <summary>
    /// Whoever ends the program from outside loses nothing. A logout and a closed terminal send several signals at once; one that comes
    /// later ends it on the spot.
    /// </summary>
    private void QuitInPeace(PosixSignalContext signal)
    {
        var now = Stopwatch.GetTimestamp();
        var first = Interlocked.CompareExchange(ref m_firstSignal, now, 0);
        signal.Cancel = first == 0 || Stopwatch.GetElapsedTime(first, now) < s_sameWish;
        App.Quit();
    }

    /// <summary>A desktop doesn't tell of it, and the clock that measures frames may stand still meanwhile.</summary>
    private void NoticeSleep()
    {
        var now = Time.DeviceUtc;
        if (now - m_lastFrame > s_sleep)
        {
            // Under another program's panel the game is paused already.
            if (!App.IsPaused)
                App.Pause(since: m_lastFrame).Dispose();
            m_pace.Restart();
        }
        m_lastFrame = now;
    }

    /// <summary>
    /// What was just made stays. The collector learns that now, and not by a pause in the first seconds of play; each round
    /// moves things up by one of its three generations.
    /// </summary>
    private static void SettleMemory()
    {
        GC.Collect(1);
        GC.Collect(1);
    }

    private void FitScreen()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(m_window, &width, &height);
        if (width > 0 && height > 0)
            Screen.Resize(width, height);
    }
}

/// <summary>What draws a window's pictures.</summary>
public enum WindowDrawing
{
    /// <summary>OpenGL on a graphics card; where there is none, the processor.</summary>
    Fastest,

    /// <summary>OpenGL also where it is only a program, which takes several times longer than our own.</summary>
    OpenGl,
    Processor,
}

/// <summary>Why no window could be opened, in words for the player.</summary>
public sealed class WindowException(string message) : Exception(message);
