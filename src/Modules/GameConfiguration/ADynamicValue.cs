namespace QModules.GameConfiguration;

/// <summary>A value that an asset holds and that something outside may replace.</summary>
public abstract class ADynamicValue<T>
{
    public T m_defaultValue = default!;
    public string m_dynamicId = "";
    public bool m_isDynamicValid;
    public bool m_isDynamic;

    public T value => m_isDynamicValid && TryGetValue(m_dynamicId, out var found) ? found : m_defaultValue;

    public static implicit operator T(ADynamicValue<T> dynamic) => dynamic.value;

    public abstract bool TryGetValue(string id, out T value);
}
