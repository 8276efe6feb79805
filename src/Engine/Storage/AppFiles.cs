using System.Collections.Concurrent;
using System.Text;

namespace Engine;

/// <summary>
/// The application's own files beside the preferences, which "delete all preferences" doesn't touch: what a store charged,
/// what a server knows. Names may hold folders, "Store/State.json", or be whole paths. Until <see cref="Open"/> names a folder
/// they live in memory only, which is what tests use. Any thread may use them, each file one at a time.
/// </summary>
public static class AppFiles
{
    private const int LongestLines = 1 << 20;

    private static readonly ConcurrentDictionary<string, string> s_inMemory = new();

    /// <summary>Once told is enough, until a line arrives again.</summary>
    private static volatile bool s_losesLines;

    static AppFiles() => App.OnReset(() =>
    {
        Folder = null;
        s_losesLines = false;
        s_inMemory.Clear();
    });

    public static string? Folder { get; private set; }

    public static void Open(string folder) => Folder = folder;

    /// <summary>What <see cref="Write"/> left there; null when there is none, or none that is whole.</summary>
    public static string? Read(string name) => Folder == null
        ? s_inMemory.GetValueOrDefault(name)
        : DurableFile.Read(PathOf(name), Encoding.UTF8.GetString, out _);

    /// <summary>Returns when the text is safely on the disk; a crash leaves the old text or the new one whole.</summary>
    public static void Write(string name, string text)
    {
        if (Folder == null)
            s_inMemory[name] = text;
        else
            DurableFile.Write(PathOf(name), Encoding.UTF8.GetBytes(text));
    }

    /// <summary>
    /// Adds a line to a file that holds nothing else. Costs little, may be lost in a crash, and keeps the file short: when it
    /// has grown too long, the older half goes.
    /// </summary>
    public static void AddLine(string name, string line)
    {
        if (Folder == null)
        {
            s_inMemory[name] = Shorten(s_inMemory.GetValueOrDefault(name) + line + "\n");
            return;
        }
        var file = PathOf(name);
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            if (new FileInfo(file).LinkTarget != null)
                File.Delete(file); // it may lead to another program's file
            File.AppendAllText(file, line + "\n");
            if (new FileInfo(file).Length > LongestLines)
                File.WriteAllText(file, Shorten(File.ReadAllText(file)));
            s_losesLines = false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            if (!s_losesLines)
                Log.Warning($"Lines for '{file}' are lost: {error.Message}");
            s_losesLines = true;
        }
    }

    /// <summary>What <see cref="AddLine"/> kept, oldest first.</summary>
    public static string[] ReadLines(string name)
    {
        var text = Folder == null ? s_inMemory.GetValueOrDefault(name) : File.Exists(PathOf(name)) ? File.ReadAllText(PathOf(name)) : null;
        return text?.Split('\n', StringSplitOptions.RemoveEmptyEntries) ?? [];
    }

    /// <summary>What lies in it is for this user's eyes only.</summary>
    public static void MakePrivateFolder(string name)
    {
        if (Folder == null)
            return;
        var folder = Directory.CreateDirectory(PathOf(name));
        // Where there are no such modes, the user's own folders are closed to others anyway.
        if (!OperatingSystem.IsWindows())
            folder.UnixFileMode = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;
    }

    public static void DeleteFolder(string name)
    {
        foreach (var file in s_inMemory.Keys.Where(file => file.StartsWith(name + "/", StringComparison.Ordinal)).ToList())
            s_inMemory.TryRemove(file, out _);
        if (Folder != null && Directory.Exists(PathOf(name)))
            Directory.Delete(PathOf(name), recursive: true);
    }

    private static string PathOf(string name) => Path.Combine(Folder!, name);

    private static string Shorten(string text) =>
        text.Length <= LongestLines ? text : text[(text.IndexOf('\n', text.Length / 2) + 1)..];
}
