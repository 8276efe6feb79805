using System.Collections;

namespace Mirelo;

/// <summary>One part of the boot, and how long the rest waits for it at most.</summary>
internal sealed record BootStep(string Name, Func<IEnumerator> Run, float LongestSeconds = BootStep.UsualLimit)
{
    private const float UsualLimit = 15;

    /// <summary>Most steps need less when nothing is wrong, and the loading picture still moves.</summary>
    private static readonly TimeSpan s_worthWaiting = TimeSpan.FromMilliseconds(50);

    /// <summary>For what only the player's answer ends.</summary>
    public const float PlayersTime = float.PositiveInfinity;

    /// <summary>One that is done at once.</summary>
    public BootStep(string name, Action action) : this(name, () => AtOnce(action)) { }

    public BootStep(string name, Func<Task> start, float longestSeconds = UsualLimit) : this(name, () => Await(start), longestSeconds) { }

    /// <summary>Goes on when a condition holds.</summary>
    public static IEnumerator Until(Func<bool> condition)
    {
        MainThread.WorkUntil(condition, s_worthWaiting);
        while (!condition())
            yield return null;
    }

    private static IEnumerator AtOnce(Action action)
    {
        action();
        yield break;
    }

    private static IEnumerator Await(Func<Task> start)
    {
        var task = start();
        MainThread.WorkUntil(() => task.IsCompleted, s_worthWaiting);
        if (!task.IsCompletedSuccessfully)
            yield return task;
    }
}
