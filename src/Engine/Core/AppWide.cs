namespace Engine;

/// <summary>
/// Something that one application has one of, and that goes with it. Hold it in a static readonly field. What is made when
/// it is first asked for gets a maker and is read by <see cref="Value"/>; what comes and goes with a scene sets itself as
/// <see cref="Current"/>.
/// <code>private static readonly AppWide&lt;Shop&gt; s_instance = new(() => new Shop());</code>
/// </summary>
public sealed class AppWide<T> where T : class
{
    private readonly Func<T>? m_make;
    private readonly Lock m_making = new();
    private volatile T? m_value;

    public AppWide(Func<T>? make = null)
    {
        m_make = make;
        App.OnReset(() => m_value = null);
    }

    public T Value
    {
        get => m_value ?? Make();
        set => m_value = value;
    }

    /// <summary>What there is now; asking doesn't make it. Null when there is none or it was destroyed.</summary>
    public T? Current
    {
        get => m_value is EngineObject { IsDestroyed: true } ? null : m_value;
        set => m_value = value;
    }

    public bool Exists => Current != null;

    private T Make()
    {
        lock (m_making)
            return m_value ??= m_make?.Invoke() ?? throw new InvalidOperationException($"There is no {typeof(T).Name} now");
    }
}
