/*
 * Writes errors to the engine log behind a coloured localization tag.
 */
using Engine;

namespace QModules.Localization;

internal static class LocalizationDebug
{
    public static void LogError(string message) => Log.Error("<color=#00B2AB>[Localization] </color>" + message);
}
