using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine;

/// <summary>The values of one preference file, and the writing of it.</summary>
internal sealed class PreferenceStore : IDisposable
{
    /// <summary>What is set within this time goes to the disk in one write.</summary>
    private static readonly TimeSpan s_gathering = TimeSpan.FromSeconds(0.3);

    /// <summary>After a failure; the player may make room on the disk meanwhile.</summary>
    private static readonly TimeSpan s_untilNextTry = TimeSpan.FromSeconds(5);

    private static readonly JsonSerializerOptions s_format = new()
    {
        IncludeFields = true,
        RespectNullableAnnotations = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping, // documents lie here as texts full of quotes
        WriteIndented = true,
        NewLine = "\n", // the same on all systems, so that the file may travel
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
    };

    private readonly Dictionary<string, object> m_values = [];
    private readonly Lock m_valuesLock = new();
    private readonly Lock m_fileLock = new();
    private readonly Timer m_timer;
    private string? m_file;

    /// <summary>None was found at the start, and none written since.</summary>
    private bool m_lacksFile;
    private bool m_isChanged;
    private bool m_owesFlush;
    private volatile string m_lastFailure = "";

    /// <summary>Without a file the values live in memory only.</summary>
    public PreferenceStore(string? file)
    {
        m_file = file;
        m_timer = new Timer(_ => TryFlush());
        if (file != null)
            Read(file);
    }

    /// <summary>What was found when the file was opened.</summary>
    public FileDamage Damage { get; private set; }

    /// <summary>Why the latest values aren't on the disk; empty while all is well.</summary>
    public string Failure => m_lastFailure;

    public T Get<T>(string key, T fallback)
    {
        lock (m_valuesLock)
            return m_values.TryGetValue(key, out var value) && value is T typed ? typed : fallback;
    }

    public void Set(string key, object value)
    {
        lock (m_valuesLock)
        {
            if (m_values.TryGetValue(key, out var old) && old.Equals(value))
                return;
            m_values[key] = value;
            NoteChange();
        }
    }

    public void Together(Action change)
    {
        try
        {
            lock (m_valuesLock)
                change();
        }
        finally
        {
            if (m_owesFlush && !m_valuesLock.IsHeldByCurrentThread)
            {
                m_owesFlush = false;
                Flush();
            }
        }
    }

    public bool Has(string key)
    {
        lock (m_valuesLock)
            return m_values.ContainsKey(key);
    }

    public void Delete(string key)
    {
        lock (m_valuesLock)
            if (m_values.Remove(key))
                NoteChange();
    }

    public void Clear()
    {
        lock (m_valuesLock)
        {
            m_values.Clear();
            NoteChange();
        }
    }

    public void Save()
    {
        lock (m_valuesLock)
            if (m_isChanged)
                m_timer.Change(TimeSpan.Zero, Timeout.InfiniteTimeSpan);
    }

    /// <summary>Returns when the values are on the disk; throws when they can't be brought there.</summary>
    public void Flush()
    {
        if (m_file == null)
            return;
        if (m_valuesLock.IsHeldByCurrentThread)
        {
            // Half of a common change must not go to the disk; it follows when the change is whole.
            m_owesFlush = true;
            return;
        }
        // Whoever writes in the background finishes first, so an older state never replaces a newer one.
        lock (m_fileLock)
        {
            if (m_file == null || TakeChanges() is not { } content)
                return;
            try
            {
                Write(m_file, content);
                m_lastFailure = "";
            }
            catch (Exception error)
            {
                // It is tried again and again; once told is enough.
                if (m_lastFailure != error.Message)
                    Log.Error($"The preferences could not be written to '{m_file}': {error.Message}");
                m_lastFailure = error.Message;
                lock (m_valuesLock)
                    m_isChanged = true;
                m_timer.Change(s_untilNextTry, Timeout.InfiniteTimeSpan);
                throw;
            }
        }
    }

    /// <summary>For moments at which nobody could help it anyway.</summary>
    public void TryFlush()
    {
        try
        {
            Flush();
        }
        catch (Exception)
        {
            // Told already, and tried again later.
        }
    }

    /// <summary>Writes what is left and never touches the file again.</summary>
    public void Dispose()
    {
        TryFlush();
        m_timer.Dispose();
        // The timer may have begun its last call already.
        lock (m_fileLock)
            m_file = null;
    }

    /// <summary>
    /// The player's progress may come only after the start, with its drive or when its folder is opened to this user. What began anew
    /// without it must not take its place.
    /// </summary>
    private void Write(string file, Content content)
    {
        if (m_lacksFile)
        {
            // Fails at once without its drive. The writing may wait a little, and would then replace what has come.
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
            if (File.Exists(file))
                throw new IOException("what lies there came only after the start");
        }
        try
        {
            DurableFile.Write(file, JsonSerializer.SerializeToUtf8Bytes(content, s_format));
        }
        finally
        {
            m_lacksFile &= !File.Exists(file);
        }
    }

    private void NoteChange()
    {
        if (m_file == null || m_isChanged)
            return;
        m_isChanged = true;
        m_timer.Change(s_gathering, Timeout.InfiniteTimeSpan);
    }

    private Content? TakeChanges()
    {
        lock (m_valuesLock)
        {
            if (!m_isChanged)
                return null;
            m_isChanged = false;
            return new Content { texts = Of<string>(), integers = Of<int>(), floats = Of<float>() };
        }

        SortedDictionary<string, T> Of<T>() =>
            new(m_values.Where(pair => pair.Value is T).ToDictionary(pair => pair.Key, pair => (T)pair.Value), StringComparer.Ordinal);
    }

    private void Read(string file)
    {
        try
        {
            var content = DurableFile.Read(file, Parse, out var damage, mayLackSeal: true);
            Damage = damage;
            m_lacksFile = !File.Exists(file);
            if (content == null)
                return;
            Take(content.texts);
            Take(content.integers);
            Take(content.floats);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // What can't be read or set aside must not be overwritten either.
            m_file = null;
            m_lastFailure = error.Message;
            Log.Error($"The preferences in '{file}' can't be read ({error.Message}). Nothing will be kept this time.");
        }

        void Take<T>(SortedDictionary<string, T> values) where T : notnull
        {
            foreach (var (key, value) in values)
                m_values[key] = value;
        }
    }

    private static Content Parse(byte[] text)
    {
        try
        {
            var content = JsonSerializer.Deserialize<Content>(text, s_format);
            return content != null && !content.texts.ContainsValue(null!) ? content : throw new FormatException("values are missing");
        }
        catch (JsonException error)
        {
            throw new FormatException(error.Message, error);
        }
    }

    private sealed class Content
    {
        public SortedDictionary<string, string> texts = [];
        public SortedDictionary<string, int> integers = [];
        public SortedDictionary<string, float> floats = [];
    }
}
