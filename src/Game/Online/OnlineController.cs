using System.Collections;

namespace Mirelo;

/// <summary>The connection to the game's server; there is none yet.</summary>
public partial class OnlineController
{
    private static OnlineController? s_instance;

    public static OnlineController Instance => s_instance ??= new OnlineController();

    public bool HasUpdatedConfig => false;

    public bool IsLoggedIn() => false;

    /// <summary>The boot tells that the backend knows the player; ends when the server's catalog is there.</summary>
    public Task OnLoggedInExternally() => Task.CompletedTask;

    /// <summary>Waits for a catalog that is on its way.</summary>
    public IEnumerator RefreshConfig()
    {
        yield break;
    }

    public void UpdateConfig()
    {
    }

    public void UpdateConfigLeaderboardEvents()
    {
    }

    /// <summary>Moves what the online services kept by themselves into the document.</summary>
    public void MigrateProrgess(PlayerProgressData document)
    {
    }
}
