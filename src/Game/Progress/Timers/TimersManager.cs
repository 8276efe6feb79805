namespace Mirelo;

/// <summary>
/// The named countdowns of the game, at most one of each name. They run with the game's time, stand still while it is
/// closed and are not saved: each owner sets its timer anew from a time stamp.
/// </summary>
public partial class TimersManager : Singleton<TimersManager>
{
    private readonly Dictionary<TimerId, Timer> m_timers = [];
    private readonly List<TimerId> m_running = [];

    /// <summary>Starts the timer or sets the running one; listeners hear at once of what that changes.</summary>
    public void SetupTimer(TimerId id, float seconds)
    {
        if (!m_timers.TryGetValue(id, out var timer) || timer.fired)
        {
            m_timers[id] = new Timer(seconds);
            return;
        }
        timer.setInFrame = Time.FrameCount;
        UpdateTimer(id, timer, timer.secondsLeft - seconds);
    }

    public void StopTimer(TimerId id) => m_timers.Remove(id);

    public void StopAllTimers() => m_timers.Clear();

    /// <summary>0 without such a timer; one that ran out may give less.</summary>
    public int SecondsLeft(TimerId id) =>
        m_timers.TryGetValue(id, out var timer) ? timer.WholeSeconds : 0;

    public void SkipSeconds(TimerId id, float seconds) => m_timers.GetValueOrDefault(id)?.SkipSeconds(seconds);

    public void AddSeconds(TimerId id, float seconds) => m_timers.GetValueOrDefault(id)?.AddSeconds(seconds);

    protected override void OnFrame()
    {
        // Listeners start and stop timers, so walk over the names of those that were there.
        m_running.Clear();
        m_running.AddRange(m_timers.Keys);
        foreach (var id in m_running)
            if (m_timers.TryGetValue(id, out var timer))
                UpdateTimer(id, timer, SecondsOfFrame(timer));
    }

    /// <summary>
    /// In full, however long scenes took to load, or all countdowns would lag behind the clock. But a frame's time is that of the one
    /// before, of which a timer that was set in it has seen only the end.
    /// </summary>
    private static float SecondsOfFrame(Timer timer) =>
        Time.FrameCount - timer.setInFrame > 1 ? Time.UnscaledDelta * Time.Scale : Time.Delta;

    private static void UpdateTimer(TimerId id, Timer timer, float elapsed)
    {
        timer.Update(elapsed, out var secondChanged, out var firedNow);
        if (secondChanged)
            EventManager.Instance.Announce(new TimerSecondsChanged { timerId = id, secondsLeft = timer.secondsLeft });
        if (firedNow)
            EventManager.Instance.Announce(new TimerFired { timerId = id });
    }
}
