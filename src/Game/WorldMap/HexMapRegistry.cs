namespace Mirelo;

/// <summary>The cells of the hex map; the map isn't built yet, so none is found.</summary>
public static partial class HexMapRegistry
{
    public static HexMapCellConfig? FindHexMapCell(GridPosition position) => null;
}
