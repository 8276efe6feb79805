namespace Mirelo;

// The word to the player while nothing reaches the disk.
public partial class MetagameInfo
{
    /// <summary>Shorter troubles pass by themselves.</summary>
    private const float SecondsOfPatience = 7;

    private float m_secondsWithoutSaving;
    private bool m_isToldOfFailedSaving;
    private SimpleTextPopup? m_wordOfFailedSaving;

    /// <summary>Once for each time that it begins, but not during a match. Until it was read it comes again when its scene goes.</summary>
    private void TellOfFailedSaving()
    {
        if (Preferences.Failure == "")
        {
            (m_secondsWithoutSaving, m_isToldOfFailedSaving) = (0, false);
            return;
        }
        m_secondsWithoutSaving += Time.UnscaledDelta;
        if (m_isToldOfFailedSaving || m_wordOfFailedSaving.IsAlive() || m_secondsWithoutSaving < SecondsOfPatience
            || GameManager.Instance != null || PopupCanvas.Front is not { } canvas)
            return;
        m_wordOfFailedSaving = SimpleTextPopup.Create("MRL_STR_SAVING_FAILS", "MRL_STR_SAVING_FAILS_TEXT", canvas);
        m_wordOfFailedSaving?.AddCloseOrOkClickedAction(() => m_isToldOfFailedSaving = true);
    }
}
