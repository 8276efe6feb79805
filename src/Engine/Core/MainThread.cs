using System.Collections.Concurrent;
using System.Diagnostics;

namespace Engine;

/// <summary>
/// Brings continuations of tasks back to the main thread, between two components' callbacks. Each application has its own:
/// the tasks of one that is gone never go on in the next.
/// </summary>
public sealed class MainThread : SynchronizationContext
{
    private static MainThread s_instance = new();
    private readonly ConcurrentQueue<(SendOrPostCallback Call, object? State)> m_queue = new();

    private MainThread() { }

    public override void Post(SendOrPostCallback d, object? state) => m_queue.Enqueue((d, state));

    public override void Send(SendOrPostCallback d, object? state) =>
        throw new NotSupportedException("No thread may wait for the main thread; post to it");

    /// <summary>
    /// Lets tasks go on for a moment, in the hope that it is enough: a chain of short ones would else take a frame for each.
    /// </summary>
    public static void WorkUntil(Func<bool> isDone, TimeSpan atMost)
    {
        var clock = Stopwatch.StartNew();
        while (!isDone() && clock.Elapsed < atMost)
        {
            Pump();
            Thread.Sleep(1);
        }
    }

    /// <summary>Makes this the main thread: what it awaits from now on goes on in a later frame. Each frame does so too.</summary>
    public static void Install() => SetSynchronizationContext(s_instance);

    internal static void Pump()
    {
        // What these queue in turn waits for the next frame, so an endless chain can't hold the frame.
        for (var left = s_instance.m_queue.Count; left > 0 && s_instance.m_queue.TryDequeue(out var next); left--)
        {
            try
            {
                next.Call(next.State);
            }
            catch (Exception error)
            {
                Log.Error($"A task's continuation failed: {error}");
            }
        }
    }

    internal static void Reset()
    {
        s_instance = new MainThread();
        if (Current is MainThread)
            Install();
    }
}
