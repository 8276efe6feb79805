namespace Mirelo;

/// <summary>
/// A question of the consent module in the game's look. Who closes it without an answer leaves everything as it was. The module takes
/// the popup away.
/// </summary>
public class UserConsentPopup : AUserConsentPopup
{
    public SimplePopup m_simplePopup = null!;

    private bool m_accepted;
    private bool m_clicked;

    public void OnAcceptPress() => Press(isAccepted: true);

    public void OnDenyPress() => Press(isAccepted: false);

    public void OnAccepted() => Close(EConsent.ACCEPT);

    public void OnDenied() => Close(EConsent.DENY);

    public void OnBackButtonPressed() => CommonPopups.GetExitAppPopup()?.Instantiate(Object.Parent);

    protected override void OnCreated() => m_simplePopup.SetOnCloseFinishedOverride(() =>
        Close(!m_clicked ? EConsent.CANCEL : m_accepted ? EConsent.ACCEPT : EConsent.DENY));

    private void Press(bool isAccepted)
    {
        if (m_clicked)
            return;
        m_clicked = true;
        m_accepted = isAccepted;
        m_simplePopup.AnimateClose();
    }
}
