using Mirelo.Server;
using QModules;

namespace Mirelo.Bench;

/// <summary>The folder with all that the game stores for one player: one that stays, or one that goes with its disposal.</summary>
internal sealed class PlayerHome : IDisposable
{
    private readonly bool m_stays;

    /// <summary>That of somebody who has never played.</summary>
    public PlayerHome() => Folder = Directory.CreateTempSubdirectory("player-").FullName;

    private PlayerHome(string folder) => (Folder, m_stays) = (folder, true);

    public string Folder { get; }

    /// <summary>Holds the player's progress.</summary>
    public string PreferenceFile => Path.Combine(Folder, "Preferences.json");

    /// <summary>What the server hands out, if not the built-in one.</summary>
    public string? Configuration { get; init; }

    /// <summary>Where the game looks when it is started with XDG_DATA_HOME=DIR.</summary>
    public static PlayerHome In(string directory) => new(Directory.CreateDirectory(Path.Combine(Path.GetFullPath(directory), "Gubs")).FullName);

    /// <summary>A copy to play with, which goes.</summary>
    public static PlayerHome CopyOf(PlayerHome other)
    {
        var home = new PlayerHome();
        foreach (var file in Directory.GetFiles(other.Folder, "*", SearchOption.AllDirectories))
        {
            var target = Path.Combine(home.Folder, Path.GetRelativePath(other.Folder, file));
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            File.Copy(file, target);
        }
        return home;
    }

    /// <summary>As the program does it.</summary>
    /// <param name="serversHome">Where the game's own server keeps its players, if that isn't here.</param>
    public GameServer StartGame(PlayerHome? serversHome = null)
    {
        Preferences.Open(PreferenceFile);
        AppFiles.Open(Folder);
        var server = new GameServer(ServerAddress.Inside, Path.Combine((serversHome ?? this).Folder, "Server")) { Configuration = Configuration };
        Scenes.Load("BootScene");
        return server;
    }

    public void Dispose()
    {
        App.Reset();
        if (!m_stays)
            Directory.Delete(Folder, recursive: true);
    }
}
