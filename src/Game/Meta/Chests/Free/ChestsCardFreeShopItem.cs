namespace Mirelo;

/// <summary>On the card of the free chest: while the row of chests is on, it leads there instead of giving a chest itself.</summary>
public class ChestsCardFreeShopItem : Component
{
    public Button m_collectButton = null!;
    public Button m_openButton = null!;

    /// <summary>The way to the row. While no chest can be opened there, it says when the next one can.</summary>
    public Label m_openText = null!;

    public TimerElement m_timer = null!;
    public SceneObject m_timerTitle = null!;
    public SceneObject? m_backgroundToHide;
    public SceneObject? m_backgroundToShow;

    /// <summary>What the card does by itself without the row.</summary>
    public List<Component> m_plainItems = [];

    public AttentionMark m_attentionMark = null!;
    public Label m_timerLabel = null!;
    public Label m_timerNumbers = null!;
    public Color timerColor = Color.White;
    public Color timerNumbersColor = Color.White;

    public void SetState(bool chestCardMode)
    {
        foreach (var item in m_plainItems)
            item.Enabled = !chestCardMode;
        m_backgroundToHide?.SetActive(!chestCardMode);
        m_backgroundToShow?.SetActive(chestCardMode);
        m_collectButton.Enabled = !chestCardMode;
        if (chestCardMode)
            (m_timerLabel.Face, m_timerNumbers.Face) = (timerColor, timerNumbersColor);
        UpdateState();
    }

    public void UpdateState()
    {
        var isPausing = TimersManager.Instance.SecondsLeft(TimerId.FreeChest) >= 1;
        // A row that was begun can always be looked at.
        var isReady = !isPausing || MetagameInfo.Instance.PlayerProgress.GetActiveChestIdInChestCard() != 0;
        m_collectButton.Object.SetActive(false);
        m_timer.Object.SetActive(!isReady);
        m_timerTitle.SetActive(!isReady);
        m_openButton.Object.SetActive(isReady);
        if (isPausing)
            m_openText.Text = TimerElement.WithIcon(TimersManager.Format(TimersManager.Instance.SecondsLeft(TimerId.FreeChest), 2));
        else
            m_openText.Say("MRL_STR_OPEN");
        m_attentionMark.SetActive(!isPausing);
        if (!isPausing)
            m_attentionMark.SetContent("1");
    }

    protected override void OnStart()
    {
        if (Settings.FreeGacha.isPopupActive)
            SetState(true);
    }

    protected override void OnEnabled()
    {
        if (Settings.FreeGacha.isPopupActive)
            this.Hear<TimerSecondsChanged>(OnSecondsChanged);
    }

    private void OnSecondsChanged(TimerSecondsChanged message)
    {
        if (message.timerId == TimerId.FreeChest)
            UpdateState();
    }
}
