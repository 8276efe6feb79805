/*
 * Holds the rows that make up the hex map as plain data: cells, islands, bridges, visuals and the
 * pools of arenas and enemies. Cells name their island and world by string, while bridges give
 * their two ends as whole-number coordinates, like the x and y of a cell.
 */
namespace QModules.GameConfiguration.ConfigLoader;

public class HexMapCells : ABaseConfigClass
{
    public bool availableFromStart;
    public string islandId = "";
    public int x;
    public int y;
    public string contentType = "";
    public string worldId = "";
    /// <summary>
    /// A single string, where arenasPool of HexMapWorlds is a list, so one can't simply be assigned
    /// to the other.
    /// </summary>
    public string arenasOverride = "";
    public string enemiesPoolOverride = "";
    public string gameMode = "";
    public string rewardId = "";
    public int battlesToComplete;
    public float mmrDelta;
}

public class HexMapIslands : ABaseConfigClass
{
    public int randomSeed;
    public float easyDelta;
    public float mediumDelta;
    public float hardDelta;
    public float veryHardDelta;
    public string worldId = "";
}

public class HexMapBridges : ABaseConfigClass
{
    public int fromX;
    public int fromY;
    public int toX;
    public int toY;
    public int trophiesCost;
    public string guardId = "";
    public float guardOffsetX;
    public float guardOffsetY;
    public float guardScaleX;
    public float guardScaleY;
    public float trophiesOffsetX;
    public float trophiesOffsetY;
}

public class HexMapVisuals : ABaseConfigClass
{
    public string visualId = "";
    public float x;
    public float y;
    public float scaleX;
    public float scaleY;
    public float rotation;
}

public class HexMapWorlds : ABaseConfigClass
{
    public List<string> arenasPool = [];
}

public class HexMapEnemies : ABaseConfigClass
{
    public List<string> enemiesPool = [];
}
