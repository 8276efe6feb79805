/*
 * Turns the steps of the rating conversation into analytics events, and marks the pause of the
 * game while the store's review covers it. The popup methods choose a stage and, for a click, a
 * button name, and pass them to Track, which fills eventData and sends it. The pause is only
 * marked after expectOnApplicationPause has been set, which has to happen before the review opens.
 */
using QModules.Analytics;

namespace QModules.RateMe;

/// <summary>Reports each popup of the conversation and the button that closed it.</summary>
public class RateMeTracker : NoUserDataScriptableTracker
{
    public const int REQUEST_POPUP_STAGE = 1;
    public const int FEEDBACK_POPUP_STAGE = 2;
    public const int SYSTEM_POPUP_STAGE = 3;

    /// <summary>The store's review is about to lie over the game.</summary>
    public bool expectOnApplicationPause;

    public override void OnApplicationPause(bool paused)
    {
        if (!expectOnApplicationPause)
            return;
        // On the pause the token becomes active and the flag stays true; on the resume both become
        // false. Later pauses then stop at the check above until the flag is set again.
        interruptionToken.isActive = paused;
        expectOnApplicationPause = paused;
    }

    public void OnRequestPopupShown() => OnPopupShown(REQUEST_POPUP_STAGE);

    public void OnRequestPopupPositiveResponse() => OnPopupButtonPressed(REQUEST_POPUP_STAGE, "rate");

    public void OnRequestPopupNegativeResponse() => OnPopupButtonPressed(REQUEST_POPUP_STAGE, "no");

    public void OnRequestPopupLaterResponse() => OnPopupButtonPressed(REQUEST_POPUP_STAGE, "later");

    public void OnRequestPopupDontShowAgainResponse() => OnPopupButtonPressed(REQUEST_POPUP_STAGE, "dont_show_again");

    public void OnFeedbackPopupShown() => OnPopupShown(FEEDBACK_POPUP_STAGE);

    public void OnFeedbackPopupRateResponse() => OnPopupButtonPressed(FEEDBACK_POPUP_STAGE, "rate");

    public void OnFeedbackPopupSendResponse() => OnPopupButtonPressed(FEEDBACK_POPUP_STAGE, "send");

    public void OnFeedbackPopupLaterResponse() => OnPopupButtonPressed(FEEDBACK_POPUP_STAGE, "later");

    public void OnSystemPopupShown() => OnPopupShown(SYSTEM_POPUP_STAGE);

    private void OnPopupShown(int stage) => Track(AnalyticsEvents_RateMe.POPUP_SCREEN_SHOWN, stage);

    /// <summary>
    /// Pressing "send" on the feedback popup, for example, is reported with stage 2 and the button
    /// "send".
    /// </summary>
    private void OnPopupButtonPressed(int stage, string button) => Track(AnalyticsEvents_RateMe.POPUP_SCREEN_CLICKED, stage, button);

    private void Track(string eventName, int stage, string? button = null)
    {
        // The same eventData serves each report. Without clearing it, the "button" of a click
        // would still be there when the next popup is reported as shown.
        eventData.Clear();
        eventData["name"] = "rate_me";
        eventData["screen_stage"] = stage;
        if (button != null)
            eventData["button"] = button;
        TrackEvent(eventName, eventData, ETrackingEndpoint.AMPLITUDE);
    }
}

public static class AnalyticsEvents_RateMe
{
    public const string POPUP_SCREEN_SHOWN = "POPUP_SCREEN_SHOWN";
    public const string POPUP_SCREEN_CLICKED = "POPUP_SCREEN_CLICKED";
}
