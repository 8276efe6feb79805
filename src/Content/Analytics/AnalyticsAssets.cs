/*
 * Builds the analytics settings and two trackers, each behind a static method that an Asset
 * attribute ties to a path. Settings collects its tracker list from other modules' settings, and
 * asks for the two trackers made here by the same paths that stand in their attributes.
 */
using QModules.Ads;
using QModules.Analytics;
using QModules.ChilliConnect;
using QModules.GameConfiguration;
using QModules.RateMe;
using QModules.ShopCore;
using QModules.UserConsent;

namespace Mirelo.Content;

internal static class AnalyticsAssets
{
    /// <summary>The services that ship with the game know nothing of keys; whoever connects others puts theirs here.</summary>
    [Asset("Analytics/Settings")]
    public static AnalyticsModuleSettings Settings() => new()
    {
        amplitudeApiKey = "test",
        facebookAppId = "test",
        adjustAndroidAppToken = "test",
        enableFirebaseAndroid = true,
        trackers =
        [
            new AnalyticsModuleTracker(),
            Resources.Require<ShopSettings>("Shopcore/Settings").tracker,
            Resources.Require<AdsModuleSettings>("Ads/Settings").adsModuleTracker,
            UserConsentSettings.Load().m_tracker,
            RateMeSettings.Load().tracker,
            Resources.Require<AnalyticsTracker>("Analytics/AnalyticsTracker"),
            Resources.Require<ChilliConnectSettings>(ChilliConnectSettings.PATH).tracker,
            Resources.Require<GameConfigurationTracker>("Configs/Tracker"),
        ],
    };

    /// <summary>
    /// Settings requires this tracker by the same path, so a change here must be made there too.
    /// </summary>
    [Asset("Analytics/AnalyticsTracker")]
    public static AnalyticsTracker GameTracker() => new();

    /// <summary>
    /// An entry of the tracker list in Settings, which finds it by this path and type.
    /// </summary>
    [Asset("Configs/Tracker")]
    public static GameConfigurationTracker ConfigurationTracker() => new();
}
