/*
 * Holds the hex map's saved state as plain data, with a record for each cell, bridge and island
 * touched so far. HexMapProgress finds and changes these records and keeps the lists of changes
 * free of duplicates.
 */
namespace Mirelo;

/// <summary>What the player has opened and won on the hex map.</summary>
public class HexMapProgressData
{
    public List<HexMapCellProgressData> cells = [];
    public List<HexMapBridgeProgressData> bridges = [];
    public List<HexMapIslandProgressData>? islands;
    public GridPosition lastSelectedCell = GridPosition.Unset;
    public GridPosition lastSelectedPlayableCell = GridPosition.Unset;

    // What changed since the map was last shown; the map plays these back and empties them.
    public List<GridPosition> cellsJustUnlocked = [];
    public List<GridPosition> cellsJustWon = [];
    /// <summary>
    /// Also takes completed cells that have no prize.
    /// </summary>
    public List<GridPosition> cellsJustCollectedRewards = [];
    /// <summary>
    /// Bridge ids, unlike the records above, which go by position.
    /// </summary>
    public List<string> bridgesJustUnlocked = [];

    public int islandMatchesPlayed;
    public List<string>? islandsJustUnlocked;
    public bool multipleBattlesPopupShown;
    public bool lastPlayedHexMap;
    public bool needToMigrateToHexMap;
    public bool needToMigrateToLinearMap;
    public bool DifficultyTutorialPopupShown;
}

public class HexMapCellProgressData
{
    public GridPosition position;
    /// <summary>
    /// Keeps counting after completion, so it can exceed what the cell asks for.
    /// </summary>
    public int battlesWon;
    public bool isAvailable;
    public bool isCompleted;
    /// <summary>
    /// Apart from isCompleted, as neighbours wait for both where a prize exists.
    /// </summary>
    public bool wasRewardReceived;
    public bool justUnlocked;
    /// <summary>
    /// Zero means not rated yet.
    /// </summary>
    public float bakedMMR;
    public float rewardMultiplier;
}

public class HexMapBridgeProgressData
{
    public GridPosition from;
    public GridPosition to;
    public bool isUnlocked;
}

public class HexMapIslandProgressData
{
    public string id = "";
    public bool isUnlocked;
    public bool isCompleted;
}
