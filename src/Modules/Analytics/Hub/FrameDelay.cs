/*
 * Turns a wait in the engine's real time into a task: a routine started through AppRoutines waits,
 * then completes what the caller awaits.
 */
using System.Collections;
using Engine;

namespace QModules.Analytics;

internal static class FrameDelay
{
    /// <summary>Real time as the frames count it.</summary>
    public static Task Seconds(float seconds)
    {
        var completion = new TaskCompletionSource();
        AppRoutines.Start("Analytics wait", Wait());
        return completion.Task;

        IEnumerator Wait()
        {
            yield return Engine.Wait.RealSeconds(seconds);
            completion.SetResult();
        }
    }
}
