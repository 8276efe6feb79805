/*
 * Returns the stored catalog when its checksum equals the server's; otherwise downloads the
 * package, turns it into entries and stores both. The checksum is kept as given and is not
 * computed from the content.
 */
using Engine;

namespace QModules.ChilliConnect;

/// <summary>Gives the server's catalog: the copy on this device, or a new one when the server has another.</summary>
public class CatalogController
{
    public const string CHECKSUM_KEY = "ChilliModule_Catalog_Checksum";
    public const string CONTENT_KEY = "ChilliModule_Catalog_Content";

    /// <summary>Null when there is neither a copy nor a download.</summary>
    public async Task<List<CatalogEntry>?> GetCatalog(string url, string checksum) =>
        GetCachedCatalog(checksum) ?? await DownloadNewCatalog(url, checksum);

    /// <summary>
    /// Content that can't be read counts as no copy, even when the checksum matches, and leads to a
    /// download.
    /// </summary>
    private static List<CatalogEntry>? GetCachedCatalog(string checksum) =>
        Preferences.GetString(CHECKSUM_KEY) == checksum && PlainJson.TryRead<SerializableCatalog>(Preferences.GetString(CONTENT_KEY), out var cached) ? cached.entries : null;

    private static async Task<List<CatalogEntry>?> DownloadNewCatalog(string url, string checksum)
    {
        var package = await ZipPackageController.Download(url);
        // Counted before the result is checked, so a failed download counts too.
        ChilliConnectModule.RegisterApiCall("Catalog Download", url, 1);
        if (!package.wasSuccessful)
        {
            ChilliDebug.LogError($"Error while downloading catalog zip file [{url}] and cache is not available");
            return null;
        }
        var catalog = SerializableCatalog.FromPackage(package.data);
        // Checksum and content must change as a pair: a new checksum beside old content would make
        // the old catalog pass for the new one.
        Preferences.Together(() =>
        {
            Preferences.SetString(CHECKSUM_KEY, checksum);
            Preferences.SetString(CONTENT_KEY, PlainJson.Write(catalog));
        });
        return catalog.entries;
    }
}
