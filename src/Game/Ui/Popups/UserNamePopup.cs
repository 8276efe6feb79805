namespace Mirelo;

/// <summary>Asks a new player for a name, and lets nobody pass without one.</summary>
public class UserNamePopup : SimplePopup
{
    private const string m_supportedCharacters = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz";

    public TextField m_inputField = null!;
    public int m_minNameLength = 3;
    public int m_maxNameLength = 12;

    /// <summary>How much the OK button shows while the name is too short.</summary>
    public float m_startOkBtnAlpha = 0.4f;

    public CanvasGroup m_okButtonGroup = null!;

    private string m_playerInputString = "";
    private SceneObject? m_exitPopup;

    private bool m_wrongNameLength => m_playerInputString.Length < m_minNameLength;

    /// <summary>Takes back what is too many, and the last signs when they are none for names.</summary>
    public void CheckInput()
    {
        var text = m_inputField.Text.ToUpperInvariant();
        text = text[..Math.Min(text.Length, m_maxNameLength)];
        // An emoji is two chars long.
        while (text.Length > 0 && !m_supportedCharacters.Contains(text[^1]))
            text = text[..^1];
        m_playerInputString = text;
        m_inputField.SetWithoutNotify(text);
        ShowWhetherValid();
    }

    public void SubmitPlayerName()
    {
        if (!m_wrongNameLength)
            MetagameInfo.Instance.PlayerProgress.SetPlayerNickname(m_playerInputString);
    }

    public override void CloseOrOkClicked()
    {
        if (!m_wrongNameLength)
            base.CloseOrOkClicked();
    }

    /// <summary>What is typed until the answer isn't meant for the name behind the question.</summary>
    public void BackButtonPressed()
    {
        m_exitPopup = CommonPopups.GetExitAppPopup()?.Instantiate(Object.Parent).Object;
        Focus.Set(null);
    }

    protected override void OnStart()
    {
        m_inputField.Changed += _ => CheckInput();
        m_inputField.Submitted += _ => m_okButton?.Click();
        if (m_okButton != null)
            m_okButton.Clicked += SubmitPlayerName;
        base.OnStart();
        ShowWhetherValid();
        Focus.Set(m_inputField);
    }

    /// <summary>There is nothing else to type into, so a press beside the field doesn't take the keyboard from it.</summary>
    protected override void OnFrame()
    {
        base.OnFrame();
        if (Focus.Current == null && !m_exitPopup.IsAlive())
            Focus.Set(m_inputField);
    }

    private void ShowWhetherValid() => m_okButtonGroup.Alpha = m_wrongNameLength ? m_startOkBtnAlpha : 1;
}
