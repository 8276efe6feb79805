namespace Mirelo;

/// <summary>
/// Stops the player before a match that would bring no trophies, because the Gub's mastery is as high as its level allows.
/// </summary>
public class MaxMasteryPopup : SimplePopup
{
    public Label? m_message;
    public string m_maxTextStrId = "";
    public string m_maxPossibleTextStrid = "";
    public Label? m_leftButtonText;
    public string m_maxButtonTextStrId = "";
    public string m_maxPossibleButtonTextStrId = "";

    private Action? m_onUpgradeClickAction;
    private bool m_isAccepted;

    public void SetOnUpgradeClickedAction(Action action) => m_onUpgradeClickAction = action;

    public void OnUpgradeButton()
    {
        CloseThen(accepted: false, new ShouldOpenGubSelect());
        m_onUpgradeClickAction?.Invoke();
    }

    public void OnContinueButton() => CloseThen(accepted: true, new ShouldStartGameplay());

    protected override void OnStart()
    {
        base.OnStart();
        var race = MetagameInfo.Instance.PlayerGubSelected;
        // A press on the cross or beside the popup is an answer too.
        AddCloseOrOkClickedAction(() => AnalyticsController.Instance.OnNoRewardPopupShown(m_isAccepted, race));
        var nothingLeft = MasteryManager.IsGubMaxPossibleMastery(race);
        if (m_message != null)
            m_message.Say(nothingLeft ? m_maxPossibleTextStrid : m_maxTextStrId);
        if (m_leftButtonText != null)
            m_leftButtonText.Say(nothingLeft ? m_maxPossibleButtonTextStrId : m_maxButtonTextStrId);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        m_onUpgradeClickAction = null;
    }

    private void CloseThen(bool accepted, GameEvent next)
    {
        m_isAccepted = accepted;
        AddCloseOrOkClickedAction(() => EventManager.Instance.Raise(next));
        CloseOrOkClicked();
    }
}
