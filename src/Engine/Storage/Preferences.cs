namespace Engine;

/// <summary>
/// Small values that outlive the program: texts, integers and floats by key. Reading a key as another type than it was
/// written gives the default. Changes reach the disk by themselves a moment later; <see cref="Save"/> hurries that along
/// and costs nothing, <see cref="Flush"/> returns when all is safely on the disk. Until <see cref="Open"/> names a file,
/// everything stays in memory, which is what tests use.
/// </summary>
public static class Preferences
{
    private static PreferenceStore s_store = new(null);

    static Preferences() => App.OnReset(Close);

    /// <summary>Reads the file, if there is one, and keeps everything there from now on.</summary>
    public static void Open(string file)
    {
        s_store.Dispose();
        s_store = new PreferenceStore(file);
        App.Quitting -= TryFlush;
        App.Quitting += TryFlush;
    }

    /// <summary>What became of the stored values when they were opened.</summary>
    public static FileDamage Damage => s_store.Damage;

    /// <summary>Why nothing can be saved now (a full disk, say); empty while all is well. It is tried again every few seconds.</summary>
    public static string Failure => s_store.Failure;

    public static string GetString(string key, string fallback = "") => s_store.Get(key, fallback);

    public static int GetInt(string key, int fallback = 0) => s_store.Get(key, fallback);

    public static float GetFloat(string key, float fallback = 0) => s_store.Get(key, fallback);

    public static void SetString(string key, string? value) => s_store.Set(key, value ?? "");

    public static void SetInt(string key, int value) => s_store.Set(key, value);

    public static void SetFloat(string key, float value) => s_store.Set(key, value);

    /// <summary>What the action sets reaches the disk in one write, so a crash can't leave half of it. A flush within waits for its end.</summary>
    public static void Together(Action change) => s_store.Together(change);

    public static bool HasKey(string key) => s_store.Has(key);

    public static void DeleteKey(string key) => s_store.Delete(key);

    /// <summary>Moves a text that its reader can't use to "KEY_unreadable", for whoever has to help the player.</summary>
    public static void SetAside(string key) => Together(() =>
    {
        SetString(key + "_unreadable", GetString(key));
        DeleteKey(key);
    });

    public static void DeleteAll() => s_store.Clear();

    public static void Save() => s_store.Save();

    public static void Flush() => s_store.Flush();

    /// <summary>Goes on when the disk fails, which the log tells; it is tried again every few seconds.</summary>
    public static void TryFlush() => s_store.TryFlush();

    /// <summary>Writes what is left. From then on everything stays in memory.</summary>
    public static void Close()
    {
        s_store.Dispose();
        s_store = new PreferenceStore(null);
    }
}
