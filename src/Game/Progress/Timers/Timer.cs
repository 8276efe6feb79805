namespace Mirelo;

/// <summary>Counts seconds down and tells once when they are over.</summary>
public class Timer(float seconds)
{
    public float secondsLeft = seconds;
    public bool fired;

    /// <summary>A second counts as changed when the rounded value does.</summary>
    public void Update(float elapsed, out bool secondChanged, out bool firedNow)
    {
        secondChanged = firedNow = false;
        if (fired)
            return;
        var old = secondsLeft;
        secondsLeft -= elapsed;
        firedNow = fired = secondsLeft <= 0;
        secondChanged = firedNow || MathF.Round(secondsLeft) != MathF.Round(old);
    }

    public void SetSecondsLeft(float seconds)
    {
        secondsLeft = seconds;
        fired = false;
    }

    public void SkipSeconds(float seconds) => secondsLeft -= seconds;

    public void AddSeconds(float seconds) => SetSecondsLeft(secondsLeft + seconds);
}
