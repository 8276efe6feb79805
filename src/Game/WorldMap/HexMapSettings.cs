namespace Mirelo;

public static class HexMapSettings
{
    /// <summary>Whether the player moves over the hex map; otherwise the worlds lie in a row.</summary>
    public static bool IsEnabled => Settings.general.hexMapEnabled;
}
