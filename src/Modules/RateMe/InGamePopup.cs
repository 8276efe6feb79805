using Engine;

namespace QModules.RateMe;

/// <summary>One of the game's popups in the conversation. It is shown by being made, and closed once.</summary>
public class InGamePopup : Component
{
    private readonly TaskCompletionSource m_taskCompletion = new();

    /// <summary>Ends when a button has closed it.</summary>
    public Task OpenAsync() => m_taskCompletion.Task;

    public void Close() => m_taskCompletion.SetResult();
}

/// <summary>Asks whether the player wants to rate.</summary>
public class RequestPopup : InGamePopup
{
    public enum EResponse
    {
        POSITIVE,
        NEGATIVE,
        REMIND_ME_LATER,
        DONT_SHOW_AGAIN,
    }

    public EResponse response { get; private set; }

    public void Close(EResponse answer)
    {
        response = answer;
        Close();
    }

    public void CloseWithPositiveResponse() => Close(EResponse.POSITIVE);

    public void CloseWithNegativeResponse() => Close(EResponse.NEGATIVE);

    public void CloseWithRemindMeLaterResponse() => Close(EResponse.REMIND_ME_LATER);

    public void CloseWithDontShowAgainResponse() => Close(EResponse.DONT_SHOW_AGAIN);
}

/// <summary>Lets an unhappy player say what is wrong.</summary>
public class FeedbackPopup : InGamePopup
{
    public TextField m_text = null!;

    public enum EResponse
    {
        RATE,
        SEND,
        REMIND_ME_LATER,
    }

    public EResponse response { get; private set; }

    public string rant => m_text.Text.Trim();

    public void Close(EResponse answer)
    {
        response = answer;
        Close();
    }

    public void CloseAndRateGame() => Close(EResponse.RATE);

    public void CloseAndSendFeedback() => Close(EResponse.SEND);

    public void CloseAndRemindMeLater() => Close(EResponse.REMIND_ME_LATER);
}
