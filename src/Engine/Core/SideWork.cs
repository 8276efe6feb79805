using System.Collections.Concurrent;
using System.Diagnostics;

namespace Engine;

/// <summary>
/// Work that runs beside the main thread while frames pass: requests, files, long computations. Frames that are driven by
/// hand let it finish first, so that the machine's speed never decides how a test goes.
/// </summary>
public static class SideWork
{
    /// <summary>What takes longer waits for something else, and nobody waits for it again. Requests that end after three seconds end in time.</summary>
    private static readonly TimeSpan s_longest = TimeSpan.FromSeconds(3.5);

    private static readonly ConcurrentDictionary<Task, bool> s_running = new();

    static SideWork() => App.OnReset(s_running.Clear);

    public static Task Run(Action work) => Run(() =>
    {
        work();
        return true;
    });

    public static Task<T> Run<T>(Func<T> work) => Note(Task.Run(work));

    /// <summary>Takes a task that is under way already. What comes back ends with it and is what others await.</summary>
    public static Task<T> Note<T>(Task<T> work)
    {
        if (work.IsCompleted)
            return work;
        // A task has ended a little before those who await it know. A frame in between would pass without them.
        var told = new TaskCompletionSource<T>();
        s_running[work.ContinueWith(told.SetFromTask, CancellationToken.None, TaskContinuationOptions.ExecuteSynchronously, TaskScheduler.Default)] = true;
        return told.Task;
    }

    /// <summary>For work that nobody awaits, on whatever thread: a failure is logged at once instead of vanishing with the task.</summary>
    public static void Unattended(this Task work)
    {
        var ended = App.Ended;
        work.ContinueWith(Tell, CancellationToken.None, TaskContinuationOptions.NotOnRanToCompletion | TaskContinuationOptions.ExecuteSynchronously, TaskScheduler.Default);

        void Tell(Task failed)
        {
            // What was cancelled with its application has not failed.
            if (failed.IsFaulted || !ended.IsCancellationRequested)
                Log.Error($"Work that nobody waited for failed: {failed.Exception?.InnerException?.ToString() ?? "it was cancelled"}");
        }
    }

    internal static void LetFinish()
    {
        // What ends may have begun the next.
        for (var clock = Stopwatch.StartNew(); !s_running.IsEmpty && clock.Elapsed < s_longest;)
        {
            var running = s_running.Keys;
            Task.WaitAny([Task.WhenAll(running)], s_longest);
            foreach (var work in running)
                s_running.TryRemove(work, out _);
        }
    }
}
