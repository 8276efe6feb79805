/*
 * Imitates an advertisement service with TestAdPanel and answers through events. Showing an
 * advertisement clears its ready flag, reports an impression and opens the panel, whose callbacks
 * Elsewhere turns into events. After a rewarded video has been shown, FetchVideo makes the next
 * one available by itself, while an interstitial has to be loaded again with LoadInterstitial. The
 * settings for consent, metadata and debugging have no effect here.
 */
using System.Collections;
using Engine;

namespace QModules.Outside;

/// <summary>Shows a made-up advertisement, which a person may watch, skip, click or break.</summary>
public sealed class TestAds : IAdMediation
{
    private const float TimeToNextVideo = 2;

    private static readonly AdPlacement s_placement = new("DefaultRewardedVideo", "Virtual Item", 1);

    /// <summary>
    /// A list instead of a plain event, because an event would call a listener twice that was added
    /// twice. Adding null is ignored.
    /// </summary>
    private readonly List<Action<AdImpression>> m_impressionListeners = [];
    private bool m_hasVideo;
    private bool m_hasInterstitial;
    /// <summary>
    /// Counts rewarded videos and interstitials together. It decides which impressions lack revenue
    /// and whether the reward or the close comes first.
    /// </summary>
    private int m_shown;

    public event Action<bool>? RewardedVideoAvailabilityChanged;
    public event Action? RewardedVideoClosed;
    public event Action<AdPlacement>? RewardedVideoRewarded;
    public event Action<AdError>? RewardedVideoShowFailed;
    public event Action<AdPlacement>? RewardedVideoClicked;
    public event Action? InterstitialReady;
    public event Action<AdError>? InterstitialLoadFailed;
    public event Action<AdError>? InterstitialShowFailed;
    public event Action? InterstitialClosed;
    public event Action? InterstitialClicked;

    public event Action<AdImpression>? ImpressionSuccess
    {
        add
        {
            if (value != null && !m_impressionListeners.Contains(value))
                m_impressionListeners.Add(value);
        }
        remove => m_impressionListeners.Remove(value!);
    }

    public void TrackNetworkState(bool track)
    {
    }

    public void EnableClientSideCallbacks()
    {
    }

    public void SetAdaptersDebug(bool debug)
    {
    }

    public void SetConsent(bool consent)
    {
    }

    public void SetMetaData(string key, string value)
    {
    }

    /// <summary>
    /// Sets the availability without raising RewardedVideoAvailabilityChanged, so a caller learns
    /// of the first video by asking IsRewardedVideoAvailable.
    /// </summary>
    public void Init(string appKey, params string[] adUnits) => m_hasVideo = !OutsideWorld.Has(OutsideOption.NoVideos);

    public bool IsRewardedVideoAvailable() => m_hasVideo;

    /// <summary>The next one loads while this one plays, so that who wants another needn't wait.</summary>
    public void ShowRewardedVideo()
    {
        m_hasVideo = false;
        Elsewhere(() => RewardedVideoAvailabilityChanged?.Invoke(false));
        AppRoutines.Start("Next test video", FetchVideo());
        TellImpression("rewardedvideo");
        // The ended callback reads m_shown when the panel finishes, after TellImpression has
        // raised it. The first advertisement makes it 1, which is odd, so the close comes before
        // the reward; if the second is a video too, it makes it 2 and the reward comes first.
        TestAdPanel.Play(
            clicked: () => Elsewhere(() => RewardedVideoClicked?.Invoke(s_placement)),
            ended: end => EndVideo(end, isRewardFirst: m_shown % 2 == 0));
    }

    public bool IsInterstitialReady() => m_hasInterstitial;

    public void LoadInterstitial()
    {
        // The flag is set before the event goes out, so a listener that asks IsInterstitialReady
        // at once gets the matching answer.
        m_hasInterstitial = !OutsideWorld.Has(OutsideOption.NoVideos);
        if (m_hasInterstitial)
            Elsewhere(() => InterstitialReady?.Invoke());
        else
            Elsewhere(() => InterstitialLoadFailed?.Invoke(new AdError(509, "There is nothing to show")));
    }

    public void ShowInterstitial()
    {
        m_hasInterstitial = false;
        TellImpression("interstitial");
        TestAdPanel.Play(
            clicked: () => Elsewhere(() => InterstitialClicked?.Invoke()),
            ended: end => Elsewhere(() =>
            {
                // Skipped and Watched both count as closed, since an interstitial has no reward to
                // withhold.
                if (end == TestAdPanel.End.Failed)
                    InterstitialShowFailed?.Invoke(new AdError(520, "The test video was broken"));
                else
                    InterstitialClosed?.Invoke();
            }));
    }

    public void OnApplicationPause(bool paused)
    {
    }

    public string GetAdvertiserId() => "";

    public void ValidateIntegration() => Log.Info("The test advertisements are ready");

    /// <summary>Like the real ones, they call from a thread of their own.</summary>
    private static void Elsewhere(Action call) => SideWork.Run(call).Unattended();

    /// <summary>Real networks don't agree on whether the reward or the end comes first.</summary>
    private void EndVideo(TestAdPanel.End end, bool isRewardFirst) => Elsewhere(() =>
    {
        // The events of one ending are raised inside a single call, which keeps their order.
        // Failed raises only the failure, Skipped only the close, and Watched both the close and
        // the reward.
        if (end == TestAdPanel.End.Failed)
            RewardedVideoShowFailed?.Invoke(new AdError(520, "The test video was broken"));
        if (end == TestAdPanel.End.Watched && isRewardFirst)
            RewardedVideoRewarded?.Invoke(s_placement);
        if (end != TestAdPanel.End.Failed)
            RewardedVideoClosed?.Invoke();
        if (end == TestAdPanel.End.Watched && !isRewardFirst)
            RewardedVideoRewarded?.Invoke(s_placement);
    });

    private IEnumerator FetchVideo()
    {
        yield return Wait.RealSeconds(TimeToNextVideo);
        m_hasVideo = true;
        Elsewhere(() => RewardedVideoAvailabilityChanged?.Invoke(true));
    }

    /// <summary>Every fifth tells no revenue.</summary>
    private void TellImpression(string adUnit)
    {
        // The count is raised before the test, so impressions 5, 10 and 15 carry null and those
        // between them 0.01.
        var impression = new AdImpression(++m_shown % 5 == 0 ? null : 0.01, "Test network", adUnit, s_placement.placementName);
        // Copied before the work is handed over, so that listeners added or removed meanwhile
        // don't change the list while it is walked.
        Action<AdImpression>[] listeners = [.. m_impressionListeners];
        Elsewhere(() => Array.ForEach(listeners, listener => listener(impression)));
    }
}
