using System.IO.Compression;
using System.Text;

namespace Engine;

public static class Zip
{
    /// <summary>
    /// The text files of an archive by their full names. Of two with the same name the last one counts. Throws
    /// <see cref="InvalidDataException"/> when it is no archive.
    /// </summary>
    public static Dictionary<string, string> ReadTexts(byte[] archive)
    {
        using var zip = new ZipArchive(new MemoryStream(archive), ZipArchiveMode.Read);
        var texts = new Dictionary<string, string>();
        foreach (var entry in zip.Entries)
        {
            // Folders are entries too; their names end with the stroke.
            if (entry.Name.Length == 0)
                continue;
            using var reader = new StreamReader(entry.Open(), Encoding.UTF8);
            texts[entry.FullName] = reader.ReadToEnd();
        }
        return texts;
    }

    /// <summary>An archive of texts by their names. The same texts give the same bytes.</summary>
    public static byte[] WriteTexts(IEnumerable<KeyValuePair<string, string>> texts)
    {
        using var archive = new MemoryStream();
        using (var zip = new ZipArchive(archive, ZipArchiveMode.Create))
            foreach (var (name, text) in texts)
            {
                var entry = zip.CreateEntry(name, CompressionLevel.Fastest);
                entry.LastWriteTime = new DateTimeOffset(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);
                using var writer = new StreamWriter(entry.Open());
                writer.Write(text);
            }
        return archive.ToArray();
    }
}
