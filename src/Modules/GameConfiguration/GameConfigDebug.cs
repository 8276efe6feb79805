/*
 * Sends the module's messages to the engine log behind a coloured tag; exceptions go there as they
 * are, untagged.
 */
namespace QModules.GameConfiguration;

public static class GameConfigDebug
{
    private const string Tag = "<color=#D9E042>[Game Configuration] </color>";

    public static void Log(string message) => Engine.Log.Info(Tag + message);

    public static void LogError(string message) => Engine.Log.Error(Tag + message);

    public static void LogException(Exception error) => Engine.Log.Error(error);
}
