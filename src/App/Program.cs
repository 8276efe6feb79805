using Engine;
using Mirelo;
using Mirelo.Content;
using Mirelo.Desktop;
using Mirelo.Server;
using QModules;
using QModules.Outside;

App.Name = "Gubs";
App.Version = AppConfig.CurrentSaveVersion;
LogConsole.Open();
// A double click inside an archive takes out nothing but the program.
if (!Directory.Exists(Path.Combine(AppContext.BaseDirectory, "Resources")))
    return End(1, "can't start without the files around it. Unpack the whole folder, and leave them together.");
using var claim = FolderClaim.Take(App.DataFolder, isPrivate: true);
if (claim == null)
    return End(1, "is already running.");
using var logFile = new LogFile(Path.Combine(App.DataFolder, "Logs"));
try
{
    // Reading takes as long as opening a window.
    var firstPicture = Task.Run(ReadContent);
    var storedFiles = Task.Run(OpenStoredFiles);
    // For developers: a screen with covered edges, and a machine without OpenGL.
    Screen.FakeNotch = args.Contains("--notch");
    GameWindow.Drawing = args.Contains("--no-opengl") ? WindowDrawing.Processor : WindowDrawing.Fastest;
    OutsideWorld.Options = args;
    if (OutsideWorld.Has(OutsideOption.Offline))
        Desktop.IsOnline = false;
    using var window = new GameWindow(App.Name);
    storedFiles.GetAwaiter().GetResult();
    firstPicture.GetAwaiter().GetResult();
    Task.Run(Resources.ReadAhead).Unattended();
    window.SetIcon(Resources.Require<Sprite>("Pictures/Icons/Gub"));
    Sound.Open();
    if (args.Contains("--smoke"))
    {
        var smoke = new SceneObject("Smoke test");
        smoke.Add<SmokeTest>();
        smoke.KeepAcrossScenes();
    }
    Scenes.Load(SceneForDevelopers() ?? "BootScene");
    window.Run();
    App.Reset();
    return Environment.ExitCode;
}
catch (WindowException error)
{
    return End(1, $"can't start. {error.Message}");
}
catch (Exception error)
{
    Log.Error(error);
    Preferences.Close();
    return End(2, $"had to stop. {error.Message}\n\nWhat happened stands in {Path.Combine(App.DataFolder, "Logs", "log.txt")}");
}

void ReadContent()
{
    App.UseContent(ContentAssembly.Assembly);
    FirstPicture.ReadAhead();
}

void OpenStoredFiles()
{
    Preferences.Open(Path.Combine(App.DataFolder, "Preferences.json"));
    AppFiles.Open(App.DataFolder);
    OpenServer();
}

// The game's services come with it. --server ADDRESS leads to others, --server-folder PATH lets several copies share their players.
void OpenServer()
{
    if (ValueOf("--server") is { } address)
        ServerAddress.Base = address.TrimEnd('/');
    else
        _ = new GameServer(ServerAddress.Inside, ValueOf("--server-folder") ?? "Server") { WorksAside = true };
}

// Development builds can go straight to a scene: --scene MarketingScene.
string? SceneForDevelopers()
{
    if (!App.IsDevelopmentBuild || ValueOf("--scene") is not { } scene)
        return null;
    Settings.LoadBuiltIn();
    return scene;
}

string? ValueOf(string option) => Array.IndexOf(args, option) is >= 0 and var place ? args.ElementAtOrDefault(place + 1) : null;

int End(int code, string reason)
{
    Log.Error($"{App.Name} {reason}");
    // An automatic check has nobody to press OK.
    if (!args.Contains("--smoke"))
        GameWindow.ShowMessage(App.Name, $"{App.Name} {reason}");
    return code;
}
