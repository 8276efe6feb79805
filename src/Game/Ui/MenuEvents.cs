/*
 * Declares the events of the menus, most of which carry nothing, so that their type alone is the
 * message. Those with a field rely on whoever raises them to fill it in, because an unset field
 * just holds its type's default.
 */
namespace Mirelo;

// Ways through the menus, on which the tutorial waits too.
public class GoToPlay : GameEvent;

public class GoToGubSelection : GameEvent;

public class ShouldOpenGubSelect : GameEvent;

public class ShouldStartGameplay : GameEvent;

public class GubCardClicked : GameEvent;

public class GubInfoShown : GameEvent
{
    public GubRaceID gubRaceId;
}

public class GubInfoClosed : GameEvent;

public class GubSelected : GameEvent
{
    public GubRaceID gubRaceId;
}

public class GubUnlockedFocused : GameEvent
{
    public GubRaceID focusGubRaceId;
}

public class GubSelectionClosed : GameEvent;

/// <summary>
/// UnlockGubPopup raises this when asked to close, so its close animation may still lie ahead.
/// </summary>
public class GubUnlockPopupClosed : GameEvent;

public class CheckNextTutorialStepOnStageSelection : GameEvent;

public class NeedToShowMultiBattlesPopup : GameEvent;

public class PrematchPopupClosed : GameEvent;

public class WorldUnlockPopupClosed : GameEvent;

public class ShouldChangeMenuTouchBlock : GameEvent
{
    public bool enable;
}
