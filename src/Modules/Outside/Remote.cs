using Engine;

namespace QModules.Outside;

/// <summary>
/// A service that only listens. It hears its calls one after another, beside the main thread, so however slow or broken it is,
/// it costs the game nothing. What a call hands over must not change afterwards.
/// </summary>
public sealed class Remote<T>(Func<T> make) where T : class
{
    /// <summary>Further calls are lost while a service hangs.</summary>
    private const int MostWaiting = 2000;

    private readonly CancellationToken m_end = App.Ended;
    private readonly Queue<Action<T>> m_waiting = [];
    private T? m_service;
    private Task m_work = Task.CompletedTask;
    private bool m_isWorking;
    private bool m_hasFailed;

    /// <summary>Takes another in the place of the one that ships with the game.</summary>
    public void Use(T service) => m_service = service;

    public void Call(Action<T> call)
    {
        lock (m_waiting)
        {
            if (m_waiting.Count >= MostWaiting)
                return;
            m_waiting.Enqueue(call);
            if (m_isWorking)
                return;
            m_isWorking = true;
            m_work = SideWork.Run(Work);
        }
    }

    /// <summary>At the end of the program: waits for what is under way, but not for long.</summary>
    public void Finish(TimeSpan longest) => m_work.Wait(longest);

    private void Work()
    {
        while (TryTake(out var call))
        {
            try
            {
                call(m_service ??= make());
            }
            catch (Exception error)
            {
                if (!m_hasFailed)
                    Log.Warning($"{typeof(T).Name} refuses calls, which are lost: {error.Message}");
                m_hasFailed = true;
            }
        }
    }

    private bool TryTake(out Action<T> call)
    {
        lock (m_waiting)
        {
            // The next application has services of its own.
            m_isWorking = m_waiting.TryDequeue(out call!) && !m_end.IsCancellationRequested;
            return m_isWorking;
        }
    }
}
