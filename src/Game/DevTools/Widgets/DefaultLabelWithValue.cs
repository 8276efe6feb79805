/*
 * Writes a key and a value and keeps the value current. The scene component only forwards its
 * start and frame events to the generic class, which SetRealLabel hooks up. Start writes the key
 * and the first value; later frames write again only when the getter's value differs from the last
 * one shown.
 */
namespace Mirelo;

public interface ILabelWithValue<T>
{
    /// <summary>How the value is written.</summary>
    ILabelWithValue<T> CustomNaming(Func<T, string> namingFunction);
}

/// <summary>The part of a value's label that stands in the scene.</summary>
public class DefaultLabelWithValue : Component
{
    public Label keyText = null!;
    public Label valueText = null!;
    public Action? onStart;
    public Action? onUpdate;

    protected override void OnStart() => onStart?.Invoke();

    protected override void OnFrame() => onUpdate?.Invoke();
}

public class DefaultLabelWithValue<T> : ILabelWithValue<T>
{
    /// <summary>
    /// Runs only when a value is shown, so a replacement set after the start takes effect with the
    /// next change of the value.
    /// </summary>
    private Func<T, string> m_valueFunction = value => $"{value}";
    private DefaultLabelWithValue m_label = null!;
    private T m_value = default!;
    private Func<T>? m_valueGetter;
    private string m_key = "?";

    public DefaultLabelWithValue<T> SetRealLabel(DefaultLabelWithValue label)
    {
        m_label = label;
        (label.onStart, label.onUpdate) = (OnStart, OnUpdate);
        return this;
    }

    public DefaultLabelWithValue<T> Init(string key, T value)
    {
        (m_key, m_value) = (key, value);
        return this;
    }

    public DefaultLabelWithValue<T> Init(string key, Func<T> valueGetter)
    {
        (m_key, m_valueGetter) = (key, valueGetter);
        return this;
    }

    public ILabelWithValue<T> CustomNaming(Func<T, string> namingFunction)
    {
        m_valueFunction = namingFunction;
        return this;
    }

    private void OnStart()
    {
        // Both "Speed" and "Speed:" are shown as "Speed:".
        m_label.keyText.Text = m_key.EndsWith(':') ? m_key : m_key + ":";
        Show(m_valueGetter == null ? m_value : m_valueGetter());
    }

    private void OnUpdate()
    {
        // Equality decides here: an object that changes inside but still equals itself is not
        // written again.
        if (m_valueGetter != null && m_valueGetter() is var value && !Equals(value, m_value))
            Show(value);
    }

    private void Show(T value)
    {
        m_value = value;
        m_label.valueText.Text = m_valueFunction(value);
    }
}
