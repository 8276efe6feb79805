namespace Mirelo;

/// <summary>One kind of decoration, which may dress up for the game's anniversary.</summary>
public class HexMapDecorSettings : SettingsAsset
{
    public required Template<HexMapDecoration> defaultDecor;
    public Template<HexMapDecoration>? anniversaryDecor;
    public string decorId = "";

    public string DecorId => decorId;

    public Template<HexMapDecoration> GetDecoration() =>
        anniversaryDecor != null && Settings.data.Decoration.anniversaryHexMapActive ? anniversaryDecor : defaultDecor;
}
