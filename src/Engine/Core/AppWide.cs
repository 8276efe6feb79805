namespace Engine;

/// <summary>
/// Something that one application has one of: made when it is first asked for, gone with the application. Hold it in a
/// static readonly field:
/// <code>private static readonly AppWide&lt;Shop&gt; s_instance = new(() => new Shop());</code>
/// </summary>
public sealed class AppWide<T> where T : class
{
    private readonly Func<T> m_make;
    private T? m_value;

    public AppWide(Func<T> make)
    {
        m_make = make;
        App.OnReset(() => m_value = null);
    }

    public T Value
    {
        get => m_value ??= m_make();
        set => m_value = value;
    }

    /// <summary>Whether it was made already; asking doesn't make it.</summary>
    public bool Exists => m_value != null;

    /// <summary>The next one who asks gets a new one.</summary>
    public void Forget() => m_value = null;
}
