using System.Reflection;

namespace Engine;

/// <summary>The running application: its state towards the desktop, its content and its end.</summary>
public static class App
{
    private static readonly List<Action> s_resets = [];
    private static readonly HashSet<PauseHandle> s_pauses = [];
    private static CancellationTokenSource s_life = new();

    public static event Action? Paused;
    public static event Action? Resumed;
    public static event Action<bool>? FocusChanged;

    /// <summary>Some times a second while the window is minimised and no frames run.</summary>
    public static event Action? Hidden;
    public static event Action? Quitting;

    /// <summary>Also names the folder of the user's data.</summary>
    public static string Name { get; set; } = "Game";

    public static string Version { get; set; } = "1.0.0";

    /// <summary>Where this user's files of the application belong: preferences, logs, pictures taken.</summary>
    public static string DataFolder
    {
        get
        {
            var user = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
            return Path.Combine(user.Length > 0 ? user : AppContext.BaseDirectory, Name);
        }
    }

    /// <summary>Whether tools for developers may be used.</summary>
#if DEBUG
    public static bool IsDevelopmentBuild { get; set; } = true;
#else
    public static bool IsDevelopmentBuild { get; set; }
#endif

    public static bool IsPaused => s_pauses.Count > 0;

    /// <summary>In UTC, when the player left for the pause that is on or was last.</summary>
    public static DateTime PausedSince { get; private set; }

    /// <summary>Cancelled when this application goes. What waits beside the main thread takes it, so as not to go on in the next one.</summary>
    public static CancellationToken Ended => s_life.Token;

    public static bool HasFocus { get; private set; } = true;

    /// <summary>Set by <see cref="Quit"/>; the window closes after the running frame.</summary>
    public static bool WantsToQuit { get; private set; }

    /// <summary>Makes the assets and scenes of an assembly loadable.</summary>
    public static void UseContent(Assembly assembly)
    {
        Resources.Read(assembly);
        SceneSetups.Read(assembly);
    }

    public static void Quit() => WantsToQuit = true;

    /// <summary>
    /// Registers how a static holder goes back to its first state. A process runs one application; tests and the
    /// workbench run many after another and call <see cref="Reset"/> between them.
    /// </summary>
    public static void OnReset(Action reset)
    {
        // Holders register when they are first touched, and that may be on any thread.
        lock (s_resets)
            s_resets.Add(reset);
    }

    public static void Reset()
    {
        s_life.Cancel();
        SideWork.LetFinish();
        Scenes.Reset();
        Lifecycle.Reset();
        RoutineRunner.Reset();
        MainThread.Reset();
        Time.Reset();
        Paused = Resumed = Hidden = Quitting = null;
        FocusChanged = null;
        s_pauses.Clear();
        WantsToQuit = false;
        HasFocus = true;
        s_life = new CancellationTokenSource();
        Action[] resets;
        lock (s_resets)
            resets = [.. s_resets];
        foreach (var reset in resets)
            reset();
    }

    /// <summary>
    /// The player is elsewhere: the window was minimised, the machine sleeps, or another program's panel lies over the game.
    /// The game counts as paused until everybody has disposed of the pause that he took. Losing the focus alone is none.
    /// </summary>
    /// <param name="since">When it began, if that is only known afterwards.</param>
    public static IDisposable Pause(DateTime? since = null)
    {
        var pause = new PauseHandle();
        s_pauses.Add(pause);
        if (s_pauses.Count > 1)
            return pause;
        PausedSince = since ?? Time.DeviceUtc;
        Listeners.Tell(Paused, handler => handler(), "the pause");
        return pause;
    }

    public static void SetFocus(bool hasFocus)
    {
        if (hasFocus == HasFocus)
            return;
        HasFocus = hasFocus;
        Listeners.Tell(FocusChanged, handler => handler(hasFocus), "the change of focus");
    }

    public static void RaiseHidden() => Listeners.Tell(Hidden, handler => handler(), "the hidden window");

    /// <summary>Tells everybody that the end has come, before anything is torn down.</summary>
    public static void RaiseQuitting() => Listeners.Tell(Quitting, handler => handler(), "the end");

    private sealed class PauseHandle : IDisposable
    {
        public void Dispose()
        {
            if (s_pauses.Remove(this) && s_pauses.Count == 0)
                Listeners.Tell(Resumed, handler => handler(), "the end of the pause");
        }
    }
}
