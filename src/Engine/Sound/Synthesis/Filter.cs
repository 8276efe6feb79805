/*
 * Tune sets the coefficients, and KeepLow or KeepHigh then runs Step, which moves both states on
 * by one sample. Before Tune the coefficients are zero, so KeepLow gives silence. A copy of this
 * struct carries its own state.
 */
namespace Engine;

/// <summary>A state variable filter, 12 dB an octave, that stays stable while it is tuned.</summary>
internal struct Filter(float peak)
{
    /// <summary>
    /// From 1.41 at peak 0 down to 0.11 at peak 1, so some damping is left.
    /// </summary>
    private readonly float m_damping = 1.41f - 1.3f * Math.Clamp(peak, 0, 1);
    private float m_a1;
    private float m_a2;
    private float m_a3;
    private float m_state1;
    private float m_state2;

    public void Tune(float frequency)
    {
        // The upper limit stays below half the rate, where the tangent would run off to infinity.
        var g = MathF.Tan(MathF.PI * Math.Clamp(frequency, 10, Mix.Rate * 0.45f) / Mix.Rate);
        m_a1 = 1 / (1 + g * (g + m_damping));
        m_a2 = g * m_a1;
        m_a3 = g * m_a2;
    }

    public float KeepLow(float sample)
    {
        Step(sample, out _, out var low);
        return low;
    }

    public float KeepHigh(float sample)
    {
        Step(sample, out var band, out var low);
        return sample - m_damping * band - low;
    }

    private void Step(float sample, out float band, out float low)
    {
        var difference = sample - m_state2;
        band = m_a1 * m_state1 + m_a2 * difference;
        low = m_state2 + m_a2 * m_state1 + m_a3 * difference;
        m_state1 = 2 * band - m_state1;
        m_state2 = 2 * low - m_state2;
    }
}
