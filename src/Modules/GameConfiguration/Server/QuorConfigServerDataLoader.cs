/*
 * Loads a configuration through a chain of fallbacks. LoadAsync logs in first; OnLogin then takes
 * the cached text if its version is the server's, and downloads otherwise. When login, download or
 * reading fails, the cache is tried, then the built-in file, and OnConfigDataLoadError is raised
 * if that is missing too. The two other loads leave the server out and start further down the
 * chain. Each load begins with Prepare, because the later steps rely on the parser and the cached
 * version that it sets.
 */
using System.Text.Json;
using Engine;

namespace QModules.GameConfiguration.ConfigLoader;

/// <summary>
/// Gets the configuration from a server of its own: the copy on this device while it is current, the built-in one
/// when all else fails.
/// </summary>
public class QuorConfigServerDataLoader : ADataLoader
{
    // The blank at the end belongs to the key.
    public const string CACHED_GAME_CONFIG_KEY = "QUOR_CACHED_GAME_CONFIG ";
    public const string CACHED_DATA_VERSION_KEY = "QUOR_CACHED_DATA_VERSION";

    public QuorConfigServerSettings m_configServerSettings = new();
    public GeneratedFileSettings m_fileSettings = new();

    private readonly QuorConfigServerLoginController m_loginController = new();
    /// <summary>
    /// Null until Prepare runs, and replaced by each load, since it carries that load's type and
    /// callback.
    /// </summary>
    private IGenericServerDataParser m_dataParser = null!;
    private string m_cachedDataVersion = "";

    /// <summary>Nothing could be loaded.</summary>
    public event Action? OnConfigDataLoadError;

    public Task LoadAsync<T>(Action<T> onLoaded) where T : AConfigData
    {
        Prepare(onLoaded);
        return m_loginController.Initialize(m_configServerSettings, OnLogin, OnLoginError);
    }

    /// <summary>
    /// Finishes before it returns: if a configuration is found, onLoaded runs inside this call.
    /// </summary>
    public Task LoadCachedDataAsync<T>(Action<T> onLoaded) where T : AConfigData
    {
        Prepare(onLoaded);
        TryLoadCachedConfig();
        return Task.CompletedTask;
    }

    public Task LoadDefaultDataAsync<T>(Action<T> onLoaded) where T : AConfigData
    {
        Prepare(onLoaded);
        TryLoadDefaultConfig();
        return Task.CompletedTask;
    }

    public string GetServerUrl(QuorConfigServerSettings.EServerType type) => QuorConfigServer.GetUrl(m_configServerSettings, type);

    public void ClearConfigCache()
    {
        // Version and text go together. A version left without its text would match at the next
        // login, and TryLoadCachedConfig would then settle for the built-in file instead of
        // letting the download happen.
        Preferences.Together(() =>
        {
            Preferences.DeleteKey(CACHED_DATA_VERSION_KEY);
            Preferences.DeleteKey(CACHED_GAME_CONFIG_KEY);
        });
        Preferences.Save();
    }

    public void ClearUserCache() => m_loginController.ClearUserCache();

    public override bool IsValid(out List<string> errors)
    {
        errors = [];
        if (!m_configServerSettings.IsValid(out _))
            errors.Add("Invalid Config Server Settings");
        if (!m_fileSettings.IsValid(out _))
            errors.Add("Invalid File settings");
        return errors.Count == 0;
    }

    private void Prepare<T>(Action<T> onLoaded) where T : AConfigData
    {
        m_cachedDataVersion = Preferences.GetString(CACHED_DATA_VERSION_KEY);
        m_dataParser = new JsonDataParser<T>(onLoaded, tracker);
    }

    private async Task OnLogin(string clientId, string dataVersion)
    {
        // An unreadable cached text also ends here if the built-in file can replace it. The cache
        // is cleared by then, so the next LoadAsync finds no matching version and downloads again.
        if (m_cachedDataVersion == dataVersion && TryLoadCachedConfig())
            return;
        GameConfigDebug.Log("DownloadConfig");
        var url = new QuorConfigServer(m_configServerSettings).GetConfigUrl(dataVersion, clientId);
        var reply = await WebRequestHelper.StartWebRequest(url, static url => Http.Get(url));
        if (!reply.IsSuccess)
        {
            GameConfigDebug.LogError(
                $"Couldn't load game config from server: erroCorde = {reply.Status} :: {reply.Failure} :: url: {url}");
            LoadWithoutServer();
            return;
        }
        // Stored before it is read; TryReport removes both again if the text turns out to be
        // unreadable.
        Preferences.Together(() =>
        {
            Preferences.SetString(CACHED_DATA_VERSION_KEY, dataVersion);
            Preferences.SetString(CACHED_GAME_CONFIG_KEY, reply.Text);
        });
        Preferences.Save();
        GameConfigDebug.Log("Returning Qour server config");
        // A failed read has already emptied the cache, so this leads on to the built-in file.
        if (!TryReport(reply.Text))
            LoadWithoutServer();
    }

    private Task OnLoginError(int code, string message)
    {
        GameConfigDebug.LogError($"Login Error: {code} :: {message}");
        LoadWithoutServer();
        return Task.CompletedTask;
    }

    /// <summary>
    /// Takes the cached text whatever its version, as an older configuration is preferred to the
    /// built-in one.
    /// </summary>
    private void LoadWithoutServer()
    {
        if (!TryLoadCachedConfig())
            OnConfigDataLoadError?.Invoke();
    }

    /// <summary>
    /// True means that a configuration was handed on, not that it came from the cache.
    /// </summary>
    private bool TryLoadCachedConfig()
    {
        if (!Preferences.HasKey(CACHED_GAME_CONFIG_KEY))
            return TryLoadDefaultConfig();
        GameConfigDebug.Log("Returning Cached config");
        return TryReport(Preferences.GetString(CACHED_GAME_CONFIG_KEY)) || TryLoadDefaultConfig();
    }

    /// <summary>A text that can't be read is forgotten, or it would come back at every start.</summary>
    private bool TryReport(string text)
    {
        // Only a JsonException counts as unreadable text; any other exception, even one from the
        // onLoaded callback, goes on to the caller.
        try
        {
            m_dataParser.ParseAndReport(text);
            return true;
        }
        catch (JsonException error)
        {
            GameConfigDebug.LogError($"The configuration can't be read, the built-in one takes its place: {error.Message}");
            ClearConfigCache();
            return false;
        }
    }

    private bool TryLoadDefaultConfig()
    {
        if (LoadResource(m_fileSettings.m_configName) is not { } text)
            return false;
        GameConfigDebug.Log("Returning Default config");
        // Not wrapped by TryReport: this is the last fallback, and a failure here says nothing
        // about the cached text.
        m_dataParser.ParseAndReport(text);
        return true;
    }
}
