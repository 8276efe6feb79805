using System.Text;
using Engine;
using QModules.UserConsent;

namespace QModules.Analytics;

/// <summary>
/// The hub that all trackers report to. It adds to each event what every tracker knows and hands it to the one service that the
/// event is for. Until it is known where the player came from, or nobody wants to wait for that any longer, events lie in a
/// saved queue. Nothing that fails here reaches whoever reported.
/// </summary>
public partial class AnalyticsModule : Component
{
    /// <summary>Stands for a missing value where values become texts.</summary>
    public const string STRING_NULL_VALUE = "__ANALYTICS_MODULE_NULL_VALUE";

    /// <summary>In seconds. An advertising id that comes later is still noted.</summary>
    private const float PatienceForAdvertisingId = 2;

    private static readonly TimeSpan s_longestGoodbye = TimeSpan.FromSeconds(0.5);
    private static readonly AppWide<AnalyticsModule> s_instance = new();

    private AnalyticsModuleSettings m_settings = null!;
    private TrackEventCacheDataQueue m_eventsToTrack = new();
    private InstallParameters m_installParameters = null!;
    private List<AScriptableTracker> m_trackers = [];
    private AnalyticsModuleTracker m_analyticsTracker = null!;

    private AmplitudeAdapter m_amplitude = null!;
    private FirebaseAdapter m_firebase = null!;
    private FacebookAdapter m_facebook = null!;
    private AdjustAdapter m_adjust = null!;

    private bool m_isOpen;

    /// <summary>A session has started, so everything can be asked.</summary>
    public static bool isInitialized => s_instance.Current is { m_isOpen: true };

    public static AnalyticsModuleSettings settings => AnalyticsModuleSettings.Load();

    /// <summary>Ends when events may leave, or when the start failed, which is logged.</summary>
    public static async Task Initialize(string? customUserId = null)
    {
        if (s_instance.Exists)
        {
            AnalyticsDebug.LogError("Analytics Module was already initialized!");
            return;
        }
        var holder = new SceneObject("__AnalyticsModule__");
        holder.KeepAcrossScenes();
        var hub = s_instance.Current = holder.Add<AnalyticsModule>();
        try
        {
            await hub.Open(customUserId);
        }
        catch (Exception error)
        {
            hub.GiveUp();
            AnalyticsDebug.LogException(error);
        }
    }

    /// <summary>What all trackers know of the player, and where the player came from.</summary>
    public static IReadOnlyDictionary<string, object?> GetAllUserData()
    {
        if (isInitialized)
            return s_instance.Current!.GatherUserData();
        Log.Error("Analytics Module needs to be initialized!");
        return new Dictionary<string, object?>();
    }

    public static object? GetUserData(string key) => GetAllUserData().GetValueOrDefault(key);

    public static string LogDictionary(IReadOnlyDictionary<string, object?> entries) =>
        entries.Aggregate(new StringBuilder(), (text, entry) => text.Append(entry.Key).Append(": ").Append(entry.Value).Append('\n')).ToString();

    private async Task Open(string? customUserId)
    {
        m_settings = settings;
        m_eventsToTrack = TrackEventCacheDataQueue.Load();
        m_installParameters = UserDataLoader.Load<InstallParameters>(InstallParameters.PLAYER_PREFS_KEY);
        m_trackers = [.. m_settings.trackers.OrderBy(tracker => tracker.executionOrder)];
        m_analyticsTracker = m_trackers.OfType<AnalyticsModuleTracker>().FirstOrDefault()
            ?? throw new InvalidOperationException("The analytics settings list no AnalyticsModuleTracker");
        AScriptableTracker.onEventTracked += OnEvenTracked;

        (m_amplitude, m_firebase, m_facebook, m_adjust) = (new(), new(), new(), new AdjustAdapter(m_settings, m_analyticsTracker));
        await NoteAdvertisingId();
        m_amplitude.Initialize(m_settings, customUserId);
        m_firebase.Initialize(m_settings);
        m_facebook.Initialize(m_settings);
        m_adjust.Initialize(OnAdjustAttributionChanged);
        AScriptableTracker.onRevenueTracked += TrackRevenue;

        m_analyticsTracker.StartSession();
        m_isOpen = true;
        ListenToApplication();
        ForEachTracker(tracker => tracker.Initialize());
        await m_installParameters.WaitUntilCanBeSent(m_settings.maxWaitForInstallParameters);
        m_isDelivering = true;
    }

    /// <summary>From now on reports go nowhere, instead of waiting for ever.</summary>
    private void GiveUp()
    {
        m_hasFailed = true;
        m_eventsBeforeSession.Clear();
    }

    /// <summary>The platform may take its time, which must not hold up the start.</summary>
    private async Task NoteAdvertisingId()
    {
        var identifier = UserConsentModule.advertisingIdentifier;
        var answer = identifier.GetAsync();
        await Task.WhenAny(answer, FrameDelay.Seconds(PatienceForAdvertisingId));
        m_facebook.SetCollectAdvertiserID(identifier.isTrackingAllowed);
        if (answer.IsCompletedSuccessfully)
            m_analyticsTracker.SetIDFA_GAID(answer.Result);
        else
            NoteLater().Unattended();

        async Task NoteLater() => m_analyticsTracker.SetIDFA_GAID(await answer);
    }

    private Dictionary<string, object?> GatherUserData()
    {
        var properties = new Dictionary<string, object?>();
        ForEachTracker(tracker => tracker.GetUserData().Populate(properties));
        m_installParameters.Populate(properties);
        return properties;
    }

    /// <summary>One that fails is logged and keeps nothing from the others.</summary>
    private void ForEachTracker(Action<AScriptableTracker> act)
    {
        foreach (var tracker in m_trackers)
        {
            try
            {
                act(tracker);
            }
            catch (Exception error)
            {
                AnalyticsDebug.LogException(error);
            }
        }
    }
}
