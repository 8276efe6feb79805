using System.Reflection;

namespace Engine;

/// <summary>The running application: its state towards the desktop, its content and its end.</summary>
public static class App
{
    private static readonly List<Action> s_resets = [];

    public static event Action? Paused;
    public static event Action? Resumed;
    public static event Action<bool>? FocusChanged;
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

    public static bool IsPaused { get; private set; }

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
        Scenes.Reset();
        Lifecycle.Reset();
        RoutineRunner.Reset();
        MainThread.Reset();
        Time.Reset();
        Paused = Resumed = Quitting = null;
        FocusChanged = null;
        IsPaused = WantsToQuit = false;
        HasFocus = true;
        Action[] resets;
        lock (s_resets)
            resets = [.. s_resets];
        foreach (var reset in resets)
            reset();
    }

    /// <summary>The window was minimised or the machine sleeps; losing the focus alone doesn't pause.</summary>
    public static void SetPaused(bool paused)
    {
        if (paused == IsPaused)
            return;
        IsPaused = paused;
        Listeners.Tell(paused ? Paused : Resumed, handler => handler(), paused ? "the pause" : "the end of the pause");
    }

    public static void SetFocus(bool hasFocus)
    {
        if (hasFocus == HasFocus)
            return;
        HasFocus = hasFocus;
        Listeners.Tell(FocusChanged, handler => handler(hasFocus), "the change of focus");
    }

    /// <summary>Tells everybody that the end has come, before anything is torn down.</summary>
    public static void RaiseQuitting() => Listeners.Tell(Quitting, handler => handler(), "the end");
}
