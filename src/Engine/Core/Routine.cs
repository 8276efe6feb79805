using System.Collections;

namespace Engine;

/// <summary>A running sequence of steps, spread over frames. Whoever waits for it wakes when it ends or is stopped.</summary>
public sealed class Routine
{
    private readonly Stack<IEnumerator> m_steps = new();
    private object? m_waitingFor;
    private long m_steppedIn = -1;
    private bool m_isStepping;

    internal Routine(Component? owner, string name, IEnumerator steps)
    {
        Owner = owner;
        Name = name;
        m_steps.Push(steps);
    }

    public string Name { get; }

    /// <summary>False once it ran to its end, failed or was stopped.</summary>
    public bool IsRunning { get; private set; } = true;

    /// <summary>A paused routine keeps its place.</summary>
    public bool IsPaused { get; set; }

    internal Component? Owner { get; }

    internal bool WaitsForEndOfFrame => m_waitingFor == Wait.EndOfFrame;

    /// <summary>
    /// Stops it for good; what its code holds with <c>using</c> and <c>finally</c> is let go. When it stops itself, the code
    /// runs on to its next wait first.
    /// </summary>
    public void Stop()
    {
        IsRunning = false;
        if (!m_isStepping)
            LetGo();
    }

    /// <summary>Goes on if what it waits for is over.</summary>
    internal void Advance()
    {
        if (!IsRunning || IsPaused)
            return;
        m_isStepping = true;
        try
        {
            if (IsWaitOver())
                Step();
        }
        catch (Exception error)
        {
            IsRunning = false;
            Log.Error($"Routine {Name} failed: {error}");
        }
        m_isStepping = false;
        if (!IsRunning)
            LetGo();
    }

    private void LetGo()
    {
        while (m_steps.TryPop(out var steps))
        {
            try
            {
                (steps as IDisposable)?.Dispose();
            }
            catch (Exception error)
            {
                Log.Error($"The end of routine {Name} failed: {error}");
            }
        }
    }

    private bool IsWaitOver() => m_waitingFor switch
    {
        Wait wait when wait == Wait.EndOfFrame => true,
        // One that was started earlier in this frame has had its step.
        _ when m_steppedIn == Time.FrameCount => false,
        Wait wait => wait.IsOver,
        Routine routine => !routine.IsRunning,
        Task task => task.IsCompleted,
        SceneLoad load => load.IsDone,
        _ => true,
    };

    private void Step()
    {
        // Throws what the task failed of; a cancelled one has failed too.
        if (m_waitingFor is Task task)
            task.GetAwaiter().GetResult();
        m_waitingFor = null;
        m_steppedIn = Time.FrameCount;
        while (IsRunning)
        {
            var steps = m_steps.Peek();
            if (!steps.MoveNext())
            {
                m_steps.Pop();
                if (m_steps.Count > 0)
                    continue;
                IsRunning = false;
                return;
            }
            if (steps.Current is IEnumerator nested)
            {
                m_steps.Push(nested);
                continue;
            }
            m_waitingFor = steps.Current;
            return;
        }
    }
}
