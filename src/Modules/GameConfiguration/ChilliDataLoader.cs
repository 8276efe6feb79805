using System.Text.Json;
using QModules.ChilliConnect;

namespace QModules.GameConfiguration.ConfigLoader;

/// <summary>
/// Gets the configuration from the backend, once for each run of the program. Whatever goes wrong, from a missing
/// login to a text that can't be read, ends with the last copy that was good or, without any, with the built-in configuration.
/// </summary>
public class ChilliDataLoader : ADataLoader, IGameConfigurationParser
{
    public GeneratedFileSettings m_fileSettings = new();
    public string m_gameConfigKey = "MyGameConfig";

    private string m_loadedJson = "";

    public string GameConfigKey => m_gameConfigKey;

    public async Task<T> GetAsync<T>() where T : AConfigData
    {
        if (m_loadedJson == "")
            await FetchAsync();
        try
        {
            return Parse<T>(m_loadedJson);
        }
        catch (JsonException error)
        {
            GameConfigDebug.LogError($"The configuration can't be read, an earlier one takes its place: {error.Message}");
            GameConfigurationGetter.ForgetCachedConfig();
            await NewGetter().HandleFailure();
            return Parse<T>(m_loadedJson);
        }
    }

    /// <summary>What the backend sends also stays on the device.</summary>
    public Task FetchAsync() => ChilliConnectModule.GetCloudDataAsync(NewGetter());

    /// <summary>The document that is built into the game.</summary>
    public T GetDefault<T>() where T : AConfigData => Parse<T>(LoadDefaultConfig() ?? "");

    public string? LoadDefaultConfig()
    {
        GameConfigDebug.Log("Loading Default Config");
        return LoadResource(m_fileSettings.m_configName);
    }

    public Task ParseData(string text)
    {
        m_loadedJson = text;
        return Task.CompletedTask;
    }

    public Task HandleFailure()
    {
        m_loadedJson = LoadDefaultConfig() ?? "";
        return Task.CompletedTask;
    }

    public override bool IsValid(out List<string> errors)
    {
        errors = [];
        if (!m_fileSettings.IsValid(out _))
            errors.Add("Invalid File settings");
        if (string.IsNullOrWhiteSpace(m_gameConfigKey))
            errors.Add("Game Config Key cannot be empty");
        return errors.Count == 0;
    }

    private GameConfigurationGetter NewGetter() => new(this, m_gameConfigKey, forceCache: false);
}
