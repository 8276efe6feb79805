/*
 * Two ring buffers of equal length feed each other through one shared index, one sample per call
 * of Next.
 */
namespace Engine;

/// <summary>Repeats what it gets, weaker and duller each time, first left, then right.</summary>
internal sealed class EchoEffect(float seconds, float feedback)
{
    private readonly float[] m_left = new float[Math.Max(1, (int)(seconds * Mix.Rate))];
    private readonly float[] m_right = new float[Math.Max(1, (int)(seconds * Mix.Rate))];
    private readonly float m_keeps = MathF.Sqrt(feedback);
    private int m_at;
    private float m_dull;

    public (float Left, float Right) Next(float sample)
    {
        // Read before overwriting: these cells were written one whole buffer length ago.
        var (left, right) = (m_left[m_at], m_right[m_at]);
        m_dull += (right - m_dull) * 0.45f;
        // With feedback 0.25 a sound comes back as 1 left, 0.5 right, then 0.125 left before
        // dulling.
        m_left[m_at] = sample + m_dull * feedback;
        m_right[m_at] = left * m_keeps;
        m_at = m_at + 1 < m_left.Length ? m_at + 1 : 0;
        return (left, right);
    }
}
