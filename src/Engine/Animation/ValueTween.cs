namespace Engine;

/// <summary>Goes from the value that it finds when it begins to another one.</summary>
internal sealed class ValueTween<T>(
    SceneObject? target, float duration, Func<float, float>? ease, Func<T> start, T end, Func<T, T, float, T> between, Action<T> set)
    : Tween(target, duration)
{
    private readonly Func<float, float> m_ease = ease ?? Ease.OutQuad;
    private T? m_start;
    private bool m_hasBegun;

    internal override void ShowAt(float time)
    {
        if (!m_hasBegun)
            (m_start, m_hasBegun) = (start(), true);
        set(between(m_start!, end, m_ease(Duration > 0 ? time / Duration : 1)));
    }
}
