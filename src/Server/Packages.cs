using System.Security.Cryptography;

namespace Mirelo.Server;

/// <summary>
/// The archives that players fetch: configuration, catalog and texts. Each lies under an address that names its checksum, so an
/// old one is never taken for the new.
/// </summary>
internal sealed class Packages
{
    private readonly Dictionary<string, byte[]> m_made = [];

    /// <summary>Gives the checksum; the archive then lies under "/packages/KIND-CHECKSUM.zip".</summary>
    public string Publish(string kind, IEnumerable<KeyValuePair<string, string>> texts)
    {
        var archive = Zip.WriteTexts(texts);
        var checksum = Convert.ToHexStringLower(MD5.HashData(archive));
        m_made[PathOf(kind, checksum)] = archive;
        return checksum;
    }

    public static string PathOf(string kind, string checksum) => $"/packages/{kind}-{checksum}.zip";

    public byte[]? Find(string path) => m_made.GetValueOrDefault(path);
}
