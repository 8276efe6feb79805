using QModules.Ads;
using QModules.Analytics;

namespace Mirelo;

/// <summary>
/// The one door through which the game reports what happens; the events and their parameters stand in the folder Events. What is
/// reported before the boot has started the hub waits for it.
/// </summary>
public partial class AnalyticsController
{
    private static readonly AppWide<AnalyticsController> s_instance = new(() => new AnalyticsController());

    private readonly AnalyticsTracker m_tracker = Resources.Require<AnalyticsTracker>("Analytics/AnalyticsTracker");

    private AnalyticsController()
    {
        EventManager.Instance.AddListener<GubUnlocked>(message => OnGubUnlocked(message.gubRaceId, message.reason));
        // Before the hub hears of the end, which closes the session.
        App.Quitting += () => GameManager.Instance?.ReportBreak();
    }

    public static AnalyticsController Instance => s_instance.Value;

    private static MetagameInfo Metagame => MetagameInfo.Instance;

    private static PlayerProgressManager Progress => Metagame.PlayerProgress;

    /// <summary>
    /// A step of the boot, when the player is known. It ends with the start of the session, or when that has failed: the game
    /// goes on without its analytics.
    /// </summary>
    public static async Task InitializeAnalytics()
    {
        _ = Instance;
        if (AnalyticsModule.isInitialized)
            return; // the game starts anew within its run
        AdjustIronSourceBridgeFactory.Create();
        var start = AnalyticsModule.Initialize();
        while (!AnalyticsModule.isInitialized && !start.IsCompleted)
            await Task.Yield();
    }

    /// <summary>What the whole program knows of the player, by the keys of the analytics.</summary>
    public IReadOnlyDictionary<string, object?> GetAllUserData() => AnalyticsModule.GetAllUserData();

    public string NowDate() => Time.DeviceLocal.ToString("yyyy-MM-dd");

    public void LogEvent(string eventName, Dictionary<string, object?>? parameters, ETrackingEndpoint endpoint = ETrackingEndpoint.AMPLITUDE) =>
        m_tracker.LogEvent(eventName, parameters, endpoint, offline: false);

    private void LogEvent(string eventName, params (string Key, object? Value)[] parameters) => LogEvent(eventName, Make(parameters));

    private static Dictionary<string, object?> Make(params (string Key, object? Value)[] parameters)
    {
        var made = new Dictionary<string, object?>(parameters.Length + 1);
        foreach (var (key, value) in parameters)
            made[key] = value;
        return made;
    }
}
