namespace Engine;

/// <summary>Shows the log on the console, warnings and errors on its error stream.</summary>
public static class LogConsole
{
    public static void Open(LogLevel from = LogLevel.Info) => Log.Written += (level, message) =>
    {
        if (level < from)
            return;
        var stream = level == LogLevel.Info ? Console.Out : Console.Error;
        try
        {
            stream.WriteLine(level == LogLevel.Info ? message : $"{level}: {message}");
        }
        catch (IOException)
        {
            // Sent to a file on a full disk, say. Nobody who logs shall fail of it.
        }
    };
}
