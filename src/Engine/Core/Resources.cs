using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>Marks a static method without parameters that makes the built-in asset of this path: a template or settings.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public class AssetAttribute(string path) : Attribute
{
    public string Path { get; } = path;
}

/// <summary>Marks a static method without parameters that lists assets to be made: <c>IEnumerable&lt;(string Path, Func&lt;object&gt; Make)&gt;</c>.</summary>
public sealed class AssetsAttribute() : AssetAttribute("");

/// <summary>
/// Everything that is built into the game, loaded by its path without extension and by its type. Files lie under the
/// program's Resources folder; templates and settings assets are made by content methods marked with
/// <see cref="AssetAttribute"/>. A missing one gives null. Each is made once and then shared; what content methods made goes
/// with the application, since settings assets gather things at run time.
/// </summary>
public static class Resources
{
    private static readonly string s_folder = Path.Combine(AppContext.BaseDirectory, "Resources");
    private static readonly Dictionary<string, Func<object>> s_makers = [];
    private static readonly ConcurrentDictionary<string, string> s_files = new();
    private static readonly ConcurrentDictionary<string, object?> s_made = new();

    static Resources()
    {
        App.OnReset(ForgetMade);
        if (!Directory.Exists(s_folder))
            return;
        foreach (var file in Directory.EnumerateFiles(s_folder, "*", SearchOption.AllDirectories).Where(file => !IsOfDesktop(Path.GetFileName(file))))
        {
            var path = Path.ChangeExtension(Path.GetRelativePath(s_folder, file), null).Replace('\\', '/');
            if (!s_files.TryAdd(path, file))
                Log.Error($"'{file}' isn't seen, since '{Path.GetFileName(s_files[path])}' has the same name but for its end");
        }
    }

    /// <summary>A sprite, audio clip, settings asset or template; null when there is none of that type.</summary>
    public static T? Load<T>(string path) where T : class => s_made.GetOrAdd(path, Make) as T;

    /// <summary>The same for things the game can't do without.</summary>
    public static T Require<T>(string path) where T : class =>
        Load<T>(path) ?? throw new FileNotFoundException($"There is no {typeof(T).Name} '{path}' among the resources");

    public static bool Exists(string path) => s_makers.ContainsKey(path) || s_files.ContainsKey(path);

    public static string? LoadText(string path) => s_files.TryGetValue(path, out var file) ? File.ReadAllText(file) : null;

    public static byte[]? LoadBytes(string path) => s_files.TryGetValue(path, out var file) ? File.ReadAllBytes(file) : null;

    /// <summary>
    /// Has the system read all files once. Most are opened when their picture is first seen, and a frame that has to wait for a disk which
    /// was at rest stumbles.
    /// </summary>
    public static void ReadAhead()
    {
        foreach (var file in s_files.Values.Order(StringComparer.Ordinal))
            File.ReadAllBytes(file);
    }

    /// <summary>The paths of all resources in a folder, sorted.</summary>
    public static IEnumerable<string> PathsIn(string folder) =>
        s_files.Keys.Concat(s_makers.Keys).Where(path => path.StartsWith(folder + "/", StringComparison.Ordinal)).Order(StringComparer.Ordinal);

    /// <summary>All resources of this type in a folder and below it, in the order of their paths.</summary>
    public static List<T> LoadAll<T>(string folder) where T : class => [.. PathsIn(folder).Select(Load<T>).OfType<T>()];

    public static void Register(string path, Func<object> make)
    {
        s_makers[path] = make;
        s_made.TryRemove(path, out _);
    }

    internal static void Read(Assembly assembly)
    {
        foreach (var (method, mark) in MarkedMethods.Find<AssetAttribute>(assembly))
            if (mark is not AssetsAttribute)
                Register(mark.Path, () => method.Invoke(null, null)!);
            else
                foreach (var (path, make) in (IEnumerable<(string, Func<object>)>)method.Invoke(null, null)!)
                    Register(path, make);
    }

    /// <summary>What file managers, shared drives and editors leave in the folders that somebody looked into.</summary>
    private static bool IsOfDesktop(string name) => name is ['.', ..] or [.., '~'] or "desktop.ini" or "Thumbs.db";

    private static void ForgetMade()
    {
        foreach (var path in s_makers.Keys)
            s_made.TryRemove(path, out _);
    }

    private static object? Make(string path)
    {
        if (s_makers.TryGetValue(path, out var make))
            return make();
        if (!s_files.TryGetValue(path, out var file))
            return null;
        try
        {
            if (file.EndsWith(AudioClip.FileEnd, StringComparison.Ordinal))
                return new AudioClip(path, File.ReadAllText(file));
            return Sprite.CanRead(file) ? new Sprite(path, file) : null;
        }
        catch (FormatException error)
        {
            throw new InvalidDataException($"'{path}' can't be read: {error.Message}", error);
        }
    }
}
