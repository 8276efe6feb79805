namespace Mirelo;

/// <summary>Counts down to a stage of a mode and shows it. After zero it stays for a moment of grace, then it reports.</summary>
public class GameModeStageCountdownExecutor : Component
{
    private float m_countdownSeconds;
    private float m_secondsAfterZeroCountdown;
    private bool m_IsRunning;

    /// <summary>Raised once, when the moment after zero is over. Without such a moment it never comes.</summary>
    public event Action? CountdownCompleted;

    protected float CountdownSeconds => m_countdownSeconds;

    protected float SecondsAfterZeroCountdown => m_secondsAfterZeroCountdown;

    protected bool IsRunning => m_IsRunning;

    public virtual void Run(float countdownSeconds, float secondsAfterZeroCountdown)
    {
        (m_countdownSeconds, m_secondsAfterZeroCountdown) = (countdownSeconds, secondsAfterZeroCountdown);
        m_IsRunning = true;
        Object.SetActive(true);
    }

    public virtual void Stop()
    {
        m_IsRunning = false;
        m_countdownSeconds = 0;
        Object.SetActive(false);
    }

    public virtual void Pause() => m_IsRunning = false;

    public virtual void Resume() => m_IsRunning = true;

    protected override void OnFrame()
    {
        if (!m_IsRunning)
            return;
        if (m_countdownSeconds > 0)
        {
            m_countdownSeconds = MathF.Max(0, m_countdownSeconds - Time.Delta);
            return;
        }
        if (m_secondsAfterZeroCountdown <= 0)
            return;
        m_secondsAfterZeroCountdown -= Time.Delta;
        if (m_secondsAfterZeroCountdown > 0)
            return;
        m_secondsAfterZeroCountdown = 0;
        CountdownCompleted?.Invoke();
    }
}
