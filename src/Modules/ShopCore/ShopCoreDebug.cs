namespace QModules.ShopCore;

public static class ShopCoreDebug
{
    private const string Tag = "<color=#FF4CCC>[Shop Core] </color>";

    public static void Log(string message) => Engine.Log.Info(Tag + message);

    public static void LogWarning(string message) => Engine.Log.Warning(Tag + message);

    public static void LogError(string message) => Engine.Log.Error(Tag + message);
}
