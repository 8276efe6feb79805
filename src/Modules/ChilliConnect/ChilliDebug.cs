/*
 * Puts a coloured tag before messages, so that the module's errors and the client's info lines can
 * be told apart in the log; exceptions go through untagged.
 */
using Engine;

namespace QModules.ChilliConnect;

public static class ChilliDebug
{
    public static void LogError(string message) => Log.Error("<color=#DB961A>[Chilli Connect Module] </color>" + message);

    public static void LogException(Exception error) => Log.Error(error);
}

/// <summary>Where the client tells what it does.</summary>
internal static class ChilliSDKDebug
{
    public static void Log(string message) => Engine.Log.Info("<color=#936E2C>[Chilli Connect SDK] </color>" + message);
}
