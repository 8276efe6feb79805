using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// Work that runs beside the main thread while frames pass: requests, files, long computations. Frames that are driven by
/// hand let it finish first, so that the machine's speed never decides how a test goes.
/// </summary>
public static class SideWork
{
    /// <summary>What takes longer waits for something else, and nobody waits for it again.</summary>
    private static readonly TimeSpan s_longest = TimeSpan.FromSeconds(3);

    private static readonly ConcurrentDictionary<Task, bool> s_running = new();

    static SideWork() => App.OnReset(s_running.Clear);

    public static Task Run(Action work) => Note(Task.Run(work));

    public static Task<T> Run<T>(Func<T> work) => Note(Task.Run(work));

    /// <summary>Takes a task that is under way already.</summary>
    public static T Note<T>(T work) where T : Task
    {
        // In a window nobody waits for them, and all that they ever brought would stay in memory.
        foreach (var other in s_running.Keys)
            if (other.IsCompleted)
                s_running.TryRemove(other, out _);
        if (!work.IsCompleted)
            s_running[work] = true;
        return work;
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
        if (s_running.IsEmpty)
            return;
        Task.WaitAny([Task.WhenAll(s_running.Keys)], s_longest);
        s_running.Clear();
    }
}
