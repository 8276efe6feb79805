using System.Net;
using Mirelo.Server;
using QModules;
using QModules.ChilliConnect;
using QModules.GameConfiguration.ConfigLoader;

namespace Mirelo.Tests;

/// <summary>A player on a device with the game's own server, whose files outlive the application as they do in earnest.</summary>
public abstract class OnlineTest : GameTest
{
    protected string Folder { get; } = Directory.CreateTempSubdirectory().FullName;

    protected OnlineTest() => StartDevice("ANN");

    protected GameServer Server { get; private set; } = null!;

    protected static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    /// <summary>What may go wrong with any call.</summary>
    public static TheoryData<string> Troubles => new("offline", "error", "broken", "lost", "late");

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(Folder, recursive: true);
    }

    /// <summary>Another device with the same id, as far as the server can tell. It knows nothing of earlier saves.</summary>
    protected void StartDevice(string nickname)
    {
        Start(Folder, () => { });
        Progress.SetPlayerNickname(nickname);
        LogIn();
    }

    /// <summary>The game on whatever its stored files hold, the server's among them.</summary>
    protected void StartOnFiles(string folder)
    {
        Start(folder, () => Preferences.Open(Path.Combine(folder, "Preferences.json")));
        LogIn();
    }

    private void Start(string folder, Action openPreferences)
    {
        App.Reset();
        Screen.Resize(1920, 1080);
        Desktop.Language = "en";
        Desktop.DeviceId = "device";
        openPreferences();
        AppFiles.Open(folder);
        Settings.LoadBuiltIn();
        Server = new GameServer(ServerAddress.Inside);
        // From the first frame on, everything that is awaited comes back to this thread; the test itself needs one again.
        Frame();
    }

    private static void LogIn()
    {
        Assert.True(Finish(ChilliConnectModule.LoginAsync()));
        Finish(OnlineController.Instance.OnLoggedInExternally(ChilliConnectModule.chilliConnectSdk, new ChilliDataLoader()));
    }

    protected static ServerTrouble Trouble(string kind, string at) => kind switch
    {
        "offline" => new ServerTrouble { At = at, IsOffline = true },
        "error" => new ServerTrouble { At = at, Status = HttpStatusCode.InternalServerError },
        "broken" => new ServerTrouble { At = at, Body = """{"Output":{"apiCalls":1,"savegame":{"apiCalls":1,"data":"{"},"playerData":[],"messages":7}}""" },
        "lost" => new ServerTrouble { At = at, LosesAnswer = true },
        _ => new ServerTrouble { At = at, Delay = TimeSpan.FromMilliseconds(40) },
    };
}
