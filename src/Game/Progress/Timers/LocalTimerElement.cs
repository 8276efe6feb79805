namespace Mirelo;

/// <summary>Counts by itself and shows what is left. It hides when that is over.</summary>
public class LocalTimerElement : Component
{
    public Label? m_timerText;
    public bool m_addTimerIcon;

    /// <summary>A frame's share of a day would be lost in a float.</summary>
    public double m_secondsRemaining;

    public void Init(float seconds)
    {
        m_secondsRemaining = seconds;
        Refresh();
    }

    public void SetText(string text)
    {
        if (m_timerText != null)
            m_timerText.Text = text;
    }

    protected override void OnFrame()
    {
        if (m_secondsRemaining <= 0)
            return;
        var shown = Math.Floor(m_secondsRemaining);
        m_secondsRemaining -= Time.Delta;
        if (m_secondsRemaining <= 0 || Math.Floor(m_secondsRemaining) != shown)
            Refresh();
    }

    private void Refresh()
    {
        Object.SetActive(m_secondsRemaining > 0);
        if (m_secondsRemaining <= 0)
        {
            SetText("");
            return;
        }
        var time = TimersManager.Format((float)m_secondsRemaining, 2);
        SetText(m_addTimerIcon ? TimerElement.WithIcon(time) : time);
    }
}
