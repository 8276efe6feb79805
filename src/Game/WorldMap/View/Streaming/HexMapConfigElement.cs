namespace Mirelo;

public enum HexMapElementType
{
    Cell,
    Bridge,
    Island,
    Decoration,
}

/// <summary>Names one element of the map. Only the configuration of its own type is set.</summary>
public class HexMapConfigElement(HexMapElementType type, float distance)
{
    public HexMapElementType Type { get; } = type;

    /// <summary>From the camera, in world units.</summary>
    public float Distance { get; set; } = distance;

    /// <summary>It keeps its view, however far the camera goes.</summary>
    public bool LockedItem { get; set; }

    public HexMapCellConfig? HexMapCellConfig { get; set; }
    public HexMapBridgeConfig? HexMapBridgeConfig { get; set; }
    public HexMapIslandConfig? HexMapIslandConfig { get; set; }
    public HexMapDecorConfig? HexMapDecorConfig { get; set; }

    /// <summary>Whether both stand for the same thing of the map.</summary>
    public bool Matches(HexMapConfigElement other) => Type == other.Type && Type switch
    {
        HexMapElementType.Cell => HexMapCellConfig?.position == other.HexMapCellConfig?.position,
        HexMapElementType.Bridge => HexMapBridgeConfig?.id == other.HexMapBridgeConfig?.id,
        HexMapElementType.Island => HexMapIslandConfig?.id == other.HexMapIslandConfig?.id,
        _ => HexMapDecorConfig?.decorId == other.HexMapDecorConfig?.decorId,
    };

    public void Clear()
    {
        HexMapCellConfig = null;
        HexMapBridgeConfig = null;
        HexMapIslandConfig = null;
        HexMapDecorConfig = null;
    }
}
