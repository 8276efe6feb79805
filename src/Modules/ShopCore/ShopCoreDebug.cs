/*
 * Puts the shop's tag before each message and hands it to the engine's log. Messages are printed
 * as given, so a caller has to pass confidential text through Secret first, which keeps null and
 * empty recognisable.
 */
using System.Diagnostics.CodeAnalysis;

namespace QModules.ShopCore;

public static class ShopCoreDebug
{
    private const string Tag = "<color=#FF4CCC>[Shop Core] </color>";

    /// <summary>What proves a purchase is worth money, and logs are sent around.</summary>
    [return: NotNullIfNotNull(nameof(text))]
    public static string? Secret(string? text) => string.IsNullOrEmpty(text) ? text : "(kept secret)";

    public static void Log(string message) => Engine.Log.Info(Tag + message);

    public static void LogWarning(string message) => Engine.Log.Warning(Tag + message);

    public static void LogError(string message) => Engine.Log.Error(Tag + message);
}
