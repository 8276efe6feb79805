namespace Engine;

/// <summary>Shows the log on the console, warnings and errors on its error stream.</summary>
public static class LogConsole
{
    public static void Open() => Log.Written += (level, message) =>
    {
        try
        {
            if (level == LogLevel.Info)
                Console.WriteLine(message);
            else
                Console.Error.WriteLine($"{level}: {message}");
        }
        catch (IOException)
        {
            // Sent to a file on a full disk, say. Nobody who logs shall fail of it.
        }
    };
}
