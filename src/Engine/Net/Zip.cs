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
}
