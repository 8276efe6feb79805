/*
 * Carries news of the online services to listeners of the event manager; waiting for the clock
 * ends on ProtectedTimeSyncEvent, whatever its success.
 */
namespace Mirelo;

public class GameConfigUpdated : GameEvent;

public class ProtectedTimeSyncEvent : GameEvent
{
    public bool success;
}

public static class OnlineEvents
{
    public class LoginStateChangeGameEvent : GameEvent
    {
        public string action = "";
    }

    public class StorePlayerGameEvent : GameEvent
    {
        public string humanResult = "";
        public bool success;
    }
}
