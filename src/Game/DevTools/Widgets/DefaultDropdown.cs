/*
 * Connects a typed value and its list of options to a dropdown that knows only texts and
 * positions. DefaultDropdown passes its start, frame and selection events to the generic class,
 * which holds the logic. Start fills in the texts and settles the first selection; after that each
 * frame compares the list with a copy of it and the value with its getter. SetRealDropdown and
 * Init must come before the start.
 */
namespace Mirelo;

public interface IDropdown<T>
{
    IDropdown<T> ProvideNewOptions(IList<T> options);

    /// <summary>How the options are called.</summary>
    IDropdown<T> CustomNaming(Func<T, string> namingFunction);

    /// <summary>Also hears of a followed value that was changed elsewhere, and of the option that took the place of a lost one.</summary>
    IDropdown<T> OnValueChanged(Action<T> action);
}

/// <summary>The part of a dropdown that stands in the scene.</summary>
public class DefaultDropdown : Component
{
    public Dropdown dropdown = null!;
    public Action? onStart;
    public Action? onUpdate;
    public Action<int>? onIndexChanged;

    public void OnSelectedIndexChanged(int index) => onIndexChanged?.Invoke(index);

    protected override void OnStart() => onStart?.Invoke();

    protected override void OnFrame() => onUpdate?.Invoke();
}

/// <summary>Follows a value and a list of options. When the list changes, the selection keeps its position.</summary>
public class DefaultDropdown<T> : IDropdown<T>
{
    private Action<T>? m_onChanged;
    private Func<T, string>? m_namingFunction;
    private DefaultDropdown m_dropdown = null!;
    private T m_value = default!;
    private Func<T>? m_valueGetter;
    private IList<T> m_options = [];
    /// <summary>
    /// Null until the first fill at start, which tells ProvideNewOptions and the frame check that
    /// there is nothing to rebuild yet.
    /// </summary>
    private List<T>? m_cachedOptions;

    private int SelectedIndex => m_dropdown.dropdown.Index;

    public DefaultDropdown<T> SetRealDropdown(DefaultDropdown dropdown)
    {
        m_dropdown = dropdown;
        (dropdown.onStart, dropdown.onUpdate, dropdown.onIndexChanged) = (OnStart, OnUpdate, OnIndexSelected);
        return this;
    }

    public DefaultDropdown<T> Init(T value, IList<T> options)
    {
        (m_value, m_options) = (value, options);
        return this;
    }

    public DefaultDropdown<T> Init(Func<T> valueGetter, IList<T> options)
    {
        (m_valueGetter, m_options) = (valueGetter, options);
        return this;
    }

    public IDropdown<T> ProvideNewOptions(IList<T> options)
    {
        m_options = options;
        if (m_cachedOptions != null)
            Rebuild();
        return this;
    }

    /// <summary>
    /// Names are made only when the list is filled, so a function set after the start shows at the
    /// next rebuild.
    /// </summary>
    public IDropdown<T> CustomNaming(Func<T, string> namingFunction)
    {
        m_namingFunction = namingFunction;
        return this;
    }

    public IDropdown<T> OnValueChanged(Action<T> action)
    {
        m_onChanged = action;
        return this;
    }

    private void OnStart()
    {
        if (m_valueGetter != null)
            m_value = m_valueGetter();
        Fill(IndexOf(m_value));
        // Reports the first option when the value isn't listed: with c as the value and a and b as
        // options, index 0 is selected and a is reported.
        OnIndexSelected(SelectedIndex);
    }

    private void OnUpdate()
    {
        if (m_options.HasChangedSince(m_cachedOptions))
            Rebuild();
        if (m_valueGetter == null || m_valueGetter() is var value && Equals(value, m_value))
            return;
        m_value = value;
        m_dropdown.dropdown.Index = IndexOf(value);
        m_onChanged?.Invoke(value);
    }

    private void Rebuild()
    {
        // With a, b, c and index 2, a list cut to a and b falls back to index 0 and reports a.
        Fill(SelectedIndex);
        OnIndexSelected(SelectedIndex);
    }

    private void Fill(int index)
    {
        m_cachedOptions = [.. m_options];
        m_dropdown.dropdown.Options = [.. m_options.Select(option => m_namingFunction?.Invoke(option) ?? $"{option}")];
        m_dropdown.dropdown.Index = index >= 0 && index < m_options.Count ? index : 0;
    }

    private void OnIndexSelected(int index)
    {
        // An empty list is still given index 0, so this check keeps it from being read.
        if (index >= m_options.Count)
            return;
        // A getter tells what the source holds now, so picking what it already has reports
        // nothing.
        var before = m_valueGetter == null ? m_value : m_valueGetter();
        m_value = m_options[index];
        if (!Equals(before, m_value))
            m_onChanged?.Invoke(m_value);
    }

    private int IndexOf(T value) => Math.Max(0, m_options.IndexOf(value));
}
