namespace Engine;

public enum LogLevel { Info, Warning, Error }

/// <summary>The log at three levels. Lines go to every sink: the console, a rotated file, a test's list.</summary>
public static class Log
{
    private static readonly Lock s_lock = new();

    public static event Action<LogLevel, string>? Written;

    public static void Info(object? message) => Write(LogLevel.Info, message);

    public static void Warning(object? message) => Write(LogLevel.Warning, message);

    public static void Error(object? message) => Write(LogLevel.Error, message);

    private static void Write(LogLevel level, object? message)
    {
        lock (s_lock)
            Written?.Invoke(level, message?.ToString() ?? "");
    }
}
