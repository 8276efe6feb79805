using System.Diagnostics.CodeAnalysis;
using Engine;

namespace QModules.Localization;

/// <summary>
/// Finds the files of the languages: among those that were fetched from the backend, else among those that came with the
/// program.
/// </summary>
public class FileController
{
    public const string FOLDER = "Localization";
    public const string FILES_EXTENSION = ".txt";
    public const string LANGUAGES_FILE_NAME = "Languages";
    public const string IDENTIFIERS_FILE_NAME = "IDENTIFIERS";
    public const string PLAYER_PREFS_LANGUAGE_KEY = "Localization/Language";
    public const string LOCALIZATION_ID_KEY = "LocalizationModule_SavedId";

    public bool anyFileLoadedFromCache { get; private set; }

    public bool TryLoad(string fileName, string? localizationId, [NotNullWhen(true)] out string[]? values)
    {
        values = LoadFromCache(fileName, localizationId);
        if (values is { Length: > 0 })
        {
            anyFileLoadedFromCache = true;
            return true;
        }
        if (Resources.LoadText(FOLDER + "/" + fileName) is { } text)
        {
            values = new CsvReader(text).ReadAll();
            return true;
        }
        values = null;
        LocalizationDebug.LogError($"Couldn't load file [{fileName}] wiht localization id [{localizationId}]. it was not cached in file system and also not found in resources");
        return false;
    }

    /// <summary>
    /// Replaces all fetched files. The id that makes them count goes first and comes back last, so that a crash leaves no
    /// half of them in use.
    /// </summary>
    public void SaveFiles(string localizationId, IReadOnlyDictionary<string, string> files)
    {
        ClearCacheFolder();
        foreach (var (name, text) in files)
        {
            if (!IsPlainName(name))
            {
                LocalizationDebug.LogError($"A file named '{name}' was left out");
                continue;
            }
            AppFiles.Write(GetFilePath(name), text);
        }
        Preferences.SetString(LOCALIZATION_ID_KEY, localizationId);
        Preferences.Flush();
    }

    public void ClearCacheFolder()
    {
        Preferences.DeleteKey(LOCALIZATION_ID_KEY);
        Preferences.Flush();
        AppFiles.DeleteFolder(FOLDER);
    }

    public string GetFilePath(string fileName) => FOLDER + "/" + fileName;

    private string[]? LoadFromCache(string fileName, string? localizationId)
    {
        if (string.IsNullOrEmpty(localizationId) || localizationId != Preferences.GetString(LOCALIZATION_ID_KEY) || !IsPlainName(fileName))
            return null;
        return AppFiles.Read(GetFilePath(fileName + FILES_EXTENSION)) is { } text ? new CsvReader(text).ReadAll() : null;
    }

    /// <summary>The names come from outside and must not lead out of the folder.</summary>
    private static bool IsPlainName(string name) =>
        name.Length > 0 && name is not ("." or "..") && name.IndexOfAny(['/', '\\', ':', '\0']) < 0;
}
