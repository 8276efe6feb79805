/*
 * Declares the messages by which missions, the season pass and chests report to listeners they
 * don't know. Those without fields say only that something happened; the others carry the mission,
 * season or premium state concerned.
 */
namespace Mirelo;

// Daily missions, the season pass and chests.
public class DailyMissionCompleted : GameEvent
{
    public MissionKey missionKey;
    public bool isGubPass;
}

public class DailyMissionCollected : GameEvent
{
    public MissionKey missionKey;
    public bool isGubPass;
}

public class DailyMissionRefreshed : GameEvent
{
    public MissionKey missionKey;
    public bool isGubPass;
}

public class DailyMissionPopupShown : GameEvent;

public class DailyMissionPopupClosed : GameEvent;

public class NeedGubPassOffer : GameEvent;

public class GubPassPremiumChanged : GameEvent
{
    public bool hasPremium;
}

public class GubPassSeasonEnded : GameEvent
{
    public string oldSeasonId = "";
    public string newSeasonId = "";
}

public class GubPassRewardsCollected : GameEvent;

public class GubPassSceneShown : GameEvent;

public class GubPassSceneClosed : GameEvent;

public class ShouldShowGubPass : GameEvent;

/// <summary>
/// DailyMissionListener counts each of these as one step of OpenChests, so it should be raised once
/// per chest.
/// </summary>
public class ChestOpened : GameEvent;

public class GachaSceneShown : GameEvent;

public class GachaSceneClosed : GameEvent;
