namespace Mirelo;

/// <summary>The game code's own errors, recognisable in the log by their tag.</summary>
public static class QDebug
{
    public static void LogError(object? message) => Log.Error($"<color=#FFC700>[QDebug] </color>{message}");
}
