namespace Engine;

/// <summary>Shows the log on the console, warnings and errors on its error stream.</summary>
public static class LogConsole
{
    private static readonly WarningFilter s_filter = new();

    public static void Open(bool withInfo = true) => Log.Written += (level, message) =>
    {
        try
        {
            if (s_filter.Pass(level, message) is not { } line)
                return;
            if (level != LogLevel.Info)
                Console.Error.WriteLine($"{level}: {line}");
            else if (withInfo)
                Console.WriteLine(line);
        }
        catch (IOException)
        {
            // Sent to a file on a full disk, say. Nobody who logs shall fail of it.
        }
    };
}
