namespace Mirelo;

/// <summary>
/// Counts down to a stage of a mode. After zero it stays for a moment of grace, then it reports. How it looks is told by
/// <see cref="ShowCountdown"/> and <see cref="ShowSecond"/>.
/// </summary>
public abstract class GameModeStageCountdownExecutor : Component
{
    private float m_countdownSeconds;
    private float m_secondsAfterZeroCountdown;
    private int m_countdownSecondsInt;
    private bool m_IsRunning;

    /// <summary>Raised once, when the moment after zero is over. Without such a moment it never comes.</summary>
    public event Action? CountdownCompleted;

    public virtual void Run(float countdownSeconds, float secondsAfterZeroCountdown)
    {
        (m_countdownSeconds, m_secondsAfterZeroCountdown) = (countdownSeconds, secondsAfterZeroCountdown);
        m_countdownSecondsInt = int.MaxValue;
        m_IsRunning = true;
        Object.SetActive(true);
        UpdateDisplay();
    }

    public void Stop()
    {
        m_IsRunning = false;
        m_countdownSeconds = 0;
        Object.SetActive(false);
    }

    public void Pause() => m_IsRunning = false;

    public void Resume() => m_IsRunning = true;

    /// <summary>Called in each frame until zero.</summary>
    protected virtual void ShowCountdown(float seconds)
    {
    }

    /// <summary>Called once for each whole second, down to 0.</summary>
    protected abstract void ShowSecond(int second);

    protected override void OnFrame()
    {
        if (m_IsRunning)
            Count();
        if (m_IsRunning)
            UpdateDisplay();
    }

    private void Count()
    {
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

    private void UpdateDisplay()
    {
        if (m_countdownSecondsInt <= 0)
            return;
        ShowCountdown(m_countdownSeconds);
        var second = (int)MathF.Ceiling(m_countdownSeconds);
        if (second >= m_countdownSecondsInt)
            return;
        m_countdownSecondsInt = second;
        ShowSecond(second);
    }
}
