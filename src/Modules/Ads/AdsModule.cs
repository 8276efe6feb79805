/*
 * Starts the advertisement mediation and gives the game static methods to load and show
 * interstitials and rewarded videos. Initialize must come before a show; it creates a lasting
 * object with one handler for each kind, and the handlers turn the mediation's callbacks into the
 * events in Interstitial and RewardedVideo. A show asks for availability, notes the placement for
 * the tracker, marks the handler as showing and only then calls the mediation.
 */
using Engine;
using QModules.Outside;
using QModules.UserConsent;

namespace QModules.Ads;

/// <summary>
/// Advertisements. Whatever thread the networks call on, the events here are raised on the main thread at the end of a frame.
/// The reward of a video comes after its end, and once for each video.
/// </summary>
public class AdsModule : Component
{
    public const string VERSION = "2.8.0";

    /// <summary>
    /// The events live beside the instance, not in it, so listeners can subscribe before
    /// Initialize.
    /// </summary>
    private static readonly AppWide<Holder> s_holder = new(() => new Holder());

    private AdsModuleSettings m_settings = null!;
    private InterstitialHandler m_interstitialHandler = null!;
    private RewardedVideoHandler m_rewardedVideoHandler = null!;

    private static IAdMediation Sdk => OutsideWorld.Ads;

    private static AdsModule Instance => s_holder.Value.Instance ?? throw new InvalidOperationException("The ads module is not initialised");

    /// <summary>False when it was initialised before.</summary>
    public static bool Initialize()
    {
        if (IsInitialized())
            return false;
        // Instance is set before the set-up runs, so a listener told of availability at its end
        // can already call ShowRewardedVideo.
        var module = s_holder.Value.Instance = new SceneObject("__AdsModule__").Add<AdsModule>();
        module.InitializeInternal();
        return true;
    }

    public static bool IsInitialized() => s_holder.Value.Instance != null;

    public static bool IsRewardedVideoAvailable() => Sdk.IsRewardedVideoAvailable();

    public static bool IsInterstitialAvailable() => Sdk.IsInterstitialReady();

    /// <summary>False when there is none, or one is on the screen. The placement is for the reports.</summary>
    public static bool ShowRewardedVideo(string placement)
    {
        // Availability is asked first, so before Initialize this returns false when there is no
        // video and throws from Instance when there is one.
        if (!IsRewardedVideoAvailable() || Instance.m_rewardedVideoHandler.IsShowing)
            return false;
        // Must precede PrepareShow, which raises OnAdStartShow at once: the tracker reads the
        // placement for its start event.
        Instance.m_settings.adsModuleTracker.m_placement = placement;
        // Must precede the mediation's call. The handler drops an end that arrives while IsShowing
        // is false, so a video that failed at once would otherwise go unreported.
        Instance.m_rewardedVideoHandler.PrepareShow();
        Sdk.ShowRewardedVideo();
        return true;
    }

    /// <summary>False when one is there already.</summary>
    public static bool LoadInterstitial()
    {
        if (IsInterstitialAvailable())
            return false;
        Sdk.LoadInterstitial();
        return true;
    }

    public static bool ShowInterstitial(string placement)
    {
        if (!IsInterstitialAvailable() || Instance.m_interstitialHandler.IsShowing)
            return false;
        Instance.m_settings.adsModuleTracker.m_placement = placement;
        // The handler clears IsShowing on close or failure. Set after the show, the flag could
        // outlast an interstitial that had already failed and block the next one.
        Instance.m_interstitialHandler.PrepareShow();
        Sdk.ShowInterstitial();
        return true;
    }

    /// <summary>Tells the networks what the player allows.</summary>
    public static void SetConsent()
    {
        var consent = UserConsentModule.personalizedAds.consent;
        Sdk.SetConsent(consent);
        // The flag is the reverse of the consent: a player who agrees gives "false".
        Sdk.SetMetaData("DO_NOT_SELL", consent ? "false" : "true");
    }

    public static string GetAdvertiserId() => Sdk.GetAdvertiserId();

    public static void PrintIntegrationValidation() => Sdk.ValidateIntegration();

    protected override void OnDestroyed()
    {
        // Removing a handler that was never added does nothing, so this also holds when automatic
        // pause handling is off.
        App.Paused -= OnPaused;
        App.Resumed -= OnResumed;
    }

    private void InitializeInternal()
    {
        Object.KeepAcrossScenes();
        m_settings = Resources.Load<AdsModuleSettings>("Ads/Settings") ?? throw new InvalidOperationException("Ads Module was not setup!");
        if (m_settings.handleApplicationPauseAutomatically)
        {
            App.Paused += OnPaused;
            App.Resumed += OnResumed;
        }
        Sdk.TrackNetworkState(m_settings.shouldTrackNetworkState);
        // Both handlers subscribe before Sdk.Init, so that no callback of the starting networks is
        // missed.
        m_interstitialHandler = Object.Add<InterstitialHandler>();
        m_interstitialHandler.Initialize(Sdk);
        m_rewardedVideoHandler = Object.Add<RewardedVideoHandler>();
        m_rewardedVideoHandler.Initialize(Sdk);
        Sdk.EnableClientSideCallbacks();
        // debugMode is true by default, so it is the build check that keeps release builds quiet.
        if (m_settings.debugMode && App.IsDevelopmentBuild)
            Sdk.SetAdaptersDebug(true);
        // The choice is sent again whenever the consent dialog closes. The direct call below hands
        // over the present one before the networks start.
        UserConsentModule.personalizedAds.onClose += SetConsent;
        SetConsent();
        Sdk.Init(m_settings.GetIronSourceId(), "interstitial", "rewardedvideo");
        // Gives early listeners a first state. They hear what the mediation answers now, not
        // necessarily true, because Tell asks for the availability itself.
        Interstitial.Tell(new AdCallback(AdCallbackType.Available));
        RewardedVideo.Tell(new AdCallback(AdCallbackType.Available));
    }

    private static void OnPaused() => Sdk.OnApplicationPause(true);

    private static void OnResumed() => Sdk.OnApplicationPause(false);

    public static AdEvents Interstitial => s_holder.Value.Interstitial;

    public static AdEvents RewardedVideo => s_holder.Value.RewardedVideo;

    private sealed class Holder
    {
        public readonly AdEvents Interstitial = new(IsInterstitialAvailable);
        public readonly AdEvents RewardedVideo = new(IsRewardedVideoAvailable);
        public AdsModule? Instance;
    }
}
