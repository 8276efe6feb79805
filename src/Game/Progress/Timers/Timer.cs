namespace Mirelo;

/// <summary>Counts seconds down and tells once when they are over.</summary>
public class Timer(float seconds)
{
    // A frame's share of a season would be lost in a float.
    private double m_secondsLeft = seconds;

    public bool fired;

    public long setInFrame = Time.FrameCount;

    public float secondsLeft => (float)m_secondsLeft;

    /// <summary>Rounded from the exact time: its float may lie on the other side of a half, and a countdown would leave that second out.</summary>
    public int WholeSeconds => (int)Math.Round(m_secondsLeft);

    public void Update(float elapsed, out bool secondChanged, out bool firedNow)
    {
        secondChanged = firedNow = false;
        if (fired)
            return;
        var old = WholeSeconds;
        m_secondsLeft -= elapsed;
        firedNow = fired = m_secondsLeft <= 0;
        secondChanged = firedNow || WholeSeconds != old;
    }

    public void SetSecondsLeft(float seconds)
    {
        m_secondsLeft = seconds;
        fired = false;
    }

    public void SkipSeconds(float seconds) => m_secondsLeft -= seconds;

    public void AddSeconds(float seconds) => SetSecondsLeft(secondsLeft + seconds);
}
