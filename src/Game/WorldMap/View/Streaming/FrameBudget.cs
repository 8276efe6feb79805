using System.Diagnostics;

namespace Mirelo;

/// <summary>Tells when work that is spread over frames has used up its share of one. Only the time of the work itself counts.</summary>
internal sealed class FrameBudget
{
    private readonly Stopwatch m_stopWatch = new();

    public float Milliseconds { get; set; }

    public void Start() => m_stopWatch.Start();

    public void Stop() => m_stopWatch.Reset();

    /// <summary>Ends the present piece of work. True: wait for the next frame before the next one.</summary>
    public bool IsUsedUp()
    {
        m_stopWatch.Stop();
        if (m_stopWatch.Elapsed.TotalMilliseconds <= Milliseconds)
            return false;
        m_stopWatch.Reset();
        return true;
    }
}
