/*
 * Messages that are sent through EventManager.Announce and reach the components that hear their
 * type. They only carry data: some tell the old and the new value, others just the change, so a
 * listener must know which one it gets.
 */
namespace Mirelo;

// Currencies, the collection of Gubs, and timers.
public class OnCurrencyChanged : GameEvent
{
    public CurrencyType currencyType;
    public int oldValue;
    public int newValue;
}

/// <summary>
/// The amount is positive: a change of -50 coins is announced as 50.
/// </summary>
public class CoinsSpent : GameEvent
{
    public int amount;
}

public class EnergyChanged : GameEvent
{
    public int oldValue;
    public int newValue;
}

public class ShardsAmountChanged : GameEvent
{
    public GubRaceID gubRace;
    public int count;
}

public class MastryPointsChanged : GameEvent
{
    public GubRaceID gubRace;
    public int change;
}

public class GubUnlocked : GameEvent
{
    public GubRaceID gubRaceId;
    public string reason = "";
}

public class GubUnlockedVisual : GameEvent
{
    public GubRaceID gubRaceId;
}

public class GubUpgraded : GameEvent
{
    public GubRaceID gubRaceId;
}

public class SlotUnlocked : GameEvent
{
    public int newGubLevel;
    public GubRaceID gubRaceID;
}

public class GubLevelIncreased : GameEvent
{
    public GubRaceID gubRace;
    public int newLevel;
}

public class WorldUnlocked : GameEvent
{
    public WorldID worldId;
}

public class TutorialEnd : GameEvent;

public class GubUpgradePopupClosed : GameEvent;

/// <summary>
/// One type serves all timers, so listeners must compare timerId first, as EnergyCounter does.
/// </summary>
public class TimerSecondsChanged : GameEvent
{
    public TimerId timerId;
    public float secondsLeft;
}

public class TimerFired : GameEvent
{
    public TimerId timerId;
}
