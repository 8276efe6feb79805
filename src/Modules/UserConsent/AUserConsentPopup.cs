/*
 * Lets code await the player's answer: Close stores it and ends the task from WaitUntilClosed.
 */
using Engine;

namespace QModules.UserConsent;

/// <summary>A popup that is answered once.</summary>
public abstract class AUserConsentPopup : Component
{
    private readonly TaskCompletionSource m_taskCompletion = new();

    public EConsent consent { get; set; }

    public void Close(EConsent answer)
    {
        // Set first, since the waiting code may run inside SetResult and reads it.
        consent = answer;
        m_taskCompletion.SetResult();
    }

    public Task WaitUntilClosed() => m_taskCompletion.Task;
}
