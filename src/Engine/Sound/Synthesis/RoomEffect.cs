namespace Engine;

/// <summary>
/// The sound of a room: eight delays that feed each other, each losing its high tones a little faster than its low ones.
/// </summary>
internal sealed class RoomEffect
{
    private const int Lines = 8;

    /// <summary>In samples, without common factors, so that the reflections don't fall together.</summary>
    private static readonly int[] s_lengths = [1123, 1361, 1607, 1861, 2137, 2411, 2683, 2953];

    private readonly float[][] m_lines;
    private readonly int[] m_at = new int[Lines];
    private readonly float[] m_keeps = new float[Lines];
    private readonly float[] m_dull = new float[Lines];
    private readonly float[] m_out = new float[Lines];

    /// <summary>Takes the seconds until it has died away.</summary>
    public RoomEffect(float seconds)
    {
        var size = Math.Clamp(0.5f + seconds / 3, 0.5f, 1.5f);
        m_lines = [.. s_lengths.Select(length => new float[(int)(length * size)])];
        for (var i = 0; i < Lines; i++)
            m_keeps[i] = MathF.Pow(10, -3f * m_lines[i].Length / (seconds * Mix.Rate));
    }

    public (float Left, float Right) Next(float sample)
    {
        var sum = 0f;
        for (var i = 0; i < m_dull.Length; i++)
        {
            m_dull[i] += (m_lines[i][m_at[i]] - m_dull[i]) * 0.55f;
            sum += m_out[i] = m_dull[i] * m_keeps[i];
        }
        var (left, right) = (0f, 0f);
        for (var i = 0; i < m_out.Length; i += 2)
        {
            var entering = ((i & 2) == 0 ? sample : -sample) - sum * 2 / Lines;
            Write(i, m_out[i] + entering);
            Write(i + 1, m_out[i + 1] + entering);
            left += m_out[i];
            right += m_out[i + 1];
        }
        return (left / 2, right / 2);
    }

    private void Write(int line, float sample)
    {
        var delay = m_lines[line];
        var at = m_at[line];
        delay[at] = sample;
        m_at[line] = at + 1 < delay.Length ? at + 1 : 0;
    }
}
