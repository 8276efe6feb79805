using System.Text.Json.Nodes;
using Engine;
using QModules.GameConfiguration.ConfigLoader;

namespace QModules.ChilliConnect;

/// <summary>
/// Asks the backend where the configuration lies. The text is fetched only when its checksum differs from that of
/// the copy on this device.
/// </summary>
public class GameConfigurationGetter(IGameConfigurationParser parser, string configKey, bool forceCache) : ACloudDataGetter
{
    public const string CHECKSUM_KEY = "ChilliModule_GameConfiguration_Checksum";
    public const string CONTENT_KEY = "ChilliModule_GameConfiguration_Content";
    public const string ZIPPED_FILE_NAME = "content";

    /// <summary>The copy before the newest, until the game has run on that one.</summary>
    private const string ProvenContentKey = "ChilliModule_GameConfiguration_ProvenContent";

    private string m_cachedChecksum = "";
    private string m_cachedContent = "";

    public override string methodName => "GAME_CONFIG";
    public override string returnObjectData => "gameConfig";
    public override Dictionary<string, JsonNode> extraData { get; } = new() { ["gameConfig"] = configKey };
    public override string extraDataAsString => configKey;

    /// <summary>A copy that is of no use gives way to the last one that was good, if there is any. The next start fetches anew.</summary>
    public static void ForgetCachedConfig() => Preferences.Together(() =>
    {
        Preferences.DeleteKey(CHECKSUM_KEY);
        Preferences.DeleteKey(CONTENT_KEY);
        if (Preferences.GetString(ProvenContentKey) is { Length: > 0 } proven)
            Preferences.SetString(CONTENT_KEY, proven);
        Preferences.DeleteKey(ProvenContentKey);
    });

    /// <summary>The game runs on the copy, and needs none before it.</summary>
    public static void OnConfigProven() => Preferences.DeleteKey(ProvenContentKey);

    /// <summary>
    /// Whoever is logged in goes on with the copy on this device, as he would without a login. The built-in configuration may have fewer
    /// seasons and levels than he has reached, and one start with it would take them from him.
    /// </summary>
    public override Task HandleFailure() =>
        ChilliConnectModule.isLoggedIn && Preferences.GetString(CONTENT_KEY) is { Length: > 0 } copy ? parser.ParseData(copy) : parser.HandleFailure();

    public override async Task ParseData(MultiTypeDictionary data)
    {
        var config = await GetConfig(data.GetString("gameConfigUrl"), data.GetString("gameConfigChecksum"));
        if (string.IsNullOrWhiteSpace(config))
            await HandleFailure();
        else
            await parser.ParseData(config);
    }

    public async Task<string?> GetConfig(string url, string checksum)
    {
        m_cachedChecksum = Preferences.GetString(CHECKSUM_KEY);
        if (m_cachedChecksum == checksum || forceCache)
            m_cachedContent = Preferences.GetString(CONTENT_KEY);
        return m_cachedContent != "" ? m_cachedContent : await DownloadNewConfig(url, checksum);
    }

    public string GetCachedConfig() => m_cachedContent;

    private async Task<string?> DownloadNewConfig(string url, string checksum)
    {
        var package = await ZipPackageController.Download(url);
        ChilliConnectModule.RegisterApiCall("GameConfig Download", url, 1);
        if (!package.wasSuccessful)
        {
            ChilliDebug.LogError($"Error while downloading game config zip file [{url}] and cache is not available");
            return null;
        }
        var config = package.data[ZIPPED_FILE_NAME];
        if (!string.IsNullOrWhiteSpace(config))
            CacheNewConfig(config, checksum);
        return config;
    }

    private void CacheNewConfig(string config, string checksum)
    {
        m_cachedChecksum = checksum;
        m_cachedContent = config;
        Preferences.Together(() =>
        {
            if (!Preferences.HasKey(ProvenContentKey))
                Preferences.SetString(ProvenContentKey, Preferences.GetString(CONTENT_KEY));
            Preferences.SetString(CHECKSUM_KEY, checksum);
            Preferences.SetString(CONTENT_KEY, config);
        });
    }
}
