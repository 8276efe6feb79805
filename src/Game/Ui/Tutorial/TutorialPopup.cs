namespace Mirelo;

/// <summary>
/// A step of a tutorial explained in a popup. A battle stands still meanwhile, and the popup can't be closed before the player
/// had a moment to look at it; only then its buttons appear, with the clip of that name.
/// </summary>
public class TutorialPopup : SimplePopup
{
    public float m_timeToEnableClose = 0.8f;
    public string m_showButtonsAnimationName = "ShowButtons";

    private BaseTutorialProcessor? m_controller;
    private float m_currentPopUpTime;
    private bool m_buttonsShown;

    public void SetController(BaseTutorialProcessor controller) => m_controller = controller;

    public void NotifyProcessorDone()
    {
        if (m_controller != null)
            m_controller.PopupClosed();
        else
            GubSelectionController.instance?.OnPopupButtonClicked();
    }

    /// <summary>Too early it does nothing, however the player tries: whoever waits for the popup would never hear of it.</summary>
    public override void CloseOrOkClicked()
    {
        if (m_buttonsShown)
            base.CloseOrOkClicked();
    }

    protected override void OnStart()
    {
        base.OnStart();
        AddCloseOrOkClickedAction(NotifyProcessorDone);
        m_closeButton?.Object.SetActive(false);
        m_okButton?.Object.SetActive(false);
        GameManager.Instance?.PauseGame(true);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        m_currentPopUpTime += Time.Delta;
        if (m_buttonsShown || m_currentPopUpTime < m_timeToEnableClose)
            return;
        m_buttonsShown = true;
        Animate(m_showButtonsAnimationName);
    }

    protected override void OnDestroyed() => GameManager.Instance.OrNull()?.PauseGame(false);
}
