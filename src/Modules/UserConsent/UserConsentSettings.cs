using Engine;

namespace QModules.UserConsent;

public class UserConsentSettings : SettingsAsset
{
    public const string PATH_IN_RESOURCES = "User Consent";
    public const string ASSET_NAME = "Settings";

    /// <summary>Each popup stands on a canvas of its own.</summary>
    public Template m_canvas = null!;

    public Template<AUserConsentPopup> m_legalTermsPopup = null!;
    public Template<AUserConsentPopup> m_personalizedAdsPopup = null!;

    /// <summary>Shown by the other mobile platform when it asks whether the player may be tracked.</summary>
    public string m_nsUserTrackingUsageDescription = "This allows the developer and its partners to provide you with a more personalized ad and user experience";

    public UserConsentTracker m_tracker = new();

    public static UserConsentSettings Load() => Resources.Require<UserConsentSettings>($"{PATH_IN_RESOURCES}/{ASSET_NAME}");
}
