namespace Mirelo;

/// <summary>Shows what is left of a named timer, never less than a second.</summary>
public class TimerElement : Component
{
    private const int TimerIcon = 3;

    public Label? m_timerText;
    public TimerId m_timerId;
    public bool m_addTimerIcon;

    /// <summary>With the icon: a text with the icon as {0} and the time as {1}. Empty is the icon before the time.</summary>
    public string m_strId = "";

    public void Init() => Refresh();

    public void SetText(string text)
    {
        if (m_timerText != null)
            m_timerText.Text = text;
    }

    /// <summary>A time with the timer's icon before it.</summary>
    internal static string WithIcon(string time, string layout = "<sprite={0}> {1}") => string.Format(layout, TimerIcon, time);

    protected override void OnEnabled()
    {
        this.Hear<TimerSecondsChanged>(OnSecondsChanged);
        Refresh();
    }

    private void OnSecondsChanged(TimerSecondsChanged message)
    {
        if (message.timerId == m_timerId)
            Refresh();
    }

    private void Refresh()
    {
        var time = TimersManager.Format(Math.Max(TimersManager.Instance.SecondsLeft(m_timerId), 1), 2);
        if (!m_addTimerIcon)
            SetText(time);
        else
            SetText(m_strId == "" ? WithIcon(time) : WithIcon(time, Localization.GetTranslation(m_strId)));
    }
}
