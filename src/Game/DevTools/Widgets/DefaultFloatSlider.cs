/*
 * Gives the shared slider logic a float value and a choice of how many digits are shown. SetValue
 * and OnValueChanged only fill fields of the base class, which does the clamping, following and
 * reporting.
 */
namespace Mirelo;

/// <summary>From 0 to 1 unless told otherwise.</summary>
public interface IFloatSlider
{
    /// <summary>The value to begin with.</summary>
    IFloatSlider SetValue(float value);

    IFloatSlider ShowValue(bool show, int digits);

    IFloatSlider OnValueChanged(Action<float> action);

    IFloatSlider MinMax(float minValue, float maxValue);
}

public class DefaultFloatSlider() : DefaultSlider<float>(max: 1), IFloatSlider
{
    private int m_showValueDigits = 2;

    public IFloatSlider SetValue(float value)
    {
        m_previousValue = value;
        return this;
    }

    public IFloatSlider SetValue(Func<float> valueGetter)
    {
        m_valueGetter = valueGetter;
        return this;
    }

    public IFloatSlider ShowValue(bool show, int digits)
    {
        m_valueText.Object.SetActive(show);
        m_showValueDigits = digits;
        return this;
    }

    public IFloatSlider OnValueChanged(Action<float> action)
    {
        m_onChanged = action;
        return this;
    }

    public IFloatSlider MinMax(float minValue, float maxValue)
    {
        SetRange(minValue, maxValue);
        return this;
    }

    /// <summary>
    /// Only the text is rounded; the change action gets the full value. Halves go to the even
    /// digit, so 0.125 with 2 digits shows 0.12. Digits outside 0 to 6 throw.
    /// </summary>
    protected override float Rounded(float value) => MathF.Round(value, m_showValueDigits);
}
