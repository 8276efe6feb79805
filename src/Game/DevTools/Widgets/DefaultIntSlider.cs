/*
 * Sets up the shared slider logic for whole numbers. The base class cuts the slider's float down
 * to an int, so a position of 41.9 counts as 41.
 */
namespace Mirelo;

/// <summary>From 0 to 100 unless told otherwise.</summary>
public interface IIntSlider
{
    /// <summary>The value to begin with.</summary>
    IIntSlider SetValue(int value);

    IIntSlider ShowValue(bool show);

    IIntSlider OnValueChanged(Action<int> action);

    IIntSlider MinMax(int minValue, int maxValue);
}

public class DefaultIntSlider() : DefaultSlider<int>(max: 100), IIntSlider
{
    public IIntSlider SetValue(int value)
    {
        // Start clamps this into the range and shows it only when no getter is set.
        m_previousValue = value;
        return this;
    }

    public IIntSlider SetValue(Func<int> valueGetter)
    {
        m_valueGetter = valueGetter;
        return this;
    }

    public IIntSlider ShowValue(bool show)
    {
        m_valueText.Object.SetActive(show);
        return this;
    }

    public IIntSlider OnValueChanged(Action<int> action)
    {
        m_onChanged = action;
        return this;
    }

    public IIntSlider MinMax(int minValue, int maxValue)
    {
        // The ends may come in either order; the smaller one becomes the minimum.
        SetRange(minValue, maxValue);
        return this;
    }
}
