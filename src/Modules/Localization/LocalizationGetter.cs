/*
 * Fetches a set of translation files and hands it over through a shared completion source.
 * ChilliConnectLoader creates that source, gives it to a LocalizationGetter and awaits the cloud
 * call, during which ParseData or HandleFailure puts the files or null into it. The checksum in
 * the preferences decides whether the stored copy serves or a zip package is downloaded, and a
 * successful download replaces both stored values. SerializableTranslations turns the dictionary
 * into two lists for storage and back again.
 */
using System.Text.Json.Nodes;
using Engine;
using QModules.ChilliConnect;

namespace QModules.Localization;

/// <summary>Asks the backend where the newest texts lie, and fetches them when the device has others.</summary>
internal class LocalizationGetter(string localizationId, bool forceCache, TaskCompletionSource<Dictionary<string, string>?> completion) : ACloudDataGetter
{
    public const string CHECKSUM_KEY = "ChilliModule_Localization_Checksum";
    public const string CONTENT_KEY = "ChilliModule_Localization_Content";

    public override string methodName => "LOCALIZATION";
    public override string returnObjectData => "localization";
    public override Dictionary<string, JsonNode> extraData { get; } = new() { ["localizationId"] = localizationId };
    public override string extraDataAsString => localizationId;

    public override Task HandleFailure()
    {
        // Null tells the waiting Load that there are no files, so it returns instead of throwing.
        completion.TrySetResult(null);
        return Task.CompletedTask;
    }

    public override async Task ParseData(MultiTypeDictionary data)
    {
        var checksum = data.GetString("localizationChecksum");
        var content = checksum == Preferences.GetString(CHECKSUM_KEY) || forceCache ? Preferences.GetString(CONTENT_KEY) : "";
        // Stored content that can't be read leads to a download, even under forceCache.
        if (PlainJson.TryRead<SerializableTranslations>(content, out var cached))
            completion.TrySetResult(cached.ToFiles());
        else
            completion.TrySetResult(await Download(data.GetString("localizationUrl"), checksum));
    }

    private static async Task<Dictionary<string, string>?> Download(string url, string checksum)
    {
        var package = await ZipPackageController.Download(url);
        ChilliConnectModule.RegisterApiCall("Localization Download", url, 1);
        if (!package.wasSuccessful)
        {
            ChilliDebug.LogError($"Error while downloading localizations zip file [{url}] and cache is not available");
            return null;
        }
        // Checksum and content belong together: a new checksum beside old content would make
        // ParseData take the old texts for the current ones.
        Preferences.Together(() =>
        {
            Preferences.SetString(CHECKSUM_KEY, checksum);
            Preferences.SetString(CONTENT_KEY, PlainJson.Write(new SerializableTranslations(package.data)));
        });
        return package.data;
    }
}

/// <summary>Files by their names, as they are kept among the preferences.</summary>
internal class SerializableTranslations
{
    public List<string> m_fileNames = [];
    public List<string> m_fileContents = [];

    public SerializableTranslations() { }

    public SerializableTranslations(Dictionary<string, string> files) => (m_fileNames, m_fileContents) = ([.. files.Keys], [.. files.Values]);

    /// <summary>
    /// Pairs names and contents by position, so both lists must keep the same order. Zip drops the
    /// surplus of a longer list, and ToDictionary throws on a repeated name.
    /// </summary>
    public Dictionary<string, string> ToFiles() => m_fileNames.Zip(m_fileContents).ToDictionary(file => file.First, file => file.Second);
}

/// <summary>Gets the texts from the backend: all files by their names, or null.</summary>
internal class ChilliConnectLoader
{
    public async Task<Dictionary<string, string>?> Load(string localizationId, bool forceCache)
    {
        var completion = new TaskCompletionSource<Dictionary<string, string>?>();
        await ChilliConnectModule.GetCloudDataAsync(new LocalizationGetter(localizationId, forceCache, completion));
        // A getter that nobody asked, because something broke on the way, has nothing to tell.
        completion.TrySetResult(null);
        // Only the first TrySetResult counts, so a result that the getter has set outlives the
        // null above.
        return await completion.Task;
    }
}
