/*
 * Listens to the events of both kinds of advertisement, keeps lifetime counts in a stored
 * AdsModuleUserData and sends analytics events. Initialize subscribes two Listener objects, which
 * add their kind to each event and pass it to the shared On methods here. Those change the counts,
 * save them and report through Track. While an advertisement is on the screen, the interruption
 * token keeps the analytics session from being paused or resumed.
 */
using QModules.Analytics;
using QModules.Outside;

namespace QModules.Ads;

/// <summary>Counts and reports advertisements.</summary>
public class AdsModuleTracker : AScriptableTracker<AdsModuleUserData>
{
    /// <summary>Of the advertisement that is shown now, or was last.</summary>
    public string m_placement = "";

    /// <summary>
    /// Keyed by adsEndedCount, which counts both kinds together: three interstitials and two videos
    /// make 5. App is null where only the attribution service gets the event.
    /// </summary>
    private static readonly Dictionary<int, (string Attribution, string? App)> s_milestones = new()
    {
        [5] = ("ADS_5_WATCHED", "ADS_FIVE_WATCHED"),
        [10] = ("ADS_10_WATCHED", "ADS_TEN_WATCHED"),
        [15] = ("ADS_15_WATCHED", "ADS_FIFTEEN_WATCHED"),
        [20] = ("ADS_20_WATCHED", null),
        [25] = ("ADS_25_WATCHED", null),
        [50] = ("ADS_50_WATCHED", null),
    };

    /// <summary>
    /// Kept as fields because a delegate can be removed only through the same Listener that added
    /// it; a new one in RemoveListeners would remove nothing.
    /// </summary>
    private readonly Listener m_interstitials;
    private readonly Listener m_rewardedVideos;

    public AdsModuleTracker()
    {
        m_interstitials = new Listener(this, EAdType.INTERSTITIAL);
        m_rewardedVideos = new Listener(this, EAdType.REWARDED);
    }

    public enum EAdType
    {
        INTERSTITIAL,
        REWARDED,
    }

    public override string playerPrefsKey => "AdsModule_Analytics_UserData";

    public static string GetAdTypeString(EAdType type) => type switch
    {
        EAdType.INTERSTITIAL => "insterstitial", // the reports of all versions are written so
        EAdType.REWARDED => "rewarded",
        _ => "",
    };

    public override void Initialize() => AddListeners();

    public void AddListeners()
    {
        // Leaving first makes a repeated call harmless; otherwise each advertisement would be
        // counted twice.
        RemoveListeners();
        m_interstitials.ListenTo(AdsModule.Interstitial);
        m_rewardedVideos.ListenTo(AdsModule.RewardedVideo);
    }

    public void RemoveListeners()
    {
        m_interstitials.Leave(AdsModule.Interstitial);
        m_rewardedVideos.Leave(AdsModule.RewardedVideo);
    }

    public void SetPlacement(string placement) => m_placement = placement;

    private void OnStarted(EAdType type)
    {
        // The application may pause under an advertisement. AnalyticsModule looks at this token
        // then, and leaves the session open while it is active.
        interruptionToken.isActive = true;
        userData.adsStartedCount++;
        userData.Save();
        Track("ADS_AD_STARTED", type);
    }

    private void OnEnded(EAdType type)
    {
        // Both ways to end, this one and OnFailed, must clear the token, or later pauses would
        // still count as interruptions.
        interruptionToken.isActive = false;
        userData.adsEndedCount++;
        userData.Save();
        Track("ADS_AD_OVER", type);
        // An event goes to one service, so the attribution service needs its own, sent here
        // without data.
        TrackEvent("ADS_AD_WATCHED", null, ETrackingEndpoint.ADJUST);
        // Looks for the exact count. It grows by one for each end, so a milestone is met once: the
        // tenth sends two events, the twentieth one, the eleventh none.
        if (!s_milestones.TryGetValue(userData.adsEndedCount, out var milestone))
            return;
        TrackEvent(milestone.Attribution, null, ETrackingEndpoint.ADJUST);
        if (milestone.App != null)
            TrackEvent(milestone.App, null, ETrackingEndpoint.FIREBASE);
    }

