using System.IO.Compression;
using System.Text;

namespace Engine;

public static class Zip
{
    /// <summary>A small archive can hold a text that fills the memory.</summary>
    private const int LongestTexts = 32 << 20;

    /// <summary>
    /// The text files of an archive by their full names. Of two with the same name the last one counts. Throws
    /// <see cref="InvalidDataException"/> when it is no archive, or one of too much text.
    /// </summary>
    public static Dictionary<string, string> ReadTexts(byte[] archive)
    {
        using var zip = new ZipArchive(new MemoryStream(archive), ZipArchiveMode.Read);
        // Thousands of entries may name the same bytes, and reading them all would take hours.
        if (zip.Entries.Sum(entry => (double)entry.CompressedLength) > archive.Length)
            throw new InvalidDataException("The archive's entries overlap");
        var texts = new Dictionary<string, string>();
        var room = LongestTexts;
        foreach (var entry in zip.Entries)
        {
            // Folders are entries too; their names end with the stroke.
            if (entry.Name.Length == 0)
                continue;
            var text = ReadText(entry, room);
            texts[entry.FullName] = text;
            room -= text.Length;
        }
        return texts;
    }

    /// <summary>Counts while it reads, for the length that an archive states may be a lie.</summary>
    private static string ReadText(ZipArchiveEntry entry, int longest)
    {
        using var reader = new StreamReader(entry.Open(), Encoding.UTF8);
        var text = new StringBuilder();
        var part = new char[1 << 14];
        while (reader.Read(part) is > 0 and var count)
        {
            if (text.Length + count > longest)
                throw new InvalidDataException("The archive holds too much text");
            text.Append(part, 0, count);
        }
        return text.ToString();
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
