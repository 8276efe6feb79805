using System.Diagnostics;
using static SDL.SDL3;

namespace Engine;

/// <summary>
/// Keeps 60 frames a second. A display of 60 Hz paces by itself when the finished picture is handed over; here only a
/// faster one, or none, is held back.
/// </summary>
internal sealed class FramePace
{
    private const double Step = 1 / 60.0;
    private const double TooEarly = Step * 0.9;

    private long m_last;

    public bool IsOn { get; set; } = true;

    public void Restart() => m_last = 0;

    /// <summary>Waits if it is too early and tells the seconds since the last frame.</summary>
    public float WaitForNext()
    {
        if (m_last == 0 || !IsOn)
        {
            m_last = Stopwatch.GetTimestamp();
            return (float)Step;
        }
        var passed = Stopwatch.GetElapsedTime(m_last).TotalSeconds;
        if (passed < TooEarly)
        {
            SDL_DelayPrecise((ulong)((Step - passed) * 1e9));
            passed = Stopwatch.GetElapsedTime(m_last).TotalSeconds;
        }
        m_last = Stopwatch.GetTimestamp();
        return (float)passed;
    }
}