    private void OnFailed(EAdType type, AdError error)
    {
        interruptionToken.isActive = false;
        // A failure changes no count, so adsStartedCount can exceed adsEndedCount.
        Track("ADS_AD_FAILED", type, error.ToString());
    }

    private void OnClicked(EAdType type)
    {
        userData.adsClickedCount++;
        userData.Save();
        Track("ADS_AD_CLICKED", type);
    }

    /// <summary>
    /// For a video this comes after OnEnded, because the handler queues the reward behind the end.
    /// </summary>
    private void OnRewarded(EAdType type)
    {
        userData.adsRewardedCount++;
        userData.Save();
        Track("ADS_AD_REWARDED", type);
    }

    private void Track(string eventName, EAdType type, string? reason = null)
    {
        // One dictionary serves all events, so it is emptied first; otherwise the reason of a
        // failure would show up in the next event.
        eventData.Clear();
        eventData["placement"] = m_placement;
        eventData["type"] = GetAdTypeString(type);
        if (reason != null)
            eventData["reason"] = reason;
        TrackEvent(eventName, eventData, ETrackingEndpoint.AMPLITUDE);
    }

    /// <summary>The same ears for both kinds.</summary>
    private sealed class Listener(AdsModuleTracker tracker, EAdType type)
    {
        public void ListenTo(AdEvents events)
        {
            events.OnAdStartShow += OnStarted;
            events.OnAdEndSuccess += OnEnded;
            events.OnAdEndFail += OnFailed;
            events.OnAdClicked += OnClicked;
            events.OnAdRewarded += OnRewarded;
        }

        /// <summary>
        /// Must mirror ListenTo: an event missing here would be counted twice after the next
        /// AddListeners.
        /// </summary>
        public void Leave(AdEvents events)
        {
            events.OnAdStartShow -= OnStarted;
            events.OnAdEndSuccess -= OnEnded;
            events.OnAdEndFail -= OnFailed;
            events.OnAdClicked -= OnClicked;
            events.OnAdRewarded -= OnRewarded;
        }

        private void OnStarted() => tracker.OnStarted(type);

        private void OnEnded() => tracker.OnEnded(type);

        private void OnFailed(AdError error) => tracker.OnFailed(type, error);

        private void OnClicked() => tracker.OnClicked(type);

        /// <summary>
        /// The network's placement is dropped; the report uses m_placement, which the game named at
        /// the show.
        /// </summary>
        private void OnRewarded(AdPlacement placement) => tracker.OnRewarded(type);
    }
}

public class AdsModuleUserData : AUserData
{
    public int adsStartedCount;
    /// <summary>
    /// Advertisements of both kinds that ended without failure, whether or not a reward followed.
    /// </summary>
    public int adsEndedCount;

    /// <summary>Videos watched to their reward.</summary>
    public int adsRewardedCount;

    public int adsClickedCount;

    /// <summary>
    /// The counters start at zero by themselves, so a new record needs nothing here.
    /// </summary>
    public override void InitializeUserData()
    {
    }

    /// <summary>
    /// The counts only grow, so a negative one means a damaged record.
    /// </summary>
    public override bool IsValid() => adsStartedCount >= 0 && adsEndedCount >= 0 && adsRewardedCount >= 0 && adsClickedCount >= 0;

    public override void Populate(Dictionary<string, object?> properties)
    {
        properties["ads_started"] = adsStartedCount;
        properties["ads_ended"] = adsEndedCount;
        // This is the count of rewards, unlike the event ADS_AD_WATCHED, which is sent at each
        // successful end.
        properties["ads_watched"] = adsRewardedCount;
        properties["ads_clicked"] = adsClickedCount;
        properties["ads_module_version"] = AdsModule.VERSION;
    }

    public override string ToString() =>
        $"[Ads Module User Data]\nstarted:{adsStartedCount}\nended:{adsEndedCount}\nrewarded:{adsRewardedCount}\nclicked:{adsClickedCount}\n{PlainJson.Write(this)}";
}
