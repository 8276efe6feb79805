using System.Collections;

namespace Mirelo;

/// <summary>The game's side of its server: the catalog of offers and contests, the player's profile, the saved game.</summary>
public partial class OnlineController : Singleton<OnlineController>
{
    public OnlineConfig? m_currentConfig;
    private OnlineConfig? m_nextConfig;

    /// <summary>Whether a new catalog came into use since the loading screen asked for one.</summary>
    public bool HasUpdatedConfig { get; private set; }

    public bool IsLoggedIn() => false;

    public OnlineConfig? GetOnlineConfig() => m_currentConfig;

    /// <summary>The boot tells that the backend knows the player; ends when the server's catalog is there.</summary>
    public Task OnLoggedInExternally() => Task.CompletedTask;

    /// <summary>Waits for a catalog that is on its way.</summary>
    public IEnumerator RefreshConfig()
    {
        HasUpdatedConfig = false;
        yield break;
    }

    /// <summary>Puts a catalog that has arrived in use.</summary>
    public void UpdateConfig()
    {
        if (m_nextConfig == null)
            return;
        (m_currentConfig, m_nextConfig) = (m_nextConfig, null);
        HasUpdatedConfig = true;
    }

    /// <summary>Takes the messages that the player has read out of a catalog that waits.</summary>
    public void UpdateConfigLeaderboardEvents()
    {
    }

    /// <summary>Asks the server whether an offer still stands; exactly one of the two is called.</summary>
    public void VerifyOffer(string offerId, Action<OnlineOffer> onOffer, Action<string> onError) => onError("NOT_LOGGED_IN");

    /// <summary>Writes the player's ids to the log, for developers.</summary>
    public void ShowChilliConnectCredential() => LogOnline("The player did not log in. Try again later");

    /// <summary>Moves what the online services kept by themselves into the document.</summary>
    public void MigrateProrgess(PlayerProgressData document)
    {
    }

    private static void LogOnline(string message) => Log.Info("[Online] " + message);
}
