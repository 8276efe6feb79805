/*
 * Builds the developers' settings with rubberbanding on, the rest at its defaults.
 */
namespace Mirelo.Content;

internal static class DebugSettingsAsset
{
    [Asset("Settings/DebugSettings")]
    public static DebugSettings Make() => new() { rubberbandingActive = true };
}
