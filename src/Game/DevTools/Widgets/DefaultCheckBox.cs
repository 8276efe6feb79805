/*
 * Keeps a toggle, a stored value and an optional getter in agreement. A player's click arrives in
 * OnToggleValueChanged, is stored and reported. A change at the getter's source is found by the
 * frame check, which moves the toggle and reports as well. Start takes over the first value
 * without reporting it.
 */
namespace Mirelo;

public interface ICheckBox
{
    /// <summary>Also hears of a followed value that was changed elsewhere.</summary>
    ICheckBox OnValueChanged(Action<bool> action);
}

/// <summary>A check box, and the toggle of every section.</summary>
public class DefaultCheckBox : Component, ICheckBox
{
    public Label m_title = null!;
    public Toggle m_toggle = null!;

    /// <summary>It isn't displayed any more.</summary>
    public Action? onDisable;
    public Action? onDestroyed;

    private Action<bool>? m_onChanged;
    private Func<bool>? m_valueGetter;
    private bool m_value;

    public DefaultCheckBox SetValue(bool value)
    {
        m_value = value;
        return this;
    }

    /// <summary>
    /// The getter wins over a fixed value. The change action has to write a click back to what the
    /// getter reads, or the next frame flips the toggle back and reports that too.
    /// </summary>
    public DefaultCheckBox SetValue(Func<bool> valueGetter)
    {
        m_valueGetter = valueGetter;
        return this;
    }

    public DefaultCheckBox SetTitle(string title)
    {
        m_title.Text = title;
        return this;
    }

    public ICheckBox OnValueChanged(Action<bool> action)
    {
        m_onChanged = action;
        return this;
    }

    public void OnToggleValueChanged(bool value)
    {
        m_value = value;
        m_onChanged?.Invoke(value);
    }

    protected override void OnStart()
    {
        m_value = m_valueGetter?.Invoke() ?? m_value;
        m_toggle.SetWithoutNotify(m_value);
    }

    protected override void OnFrame()
    {
        if (m_valueGetter == null || m_valueGetter() == m_value)
            return;
        m_value = !m_value;
        m_toggle.SetWithoutNotify(m_value);
        m_onChanged?.Invoke(m_value);
    }

    protected override void OnDisabled() => onDisable?.Invoke();

    protected override void OnDestroyed() => onDestroyed?.Invoke();
}
