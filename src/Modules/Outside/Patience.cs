using System.Collections;
using Engine;

namespace QModules.Outside;

/// <summary>The game waits for the answers of other programs, some of which never come.</summary>
public static class Patience
{
    /// <summary>Answers in the other program's place after some seconds in which it doesn't cover the game.</summary>
    public static Task<T> Within<T>(this TaskCompletionSource<T> answer, float seconds, T otherwise)
    {
        AppRoutines.Start("Patience", Wait());
        return answer.Task;

        IEnumerator Wait()
        {
            for (var waited = 0f; waited < seconds && !answer.Task.IsCompleted; waited += App.IsPaused ? 0 : Time.SteadyDelta)
                yield return null;
            answer.TrySetResult(otherwise);
        }
    }
}
