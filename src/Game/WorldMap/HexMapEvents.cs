/*
 * Messages about the hex map and the change between the maps. Each is a class of its own derived
 * from GameEvent, so its type says what happened and its fields, if it has any, carry only data.
 * Nothing here checks that a sender filled them in, so readers of the nullable cells and bridges
 * must be ready for null.
 */
namespace Mirelo;

// The hex map and the change between the two maps.
public class MapTouchInitiated : GameEvent;

/// <summary>
/// Either side may be null, so compare the two before using their members.
/// </summary>
public class OnHexMapSelectedCellChanged : GameEvent
{
    public HexMapCellConfig? from;
    public HexMapCellConfig? to;
}

public class OnHexMapUpdatePlayButtonSelectedCellChanged : GameEvent;

public class OnHexMapCellCentered : GameEvent
{
    public HexMapCellConfig? cell;
}

public class OnHexMapBridgeCentered : GameEvent
{
    public string bridgeId = "";
}

/// <summary>
/// Cell and bridge are independent, and both flags are false unless the sender sets them.
/// </summary>
public class OnHexMapUpdated : GameEvent
{
    public HexMapCellConfig? cell;
    public HexMapBridgeConfig? bridge;
    public bool forceUpdateAll;
    public bool forceUpdateSelected;
}

public class OnHexMapCellDeleted : GameEvent
{
    public HexMapCellConfig? cell;
}

public class OnHexMapBridgeDeleted : GameEvent
{
    public HexMapBridgeConfig? bridge;
}

public class OnHexMapCellInfo : GameEvent
{
    public HexMapCellConfig? cell;
}

public class OnHexMapRewardCollectionStarted : GameEvent;

public class OnHexMapRewardCollected : GameEvent
{
    public Reward reward = new();
}

public class OnHexMapBridgeUnlocked : GameEvent;

public class OnHexMapCellUnlocked : GameEvent
{
    public HexMapCellConfig? cell;
}

public class OnHexMapIslandUnlocked : GameEvent
{
    public string islandId = "";
}

public class NeedToShowIslandUnlocked : GameEvent
{
    public string islandId = "";
}

public class NeedToShowHexMigration : GameEvent
{
    public List<HexMapMigrationController.HexMigrationAnimationStep> steps = [];
    public HexMapCellConfig? newCellToSelect;
}

public class NeedToPrepareLinearMigration : GameEvent
{
    public List<HexMapMigrationController.TrophyRoadMilestoneData> rewardsToShow = [];
    public float multiplier;
}

/// <summary>
/// Carries the same data as NeedToPrepareLinearMigration; only the type tells the two steps apart,
/// so a field added to one may be needed in the other.
/// </summary>
public class NeedToAnimateLinearMigration : GameEvent
{
    public List<HexMapMigrationController.TrophyRoadMilestoneData> rewardsToShow = [];
    public float multiplier;
}
