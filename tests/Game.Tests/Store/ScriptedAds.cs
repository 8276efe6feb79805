/*
 * Plays the ad network for tests without showing anything: a request for a rewarded video only
 * raises a counter, and the outcome comes when a test calls one of the methods that raise the
 * events. Handlers run synchronously, so their effects are there when such a call returns. A
 * rewarded video always counts as available and an interstitial never does.
 */
using QModules.Outside;

namespace Mirelo.Tests;

/// <summary>Videos that end when the test says so.</summary>
internal sealed class ScriptedAds : IAdMediation
{
    /// <summary>
    /// Empty accessors fulfil the interface but keep no handler, so subscribing here has no effect.
    /// </summary>
    public event Action<bool>? RewardedVideoAvailabilityChanged { add { } remove { } }
    public event Action? RewardedVideoClosed;
    public event Action<AdPlacement>? RewardedVideoRewarded;
    public event Action<AdError>? RewardedVideoShowFailed;
    public event Action<AdPlacement>? RewardedVideoClicked { add { } remove { } }
    public event Action? InterstitialReady { add { } remove { } }
    public event Action<AdError>? InterstitialLoadFailed { add { } remove { } }
    public event Action<AdError>? InterstitialShowFailed { add { } remove { } }
    public event Action? InterstitialClosed { add { } remove { } }
    public event Action? InterstitialClicked { add { } remove { } }
    public event Action<AdImpression>? ImpressionSuccess { add { } remove { } }

    public int Shown { get; private set; }

    public Dictionary<string, string> MetaData { get; } = [];

    public void Close() => RewardedVideoClosed?.Invoke();

    public void Reward() => RewardedVideoRewarded?.Invoke(new AdPlacement("", "", 1));

    public void Fail() => RewardedVideoShowFailed?.Invoke(new AdError(1, "no picture"));

    /// <summary>
    /// Raises both events once, in either order: true gives the reward before the close, false the
    /// close before the reward.
    /// </summary>
    public void End(bool isRewardFirst)
    {
        if (!isRewardFirst)
            Close();
        Reward();
        if (isRewardFirst)
            Close();
    }

    public void TrackNetworkState(bool track) { }
    public void EnableClientSideCallbacks() { }
    public void SetAdaptersDebug(bool debug) { }
    public void SetConsent(bool consent) { }
    /// <summary>
    /// A key set again overwrites its earlier value instead of throwing.
    /// </summary>
    public void SetMetaData(string key, string value) => MetaData[key] = value;
    public void Init(string appKey, params string[] adUnits) { }
    public bool IsRewardedVideoAvailable() => true;
    public void ShowRewardedVideo() => Shown++;
    public bool IsInterstitialReady() => false;
    public void LoadInterstitial() { }
    public void ShowInterstitial() { }
    public void OnApplicationPause(bool paused) { }
    public string GetAdvertiserId() => "";
    public void ValidateIntegration() { }
}
