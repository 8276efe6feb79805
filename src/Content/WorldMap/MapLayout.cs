namespace Mirelo.Content;

internal static class MapLayout
{
    /// <summary>A cell is a little higher than the distance of two rows.</summary>
    [Asset("Settings/HexMapSettings")]
    public static HexMapSettings Make() => new() { cellSize = new Vector2(1.74f, 1.5f) };
}
