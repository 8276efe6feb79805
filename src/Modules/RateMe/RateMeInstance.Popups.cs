/*
 * Leads the player through the popups: the request first, then, depending on the answer, the
 * feedback popup or the store's review. The class's rule runs it as its first action and chooses
 * the next condition only after the returned task has ended. That is why each step is awaited and
 * why the answers that matter for the choice are counted as events along the way.
 */
using Engine;

namespace QModules.RateMe;

// The conversation with the player.
public partial class RateMeInstance
{
    private RateMeTracker Tracker => settings.tracker;

    private async Task StartInGamePopupFlowAsync()
    {
        var canvas = settings.inGamePopupFlow.canvas.Instantiate();
        canvas.Name = "Rate Me Canvas";
        try
        {
            await OpenRequestPopupAsync(canvas);
        }
        finally
        {
            // Whatever went wrong, it must not stay over the game.
            canvas.Destroy();
        }
    }

    private async Task OpenRequestPopupAsync(SceneObject canvas)
    {
        Tracker.OnRequestPopupShown();
        var popup = settings.inGamePopupFlow.requestPopup.Instantiate(canvas);
        await popup.OpenAsync();
        popup.Object.Destroy();
        // The response was stored before the popup closed, so it can still be read after the
        // object is destroyed.
        switch (popup.response)
        {
            case RequestPopup.EResponse.POSITIVE:
                Tracker.OnRequestPopupPositiveResponse();
                await OpenSystemPopupAsync();
                break;
            case RequestPopup.EResponse.NEGATIVE:
                Tracker.OnRequestPopupNegativeResponse();
                await OpenFeedbackPopupAsync(canvas);
                break;
            case RequestPopup.EResponse.REMIND_ME_LATER:
                Tracker.OnRequestPopupLaterResponse();
                TriggerEvent(REMIND_ME_LATER_REQUESTED_EVENT_NAME);
                break;
            case RequestPopup.EResponse.DONT_SHOW_AGAIN:
                Tracker.OnRequestPopupDontShowAgainResponse();
                TriggerEvent(DONT_SHOW_AGAIN_REQUESTED_EVENT_NAME);
                break;
        }
    }

    private async Task OpenFeedbackPopupAsync(SceneObject canvas)
    {
        // The feedback popup is optional. Without a template a "no" ends the conversation here and
        // counts no event.
        if (settings.inGamePopupFlow.feedbackPopup is not { } template)
            return;
        Tracker.OnFeedbackPopupShown();
        var popup = template.Instantiate(canvas);
        await popup.OpenAsync();
        // Must be read before Destroy, because rant takes the text from the live text field.
        var feedback = popup.rant;
        popup.Object.Destroy();
        switch (popup.response)
        {
            case FeedbackPopup.EResponse.RATE:
                Tracker.OnFeedbackPopupRateResponse();
                await OpenSystemPopupAsync();
                break;
            case FeedbackPopup.EResponse.SEND:
                Tracker.OnFeedbackPopupSendResponse();
                TriggerEvent(FEEDBACK_SENT_EVENT_NAME);
                break;
            case FeedbackPopup.EResponse.REMIND_ME_LATER:
                Tracker.OnFeedbackPopupLaterResponse();
                TriggerEvent(REMIND_ME_LATER_REQUESTED_EVENT_NAME);
                break;
        }
        // Written text goes out whichever button closed the popup, together with the answer's
        // name, such as "REMIND_ME_LATER". Spaces alone are trimmed to length 0 and send nothing.
        if (feedback.Length > 0)
            FeedbackSender.Send(settings.inGamePopupFlow.slackWebhookURL, feedback, popup.response.ToString());
    }

    private async Task OpenSystemPopupAsync()
    {
        // Set before opening, because the pause may arrive while the call is still being awaited.
        // After a success the tracker clears it when the game resumes; after a failure it is
        // cleared below, so that a later, unrelated pause isn't taken for the review.
        Tracker.expectOnApplicationPause = true;
        if (await new AndroidSystemPopup().OpenAsync())
        {
            Tracker.OnSystemPopupShown();
            TriggerEvent(SYSTEM_POPUP_SHOWN_EVENT_NAME);
        }
        else
            Tracker.expectOnApplicationPause = false;
    }
}
