/*
 * Works out the value of one animated property at a given time and hands it to a setter. The base
 * class hides the type of the value, so a clip can keep tracks of numbers, vectors, colours and
 * switches in one list.
 */
namespace Engine;

/// <summary>One value of one object over the time of a clip.</summary>
internal abstract class ClipTrack(string path)
{
    public string Path { get; } = path;

    public abstract float Length { get; }

    public abstract void Show(SceneObject target, float time);
}

internal sealed class ClipTrack<T>(
    string path, Func<float, float> ease, (float Time, T Value)[] keys, Func<T, T, float, T> between, Action<SceneObject, T> set)
    : ClipTrack(path)
{
    /// <summary>
    /// A sorted copy; keys with equal times stay in the order in which they were given.
    /// </summary>
    private readonly (float Time, T Value)[] m_keys = [.. keys.OrderBy(key => key.Time)];

    public override float Length => m_keys.Length == 0 ? 0 : m_keys[^1].Time;

    /// <summary>
    /// A track without keys leaves the target as it is.
    /// </summary>
    public override void Show(SceneObject target, float time)
    {
        if (m_keys.Length > 0)
            set(target, ValueAt(time));
    }

    private T ValueAt(float time)
    {
        var next = 0;
        // A key counts as reached at its exact time, so of several keys at one time the last wins,
        // and the division below never meets a zero span.
        while (next < m_keys.Length && m_keys[next].Time <= time)
            next++;
        if (next == 0)
            return m_keys[0].Value;
        if (next == m_keys.Length)
            return m_keys[^1].Value;
        var (from, to) = (m_keys[next - 1], m_keys[next]);
        // With keys (0, 1) and (0.8, 1.08), time 0.4 gives a share of 0.5, which a sine ease
        // leaves at 0.5: 1.04.
        return between(from.Value, to.Value, ease((time - from.Time) / (to.Time - from.Time)));
    }
}
