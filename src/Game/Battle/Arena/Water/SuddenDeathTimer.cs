/*
 * Runs the match clock each frame between the game's start and end, writes it to a label and
 * raises SuddenDeathStarted when it reaches zero. EnableSuddenDeath decides whether label,
 * animator and that event take part; the clock runs either way. ForceSuddenDeath jumps to zero and
 * raises the event regardless of that switch.
 */
namespace Mirelo;

/// <summary>Counts down to the moment when the water rises. A match without sudden death counts too, but doesn't show it.</summary>
public class SuddenDeathTimer : Component
{
    private const string FinalCountdown = "FinalCountdown";
    private const string TimeOut = "TimeOut";
    private const string MatchOver = "MatchOver";

    private static readonly AppWide<SuddenDeathTimer> s_instance = new();

    public Label? m_timerText;
    public Label? m_suddenDeathText;
    public StateAnimator? m_animator;

    private float m_timer = Settings.general.suddenDeathTimer;
    private bool m_active;
    private bool m_enableSuddenDeath;
    /// <summary>
    /// Differs from every non-negative second, so the first refresh writes the text.
    /// </summary>
    private int m_shownSecond = -1;

    /// <summary>Null when the configuration knows no sudden death.</summary>
    public static SuddenDeathTimer? Instance => s_instance.Current;

    public float secondsLeft => MathF.Max(0, m_timer);

    public float secondsTotal => Settings.general.suddenDeathTimer;

    public void EnableSuddenDeath(bool enable)
    {
        m_enableSuddenDeath = enable;
        if (m_animator != null)
            m_animator.Enabled = enable;
        m_timerText?.Object.SetActive(enable);
        m_suddenDeathText?.Object.SetActive(enable);
    }

    public void ForceSuddenDeath()
    {
        m_active = true;
        m_timer = 0;
        EventManager.Instance.Raise(new SuddenDeathStarted());
    }

    protected override void OnCreated() => s_instance.Current = this;

    protected override void OnStart()
    {
        if (!Settings.general.suddenDeathEnabled)
        {
            Object.Destroy();
            return;
        }
        // With a live sandbox the clock stands still until ForceSuddenDeath activates it.
        m_active = !Sandbox.instance.IsAlive();
        RefreshLabel();
    }

    protected override void OnFrame()
    {
        if (GameManager.Instance is { GameHasEnded: true })
            m_animator?.SetTrigger(MatchOver);
        // Before the first move a popup may explain the mode; the time doesn't run behind it.
        if (!m_active || GameManager.Instance is not { GameHasStarted: true, GameHasEnded: false })
            return;
        // Once at zero, whether counted down or forced, CountDown isn't entered again and so
        // raises no second event.
        if (m_timer > 0)
            CountDown();
        if (m_enableSuddenDeath)
            RefreshLabel();
    }

    private void CountDown()
    {
        m_timer = MathF.Max(0, m_timer - Time.Delta);
        if (!m_enableSuddenDeath)
            return;
        // Set again in each frame of the final stretch, including the one that reaches zero.
        if (m_timer <= Settings.general.suddenDeathBounce)
            m_animator?.SetTrigger(FinalCountdown);
        if (m_timer > 0)
            return;
        EventManager.Instance.Raise(new SuddenDeathStarted());
        m_animator?.SetTrigger(TimeOut);
    }

    private void RefreshLabel()
    {
        var second = (int)m_timer;
        if (m_timerText == null || second == m_shownSecond)
            return;
        m_shownSecond = second;
        // Minutes wrap after an hour: 3725 seconds give 62 % 60 = 2 and 3725 % 60 = 5, shown as
        // 02:05.
        m_timerText.Text = $"{second / 60 % 60:D2}:{second % 60:D2}";
    }
}
