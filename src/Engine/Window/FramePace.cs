using System.Diagnostics;
using static SDL.SDL3;

namespace Engine;

/// <summary>
/// Keeps the time from one frame to the next. A display paces by itself when the finished picture is handed over; here only what
/// doesn't wait for one is held back.
/// </summary>
internal sealed class FramePace
{
    /// <summary>60 frames a second.</summary>
    public const double Usual = 1 / 60.0;

    private long m_last;

    public bool IsOn { get; set; } = true;

    /// <summary>In seconds.</summary>
    public double Step { get; set; } = Usual;

    public void Restart() => m_last = 0;

    /// <summary>Waits if it is too early and tells the seconds since the last frame.</summary>
    public float WaitForNext()
    {
        if (m_last == 0 || !IsOn)
        {
            m_last = Stopwatch.GetTimestamp();
            return (float)Usual;
        }
        var passed = Stopwatch.GetElapsedTime(m_last).TotalSeconds;
        if (passed < Step * 0.9)
        {
            SDL_DelayPrecise((ulong)((Step - passed) * 1e9));
            passed = Stopwatch.GetElapsedTime(m_last).TotalSeconds;
        }
        m_last = Stopwatch.GetTimestamp();
        return (float)passed;
    }
}
