/*
 * Writes analytics errors to the engine's log, with a coloured prefix on plain messages.
 */
using Engine;

namespace QModules.Analytics;

public static class AnalyticsDebug
{
    public static void LogError(string message) => Log.Error("<color=#00B6FF>[Analytics Module] </color>" + message);

    public static void LogException(Exception error) => Log.Error(error);
}
