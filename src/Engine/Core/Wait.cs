namespace Engine;

/// <summary>
/// What a routine may yield: null (next frame), one of these waits, another <see cref="Routine"/>, a nested
/// <see cref="System.Collections.IEnumerator"/>, a <see cref="System.Threading.Tasks.Task"/> (its failure is thrown in the
/// routine) or a <see cref="SceneLoad"/>.
/// </summary>
public abstract class Wait
{
    /// <summary>After the frame was drawn.</summary>
    public static readonly Wait EndOfFrame = new EndOfFrameWait();

    /// <summary>Game time, which stands still when the time scale is 0.</summary>
    public static Wait Seconds(float seconds) => new TimeWait(seconds, realTime: false);

    public static Wait RealSeconds(float seconds) => new TimeWait(seconds, realTime: true);

    public static Wait Until(Func<bool> condition) => new ConditionWait(condition);

    public static Wait While(Func<bool> condition) => new ConditionWait(() => !condition());

    internal abstract bool IsOver { get; }

    private sealed class EndOfFrameWait : Wait
    {
        internal override bool IsOver => true;
    }

    private sealed class TimeWait(float seconds, bool realTime) : Wait
    {
        private readonly double m_end = Now(realTime) + seconds;

        // Times are sums of frame times; without the tolerance a wait may last one frame too long.
        internal override bool IsOver => Now(realTime) >= m_end - 1e-6;

        private static double Now(bool realTime) => realTime ? Time.UnscaledNow : Time.Now;
    }

    private sealed class ConditionWait(Func<bool> condition) : Wait
    {
        internal override bool IsOver => condition();
    }
}
