using Engine;
using Mirelo.Content;
using Mirelo.Desktop;

App.Name = "Gubs";
using var logFile = new LogFile(Path.Combine(App.DataFolder, "Logs"));
LogConsole.Open();
try
{
    App.UseContent(ContentAssembly.Assembly);
    Preferences.Open(Path.Combine(App.DataFolder, "Preferences.json"));
    // For developers: a screen with covered edges, and a machine without OpenGL.
    Screen.FakeNotch = args.Contains("--notch");
    GameWindow.AllowOpenGl = !args.Contains("--no-opengl");
    using var window = new GameWindow(App.Name);
    Sound.Open();
    if (args.Contains("--smoke"))
    {
        var smoke = new SceneObject("Smoke test");
        smoke.Add<SmokeTest>();
        smoke.KeepAcrossScenes();
    }
    Scenes.Load("BootScene");
    window.Run();
    App.Reset();
    return Environment.ExitCode;
}
catch (WindowException error)
{
    Log.Error($"{App.Name} can't start. {error.Message}");
    return 1;
}
catch (Exception error)
{
    Log.Error($"{App.Name} had to stop. {error}");
    return 2;
}
