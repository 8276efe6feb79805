namespace Engine;

/// <summary>
/// The application's own files beside the preferences, which "delete all preferences" doesn't touch: what a store charged,
/// what a server knows. Until <see cref="Open"/> names a folder they live in memory only, which is what tests use.
/// </summary>
public static class AppFiles
{
    private static readonly Dictionary<string, string> s_inMemory = [];

    static AppFiles() => App.OnReset(() =>
    {
        Folder = null;
        s_inMemory.Clear();
    });

    public static string? Folder { get; private set; }

    public static void Open(string folder) => Folder = folder;

    /// <summary>Null when there is none. Names may hold folders, "Store/State.json", or be whole paths.</summary>
    public static string? Read(string name)
    {
        if (Folder == null)
            return s_inMemory.GetValueOrDefault(name);
        var file = Path.Combine(Folder, name);
        return File.Exists(file) ? File.ReadAllText(file) : null;
    }

    /// <summary>Returns when the text is safely on the disk; a crash leaves the old text or the new one whole.</summary>
    public static void Write(string name, string text)
    {
        if (Folder == null)
        {
            s_inMemory[name] = text;
            return;
        }
        var file = Path.Combine(Folder, name);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        using (var stream = File.Create(file + ".new"))
        {
            stream.Write(System.Text.Encoding.UTF8.GetBytes(text));
            stream.Flush(flushToDisk: true);
        }
        File.Move(file + ".new", file, overwrite: true);
    }

    /// <summary>Adds a line to a file that is kept short: when it has grown too long, the older half goes.</summary>
    public static void AddLine(string name, string line)
    {
        const int longest = 1 << 20;
        var text = (Read(name) ?? "") + line + "\n";
        if (text.Length > longest)
            text = text[(text.IndexOf('\n', text.Length / 2) + 1)..];
        Write(name, text);
    }

    public static void Delete(string name)
    {
        s_inMemory.Remove(name);
        if (Folder != null)
            File.Delete(Path.Combine(Folder, name));
    }

    public static void DeleteFolder(string name)
    {
        foreach (var file in s_inMemory.Keys.Where(file => file.StartsWith(name + "/", StringComparison.Ordinal)).ToList())
            s_inMemory.Remove(file);
        if (Folder != null && Directory.Exists(Path.Combine(Folder, name)))
            Directory.Delete(Path.Combine(Folder, name), recursive: true);
    }
}
