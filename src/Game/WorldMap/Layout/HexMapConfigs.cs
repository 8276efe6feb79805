/*
 * Plain records that the registry fills from configuration rows and then links to each other. Ids
 * and positions come straight from a row, while references such as island, from and to are set
 * later, once their targets are found. The links run in circles, from cell to island and back or
 * from cell to cell, so code that walks them needs its own way to stop.
 */
namespace Mirelo;

/// <summary>The layout of the hex map, built once from the configuration and never changed.</summary>
public class HexMapIslandConfig
{
    public string id = "";
    public int randomSeed;
    public float easyDelta;
    public float mediumDelta;
    public float hardDelta;
    public float veryHardDelta;
    public List<HexMapCellConfig> cells = [];
}

public class HexMapCellConfig
{
    public GridPosition position;
    public bool availableFromStart;
    public string islandId = "";
    /// <summary>
    /// Null until the registry accepts the cell and adds it to the island's list.
    /// </summary>
    public HexMapIslandConfig? island;
    public HexMapCellContentType contentType = HexMapCellContentType.Battle;
    public WorldID worldId = WorldID.LevelOne;
    public GameModeType gameMode;
    public string rewardId = "";
    public Reward? reward;
    public int battlesToComplete = 1;
    public float mmrDelta;
    public string arenasOverrideId = "";
    public string enemiesOverrideId = "";
    /// <summary>
    /// Follows the bridges, whereas adjacentCells follows from position alone, so a neighbour there
    /// need not be joined by a bridge.
    /// </summary>
    public List<HexMapBridgeConnectionConfig> connections = [];
    public List<HexMapCellConfig> adjacentCells = [];
}

public class HexMapBridgeConfig
{
    public string id = "";
    public GridPosition positionFrom;
    public GridPosition positionTo;
    public Vector2 guardScale = Vector2.One;
    public string guardId = "";
    public Vector2 guardOffset;
    public int trophiesCost = 100;
    public Vector2 trophiesOffset;
    /// <summary>
    /// Both ends are set together once both cells are found; a bridge that was left out keeps them
    /// null.
    /// </summary>
    public HexMapCellConfig? from;
    public HexMapCellConfig? to;
}

/// <summary>A bridge as seen from one of its two cells.</summary>
public class HexMapBridgeConnectionConfig
{
    public required HexMapCellConfig otherCell;
    public required HexMapBridgeConfig bridge;
}

public class HexMapArenasOverrideConfig
{
    public string arenasOverrideId = "";
    public List<string> arenaIds = [];
}

public class HexMapEnemiesOverrideConfig
{
    public string enemiesOverrideId = "";
    public List<GubRaceID> enemyIds = [];
}

public class HexMapDecorConfig
{
    public string decorId = "";
    public Vector2 positionOffset;
    public Vector2 scale;
    public float rotation;
}
