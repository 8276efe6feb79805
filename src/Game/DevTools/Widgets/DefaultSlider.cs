/*
 * Keeps three numbers in line: the slider's position, the value of an optional getter and the last
 * agreed value. Player moves, frames and new ranges all meet in Synchronise, which clamps, reports
 * a difference from the reference value and then corrects the slider. Slider events are ignored
 * until start has applied the range.
 */
using System.Globalization;

namespace Mirelo;

/// <summary>
/// A number between two ends. The player's moves go to the change callback. A followed value that is changed elsewhere only
/// moves the slider, but one outside of the range is brought back into it through the callback.
/// </summary>
public abstract class DefaultSlider<T> : Component where T : struct, INumber<T>
{
    public Label m_valueText = null!;
    public Slider m_slider = null!;

    protected Action<T>? m_onChanged;
    protected Func<T>? m_valueGetter;

    /// <summary>The first value, later the last one that was brought in line.</summary>
    protected T m_previousValue;

    private T m_min = T.Zero;
    private T m_max;
    private bool m_initialized;

    protected DefaultSlider(T max) => m_max = max;

    private T SliderValue => T.CreateTruncating(m_slider.Value);

    public void OnSliderValueChanged(float value)
    {
        if (m_initialized)
            Synchronise(T.CreateTruncating(value), null);
    }

    protected virtual T Rounded(T value) => value;

    protected void SetRange(T one, T other)
    {
        (m_min, m_max) = (T.Min(one, other), T.Max(one, other));
        if (!m_initialized)
            return;
        // New ends can move the slider and so raise a change event, which would overwrite
        // m_previousValue and report a value nobody chose. The old value is kept aside and the
        // callback muted meanwhile.
        var (value, onChanged) = (m_previousValue, m_onChanged);
        m_onChanged = null;
        ApplyRange();
        m_onChanged = onChanged;
        Synchronise(Clamp(value), null);
    }

    protected override void OnStart()
    {
        ApplyRange();
        m_previousValue = Clamp(m_previousValue);
        m_initialized = true;
        m_slider.Value = float.CreateTruncating(m_valueGetter?.Invoke() ?? m_previousValue);
        Show(SliderValue);
    }

    protected override void OnFrame()
    {
        var value = m_valueGetter?.Invoke() ?? SliderValue;
        // The value is its own reference, so only clamping can cause a report: 120 in a range up
        // to 100 reports 100, while 30 just moves the slider.
        Synchronise(value, value);
    }

    private void Synchronise(T value, T? reference)
    {
        var clamped = Clamp(value);
        // A player's move has no reference and is compared with the getter's value, or else with
        // the last agreed one.
        var real = reference ?? m_valueGetter?.Invoke() ?? m_previousValue;
        if (!AreClose(real, clamped))
        {
            Show(clamped);
            m_onChanged?.Invoke(clamped);
        }
        if (!AreClose(SliderValue, clamped))
        {
            Show(clamped);
            m_slider.Value = float.CreateTruncating(real);
        }
        m_previousValue = clamped;
    }

    private void ApplyRange() => (m_slider.Min, m_slider.Max) = (float.CreateTruncating(m_min), float.CreateTruncating(m_max));

    private T Clamp(T value) => T.Max(m_min, T.Min(m_max, value));

    private void Show(T value) => m_valueText.Text = Rounded(value).ToString(null, CultureInfo.InvariantCulture);

    private static bool AreClose(T one, T other)
    {
        var (a, b) = (float.CreateTruncating(one), float.CreateTruncating(other));
        // The tolerance is a millionth of the larger number. Its tiny floor lets 0 equal 0, as a
        // difference of 0 isn't less than a tolerance of 0.
        return MathF.Abs(a - b) < MathF.Max(1e-6f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), 8 * float.Epsilon);
    }
}
