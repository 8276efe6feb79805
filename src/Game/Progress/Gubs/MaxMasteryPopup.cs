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

    private GubRaceID m_gubRaceID;
    private Action? m_onUpgradeClickAction;

    public void SetOnUpgradeClickedAction(Action action) => m_onUpgradeClickAction = action;

    public void OnUpgradeButton()
    {
        CloseThen(accepted: false, new ShouldOpenGubSelect());
        m_onUpgradeClickAction?.Invoke();
    }

    public void OnContinueButton() => CloseThen(accepted: true, new ShouldStartGameplay());

    public void OnCloseButton()
    {
        LogChoice(accepted: false);
        CloseOrOkClicked();
    }

    protected override void OnStart()
    {
        base.OnStart();
        m_gubRaceID = MetagameInfo.Instance.PlayerGubSelected;
        var nothingLeft = MasteryManager.IsGubMaxPossibleMastery(m_gubRaceID);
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
        AddCloseOrOkClickedAction(() =>
        {
            LogChoice(accepted);
            EventManager.Instance.Raise(next);
        });
        CloseOrOkClicked();
    }

    private void LogChoice(bool accepted) => AnalyticsController.Instance.OnNoRewardPopupShown(accepted, m_gubRaceID);
}
