/*
 * Reports how the player deals with the ads personalization popup and adds his consent state to
 * the analytics user data: both public calls go through Track, which refills the inherited
 * eventData and sends it to Amplitude.
 */
using QModules.Analytics;

namespace QModules.UserConsent;

public class UserConsentTracker : AModuleAnalyticsTracker<UserConsentUserData>
{
    public override string moduleName => "UserConsent_Analytics_UserData";

    public void OnAdsPersonalizationPopupShown() => Track("POPUP_SCREEN_SHOWN", null);

    public void OnAdsPersonalizationButtonPressed(string buttonName) => Track("POPUP_SCREEN_CLICKED", buttonName);

    private void Track(string eventName, string? button)
    {
        // Emptied first, or the "button" of an earlier click would go out with the next
        // POPUP_SCREEN_SHOWN.
        eventData.Clear();
        eventData["name"] = "personalized_ads";
        eventData["screen_stage"] = 0;
        if (button != null)
            eventData["button"] = button;
        TrackEvent(eventName, eventData, ETrackingEndpoint.AMPLITUDE);
    }
}

public class UserConsentUserData : AModuleAnalyticsUserData
{
    public override void Populate(Dictionary<string, object?> properties)
    {
        properties["ads_personalized"] = UserConsentModule.personalizedAds.consent;
        properties["user_consent_module_version"] = UserConsentModule.VERSION;
        properties["isLAT"] = UserConsentModule.advertisingIdentifier.isTrackingAllowed;
    }
}
