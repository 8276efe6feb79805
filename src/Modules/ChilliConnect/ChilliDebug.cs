using Engine;

namespace QModules.ChilliConnect;

public static class ChilliDebug
{
    public static void LogError(string message) => Log.Error("<color=#DB961A>[Chilli Connect Module] </color>" + message);

    public static void LogException(Exception error) => Log.Error(error);
}
