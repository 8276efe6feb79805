namespace Mirelo;

/// <summary>The cells of the hex map; the map isn't built yet, so none is found.</summary>
public static partial class HexMapRegistry
{
    /// <summary>Reads the configuration; the boot calls it once that is there.</summary>
    public static void Initialize()
    {
    }

    public static HexMapCellConfig? FindHexMapCell(GridPosition position) => null;
}
