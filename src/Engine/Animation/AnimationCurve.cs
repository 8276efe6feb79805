namespace Engine;

/// <summary>
/// A value over time, drawn through keys with a slope on either side. Before the first key and after the last it stays
/// at theirs. Keys that give no slopes are flat there, so the value eases from one to the next.
/// </summary>
public sealed class AnimationCurve(params AnimationCurve.Key[] keys)
{
    public readonly record struct Key(float Time, float Value, float SlopeIn = 0, float SlopeOut = 0);

    private readonly Key[] m_keys = [.. keys.OrderBy(key => key.Time)];

    /// <summary>The time of the last key.</summary>
    public float Duration => m_keys.Length == 0 ? 0 : m_keys[^1].Time;

    public static AnimationCurve Constant(float value) => new(new Key(0, value), new Key(1, value));

    public static AnimationCurve Linear(float from = 0, float to = 1, float duration = 1)
    {
        var slope = (to - from) / duration;
        return new(new Key(0, from, slope, slope), new Key(duration, to, slope, slope));
    }

    public static AnimationCurve EaseInOut(float duration = 1) => new(new Key(0, 0), new Key(duration, 1));

    public float Evaluate(float time)
    {
        if (m_keys.Length == 0)
            return 0;
        var next = IndexAfter(time);
        if (next < 0)
            return m_keys[^1].Value;
        return next == 0 ? m_keys[0].Value : Between(m_keys[next - 1], m_keys[next], time);
    }

    private int IndexAfter(float time)
    {
        for (var i = 0; i < m_keys.Length; i++)
            if (m_keys[i].Time > time)
                return i;
        return -1;
    }

    private static float Between(Key a, Key b, float time)
    {
        var length = b.Time - a.Time;
        var t = (time - a.Time) / length;
        var (t2, t3) = (t * t, t * t * t);
        return (2 * t3 - 3 * t2 + 1) * a.Value + (t3 - 2 * t2 + t) * length * a.SlopeOut
            + (3 * t2 - 2 * t3) * b.Value + (t3 - t2) * length * b.SlopeIn;
    }
}
