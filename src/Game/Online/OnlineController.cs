using System.Collections;
using QModules.GameConfiguration.ConfigLoader;

namespace Mirelo;

/// <summary>
/// The game's side of its server: the catalog of offers and contests, the player's profile, the saved game. Without a login it
/// does nothing, and says so to those who ask.
/// </summary>
public partial class OnlineController : Singleton<OnlineController>
{
    public enum ConnectionState
    {
        DISABLED,
        NOT_CONNECTED,
        CONNECTING,
        CONNECTED,
    }

    public enum ConfigState
    {
        NOT_RETRIEVED,
        RETRIEVING,
        RETRIEVED,
        ERROR,
    }

    /// <summary>The catalog in use; null before the first.</summary>
    public OnlineConfig? m_currentConfig;

    private ChilliConnectSdk? m_chilliConnect;
    private ConnectionState m_currentState;
    private ConfigState m_configState;
    private OnlineConfig? m_nextConfig;

    /// <summary>Whether a new catalog came into use since the loading screen asked for one.</summary>
    public bool HasUpdatedConfig { get; private set; }

    public bool IsLoggedIn() => m_currentState == ConnectionState.CONNECTED;

    public ConfigState GetConfigState() => m_configState;

    public OnlineConfig? GetOnlineConfig() => m_currentConfig;

    /// <summary>The boot tells that the backend knows the player; ends when the server's catalog is there.</summary>
    public Task OnLoggedInExternally(ChilliConnectSdk chilliConnect, ChilliDataLoader dataLoader)
    {
        m_chilliConnect = chilliConnect;
        m_currentState = ConnectionState.CONNECTED;
        LogOnline("Player logged externally");
        return RetrieveConfigDataAsync();
    }

    /// <summary>Waits for a catalog that is on its way.</summary>
    public IEnumerator RefreshConfig()
    {
        HasUpdatedConfig = false;
        if (m_currentState == ConnectionState.DISABLED)
            yield break;
        yield return Wait.Until(() => m_nextConfig != null || m_currentConfig != null || m_configState != ConfigState.RETRIEVING);
        yield return Wait.EndOfFrame;
    }

    /// <summary>Puts a catalog that has arrived in use.</summary>
    public void UpdateConfig()
    {
        if (m_nextConfig == null)
            return;
        (m_currentConfig, m_nextConfig) = (m_nextConfig, null);
        HasUpdatedConfig = true;
        foreach (var offer in m_currentConfig.GetOffers())
            LogOnline($"Reward: {string.Join(", ", offer.content)} - {offer.background} - {offer.layout}");
        LogOnline("Debug texts from ChilliConnect");
        foreach (var text in m_currentConfig.GetDebugTexts())
            LogOnline("\t" + text);
        LogOnline("End of Debug texts from ChilliConnect");
        foreach (var message in m_privateMessages)
            m_currentConfig.AddMessage(message);
    }

    /// <summary>Takes the messages that the player has read out of a catalog that waits.</summary>
    public void UpdateConfigLeaderboardEvents()
    {
        if (m_nextConfig == null)
            return;
        LogOnline("OnlineConfig loaded from Chilli");
        m_nextConfig.ClearOnlineMessagesRead(Record.GetReadMessages());
    }

    private static void LogOnline(string message) => Log.Info("[Online] " + message);

    private async Task RetrieveConfigDataAsync()
    {
        var config = new OnlineConfig();
        m_configState = ConfigState.RETRIEVING;
        var isAnswered = await ChilliConnectModule.GetCloudDataAsync(new CatalogDataGetter(
        [
            new LeaderboardEventsCatalogDataGetter(config),
            new OfferLocalizedCatalogDataGetter(config),
            new OfferNotLocalizedCatalogDataGetter(config),
            new DebugTextCatalogDataGetter(config),
        ]));
        var isHere = isAnswered && config.HasArrived;
        m_configState = isHere ? ConfigState.RETRIEVED : ConfigState.ERROR;
        if (isHere)
            m_nextConfig = config;
    }
}
