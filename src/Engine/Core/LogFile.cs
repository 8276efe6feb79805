using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Writes the log to a file in the player's data folder, under a line that tells what ran where and when. Each start begins a new
/// one; the ones before are kept as log.1.txt to log.3.txt. A file that grows too long is ended likewise.
/// </summary>
public sealed class LogFile : IDisposable
{
    private const int Kept = 3;
    private const long LongestFile = 4 << 20;

    private readonly string m_folder;
    private readonly WarningFilter m_filter = new();
    private StreamWriter? m_writer;

    public LogFile(string folder)
    {
        m_folder = folder;
        Begin();
        Log.Written += Write;
    }

    public void Dispose()
    {
        Log.Written -= Write;
        m_writer?.Dispose();
        m_writer = null;
    }

    // Log calls one sink at a time, from whatever thread.
    private void Write(LogLevel level, string message)
    {
        if (m_writer == null || m_filter.Pass(level, message) is not { } line)
            return;
        try
        {
            m_writer.WriteLine($"{Time.DeviceLocal:HH:mm:ss.fff} {level,-7} {line}");
            if (m_writer.BaseStream.Position < LongestFile)
                return;
            m_writer.Dispose();
        }
        catch (IOException error)
        {
            // The disk is full, say. The file ends here; a writer that failed would fail again when closed.
            m_writer = null;
            Console.Error.WriteLine($"The log file ends: {error.Message}");
            return;
        }
        Begin();
    }

    /// <summary>Playing goes on without a log when its file can't be written.</summary>
    private void Begin()
    {
        m_writer = null;
        try
        {
            Directory.CreateDirectory(m_folder);
            for (var age = Kept - 1; age >= 0; age--)
                if (File.Exists(NameOf(age)))
                    File.Move(NameOf(age), NameOf(age + 1), overwrite: true);
            m_writer = new StreamWriter(NameOf(0)) { AutoFlush = true };
            m_writer.WriteLine(
                $"{App.Name} {App.Version} on {RuntimeInformation.OSDescription} ({RuntimeInformation.ProcessArchitecture}), {Time.DeviceLocal:yyyy-MM-dd zzz}");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"No log file: {error.Message}");
        }
    }

    private string NameOf(int age) => Path.Combine(m_folder, age == 0 ? "log.txt" : $"log.{age}.txt");
}
