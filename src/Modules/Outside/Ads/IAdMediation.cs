/*
 * Declares what the game can ask of an advertisement service, and the records that its events
 * carry. Outcomes of showing come back as events, not as return values. An interstitial is
 * requested with LoadInterstitial and answered by InterstitialReady or InterstitialLoadFailed,
 * while rewarded videos have no load call, only a check and an event for their availability.
 */
namespace QModules.Outside;

/// <summary>Finds advertisements and shows them. Its events come on any thread.</summary>
public interface IAdMediation
{
    event Action<bool>? RewardedVideoAvailabilityChanged;
    event Action? RewardedVideoClosed;
    event Action<AdPlacement>? RewardedVideoRewarded;
    event Action<AdError>? RewardedVideoShowFailed;
    event Action<AdPlacement>? RewardedVideoClicked;

    event Action? InterstitialReady;
    event Action<AdError>? InterstitialLoadFailed;
    event Action<AdError>? InterstitialShowFailed;
    event Action? InterstitialClosed;
    event Action? InterstitialClicked;

    /// <summary>Keeps each listener once, however often it is added.</summary>
    event Action<AdImpression>? ImpressionSuccess;

    void TrackNetworkState(bool track);
    void EnableClientSideCallbacks();
    void SetAdaptersDebug(bool debug);
    void SetConsent(bool consent);
    void SetMetaData(string key, string value);
    void Init(string appKey, params string[] adUnits);

    bool IsRewardedVideoAvailable();
    void ShowRewardedVideo();
    bool IsInterstitialReady();
    void LoadInterstitial();
    void ShowInterstitial();

    void OnApplicationPause(bool paused);
    string GetAdvertiserId();
    void ValidateIntegration();
}

public sealed record AdError(int code, string description)
{
    /// <summary>
    /// Replaces the record's generated text, so code 509 prints as "509 : There is nothing to
    /// show".
    /// </summary>
    public override string ToString() => $"{code} : {description}";
}

public sealed record AdPlacement(string placementName, string rewardName, int rewardAmount);

/// <summary>
/// A null revenue means that none was told, which differs from zero.
/// </summary>
public sealed record AdImpression(double? revenue, string adNetwork, string adUnit, string placement);
