using Engine;
using QModules.EventsManager;

namespace QModules.RateMe;

/// <summary>
/// Finds the right moment to ask the player for a rating. The game counts its events here and lets it try whenever a popup
/// would be welcome.
/// </summary>
public static class RateMe
{
    private static readonly AppWide<EventDatabase> s_database = new(() => new EventDatabase("RATE ME MODULE"));
    private static readonly AppWide<RateMeInstance> s_instance = new(() => new RateMeInstance(settings, database));

    public static EventDatabase database => s_database.Value;

    public static RateMeSettings settings => RateMeSettings.Load();

    /// <summary>Whether a try would show something now.</summary>
    public static bool canBeShown => s_instance.Value.canBeShown;

    /// <summary>The time since the installation is counted from the first use.</summary>
    public static void Initialize() => _ = s_instance.Value;

    public static void TriggerEvent(string eventName) => s_instance.Value.TriggerEvent(eventName);

    public static void ResetEvent(string eventName) => s_instance.Value.ResetEvent(eventName);

    public static void ResetAllConditions() => s_instance.Value.ResetAllConditions();

    /// <summary>Ends when the player has answered, or at once when it isn't time to ask.</summary>
    public static Task TryShowPopupAsync() => s_instance.Value.TryShowPopupAsync();
}
